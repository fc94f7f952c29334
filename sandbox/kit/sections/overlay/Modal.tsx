/*
 * Renders the gallery section for modals: usual contents, sizes, and the info variant. Opener ties
 * them together: it owns the open flag, shows the button, and calls its child function with a
 * close callback once the flag is true. The modals pass that callback on to their buttons and to
 * onClickClose, so each way out ends in the same state change. Since a modal is mounted only while
 * open, whatever state it holds begins anew at the next opening.
 */
import { useState, type ReactElement } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { TextField } from '~/kit/inputs/TextField';
import { Modal } from '~/kit/overlay/modal/Modal';
import { ModalButtonsAlignment } from '~/kit/overlay/modal/modalButtonsAlignment';
import { ModalInfo } from '~/kit/overlay/modal/ModalInfo';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { Example, Row } from '../../Example';

export const title = 'Modal';

interface OpenerProps {
  name: string;
  /**
   * A function and not an element, so that the modal can receive the callback that closes it.
   * Opener calls it only while open.
   */
  children: (close: () => void) => ReactElement;
}

/**
 * While closed, the expression yields false and React renders nothing, so the modal isn't merely
 * hidden but gone. Each Opener has its own flag, which lets several stand in one row
 * independently.
 */
function Opener({ name, children }: OpenerProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button buttonType={ButtonType.secondary} onClick={() => setIsOpen(true)}>
        {name}
      </Button>
      {isOpen && children(() => setIsOpen(false))}
    </>
  );
}

/**
 * Builds the full-width button used as the main action. Whatever the label promises, pressing it
 * does no more than call close; "Save" in the rename example stores nothing.
 */
function primary(label: string, close: () => void) {
  return (
    <Button block onClick={close}>
      {label}
    </Button>
  );
}

/**
 * Twelve numbered paragraphs, from "1." for index 0 to "12." for index 11. The number is what
 * makes the otherwise equal texts distinct, and ChoosingModals depends on that when it uses the
 * text as key.
 */
const LONG_TEXT = Array.from(
  { length: 12 },
  (_, line) =>
    `${line + 1}. Die Bildschirmzeitbeschränkungen gelten für alle Geräte, die diesem Kinderprofil zugeordnet sind.`,
);

/**
 * Built once at module level, as it depends on no props or state.
 */
const shield = (
  <Icon
    type={IconType.shieldCheck}
    family={IconFamily.solid}
    size={IconSize.x3}
    color={IconColor.primary}
    square
  />
);

/**
 * Varies one thing at a time: header icon, picture, buttons in a row, long text, a form field. The
 * title may be an element as well as a string; the German one uses that to carry lang="de", which
 * tells screen readers how to pronounce it. The long text is wrapped in a fragment so that the
 * modal gets one child and not an array.
 */
function ChoosingModals() {
  return (
    <Example title="Standard">
      <Row>
        <Opener name="Text and one button">
          {(close) => (
            <Modal
              title="Set up protection!"
              header={{ icon: shield }}
              buttons={[primary("Let's go", close)]}
              onClickClose={close}
              testId="standard"
            >
              We&apos;ve created the perfect rules for your family. Activate them with a few short
              steps.
            </Modal>
          )}
        </Opener>
        <Opener name="Picture">
          {(close) => (
            <Modal
              title="Welcome"
              header={{ illustration: <img src="/logo-mark.svg" alt="" /> }}
              buttons={[primary('Continue', close)]}
              onClickClose={close}
            >
              Everything is ready for your family.
            </Modal>
          )}
        </Opener>
        <Opener name="Buttons side by side">
          {(close) => (
            <Modal
              title="Remove device?"
              buttonsAlignment={ModalButtonsAlignment.row}
              buttons={[
                <Button key="keep" buttonType={ButtonType.secondary} onClick={close}>
                  Keep
                </Button>,
                <Button key="remove" color={ButtonColor.error} onClick={close}>
                  Remove
                </Button>,
              ]}
              onClickClose={close}
            >
              Mila&apos;s tablet will no longer be protected.
            </Modal>
          )}
        </Opener>
        <Opener name="Langer deutscher Text">
          {(close) => (
            <Modal
              title={<span lang="de">Bildschirmzeitbeschränkungen zurücksetzen?</span>}
              buttons={[primary('Beschränkungen zurücksetzen', close)]}
              onClickClose={close}
              testId="long"
            >
              <>
                {LONG_TEXT.map((line) => (
                  <ModalText key={line} textAlign="left">
                    {line}
                  </ModalText>
                ))}
              </>
            </Modal>
          )}
        </Opener>
        <Opener name="With a field">
          {(close) => (
            <Modal
              title="Rename device"
              buttons={[primary('Save', close)]}
              onClickClose={close}
              testId="field"
            >
              <TextField block id="device-name" label="Name" />
            </Modal>
          )}
        </Opener>
      </Row>
    </Example>
  );
}

/**
 * The size word serves as key, button text, part of the title and size prop, so as const is needed
 * to keep it a literal type. The full-screen example shows a back button as well but passes no
 * handler besides the button's and onClickClose.
 */
function Sizes() {
  return (
    <Example title="Sizes">
      <Row>
        {(['small', 'medium', 'large'] as const).map((size) => (
          <Opener key={size} name={size}>
            {(close) => (
              <Modal
                title={`A ${size} modal`}
                size={size}
                buttons={[primary('Done', close)]}
                onClickClose={close}
              >
                The large one fills the window of a phone.
              </Modal>
            )}
          </Opener>
        ))}
        <Opener name="full screen">
          {(close) => (
            <Modal
              title="Full screen"
              isFullScreen
              showBackButton
              buttons={[primary('Done', close)]}
              onClickClose={close}
            >
              With back and close button.
            </Modal>
          )}
        </Opener>
      </Row>
    </Example>
  );
}

/**
 * The second example has no buttons of its own and hides the close button, which leaves Cancel. No
 * separate cancel handler is passed in either example, so onClickClose is the callback through
 * which Cancel can reach the Opener.
 */
function Infos() {
  return (
    <Example title="Info">
      <Row>
        <Opener name="Cancel and notice">
          {(close) => (
            <ModalInfo
              title="Pause the internet"
              buttons={[primary('Pause now', close)]}
              addCancelButton
              cancelButtonText="Cancel"
              alertBoxText="Family pause replaces any existing pauses."
              onClickClose={close}
            >
              All devices of your family go offline.
            </ModalInfo>
          )}
        </Opener>
        <Opener name="Only cancel">
          {(close) => (
            <ModalInfo
              title="Nothing to do"
              addCancelButton
              cancelButtonText="Cancel"
              hideCloseButton
              onClickClose={close}
            >
              There are no requests.
            </ModalInfo>
          )}
        </Opener>
      </Row>
    </Example>
  );
}

export default function ModalSection() {
  return (
    <>
      <ChoosingModals />
      <Sizes />
      <Infos />
    </>
  );
}

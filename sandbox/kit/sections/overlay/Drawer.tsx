/*
 * Renders the gallery section for drawers: edge, overlay and motion settings, long content, and
 * overlays stacked on one another. The drawers are controlled: a component here holds a boolean,
 * its button sets it to true, and the handlers in header and footer set it back. Drawers stay in
 * the tree and are told through isOpen, whereas the modal is mounted only while its flag is true.
 * That difference decides what happens to state held inside them.
 */
import { useState } from 'react';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { ActionInputIconPosition } from '~/kit/buttons/actionInputType';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { TextField } from '~/kit/inputs/TextField';
import { Drawer, type DrawerProps } from '~/kit/overlay/drawer/Drawer';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { Modal } from '~/kit/overlay/modal/Modal';
import { Text } from '~/kit/text/Text';
import { Example, Row } from '../../Example';

export const title = 'Drawer';

/**
 * Leaves out isOpen and children because Opener supplies both itself, so a caller who passes
 * either gets a type error. The added name is the text of the opening button.
 */
type OpenerProps = Omit<DrawerProps, 'isOpen' | 'children'> & { name: string };

/**
 * Places isOpen after the spread, so the state held here decides whether the drawer is open,
 * whatever the remaining props contain.
 */
function Opener({ name, ...drawerProps }: OpenerProps) {
  const [isOpen, setIsOpen] = useState(false);
  // One handler serves the header's close and back as well as both footer buttons. Save and Remove
  // therefore just close the drawer; nothing is stored or deleted.
  const close = () => setIsOpen(false);

  return (
    <>
      <Button buttonType={ButtonType.secondary} onClick={() => setIsOpen(true)}>
        {name}
      </Button>
      <Drawer {...drawerProps} isOpen={isOpen}>
        <Drawer.Header onClose={close} onGoBack={close} title="Edit child" />
        <Drawer.Body>
          <TextField block id="child-name" label="Name" value="Charlotte-Sophie" />
          <Text>
            Änderungen an den Bildschirmzeitbeschränkungen gelten sofort auf allen Geräten.
          </Text>
        </Drawer.Body>
        <Drawer.Footer gap="8">
          <Button block onClick={close}>
            Save
          </Button>
          <Button block buttonType={ButtonType.plain} color={ButtonColor.error} onClick={close}>
            Remove
          </Button>
        </Drawer.Footer>
      </Drawer>
    </>
  );
}

/**
 * The fixed heading stands between header and body as a sibling of the body, so it isn't part of
 * the 40 paragraphs below it. The line index runs from 0 to 39 and is shown plus one, as Paragraph
 * 1 to 40; it can serve as key because the list doesn't change.
 */
function LongDrawer() {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <Button buttonType={ButtonType.secondary} onClick={() => setIsOpen(true)}>
        Long content
      </Button>
      <Drawer isOpen={isOpen} testId="long">
        <Drawer.Header title="Terms" onClose={() => setIsOpen(false)} />
        <Drawer.FixedContent marginBottom="16">
          <Text variant="title-2-semibold" renderAs="h2">
            Stays in place
          </Text>
        </Drawer.FixedContent>
        <Drawer.Body>
          {Array.from({ length: 40 }, (_, line) => (
            <Text key={line} marginBottom="16">
              Paragraph {line + 1} scrolls between heading and buttons.
            </Text>
          ))}
        </Drawer.Body>
        <Drawer.Footer>
          <Button block onClick={() => setIsOpen(false)}>
            Accept
          </Button>
        </Drawer.Footer>
      </Drawer>
    </>
  );
}

/**
 * Keeps the choice to itself and never reports it: Done only calls onClose. As NestedOverlays
 * unmounts the modal on closing, the next opening starts at "girl" again.
 */
function GenderModal({ onClose }: { onClose: () => void }) {
  // Typed as string, because the dropdown's value is turned into one with String before it is
  // stored. That is why the lookup in names needs a cast.
  const [gender, setGender] = useState('girl');
  // Keys are the option values, texts the labels. The options are built from the same object, so a
  // picked value has a label here; a key missing from it would leave the trigger without text.
  const names = { girl: 'Girl', boy: 'Boy', none: 'Prefer not to say' };

  return (
    <Modal
      title="Gender"
      onClickClose={onClose}
      buttons={[
        <Button key="done" block onClick={onClose}>
          Done
        </Button>,
      ]}
    >
      <Dropdown
        actionElement={
          <ActionInput
            block
            text={names[gender as keyof typeof names]}
            icon={<Icon type={IconType.angleDown} />}
            iconPosition={ActionInputIconPosition.right}
          />
        }
        onChange={(value) => setGender(String(value))}
      >
        {Object.entries(names).map(([value, text]) => (
          <DropdownOption key={value} value={value} text={text} selected={value === gender} />
        ))}
      </Dropdown>
    </Modal>
  );
}

/** A list in a modal over a drawer: each gives the focus back to what opened it. */
function NestedOverlays() {
  // Drawer and modal have separate flags, so closing the modal leaves the drawer open beneath it.
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  // The modal is rendered beside the drawer and not in its body. Closing the drawer doesn't touch
  // this flag.
  const [isModalOpen, setIsModalOpen] = useState(false);

  return (
    <>
      <Button buttonType={ButtonType.secondary} onClick={() => setIsDrawerOpen(true)}>
        Drawer, modal, list
      </Button>
      <Drawer isOpen={isDrawerOpen}>
        <Drawer.Header title="Profile" onClose={() => setIsDrawerOpen(false)} />
        <Drawer.Body>
          <Button block onClick={() => setIsModalOpen(true)}>
            Choose gender
          </Button>
        </Drawer.Body>
      </Drawer>
      {isModalOpen && <GenderModal onClose={() => setIsModalOpen(false)} />}
    </>
  );
}

/**
 * "From the right" passes no from and so relies on the drawer's default edge; the other openers
 * each change a single behaviour.
 */
export default function DrawerSection() {
  return (
    <>
      <Example title="Edges and overlay">
        <Row>
          <Opener name="From the right" testId="right" />
          <Opener name="From the left" from="left" />
          <Opener name="Without overlay" overlay={false} />
          <Opener name="Stays on outside press" closeOnClickOverlay={false} />
          <Opener name="Without motion" noAnimation testId="still" />
        </Row>
      </Example>
      <Example title="Content">
        <Row>
          <LongDrawer />
          <NestedOverlays />
        </Row>
      </Example>
    </>
  );
}

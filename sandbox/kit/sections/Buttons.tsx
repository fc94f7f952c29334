/*
 * Lays out the kit's buttons, links and button-like fields in their types, colours, sizes and
 * states. Most examples are fixed markup; the rows of types and sizes are built from the kit's own
 * lists. One small component holds state: it counts presses, so that what reacts can be told from
 * what is disabled.
 */
import { useState } from 'react';
import { ColorType } from '~/kit/base/colorType';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Link } from '~/kit/buttons/Link';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Surface } from '~/kit/layout/Surface';
import { Example, Row } from '../Example';
import './Buttons.css';

/**
 * Gallery uses this as link text, heading and sort key. The address comes from the file name
 * instead, so other words here leave `?section=Buttons` working.
 */
export const title = 'Buttons and links';

/**
 * Read from the kit, so a type added there appears in the colour, white and state examples without
 * a change here. The values also serve as React keys and as parts of test ids.
 */
const TYPES = Object.values(ButtonType);
/**
 * Elements are only descriptions, so one can be placed many times: the arrow stands in every row
 * of the states and again among the links.
 */
const arrow = <Icon type={IconType.arrowRight} />;
const angle = <Icon type={IconType.angleDown} />;
const filter = <Icon type={IconType.filter} />;

/**
 * Gives enabled and disabled controls the same handler and one shared count. Pressing the plain
 * link and the enabled row once each gives 2; a disabled control that let a press through would
 * raise the number further.
 */
function ClickCounter() {
  const [count, setCount] = useState(0);
  // Works from the count of the last render. Two calls within one click would both set the same
  // number, so from 0 they would give 1, not 2.
  const add = () => setCount(count + 1);
  // The disabled link has an href as well as a handler, so there are two things it could let
  // through: the count, and a change of the address to '#elsewhere'.
  return (
    <>
      <Row>
        <Link onClick={add} testId="plain-link">
          More info
        </Link>
        <Link href="#elsewhere" onClick={add} disabled testId="disabled-link">
          Disabled link
        </Link>
        <TransparentButton onClick={add} testId="count">
          Press this row
        </TransparentButton>
        <TransparentButton onClick={add} disabled testId="disabled">
          Disabled row
        </TransparentButton>
      </Row>
      <Row>
        <output data-testid="clicks">{count}</output> clicks
      </Row>
    </>
  );
}

/**
 * White is left out of the colour rows and has its own example, since it needs the coloured ground
 * that wraps it there. In the colour rows the label follows the type: 'plain' reads Cancel, the
 * others Save. In the sizes, the first button gets no size at all, so the default can be compared
 * with the named ones.
 */
export default function ButtonsSection() {
  // Test ids are derived from the values they show. The type 'plain' gives 'loading-plain' and
  // 'locked-plain', the second being both loading and disabled, and each size is its own id.
  // Changing a value in the kit therefore changes the id that a test has to look for. In the
  // compact row, `as const` keeps the names literal, so that each can index ColorType; text and
  // background receive the same entry. The links go to fragments, which keep the page and its
  // query, so a section shown alone stays alone.
  return (
    <>
      <Example title="Types and colours">
        {[ButtonColor.secondary, ButtonColor.error, ButtonColor.wellbeing].map((color) => (
          <Row key={color}>
            {TYPES.map((type) => (
              <Button key={type} buttonType={type} color={color}>
                {type === 'plain' ? 'Cancel' : 'Save'}
              </Button>
            ))}
          </Row>
        ))}
      </Example>
      <Example title="White, on a coloured ground" bare>
        <div className="buttons-section__ground">
          <Row>
            {TYPES.map((type) => (
              <Button key={type} buttonType={type} color="white">
                Resume
              </Button>
            ))}
          </Row>
        </div>
      </Example>
      <Example title="Sizes">
        <Row>
          <Button>Without</Button>
          {Object.values(ButtonSize).map((size) => (
            <Button key={size} size={size} testId={size}>
              {size}
            </Button>
          ))}
        </Row>
      </Example>
      <Example title="States">
        {TYPES.map((type) => (
          <Row key={type}>
            <Button buttonType={type} loading testId={`loading-${type}`}>
              Save
            </Button>
            <Button buttonType={type} loading disabled testId={`locked-${type}`}>
              Send
            </Button>
            <Button buttonType={type} disabled>
              Disabled
            </Button>
            <Button buttonType={type} icon={arrow} iconPosition="right">
              Next
            </Button>
          </Row>
        ))}
      </Example>
      <Example title="Full width, long words">
        <Button block>Bildschirmzeitbeschränkungen vorübergehend aufheben</Button>
        <Button block buttonType="plain">
          Abbrechen
        </Button>
        <Button block size="medium" testId="block-medium">
          Speichern
        </Button>
      </Example>
      <Example title="Links">
        <Row>
          <Link href="#guide">Read the guide</Link>
          <Link href="#guide" icon={arrow}>
            Next
          </Link>
          <Link href="#guide" icon={<Icon type={IconType.arrowLeft} />} iconPosition="left">
            Back
          </Link>
        </Row>
      </Example>
      <Example title="What is pressed, and what is not">
        <ClickCounter />
      </Example>
      <Example title="Buttons that look like fields">
        <Row>
          <ActionInput block placeholder="Select a gender" iconRight={angle} />
          <ActionInput block text="Letzte sieben Tage" iconLeft={filter} iconRight={angle} />
          <ActionInput
            block
            text="With a picture"
            iconLeft={<Icon type={IconType.bell} size="x2" />}
            iconRight={angle}
          />
          <ActionInput block text="Time is missing" error iconRight={angle} />
          <ActionInput block text="Not now" disabled iconRight={angle} />
          <ActionInput block text="Opens a page" href="#page" icon={filter} />
        </Row>
      </Example>
      <Example title="Compact and coloured">
        <Row>
          <ActionInput compact ariaLabel="Allow" icon={<Icon type={IconType.check} />} />
          {(['success', 'error', 'warning', 'secondary', 'gray', 'school'] as const).map(
            (color) => (
              <ActionInput
                key={color}
                compact
                text={color}
                textColor={ColorType[color]}
                backgroundColor={ColorType[color]}
                iconWithColor={false}
                iconRight={angle}
              />
            ),
          )}
          <ActionInput text="Primary" color="primary" iconRight={angle} />
        </Row>
      </Example>
      <Example title="Fills its place">
        <Surface withBorder radius={300}>
          <TransparentButton fillAvailableSpace>
            <Surface padding="24">The whole box is a button</Surface>
          </TransparentButton>
        </Surface>
      </Example>
    </>
  );
}

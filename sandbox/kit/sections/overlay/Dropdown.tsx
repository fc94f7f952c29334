/*
 * Renders the gallery section for dropdowns: pickers in a form, a menu of actions, the same
 * actions as a sheet, and a trigger that can be typed in. The pickers keep the chosen value in
 * state, show it in the trigger and mark the matching option, and onChange closes the circle with
 * the new value. The action menus hold no state and pass no onChange, so a choice there changes
 * nothing in this section.
 */
import { useState, type ReactElement } from 'react';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { ActionInputIconPosition } from '~/kit/buttons/actionInputType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { TextField } from '~/kit/inputs/TextField';
import { Dropdown, type DropdownProps } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption, type DropdownValue } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuOrientation } from '~/kit/overlay/dropdown/dropdownTypes';
import { Example, Row } from '../../Example';

export const title = 'Dropdown';

const GENDERS = ['Girl', 'Boy', 'Prefer not to say'];
/**
 * Thirty strings counting down from a fixed year: index 0 gives "2024", index 29 gives "1995".
 * They are strings because Select compares values with ===, so first has to be "2005" and not the
 * number.
 */
const YEARS = Array.from({ length: 30 }, (_, age) => String(2024 - age));

/**
 * The visible text is the value alone, so the accessible label puts the field's name before it, as
 * in "Gender: Girl".
 */
function field(text: string, name: string) {
  return (
    <ActionInput
      block
      text={text}
      ariaLabel={`${name}: ${text}`}
      icon={<Icon type={IconType.angleDown} />}
      iconPosition={ActionInputIconPosition.right}
    />
  );
}

interface SelectProps extends DropdownProps {
  name: string;
  values: readonly string[];
  /**
   * Falls back to the first entry of values. It should equal one of the entries exactly, or no
   * option is marked as selected.
   */
  first?: string;
}

/**
 * The remaining props are spread last and win over those set before them. A caller can replace
 * testId this way, but passing onChange would also replace setChosen, and the selection would stop
 * moving.
 */
function Select({ name, values, first = values[0], ...dropdownProps }: SelectProps) {
  const [chosen, setChosen] = useState<DropdownValue | undefined>(first);

  return (
    <Dropdown
      actionElement={field(String(chosen), name)}
      onChange={setChosen}
      testId={name}
      {...dropdownProps}
    >
      {values.map((value) => (
        <DropdownOption key={value} value={value} text={value} selected={value === chosen} />
      ))}
    </Dropdown>
  );
}

/**
 * A single element shared by two dropdowns. The button contains just an icon, so its aria-label
 * gives it a name.
 */
const moreButton: ReactElement = (
  <TransparentButton aria-label="More">
    <Icon type={IconType.ellipsisHoriz} size={IconSize.lg} color={IconColor.secondary} square />
  </TransparentButton>
);

/**
 * Returns the options as an array, so each needs a key. Both the menu and the sheet call it and
 * get the same four entries, one of them disabled.
 */
function actions() {
  return [
    <DropdownOption
      key="edit"
      value="edit"
      text="Edit"
      icon={<Icon type={IconType.pencil} />}
      assignKey="1"
      showAssignKey
    />,
    <DropdownOption
      key="school"
      value="school"
      text={<span lang="de">Hausaufgabenzeitbeschränkung aussetzen</span>}
      icon={<Icon type={IconType.pauseCircle} />}
    />,
    <DropdownOption
      key="share"
      value="share"
      text="Not possible now"
      icon={<Icon type={IconType.lock} />}
      disabled
    />,
    <DropdownOption
      key="remove"
      value="remove"
      text="Remove"
      icon={<Icon type={IconType.trashAlt} />}
      assignKey="2"
      showAssignKey
    />,
  ];
}

/**
 * Typing and picking write to the same state. Typed text is stored as it is: "15:3" matches no
 * option and none is marked, while "15:30" marks that one.
 */
function TypedTime() {
  const [time, setTime] = useState('15:00');

  return (
    <Dropdown
      isTriggerEditable
      enableRemoveScroll={false}
      actionElement={
        <TextField
          id="time"
          label="Time"
          value={time}
          onChange={(event) => setTime((event.target as HTMLInputElement).value)}
        />
      }
      onChange={(value) => setTime(String(value))}
      maxHeight={200}
      testId="time"
    >
      {['14:30', '15:00', '15:30', '16:00', '16:30', '17:00'].map((value) => (
        <DropdownOption key={value} value={value} text={value} selected={value === time} />
      ))}
    </Dropdown>
  );
}

/**
 * The dropdown with testId "plain" has a fixed selected flag on "This week", so picking the other
 * option doesn't move the mark.
 */
export default function DropdownSection() {
  return (
    <>
      <Example title="In a form">
        <div style={{ display: 'grid', gap: 16 }}>
          <Select name="Gender" values={GENDERS} />
          <Select name="Year" values={YEARS} first="2005" maxHeight={280} />
          <Select name="Locked" values={GENDERS} disabled />
        </div>
      </Example>
      <Example title="Menu of actions">
        <Row>
          <Dropdown
            actionElement={moreButton}
            attachedMenuOriention={DropdownMenuOrientation.right}
            minWidth={240}
            maxWidth={300}
            testId="actions"
          >
            {actions()}
          </Dropdown>
          <Dropdown minWidth={180} testId="plain">
            <DropdownOption value="week" text="This week" selected />
            <DropdownOption value="month" text="This month" />
          </Dropdown>
        </Row>
      </Example>
      <Example title="As a sheet">
        <Dropdown
          actionElement={moreButton}
          asModal
          header="Charlotte-Sophie"
          footer="Cancel"
          testId="sheet"
        >
          {actions()}
        </Dropdown>
      </Example>
      <Example title="Typed trigger">
        <TypedTime />
      </Example>
    </>
  );
}

/*
 * Renders the gallery section for action sheets, first as plain sheets and then as modals in three
 * sizes. PauseSheet leaves the open state to the kit: its trigger is a render function that
 * receives a toggle and puts it on a button. ControlledSheet holds that state itself and hands it
 * to the sheet together with the callbacks that change it. The duration choice is state of the
 * list inside a sheet, so one sheet's choice isn't shared with another's.
 */
import { useState } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { RadioButton } from '~/kit/choices/RadioButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { ActionSheet, type ActionSheetProps } from '~/kit/overlay/actionSheet/ActionSheet';
import { Text } from '~/kit/text/Text';
import { Example, Row } from '../../Example';

export const title = 'Action sheet';

/**
 * The texts serve as React keys and as radio values too, so they have to stay distinct.
 */
const DURATIONS = ['15 minutes', '30 minutes', '1 hour', 'Bis zum Ende der Hausaufgabenzeit'];

function Durations() {
  // Index 1 makes "30 minutes" the row that is checked at first.
  const [chosen, setChosen] = useState(DURATIONS[1]);

  // The component returns a bare array, hence the key on each row. The position goes into the id
  // that ties label and radio together, such as duration-1 for "30 minutes"; a row is checked when
  // its text equals the chosen one.
  return DURATIONS.map((duration, position) => (
    <div
      key={duration}
      style={{
        display: 'flex',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: 16,
        minHeight: 52,
      }}
    >
      <label htmlFor={`duration-${position}`} style={{ flex: 1 }}>
        <Text renderAs="span" color="neutral-500">
          {duration}
        </Text>
      </label>
      <RadioButton
        id={`duration-${position}`}
        aria-label={duration}
        name="duration"
        value={duration}
        checked={duration === chosen}
        onChange={() => setChosen(duration)}
      />
    </div>
  ));
}

/**
 * Takes name out before the spread, so it labels the button and doesn't reach ActionSheet. The
 * other props pass through unchanged, which lets a demo set just the options it shows.
 */
function PauseSheet({ name, ...sheetProps }: ActionSheetProps & { name: string }) {
  return (
    <ActionSheet {...sheetProps}>
      <ActionSheet.Trigger>
        {(toggle) => (
          <Button buttonType={ButtonType.secondary} onClick={toggle}>
            {name}
          </Button>
        )}
      </ActionSheet.Trigger>
      <ActionSheet.Dialog>
        <ActionSheet.Title
          title="Set pause duration"
          beforeTitle={
            <Icon
              type={IconType.pauseCircle}
              family={IconFamily.solid}
              size={IconSize.x3}
              color={IconColor.secondary}
            />
          }
        />
        <ActionSheet.Body paddingX="24">
          <Durations />
        </ActionSheet.Body>
        <ActionSheet.Footer gap="8">
          <ActionSheet.Action buttonType={ButtonType.primary}>Start pause</ActionSheet.Action>
          <ActionSheet.Action color={ButtonColor.error}>Remove pause</ActionSheet.Action>
        </ActionSheet.Footer>
      </ActionSheet.Dialog>
    </ActionSheet>
  );
}

/**
 * Has no ActionSheet.Trigger, since the button outside the sheet sets isOpen. The Close action has
 * no handler here, so isOpen can follow it only if the sheet reports the change through its
 * callbacks.
 */
function ControlledSheet() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button buttonType={ButtonType.secondary} onClick={() => setIsOpen(true)}>
        Opened by its owner
      </Button>
      <ActionSheet open={isOpen} onChange={setIsOpen} onGoBack={() => setIsOpen(false)}>
        <ActionSheet.Dialog>
          <ActionSheet.Title title="With a way back" />
          <ActionSheet.Footer>
            <ActionSheet.Action>Close</ActionSheet.Action>
          </ActionSheet.Footer>
        </ActionSheet.Dialog>
      </ActionSheet>
    </>
  );
}

/**
 * The sizes are marked as const so that they keep their literal types and fit modalSize; as plain
 * strings they would be too wide.
 */
export default function ActionSheetSection() {
  return (
    <>
      <Example title="Sheet">
        <Row>
          <PauseSheet name="Pause" showCloseIcon testId="pause" />
          <PauseSheet name="Stays on outside press" closeOnClickOverlay={false} />
          <PauseSheet name="Without motion" noAnimation />
          <ControlledSheet />
        </Row>
      </Example>
      <Example title="As a modal">
        <Row>
          {(['small', 'medium', 'large'] as const).map((size) => (
            <PauseSheet key={size} name={size} asModal modalSize={size} showCloseIcon />
          ))}
        </Row>
      </Example>
    </>
  );
}

/*
 * Renders inputs for split codes, durations, times and long texts, together with the bare text
 * field. Code, Duration and Time keep the entered value in local state and feed it back to their
 * input. The samples around them have fixed props and, where they pass callbacks, ones that do
 * nothing. Both code inputs share one function for naming their slots.
 */
import { useState } from 'react';
import { DurationInput } from '~/kit/choices/DurationInput';
import { TimePickerInput } from '~/kit/choices/TimePickerInput';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { FragmentedInput } from '~/kit/inputs/code/FragmentedInput';
import { TextArea } from '~/kit/inputs/TextArea';
import { TextFieldBase } from '~/kit/inputs/TextFieldBase';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Example } from '../../Example';

export const title = 'Codes, times, long texts';

/**
 * Adds one because the index counts from zero: index 0 with a total of 6 gives "Enter code digit 1
 * of 6".
 */
const nameSlot = (index: number, total: number) => `Enter code digit ${index + 1} of ${total}`;

/**
 * The fixed code sample covers three fill levels at three characters per slot: 'A7K' is full, '2'
 * is partial and '' is empty. The duration samples include the boundary value 0 and a raised
 * maximum of 6000 minutes, which is 100 hours.
 */
export default function Pickers() {
  return (
    <>
      <Example title="Code">
        <FlexLayout mainaxis="column" gap="24">
          <Code />
          <FragmentedInput
            fieldName="pairing-code"
            label="Kopplungscode"
            type="alphanumeric"
            fragments={3}
            charactersByInput={3}
            values={['A7K', '2', '']}
            errorMessage="Dieser Code ist abgelaufen."
            fragmentSlotAriaLabel={nameSlot}
            onFilled={() => undefined}
            onSlotComplete={() => undefined}
          />
        </FlexLayout>
      </Example>

      <Example title="Duration">
        <FlexLayout mainaxis="column" gap="16">
          <Duration />
          <DurationInput
            value={60}
            maxMinutes={6000}
            labels={{ hours: 'Std.', minutes: 'Min.' }}
            hasError
            onChange={() => undefined}
          />
          <DurationInput value={90} size="large" onChange={() => undefined} />
          <DurationInput value={0} disabled onChange={() => undefined} />
        </FlexLayout>
      </Example>

      <Example title="Time">
        <FlexLayout mainaxis="column" gap="16">
          <Time />
          <TimePickerInput aria-label="Until" placeholder="hh:mm am" hasError />
          <TimePickerInput aria-label="Fixed" value="07:30" disabled />
        </FlexLayout>
      </Example>

      <Example title="Long text">
        <FlexLayout mainaxis="column" gap="16">
          <TextArea
            testId="description"
            rows={1}
            maxRows={4}
            aria-label="Description"
            placeholder="Description (optional)"
            helperText="Your child does not see this."
          />
          <TextArea
            error
            rows={2}
            aria-label="Feedback"
            defaultValue={'Die Wochenübersicht lädt\nmanchmal nicht.'}
            helperText="Bitte schreiben Sie mindestens zwei Sätze."
          />
          <TextArea disabled rows={1} aria-label="Note" defaultValue="Only school apps" />
        </FlexLayout>
      </Example>

      <Example title="Bare field">
        <FlexLayout mainaxis="column" gap="16">
          <TextFieldBase
            aria-label="Phone"
            size="regular"
            contentLeft={<Icon type={IconType.phone} />}
            contentRight="DE"
            defaultValue="+49 30 1234567"
            testId="phone"
          />
          <TextFieldBase aria-label="Regular" width="regular" placeholder="Regular" />
          <TextFieldBase aria-label="Small" width="small" defaultValue="12" hasError />
        </FlexLayout>
      </Example>
    </>
  );
}

/**
 * Keeps the slots and the finished code apart, so the text below can tell a code in progress from
 * a full one. While code is empty it reads "We sent it to your phone."; a non-empty code switches
 * it to "Checking" and the code.
 */
function Code() {
  // Starts with no entries although the input has six fragments, so the values may be shorter than
  // the number of slots.
  const [slots, setSlots] = useState<readonly string[]>([]);
  const [code, setCode] = useState('');
  return (
    <FragmentedInput
      fieldName="code"
      testId="code"
      label="Verification code"
      type="numeric"
      fragments={6}
      values={slots}
      textBelow={code ? `Checking ${code}` : 'We sent it to your phone.'}
      fragmentSlotAriaLabel={nameSlot}
      onSlotComplete={(changed) => {
        setSlots(changed);
        // Drops a code joined earlier, so the text below stops naming digits that have since
        // changed. If both callbacks run for one change, the later one decides what code holds.
        setCode('');
      }}
      onFilled={(changed) => {
        setSlots(changed);
        // Joins without a separator: ['1', '2', '3', '4', '5', '6'] becomes '123456', and the text
        // reads "Checking 123456".
        setCode(changed.join(''));
      }}
    />
  );
}

function Duration() {
  const [minutes, setMinutes] = useState(90);
  // The setter receives the reported number as it is, so state and input use the same unit and
  // need no conversion.
  return <DurationInput testId="pause" value={minutes} onChange={setMinutes} />;
}

/**
 * The field starts empty. The trigger's handler opens nothing itself but stores '15:00', which
 * then reaches the input through value, just as a typed time does through onChange.
 */
function Time() {
  const [time, setTime] = useState('');
  return (
    <TimePickerInput
      aria-label="From"
      value={time}
      onChange={setTime}
      onClickTrigger={() => setTime('15:00')}
    />
  );
}

/*
 * Renders a page of selection controls, with interactive samples beside fixed ones that hold
 * states such as off, disabled or long-labelled. The fixed samples are written inline in the
 * default component and pass no change handler. The interactive ones sit in small Live components,
 * which keep their own state, so a change in one does not re-render the rest of the page. Each of
 * them hands its state to the control and stores what the control's callback reports.
 */
import { useState } from 'react';
import { theme } from '~/kit/base/theme';
import { Checkbox } from '~/kit/choices/Checkbox';
import { ColorPicker } from '~/kit/choices/ColorPicker';
import { RadioButton } from '~/kit/choices/RadioButton';
import { Slider } from '~/kit/choices/Slider';
import { Switch } from '~/kit/choices/Switch';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Example, Row } from '../../Example';

export const title = 'Choices';

/**
 * Picks seven colours by name, which also fixes the set of keys that the colour picker below can
 * report.
 */
const { red, purple, blue, yellow, pink, green, marine } = theme.routinesPalette;
const ROUTINE_COLORS = { red, purple, blue, yellow, pink, green, marine };

export default function Choices() {
  return (
    <>
      <Example title="Switch">
        <Row>
          <LiveSwitch />
          <Switch aria-label="Off" />
          <Switch aria-label="On, disabled" checked disabled />
          <Switch aria-label="Off, disabled" disabled />
        </Row>
      </Example>

      <Example title="Checkbox">
        <Row>
          <LiveCheckbox />
          <Checkbox aria-label="Off" />
          <Checkbox aria-label="On, disabled" checked disabled />
          <Checkbox aria-label="Off, disabled" disabled />
        </Row>
        <Row>
          <Checkbox
            block
            checked
            label="Benachrichtigungen für alle Familienmitglieder einschalten"
          />
        </Row>
      </Example>

      <Example title="Radio button">
        <Row>
          <LiveRadioButtons />
          <RadioButton aria-label="On, disabled" checked disabled />
          <RadioButton aria-label="Off, disabled" disabled />
        </Row>
      </Example>

      <Example title="Slider">
        <FlexLayout mainaxis="column" gap="16">
          <LiveSlider />
          <Slider block label="Distance" value={150} maxValue={500} formatLabel="m" />
          <Slider block disabled aria-label="Radius" value={250} maxValue={500} formatLabel="m" />
        </FlexLayout>
      </Example>

      <Example title="Colour picker">
        <LiveColorPicker />
      </Example>
    </>
  );
}

function LiveSwitch() {
  const [isOn, setIsOn] = useState(true);
  return (
    <Switch
      aria-label="Alerts"
      checked={isOn}
      onChange={(event) => setIsOn(event.currentTarget.checked)}
    />
  );
}

function LiveCheckbox() {
  const [isOn, setIsOn] = useState(true);
  // The setter is passed directly, so the checkbox has to call onClick with the new boolean,
  // whereas LiveSwitch reads it from the event.
  return <Checkbox label="Every day" checked={isOn} onClick={setIsOn} />;
}

function LiveRadioButtons() {
  // Has to start as one of the two values mapped below, or neither button would be checked at
  // first.
  const [chosen, setChosen] = useState<string | undefined>('allow');
  // Both buttons compare themselves with the one chosen value: after 'block' is reported, 'allow'
  // === 'block' is false and the first button clears.
  return ['allow', 'block'].map((value) => (
    <RadioButton
      key={value}
      name="rule"
      aria-label={value}
      value={value}
      checked={value === chosen}
      onClick={setChosen}
    />
  ));
}

function LiveSlider() {
  // Starts inside the 100 to 500 range given to the slider. Number() turns the reported value into
  // a number before it is stored.
  const [radius, setRadius] = useState(150);
  return (
    <Slider
      block
      aria-label="Radius"
      minValue={100}
      maxValue={500}
      value={radius}
      formatLabel="m"
      onChange={(_event, value) => setRadius(Number(value))}
    />
  );
}

function LiveColorPicker() {
  // Typing the state by the palette's keys makes the compiler reject a start colour that
  // ROUTINE_COLORS lacks.
  const [color, setColor] = useState<keyof typeof ROUTINE_COLORS>('blue');
  return <ColorPicker palette={ROUTINE_COLORS} activeColor={color} onClick={setColor} />;
}

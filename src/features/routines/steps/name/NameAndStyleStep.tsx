/*
 * Lets a parent edit the name, description, colour and icon of a routine as a local draft, and
 * hands the whole draft to save when the footer button is pressed. The draft starts from the
 * step's data, with fallbacks where a value is missing. Each change replaces one field of it, and
 * the preview icon and the pickers are drawn from the result. The name is checked against the
 * store on each render, but most complaints wait until the parent has tried to go on.
 */
import { useId, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { StepError } from '~/features/routines/steps/StepError';
import { ColorPicker } from '~/kit/choices/ColorPicker';
import { TextArea } from '~/kit/inputs/TextArea';
import { TextField } from '~/kit/inputs/TextField';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { Text } from '~/kit/text/Text';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import type { RootState } from '~/state/core/rootState';
import { toRoutineColor } from '~/state/routines/colours';
import { RoutineIconSelector } from './RoutineIconSelector';
import { findRoutineNameError, MAX_NAME_LENGTH, type RoutineNameError } from './routineName';
import { getRoutineColorLabel, ROUTINE_COLOR_PALETTE } from './routineStyles';
import './NameAndStyleStep.css';

const TEST_ID = 'routines-multi-step-select-name-and-style';
/**
 * Handed to the text area as its limit; the footer button checks the name and not the description.
 */
const MAX_DESCRIPTION_LENGTH = 35;

/**
 * Whatever is neither EMPTY nor MAX_LENGTH gets the last text, so a new kind of RoutineNameError
 * would be reported as a name already in use unless it gets its own branch.
 */
function getErrorText(error: RoutineNameError, profileName: string): string {
  if (error === 'EMPTY') return translate('Please choose a name for this routine');
  return error === 'MAX_LENGTH'
    ? translate('Name should not be longer than {{MAX_NAME_LENGTH}} characters', {
        MAX_NAME_LENGTH,
      })
    : translate('A routine with this name already exists for {{profileName}}', { profileName });
}

/** How a routine is called and what it looks like. */
export function NameAndStyleStep() {
  const { mode, data, profile, save } = useRoutineStep();
  const [style, setStyle] = useState({
    name: data.style.name?.trim() ?? '',
    description: data.style.description ?? '',
    color: data.style.color ?? 'yellow',
    icon: data.style.icon ?? 'backpack',
  });
  // Set when the footer button is pressed while the name has an error. It brings EMPTY and INVALID
  // into view and stays set until the trimmed name changes.
  const [isRefused, setIsRefused] = useState(false);
  // Passing the uid leaves this routine out of the comparison, so opening the step and saving an
  // unchanged name is not refused as a duplicate of itself.
  const nameError = useSelector((state: RootState) =>
    findRoutineNameError(state, style.name, data.uid),
  );
  // While the parent types, only a name that is too long will not get better by itself.
  const shownError = isRefused || nameError === 'MAX_LENGTH' ? nameError : null;
  const color = toRoutineColor(style.color);
  const descriptionId = useId();

  const rename = (text: string) => {
    // The draft holds the trimmed name, while the field gets it as defaultValue and not as value,
    // so a space typed between two words is not taken away in mid-typing.
    const name = text.trim();
    // Compares trimmed names: after "Study" is refused, typing "Study " leaves the error in place,
    // while "Study 2" clears it and lets the button be pressed again.
    if (name !== style.name) setIsRefused(false);
    setStyle({ ...style, name });
  };

  // With a bad name, the first press of the footer button saves nothing; it sets isRefused, which
  // shows the error and disables the button through shownError. The colour picker gets no
  // activeColor when the colour is undefined or 'secondary', since the palette has no entry for
  // the latter.
  return (
    <RoutineStepLayout
      testId={TEST_ID}
      title={mode === 'CREATE' ? translate('Choose a name and style') : translate('Change style')}
      next={() => (nameError ? setIsRefused(true) : save({ style }))}
      footerText={mode === 'CREATE' ? translate('Continue') : translate('Save and go back')}
      footerButtonDisabled={shownError !== null}
      footerAlert={shownError && <StepError text={getErrorText(shownError, profile.name)} />}
    >
      <div className="par-routine-style">
        <RoutineIcon
          inverted
          icon={getRoutineIconType(style.icon)}
          color={color}
          size="xlarge"
          showBadge={data.contentFilter.timeLimitType === 'APPLY_DAILY_TIME_LIMITS'}
          testId={`${TEST_ID}-icon`}
        />
        <TextField
          block
          textCentered
          keepErrorLabelArea={false}
          size="small"
          name="routineName"
          type="text"
          autoComplete="off"
          aria-label={translate('Name')}
          placeholder={translate('Name')}
          defaultValue={style.name}
          maxlength={MAX_NAME_LENGTH}
          error={shownError !== null}
          onChange={(_event, text) => rename(text)}
          testId={`${TEST_ID}-input-name`}
        />
        <ColorPicker
          aria-label={translate('Color')}
          className="par-routine-style__colors"
          palette={ROUTINE_COLOR_PALETTE}
          {...(color && color !== 'secondary' && { activeColor: color })}
          getLabel={getRoutineColorLabel}
          onClick={(name) => setStyle({ ...style, color: name })}
          testId={`${TEST_ID}-color-picker`}
        />
        <ContentSeparator className="par-routine-style__line" />
        <RoutineIconSelector
          selectedIcon={style.icon}
          color={color}
          onClick={(icon) => setStyle({ ...style, icon })}
          testId={`${TEST_ID}-icon-selector`}
        />
      </div>
      <Text id={descriptionId} variant="body-2-regular" color="neutral-500" marginBottom="8">
        {translate('Description (optional)')}
      </Text>
      <TextArea
        aria-labelledby={descriptionId}
        rows={1}
        maxRows={4}
        maxLength={MAX_DESCRIPTION_LENGTH}
        defaultValue={style.description}
        onChange={({ currentTarget }) => setStyle({ ...style, description: currentTarget.value })}
        testId={`${TEST_ID}-text-description`}
      />
    </RoutineStepLayout>
  );
}

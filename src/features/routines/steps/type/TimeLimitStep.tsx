/*
 * Asks how a new routine deals with the daily time limit, with the options as a radio group. The
 * selection lives in local state until Continue, which passes it to next inside contentFilter. The
 * ids of the options are the very values that go into the data, so nothing has to be mapped
 * between a row and what is stored.
 */
import { useId, useState } from 'react';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { StepInfoNote } from '~/features/routines/steps/StepInfoNote';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { List } from '~/kit/lists/List';
import { Text } from '~/kit/text/Text';
import type { RoutineTimeLimitType } from '~/state/routines/editor/editorData';

const TEST_ID = 'routine-choose-time-limit-step';

interface TimeLimitOption {
  /**
   * Serves as React key, row id and the value handed to next, so it must be unique in the list.
   */
  readonly id: RoutineTimeLimitType;
  /**
   * Already translated, unlike the texts in BLOCK_TYPES, which are functions.
   */
  readonly title: string;
  readonly description: string;
  readonly icon: IconType;
  readonly testId: string;
}

/**
 * A function, so that translate runs on render; a constant would fix the texts when the module
 * loads.
 */
function getOptions(): readonly TimeLimitOption[] {
  return [
    {
      id: 'DONT_APPLY_DAILY_TIME_LIMIT',
      title: translate('Recommended'),
      description: translate('Routine will ignore any daily time limits'),
      icon: IconType.star,
      testId: 'dont-apply-time-limit',
    },
    {
      id: 'APPLY_DAILY_TIME_LIMITS',
      title: translate('Apply daily time limits'),
      description: translate('Devices will be blocked when daily time limit is reached'),
      icon: IconType.hourglassHalf,
      testId: 'apply-daily-time-limits',
    },
  ];
}

/** Whether time in a new routine counts towards the daily limit. */
export function TimeLimitStep() {
  const { data, next } = useRoutineStep();
  // An earlier answer that is still in the data is selected again when the parent comes back to
  // this step. With none, the option that ignores the limits is selected, so Continue has a value
  // to pass even if no row was tapped.
  const [timeLimitType, setTimeLimitType] = useState<RoutineTimeLimitType>(
    data.contentFilter.timeLimitType ?? 'DONT_APPLY_DAILY_TIME_LIMIT',
  );
  // Links the question text to the list as the name of the radio group.
  const questionId = useId();

  return (
    <RoutineStepLayout
      testId={TEST_ID}
      title={translate('Choose a time limit option')}
      next={() => next({ contentFilter: { timeLimitType } })}
      footerText={translate('Continue')}
      footerAlert={
        <StepInfoNote
          icon={IconType.infoCircle}
          text={translate("This setting can't be changed after you've created the routine")}
        />
      }
    >
      <Text id={questionId} variant="body-2-regular" marginBottom="40">
        {translate(
          "Decide how you want this routine to interact with the daily time limits you've set.",
        )}
      </Text>
      <List
        ariaRole="radiogroup"
        ariaLabelledBy={questionId}
        listItemMarginBottom="16"
        showSeparator={false}
        testId={TEST_ID}
      >
        {getOptions().map(({ id, icon, ...option }) => (
          <SelectableListItem
            key={id}
            id={id}
            type="radio"
            {...option}
            icon={<Icon type={icon} color={IconColor.secondary} />}
            selected={id === timeLimitType}
            onClick={() => setTimeLimitType(id)}
          />
        ))}
      </List>
    </RoutineStepLayout>
  );
}

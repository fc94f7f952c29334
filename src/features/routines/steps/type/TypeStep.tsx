/*
 * Splits routines into two kinds and passes the matching type to next on a single tap. Each row is
 * shown only if canAddRoutine admits its kind for the account's access level, so the list is empty
 * when neither is admitted.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { RulesList, RulesListItem } from '~/features/routines/steps/RulesListItem';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { IconType } from '~/kit/icons/iconType';
import { canAddRoutine, selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';

const TEST_ID = 'routines-select-routine-type-step';

/** Whether a routine filters apps and websites, or blocks all. */
export function TypeStep() {
  const { next } = useRoutineStep();
  const accessLevel = useSelector(selectRoutinesAccessLevel);

  // The filtering row sets the block too, to POLICY_BLOCK_TYPE_NONE, the same value by which
  // PresetStep tells a filtering preset. The blocking row passes the type alone and leaves the
  // block open, as there is more than one to choose from in BLOCK_TYPES.
  return (
    <RoutineStepLayout
      title={translate('Select the type of rules you want to customize')}
      testId={TEST_ID}
    >
      <RulesList>
        {canAddRoutine(accessLevel, 'filtering') && (
          <RulesListItem
            title={translate('App & website rules')}
            subtitle={translate('Manage apps, websites, and time limits')}
            icon={IconType.slidersHorizontal}
            iconColor="secondary"
            onClick={() =>
              next({ type: 'ROUTINE_TYPE_MANAGEMENT', block: 'POLICY_BLOCK_TYPE_NONE' })
            }
            testId={`${TEST_ID}-option-content-filter`}
          />
        )}
        {canAddRoutine(accessLevel, 'blocking') && (
          <RulesListItem
            title={translate('Device blocks')}
            subtitle={translate('Schedule screen-free times')}
            icon={IconType.ban}
            iconColor="error"
            onClick={() => next({ type: 'ROUTINE_TYPE_BLOCKED' })}
            testId={`${TEST_ID}-option-block-device`}
          />
        )}
      </RulesList>
    </RoutineStepLayout>
  );
}

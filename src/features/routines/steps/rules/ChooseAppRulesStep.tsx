/*
 * Supplies the app texts, tiles and removal for ChooseRulesStep, which does the rest of the work.
 * Adding exceptions and changing the rule are handled there, while removing a single app is
 * handled here because it depends on how app exceptions are keyed.
 */
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { getExceptionKey } from '~/state/routines/editor/editorMapping';
import { ChooseRulesStep } from './ChooseRulesStep';
import { ExceptionsDescription } from './ExceptionsDescription';
import { toAppTiles } from './toAppTiles';

const TEST_ID = 'routine-choose-app-rules-step';

export function ChooseAppRulesStep() {
  const { mode, data, change } = useRoutineStep();
  const { appRuleType, appsException } = data.contentFilter;

  // The id comes from a tile, so tiles must carry the same key that getExceptionKey yields;
  // otherwise nothing is filtered out. The filter makes a new array and leaves the step's data
  // untouched, and change keeps the parent on this step.
  const remove = (id: string) => {
    const others = appsException.filter((exception) => getExceptionKey(exception) !== id);
    change({ contentFilter: { appsException: others } });
  };

  return (
    <ChooseRulesStep
      tab="APP"
      title={mode === 'CREATE' ? translate('Choose app rules') : translate('Edit app rules')}
      labels={{ allowed: translate('Allow all apps'), blocked: translate('Block all apps') }}
      errorText={translate('Please choose app rules')}
      exceptionsTitle={translate('App exceptions')}
      exceptionsDescription={<ExceptionsDescription ruleType={appRuleType} kind="apps" />}
      tiles={toAppTiles(appsException)}
      onRemove={remove}
      testId={TEST_ID}
      exceptionsTestId={`${TEST_ID}-app-exceptions`}
    />
  );
}

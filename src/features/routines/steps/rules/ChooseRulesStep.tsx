/*
 * Lets a parent choose the rule for all apps or all websites and manage the exceptions to it. The
 * tab selects which rule is read and is passed along to each change, so one component can serve
 * both. Going on is refused until a rule is chosen, and exceptions are disabled until then too.
 * Changes are made through useContentRules or the caller's onRemove, with a loader at the place
 * last touched.
 */
import { useState, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { StepError } from '~/features/routines/steps/StepError';
import { useIsSlow } from '~/shell/widgets/loading/useIsSlow';
import { Text } from '~/kit/text/Text';
import type { PanelTile } from '~/shell/widgets/TilePanel';
import { getRoutineDetailsStatus } from '~/state/routines/editor/editorSelectors';
import type { RoutineRulesTab } from '~/state/routines/editor/editorData';
import { ExceptionsPanel } from './ExceptionsPanel';
import { RuleTypeChoice } from './RuleTypeChoice';
import { useContentRules } from './useContentRules';
import './ChooseRulesStep.css';

interface ChooseRulesStepProps {
  readonly tab: RoutineRulesTab;
  readonly title: string;
  readonly labels: { readonly allowed: string; readonly blocked: string };
  readonly errorText: string;
  readonly exceptionsTitle: string;
  readonly exceptionsDescription: ReactNode;
  readonly tiles: readonly PanelTile[];
  /**
   * Removes one exception; the caller does it, while removing all is done here by tab.
   */
  readonly onRemove: (id: string) => void;
  readonly testId: string;
  readonly exceptionsTestId: string;
}

/** What holds for all apps, or all websites, and what is treated the other way. */
export function ChooseRulesStep({
  tab,
  title,
  labels,
  errorText,
  exceptionsTitle,
  exceptionsDescription,
  tiles,
  onRemove,
  testId,
  exceptionsTestId,
}: ChooseRulesStepProps) {
  const { mode, data, next } = useRoutineStep();
  const { changeRuleType, removeAllExceptions } = useContentRules();
  // One update status covers every change to the routine, so it cannot tell by itself which part
  // of the step is being saved.
  const isSaving = useIsSlow(useSelector(getRoutineDetailsStatus).update === 'loading');
  // Remembers which part was touched last, so that the loader appears at the rule or at the
  // exceptions and not at both.
  const [lastChange, setLastChange] = useState<'rule' | 'exceptions'>();
  const [isRefused, setIsRefused] = useState(false);
  const { appRuleType, webRuleType } = data.contentFilter;
  const ruleType = tab === 'APP' ? appRuleType : webRuleType;
  const isMissing = ruleType === 'DEFAULT';
  // Derived from both flags, so choosing a rule clears the error without resetting isRefused.
  // Example: pressing Continue at 'DEFAULT' shows the error and disables the button; picking a
  // rule makes isMissing false and enables it again.
  const hasError = isRefused && isMissing;

  // A plain next() goes on from this step, while next({}, tab) from the panel takes the transition
  // named after the tab to add exceptions.
  return (
    <RoutineStepLayout
      title={title}
      next={() => (isMissing ? setIsRefused(true) : next())}
      footerText={mode === 'CREATE' ? translate('Continue') : translate('Done')}
      footerButtonDisabled={hasError}
      footerAlert={hasError && <StepError text={errorText} />}
      testId={testId}
    >
      <div className="par-routine-rule-choice">
        <RuleTypeChoice
          labels={labels}
          ruleType={ruleType}
          onChange={(chosen) => {
            // Set before the change starts, so a loader left from an earlier change to the
            // exceptions does not show up in the wrong place.
            setLastChange('rule');
            void changeRuleType(tab, chosen);
          }}
          showLoader={isSaving && lastChange === 'rule'}
          testId={`${testId}-list`}
        />
      </div>
      <Text variant="body-2-semibold" color="neutral-500" renderAs="h2" marginBottom="4">
        {exceptionsTitle}
      </Text>
      {exceptionsDescription}
      <ExceptionsPanel
        tiles={tiles}
        disabled={isMissing}
        showLoader={isSaving && lastChange === 'exceptions'}
        onAdd={() => next({}, tab)}
        onRemove={(id) => {
          setLastChange('exceptions');
          onRemove(id);
        }}
        onRemoveAll={() => {
          setLastChange('exceptions');
          void removeAllExceptions(tab);
        }}
        testId={exceptionsTestId}
      />
    </RoutineStepLayout>
  );
}

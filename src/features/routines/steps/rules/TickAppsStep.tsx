/*
 * Lets a parent tick the apps that are exceptions to the rule for all apps. Ticks, search text and
 * opened categories live in the `appPicker` of the editor, with starting values filled in here,
 * and `onSave` gets the ticked keys when the main button is pressed.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { AppPicker } from '~/shell/apps/AppPicker';
import { getAppCategories } from '~/state/rules/apps/appCategoriesSlice';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { ExceptionsDescription } from './ExceptionsDescription';

interface TickAppsStepProps {
  readonly apps: readonly AppRuleRecord[];
  /** The keys of the apps that are exceptions now. */
  readonly exceptions: readonly string[];
  readonly footerText: string;
  readonly onSave: (appKeys: readonly string[]) => void;
  readonly testId: string;
}

/** All apps of the child, to tick those that are exceptions. */
export function TickAppsStep({ apps, exceptions, footerText, onSave, testId }: TickAppsStepProps) {
  const { data, appPicker } = useRoutineStep();
  // The defaults stand in for undefined only. Who unticks everything has an empty list, which
  // stays empty instead of falling back to `exceptions`.
  const { selectedKeys = exceptions, search = '', pick, openInsight } = appPicker;
  const categories = useSelector(getAppCategories);
  // The first category starts open. An empty list of categories gives an empty list here, and one
  // where all were closed is kept.
  const openedCategories =
    appPicker.openedCategories ?? categories.slice(0, 1).map(({ categoryId }) => categoryId);

  // With no apps there is nothing to tick, so `next` is left out and `onSave` can't run.
  return (
    <RoutineStepLayout
      title={translate('Add app exceptions')}
      next={apps.length > 0 ? () => onSave(selectedKeys) : undefined}
      footerText={footerText}
      testId={testId}
    >
      <ExceptionsDescription ruleType={data.contentFilter.appRuleType} kind="selectApps" />
      <AppPicker
        apps={apps}
        picked={{ selectedKeys, search, openedCategories }}
        pick={pick}
        openInsight={openInsight}
        searchTestId={`${testId}-filter`}
      />
    </RoutineStepLayout>
  );
}

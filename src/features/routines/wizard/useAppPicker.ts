import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { DevicePlatform } from '~/config/codes/devices';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';
import type { PickedApps } from '~/state/rules/apps/pickedApps';

interface InsightApp {
  readonly packageName: string;
  readonly platform: DevicePlatform;
}

/** Nothing until the parent has done something in the list: then the routine tells. */
type Picked = Partial<PickedApps>;

export interface AppPicker extends Picked {
  readonly pick: (picked: Picked) => void;
  /** Shows what an app is; back from there the list is as it was. None where nothing is known. */
  readonly openInsight: ((app: InsightApp) => void) | undefined;
  /** The app that `openInsight` was last called for. */
  readonly insightApp?: InsightApp;
}

const PICKING: readonly RoutineWizardStep[] = [
  'selectAppsException',
  'addIndividualAppExceptions',
  'appInsight',
];
const NOTHING: Picked & Pick<AppPicker, 'insightApp'> = {};

/** Keeps a list of apps as it is while the parent looks at one of them, and no longer. */
export function useAppPicker(step: RoutineWizardStep, showInsight: () => void): AppPicker {
  const hasInsights = useSelector(canShowAppInsights);
  const [picked, setPicked] = useState(NOTHING);
  if (picked !== NOTHING && !PICKING.includes(step)) setPicked(NOTHING);

  const openInsight = (insightApp: InsightApp) => {
    trackButtonClick(GenericPageNames.RoutinesList, ButtonNames.AppInsights);
    setPicked((known) => ({ ...known, insightApp }));
    showInsight();
  };
  return {
    ...picked,
    pick: (changes) => setPicked((known) => ({ ...known, ...changes })),
    openInsight: hasInsights ? openInsight : undefined,
  };
}

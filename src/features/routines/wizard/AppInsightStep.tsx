/*
 * Shows the insights of the app that the picker holds as `insightApp`; without one, package name
 * and platform are undefined, and going back does nothing where the step offers no way back.
 */
import { AppInsightsContainer } from '~/shell/appInsights/AppInsightsContainer';
import { getPlatformCode } from '~/state/devices/platforms';
import { useRoutineStep } from './wizardContext';

/** What an app is, in the midst of choosing apps. */
export function AppInsightStep() {
  const { profile, back, appPicker } = useRoutineStep();
  const { packageName, platform } = appPicker.insightApp ?? {};
  return (
    <AppInsightsContainer
      profileUid={profile.uid}
      packageName={packageName}
      platform={getPlatformCode(platform)}
      showAlwaysBack
      onGoBack={() => back?.()}
    />
  );
}

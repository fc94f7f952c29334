/*
 * Shows the insights of the app held in the step's appPicker, and leads back into the wizard from
 * there.
 */
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { AppInsightsContainer } from '~/shell/appInsights/AppInsightsContainer';
import { getPlatformCode } from '~/state/devices/platforms';

/** What an app is, in the midst of choosing apps. */
export function AppInsightStep() {
  const { profile, back, appPicker } = useRoutineStep();
  // With no insightApp set, both values are undefined instead of the destructuring throwing.
  const { packageName, platform } = appPicker.insightApp ?? {};
  // A step may have no back, in which case the press does nothing.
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

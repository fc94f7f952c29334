/*
 * Shows the insights of one app in a drawer on top of the wizard, and leads back to where the
 * parent was choosing apps.
 */
import { useWizardRun } from '~/features/onboarding/wizard/useWizardRun';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { AppInsightsContainer } from '~/shell/appInsights/AppInsightsContainer';
import type { AppInsightsParams } from '~/shell/appInsights/useAppInsights';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';

/** What an app is, in the midst of choosing apps. */
export function AppInsightsWizardDrawer({
  params: { profileUid = '', packageName, platform },
  onDrawerGoBack,
}: DrawerProps<AppInsightsParams>) {
  // Only whether there is a run matters here. The app itself comes from the drawer's params, which
  // AddAppsDrawer fills when it opens this drawer.
  const { run } = useWizardRun();
  if (!run) return null;
  return (
    <DrawerContainer onClickOutside={onDrawerGoBack}>
      <AppInsightsContainer
        profileUid={profileUid}
        packageName={packageName}
        platform={platform}
        showAlwaysBack
        onGoBack={onDrawerGoBack}
      />
    </DrawerContainer>
  );
}

/*
 * Puts the app insights into a drawer, turning the drawer's parameters and callbacks into props of
 * AppInsightsContainer.
 */
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { AppInsightsContainer } from './AppInsightsContainer';
import type { AppInsightsParams } from './useAppInsights';

/**
 * A press outside goes back one step, just like the back button, while onDrawerClose is only
 * passed down.
 */
export function AppInsightsDrawer({
  params: { profileUid = '', ...app },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<AppInsightsParams>) {
  return (
    <DrawerContainer onClickOutside={onDrawerGoBack}>
      <AppInsightsContainer
        {...app}
        profileUid={profileUid}
        onGoBack={onDrawerGoBack}
        onDrawerClose={onDrawerClose}
      />
    </DrawerContainer>
  );
}

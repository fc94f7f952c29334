import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { AppLimitHeader } from './AppLimitHeader';
import { AppLimitPanel, type AppLimitTarget, useLimitedApp } from './AppLimitPanel';

/** How long a child may use one app, on a phone. */
export function EditAppTimeLimitDrawer({
  params: { profileId = '', appKey = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<AppLimitTarget>) {
  const app = useLimitedApp({ profileId, appKey });
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader
        title={translate('Edit limits')}
        onGoBack={onDrawerGoBack}
        testId="AppDailyTimeLimitDrawer"
      />
      <DrawerBody>
        {app && <AppLimitHeader app={app} />}
        <AppLimitPanel profileId={profileId} appKey={appKey} />
      </DrawerBody>
    </DrawerContainer>
  );
}

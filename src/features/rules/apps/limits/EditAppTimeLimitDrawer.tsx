import { useEffect } from 'react';
import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { AppLimitHeader } from './AppLimitHeader';
import { AppLimitPanel, type AppLimitTarget, useIsAppGone, useLimitedApp } from './AppLimitPanel';

/** How long a child may use one app, on a phone. */
export function EditAppTimeLimitDrawer({
  params: { profileId = '', appKey = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<AppLimitTarget>) {
  const dispatch = useAppDispatch();
  const app = useLimitedApp({ profileId, appKey });
  const isGone = useIsAppGone({ profileId, appKey });
  useEffect(() => {
    if (isGone) dispatch(closeDrawer());
  }, [dispatch, isGone]);

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader
        title={translate('Edit limits')}
        onGoBack={onDrawerGoBack}
        testId="AppDailyTimeLimitDrawer"
      />
      <DrawerBody>
        {app && <AppLimitHeader profileId={String(profileId)} app={app} />}
        <AppLimitPanel profileId={profileId} appKey={appKey} />
      </DrawerBody>
    </DrawerContainer>
  );
}

import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  fetchMoreAlerts,
  getAlertNavigation,
  stepToAlert,
  type AlertPlace,
} from './alertNavigation';
import './AlertNavigationFooter.css';

type AlertNavigation = ReturnType<typeof getAlertNavigation>;

/** Has the alerts loaded that come before and after those that are known, each once. */
function useMoreAlerts(place: AlertPlace, navigation: AlertNavigation): void {
  const dispatch = useAppDispatch();
  const asked = useRef<{ older?: string | null; newer?: string }>({});
  const { nextUid, previousUid, isListed, isFetching, oldest = null, newest } = navigation;

  useEffect(() => {
    // A request would cancel the one before it, so the newer ones wait for the older.
    if (isFetching) return;
    if (!nextUid && asked.current.older !== oldest) {
      asked.current.older = oldest;
      dispatch(fetchMoreAlerts(place, oldest === null ? {} : { createdAtLt: oldest }));
    } else if (isListed && !previousUid && newest && asked.current.newer !== newest) {
      asked.current.newer = newest;
      dispatch(fetchMoreAlerts(place, { createdAtGt: newest }));
    }
  }, [dispatch, place, nextUid, previousUid, isListed, isFetching, oldest, newest]);
}

function NavigationFooter(place: AlertPlace) {
  const dispatch = useAppDispatch();
  const navigation = useSelector((state: RootState) => getAlertNavigation(state, place), sameValue);
  useMoreAlerts(place, navigation);
  const { previousUid, nextUid, isLoading } = navigation;
  return (
    <DrawerFooter className="par-alert-navigation">
      <Button
        buttonType={ButtonType.plain}
        icon={<Icon type={IconType.chevronLeft} />}
        iconPosition={ButtonIconPosition.left}
        disabled={!previousUid || isLoading}
        onClick={() => dispatch(stepToAlert(place, 'previous'))}
      >
        {translate('Previous')}
      </Button>
      <Button
        buttonType={ButtonType.plain}
        icon={<Icon type={IconType.chevronRight} />}
        iconPosition={ButtonIconPosition.right}
        disabled={!nextUid || isLoading}
        onClick={() => dispatch(stepToAlert(place, 'next'))}
      >
        {translate('Next')}
      </Button>
    </DrawerFooter>
  );
}

/** Leads from one alert to the next without a way back to the list. */
export function AlertNavigationFooter(place: AlertPlace) {
  const isEnabled = FEATURE_FLAG_REGISTRY.useConversationAlertsNavigation.isEnabled();
  return isEnabled && <NavigationFooter {...place} />;
}

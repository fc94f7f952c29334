import { useEffect, useLayoutEffect, useRef } from 'react';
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
import type { AlertStep } from './alertParams';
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

interface StepButtonProps {
  readonly step: AlertStep;
  /** Nothing when there is no further alert, or none yet. */
  readonly onClick: (() => void) | undefined;
  readonly hasLedHere: boolean;
}

function StepButton({ step, onClick, hasLedHere }: StepButtonProps) {
  const button = useRef<HTMLButtonElement>(null);
  const isBack = step === 'previous';
  // Each alert has a drawer of its own: the focus stays on the button that was pressed.
  useLayoutEffect(() => {
    if (hasLedHere) button.current?.focus();
  }, [hasLedHere]);
  return (
    <Button
      ref={button}
      buttonType={ButtonType.plain}
      icon={<Icon type={isBack ? IconType.chevronLeft : IconType.chevronRight} />}
      iconPosition={isBack ? ButtonIconPosition.left : ButtonIconPosition.right}
      aria-disabled={!onClick}
      onClick={onClick}
    >
      {isBack ? translate('Previous /alert/') : translate('Next /alert/')}
    </Button>
  );
}

interface AlertNavigationFooterProps extends AlertPlace {
  readonly arrivedBy: AlertStep | undefined;
}

function NavigationFooter({ arrivedBy, ...place }: AlertNavigationFooterProps) {
  const dispatch = useAppDispatch();
  const navigation = useSelector((state: RootState) => getAlertNavigation(state, place), sameValue);
  useMoreAlerts(place, navigation);
  const renderStep = (step: AlertStep) => {
    const canStep = navigation[`${step}Uid`] && !navigation.isLoading;
    return (
      <StepButton
        step={step}
        hasLedHere={step === arrivedBy}
        onClick={canStep ? () => dispatch(stepToAlert(place, step)) : undefined}
      />
    );
  };
  return (
    <DrawerFooter className="par-alert-navigation">
      {renderStep('previous')}
      {renderStep('next')}
    </DrawerFooter>
  );
}

/** Leads from one alert to the next without a way back to the list. */
export function AlertNavigationFooter(props: AlertNavigationFooterProps) {
  const isEnabled = FEATURE_FLAG_REGISTRY.useConversationAlertsNavigation.isEnabled();
  return isEnabled && <NavigationFooter {...props} />;
}

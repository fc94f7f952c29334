import { useEffect, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { announceFirstPage } from '~/observers/afterFirstPage';
import { isBrowser } from '~/platform/platformId';
import type { RootState } from '~/state/core/rootState';
import {
  hasAuthTokens,
  isAppLocked,
  isLoadingInitialData,
  isRootLoaded,
} from '~/state/session/appSelectors';
import { needsStandaloneConfirmation } from '~/state/session/boot/afterBootThunks';
import { ParLoader } from './ParLoader';
import './GlobalSpinner.css';

interface SpinnerOverlayProps {
  readonly show: boolean;
  readonly text?: string;
  readonly className?: string;
}

function SpinnerOverlay({ show, text, className }: SpinnerOverlayProps) {
  if (!show) return null;
  return (
    <div className={kitClassNames('spinner', className)}>
      <ParLoader size="small" />
      {text && <p>{text}</p>}
    </div>
  );
}

const isOpeningDashboard = (state: RootState) => !isBrowser() && state.autologin.isFetching;

/** The frame of a page names the children: not to somebody who has yet to say who they are. */
function mayShowStartingPage(state: RootState): boolean {
  return isRootLoaded(state) && !isAppLocked(state) && !needsStandaloneConfirmation(state);
}

interface GlobalSpinnerProps {
  /** The session may have started before the first page is there. */
  readonly isScreenEmpty: boolean;
  /** What shows while the family's data loads; a sign-in has only the spinner. */
  readonly startingPage: ReactNode;
}

/** Covers the page while the session starts, and while the apps hand over to the dashboard. */
export function GlobalSpinner({ isScreenEmpty, startingPage }: GlobalSpinnerProps) {
  const isStarting = useSelector(isLoadingInitialData);
  const hasFrame = useSelector(mayShowStartingPage);
  const isSignedIn = useSelector(hasAuthTokens);
  const isLeaving = useSelector(isOpeningDashboard);
  useEffect(() => {
    if (!isStarting) announceFirstPage();
  }, [isStarting]);

  if (hasFrame && (isStarting || (isScreenEmpty && isSignedIn))) return startingPage;
  if (isStarting || !isLeaving) return <SpinnerOverlay show={isStarting} />;

  const portalName = tenant.tenant.common.tenant.shortname;
  return (
    <SpinnerOverlay
      show
      className="autologinSpinner"
      text={translate('Now taking you to your desktop {{portalName}}', { portalName })}
    />
  );
}

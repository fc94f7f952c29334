/*
 * Shows whether email 2FA and the recovery phone are in place, and opens the drawer that sets up
 * each. Both rows take their status from the verification selectors, and their buttons dispatch
 * openDrawer. On mount the page reports both states to tracking. If its address asks for the
 * recovery phone, it first goes to its plain address and then opens that drawer. Outside the
 * browser a further toggle is added below the rows.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { ACCOUNT_SECURITY_PATH, ACCOUNT_SETTINGS_PATH } from '~/config/screens/paths';
import { MENU_LABEL } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { parseBooleanString } from '~/config/values';
import { ProtectDaduvazUzaToggle } from '~/features/account/appLock/ProtectDaduvazUzaToggle';
import { Card } from '~/kit/cards/Card';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { PageNames } from '~/observers/names/pages';
import { format, page } from '~/observers/track';
import { isBrowser } from '~/platform/platformId';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import {
  getAccountRecoveryEnabledAt,
  getTwoFactorAuthEnabledAt,
} from '~/state/account/accountSelectors';
import {
  getPhoneRowPresentation,
  isTwoFactorReady,
} from '~/state/account/verification/verificationSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { AccountSecurityRow } from './AccountSecurityRow';
import './SecurityPage.css';

/**
 * The drawer is looked up by name, and the channel goes along as a parameter. This makes a new
 * action for each call, so it has to be dispatched to have an effect.
 */
const openTwoStep = () => openDrawer({ drawer: 'Security2FA', params: { channel: 'email' } });
const openRecoveryPhone = () =>
  openDrawer({ drawer: 'AccountSecurityPhoneRecovery', params: { channel: 'sms' } });

/**
 * Leads to the account settings while the feature flag is off and does nothing while it is on.
 * Page does not look at the flag itself, so this thunk is what keeps the two apart.
 */
export function redirect(): AppThunk {
  return (dispatch) => {
    if (FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled()) return;
    dispatch(goTo(ACCOUNT_SETTINGS_PATH, true));
  };
}

/**
 * Reads the state at the moment of dispatch, so the report tells how things stood when the page
 * was opened, not what the parent changes afterwards.
 */
function trackView(): AppThunk {
  return (_dispatch, getState) => {
    const nameState = (isComplete: boolean) => (isComplete ? 'enabled' : 'disabled');
    // The phone row has more than two states, but only 'complete' counts as enabled: 'openable'
    // and 'blocked' are both reported as 'disabled'.
    const options = {
      email_auth_state: nameState(isTwoFactorReady(getState())),
      phone_auth_state: nameState(getPhoneRowPresentation(getState()) === 'complete'),
    };
    page(PageNames.SecuritySettings, format({ options }));
  };
}

/**
 * The wish lives in the address alone, not in a slice, so going to an address without the
 * parameter is what ends it.
 */
function isRecoveryPhoneWanted(state: RootState): boolean {
  return parseBooleanString(getQueryParam(state, 'openRecoveryPhone'));
}

/** Other screens lead to the recovery phone by the address of this page. It opens once. */
function followPhoneLink(): AppThunk {
  return (dispatch, getState) => {
    // This has to drop the query parameter, or isPhoneWanted would stay true and the drawer would
    // open again whenever the page is mounted at that address.
    dispatch(goTo(ACCOUNT_SECURITY_PATH, true));
    // The state is read afresh here. With a phone that is 'complete' or 'blocked' the link just
    // ends on the page, without a drawer.
    if (getPhoneRowPresentation(getState()) === 'openable') dispatch(openRecoveryPhone());
  };
}

/** What protects the parent's account, and whether it is in place. */
export function Page() {
  const dispatch = useAppDispatch();
  const isTwoFactorOn = useSelector(isTwoFactorReady);
  // Besides choosing the row's status, 'blocked' switches its description to the one that says a
  // verified email is required.
  const phoneStatus = useSelector(getPhoneRowPresentation);
  const twoFactorAuthEnabledAt = useSelector(getTwoFactorAuthEnabledAt);
  const accountRecoveryEnabledAt = useSelector(getAccountRecoveryEnabledAt);
  const isPhoneWanted = useSelector(isRecoveryPhoneWanted);

  // The thunk returns nothing, so the effect has no cleanup. With dispatch as its only dependency
  // it runs on mount and not on each change of status.
  useEffect(() => dispatch(trackView()), [dispatch]);
  // Going to the plain address turns isPhoneWanted false and runs this effect once more, which
  // then does nothing. A later link with the parameter turns it true again, so the drawer can open
  // anew while the page stays mounted.
  useEffect(() => {
    if (isPhoneWanted) dispatch(followPhoneLink());
  }, [dispatch, isPhoneWanted]);

  return (
    <AccountLevelNarrowContentLayout
      title={translate(MENU_LABEL.security)}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
    >
      <Card fullHeight fullWidth className="par-security-page">
        <AccountSecurityRow
          title={translate('Two-Factor Authentication (2FA)')}
          description={translate(
            'We use your email address to add an extra layer of security to your account.',
          )}
          fieldLabel={translate('Email authentication')}
          status={isTwoFactorOn ? 'complete' : 'openable'}
          enabledAt={twoFactorAuthEnabledAt}
          testId="account-security-settings-email-link-row"
          onOpen={() => dispatch(openTwoStep())}
        />
        <ContentSeparator color="light" spacing="32" />
        <AccountSecurityRow
          title={translate('Account recovery')}
          description={
            phoneStatus === 'blocked'
              ? translate(
                  'Add a phone number to help you recover your account. Requires a verified email.',
                )
              : translate(
                  'Add a phone number to help you recover your account if you ever get locked out.',
                )
          }
          fieldLabel={translate('Phone number')}
          status={phoneStatus}
          enabledAt={accountRecoveryEnabledAt}
          testId="account-security-settings-phone-link-row"
          onOpen={() => dispatch(openRecoveryPhone())}
        />
        {!isBrowser() && (
          <>
            <ContentSeparator color="light" spacing="32" />
            <ProtectDaduvazUzaToggle />
          </>
        )}
      </Card>
    </AccountLevelNarrowContentLayout>
  );
}

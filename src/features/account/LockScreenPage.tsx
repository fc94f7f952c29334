/*
 * Shows the lock screen, which offers two ways in: a biometric check started on its own and the
 * password form. The page draws the greeting, the submit button and the link for a forgotten
 * password, while the form component owns the field and its validation. A separate thunk sends
 * visitors to the start page when the app isn't locked, so the screen is of use during a lock
 * alone.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Link } from '~/kit/buttons/Link';
import { Text } from '~/kit/text/Text';
import { getAccountFullname } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { isAppLocked } from '~/state/session/appSelectors';
import { checkBiometricLogin } from '~/state/session/lock/unlockThunks';
import { LockScreenForm } from './LockScreenForm';
import cornerPicture from './lock-corner.svg';
import { SignedOutPageLayout } from './signIn/SignedOutPageLayout';
import './LockScreenPage.css';

export function redirect(): AppThunk {
  return (dispatch, getState) => {
    // Reads the lock when the thunk runs, not when it is created; a locked app stays on this page.
    if (isAppLocked(getState())) return;
    // `navigate` gets no event here, as no click lies behind this move, unlike the link below.
    dispatch(navigate()({ type: 'inner:replace', src: '/' }));
  };
}

/** Asks who holds the phone before it shows the family again. */
export function Page() {
  const dispatch = useAppDispatch();
  // May be blank: a name of " " trims to "" and gets the general welcome instead of a greeting
  // with a gap in it.
  const profileName = useSelector(getAccountFullname);
  const isLocked = useSelector(isAppLocked);
  useEffect(() => {
    // Runs when the page appears locked and again if the lock returns while it is mounted; other
    // renders don't start a second check. The result isn't awaited, so the password form can be
    // used meanwhile.
    if (isLocked) void dispatch(checkBiometricLogin());
  }, [dispatch, isLocked]);

  // Comes from the tenant's configuration and is opened as an external address, outside the app's
  // own routes.
  const src = tenant.tenant.dashboard.wizard.forget_password_link;
  return (
    <SignedOutPageLayout
      name={translate('Log in')}
      picture={<img className="par-lock-screen__corner" src={cornerPicture} alt="" />}
    >
      <div className="par-lock-screen">
        <div>
          <Text
            variant="title-2-semibold"
            color="neutral-500"
            renderAs="h1"
            marginBottom="8"
            testId="login-welcome"
          >
            {/* A start without a connection hasn't heard the name. */}
            {profileName.trim()
              ? translate('Welcome back, {{profileName}} !', { profileName })
              : translate('Welcome to {{shortName}}')}
          </Text>
          <Text renderAs="p">{translate('Enter your {{shortName}} password to continue.')}</Text>
        </div>
        <LockScreenForm />
        <Button
          htmlType="submit"
          form={FORM_NAME.lockScreen}
          size={ButtonSize.medium}
          block
          testId="login-submit"
        >
          {translate('Log in')}
        </Button>
        <Link
          className="par-lock-screen__forgotten"
          testId="login-forgot-password"
          onClick={(event) =>
            dispatch(navigate(event)({ type: 'external', src, target: '_system' }))
          }
        >
          {translate('Forgot your password?')}
        </Link>
      </div>
    </SignedOutPageLayout>
  );
}

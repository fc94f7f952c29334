/*
 * Lays out the page for signing in with a password: logo, greeting, form, submit button and a link
 * for a forgotten password. Before it shows, its load step clears the session's state and ends the
 * initial loading.
 */
import { FORM_NAME } from '~/config/screens/sections';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Link } from '~/kit/buttons/Link';
import { Text } from '~/kit/text/Text';
import { BrandLogo } from '~/shell/chrome/BrandLogo';
import type { AppThunk } from '~/state/core/rootState';
import { finishLoadingInitialData } from '~/state/session/boot/loadingThunks';
import { clearSessionState } from '~/state/session/logoutThunks';
import { LoginForm } from './LoginForm';
import { SignedOutPageLayout } from './SignedOutPageLayout';
import './LoginPage.css';

/**
 * Taken at import, so the links in the page rest on the configuration as it stood then.
 */
const { marketing, dashboard } = tenant.tenant;

/** Whoever opens this page signs in anew. */
export function load(): AppThunk {
  return (dispatch) => {
    // Clearing comes first, so that loading is not declared over while state of an earlier session
    // is still there.
    dispatch(clearSessionState());
    dispatch(finishLoadingInitialData());
  };
}

/** For builds in which the service's own pages do not sign parents in. */
export function Page() {
  // The submit button sits outside the form element. Its form attribute carries the same id as
  // LoginForm's form, and without that match a click would submit nothing.
  return (
    <SignedOutPageLayout name={translate('Log in')}>
      <div className="par-login">
        <a
          className="par-login__logo"
          href={marketing.public_site.link}
          aria-label={translate('{{shortName}}')}
        >
          <BrandLogo />
        </a>
        <div>
          <Text variant="title-1-semibold" color="neutral-500" renderAs="h1" marginBottom="8">
            {translate('Welcome to {{shortName}}')}
          </Text>
          <Text renderAs="p">{translate('Please, enter your details below')}</Text>
        </div>
        <LoginForm />
        <Button htmlType="submit" form={FORM_NAME.login} size={ButtonSize.small} block>
          {translate('Log in')}
        </Button>
        <Link href={dashboard.wizard.forget_password_link} className="par-login__forgotten">
          {translate('Forgot your password?')}
        </Link>
      </div>
    </SignedOutPageLayout>
  );
}

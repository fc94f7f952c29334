/*
 * Greets a parent who is not signed in and offers two ways on, signing up or logging in, which
 * start the same thunk with a different mode. The redirect step runs apart from the page: in a
 * browser it leads away to the login address, elsewhere it ends the initial loading so that the
 * page can show. If the last attempt has failed, a message appears above the greeting.
 */
import { useSelector } from 'react-redux';
import { SSO_MODE, type SsoMode } from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { isBrowser } from '~/platform/platformId';
import { BrandLogo } from '~/shell/chrome/BrandLogo';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { hasSsoStatusFailed } from '~/state/session/appSelectors';
import { redirectToSsoLogin } from '~/state/session/signOn/inAppSignOnThunks';
import { finishLoadingInitialData } from '~/state/session/boot/loadingThunks';
import { SignedOutPageLayout } from './SignedOutPageLayout';
import './WelcomeLandingPage.css';

/** The web has no such page: it signs in at once. */
export function redirect(): AppThunk {
  // Exactly one of the two actions is dispatched. The browser's entry is replaced, not added, so
  // going back does not lead to this page again. Loading is not ended on that branch.
  return (dispatch) =>
    void dispatch(
      isBrowser()
        ? navigate()({ type: 'inner:replace', src: '/login' })
        : finishLoadingInitialData(),
    );
}

/** Where the apps start for a parent who is not signed in. */
export function Page() {
  const dispatch = useAppDispatch();
  const hasFailed = useSelector(hasSsoStatusFailed);
  // Takes the mode during the render and gives back the click handler. Calling
  // signOn(SSO_MODE.login) in the markup thus starts nothing until the button is pressed.
  const signOn = (mode: SsoMode) => () => void dispatch(redirectToSsoLogin(mode));
  // Passed to translate under the key 1, which stands for the text between {1} and {/1}. Here that
  // is 'Log in', so only these words get the style of a link, while the whole sentence remains one
  // button.
  const markAsLink = (text: string) => <span className="par-welcome__link">{text}</span>;

  // The element with the alert role stays mounted and only its content comes and goes, because
  // screen readers announce changes more reliably inside a region that already exists.
  return (
    <SignedOutPageLayout name={translate('Log in')}>
      <div className="par-welcome">
        <div role="alert">
          {hasFailed && (
            <AlertBox icon={IconType.exclamationCircle} showInfoIcon>
              {translate("Something went wrong. Let's try that again")}
            </AlertBox>
          )}
        </div>
        <BrandLogo />
        <LazyImage className="par-welcome__picture" src="/illustrations/family-hero.svg" alt="" />
        <div className="par-welcome__texts">
          <Text variant="title-1-semibold" color="neutral-500" renderAs="h1">
            {translate('Help your children online')}
          </Text>
          <Text renderAs="p">
            {translate("See and guide your kids' screen time on every device, from one place.")}
          </Text>
        </div>
        <div className="par-welcome__actions">
          <Button size={ButtonSize.medium} block onClick={signOn(SSO_MODE.signUp)}>
            {translate('Get started')}
          </Button>
          <TransparentButton className="par-welcome__login" onClick={signOn(SSO_MODE.login)}>
            {translate('Already have an account? {1}Log in{/1}', { 1: markAsLink })}
          </TransparentButton>
        </div>
      </div>
    </SignedOutPageLayout>
  );
}

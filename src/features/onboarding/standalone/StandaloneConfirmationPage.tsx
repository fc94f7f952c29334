import { useSelector } from 'react-redux';
import { PARENTS_APP_STANDALONE_WRONG_APP_PATH } from '~/config/screens/paths';
import { parseLaunchQuery } from '~/config/launchQuery';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Text } from '~/kit/text/Text';
import { CenteredFlyoverLayout } from '~/shell/flyovers/CenteredFlyoverLayout';
import { PageLayout } from '~/shell/layouts/standalone/PageLayout';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import { getAccount } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { redirectAfterBoot } from '~/state/session/boot/afterBootThunks';
import { setItem } from '~/state/session/storage/persistedKeysSlice';
import { STANDALONE_LAYOUT } from './standaloneLayout';
import './standalone.css';

/** Asks whether the phone is the parent's own, as the parents' app may have landed on a child's. */
export function Page() {
  const dispatch = useAppDispatch();
  const { name: accountName } = useSelector(getAccount);
  const title = translate('Welcome, {{accountName}}', { accountName });
  useDocumentTitle(title);

  const confirm = () => {
    dispatch(setItem('parentAppStandaloneConfirmed', true));
    dispatch(redirectAfterBoot(parseLaunchQuery(window.location.search)));
  };
  const explainApps = () =>
    dispatch(navigate()({ type: 'inner', src: PARENTS_APP_STANDALONE_WRONG_APP_PATH }));

  return (
    <main>
      <PageLayout configuration={STANDALONE_LAYOUT}>
        <CenteredFlyoverLayout
          illustrationSrc="/illustrations/welcome.svg"
          title={title}
          description={
            <Text renderAs="p" className="par-standalone__text">
              {translate(
                "Please confirm this is your own device and you want to manage your child's online activity from here.",
              )}
            </Text>
          }
          button={
            <Button size={ButtonSize.big} block onClick={confirm}>
              {translate('Confirm')}
            </Button>
          }
          bottomContent={
            <Text>
              {translate('Not what you were expecting?')}
              <br />
              {translate('{1}Try Kids App instead{/1}', {
                1: (text) => (
                  <TransparentButton className="par-standalone__link" onClick={explainApps}>
                    {text}
                  </TransparentButton>
                ),
              })}
            </Text>
          }
        />
      </PageLayout>
    </main>
  );
}

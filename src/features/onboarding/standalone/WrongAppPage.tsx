import { useEffect } from 'react';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { PageNames } from '~/observers/names/pages';
import { onShellEvent } from '~/platform/shell';
import { CenteredFlyoverLayout } from '~/shell/flyovers/CenteredFlyoverLayout';
import { PageLayout } from '~/shell/layouts/standalone/PageLayout';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { STANDALONE_LAYOUT } from './standaloneLayout';
import { getKidsApp, goBackFromWrongApp, trackWrongAppBack } from './wrongAppThunks';
import './standalone.css';

function Explanation() {
  const correctAppName = `Kids App ${tenant.tenant.common.dashboard.shortname}`;
  return (
    <>
      <Text renderAs="p" className="par-standalone__text">
        {translate(
          "There are two {{shortName}} apps: one for kids' devices, and one for parents' devices.",
        )}
      </Text>
      <Text renderAs="p" className="par-standalone__text">
        {translate(
          "If this is your kid's device and you want to protect it with {{shortName}}, {1}download the {{correctAppName}} instead.{/1}",
          { correctAppName, 1: renderStrong },
        )}
      </Text>
    </>
  );
}

function WrongAppPage() {
  const dispatch = useAppDispatch();
  const title = translate('Get the Kids App');
  useDocumentTitle(title);
  // The app itself goes back then.
  useEffect(() => onShellEvent('backbutton', trackWrongAppBack), []);

  return (
    <main>
      <PageLayout configuration={STANDALONE_LAYOUT}>
        <TransparentButton
          className="par-standalone__back"
          aria-label={translate('Back')}
          onClick={() => dispatch(goBackFromWrongApp())}
        >
          <Icon type={IconType.arrowLeft} size={IconSize.lg} />
        </TransparentButton>
        <CenteredFlyoverLayout
          alignement="space-between"
          descriptionAlignement="flex-start"
          illustrationSrc="/illustrations/install-steps-download.svg"
          title={title}
          description={<Explanation />}
          button={
            <Button size={ButtonSize.big} block onClick={() => void dispatch(getKidsApp())}>
              {translate('Get Kids App')}
            </Button>
          }
        />
      </PageLayout>
    </main>
  );
}

export const Page = TrackablePage(WrongAppPage, PageNames.DaduvazUzaStandaloneWrongAppInstalled);

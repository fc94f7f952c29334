/*
 * Sends parents to the app stores for live location, which the browser page does not show. The
 * page lists the benefits of the Parents App and offers one download button per system, each of
 * which tracks the click and then opens the tenant's address for that app. Screen width decides
 * where the hint stands and whether the flyover is compact. The exported Page is this component
 * wrapped for page tracking.
 */
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { ButtonType } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { Card } from '~/kit/cards/Card';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { trackDownloadDaduvazUzaClick } from '~/observers/helpers/locator';
import { PageNames } from '~/observers/names/pages';
import { FeatureFlyoverLayout } from '~/shell/flyovers/FeatureFlyoverLayout';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openExternal } from '~/state/navigation/openers/outside';
import './InstallAppPage.css';

/**
 * Prefix of the test ids of both download buttons, so changing it changes theirs as well.
 */
const TEST_ID = 'family-locator-install-app-flyover';
/**
 * Read once when the module loads, so the tenant's configuration has to be complete before this
 * module is imported.
 */
const { android_parents_app, ios_parents_app } = tenant.application.downloads;

/**
 * A function rather than a constant, so translate runs when the page renders and not already when
 * the module loads.
 */
function getBenefits() {
  return [
    {
      iconType: IconType.locationDot,
      title: translate('Add saved places'),
      subtitle: translate('Add key spots like home or school to keep track of daily routines.'),
    },
    {
      iconType: IconType.bell,
      title: translate('Get alerts'),
      subtitle: translate('Get notified when your child arrives at or leaves a saved place.'),
    },
    {
      iconType: IconType.mapMarkedAlt,
      title: translate('Check locations'),
      subtitle: translate('See where your family is in real time, all on one map.'),
    },
  ];
}

/** A browser cannot show where the children are: the parents' app can. */
function FamilyLocatorInstallAppFlyover() {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();

  // Returns the click handler instead of acting at once: download('android', address) in the
  // markup below only prepares it, and tracking and opening wait for the click. Dropping the inner
  // function would open both addresses during rendering.
  const download = (targetPlatform: string, address: string) => () => {
    trackDownloadDaduvazUzaClick({ targetPlatform });
    dispatch(openExternal(address));
  };
  // Built once and placed in one of two spots: in the top bar on smaller screens, above the card
  // on desktop. The two conditions below are opposites, so the hint shows exactly once; changing
  // one without the other would double or lose it.
  const hint = (
    <AlertBox type={AlertBoxType.info} icon={IconType.rocket} fullWidth>
      {translate('Check live location in the Parents App.')}
    </AlertBox>
  );

  return (
    <AccountLevelAdaptableContentLayout
      className="par-install-app-page"
      title={translate('Family Locator')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
      topBarSlot={!isDesktop && <div className="par-install-app__hint">{hint}</div>}
    >
      <div className="par-install-app">
        {isDesktop && hint}
        <Card fullWidth>
          <FeatureFlyoverLayout
            testId={TEST_ID}
            isCompact={!isDesktop}
            imageSrc="/illustrations/family-map.svg"
            title={translate('Download the Parents App to check live location')}
            infoItems={getBenefits()}
            actionButton={[
              {
                title: translate('Download for Android'),
                testId: `${TEST_ID}-download-android`,
                type: ButtonType.secondary,
                icon: <Icon type={IconType.android} family={IconFamily.brands} />,
                onClick: download('android', android_parents_app),
              },
              {
                title: translate('Download for iOS'),
                testId: `${TEST_ID}-download-ios`,
                type: ButtonType.secondary,
                icon: <Icon type={IconType.apple} family={IconFamily.brands} />,
                onClick: download('ios', ios_parents_app),
              },
            ]}
          />
        </Card>
      </div>
    </AccountLevelAdaptableContentLayout>
  );
}

/**
 * Routes should use this wrapped component, since the bare flyover carries no page name for
 * tracking.
 */
export const Page = TrackablePage(
  FamilyLocatorInstallAppFlyover,
  PageNames.FamilyLocatorConversion,
);

import { filter } from 'rxjs';
import { PageNames, WIZARD_STEP_PAGE_NAMES } from '~/observers/names/pages';
import { tapNoEmit, type EpicDependencies, type Flow } from '~/state/core/flow';
import { openDrawer, type DrawerDescriptor } from './drawerSlice';

type Params = NonNullable<DrawerDescriptor['params']>;

interface DrawerPageView {
  readonly drawerName: DrawerDescriptor['drawer'];
  readonly pageName: PageNames;
  /** What is told about the view; without any of it, nothing is sent. */
  readonly trackingOptions: (params: Params) => object | undefined;
}

function getProfileOptions({ profileId }: Params) {
  return typeof profileId === 'string' ? { profile_id: profileId } : undefined;
}

const DRAWER_PAGE_VIEWS: readonly DrawerPageView[] = [
  {
    drawerName: 'SmartAlertsCategories',
    pageName: PageNames.SmartAlertsCategoriesDrawer,
    trackingOptions: getProfileOptions,
  },
  {
    drawerName: 'SocialMonitoringSettings',
    pageName: PageNames.SmartAlertsSettingsDrawer,
    trackingOptions: getProfileOptions,
  },
  {
    drawerName: 'Security2FA',
    pageName: PageNames.Confirm2FAByEmail,
    trackingOptions: ({ channel, entry }) =>
      channel === 'email' && entry !== 'verifyOnly' ? { channel } : undefined,
  },
  {
    drawerName: 'AccountSecurityPhoneRecovery',
    pageName: PageNames.RecoveryPhone,
    trackingOptions: ({ channel, entry }) => (entry === 'verifyOnly' ? undefined : { channel }),
  },
];

/** A drawer that counts as a page is viewed when it opens. */
function createDrawerPageViewEpic({ drawerName, pageName, trackingOptions }: DrawerPageView): Flow {
  return (action$, _state$, { analytics }: EpicDependencies) =>
    action$.pipe(
      filter(openDrawer.match),
      filter(({ payload }) => payload.drawer === drawerName),
      tapNoEmit(({ payload }) => {
        const options = trackingOptions(payload.params ?? {});
        if (options) analytics.page(pageName, analytics.format({ options }));
      }),
    );
}

function isWizardStep(name: string): name is keyof typeof WIZARD_STEP_PAGE_NAMES {
  return Object.hasOwn(WIZARD_STEP_PAGE_NAMES, name);
}

const rulesWizardStepTrackingEpic: Flow = (action$, _state$, { analytics }) =>
  action$.pipe(
    filter(openDrawer.match),
    tapNoEmit(({ payload: { drawer } }) => {
      if (isWizardStep(drawer)) analytics.page(WIZARD_STEP_PAGE_NAMES[drawer]);
    }),
  );

export const pageViewFlows: readonly Flow[] = [
  ...DRAWER_PAGE_VIEWS.map(createDrawerPageViewEpic),
  rulesWizardStepTrackingEpic,
];

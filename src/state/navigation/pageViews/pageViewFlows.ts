import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import { filter, map, of, switchMap, take, takeUntil } from 'rxjs';
import { toError } from '~/config/values';
import { PageNames, WIZARD_STEP_PAGE_NAMES } from '~/observers/names/pages';
import { reportError } from '~/platform/report';
import {
  receiveMessageAlertDetails,
  receiveSearchAlertDetails,
} from '~/state/alerts/alertDetailsSlice';
import { getHighestSeverity } from '~/state/alerts/severity';
import { tapNoEmit, type EpicDependencies, type Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import {
  closeDrawer,
  drawerGoBack,
  getCurrentDrawer,
  openDrawer,
  type DrawerDescriptor,
} from '~/state/navigation/drawerSlice';
import { getProfileByUid } from '~/state/profiles/profileSelectors';

type Params = NonNullable<DrawerDescriptor['params']>;

interface DrawerPageView {
  readonly drawerName: DrawerDescriptor['drawer'];
  readonly pageName: PageNames;
  /** For a drawer that counts as viewed once its data has come: whether an action brings it. */
  readonly waitUntil?: (action: UnknownAction, params: Params) => boolean;
  /** What is told about the view; without any of it, nothing is sent. */
  readonly trackingOptions: (params: Params, state: RootState) => object | undefined;
}

function getProfileOptions({ profileId }: Params) {
  return typeof profileId === 'string' ? { profile_id: profileId } : undefined;
}

function getAlertOptions(
  state: RootState,
  { profileUid }: Params,
  alert: Parameters<typeof getHighestSeverity>[0],
) {
  const id = getProfileByUid(state, String(profileUid))?.id;
  const severity = getHighestSeverity(alert);
  return id === undefined || severity === undefined
    ? undefined
    : { profile_id: String(id), alert_severity_level: severity };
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
  {
    drawerName: 'MessageAlertDetails',
    pageName: PageNames.SmartAlertsDetailsDrawer,
    waitUntil: (action, { conversationMessageId }) =>
      receiveMessageAlertDetails.match(action) &&
      Object.hasOwn(action.payload.records.messageAlerts, String(conversationMessageId)),
    trackingOptions: (params, state) =>
      getAlertOptions(
        state,
        params,
        state.records.messageAlerts[String(params['conversationMessageId'])],
      ),
  },
  {
    drawerName: 'SearchAlertDetails',
    pageName: PageNames.SmartAlertsDetailsDrawer,
    waitUntil: (action, { searchAlertKey }) =>
      receiveSearchAlertDetails.match(action) &&
      Object.hasOwn(action.payload.records.searchAlerts, String(searchAlertKey)),
    trackingOptions: (params, state) =>
      getAlertOptions(state, params, state.records.searchAlerts[String(params['searchAlertKey'])]),
  },
];

/** A drawer that counts as a page is viewed when it opens, or when its data has come. */
function createDrawerPageViewEpic({
  drawerName,
  pageName,
  waitUntil,
  trackingOptions,
}: DrawerPageView): Flow {
  return (action$, state$, { analytics }: EpicDependencies) => {
    const leaving = action$.pipe(filter(isAnyOf(openDrawer, closeDrawer, drawerGoBack)));
    return action$.pipe(
      filter(openDrawer.match),
      filter(({ payload }) => payload.drawer === drawerName),
      switchMap((opening) => {
        if (!waitUntil) return of(opening);
        return action$.pipe(
          filter((action) => waitUntil(action, opening.payload.params ?? {})),
          take(1),
          takeUntil(leaving),
          filter(() => getCurrentDrawer(state$.value)?.drawer === drawerName),
          map(() => opening),
        );
      }),
      tapNoEmit(({ type, payload: { params = {} } }) => {
        try {
          const options = trackingOptions(params, state$.value);
          if (options) analytics.page(pageName, analytics.format({ options }));
        } catch (error) {
          reportError(toError(error), {
            extra: { drawer: drawerName, actionType: type, params },
          });
        }
      }),
    );
  };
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

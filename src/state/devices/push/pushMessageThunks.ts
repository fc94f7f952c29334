import { getDeepLinkPath } from '~/config/deepLinks';
import { setGaCampaign, trackGaEvent } from '~/observers/webAnalytics';
import { addBreadcrumb, reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { deepLinkReceived, withoutValues } from '~/state/navigation/deepLinks/deepLink';
import { setCustomNotificationModal, setNotificationDictionary } from './customNotificationSlice';
import {
  fetchCustomNotificationByKey,
  toCustomNotificationModal,
} from './customNotificationThunks';
import {
  receivePushNotification,
  type PushNotification,
  type PushNotificationData,
} from './pushSlice';

const CATEGORY = 'push-notification';

interface IosPushMessage {
  readonly tap?: string;
  readonly deep_link?: string;
  readonly data?: Pick<PushNotificationData, 'pn_type'>;
  readonly aps?: Omit<PushNotificationData, 'foreground'>;
}

function leaveTrace(message: string, data: Readonly<Record<string, unknown>>): void {
  addBreadcrumb({ category: CATEGORY, message, level: 'info', data });
}

function describeLink(link: string | undefined) {
  return { hasDeepLink: Boolean(link), deepLink: link ? withoutValues(link) : 'none' };
}

/** Gives an iPhone's message the form that Android's have. */
export function normalizeIosPushMessage(message: IosPushMessage): PushNotification {
  const { tap, deep_link, data, aps } = message;
  const foreground = tap !== 'background';
  leaveTrace('iOS push notification normalized', {
    tap: String(tap),
    foreground,
    ...describeLink(deep_link),
    hasPnType: Boolean(data?.pn_type),
  });
  return {
    additionalData: {
      foreground,
      ...(deep_link && { deep_link }),
      ...(data?.pn_type && { pn_type: data.pn_type }),
      ...aps,
    },
  };
}

/** Goes the way of the phone's own links, which waits until the app is ready, and stays inside. */
function openPaths(paths: readonly string[]) {
  return deepLinkReceived(...paths.map((path) => `app:///${path}`));
}

/** Null when the link leads nowhere. */
function readDeepLink(link: string): string | null {
  setGaCampaign(link);
  const path = getDeepLinkPath(link);
  leaveTrace('Deep link decoded from push notification', {
    originalDeepLink: withoutValues(link),
    decodedPath: path === null ? 'null' : withoutValues(path),
    pathIncludesQueryParams: path?.includes('?') ?? false,
  });
  if (path === null) {
    const safeLink = withoutValues(link);
    reportError(new Error(`Received "deep_link" but did not match URL scheme: "${safeLink}"`));
  }
  return path;
}

/** Says whether there is a text to show. */
function prepareMessage(data: PushNotificationData): AppThunk<boolean> {
  return (dispatch) => {
    const { notification_template: template, notification_key: key, notification_dict } = data;
    if (template) {
      dispatch(setCustomNotificationModal(toCustomNotificationModal(null, template)));
    } else if (key) {
      dispatch(setNotificationDictionary(notification_dict ?? null));
      void dispatch(fetchCustomNotificationByKey(key));
    }
    return Boolean(template || key);
  };
}

/** A message that comes while the app is open changes nothing there; one that was opened leads on. */
export function handlePushNotification(notification: PushNotification): AppThunk {
  return (dispatch) => {
    dispatch(receivePushNotification(notification));
    const { additionalData: data } = notification;
    if (typeof data !== 'object' || data === null) return;
    leaveTrace('Push notification received', {
      foreground: data.foreground,
      ...describeLink(data.deep_link),
      hasNotificationTemplate: Boolean(data.notification_template),
      hasNotificationKey: Boolean(data.notification_key),
    });
    if (data.foreground) return;
    const page = data.deep_link ? readDeepLink(data.deep_link) : undefined;
    if (page === null) return;
    const paths = page === undefined ? [] : [page];
    if (dispatch(prepareMessage(data))) paths.push('modal/CustomNotification');
    // Together: of links that come one by one, only the latest waits.
    dispatch(openPaths(paths));
    trackGaEvent(CATEGORY, 'text-alert', 'accept');
  };
}

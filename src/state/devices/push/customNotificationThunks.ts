/*
 * Turns notification templates of the service into the state of a modal and handles what the
 * parent does in it. A fetch first marks its key as awaited and empties the modal, then fills it
 * only if that key is still awaited. Closing the modal or following a link first tracks the action
 * from the modal in the store, then navigates.
 */
import { api } from '~/api/client';
import type { NotificationTemplatePayload } from '~/api/payloads/account';
import { tenant } from '~/config/tenant';
import { parseUrl } from '~/config/text/parseUrl';
import { fillDoubleBracePlaceholders } from '~/config/text/templates';
import { trackGaEvent } from '~/observers/webAnalytics';
import type { AppThunk } from '~/state/core/rootState';
import { goBack, isPathInApp } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { isServiceLinkSafe, openExternal } from '~/state/navigation/openers/outside';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { autologinToDashboard } from '~/state/session/signOn/dashboardSignOnThunks';
import {
  awaitCustomNotification,
  EMPTY_CUSTOM_NOTIFICATION,
  setCustomNotificationModal,
  type CustomNotificationModalRecord,
  type CustomNotificationsState,
} from './customNotificationSlice';

type TrackingKey = keyof CustomNotificationModalRecord['tracking'];

/**
 * Empty texts for the button and its link fall back to 'ok' and null because of `||`, while `??`
 * lets an empty header or style stand. The modal_type 'alert' becomes the class 'modal--alert'.
 */
export function toCustomNotificationModal(
  dictionary: CustomNotificationsState['notificationDictionary'],
  template: NotificationTemplatePayload,
): CustomNotificationModalRecord {
  const { markup = '', button, modal_type: type } = template;
  const { ga_track_footer: footer, ga_track_close: close, ga_track_markup: markdown } = template;
  return {
    className: type ? `modal--${type}` : null,
    icon: template.icon_url ?? null,
    headerText: template.header_text ?? '',
    buttonText: button?.text || EMPTY_CUSTOM_NOTIFICATION.buttonText,
    redirect: button?.redirect_link || null,
    markdown: dictionary ? fillDoubleBracePlaceholders(markup, dictionary) : markup,
    footerClass: button?.style ?? null,
    tracking: {
      ...(footer && { footer }),
      ...(close && { close }),
      ...(markdown && { markdown }),
    },
  };
}

/** Without its template, the modal has nothing to show and closes. */
export function fetchCustomNotificationByKey(notificationKey: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Read before the request, so a dictionary that is set while the template loads does not fill
    // this message.
    const { notificationDictionary } = getState().notifications;
    // Setting a modal clears the awaited key, and a fetch for another key replaces it. Either one
    // makes this answer out of date.
    const isAwaited = () => getState().notifications.awaitedKey === notificationKey;
    dispatch(awaitCustomNotification(notificationKey));
    try {
      const template = await api.notifications.get({ notificationKey });
      if (!isAwaited()) return;
      dispatch(
        setCustomNotificationModal(toCustomNotificationModal(notificationDictionary, template)),
      );
    } catch (error) {
      // The failure of an outdated request stays silent, or it would empty a newer message and
      // show an error for it.
      if (!isAwaited()) return;
      dispatch(setCustomNotificationModal(EMPTY_CUSTOM_NOTIFICATION));
      dispatch(showApiErrorToast(error));
    }
  };
}

export function trackCustomNotificationAction(key: TrackingKey): AppThunk {
  return (_dispatch, getState) => {
    // Depends on the modal that is in the store at the time of the call. A template without this
    // tracking entry sends no event.
    const tracked = getState().notifications.modal.tracking[key];
    if (tracked) trackGaEvent(tracked.category, tracked.event, tracked.label);
  };
}

export function closeCustomNotificationModal(): AppThunk {
  return (dispatch) => {
    dispatch(trackCustomNotificationAction('close'));
    dispatch(goBack());
  };
}

/** The dashboard gets a token along with the link: an address that only looks like it must not. */
function isDashboardLink({ origin, pathname }: URL): boolean {
  const home = new URL(tenant.tenant.common.dashboard.home_link);
  // A home path '/app/' becomes '/app'. With a slash added to both sides, '/app' and
  // '/app/devices' match but '/apple' does not.
  const homePath = home.pathname.replace(/\/$/, '');
  return origin === home.origin && `${pathname}/`.startsWith(`${homePath}/`);
}

/**
 * Takes the tracking key first and returns a handler for links, so the footer and the markdown
 * text can each have their own.
 */
export function followCustomNotificationLink(trackingKey: TrackingKey) {
  return (link: string): AppThunk =>
    (dispatch) => {
      dispatch(trackCustomNotificationAction(trackingKey));
      if (isPathInApp(link)) {
        dispatch(goTo(link, true));
        return;
      }
      // Leaves the modal before anything outside opens; a path within the app has returned above
      // and does not go back.
      dispatch(goBack());
      const url = parseUrl(link);
      // The parsed form goes on, so the address that was checked is the one that gets the token.
      if (url && isDashboardLink(url)) void dispatch(autologinToDashboard(url.href));
      else if (!url || isServiceLinkSafe(link)) dispatch(openExternal(link));
    };
}

/*
 * Stands in for the Android and iOS push services with two emitters made afresh by each createPush
 * call. Listeners subscribe through the plugin objects, and deliver then sends one message to both
 * emitters, each in its platform's shape. Permission answers come from the host's isAllowed at the
 * moment of asking.
 */
import type { NotificationTemplatePayload } from '~/api/payloads/account';
import type { AndroidPush, IosPush } from '~/platform/plugins';
import { createEmitter } from './emitter';

/** What the service sends with a message. */
interface PushData {
  readonly deep_link?: string;
  readonly pn_type?: string;
  readonly notification_template?: NotificationTemplatePayload;
  readonly notification_key?: string;
  readonly notification_dict?: Readonly<Record<string, string>>;
}

export interface PushMessage {
  readonly title: string;
  readonly text: string;
  readonly data: PushData;
}

interface PushHost {
  readonly isAllowed: () => boolean;
  readonly log: (plugin: string, text: string) => void;
}

/**
 * Takes a listener without keeping it, yet still returns a function, so a caller can unsubscribe
 * as usual.
 */
const IGNORED = () => () => {};

/** Both push services of one run of the app, and the way to bring it a message. */
export function createPush({ isAllowed, log }: PushHost) {
  const android = createEmitter<object>();
  const ios = createEmitter<object>();

  const AndroidPush: AndroidPush = {
    createChannel: ({ id }) => log('Push', `create the channel ${id}`),
    start: () => ({
      onRegistration(listener) {
        const registration = { registrationId: 'phone-android', pushPlatform: 'FCM' };
        // The timer lets onRegistration return first, so the caller already holds the cancelling
        // function when the listener runs.
        const timer = setTimeout(listener, 0, registration);
        return () => clearTimeout(timer);
      },
      onNotification: android.on,
      onError: IGNORED,
    }),
    hasPermission: () => Promise.resolve({ isEnabled: isAllowed() }),
    requestPermission: () => Promise.resolve(isAllowed() ? 'granted' : 'denied'),
  };

  const IosPush: IosPush = {
    onToken(listener) {
      const timer = setTimeout(listener, 0, 'phone-ios');
      return () => clearTimeout(timer);
    },
    onMessage: ios.on,
    hasPermission: () => Promise.resolve(isAllowed()),
    requestPermission: () => Promise.resolve(isAllowed()),
  };

  return {
    AndroidPush,
    IosPush,
    deliver({ title, text, data }: PushMessage, isInFront: boolean): void {
      // What is left in others goes into aps beside the alert. With only pn_type 'ask_app_rating'
      // sent, others is empty and the type travels under data.
      const { deep_link, pn_type, ...others } = data;
      android.emit({ title, message: text, additionalData: { ...data, foreground: isInFront } });
      ios.emit({
        ...(isInFront ? {} : { tap: 'background' }),
        deep_link,
        data: { pn_type },
        aps: { alert: { title, body: text }, ...others },
      });
    },
  };
}

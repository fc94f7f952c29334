import { PUSH_CHANNEL } from '~/config/codes/alerts';
import { tenant } from '~/config/tenant';
import { isAndroid } from '~/platform/platformId';
import type { AndroidPush, IosPush, PushRegistration, Unsubscribe } from '~/platform/plugins';
import { getPlugin } from '~/platform/shell';
import type { AppThunk } from '~/state/core/rootState';
import {
  isParentDeviceRegistered,
  sendPushPermissionOption,
  updateParentDevicePushToken,
  whenParentDeviceIsIntroduced,
} from '~/state/devices/parentDevice/thisPhoneThunks';
import { getPersistentStorageItem, setItem } from '~/state/session/storage/persistedKeysSlice';
import { handlePushNotification, normalizeIosPushMessage } from './pushMessageThunks';
import {
  getPushRegistrationId,
  hasPushPermission,
  pushServiceInitialized,
  receivePushPermission,
  receivePushRegistrationId,
  type PushRegistrationIds,
} from './pushSlice';
import { failPushService } from './pushThunks';

const ANDROID_PLATFORMS: readonly string[] = ['FCM', 'GCM', 'ADM'];
const IOS_PLATFORM = 'PARENTS_ONLY_APNS';

function syncPushTokenToParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const token = getPushRegistrationId(getState());
    const isKnown = token === getPersistentStorageItem(getState(), 'lastRegistrationId');
    if (!token || isKnown || !isParentDeviceRegistered(getState())) return;
    await dispatch(updateParentDevicePushToken());
    dispatch(setItem('lastRegistrationId', token));
  };
}

function syncPushPermissionToParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const permission = String(hasPushPermission(getState()));
    const isKnown = permission === getPersistentStorageItem(getState(), 'lastPushPermission');
    if (isKnown || !isParentDeviceRegistered(getState())) return;
    await dispatch(sendPushPermissionOption());
    dispatch(setItem('lastPushPermission', permission));
  };
}

async function checkPushPermission(): Promise<boolean> {
  if (!isAndroid()) return (await getPlugin('IosPush')?.hasPermission()) ?? false;
  return (await getPlugin('AndroidPush')?.hasPermission())?.isEnabled ?? false;
}

/** Also for a token that the phone renews later. What the service misses, the next one brings. */
function receivePushRegistration(registration: PushRegistrationIds): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      dispatch(receivePushRegistrationId(registration));
      await whenParentDeviceIsIntroduced();
      await dispatch(syncPushTokenToParentDevice());
      dispatch(receivePushPermission(await checkPushPermission()));
      await dispatch(syncPushPermissionToParentDevice());
      dispatch(pushServiceInitialized());
    } catch (error) {
      dispatch(failPushService(error));
    }
  };
}

function receiveAndroidRegistration(registration: PushRegistration): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const { registrationId, pushPlatform, registrationType } = registration;
    const platform = pushPlatform ?? registrationType ?? tenant.push_api_platform.toUpperCase();
    if (ANDROID_PLATFORMS.includes(platform)) {
      await dispatch(receivePushRegistration({ registrationId, pushPlatform: platform }));
    } else {
      dispatch(failPushService(new Error(`Invalid push platform '${platform}'`)));
    }
  };
}

function setUpAndroidPush(push: AndroidPush): AppThunk<readonly Unsubscribe[]> {
  return (dispatch) => {
    push.createChannel({
      id: PUSH_CHANNEL.CHANNEL_ID,
      description: PUSH_CHANNEL.CHANNEL_DESCRIPTION,
      importance: PUSH_CHANNEL.CHANNEL_IMPORTANCE,
      visibility: PUSH_CHANNEL.CHANNEL_VISIBILITY,
      vibration: true,
    });
    const handle = push.start({ icon: PUSH_CHANNEL.NOTIFICATION_ICON });
    return [
      handle.onError((error) => dispatch(failPushService(error))),
      handle.onRegistration((registration) => {
        void dispatch(receiveAndroidRegistration(registration));
      }),
      handle.onNotification((notification) => dispatch(handlePushNotification(notification))),
    ];
  };
}

function setUpIosPush(push: IosPush): AppThunk<readonly Unsubscribe[]> {
  return (dispatch) => {
    const fail = (error: Error) => dispatch(failPushService(error));
    return [
      push.onToken((registrationId) => {
        void dispatch(receivePushRegistration({ registrationId, pushPlatform: IOS_PLATFORM }));
      }, fail),
      push.onMessage(
        (message) => dispatch(handlePushNotification(normalizeIosPushMessage(message))),
        fail,
      ),
    ];
  };
}

let subscriptions: readonly Unsubscribe[] = [];

/** Who signs in after another parent starts anew: each message is still heard once. */
export function listenToPush(): AppThunk {
  return (dispatch) => {
    for (const unsubscribe of subscriptions) unsubscribe();
    subscriptions = [];
    const androidPush = getPlugin('AndroidPush');
    const iosPush = getPlugin('IosPush');
    if (isAndroid() && androidPush) subscriptions = dispatch(setUpAndroidPush(androidPush));
    else if (iosPush) subscriptions = dispatch(setUpIosPush(iosPush));
    else throw new Error('This phone has no push service');
  };
}

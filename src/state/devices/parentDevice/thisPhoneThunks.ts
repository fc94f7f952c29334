/*
 * Keeps the service's record of this phone in step with the app: registers the phone, reports its
 * version, push token and options, and removes it. The id in persistent storage decides whether
 * the phone counts as registered, while parentDevice.item holds the last record received. An
 * introduction runs registration first and the version report second, and callers that overlap
 * share one run through a promise held by the module.
 */
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { ParentDeviceBody, ParentDevicePayload } from '~/api/payloads/devices';
import { getAppVersion } from '~/config/build';
import { translate } from '~/config/translate';
import { isAndroid, isIos } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getAccount } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { sessionRefreshDenied } from '~/state/session/appSlice';
import {
  getPersistentStorageItem,
  removeItem,
  setItem,
  setItems,
} from '~/state/session/storage/persistedKeysSlice';
import {
  parentDeviceRemoved,
  parentDeviceRequestFailed,
  receiveParentDevice,
  requestCreateParentDevice,
  requestParentDevice,
  requestRemoveParentDevice,
} from './parentDeviceSlice';

const PLATFORM_CODE = { ios: 4, android: 2 } as const;

/** Not a number while the phone is not registered. */
export function getParentDeviceId(state: RootState): number {
  // A stored 5 gives 5, and a value that does not start with a number gives NaN.
  return Number.parseInt(getPersistentStorageItem(state, 'parentDeviceId'), 10);
}

export function isParentDeviceRegistered(state: RootState): boolean {
  const id = getParentDeviceId(state);
  // The ids 0 and -1 count as not registered, just as a missing one does.
  return !Number.isNaN(id) && id !== 0 && id !== -1;
}

function fetchParentDevice(): AppThunk<Promise<ParentDevicePayload>> {
  return async (dispatch, getState) => {
    dispatch(requestParentDevice());
    const device = await api.parentDevices.get({ parentDeviceId: getParentDeviceId(getState()) });
    dispatch(receiveParentDevice(device));
    return device;
  };
}

function saveParentDevice(change: ParentDeviceBody): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // The put sends the full record with the change laid over it, so a record is needed first. It
    // is fetched only when the store has none.
    const device = getState().parentDevice.item ?? (await dispatch(fetchParentDevice()));
    // With the item { id: 5, name: 'Phone' } and the change { push_token: 'one' }, the body holds
    // all three fields. Fields of the change win over those of the item.
    const body = { ...device, ...change };
    dispatch(receiveParentDevice(await api.parentDevices.put({ parentDeviceId: device.id }, body)));
  };
}

function describeThisPhone(state: RootState): ParentDeviceBody {
  const { id, name, timezone } = getAccount(state);
  const { pushPlatform, registrationId } = state.pushService;
  // The push fields are left out while they are unknown, so the body never carries an empty token.
  return {
    name: translate("Parent's device {{name}}", { name }),
    platform: isIos() ? PLATFORM_CODE.ios : PLATFORM_CODE.android,
    version: getAppVersion(),
    timezone,
    account: id,
    ...(pushPlatform ? { push_platform: pushPlatform } : {}),
    ...(registrationId ? { push_token: registrationId } : {}),
    is_standalone: isAndroid(),
  };
}

function createParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestCreateParentDevice());
    try {
      const body = describeThisPhone(getState());
      const device = await api.parentDevices.post(body);
      dispatch(receiveParentDevice(device));
      // The id must be in storage before the permission is sent below, because sendOption does
      // nothing for a phone that is not registered.
      dispatch(setItem('parentDeviceId', device.id));
      api.setParentDeviceId(String(device.id));
      // Without a token, lastAppVersion is not written here, so the version step that follows may
      // still report the version.
      if (!body.push_token) return;
      dispatch(
        setItems({
          lastRegistrationId: body.push_token,
          lastPushPermission: String(getState().pushService.hasPermission),
          lastAppVersion: body.version ?? '',
        }),
      );
      await dispatch(sendPushPermissionOption());
    } catch (error) {
      // This also catches a failure of the permission option. The id is stored by then, so a later
      // registration fetches the record and does not create a second one.
      dispatch(parentDeviceRequestFailed());
      throw error;
    }
  };
}

/** Makes this phone known to the service. One that the service has removed is signed out, and fails. */
function registerParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isParentDeviceRegistered(getState())) {
      await dispatch(createParentDevice());
      return;
    }
    try {
      await dispatch(fetchParentDevice());
    } catch (error) {
      // Only a 404 ends the session; other failures leave it alone. The error is thrown on in
      // either case, which keeps the version step from running.
      if (APIError.is(error) && error.status === 404) dispatch(sessionRefreshDenied());
      throw error;
    }
  };
}

/** Tells the service after an update of the app. */
function updateParentDeviceVersion(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { version } = getState().parentDevice;
    const isKnown = version === getPersistentStorageItem(getState(), 'lastAppVersion');
    // A null version means that setParentDeviceVersion has not run yet, so there is nothing to
    // compare or report.
    if (version === null || isKnown) return;
    await dispatch(saveParentDevice({ version }));
    // Written only after the put has succeeded, so a failed report is tried again at the next
    // introduction.
    dispatch(setItem('lastAppVersion', version));
  };
}

/**
 * Set only while an introduction is running.
 */
let introduction: Promise<void> | undefined;

/** What fails keeps nobody out: the next start tries again. */
export function introduceParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // Callers that come during a run join it, which prevents two registrations side by side. The
    // catch sits before the finally, so a failed step is reported and those who wait carry on.
    introduction ??= dispatch(registerParentDevice())
      .then(() => dispatch(updateParentDeviceVersion()))
      .catch(reportError)
      .finally(() => {
        // Cleared after success and failure alike; otherwise later calls would get the finished
        // run back and do nothing.
        introduction = undefined;
      });
    await introduction;
  };
}

/** What else changes this phone's record waits for this, or the two would undo each other. */
export async function whenParentDeviceIsIntroduced(): Promise<void> {
  // Returns at once when no introduction is running, and does not start one.
  await introduction;
}

/**
 * Both push values are checked before any request, so a missing one fails without touching the
 * service.
 */
export function updateParentDevicePushToken(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { pushPlatform, registrationId } = getState().pushService;
    if (!registrationId) throw new Error('Parent device push registration id not available');
    if (!pushPlatform) throw new Error('Parent device push platform not available');
    await dispatch(saveParentDevice({ push_platform: pushPlatform, push_token: registrationId }));
  };
}

/**
 * A phone that is not registered has no id to send the option for, so the call ends quietly
 * without an error.
 */
function sendOption(option: Readonly<Record<string, boolean>>): AppThunk<Promise<void>> {
  return async (_dispatch, getState) => {
    if (!isParentDeviceRegistered(getState())) return;
    const parentDeviceId = getParentDeviceId(getState());
    await api.parentDevicesOptions.post(option, null, { parentDeviceId });
  };
}

export function sendPushPermissionOption(): AppThunk<Promise<void>> {
  return (dispatch, getState) =>
    dispatch(sendOption({ 'permission-push': getState().pushService.hasPermission }));
}

export function sendLockScreenOption(isEnabled: boolean): AppThunk<Promise<void>> {
  return sendOption({ 'lockscreen-enabled': isEnabled });
}

export function removeParentDevice(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isParentDeviceRegistered(getState())) return;
    dispatch(requestRemoveParentDevice());
    try {
      // The stored keys go only after the service has confirmed the removal. If it fails, the id
      // is still there and the removal can be repeated.
      await api.parentDevices.delete({ parentDeviceId: getParentDeviceId(getState()) });
    } catch (error) {
      dispatch(parentDeviceRequestFailed());
      throw error;
    }
    dispatch(removeItem('parentDeviceId'));
    dispatch(removeItem('lastRegistrationId'));
    dispatch(removeItem('lastPushPermission'));
    dispatch(parentDeviceRemoved());
  };
}

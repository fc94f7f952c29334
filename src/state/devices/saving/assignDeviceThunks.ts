import { api } from '~/api/client';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { createSaving } from '~/state/core/saving/savingThunks';
import { type DeviceRecord, getDeviceUser } from '~/state/devices/deviceRecord';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { changeDeviceInOrder, lookAtDevice, putDevice } from './putDeviceThunks';
import { changeDevice } from './saveDeviceThunks';

/** Null stands for nobody. */
interface Assignment extends Pick<DeviceRecord, 'defaultProfileId'> {
  readonly childByUser: Readonly<Record<string, number | null>>;
}

/** By device: whose assignment is to be sent. Null stands for all of its users. */
const chosenUsers = new Map<number, readonly (string | null)[]>();

function showAssignment({ defaultProfileId, childByUser }: Assignment, id: number): AppThunk {
  return (dispatch, getState) => {
    dispatch(
      changeDevice(id, (device) => ({
        ...device,
        defaultProfileId,
        users: device.users.map((user) => ({
          ...user,
          profileId: childByUser[user.uid] ?? null,
        })),
      })),
    );
    const owners = Object.values(childByUser);
    for (const profile of getProfiles(getState())) {
      const others = profile.deviceIds.filter((deviceId) => deviceId !== id);
      const isUser = owners.includes(profile.id);
      if (isUser === others.length < profile.deviceIds.length) continue;
      dispatch(updateProfileRecord({ ...profile, deviceIds: isUser ? [...others, id] : others }));
    }
  };
}

function sendUser(deviceUid: string, userUid: string, profileId: number | null): Promise<unknown> {
  return profileId === null
    ? api.deviceUser.post([{ profile_id: null, user_uid: userUid }], null, { deviceUId: deviceUid })
    : api.deviceUserProfile.post({ user_uid: userUid, mid: deviceUid }, null, { profileId });
}

/** Ends when all have an answer, so that whoever then asks the service hears the truth. */
async function waitForAll(requests: readonly Promise<unknown>[]): Promise<void> {
  const results = await Promise.allSettled(requests);
  const refused = results.find((result) => result.status === 'rejected');
  if (refused) throw refused.reason;
}

const assignmentSaving = createSaving<Assignment, number>({
  name: 'DEVICE_ASSIGNMENT',
  answer: 'devices',
  read: (state, id) => {
    const device = getDeviceById(state, id);
    return (
      device && {
        defaultProfileId: device.defaultProfileId,
        childByUser: Object.fromEntries(device.users.map((user) => [user.uid, user.profileId])),
      }
    );
  },
  show: showAssignment,
  send:
    ({ defaultProfileId, childByUser }, id) =>
    async (dispatch, getState) => {
      const chosen = chosenUsers.get(id) ?? [];
      chosenUsers.delete(id);
      const { uid: deviceUid = '' } = getDeviceById(getState(), id) ?? {};
      const isForAll = chosen.includes(null);
      const users = Object.entries(childByUser).filter(([uid]) => isForAll || chosen.includes(uid));
      const areAssigned = (saved: DeviceRecord) =>
        users.every(([uid, profileId]) => getDeviceUser(saved, uid)?.profileId === profileId);
      try {
        await changeDeviceInOrder(id, async () => {
          await waitForAll(
            users.map(([uid, profileId]) => sendUser(deviceUid, uid, profileId)),
          ).catch(lookAtDevice(id, areAssigned));
          if (!isForAll) return;
          await dispatch(putDevice(id, (current) => ({ ...current, defaultProfileId })));
        });
      } catch (error) {
        // A choice that waits decides for this one as well.
        const waiting = chosenUsers.get(id);
        if (waiting) chosenUsers.set(id, [...chosen, ...waiting]);
        throw error;
      }
    },
  tellFailure: showRefusal,
});

/**
 * Gives a device to a child, or with null to nobody: for one of its users, or with null for all, new
 * ones included. After a failure, the service may have done a part of it.
 */
export function updateDeviceAssignment(
  id: number,
  userUid: string | null,
  profileId: number | null,
): AppThunk<Promise<void>> {
  return (dispatch) => {
    chosenUsers.set(id, [...(chosenUsers.get(id) ?? []), userUid]);
    const isMeant = (uid: string) => userUid === null || uid === userUid;
    return dispatch(
      assignmentSaving.save(id, ({ defaultProfileId, childByUser }) => ({
        defaultProfileId: userUid === null ? profileId : defaultProfileId,
        childByUser: Object.fromEntries(
          Object.entries(childByUser).map(([uid, current]) => [
            uid,
            isMeant(uid) ? profileId : current,
          ]),
        ),
      })),
    );
  };
}

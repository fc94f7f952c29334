import { describe, expect, it } from 'vitest';
import type { DevicePayload, DeviceUserPayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { getAccountDevicesWithProfiles } from '~/state/devices/protectionSelectors';
import { receiveProfiles } from '~/state/profiles/profilesSlice';
import { updateDeviceAssignment } from './assignDeviceThunks';

const ANN = 12;
const BEN = 7;
const DEVICE = 'v1/accounts/7/devices';
const SAVE = `PUT ${DEVICE}/30`;
const RELEASE = `POST ${DEVICE}/d30/profiles`;
const GIVE_BEN = `POST v1/accounts/7/profiles/${BEN}/devices`;

function makeComputer(...owners: readonly (number | null)[]): DevicePayload {
  const users = owners.map(
    (profile_id, index) => ({ id: index, uid: `u${index}`, profile_id }) as DeviceUserPayload,
  );
  return { id: 30, uid: 'd30', platform: 0, users, default_profile_id: ANN } as DevicePayload;
}

function openStore(
  answers: Parameters<typeof createTestStore>[0],
  computer = makeComputer(ANN, ANN),
) {
  const opened = createTestStore({ [SAVE]: {}, [RELEASE]: {}, [GIVE_BEN]: {}, ...answers });
  const { dispatch, getState } = opened.store;
  dispatch(
    receiveProfiles([
      { id: ANN, name: 'Ann', device_ids: [30] } as unknown as ProfilePayload,
      { id: BEN, name: 'Ben', device_ids: [] } as unknown as ProfilePayload,
    ]),
  );
  dispatch(receiveDevices([computer]));
  return {
    ...opened,
    assign: (userUid: string | null, profileId: number | null) =>
      dispatch(updateDeviceAssignment(30, userUid, profileId)),
    getOwners: () => getDeviceById(getState(), 30)?.users.map(({ profileId }) => profileId),
    getChildren: () =>
      getAccountDevicesWithProfiles(getState())[0]?.profiles.map(({ name }) => name),
  };
}

describe('giving a device to a child', () => {
  it.each([
    [null, BEN, [BEN, BEN], BEN, ['Ben'], [GIVE_BEN, GIVE_BEN, SAVE]],
    ['u0', BEN, [BEN, ANN], ANN, ['Ann', 'Ben'], [GIVE_BEN]],
    [null, null, [null, null], null, [], [RELEASE, RELEASE, SAVE]],
    ['u0', null, [null, ANN], ANN, ['Ann'], [RELEASE]],
  ])(
    'for user %s and child %s shows at once and sends only that',
    async (userUid, profileId, owners, ownerOfNewUsers, children, calls) => {
      const { assign, asked, callsMade, getChildren, getOwners } = openStore({});
      const saved = assign(userUid, profileId);
      expect([getOwners(), getChildren()]).toEqual([owners, children]);
      await saved;
      expect(callsMade().filter((call) => !call.startsWith('GET'))).toEqual(calls);
      if (userUid) return;
      expect(asked.at(-1)?.body).toMatchObject({
        default_profile_id: ownerOfNewUsers,
        users: owners.map((profile_id) => ({ profile_id })),
      });
    },
  );

  it('is taken back when half refused, until the service is asked for the truth', async () => {
    let count = 0;
    const { assign, getOwners, store } = openStore({
      [GIVE_BEN]: () => json({}, (count += 1) === 1 ? 500 : 200),
      'GET v2/accounts/own/devices': [makeComputer(ANN, BEN)],
    });
    await expect(assign(null, BEN)).rejects.toThrow('500');
    expect(getOwners()).toEqual([ANN, ANN]);
    await store.dispatch(fetchDevices());
    expect(getOwners()).toEqual([ANN, BEN]);
  });

  it('is sent again when it was refused while the choice for another user waited', async () => {
    const answers: ((response: Response) => void)[] = [];
    const { assign, asked, getOwners } = openStore({
      [GIVE_BEN]: () =>
        new Promise((resolve) => {
          if (answers.push(resolve) > 1) resolve(json({}));
        }),
    });
    const first = assign('u0', BEN);
    await expect.poll(() => answers.length).toBe(1);
    const second = assign('u1', BEN);
    answers[0]?.(json({}, 500));
    await Promise.all([first, second]);
    const given = asked.flatMap(({ call, body }) => (call === GIVE_BEN ? [body] : []));
    expect(given).toMatchObject([{ user_uid: 'u0' }, { user_uid: 'u0' }, { user_uid: 'u1' }]);
    expect(getOwners()).toEqual([BEN, BEN]);
  });

  it('and then to another ends so, whatever late answers say', async () => {
    const answers: ((response: Response) => void)[] = [];
    let answerList = (_response: Response): void => {};
    const { assign, callsMade, getOwners, store } = openStore({
      [GIVE_BEN]: () => new Promise((resolve) => answers.push(resolve)),
      'GET v2/accounts/own/devices': () => new Promise((resolve) => (answerList = resolve)),
    });
    const list = store.dispatch(fetchDevices());
    const first = assign('u0', BEN);
    await expect.poll(() => answers.length).toBe(1);
    const second = assign('u0', null);
    expect(callsMade()).not.toContain(RELEASE);
    answers[0]?.(json({}));
    await Promise.all([first, second]);
    answerList(json([makeComputer(ANN, ANN)]));
    await list;
    expect(callsMade().filter((call) => call.startsWith('POST'))).toEqual([GIVE_BEN, RELEASE]);
    expect(getOwners()).toEqual([null, ANN]);
  });
});

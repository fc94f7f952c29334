/*
 * Checks what a parent is told and what the store shows when a save meets a service that loses
 * answers, fails, confirms nothing or answers late. `openFamily` starts a demo family on a sandbox
 * store and gives the tests the means to steer its service, while `changes` holds the saves under
 * the names the tests pick from. A typical test opens a family, sets how changes are answered,
 * makes one and looks at toasts, alerts and state. The service must be steered only after the
 * family has loaded, since loading needs real answers.
 */
import { filter } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { json } from '~/api/testService';
import { changeAccountPassword } from '~/features/account/edit/changePasswordThunks';
import { changeEmail } from '~/features/account/edit/email/changeEmailThunks';
import { removeDeviceOfFamily } from '~/features/device/removeDeviceThunks';
import { addChild, saveChild } from '~/features/family/profiles/profileFormThunks';
import {
  createProfileFormValues,
  toFormValues,
  toProfileBody,
} from '~/features/family/profiles/profileFormValues';
import { installReporter } from '~/platform/report';
import { getShell } from '~/platform/shell';
import { getAccount, getAccountUid } from '~/state/account/accountSelectors';
import { receiveAccount } from '~/state/account/accountSlice';
import { fetchAccount } from '~/state/account/accountThunks';
import { createInvitation } from '~/state/account/invitations/invitationsThunks';
import {
  dismissGamesAndAppsTopBar,
  fetchAccountOptions,
} from '~/state/account/options/accountOptionsThunks';
import { notificationFlows } from '~/state/alerts/notifications/notificationFlows';
import { markAllNotificationsViewed } from '~/state/alerts/notifications/notificationsSlice';
import { clearState } from '~/state/core/clearState';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getOwnDevices } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import {
  showToast,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import { grantExtraTime } from '~/state/now/extraTime/grantExtraTimeThunks';
import {
  finishFamilyPause,
  loadFamilyPause,
  startFamilyPause,
} from '~/state/now/familyPause/familyPauseThunks';
import { isProfileInternetPaused } from '~/state/now/pause/internetPauseSelectors';
import { schedulePause } from '~/state/now/pause/schedulePauseThunks';
import { getPlaces } from '~/state/places/placeSelectors';
import { fetchPlaces } from '~/state/places/placesThunks';
import {
  removePlaceWithToast,
  saveNewPlace,
  savePlaceChanges,
} from '~/state/places/savePlaceThunks';
import { getProfileOption } from '~/state/profiles/profileOptionsSlice';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfile, fetchProfiles } from '~/state/profiles/profilesThunks';
import { deleteChildProfile } from '~/state/profiles/removeChildThunks';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { ContactRecord } from '~/state/rules/contacts/contactRecord';
import { addContact, deleteContact, fetchContacts } from '~/state/rules/contacts/contactsThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { clearSessionState } from '~/state/session/logoutThunks';
import { DEMO_PARENT } from '~sandbox/service/family/makeAccount';
import { createSandboxStore } from '~sandbox/service/testing';

const NEW_EMAIL = 'kathi@brevanta.example';

/**
 * Decides what the app gets for a change. Nothing reaches the service unless `give` is called, so
 * an answer can call it and throw, call it and return something else, or leave it alone.
 */
type Answer = (give: () => Promise<Response>) => Promise<Response>;

/** The demo family, whose changes the service answers as a test says. */
async function openFamily() {
  // The types of all toasts in the order they were shown, good and bad alike. Alerts are not among
  // them; tests look for those in the calls of `alert`.
  const told: string[] = [];
  const listen: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tapNoEmit(({ payload }) => told.push(payload.type)),
    );
  const now = '2026-05-06T12:00:00Z';
  // The notification flows are needed for the mark on all notifications, which is dispatched as a
  // plain action with no thunk around it that could send the request.
  const { store, service } = await createSandboxStore({
    now,
    flows: [listen, ...notificationFlows],
  });
  const { dispatch, getState } = store;
  const alert = vi.fn(async () => undefined);
  getShell().plugins.Dialogs = { alert, confirm: vi.fn() };
  await dispatch(loadInitialData());
  await dispatch(fetchPlaces());
  await dispatch(fetchContacts());
  await dispatch(loadFamilyPause());

  // Both helpers below pass requests on to this function, not to whatever `service.send` is at the
  // time. So using one after the other replaces the earlier steering and doesn't wrap it.
  const { send } = service;
  const changes: string[] = [];
  const answerChanges = (answer: Answer) => {
    service.send = async (method, path, body) => {
      const give = async () => send(method, path, body);
      // Reads are answered as usual and not counted, so the app may look things up as often as it
      // likes.
      if (method === 'GET') return give();
      // Noted before the answer is decided. The list therefore also holds changes that never reach
      // the service, and during the first change its length is already 1, which the password test
      // relies on.
      changes.push(method);
      return answer(give);
    };
  };
  /** Keeps the next answer of such an address back, as it was when the service gave it. */
  const holdAnswer = (address: RegExp) =>
    new Promise<() => void>((held) => {
      // The promise resolves when the service has answered a fitting request, and it resolves to
      // the function that lets this answer go. Awaiting it before the request is started would
      // wait forever.
      service.send = async (method, path, body) => {
        if (!address.test(path)) return send(method, path, body);
        // Put back before anything is awaited, so just one request is held. The change a test
        // makes meanwhile, and any reading it causes, are answered without delay.
        service.send = send;
        // The service answers right here, from what it knows at this moment. Only the handing over
        // is put off, and that makes the answer outdated once a change follows.
        const answer = await send(method, path, body);
        await new Promise<void>((release) => held(release));
        return answer;
      };
    });
  const jonas = getProfiles(getState()).find(({ name }) => name === 'Jonas');
  const [device] = getOwnDevices(getState());
  const [place] = getPlaces(getState());
  const [contact] = getState().contacts.items;
  // Without this check a change in the demo data would show up as puzzling failures far from their
  // cause.
  if (!jonas || !device || !place || !contact) throw new Error('The demo family has changed');
  const steering = { service, told, alert, changes, answerChanges, holdAnswer };
  return { dispatch, getState, ...steering, jonas, device, place, contact };
}

type Family = Awaited<ReturnType<typeof openFamily>>;
/**
 * Takes the family, as the thunks need its children, devices, places and contacts, which are read
 * from the store once it is open.
 */
type Change = (family: Family) => AppThunk<Promise<unknown>>;

const changes = {
  'a new child': () => addChild(createProfileFormValues({ name: 'Ida' })),
  'a child’s new name': ({ jonas }) => saveChild(jonas, { ...toFormValues(jonas), name: 'Jon' }),
  'the removal of a child': ({ jonas }) => deleteChildProfile(jonas.id),
  'the removal of a device': ({ device }) => removeDeviceOfFamily(device),
  'the removal of a place': ({ place }) => removePlaceWithToast(place.uid),
  'a new place': ({ place }) =>
    saveNewPlace({ ...place, uid: '', name: 'Pool', latitude: place.latitude + 1 }, 1),
  'a place’s new name': ({ place }) => savePlaceChanges(place, { ...place, name: 'Ours' }, 1),
  'an option of a child': ({ jonas }) =>
    updateProfileOption({
      profileUid: jonas.uid,
      optionKey: 'seen',
      optionValue: 1,
      refetch: false,
    }),
  'a closed hint': () => (dispatch) => dispatch(dismissGamesAndAppsTopBar()).catch(() => undefined),
  'the removal of a trusted contact': ({ contact }) => deleteContact(contact),
  'a trusted contact': () =>
    addContact(ContactRecord.create({ name: 'Eva', contact: 'eva@a.example' })),
  'an invitation': () => createInvitation('papa@brevanta.example'),
  'extra time': ({ jonas }) =>
    grantExtraTime({ minutes: 30, profileId: jonas.id, origin: 'unifiedNowCard' }),
  'a pause': ({ jonas }) => schedulePause(30, jonas.id),
  'a family pause': () => startFamilyPause(30),
  'the end of a family pause': () => finishFamilyPause(),
  'a mark on all notifications': () => async (dispatch, getState) => {
    // The thunk ends as soon as the action is dispatched, and its promise says nothing about the
    // request that follows. The last test therefore waits until `changes` has an entry.
    dispatch(markAllNotificationsViewed(getAccountUid(getState()) ?? ''));
  },
  'a new email address': () =>
    changeEmail({
      email: NEW_EMAIL,
      confirmEmail: NEW_EMAIL,
      password: DEMO_PARENT.password,
    }),
} satisfies Record<string, Change>;

/**
 * Because `changes` is checked with `satisfies` and not declared as a record, its keys stay known
 * one by one, and a misspelt name in a test's list doesn't compile.
 */
type Name = keyof typeof changes;

/**
 * Nothing is caught here, so a change that rejects ends its test. The tests count on the thunks to
 * tell of a failure by toast or alert.
 */
function make(name: Name, family: Family): Promise<unknown> {
  // Widened to the common type, so that `dispatch` is given one kind of thunk and not a union of
  // what the entries return.
  const change: Change = changes[name];
  return family.dispatch(change(family));
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

it.each<Name>([
  'a new child',
  'a child’s new name',
  'the removal of a child',
  'the removal of a device',
  'a new place',
  'a place’s new name',
  'the removal of a place',
  'the removal of a trusted contact',
  'a trusted contact',
  'an invitation',
  'extra time',
  'a new email address',
])('%s is no failure when only the answer is lost', async (name) => {
  const family = await openFamily();
  family.answerChanges(async (give) => {
    await give();
    throw new TypeError('Failed to fetch');
  });
  await make(name, family);
  expect(family.told).not.toContain(TOAST_ICON_WARNING);
  // A second attempt to send would be a second entry. It could, for instance, give extra time
  // twice, so the app has to settle the matter with this one change and with reads.
  expect(family.changes).toHaveLength(1);
});

it.each<Name>([
  'a new child',
  'a child’s new name',
  'the removal of a child',
  'the removal of a device',
  'a place’s new name',
  'a trusted contact',
  'an invitation',
  'extra time',
  'a new email address',
])('%s that never reached the service is told as a failure', async (name) => {
  const family = await openFamily();
  family.answerChanges(async () => {
    throw new TypeError('Failed to fetch');
  });
  await make(name, family);
  // A failure may be told by toast or by alert, so both are joined. A success toast alone would
  // also fill the list, which is why the tick is ruled out on its own.
  expect([...family.told, ...family.alert.mock.calls]).not.toEqual([]);
  expect(family.told).not.toContain(TOAST_ICON_TICK);
});

it.each([
  { when: 'at once', lost: 1, endsSessions: false },
  { when: 'at once, though it ends the session', lost: 1, endsSessions: true },
  { when: 'when the parent tries again', lost: 2, endsSessions: false },
])(
  'a new password whose answer is lost is told as changed $when',
  async ({ lost, endsSessions }) => {
    const family = await openFamily();
    // Sent while the service still answers normally, before changes are steered and counted.
    await family.service.post('sandbox/flags', { tmpLogoutOnPasswordResetMessage: endsSessions });
    const change = { password: DEMO_PARENT.password, passwordNew: 'new-family-demo' };
    const save = () =>
      family.dispatch(changeAccountPassword({ ...change, confirmPasswordNew: change.passwordNew }));
    family.answerChanges(async (give) => {
      const answer = await give();
      // The current change is already in the list. With `lost` at 1 the first loses its answer (1
      // <= 1) and the second gets it (2 <= 1 is false); with `lost` at 2 only the third is
      // answered.
      if (family.changes.length <= lost) throw new TypeError('Failed to fetch');
      return answer;
    });
    // The second save starts only if the first didn't return a truthy value, as when a parent
    // tries again. Either attempt may be the one that succeeds.
    expect((await save()) || (await save())).toBe(true);
    // Only the last toast counts, since a first attempt that failed may have left a warning before
    // it.
    expect(family.told.at(-1)).toBe(TOAST_ICON_TICK);
  },
);

it.each<Name>(['a new child', 'a new place', 'extra time'])(
  '%s is no failure when a gateway gives up on a service that has taken it',
  async (name) => {
    const family = await openFamily();
    family.answerChanges(async (give) => {
      await give();
      // The change is carried out, but the app receives a proper response with an error status and
      // not a rejected fetch. Looking only for thrown network errors would miss this case.
      return json({}, 504);
    });
    await make(name, family);
    expect(family.told).not.toContain(TOAST_ICON_WARNING);
  },
);

it.each<Name>(['the removal of a child', 'the removal of a device', 'the removal of a place'])(
  '%s is not told as done when nothing at all reaches the service',
  async (name) => {
    const family = await openFamily();
    // Here reads fail along with changes, so the app can't look up whether the thing is gone. A
    // look-up that fails must not pass for one that finds nothing.
    family.service.send = () => Promise.reject(new TypeError('Failed to fetch'));
    await make(name, family);
    // Polls, because a toast or alert that comes after the thunk has ended still counts.
    await expect.poll(() => [...family.told, ...family.alert.mock.calls]).not.toEqual([]);
    expect(family.told).not.toContain(TOAST_ICON_TICK);
  },
);

it('a family pause whose answers are lost is on screen all the same', async () => {
  const family = await openFamily();
  family.answerChanges(async (give) => {
    await give();
    throw new TypeError('Failed to fetch');
  });
  await make('a family pause', family);
  // Asked for a single child, though the pause was started for the whole family: it has to reach
  // him even though the answer didn't arrive.
  expect(isProfileInternetPaused(family.getState(), family.jonas.id)).toBe(true);
});

it('more extra time that never reached the service is not taken for what was given before', async () => {
  const family = await openFamily();
  // This grant succeeds, so the service already holds extra time like the one asked for next. An
  // app that only checked whether there is any would take the lost request for a success.
  await make('extra time', family);
  // Emptied, so that the toasts of the first grant don't mix with those of the second, of which
  // exactly one warning is expected.
  family.told.length = 0;
  family.answerChanges(async () => {
    throw new TypeError('Failed to fetch');
  });
  await make('extra time', family);
  expect(family.told).toEqual([TOAST_ICON_WARNING]);
});

it('a child is not taken for another one of the same name', async () => {
  const family = await openFamily();
  family.answerChanges(async () => {
    throw new TypeError('Failed to fetch');
  });
  // Jonas is in the family already. Looking for a child by name alone after the error would find
  // him and report the new one as saved.
  await family.dispatch(addChild(createProfileFormValues({ name: family.jonas.name })));
  expect(family.told).toEqual([TOAST_ICON_WARNING]);
});

it.each([
  ['the same parent', 1],
  ['whoever signs in next', 2],
])('a new child whose answer was lost an hour ago, and %s: %i in all', async (who, count) => {
  const family = await openFamily();
  const { dispatch, getState, service } = family;
  const { send } = service;
  // Posts are carried out, yet every request ends in an error, reads included. The service has the
  // child, but the app has no way to learn of it and must warn.
  service.send = async (method, path, body) => {
    if (method === 'POST') await send(method, path, body);
    throw new TypeError('Failed to fetch');
  };
  await make('a new child', family);
  expect(family.told).toEqual([TOAST_ICON_WARNING]);

  service.send = send;
  // A different account uid makes the next attempt that of another parent. The same parent
  // repeating the form must end up with the one child already saved, while the same form from
  // someone else makes a second one.
  if (who !== 'the same parent') dispatch(receiveAccount({ ...getAccount(getState()), uid: 'b' }));
  // The app hears of the child before the form is sent again.
  await dispatch(fetchProfiles());
  await make('a new child', family);
  // Counted through the API client and not in the store: two entries named Ida mean that the
  // second form was sent as a child of its own.
  const names = (await api.profiles.get()).map(({ name }) => name);
  expect(names.filter((name) => name === 'Ida')).toHaveLength(count);
});

it.each<Name>([
  'a new child',
  'a child’s new name',
  'a trusted contact',
  'an invitation',
  'extra time',
  'a pause',
])('%s that the answer does not confirm is told as a failure, and not shown', async (name) => {
  const family = await openFamily();
  // Taken before the change for the comparison below. Redux replaces state and doesn't alter it in
  // place, so keeping the references is enough.
  const { records, contacts } = family.getState();
  // An empty object in place of the saved thing, without any error. The service isn't asked, so
  // showing the change would be showing something that doesn't exist.
  family.answerChanges(async () => json({}));
  await make(name, family);
  expect(family.told).toEqual([TOAST_ICON_WARNING]);
  expect(family.getState().records).toEqual(records);
  expect(family.getState().contacts.items).toEqual(contacts.items);
});

it.each<Name>([
  'the removal of a child',
  'the removal of a device',
  'the removal of a trusted contact',
])('%s succeeds when another parent was quicker', async (name) => {
  const family = await openFamily();
  // Answers as if the thing were gone already. For a removal that is the state the parent wanted,
  // so it needs no warning.
  family.answerChanges(async () => json({}, 404));
  await make(name, family);
  expect(family.told).not.toContain(TOAST_ICON_WARNING);
});

interface Reading {
  /**
   * Tested against the path of each request; the first that fits is the one held back.
   */
  readonly address: RegExp;
  /**
   * Shares its type with the saves, though it loads: both take the family and give a thunk.
   */
  readonly read: Change;
  /**
   * Has to pick a part of the state that the paired change alters, as the test insists on a
   * difference before and after.
   */
  readonly getShown: (state: RootState, family: Family) => unknown;
}

const nameChildren = (state: RootState) => getProfiles(state).map(({ name }) => name);

const readings = {
  'the account': {
    address: /accounts\/me/,
    read: fetchAccount,
    getShown: (state) => getAccount(state).email,
  },
  children: { address: /profiles\/$/, read: () => fetchProfiles(), getShown: nameChildren },
  'one child': {
    address: /profiles\/\d+$/,
    // Loads Jonas alone but is judged by the names of all children, so that a removed child
    // brought back by the old answer shows up.
    read: ({ jonas }) => fetchProfile(jonas.id),
    getShown: nameChildren,
  },
  'a child’s options': {
    address: /options$/,
    read: ({ jonas }) => fetchProfileOptions(jonas.uid),
    getShown: (state, { jonas }) => getProfileOption(state, jonas.uid, 'seen'),
  },
  'the account’s options': {
    address: /options$/,
    read: fetchAccountOptions,
    getShown: (state) => state.account.options,
  },
  places: { address: /places$/, read: fetchPlaces, getShown: getPlaces },
  contacts: {
    address: /contacts$/,
    read: fetchContacts,
    getShown: (state) => state.contacts.items,
  },
  'a device’s details': {
    address: /settings$/,
    read: fetchDevices,
    // Ids are enough, since the change paired with this reading takes a whole device away. The
    // request held is the one for settings, which `fetchDevices` sends too.
    getShown: (state) => getOwnDevices(state).map(({ id }) => id),
  },
} satisfies Record<string, Reading>;

it.each<[Name, keyof typeof readings]>([
  ['a new email address', 'the account'],
  ['a new child', 'children'],
  ['a child’s new name', 'children'],
  ['a child’s new name', 'one child'],
  ['the removal of a child', 'children'],
  ['the removal of a child', 'one child'],
  ['an option of a child', 'a child’s options'],
  ['a closed hint', 'the account’s options'],
  ['a new place', 'places'],
  ['a place’s new name', 'places'],
  ['the removal of a place', 'places'],
  ['a trusted contact', 'contacts'],
  ['the removal of a trusted contact', 'contacts'],
  ['the removal of a device', 'a device’s details'],
])('%s outlives an older answer about %s', async (name, subject) => {
  const family = await openFamily();
  const { address, read, getShown }: Reading = readings[subject];
  const shown = () => getShown(family.getState(), family);
  const before = shown();
  // An answer from the cache would need no request, and then nothing would be held and the wait
  // below would not end.
  api.clearCache();
  const held = family.holdAnswer(address);
  // Started but not awaited, as it can't end before `release` is called. The hold has to be in
  // place by now, or the answer would slip through.
  const reading = family.dispatch(read(family));
  const release = await held;
  await make(name, family);
  const after = shown();
  // Guards the test itself: if the change didn't show at all, the last comparison would hold
  // without proving anything.
  expect(after).not.toEqual(before);
  release();
  await reading;
  // The older answer has been received by now and must not have brought back what was shown before
  // the change.
  expect(shown()).toEqual(after);
});

describe('what the other parent changed meanwhile stays', () => {
  it('in a child', async () => {
    const family = await openFamily();
    const { service, jonas, getState } = family;
    // Takes the child as the app knows him and alters just the birth date. Later the date can be
    // told as the other parent's edit and the name as this one's.
    const theirs = { ...toProfileBody(toFormValues(jonas)), birth_date: '2011-01-01' };
    await service.put(`v1/~/profiles/${jonas.id}`, theirs);
    // The form is open already when the app hears of it.
    await family.dispatch(fetchProfiles());
    // Still works with the `jonas` from when the family was opened, who has the old birth date.
    // Sending all of that form would undo the other parent's edit.
    await make('a child’s new name', family);
    expect(await service.get(`v1/~/profiles/${jonas.id}`)).toMatchObject({
      ...theirs,
      name: 'Jon',
    });
    expect(getProfiles(getState())).toContainEqual(
      expect.objectContaining({ name: 'Jon', birthDate: '2011-01-01' }),
    );
  });

  it('in a place', async () => {
    const family = await openFamily();
    const { service, place, getState } = family;
    // No reading follows, unlike in the test above, so the app still believes in the old radius
    // when it saves the name.
    await service.put(`v2/~/places/${place.uid}`, { ...place, radius: 177 });
    await make('a place’s new name', family);
    const both = { ...place, name: 'Ours', radius: 177 };
    expect(await service.get('v2/~/places')).toContainEqual(expect.objectContaining(both));
    // The store's place must match in full, while the service's entry above may carry further
    // fields.
    expect(getPlaces(getState())).toContainEqual(both);
  });

  it('in a place that is gone', async () => {
    const family = await openFamily();
    await family.service.remove(`v2/~/places/${family.place.uid}`);
    await make('a place’s new name', family);
    expect(family.told).not.toContain(TOAST_ICON_TICK);
    // Waits, because the place may leave the store only after the thunk has ended.
    await vi.waitFor(() => expect(getPlaces(family.getState())).not.toContainEqual(family.place));
  });
});

describe.each([
  { outcome: 'a success', answer: (give: () => Promise<Response>) => give() },
  { outcome: 'a failure', answer: async () => json({}, 500) },
])('$outcome', ({ answer }) => {
  it.each(Object.keys(changes) as Name[])(
    'of %s is not told to whoever signs in next',
    async (name) => {
      const family = await openFamily();
      // Only a running pause can be ended, so one is started first, while changes are still
      // answered.
      if (name === 'the end of a family pause') await make('a family pause', family);
      family.told.length = 0;
      // The executor of a promise runs at once, so the next line has already put the real function
      // here before anyone can call it.
      let release = () => {};
      const released = new Promise<void>((resolve) => (release = resolve));
      // Every change waits here, before it is passed on, so the save is still open when the parent
      // signs out.
      family.answerChanges(async (give) => {
        await released;
        return answer(give);
      });
      const saving = make(name, family);
      // The request must be under way before the session ends. Otherwise the test could pass for a
      // change that hadn't begun.
      await vi.waitFor(() => expect(family.changes).not.toEqual([]));
      // The next session gets the same children, devices and places, only without the account. A
      // late result then can't go unnoticed merely because its data is missing; it has to be
      // recognised as belonging to a session that has ended.
      const { account: _account, ...ofNextFamily } = family.getState();
      family.dispatch(clearSessionState());
      family.dispatch(clearState(ofNextFamily));
      release();
      await saving;
      // A flow is not waited for.
      await new Promise((resolve) => setTimeout(resolve, 20));
      // Neither a success nor a failure may be told, by toast or by alert, as whoever sees it now
      // didn't make the change.
      expect(family.told).toEqual([]);
      expect(family.alert).not.toHaveBeenCalled();
    },
  );
});

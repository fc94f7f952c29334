/*
 * Checks how a child's values travel between the service, the form and the request body, and what
 * saving a child does to the drawer and to tracking. The first group calls the conversions
 * directly; the second runs saveChild against a test store with prepared answers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { sendEvent } from '~/observers/productAnalytics';
import { createTestStore } from '~/state/core/testStore';
import { getCurrentDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { saveChild } from './profileFormThunks';
import { createProfileFormValues, toFormValues, toProfileBody } from './profileFormValues';

// Replaces the sending module, so nothing goes out and the tests can read what would have been
// sent.
vi.mock('~/observers/productAnalytics', () => ({ sendEvent: vi.fn(), sendPage: vi.fn() }));

const PROFILES = 'v1/accounts/7/profiles/';
const ANNA = {
  id: 12,
  name: 'Anna',
  gender: 'FEMALE',
  birth_date: '2014-01-01',
  picture_url: '/girl.svg',
};

describe('the values of the form', () => {
  // A date with its day survives the round trip, although the form asks only for a year.
  // 1970-01-01 counts as no birthday: it shows as "-" and goes back as null, just like a missing
  // date.
  it.each([
    [{ birth_date: '2014-05-03' }, '2014-05-03', '2014-05-03'],
    [{ birth_date: '1970-01-01' }, '-', null],
    [{ birth_date: null }, '-', null],
  ])('take %o and give it back', (payload, birthDate, birth_date) => {
    const values = toFormValues(ProfileRecord.fromPayload({ ...ANNA, ...payload }));
    expect(values.birthDate).toBe(birthDate);
    expect(toProfileBody(values)).toEqual({ ...ANNA, birth_date });
  });

  // The expected body has no id, unlike that of a known child, and the spaces around the name are
  // gone.
  it('of a new child are complete but for the name', () => {
    expect(toProfileBody(createProfileFormValues({ name: ' Mia ' }))).toEqual({
      name: 'Mia',
      gender: 'MALE',
      birth_date: null,
      picture_url: null,
    });
  });
});

describe('saving a child', () => {
  beforeEach(() => {
    // Clears the calls of the case before, so lastCall belongs to the current one.
    vi.mocked(sendEvent).mockReset();
    vi.stubGlobal('location', new URL('https://app.example/'));
    // Reads the location stubbed on the line before, so the order of the two matters.
    vi.stubGlobal('window', { location });
  });

  // A failure must keep the drawer open, so that the parent's input isn't lost. saveChild catches
  // the error itself, hence the await resolves in both cases.
  it.each([
    [200, true, undefined],
    [500, false, 'EditProfile'],
  ])('answered with %i tells what was changed', async (status, attempt_successful, drawer) => {
    const { store } = createTestStore({
      [`GET ${PROFILES}`]: [ANNA],
      [`GET ${PROFILES}12`]: ANNA,
      [`PUT ${PROFILES}12`]: () => json({ ...ANNA, name: 'Ana' }, status),
    });
    await store.dispatch(fetchProfiles());
    store.dispatch(openDrawer({ drawer: 'EditProfile' }));
    const anna = ProfileRecord.fromPayload(ANNA);
    await store.dispatch(saveChild(anna, { ...toFormValues(anna), name: 'Ana' }));

    expect(getCurrentDrawer(store.getState())?.drawer).toBe(drawer);
    expect(vi.mocked(sendEvent).mock.lastCall).toEqual([
      'Profile Update Attempt',
      expect.objectContaining({
        attempt_successful,
        name_was_updated: true,
        gender_was_updated: false,
        birth_date_was_updated: false,
        avatar_was_updated: false,
      }),
    ]);
  });
});

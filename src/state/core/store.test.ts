import type { Middleware } from '@reduxjs/toolkit';
import { describe, expect, it } from 'vitest';
import {
  deleteProfileRecord,
  resetProfileStatusRecords,
  resetTopbarCampaignRecords,
  updateProfileRecord,
} from '~/state/core/records/recordStore';
import { PlaceRecord } from '~/state/places/placeRecord';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { requestNowCard } from '~/state/now/card/nowCardSlice';
import { setItem } from '~/state/session/storage/persistedKeysSlice';
import { createAppStore } from './createAppStore';
import { clearState } from './clearState';
import { addSlices, createGrowingStore } from './growingStore';
import { restReducers } from './restReducers';

const ana = ProfileRecord.create({ id: 42, uid: 'u42', name: 'Ana' });
const leo = ProfileRecord.create({ id: 43, uid: 'u43', name: 'Leo' });

function receive(records: object) {
  return { type: 'RECEIVE_ANYTHING', payload: { records } };
}

describe('the record store', () => {
  it('merges the records of any action by kind and id', () => {
    const { dispatch, getState } = createAppStore();
    dispatch(receive({ profiles: { 42: ana, 43: leo } }));
    const home = PlaceRecord.create({ uid: 'home' });
    dispatch(receive({ profiles: { 43: { ...leo, name: 'Leon' } }, places: { home }, events: [] }));
    expect(getState().records.profiles).toEqual({ 42: ana, 43: { ...leo, name: 'Leon' } });
    expect(getState().records.places).toEqual({ home });
  });

  it('keeps an equal record, and everything around it, the same', () => {
    const { dispatch, getState } = createAppStore();
    dispatch(receive({ profiles: { 42: ana } }));
    const before = getState().records;
    dispatch(receive({ profiles: { 42: { ...ana, deviceIds: [] } } }));
    expect(getState().records).toBe(before);
  });

  it('updates, deletes and resets by id, whether number or text', () => {
    const { dispatch, getState } = createAppStore();
    dispatch(updateProfileRecord(ana));
    dispatch(updateProfileRecord(leo, '43'));
    dispatch(deleteProfileRecord(42));
    dispatch(deleteProfileRecord(99));
    expect(getState().records.profiles).toEqual({ 43: leo });
    dispatch(receive({ profileStatus: { 43: {} } }));
    dispatch(resetProfileStatusRecords());
    dispatch(resetTopbarCampaignRecords());
    expect(getState().records.profileStatus).toEqual({});
  });

  it('has nothing under an id that only every object knows', () => {
    const { dispatch, getState } = createAppStore();
    const read = () => ['__proto__', 'constructor'].map((id) => getState().records.profiles[id]);
    expect(read()).toEqual([undefined, undefined]);
    dispatch(updateProfileRecord(ana));
    dispatch(updateProfileRecord(leo));
    dispatch(deleteProfileRecord(43));
    expect(read()).toEqual([undefined, undefined]);
  });

  it('takes one record under a new table as its fields', () => {
    const { dispatch, getState } = createAppStore();
    dispatch(receive({ studentPause: { enabled: true, active: false } }));
    dispatch(receive({ studentPause: { active: true } }));
    expect(getState().records.studentPause).toEqual({ enabled: true, active: true });
  });
});

it('starts anew on a clear, but for what the new state brings', () => {
  const { dispatch, getState } = createAppStore();
  const atStart = getState();
  dispatch(updateProfileRecord(ana));
  dispatch(setItem('accessToken', 'secret'));
  dispatch(setItem('state', 'pending'));
  dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [42] } });
  const { routing, persistentStorage } = getState();
  dispatch(clearState({ routing, persistentStorage }));

  const { persistentStorage: kept, routing: keptRouting, times: _times, ...rest } = getState();
  const { persistentStorage: _storage, routing: _routing, times: _start, ...restAtStart } = atStart;
  expect(rest).toEqual(restAtStart);
  expect(keptRouting).toBe(routing);
  expect(Object.entries(kept).filter(([, value]) => value)).toEqual([['state', 'pending']]);
});

it('slices that join late stand as if they had been there, and the others as they were', () => {
  const { id } = leo;
  const actions = [
    updateProfileRecord(ana),
    requestNowCard({ profileId: 42 }),
    clearState({}),
    updateProfileRecord(leo),
    requestNowCard({ profileId: id }),
  ];
  const whole = createAppStore();
  let known: unknown;
  const flows: Middleware = (store) => (next) => (action) => {
    next(action);
    known = store.getState();
  };
  const growing = createGrowingStore({ middleware: [flows] });
  for (const action of actions) {
    whole.dispatch(action);
    growing.dispatch(action);
  }
  const { records } = growing.getState();
  addSlices(growing, restReducers, actions);
  expect(growing.getState().records).toBe(records);
  expect(growing.getState().unifiedNowCard).toEqual(whole.getState().unifiedNowCard);
  expect(growing.getState().unifiedNowCard.profileId).toBe('43');
  expect(known).toBe(growing.getState());
});

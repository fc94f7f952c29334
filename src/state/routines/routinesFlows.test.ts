import { beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import {
  closeDrawer,
  getCurrentDrawer,
  openDrawer,
  setDrawerSharedState,
} from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { closeRoutineEditor, openRoutineEditor } from '~/state/routines/editor/editorThunks';
import { updateRoutineFromEditor } from '~/state/routines/saving/editRoutineThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { fetchRoutineWithSchedules } from './activeRoutineThunks';
import { routinesFlows } from './routinesFlows';
import { getEnabledRoutinesList, getRoutinesProfileUid } from './routinesSelectors';
import { fetchRoutines } from './routinesThunks';

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

/** A Monday at 14:00, two hours before the children's homework, on the page of Mila. */
async function openMilasPage() {
  const { store } = await createSandboxStore({
    now: '2026-05-04T12:00:00Z',
    flows: routinesFlows,
  });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const find = (name: string) => {
    const child = getProfiles(getState()).find((profile) => profile.name === name);
    if (!child) throw new Error(`Nobody is called ${name}`);
    return { profileUid: child.uid, profileId: String(child.id) };
  };
  const [mila, jonas] = [find('Mila'), find('Jonas')];
  const pathname = `/profiles/${mila.profileId}`;
  dispatch(routerLocationChanged({ pathname, query: {}, key: 'a' } as never));
  return { dispatch, getState, mila, jonas };
}

it('who edited a routine from the schedule comes back to it, if anything is next', async () => {
  const { dispatch, getState, jonas } = await openMilasPage();
  const { profileUid, profileId } = jonas;
  await dispatch(fetchRoutines({ profileUid }));
  const routineUid = getEnabledRoutinesList(getState())[0]?.uid ?? '';

  const editFromSchedule = async () => {
    dispatch(openDrawer({ drawer: 'ProfileRoutinesSchedule', params: { profileId } }));
    dispatch(setDrawerSharedState({ cameFromScheduleDrawer: true, profileId }));
    dispatch(openDrawer({ drawer: 'ProfileRoutineEdit', params: { profileId, routineUid } }));
    await dispatch(openRoutineEditor({ profileUid, routineUid }));
  };
  await editFromSchedule();
  dispatch(closeRoutineEditor());
  await vi.waitFor(() =>
    expect(getState().drawer).toMatchObject({
      history: [{ drawer: 'ProfileRoutinesSchedule', params: { profileId } }],
      shared: null,
    }),
  );

  dispatch(closeDrawer());
  await editFromSchedule();
  await dispatch(updateRoutineFromEditor({ profileUid, routineUid }, { paused: true }));
  dispatch(closeRoutineEditor());
  await vi.waitFor(() => expect(getCurrentDrawer(getState())).toBeUndefined());
});

it('a drawer of another child keeps its routines until it closes; then the page has its own', async () => {
  const { dispatch, getState, mila, jonas } = await openMilasPage();
  const { profileUid, profileId } = jonas;
  await dispatch(fetchRoutines({ profileUid: mila.profileUid }));
  const milas = getEnabledRoutinesList(getState())[0]?.uid ?? '';

  dispatch(openDrawer({ drawer: 'ProfileRoutinesSchedule', params: { profileId } }));
  await dispatch(fetchRoutines({ profileUid }));
  // As the now card of the page does from time to time.
  await dispatch(fetchRoutineWithSchedules(mila.profileUid, milas));
  expect(getRoutinesProfileUid(getState())).toBe(profileUid);

  dispatch(closeDrawer());
  await vi.waitFor(() => expect(getRoutinesProfileUid(getState())).toBe(mila.profileUid));
  await vi.waitFor(() => expect(getEnabledRoutinesList(getState())[0]?.uid).toBe(milas));
});

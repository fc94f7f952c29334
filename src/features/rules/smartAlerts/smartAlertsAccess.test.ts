/*
 * Runs redirectSocialMonitoringRules against a sandbox store and looks at where it sends the
 * parent. openSmartAlerts sets the features, loads what the thunk reads, puts the location on the
 * child's page and returns the means to enter it or go elsewhere. The tests then compare the
 * collected route targets.
 */
import { filter, ignoreElements, tap } from 'rxjs';
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { fetchAccount } from '~/state/account/accountThunks';
import { fetchFeatures } from '~/state/account/features/featuresThunks';
import type { Flow } from '~/state/core/flow';
import {
  pushRoute,
  replaceRoute,
  type RouterLocation,
  routerLocationChanged,
} from '~/state/navigation/history';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { redirectSocialMonitoringRules } from './smartAlertsAccessThunks';

async function openSmartAlerts(status: 'available' | 'not_available') {
  const targets: unknown[] = [];
  // Records the payloads of route changes in order. ignoreElements keeps the flow from sending the
  // same actions into the store again.
  const keepTargets: Flow = (action$) =>
    action$.pipe(
      filter((action) => pushRoute.match(action) || replaceRoute.match(action)),
      tap(({ payload }) => targets.push(payload)),
      ignoreElements(),
    );
  const { store, service } = await createSandboxStore({ flows: [keepTargets] });
  const codes = ['threat_alerts_search', 'social_monitoring', 'voice_monitoring_gaming'];
  await service.post('sandbox/features', Object.fromEntries(codes.map((code) => [code, status])));
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  store.dispatch(await fetchFeatures(api));
  const { id = 0, uid = '' } = getProfiles(store.getState())[0] ?? {};
  // The disclaimer is skipped while the child's options are not loaded, so they must be there
  // before the first entry.
  await store.dispatch(fetchProfileOptions(uid));
  const page = `/profiles/${id}/rules/socialMonitoringRules`;
  const goTo = (pathname: string) => {
    const location = { pathname, key: pathname, action: 'PUSH', query: {} };
    store.dispatch(routerLocationChanged(location as RouterLocation));
  };
  // The thunk does nothing unless the location is this very page, so this has to come before
  // enter.
  goTo(page);
  const enter = () => store.dispatch(redirectSocialMonitoringRules(String(id)));
  return { enter, goTo, targets, page };
}

it('tells once for each child that a machine reads along', async () => {
  const { enter, targets, page } = await openSmartAlerts('available');
  await enter();
  await enter();
  // One target after two entries: the first call stores the child's uid before it opens the
  // disclaimer.
  expect(targets).toEqual([`${page}/modal/SmartAlertsAiDisclaimer`]);
});

it('leads home where there are no smart alerts', async () => {
  const { enter, targets } = await openSmartAlerts('not_available');
  await enter();
  expect(targets).toEqual(['/']);
});

it('calls nobody back who has gone on before that was known', async () => {
  const { enter, goTo, targets } = await openSmartAlerts('not_available');
  // Moves away before the thunk runs, so its location check ends it before it could lead home.
  goTo('/profiles');
  await enter();
  expect(targets).toEqual([]);
});

/*
 * Runs the web filter thunks against a sandbox store and checks the rules it holds after a save,
 * then checks the messages of checkWebsite. The three store tests start with openChild, which
 * loads one child's rules and hands back readers of the current state together with a save helper.
 * They expect results right after save, so that helper has to wait until the change is through.
 * The table test needs no store and passes a handmade record of domains.
 */
import { expect, it } from 'vitest';
import { api } from '~/api/client';
import { WEBFILTER_ALERT, WEBFILTER_ALLOW, WEBFILTER_BLOCK } from '~/config/codes/rules';
import { fetchAccount } from '~/state/account/accountThunks';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { getWebRules } from '~/state/rules/web/webRuleSelectors';
import { createSandboxStore } from '~sandbox/service/testing';
import { checkWebsite } from './checkWebsite';
import {
  changeAllWebCategories,
  changeWebCategories,
  removeWebsite,
  restoreDefaultWebCategories,
} from './webFilterThunks';

const { gambling, chat, news, drugs } = WEB_CATEGORY_IDS;

async function openChild(name: string) {
  const { store } = await createSandboxStore();
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  // The id and devices come from the loaded profiles, so fetchProfiles has to finish first. A name
  // that is not found does not throw at this point: the id falls back to 0 and the devices to an
  // empty list.
  const { id = 0, deviceIds = [] } =
    getProfiles(store.getState()).find((profile) => profile.name === name) ?? {};
  await store.dispatch(fetchProfileRules(id, deviceIds));
  const getWeb = () => getWebRules(store.getState(), id);
  return {
    id,
    getWeb,
    // Gives undefined both when the rules are not loaded and when the category has no action of
    // its own.
    getAction: (wanted: number) =>
      getWeb()?.categories.find(({ category }) => category === wanted)?.action,
    save: async (change: Parameters<typeof store.dispatch>[0]) => {
      // The change is started but not awaited until the save queue has been committed; awaiting it
      // first would hold back the commit it may be waiting for.
      const saving = store.dispatch(change);
      await commitWaitingChanges();
      await saving;
    },
  };
}

it('changes all categories but those that the school keeps blocked', async () => {
  const { id, getAction, save } = await openChild('Charlotte-Sophie');
  await save(changeAllWebCategories(id, WEBFILTER_ALLOW));
  expect([gambling, chat, news].map(getAction)).toEqual([
    WEBFILTER_BLOCK,
    WEBFILTER_ALLOW,
    WEBFILTER_ALLOW,
  ]);
  // Naming gambling alone must not get round the school either: it is blocked before and stays so,
  // although alert is asked for.
  await save(changeWebCategories(id, [gambling], WEBFILTER_ALERT));
  expect(getAction(gambling)).toBe(WEBFILTER_BLOCK);
});

it('restores the recommended rules, and no category keeps another one', async () => {
  const { id, getAction, save } = await openChild('Jonas');
  // Alert everywhere first, so that a category which the restore forgets would show up as alert
  // and not as undefined, which is expected for news.
  await save(changeAllWebCategories(id, WEBFILTER_ALERT));
  await save(restoreDefaultWebCategories(id));
  expect([gambling, drugs, news].map(getAction)).toEqual([
    WEBFILTER_BLOCK,
    WEBFILTER_BLOCK,
    undefined,
  ]);
  await save(changeWebCategories(id, [news], WEBFILTER_BLOCK));
  expect(getAction(news)).toBe(WEBFILTER_BLOCK);
});

it('removes a website and leaves what another parent has added meanwhile', async () => {
  const { id, getWeb, save } = await openChild('Jonas');
  const [host = ''] = Object.keys(getWeb()?.domains ?? {});
  const address = { profileId: id, fetchAppRules: true };
  // Read and written through the API, past the store, so the store does not know of the added
  // website when the removal starts.
  const rules = await api.profileRules.get(address);
  const domains = { ...rules.web.domains, 'added.example': 1 };
  await api.profileRules.put(address, { ...rules, web: { ...rules.web, domains } });

  await save(removeWebsite(id, host));
  expect(getWeb()?.domains).toMatchObject({ 'added.example': WEBFILTER_BLOCK });
  // The host is wrapped in an array because a plain string with dots would be read as a path of
  // nested properties.
  expect(getWeb()?.domains).not.toHaveProperty([host]);
});

it.each([
  ['  ', 'Field required'],
  ['example', 'You must add a valid website name'],
  ['https://WWW.Known.example/path', 'Website is already in list'],
  ['bücher.example', 'Website is already in list'],
  ['shop.known.example', undefined],
  ['unknown-rule.example', undefined],
])('says of "%s": %s', (typed, message) => {
  const domains = {
    'www.known.example': WEBFILTER_ALLOW,
    'xn--bcher-kva.example': WEBFILTER_BLOCK,
    'unknown-rule.example': undefined,
  } as const;
  // Scheme, path and case do not count, and "bücher.example" equals its "xn--" form. A subdomain
  // is a website of its own, and a listed domain whose action is undefined does not count as
  // listed.
  expect(checkWebsite(typed, domains)).toBe(message);
});

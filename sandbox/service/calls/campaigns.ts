import type { CampaignPayload, ExperimentPayload } from '~/api/payloads/account';
import type { CountedItemsPayload } from '~/api/payloads/lists';
import { json, noContent } from '../http';
import { route, type Route } from '../routes';
import { authorized } from './authorized';

const NO_CAMPAIGNS: CountedItemsPayload<CampaignPayload> = { total_count: 0, items_list: [] };
const NO_EXPERIMENTS: readonly ExperimentPayload[] = [];

/** What the makers want of the parents. Of the demo family they want nothing. */
export const campaignRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/notifications',
    authorized(() => json(NO_CAMPAIGNS)),
  ),
  route(
    'GET v1/analytics/surveys',
    authorized(() => json(NO_EXPERIMENTS)),
  ),
  route(
    'GET v2/accounts/:accountUid/last-attribution',
    authorized(() => json({ last_source: null })),
  ),
  route(
    'POST v2/accounts/:accountUid/download_link/send_download_link',
    authorized(() => noContent()),
  ),
];

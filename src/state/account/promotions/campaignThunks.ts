/*
 * Fetches the campaigns for the top bar and swaps them in for the earlier ones, or records that
 * the fetch failed.
 */
import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { resetTopbarCampaignRecords } from '~/state/core/records/recordStore';
import type { AppThunk } from '~/state/core/rootState';
import { TopbarCampaign } from './campaignRecord';
import { receiveTopbarCampaigns, topbarCampaignsError } from './campaignsSlice';

/** A bar that shows stays until the answer is there, so that the page below it rests. */
export function fetchTopbarCampaigns(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      const answer = await api.seasonalCampaignTopBar.withCache(CACHE_TTL_3S).get();
      // A count of zero gives an empty map, which leaves no campaign active.
      const campaigns = answer.total_count > 0 ? answer.items_list : [];
      const topbarCampaigns = Object.fromEntries(
        campaigns.map((campaign) => [campaign.key, TopbarCampaign.fromPayload(campaign)]),
      );
      // Comes before the new records, so that campaigns missing from this answer don't linger
      // beside them.
      dispatch(resetTopbarCampaignRecords());
      dispatch(receiveTopbarCampaigns({ records: { topbarCampaigns } }));
    } catch {
      dispatch(topbarCampaignsError());
    }
  };
}

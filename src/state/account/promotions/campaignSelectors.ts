import type { RootState } from '~/state/core/rootState';
import type { TopbarCampaignAction } from './campaignRecord';

/** What the bar of the service shows, while there is one. */
export function getTopbarCampaignAction(state: RootState): TopbarCampaignAction | null {
  const { activeTopbarCampaignKey: key } = state.topbarCampaigns;
  return (key !== null && state.records.topbarCampaigns[key]?.action) || null;
}

/** Before that, nobody knows whether the service wants the place for itself. */
export function hasAskedForTopbarCampaigns(state: RootState): boolean {
  return state.topbarCampaigns.topbarCampaignStatus.read !== 'idle';
}

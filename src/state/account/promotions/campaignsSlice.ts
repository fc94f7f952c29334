/*
 * Keeps which top bar campaign is active and whether the service has answered, replacing both with
 * each answer or error.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';

export interface TopbarCampaignsState {
  /**
   * The first key of the received records, or null for none. Object.keys lists whole-number keys
   * first and in ascending order, so campaigns 12 and 7 make '7' the active one.
   */
  readonly activeTopbarCampaignKey: string | null;
  /**
   * There is no loading state: a repeated fetch leaves the last result in place until it ends.
   */
  readonly topbarCampaignStatus: { readonly read: 'idle' | 'success' | 'error' };
}

export const receiveTopbarCampaigns = createAction<{
  records: Pick<ReceivedRecords, 'topbarCampaigns'>;
}>('TOPBAR_CAMPAIGN_RECEIVE');
export const topbarCampaignsError = createAction('TOPBAR_CAMPAIGN_ERROR');

const defaultState: TopbarCampaignsState = {
  activeTopbarCampaignKey: null,
  topbarCampaignStatus: { read: 'idle' },
};

export const topbarCampaignsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(receiveTopbarCampaigns, (_state, { payload: { records } }) => ({
      activeTopbarCampaignKey: Object.keys(records.topbarCampaigns ?? {})[0] ?? null,
      topbarCampaignStatus: { read: 'success' },
    }))
    .addCase(topbarCampaignsError, () => ({
      activeTopbarCampaignKey: null,
      topbarCampaignStatus: { read: 'error' },
    }));
});

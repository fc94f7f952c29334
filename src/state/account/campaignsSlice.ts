/*
 * Holds the state of the top bar campaigns at its defaults: the reducer registers no cases, so no
 * action changes the key or the read status.
 */
import { createReducer } from '~/state/core/createReducer';

export interface TopbarCampaignsState {
  readonly activeTopbarCampaignKey: string | null;
  readonly topbarCampaignStatus: { readonly read: 'idle' | 'loading' | 'success' | 'error' };
}

const defaultState: TopbarCampaignsState = {
  activeTopbarCampaignKey: null,
  topbarCampaignStatus: { read: 'idle' },
};

export const topbarCampaignsReducer = createReducer(defaultState, () => undefined);

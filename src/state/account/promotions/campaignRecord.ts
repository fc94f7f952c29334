import { createRecord } from '~/state/core/records/createRecord';

export interface TopbarCampaignAction {
  readonly bgColor: string | null;
  readonly highlightColor: string | null;
  readonly textColor: string | null;
  readonly link: string | null;
  readonly template: string | null;
  readonly title: string | null;
  readonly description: string | null;
  readonly icon: string | null;
}

/** A bar at the top of the page that the service asks to show. */
export interface TopbarCampaign {
  readonly type: string;
  readonly key: string | number | null;
  readonly order: unknown;
  readonly start: unknown;
  readonly end: unknown;
  readonly visits: unknown;
  readonly campaign: unknown;
  /** What the bar shows and opens; without it there is no bar. */
  readonly action: TopbarCampaignAction | null;
}

export const TopbarCampaign = createRecord<TopbarCampaign>({
  defaultFields: {
    type: 'TOPBAR',
    key: null,
    order: null,
    start: null,
    end: null,
    visits: null,
    campaign: null,
    action: null,
  },
});

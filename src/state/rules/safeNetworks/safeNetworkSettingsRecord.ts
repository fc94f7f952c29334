import { createRecord } from '~/state/core/records/createRecord';

/** Whether a child's protection rests on networks that protect by themselves. */
export interface SafeNetworkSettingsRecord {
  readonly isEligibleForOptInCampaign: boolean;
  readonly isCampaignDismissed: boolean;
  readonly disableProtectionInSafeNetwork: boolean;
}

export const SafeNetworkSettingsRecord = createRecord<SafeNetworkSettingsRecord>({
  defaultFields: {
    isEligibleForOptInCampaign: false,
    isCampaignDismissed: false,
    disableProtectionInSafeNetwork: false,
  },
});

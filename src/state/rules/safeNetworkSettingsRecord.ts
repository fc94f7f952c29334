export interface SafeNetworkSettingsRecord {
  readonly isEligibleForOptInCampaign: boolean;
  readonly isCampaignDismissed: boolean;
  readonly disableProtectionInSafeNetwork: boolean;
}

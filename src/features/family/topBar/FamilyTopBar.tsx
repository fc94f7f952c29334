import { useSelector } from 'react-redux';
import { getTopbarCampaignAction } from '~/state/account/promotions/campaignSelectors';
import { CampaignTopBar } from './CampaignTopBar';
import { ReferralTopBar } from './ReferralTopBar';

/** What the service has to say goes before the offer to invite a friend. */
export function FamilyTopBar() {
  const campaign = useSelector(getTopbarCampaignAction);
  return campaign ? <CampaignTopBar campaign={campaign} /> : <ReferralTopBar />;
}

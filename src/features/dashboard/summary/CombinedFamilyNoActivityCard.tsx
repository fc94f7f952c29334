/*
 * Fills the place of the activity summaries with a picture and a text that they will appear once
 * the child starts using the device. It reads nothing but the child's name and starts no loading.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import waitingPicture from './illustrations/waiting-for-activity.svg';

interface NoActivityProps {
  readonly profileId: number;
}

/** For a child whose devices at home have told nothing yet, while the school may tell more. */
export function CombinedFamilyNoActivityCard({ profileId }: NoActivityProps) {
  // Read through the selector, so the text follows when the profile is renamed or arrives later.
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  return (
    <EmptyScreen
      testId="combined-family-no-activity"
      illustration={waitingPicture}
      title={translate('No activity yet')}
      text={translate(
        "We'll show activity summaries here when {{profileName}} starts using their device.",
        { profileName: name },
      )}
    />
  );
}

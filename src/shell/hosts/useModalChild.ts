import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import type { RouteParams } from '~/state/navigation/routingSlice';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { useLeaveEmptyModal } from './useLeaveEmptyModal';

/**
 * The child whom a modal is about. A link may open it where there is none, or none that `isMeant`:
 * that leads back to the page.
 */
export function useModalChild(
  { profileId }: RouteParams,
  isMeant: (profile: ProfileRecord) => boolean = () => true,
): ProfileRecord | undefined {
  const found = useSelector((state: RootState) => getProfileById(state, profileId));
  const profile = found && isMeant(found) ? found : undefined;
  useLeaveEmptyModal(!profile);
  return profile;
}

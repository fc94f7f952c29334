import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { getCurrentProfileId, getProfileById } from '~/state/profiles/profileSelectors';
import type { PageProps } from './routeTypes';

/**
 * The child whose page is open, or nothing when the family has no such child. The address is there
 * before the router has prepared its page: nobody looks at the last child.
 */
export function useAddressedProfileId(params: PageProps['params']): number | undefined {
  return useSelector((state: RootState) => {
    const currentId = getCurrentProfileId(state) ?? params['profileId'] ?? '';
    return getProfileById(state, currentId)?.id;
  });
}

import { useCallback } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { kitClassNames } from '~/kit/base/classNames';
import { ListV2 } from '~/kit/lists/ListV2';
import { getPanelAttributes } from '~/kit/steps/TabPanel';
import { trackMyFamilyListChild } from '~/observers/helpers/menus';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigateToProfile, openProtectADevice } from '~/state/navigation/openers/profiles';
import type { FamilyProfileAction } from './familyProfileInfo';
import { FamilyProfileRow } from './FamilyProfileRow';
import { getFamilyProfileIds } from './familyProfileStatus';
import './FamilyProfilesList.css';

/** So many fit above the tabs that lie over the list. */
const FREE_ROWS = 3;

interface FamilyProfilesListProps {
  readonly isVisible: boolean;
}

export function FamilyProfilesList({ isVisible }: FamilyProfilesListProps) {
  const dispatch = useAppDispatch();
  const profileIds = useSelector(getFamilyProfileIds, shallowEqual);
  const openProfile = useCallback(
    (profileId: number, action: FamilyProfileAction) => {
      trackMyFamilyListChild({ profileId });
      dispatch(
        action === 'navigate_to_dashboard'
          ? navigateToProfile({ profileId })
          : openProtectADevice(),
      );
    },
    [dispatch],
  );

  return (
    <div
      {...getPanelAttributes('list-view')}
      className={kitClassNames(
        'par-my-family-profiles-list',
        profileIds.length > FREE_ROWS && 'par-my-family-profiles-list--long',
        !isVisible && 'par-my-family-profiles-list--hidden',
      )}
    >
      <ListV2>
        {profileIds.map((profileId) => (
          <FamilyProfileRow key={profileId} profileId={profileId} onClick={openProfile} />
        ))}
      </ListV2>
    </div>
  );
}

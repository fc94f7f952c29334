import { useSelector } from 'react-redux';
import { ProfileInfoHeader } from '~/kit/chrome/ProfileInfoHeader';
import { IconType } from '~/kit/icons/iconType';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { ScreenSize, type ResolvedScreenSize } from '~/shell/screen/screenSize';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { getProfileStatusLabel, PROFILE_STATUS } from '~/state/profiles/profileRecord';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';

interface CurrentProfileInfoHeaderProps {
  readonly screenSize: ResolvedScreenSize;
  readonly editable?: boolean;
}

/** Says whose page this is. */
export function CurrentProfileInfoHeader({ screenSize, editable }: CurrentProfileInfoHeaderProps) {
  const dispatch = useAppDispatch();
  const profile = useSelector(getCurrentProfile);
  const isHeaderEditable = useSelector((state: RootState) => state.layout.isProfileHeaderEditable);
  if (!profile) return null;

  const { id, name, status, isCorvadelstudentLinked } = profile;
  const hasDevice = status !== PROFILE_STATUS.PROFILE_STATUS_NO_DEVICE;
  const isDesktop = screenSize === ScreenSize.Desktop;

  function edit(): void {
    trackEvent(EventNames.ClickedProfileEdit);
    dispatch(openDrawer({ drawer: 'EditProfile', params: { profileId: String(id) } }));
  }

  return (
    <ProfileInfoHeader
      name={name}
      status={status}
      // The school looks after a child without a device of the family.
      statusMessage={(hasDevice || !isCorvadelstudentLinked) && getProfileStatusLabel(status)}
      size={isDesktop ? 'regular' : 'small'}
      avatar={<ProfileAvatar profile={profile} icon={IconType.pencil} onClick={edit} />}
      onEdit={(editable ?? isHeaderEditable) ? edit : undefined}
      className={isDesktop ? 'par-current-profile--desktop' : undefined}
    />
  );
}

/*
 * Shows a confirmation that names the child and, once confirmed, changes the access to
 * YouTube.com. Its input comes from the modal's params: the profile id and toggleOn, both strings.
 * setYoutubeWebBlocked opens it with toggleOn set to "false" when the website is to be allowed.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { setYoutubeWebAccess } from './youtubeThunks';

/** Asks before a child may watch YouTube in any browser. */
export function YoutubeAgreementWebBlockModal({
  params: { profileId = '', toggleOn },
}: HostedModalProps) {
  const dispatch = useAppDispatch();
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  // Leaves the dialog first and does not wait for the save. The comparison turns the string into
  // the isBlocked argument: "false" gives false, which allows the website, and so does a missing
  // value; just the exact "true" would block.
  const confirm = () => {
    dispatch(goBack());
    dispatch(setYoutubeWebAccess(profileId, toggleOn === 'true'));
  };
  return (
    <ConfirmModal
      title={translate('Allow access to YouTube.com')}
      icon={
        <Icon
          type={IconType.youtube}
          family={IconFamily.brands}
          size={IconSize.x3}
          color={IconColor.error}
        />
      }
      confirm={{ label: translate('Confirm'), onClick: confirm }}
    >
      <p>
        {translate("Allow access to YouTube.com from all of {1}{{profileName}}{/1}'s devices?", {
          profileName: name,
          1: renderStrong,
        })}
      </p>
    </ConfirmModal>
  );
}

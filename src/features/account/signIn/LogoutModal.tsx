import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { isBrowser } from '~/platform/platformId';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { logout } from '~/state/session/logoutThunks';

/** In a browser the menu logs out at once, so there the address of the modal leads home. */
export function load(): AppThunk {
  return (dispatch) => {
    if (isBrowser()) dispatch(navigate()({ type: 'inner:replace', src: '/' }));
  };
}

export function LogoutModal() {
  const dispatch = useAppDispatch();
  return (
    <ConfirmModal
      title={translate('Are you sure you want to log out?')}
      icon={IconType.questionCircle}
      confirm={{ label: translate('Log out'), onClick: () => void dispatch(logout()) }}
    />
  );
}

import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { isBrowser } from '~/platform/platformId';
import { InfoModal } from '~/shell/widgets/InfoModal';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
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
    <InfoModal
      title={translate('Are you sure you want to log out?')}
      icon={IconType.questionCircle}
      buttons={[
        <Button key="logout" size={ButtonSize.medium} block onClick={() => void dispatch(logout())}>
          {translate('Log out')}
        </Button>,
        <Button
          key="cancel"
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          block
          onClick={() => dispatch(goBack())}
        >
          {translate('Cancel')}
        </Button>,
      ]}
    />
  );
}

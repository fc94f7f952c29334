/*
 * Offers three modals about school safe networks, which differ mainly in where their buttons lead.
 * Two of them share SafeNetworkInfo and its texts; the third has its own text, naming the child,
 * and its own way out. The two that offer more than "OK" build their pair of buttons with okAnd.
 * Navigation goes through dispatched thunks.
 */
import type { ReactElement } from 'react';
import { useSelector } from 'react-redux';
import { ACCOUNT_SETTINGS_PATH } from '~/config/screens/paths';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { getSafeNetworkTexts } from '~/shell/school/safeNetworkTexts';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { openExternal } from '~/state/navigation/openers/outside';
import { navigateToProfile } from '~/state/navigation/openers/profiles';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** "OK", and below it a way to more. */
function okAnd(onOk: () => void, label: string, onMore: () => void): readonly ReactElement[] {
  // The elements are passed as an array, so each needs a key. The label arrives already
  // translated, unlike "OK".
  return [
    <Button key="ok" size={ButtonSize.medium} block onClick={onOk}>
      {translate('OK')}
    </Button>,
    <Button
      key="more"
      buttonType={ButtonType.plain}
      size={ButtonSize.medium}
      block
      onClick={onMore}
    >
      {label}
    </Button>,
  ];
}

function SafeNetworkInfo({ buttons }: { readonly buttons?: readonly ReactElement[] }) {
  // Without buttons the prop is left out altogether instead of being passed as undefined, and
  // InfoModal gets just the "OK" text to work with.
  const { title, text, notice } = getSafeNetworkTexts();
  return (
    <InfoModal
      title={title}
      notice={notice}
      buttonText={translate('OK')}
      {...(buttons && { buttons })}
      testId="safeNetworkSettingsInfoModal"
    >
      {text}
    </InfoModal>
  );
}

/** For the settings themselves. */
export function SafeNetworkSettingsInfoModal() {
  // Has no link to the settings, since the parent is already there.
  return <SafeNetworkInfo />;
}

export function SafeNetworkInfoModal() {
  const dispatch = useAppDispatch();
  // Goes straight to the settings without a goBack before it; "OK" is what returns to the page
  // before.
  const openSettings = () => dispatch(goTo(ACCOUNT_SETTINGS_PATH, true));
  return (
    <SafeNetworkInfo
      buttons={okAnd(() => dispatch(goBack()), translate('Go to settings'), openSettings)}
    />
  );
}

export function SafeNetworkAllowModal({ params: { profileId = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const { name: childName } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, profileId),
  );
  // Serves both "OK" and the modal's own closing, so either way the parent lands on the child's
  // profile and not on the previous page. The navigation replaces the current entry, which keeps
  // the modal from being reached again with the back button.
  const close = () => dispatch(navigateToProfile({ profileId, replaceNavigation: true }));
  // The address comes from the tenant's configuration. This does not call close, so opening the
  // help does not itself lead to the profile.
  const openHelp = () =>
    dispatch(openExternal(tenant.tenant.marketing.public_site.help_safe_networks));
  return (
    <InfoModal
      size="medium"
      icon={IconType.graduationCap}
      title={translate('School Safe Networks')}
      onClose={close}
      buttons={okAnd(close, translate('Learn more'), openHelp)}
      className="par-safe-network-allow-modal"
      testId="safe-network-allow-modal"
    >
      <ModalText>
        {translate(
          'Safe Networks enable school protection to temporarily override your Brevanta web filtering and time limit rules. Devices automatically connect to Safe Networks when on school Wi-Fi.',
        )}
      </ModalText>
      <ModalText>
        {translate('This provides {{childName}} with improved security and better connectivity.', {
          childName,
        })}
      </ModalText>
    </InfoModal>
  );
}

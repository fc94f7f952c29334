import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Modal } from '~/kit/overlay/modal/Modal';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { AppLimitIcon } from './AppLimitHeader';
import { AppLimitPanel, useLimitedApp } from './AppLimitPanel';

/** How long a child may use one app, on a wide screen. */
export function AppDailyLimitModal({ params: { profileId = '', appKey = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const app = useLimitedApp({ profileId, appKey });
  const close = () => dispatch(goBack());

  return (
    <Modal
      size="medium"
      title={app?.name ?? translate('Edit limits')}
      {...(app && { header: { icon: <AppLimitIcon app={app} /> } })}
      buttons={[
        <Button key="done" block size={ButtonSize.medium} onClick={close}>
          {translate('Done')}
        </Button>,
      ]}
      onClickClose={close}
    >
      <div className="par-app-limit__panel">
        <AppLimitPanel profileId={profileId} appKey={appKey} />
      </div>
    </Modal>
  );
}

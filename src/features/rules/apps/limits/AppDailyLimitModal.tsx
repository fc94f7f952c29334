/*
 * Frames the limit panel of one app in a modal. The panel saves each change by itself, so the
 * button and the close action do the same thing: they go back in the history, with nothing to
 * confirm or discard.
 */
import { translate } from '~/config/translate';
import { useAppLabel } from '~/features/rules/apps/useAppLabel';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Modal } from '~/kit/overlay/modal/Modal';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { AppLimitIcon } from './AppLimitHeader';
import { AppLimitPanel, useIsAppGone, useLimitedApp } from './AppLimitPanel';

/** How long a child may use one app, on a wide screen. */
export function AppDailyLimitModal({ params: { profileId = '', appKey = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const app = useLimitedApp({ profileId, appKey });
  // Leaves the modal once the rules are known and the app isn't among them. While they are still
  // loading it stays open.
  useLeaveEmptyModal(useIsAppGone({ profileId, appKey }));
  const label = useAppLabel(profileId, app);
  const close = () => dispatch(goBack());

  // Until the app is found there is no icon, and the title falls back to a general text as long as
  // the label is empty.
  return (
    <Modal
      size="medium"
      title={label || translate('Edit limits')}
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

/*
 * Confirms and carries out the removal of a child's extra time. The child comes from the modal's
 * params; confirming starts removeExtraTime for that profile, and the confirm button shows its
 * loading state while the change is under way.
 */
import { translate } from '~/config/translate';
import { useAwaitedChange } from '~/shell/hosts/useAwaitedChange';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { ButtonColor } from '~/kit/buttons/buttonType';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { removeExtraTime } from '~/state/now/extraTime/grantExtraTimeThunks';

const TEST_ID = 'remove-extra-time-modal';

function RemoveExtraTime({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const { isBusy, start } = useAwaitedChange(() => dispatch(removeExtraTime(profileId)));
  return (
    <ConfirmModal
      title={translate('Remove extra time')}
      icon={null}
      testId={TEST_ID}
      confirm={{
        label: translate('Confirm'),
        color: ButtonColor.error,
        loading: isBusy,
        testId: `${TEST_ID}__confirm-button`,
        onClick: start,
      }}
    >
      {translate('This will delete any remaining extra time.')}
    </ConfirmModal>
  );
}

/** Asks before it takes away what a child was given today. */
export function RemoveExtraTimeModal({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  // Without a profile nothing is drawn. The key gives another child a fresh component, so a busy
  // state isn't carried over from one child to the next.
  return profile && <RemoveExtraTime key={profile.id} profileId={profile.id} />;
}

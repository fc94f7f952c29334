import { translate } from '~/config/translate';
import { useAwaitedChange } from '~/features/dashboard/useAwaitedChange';
import { useModalChild } from '~/features/dashboard/useModalChild';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/widgets/InfoModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { removeExtraTime } from '~/state/now/grantExtraTimeThunks';

const TEST_ID = 'remove-extra-time-modal';

function RemoveExtraTime({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const { isBusy, start } = useAwaitedChange(() => dispatch(removeExtraTime(profileId)));
  return (
    <InfoModal
      title={translate('Remove extra time')}
      icon={null}
      testId={TEST_ID}
      buttons={[
        <Button
          key="confirm"
          color={ButtonColor.error}
          size={ButtonSize.medium}
          block
          loading={isBusy}
          testId={`${TEST_ID}__confirm-button`}
          onClick={start}
        >
          {translate('Confirm')}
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
    >
      {translate('This will delete any remaining extra time.')}
    </InfoModal>
  );
}

/** Asks before it takes away what a child was given today. */
export function RemoveExtraTimeModal({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  return profile && <RemoveExtraTime key={profile.id} profileId={profile.id} />;
}

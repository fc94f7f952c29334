import { translate } from '~/config/translate';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { SchoolPeriodText } from './SchoolPeriodText';

/** Explains what a pause does to the device that a child has from school. */
export function SchoolPauseInfoModal({ params }: HostedModalProps) {
  const profile = useModalChild(params, ({ isCorvadelstudentLinked }) => isCorvadelstudentLinked);
  if (!profile) return null;
  return (
    <InfoModal
      title={translate('Pause the internet /verb/')}
      icon={IconType.pauseCircle}
      buttons={[]}
    >
      <ModalText>
        {translate('Block the internet on school devices to create screen-free time.')}
      </ModalText>
      <ModalText>
        {translate(
          'During school hours {1}school period{/1} school can unpause the internet at any time, or prevent you from pausing.',
          { 1: () => <SchoolPeriodText profileId={profile.id} /> },
        )}
      </ModalText>
    </InfoModal>
  );
}

/*
 * Shows a modal about the state of one device, with a confirm button and, for some states, a
 * second button that leads further. The subject is read from the store once, when the modal opens,
 * and getDeviceInfoTexts turns its status and facts into title, paragraphs and notice. When either
 * step yields nothing, the modal renders nothing and reports itself as empty to
 * useLeaveEmptyModal.
 */
import { useState } from 'react';
import { useStore } from 'react-redux';
import { ACCOUNT_SETTINGS_PATH } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { openNoActivityHelp } from '~/state/navigation/openers/outside';
import { type DeviceInfoSubject, getDeviceInfoSubject } from './deviceInfoSelectors';
import { getDeviceInfoTexts } from './deviceInfoTexts';

const TEST_ID = 'smart-device-info-modal';

/** What a parent can do about it, beside reading. */
function MoreButton({ status }: Pick<DeviceInfoSubject, 'status'>) {
  const dispatch = useAppDispatch();
  const look = { buttonType: ButtonType.plain, size: ButtonSize.medium, block: true };
  if (status === 'offline') {
    return (
      <Button
        {...look}
        testId={`${TEST_ID}__help-button`}
        onClick={() => dispatch(openNoActivityHelp())}
      >
        {translate('Need help?')}
      </Button>
    );
  }
  if (status === 'safeNetwork') {
    return (
      <Button
        {...look}
        testId={`${TEST_ID}__safe-network-settings-button`}
        onClick={() => dispatch(goTo(ACCOUNT_SETTINGS_PATH, true))}
      >
        {translate('Go to settings')}
      </Button>
    );
  }
  // Statuses such as 'disabled' and 'schoolHours' have no further step, so only the confirm button
  // shows.
  return null;
}

/** Explains why one of a child's devices needs attention. */
export function DeviceInfo({ params: { profileId = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  // The store itself is taken instead of a selector hook, because a selector would subscribe and
  // follow later changes.
  const store = useStore<RootState>();
  // Stays as it was opened: a device that comes back takes no text away from under the reader.
  const [subject] = useState(() => getDeviceInfoSubject(store.getState(), profileId));
  // Stays undefined without a subject, and also for a subject whose status has no texts, such as
  // 'schoolHours' when the start or end is unknown.
  const texts = subject && getDeviceInfoTexts(subject.status, subject.facts);
  // Has to stay above the early return, since React needs the same hooks to run on each render.
  useLeaveEmptyModal(!texts);
  if (!texts) return null;

  return (
    <InfoModal
      title={texts.title}
      notice={texts.notice}
      testId={TEST_ID}
      buttons={[
        <Button
          key="ok"
          size={ButtonSize.medium}
          block
          testId={`${TEST_ID}__confirm-button`}
          onClick={() => dispatch(goBack())}
        >
          {translate('Ok')}
        </Button>,
        <MoreButton key="more" status={subject.status} />,
      ]}
    >
      <>
        {texts.paragraphs.map((paragraph) => (
          <ModalText key={paragraph}>{paragraph}</ModalText>
        ))}
      </>
    </InfoModal>
  );
}

import { useId } from 'react';
import { useSelector } from 'react-redux';
import { Modal, type ModalProps } from '~/kit/overlay/modal/Modal';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import './PauseFrame.css';

interface PauseFrameProps extends Pick<
  ModalProps,
  'title' | 'buttons' | 'children' | 'testId' | 'onClickClose'
> {
  readonly profileId: number;
}

/** The modal of a pause. The page behind it shows whose internet it is; to the ear, the modal says it. */
export function PauseFrame({ profileId, children, ...modal }: PauseFrameProps) {
  const nameId = useId();
  const childName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  return (
    <Modal {...modal} size="small" aria-describedby={nameId}>
      <span id={nameId} hidden>
        {childName}
      </span>
      <div className="par-pause-modal">{children}</div>
    </Modal>
  );
}

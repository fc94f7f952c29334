/*
 * Asks before a place is removed, and tells a parent who has reached the limit to remove one
 * first. The question reads its place from the store by uid; confirming it starts the way back to
 * the list and then the removal.
 */
import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ButtonColor } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getPlaceByUid } from '~/state/places/placeSelectors';
import { leavePlace, removePlaceWithToast } from '~/state/places/savePlaceThunks';

/** Of the question, and of the place that it is about. */
const STEPS_TO_LIST = 2;

export function RemovePlaceModal({ params: { placeUid = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const place = useSelector((state: RootState) => getPlaceByUid(state, placeUid));
  // A ref changes at once, without waiting for a render, so even a quick second press sees it.
  const isRemoving = useRef(false);
  // Covers a place that is unknown or vanishes while the question is open. It must be called
  // before the early return, as hooks have to run on each render.
  useLeaveEmptyModal(!place);
  if (!place) return null;

  const remove = () => {
    // The way back takes a moment: a second press would go it again, out of the locator.
    if (isRemoving.current) return;
    isRemoving.current = true;
    // Goes first, while the place is still in the store: once it is gone, this modal counts as
    // empty.
    dispatch(leavePlace(STEPS_TO_LIST));
    void dispatch(removePlaceWithToast(placeUid));
  };
  return (
    <ConfirmModal
      title={translate('Are you sure you want to remove {{placeName}}?', { placeName: place.name })}
      icon={IconType.trashAlt}
      iconColor={IconColor.error}
      confirm={{ label: translate('Remove'), color: ButtonColor.error, onClick: remove }}
    >
      {translate('You will no longer receive notifications about this place.')}
    </ConfirmModal>
  );
}

export function PlacesLimitReachedModal() {
  return (
    <InfoModal title={translate('Places limit reached')} icon={IconType.mapMarkerSlash}>
      {translate('To add a new place, first remove an existing one.')}
    </InfoModal>
  );
}

/*
 * Lets the parent pick a picture for the child whose form is open in the drawer underneath. The
 * modal holds no choice of its own: it reads name and picture from that form in the store, and
 * each choice is written straight back to the same field. The pictures on offer come from the
 * store too and are requested when there are none.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { FORM_NAME } from '~/config/screens/sections';
import { changeField, getForm } from '~/state/core/form/formSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { showPageAlone } from '~/state/navigation/openers/modals';
import { requestProfilePictures } from '~/state/profiles/picturesSlice';
import { AvatarSelectionModalView } from './AvatarSelectionModalView';
import type { ProfileFormValues } from './profileFormValues';

/**
 * One shared empty list: a new [] inside the selector would be a different value on each call and
 * make useSelector render again needlessly.
 */
const NO_PICTURES: readonly { readonly url: string }[] = [];

function getFormValues(state: RootState): ProfileFormValues | undefined {
  return getForm(state, FORM_NAME.profileAdd)?.values as ProfileFormValues | undefined;
}

/** Changes the picture in the form of the drawer below. */
export function AvatarSelectionModal() {
  const dispatch = useAppDispatch();
  const values = useSelector(getFormValues);
  const pictures = useSelector(
    ({ records }: RootState) => records.profilePictures.eligiblePictures ?? NO_PICTURES,
  );
  const status = useSelector(({ profilePictures }: RootState) => profilePictures.status);

  const isFormOpen = Boolean(values);
  useEffect(() => {
    // A reloaded address names the modal, but the drawer that it belongs to is gone.
    if (!isFormOpen) dispatch(showPageAlone());
  }, [dispatch, isFormOpen]);

  const isMissing = pictures.length === 0;
  // Runs on opening and when isMissing changes, so a failed request isn't repeated while the list
  // stays empty.
  useEffect(() => {
    if (isMissing) dispatch(requestProfilePictures());
  }, [dispatch, isMissing]);

  // Has to stay below the hooks, which must run in the same order on each render.
  if (!values) return null;
  return (
    <AvatarSelectionModalView
      name={values.name}
      pictureUrl={values.pictureUrl}
      availableAvatars={pictures.map(({ url }) => url)}
      hasFailed={isMissing && status === 'error'}
      onChoose={(value) =>
        dispatch(changeField({ form: FORM_NAME.profileAdd, field: 'pictureUrl', value }))
      }
      onClose={() => dispatch(goBack())}
    />
  );
}

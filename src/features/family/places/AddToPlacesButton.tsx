/*
 * A button that starts adding a place from the page the parent is on; the limit on places is
 * checked by the thunk it dispatches, not here.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openAddPlace } from './placeNavigationThunks';

/** Makes a place of where a child has been. */
export function AddToPlacesButton() {
  const dispatch = useAppDispatch();
  return (
    <Button block size={ButtonSize.medium} onClick={() => dispatch(openAddPlace())}>
      {translate('Add to your places')}
    </Button>
  );
}

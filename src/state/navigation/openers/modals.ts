import { encodeForm, type FormFields } from '~/config/text/formEncoding';
import type { AppThunk } from '~/state/core/rootState';
import type { ModalName } from '~/state/navigation/modalNames';
import { goTo, navigate } from '~/state/navigation/navigate';
import { getLocationPathname, getPathnameWithoutModal } from '~/state/navigation/routingSelectors';

/** "modal/" and a name, then what the modal is about: a segment of the path or a query. */
export type ModalPath = `modal/${ModalName}${'' | `/${string}` | `?${string}`}`;

export function toModalPath(name: ModalName, query: FormFields = {}): ModalPath {
  const search = encodeForm(query);
  return search ? `modal/${name}?${search}` : `modal/${name}`;
}

/** Opens a modal over the current page; closing it goes back to the page. */
export function openModal(path: ModalPath): AppThunk {
  return (dispatch, getState) => {
    const page = getPathnameWithoutModal(getState()).replace(/\/$/, '');
    dispatch(navigate()({ type: 'inner', src: `${page}/${path}` }));
  };
}

/** Takes away a modal that has nothing to show, as after a link to what is gone. */
export function showPageAlone(): AppThunk {
  return (dispatch, getState) => {
    const page = getPathnameWithoutModal(getState());
    // The address changes before a modal that was closed has gone.
    if (page !== getLocationPathname(getState())) dispatch(goTo(page || '/', true));
  };
}

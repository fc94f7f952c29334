/*
 * Keeps a copy of the editor's mode and routine from the store, adjusted during render; closing
 * changes only isOpen in it.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getEditedRoutineUid, getRoutinesMode } from '~/state/routines/editor/editorSelectors';

/** What the editor is open on. While it slides away, what it showed stays. */
export function useOpenEditor() {
  const mode = useSelector(getRoutinesMode);
  const routineUid = useSelector(getEditedRoutineUid);
  const [shown, setShown] = useState({ mode, routineUid, isOpen: mode !== null, key: 0 });

  const isOpen = mode !== null;
  const isSame = mode === shown.mode && routineUid === shown.routineUid;
  // Opening again counts as new even for the same routine, so key goes from 1 to 2.
  if (isOpen && !(shown.isOpen && isSame)) {
    setShown({ mode, routineUid, isOpen, key: shown.key + 1 });
  } else if (isOpen !== shown.isOpen) {
    setShown({ ...shown, isOpen });
  }
  return shown;
}

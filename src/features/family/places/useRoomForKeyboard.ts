import { useEffect } from 'react';
import { getPlugin } from '~/platform/shell';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { setKeyboardVisibleAtPlaces } from '~/state/session/appSlice';

/** On a phone, the map and the keyboard leave no room between them: the map goes while one types. */
export function useRoomForKeyboard() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const tell = (isVisible: boolean) => () => void dispatch(setKeyboardVisibleAtPlaces(isVisible));
    const keyboard = getPlugin('Keyboard');
    const listeners = [
      keyboard?.on('native.keyboardshow', tell(true)),
      keyboard?.on('native.keyboardhide', tell(false)),
    ];
    return () => {
      for (const stop of listeners) stop?.();
      tell(false)();
    };
  }, [dispatch]);

  return {
    onFocus: () => void dispatch(setKeyboardVisibleAtPlaces(true)),
    onBlur: () => void dispatch(setKeyboardVisibleAtPlaces(false)),
  };
}

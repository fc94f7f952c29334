import { useEffect, useState } from 'react';
import { getPlugin } from '~/platform/shell';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { setKeyboardVisibleAtPlaces } from '~/state/session/appSlice';

/** On a phone, the map and the keyboard leave no room between them: the map goes while one types. */
export function useRoomForKeyboard() {
  const dispatch = useAppDispatch();
  const [isLeft, setIsLeft] = useState(false);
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

  // The press that leaves the field has to end first: the map would push what it is for from under
  // the finger.
  useEffect(() => {
    if (!isLeft) return undefined;
    const bringMapBack = () => {
      setIsLeft(false);
      void dispatch(setKeyboardVisibleAtPlaces(false));
    };
    window.addEventListener('click', bringMapBack);
    window.addEventListener('keyup', bringMapBack);
    return () => {
      window.removeEventListener('click', bringMapBack);
      window.removeEventListener('keyup', bringMapBack);
    };
  }, [dispatch, isLeft]);

  return {
    onFocus: () => {
      setIsLeft(false);
      void dispatch(setKeyboardVisibleAtPlaces(true));
    },
    onBlur: () => setIsLeft(true),
  };
}

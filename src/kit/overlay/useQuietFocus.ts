import { useState } from 'react';
import { hasVisibleFocus } from '~/kit/base/hasVisibleFocus';
import './quietFocus.css';

/**
 * For the element of an overlay that gives its first button the focus: who came there without the
 * keyboard sees no ring until a key is pressed.
 */
export function useQuietFocus() {
  const [isQuiet, setIsQuiet] = useState(() => !hasVisibleFocus(document.activeElement));
  return {
    className: isQuiet && 'rck-quiet-focus',
    onKeyDownCapture: () => setIsQuiet(false),
  };
}

import { useLayoutEffect, useRef } from 'react';

/** The textarea grows with its text, never shrinks under the writer, and is as at first once emptied. */
export function useGrowingHeight(text: string, mayGrow: boolean) {
  const textareaRef = useRef<HTMLTextAreaElement>(null);

  useLayoutEffect(() => {
    const textarea = textareaRef.current;
    if (!textarea) return;
    if (text === '') {
      textarea.style.height = '';
    } else if (mayGrow && textarea.scrollHeight > textarea.clientHeight) {
      const borders = textarea.offsetHeight - textarea.clientHeight;
      textarea.style.height = `${textarea.scrollHeight + borders}px`;
    }
  }, [text, mayGrow]);

  return textareaRef;
}

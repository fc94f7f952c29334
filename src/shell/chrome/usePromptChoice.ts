import { startTransition, useOptimistic } from 'react';

function nextPaint(): Promise<void> {
  return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
}

/**
 * Gives what to show as chosen and the function that chooses. A tap is answered in its own frame;
 * the page that it leads to, which a slow phone takes longer to draw, follows.
 */
export function usePromptChoice<Key>(current: Key) {
  const [shown, show] = useOptimistic(current);
  const choose = (key: Key, open: () => void) =>
    startTransition(async () => {
      show(key);
      await nextPaint();
      open();
    });
  return [shown, choose] as const;
}

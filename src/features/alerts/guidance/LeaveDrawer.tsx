import { useEffect } from 'react';

/** Stands for what a link asked for and there is not. */
export function LeaveDrawer({ onLeave }: { readonly onLeave: () => void }) {
  useEffect(() => {
    onLeave();
  }, [onLeave]);
  return null;
}

import { useCallback, useState } from 'react';

/** The one sheet of a list. It keeps showing its row's rule while it closes. */
export function useRuleSheet() {
  const [openId, setOpenId] = useState('');
  const [isOpen, onOpenChange] = useState(false);
  const open = useCallback((id: string) => {
    setOpenId(id);
    onOpenChange(true);
  }, []);
  return { openId, isOpen, onOpenChange, open };
}

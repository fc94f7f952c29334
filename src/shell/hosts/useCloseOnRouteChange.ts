import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { getLocationPathname } from '~/state/navigation/routingSelectors';

function isModalOverPage(page: string, pathname: string): boolean {
  const [, below] = /^(.*?)\/modal\/\w/.exec(pathname.trim()) ?? [];
  return below !== undefined && (below || '/') === page;
}

/** Drawers belong to the page on which the first of them was opened. */
export function useCloseOnRouteChange(isOpen: boolean): void {
  const dispatch = useAppDispatch();
  const pathname = useSelector(getLocationPathname);
  const openedOn = useRef<string | null>(null);

  useEffect(() => {
    if (!isOpen) openedOn.current = null;
    else openedOn.current ??= pathname;
    const page = openedOn.current;
    if (page === null || page === pathname || isModalOverPage(page, pathname)) return;
    dispatch(closeDrawer());
  }, [isOpen, pathname, dispatch]);
}

/*
 * Remembers the path on which the first drawer opened and closes the drawers once the path
 * differs, except when a modal opens over that same page.
 */
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer, type DrawerStackEntry } from '~/state/navigation/drawerSlice';
import { getLocationPathname } from '~/state/navigation/routingSelectors';

function isModalOverPage(page: string, pathname: string): boolean {
  // "/family/modal/add" gives "/family", which must equal the remembered page. "/modal/add" gives
  // an empty text, which counts as "/".
  const [, below] = /^(.*?)\/modal\/\w/.exec(pathname.trim()) ?? [];
  return below !== undefined && (below || '/') === page;
}

/** Drawers belong to the page on which the first of them was opened. */
export function useCloseOnRouteChange(firstDrawer: DrawerStackEntry | undefined): void {
  const dispatch = useAppDispatch();
  const pathname = useSelector(getLocationPathname);
  const opening = useRef<{ drawer: DrawerStackEntry; page: string } | null>(null);

  useEffect(() => {
    if (!firstDrawer) opening.current = null;
    else if (opening.current?.drawer !== firstDrawer) {
      opening.current = { drawer: firstDrawer, page: pathname };
    }
    const page = opening.current?.page ?? pathname;
    if (page !== pathname && !isModalOverPage(page, pathname)) dispatch(closeDrawer());
  }, [firstDrawer, pathname, dispatch]);
}

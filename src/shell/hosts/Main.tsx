import { useSelector } from 'react-redux';
import type { LayoutProps } from '~/shell/router/routeTypes';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { getRouteParams } from '~/state/navigation/routingSelectors';
import { isContentHidden } from '~/state/session/appSelectors';
import { DrawerHost } from './DrawerHost';
import type { DrawerRegistry } from './drawerRegistry';
import { ModalHost } from './ModalHost';
import type { ModalRegistry } from './modalRegistry';

interface MainProps extends LayoutProps {
  readonly loadModals: () => Promise<ModalRegistry>;
  readonly loadDrawers: () => Promise<DrawerRegistry>;
}

/** What surrounds every page of a signed-in parent: its drawers and its modals. */
export function Main({ loadModals, loadDrawers, children }: MainProps) {
  // Not those of the page that shows: it stays until the next one has come.
  const params = useSelector(getRouteParams);
  const isHidden = useSelector(isContentHidden);
  return (
    <RenderWhenProvider>
      <div className="Main">
        <DrawerHost loadDrawers={loadDrawers} />
        <ModalHost params={params} loadModals={loadModals} />
        {!isHidden && children}
      </div>
    </RenderWhenProvider>
  );
}

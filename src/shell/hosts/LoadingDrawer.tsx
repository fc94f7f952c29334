/*
 * Draws a drawer with a header, a quiet loading status and placeholder rows while the real
 * drawer's script is loading. It can already be closed, by the header or by a click outside.
 */
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import {
  PlaceholderRows,
  Placeholders,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import './LoadingDrawer.css';

/** Slides in at once, before the drawer's own content has come. */
export function LoadingDrawer({ onClose }: { readonly onClose: () => void }) {
  // The header here has no title, so the loading status carries the drawer's title id instead.
  const titleId = useDrawerTitleId();
  return (
    <DrawerContainer onClickOutside={onClose}>
      <DrawerHeader onClose={onClose} />
      <DrawerBody>
        <LoadingStatus id={titleId} isQuiet />
        <Placeholders className="par-loading-drawer">
          <PlaceholderText type="title" />
          <PlaceholderRows discSize={0} />
        </Placeholders>
      </DrawerBody>
    </DrawerContainer>
  );
}

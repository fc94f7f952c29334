import { FlexLayout } from '~/kit/layout/FlexLayout';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { ParLoader } from '~/shell/widgets/ParLoader';

/** Slides in at once, before the drawer's own content has come. */
export function LoadingDrawer({ onClose }: { readonly onClose: () => void }) {
  return (
    <DrawerContainer onClickOutside={onClose}>
      <DrawerHeader onClose={onClose} />
      <DrawerBody>
        <FlexLayout mainaxis="row" mainaxisAlignment="center">
          <ParLoader />
        </FlexLayout>
      </DrawerBody>
    </DrawerContainer>
  );
}

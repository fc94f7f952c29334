import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { FeatureFlyoverLayout } from '~/shell/flyovers/FeatureFlyoverLayout';
import { getLocationFeature } from '~/shell/flyovers/locationFeature';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';

const TEST_ID = 'location-add-device-drawer-flyover';

/** In place of the family's map, while no child has a device that could be on it. */
export function LocationAddDeviceDrawer({
  onDrawerOpen,
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps) {
  const { imageSrc, title, infoItems } = getLocationFeature();
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle title={translate('Family Locator')} titleRenderAs="h1" />
        <FeatureFlyoverLayout
          isCompact
          testId={TEST_ID}
          {...{ imageSrc, title, infoItems }}
          footNote={translate('*Available for Android and iOS')}
        />
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          testId={`${TEST_ID}-add-device`}
          onClick={() => onDrawerOpen({ drawer: 'ProtectADevice' })}
        >
          {translate('Add a device')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}

/*
 * Explains smart alerts to a parent and offers one way forward, adding a device. The explanation
 * comes from getSmartAlertsFeature and sits in compact form between a fixed hint and the footer.
 * The drawer keeps no state of its own: the store tells whether there is a drawer to go back to,
 * the screen size tells whether this is a desktop, and leaving or moving on runs through the three
 * callbacks in the props.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFixedContent } from '~/kit/overlay/drawer/DrawerFixedContent';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { FeatureFlyoverLayout } from '~/shell/flyovers/FeatureFlyoverLayout';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { canDrawerGoBack } from '~/state/navigation/drawerSlice';
import { getSmartAlertsFeature } from './smartAlertsFeature';
import './SmartAlertsSchoolUpgradeDrawer.css';

/** For a child whom only the school's devices protect: what would start the smart alerts. */
export function SmartAlertsSchoolUpgradeDrawer({
  onDrawerClose,
  onDrawerGoBack,
  onDrawerOpen,
}: DrawerProps) {
  const { isDesktop } = useScreenSize();
  // Decides with isDesktop which single handler the header gets. Only a desktop drawer with
  // nothing before it gets onClose; a small screen gets onGoBack even when the drawer is alone.
  const isAlone = !useSelector(canDrawerGoBack);
  const { imageSrc, title, infoItems } = getSmartAlertsFeature();
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader
        title={translate('Smart alerts')}
        {...(isDesktop && isAlone ? { onClose: onDrawerClose } : { onGoBack: onDrawerGoBack })}
      />
      <DrawerFixedContent marginBottom="16" className="par-smart-alerts-upgrade__hint">
        <AlertBox type={AlertBoxType.info} showInfoIcon fullWidth rounded={false}>
          {translate('Protect a personal device to activate smart alerts.')}
        </AlertBox>
      </DrawerFixedContent>
      <DrawerBody>
        <FeatureFlyoverLayout isCompact imageSrc={imageSrc} title={title} infoItems={infoItems} />
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          onClick={() => onDrawerOpen({ drawer: 'ProtectADevice' })}
        >
          {translate('Add a device')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}

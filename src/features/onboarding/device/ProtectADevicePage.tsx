import { translate } from '~/config/translate';
import { Card } from '~/kit/cards/Card';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import { DeviceInstallSteps } from './DeviceInstallSteps';
import './ProtectADevicePage.css';

/** Where a child without any device leads. */
export function Page() {
  return (
    <KidLevelWiderContentLayout
      title={translate('Protect a device')}
      isKidMenuDisabled
      hasMobileBackground
    >
      <Card fullHeight fullWidth className="par-protect-a-device">
        <DeviceInstallSteps />
      </Card>
    </KidLevelWiderContentLayout>
  );
}

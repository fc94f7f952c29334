import { translate } from '~/config/translate';
import { Card } from '~/kit/cards/Card';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAddressedProfileId } from '~/shell/router/useAddressedProfileId';
import { SchoolRulesNote } from '~/shell/school/SchoolRulesNote';
import { DeviceInstallSteps } from './DeviceInstallSteps';
import './ProtectADevicePage.css';

/** Where a child without any device leads. */
export function Page({ params }: PageProps) {
  const profileId = useAddressedProfileId(params);
  return (
    <KidLevelWiderContentLayout
      title={translate('Protect a device')}
      isKidMenuDisabled
      hasMobileBackground
      topBarSlot={profileId !== undefined && <SchoolRulesNote profileId={profileId} />}
    >
      <Card fullHeight fullWidth className="par-protect-a-device">
        <DeviceInstallSteps />
      </Card>
    </KidLevelWiderContentLayout>
  );
}

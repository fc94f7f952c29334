import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { getSmartAlertsFeature } from './smartAlertsFeature';

/** For a child whom only the school's devices protect. */
export function Page() {
  return (
    <AddDeviceFlyover
      testId="social-monitoring-rules-add-device-flyover"
      topbarText={translate('Protect a personal device to activate smart alerts.')}
      feature={getSmartAlertsFeature()}
    />
  );
}

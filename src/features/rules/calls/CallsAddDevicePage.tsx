import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { isMessageAlertsFeatureEnabled } from '~/state/alerts/alertFeatureSelectors';
import { getCallsFeature } from './callsFeature';

/** For a child whom only the school's devices protect. */
export function Page() {
  return (
    <AddDeviceFlyover
      testId="calls-and-sms-rules-add-device-flyover"
      topbarText={translate('Protect an Android or iOS device to monitor calls & messages')}
      footNote={translate('*Calls & messages monitoring for iOS requires a Mac computer.')}
      feature={getCallsFeature(useSelector(isMessageAlertsFeatureEnabled))}
    />
  );
}

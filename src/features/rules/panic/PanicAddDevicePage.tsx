import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { getPanicFeature } from './panicFeature';

/** For a child whom only the school's devices protect. */
export function Page() {
  return (
    <AddDeviceFlyover
      testId="panic-button-rules-add-device-flyover"
      topbarText={translate('Protect an Android device to enable the panic button')}
      footNote={translate('*Available for Android')}
      feature={getPanicFeature()}
    />
  );
}

import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import type { PageProps } from '~/shell/router/routeTypes';
import { getPanicFeature } from './panicFeature';

/** For a child without an Android phone, which alone can have the button. */
export function Page({ params: { profileId = '' } }: PageProps) {
  return (
    <AddDeviceFlyover
      testId="panic-button-rules-android-flyover"
      footNote={translate('*Available for Android')}
      feature={getPanicFeature()}
      profileId={profileId}
    />
  );
}

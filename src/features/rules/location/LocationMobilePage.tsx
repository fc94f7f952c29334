import { translate } from '~/config/translate';
import { FullPageFeatureFlyover } from '~/shell/flyovers/FullPageFeatureFlyover';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import { getLocationFeature } from '~/shell/flyovers/locationFeature';

const TEST_ID = 'location-mobile-flyover';

/** For a child without a phone or tablet: nothing else tells where it is. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  return (
    <FullPageFeatureFlyover
      {...getLocationFeature()}
      testId={TEST_ID}
      footNote={translate('*Available for Android and iOS')}
      actionButton={{
        title: translate('Add a device'),
        testId: `${TEST_ID}-add-device`,
        onClick: () => dispatch(openAddDevice(profileId)),
      }}
      onClickClose={() => dispatch(goBack())}
    />
  );
}

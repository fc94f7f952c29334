import { translate } from '~/config/translate';
import { FullPageFeatureFlyover } from '~/shell/flyovers/FullPageFeatureFlyover';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import { getPanicFeature } from './panicFeature';

const TEST_ID = 'panic-button-rules-android-flyover';

/** For a child without an Android phone, which alone can have the button. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  return (
    <FullPageFeatureFlyover
      {...getPanicFeature()}
      testId={TEST_ID}
      footNote={translate('*Available for Android')}
      actionButton={{
        title: translate('Add a device'),
        testId: `${TEST_ID}-add-device`,
        onClick: () => dispatch(openAddDevice(profileId)),
      }}
      onClickClose={() => dispatch(goBack())}
    />
  );
}

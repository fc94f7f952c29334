import { useSelector } from 'react-redux';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { ButtonType } from '~/kit/buttons/buttonType';
import { FullPageFeatureFlyover } from '~/shell/flyovers/FullPageFeatureFlyover';
import { isMessageAlertsFeatureEnabled } from '~/state/alerts/alertFeatureSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openExternal } from '~/state/navigation/openers/outside';
import { getCallsFeature } from './callsFeature';

const TEST_ID = 'calls-and-messages-rules-connect-device-flyover';
const { public_site } = tenant.tenant.marketing;

/** For a child whose devices can't tell of calls and messages yet. */
export function Page() {
  const dispatch = useAppDispatch();
  const feature = getCallsFeature(useSelector(isMessageAlertsFeatureEnabled));
  return (
    <FullPageFeatureFlyover
      {...feature}
      testId={TEST_ID}
      actionButton={[
        {
          title: translate('Instructions for Android'),
          type: ButtonType.secondary,
          testId: `${TEST_ID}-android`,
          onClick: () => dispatch(openExternal(public_site.help_android_how_to_setup_calls_sms)),
        },
        {
          title: translate('Instructions for iOS'),
          type: ButtonType.secondary,
          testId: `${TEST_ID}-ios`,
          onClick: () => dispatch(openExternal(public_site.help_ios_how_to_setup_calls_sms)),
        },
      ]}
      onClickClose={() => dispatch(goBack())}
    />
  );
}

import { translate } from '~/config/translate';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import {
  type FeatureContent,
  FullPageFeatureFlyover,
} from '~/shell/flyovers/FullPageFeatureFlyover';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { openAddDevice, openProtectADevice } from '~/state/navigation/openers/profiles';

interface AddDeviceFlyoverProps {
  readonly testId: string;
  /** What the rule is and brings. */
  readonly feature: FeatureContent;
  /** Which device the rule needs. */
  readonly topbarText?: string;
  readonly footNote?: string;
  /** Leads to the child's own page for a first device, in place of the drawer. */
  readonly profileId?: string;
}

const ALERT_BOX = {
  type: AlertBoxType.info,
  icon: <Icon type={IconType.exclamationCircle} family={IconFamily.solid} />,
};

/** Stands in for a rule's page while the child has no device that could keep the rule. */
export function AddDeviceFlyover({ testId, feature, profileId, ...texts }: AddDeviceFlyoverProps) {
  const dispatch = useAppDispatch();
  return (
    <FullPageFeatureFlyover
      {...feature}
      {...texts}
      testId={testId}
      alertBoxProps={ALERT_BOX}
      actionButton={{
        title: translate('Add a device'),
        testId: `${testId}-add-device`,
        onClick: () =>
          dispatch(profileId === undefined ? openProtectADevice() : openAddDevice(profileId)),
      }}
      onClickClose={() => dispatch(goBack())}
    />
  );
}

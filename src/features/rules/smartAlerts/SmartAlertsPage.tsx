import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RuleDescription } from '~/features/rules/page/RuleDescription';
import { RulePage } from '~/features/rules/page/RulePage';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { Tag } from '~/kit/icons/Tag';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import type { PageProps } from '~/shell/router/routeTypes';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow, type SettingRowProps } from '~/shell/widgets/settings/SettingRow';
import {
  hasSearchAlerts,
  isAnySocialMonitoringFeatureAvailable,
} from '~/state/alerts/alertFeatureSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { openSmartAlertsAiDisclaimer } from '~/state/navigation/openers/smartAlerts';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import type { SocialMonitoringRulesRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { MonitoredServices } from './MonitoredServices';
import { redirectSocialMonitoringRules } from './smartAlertsAccessThunks';
import { setSmartAlertsEnabled } from './smartAlertsThunks';

interface SmartAlertsProps {
  readonly profileId: string;
  /** Null where the service watches nothing for this child. */
  readonly rules: SocialMonitoringRulesRecord | null;
}

/** A school's child without a device of the family gets to know what would start the alerts. */
function useMonitoredAppsRow({ profileId, rules }: SmartAlertsProps): SettingRowProps {
  const dispatch = useAppDispatch();
  const isAvailable = useSelector(isAnySocialMonitoringFeatureAvailable) && rules !== null;
  const lacksOwnDevice = useSelector(
    (state: RootState) =>
      isProfileLinkedToSchool(state, profileId) && getProfileDevices(state, profileId).length === 0,
  );
  const title = translate('Monitored apps');
  if (!isAvailable && !lacksOwnDevice) {
    return {
      title,
      action: <Tag type="gray" variant="rounded" text={translate('Not available')} />,
    };
  }
  return {
    title,
    switchId: 'smartAlertsEnabled',
    switchTestId: 'smartAlertsEnabled',
    isOn: isAvailable && rules.isAlertsEnabled,
    isLocked: !isAvailable,
    onPressLocked: () =>
      dispatch(openDrawer({ drawer: 'SmartAlertsSchoolUpgrade', params: { profileId } })),
    onChange: (isOn) => dispatch(setSmartAlertsEnabled(profileId, isOn)),
  };
}

function SmartAlerts({ profileId, rules }: SmartAlertsProps) {
  const hasSearches = useSelector(hasSearchAlerts);
  const hasApps = useSelector(isAnySocialMonitoringFeatureAvailable);
  const monitoredApps = useMonitoredAppsRow({ profileId, rules });
  return (
    <>
      <SettingList showSeparator={false}>
        {hasSearches && (
          <SettingRow
            title={translate('Searches')}
            action={
              <Tag
                type="success"
                variant="rounded"
                text={translate('Monitoring')}
                testId="searchAlertsMonitoring"
              />
            }
          />
        )}
        <SettingRow {...monitoredApps} />
      </SettingList>
      {hasApps && rules && (
        <>
          <ContentSeparator color="light" spacing="16" />
          <DeactivableContent disabled={!rules.isAlertsEnabled} testId="SmartMonitoringFilter">
            <MonitoredServices profileId={profileId} services={rules.services} />
          </DeactivableContent>
        </>
      )}
    </>
  );
}

/** Of which apps parents hear when a conversation worries. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  return (
    <RulePage
      title={translate('Smart alerts')}
      profileId={profileId}
      description={
        <RuleDescription
          text={translate(
            "See important interactions and behaviors highlighted on your child's timeline.",
          )}
          infoLabel={translate('Information about AI')}
          infoTestId="smart-alerts-ai-disclaimer-info"
          onOpenInfo={() => dispatch(openSmartAlertsAiDisclaimer())}
        />
      }
      onOpenSettings={() =>
        dispatch(openDrawer({ drawer: 'SocialMonitoringSettings', params: { profileId } }))
      }
      settingsTestId="social-monitoring-settings"
      placeholder={<PlaceholderRows count={7} discSize={40} />}
    >
      {({ socialMonitoring }) => (
        <SmartAlerts key={profileId} profileId={profileId} rules={socialMonitoring} />
      )}
    </RulePage>
  );
}

export function redirect({ profileId = '' }: RouteParams) {
  return redirectSocialMonitoringRules(profileId);
}

import { useSelector } from 'react-redux';
import { getPlatformDisplayName } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { WATCHED_PLATFORMS } from '~/features/rules/smartAlerts/serviceRows';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { useNameInRules } from './useNameInRules';

function useServiceName() {
  return useNameInRules(
    'service',
    (rules, code) => rules.socialMonitoring?.services[code]?.prettyName,
  );
}

function getPlatformName(state: RootState): string | undefined {
  const platform = WATCHED_PLATFORMS.find((known) => known === getQueryParam(state, 'platform'));
  return platform && getPlatformDisplayName({ platform });
}

export function ScreenTimeModal() {
  return (
    <InfoModal title={translate('What is screen time?')}>
      {translate(
        "Screen time is the amount of time that the device's screen is active, including when no apps or websites are in use.",
      )}
    </InfoModal>
  );
}

export function CallsSMSBlockedSectionModal() {
  return (
    <InfoModal title={translate('Call Exceptions')} icon={null} buttons={[]}>
      {translate(
        'You must first enable Calls & SMS monitoring to set call blocking rules for a specific contact.',
      )}
    </InfoModal>
  );
}

export function LocationInfoModal() {
  return (
    <InfoModal
      title={translate('How location works')}
      buttonText={translate('Got it')}
      testId="location-info-modal"
    >
      {translate(
        "{{shortName}} uses the GPS on your child's device to find their location. When this rule is on, you can see where they are.",
      )}
    </InfoModal>
  );
}

export function PlatformAvailabilityInfoModal() {
  const appName = useServiceName();
  const platform = useSelector(getPlatformName);
  useLeaveEmptyModal(!platform);
  if (!appName || !platform) return null;
  return (
    <InfoModal
      title={translate('{{appName}} monitoring is available on {{platform}}', {
        appName,
        platform,
      })}
      buttonText={translate('OK')}
      testId="PlatformAvailabilityInfoModal"
    >
      {translate(
        "You'll still see relevant activity for {{appName}} on this device when possible.",
        { appName },
      )}
    </InfoModal>
  );
}

export function ServiceNotInstalledModal() {
  const appName = useServiceName();
  const childName = useSelector(getCurrentProfile)?.name ?? '';
  if (!appName) return null;
  return (
    <InfoModal title={translate('{{appName}} is not installed', { appName })}>
      {translate(
        "{{shortName}} will start monitoring {{appName}} once it's installed on {{childName}}'s device.",
        { appName, childName },
      )}
    </InfoModal>
  );
}

export function SmartMonitoringSettingsDisabledModal() {
  return (
    <InfoModal title={translate('No apps are being monitored')} buttonText={translate('OK')}>
      {translate(
        'Turn on monitoring for at least one app to start receiving push and email notifications.',
      )}
    </InfoModal>
  );
}

export function SmartAlertsCategoryInfo() {
  const categoryName = useNameInRules(
    'category',
    (rules, key) => rules.socialMonitoring?.categories.find(({ name }) => name === key)?.label,
  );
  if (!categoryName) return null;
  return (
    <InfoModal
      title={translate('This is a high-risk category')}
      buttonText={translate('OK')}
      testId="smart-alerts-category-info-modal"
    >
      {translate(
        "{{categoryName}} alerts can't be turned off so you don't miss activity that may need your attention.",
        { categoryName },
      )}
    </InfoModal>
  );
}

export function SmartAlertsAiDisclaimer() {
  return (
    <InfoModal
      title={translate('Information about AI')}
      buttonText={translate('OK')}
      testId="smart-alerts-ai-disclaimer-modal"
      notice={translate(
        'Brevanta is not responsible for decisions taken on the basis of the messages received, and classifications and/or transcriptions may be subject to errors.',
      )}
    >
      {translate(
        'This feature uses artificial intelligence to automatically flag and classify messages by thread, as well as transcript audios if applicable. The classification and/or transcription is performed through an automated process and does not replace human supervision.',
      )}
    </InfoModal>
  );
}

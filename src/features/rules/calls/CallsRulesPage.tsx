import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { CALLSMS_CONTACTS_SECTION, CALLSMS_RULES_SECTION } from '~/config/codes/rules';
import { joinWithAnd } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import { requireDevice } from '~/features/rules/addDevice/addDeviceThunks';
import { RulePage } from '~/features/rules/page/RulePage';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import type { PageProps } from '~/shell/router/routeTypes';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { isMessageAlertsFeatureEnabled } from '~/state/alerts/alertFeatureSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  getProfileCallsSmsAndroidDevices,
  getProfileCallsSmsIosDevices,
  hasProfileCallsSmsAndroidDevice,
  hasProfileCallsSmsIosDevice,
} from '~/state/devices/deviceSelectors';
import type { RouteParams } from '~/state/navigation/routingSlice';
import type { CallSmsMonitoringRecord } from '~/state/rules/contacts/callRulesRecord';
import { setCallsSmsActiveSection } from '~/state/rules/profileRulesSlice';
import { getCallsSmsActiveSection } from '~/state/rules/rulePageSelectors';
import { CallNumbers } from './CallNumbers';
import { selectMessagesOnArrival, toggleCallRule } from './callRulesThunks';
import './CallsRulesPage.css';

interface CallRulesProps {
  readonly profileId: string;
  readonly rules: CallSmsMonitoringRecord;
}

function MessageRules({ profileId, rules }: CallRulesProps) {
  const dispatch = useAppDispatch();
  const hasMessageAlerts = useSelector(isMessageAlertsFeatureEnabled);
  return (
    <SettingList showSeparator={false}>
      <SettingRow
        switchId="show-message-content"
        switchTestId="show-message-content"
        title={translate('Show message content')}
        subtitle={translate(
          'Display the content of incoming and outgoing messages on the timeline.',
        )}
        isOn={rules.monitorSmsContent}
        onChange={(isOn) => dispatch(toggleCallRule(profileId, 'monitorSmsContent', isOn))}
      />
      {hasMessageAlerts && (
        <SettingRow
          switchId="toggle-message-alerts"
          switchTestId="toggle-message-alerts"
          title={translate('Message alerts')}
          subtitle={translate(
            'Receive a push notification and email when your child has a conversation with potentially concerning content.',
          )}
          isOn={rules.isChatAlertsNotificationsEnabled}
          onChange={(isOn) =>
            dispatch(toggleCallRule(profileId, 'isChatAlertsNotificationsEnabled', isOn))
          }
        />
      )}
    </SettingList>
  );
}

function CallIcon({ type }: { readonly type: IconType }) {
  return <Icon type={type} source="custom" size={IconSize.lg} color={IconColor.neutral} />;
}

/** What is blocked shows as what is allowed: here a switch that is on never takes something away. */
function CallDirections({ profileId, rules }: CallRulesProps) {
  const dispatch = useAppDispatch();
  return (
    <SettingList showSeparator={false}>
      <SettingRow
        switchId="allow-incoming-calls"
        switchTestId="allow-incoming-calls"
        icon={<CallIcon type={IconType.incomingCall} />}
        title={translate('Allow Incoming Calls')}
        isOn={!rules.incomingCallsBlock}
        onChange={(isOn) => dispatch(toggleCallRule(profileId, 'incomingCallsBlock', !isOn))}
      />
      <SettingRow
        switchId="allow-outgoing-calls"
        switchTestId="allow-outgoing-calls"
        icon={<CallIcon type={IconType.outgoingCall} />}
        title={translate('Allow Outgoing Calls')}
        isOn={!rules.outgoingCallsBlock}
        onChange={(isOn) => dispatch(toggleCallRule(profileId, 'outgoingCallsBlock', !isOn))}
      />
    </SettingList>
  );
}

interface CallTabsProps extends CallRulesProps {
  readonly hasIphone: boolean;
}

function CallTabs({ hasIphone, ...rules }: CallTabsProps) {
  const dispatch = useAppDispatch();
  const section = useSelector(getCallsSmsActiveSection);
  return (
    <Tabs
      testId="calls-and-sms-tabs"
      onChange={(name) =>
        dispatch(
          setCallsSmsActiveSection(
            name === CALLSMS_RULES_SECTION ? CALLSMS_RULES_SECTION : CALLSMS_CONTACTS_SECTION,
          ),
        )
      }
    >
      <TabPanel
        name={CALLSMS_CONTACTS_SECTION}
        content={translate('Messages')}
        active={section === CALLSMS_CONTACTS_SECTION}
        className="par-call-rules__panel"
      >
        <MessageRules {...rules} />
      </TabPanel>
      <TabPanel
        name={CALLSMS_RULES_SECTION}
        content={translate('Calls')}
        active={section === CALLSMS_RULES_SECTION}
        className="par-call-rules__panel"
      >
        {hasIphone && (
          <AlertBox type={AlertBoxType.info} showInfoIcon fullWidth>
            {translate('Calls on iOS devices can be monitored but not blocked.')}
          </AlertBox>
        )}
        <CallDirections {...rules} />
        <CallNumbers profileId={rules.profileId} />
      </TabPanel>
    </Tabs>
  );
}

function CallRules({ profileId, rules }: CallRulesProps) {
  const dispatch = useAppDispatch();
  const androidDevices = useSelector((state: RootState) =>
    getProfileCallsSmsAndroidDevices(state, profileId),
  );
  const iphones = useSelector((state: RootState) => getProfileCallsSmsIosDevices(state, profileId));
  const devices = [...androidDevices, ...iphones];
  // The page is about to give way to what such a child needs first.
  if (devices.length === 0) return <PlaceholderRows discSize={0} />;

  const deviceName = joinWithAnd(devices.map(({ name }) => name));
  return (
    <>
      <SettingList showSeparator={false}>
        <SettingRow
          switchId="calls-and-messages-activate-switch"
          switchTestId="calls-and-messages-activate-switch"
          title={translate('Calls & messages monitoring')}
          subtitle={
            rules.enabled
              ? translate("You're monitoring {{deviceName}}", { deviceName })
              : deviceName
          }
          isOn={rules.enabled}
          onChange={(isOn) => dispatch(toggleCallRule(profileId, 'enabled', isOn))}
        />
      </SettingList>
      <ContentSeparator color="light" spacing="16" />
      <DeactivableContent disabled={!rules.enabled}>
        {androidDevices.length > 0 ? (
          <CallTabs profileId={profileId} rules={rules} hasIphone={iphones.length > 0} />
        ) : (
          // Calls of an iPhone can't be blocked.
          <MessageRules profileId={profileId} rules={rules} />
        )}
      </DeactivableContent>
    </>
  );
}

/** With whom a child may talk on the phone, and what parents see of it. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => {
    dispatch(selectMessagesOnArrival());
  }, [dispatch]);
  return (
    <RulePage title={translate('Calls & messages')} profileId={profileId}>
      {({ callSmsMonitoring }) => <CallRules profileId={profileId} rules={callSmsMonitoring} />}
    </RulePage>
  );
}

export function redirect({ profileId = '' }: RouteParams) {
  const page = `/profiles/${profileId}/rules/callsSMSRules`;
  return requireDevice(profileId, {
    page,
    path: `${page}/connectDeviceFlyover`,
    hasDevice: (state) =>
      hasProfileCallsSmsAndroidDevice(state, profileId) ||
      hasProfileCallsSmsIosDevice(state, profileId),
  });
}

/*
 * Shows the notification switches for one child's smart alerts and a button that leads to the
 * alert categories. RuleSettingsDrawer hands the child's rules to a render function, and
 * everything below works from that record instead of loading its own. A switch first reports the
 * click and then dispatches the change for the profile named in the rules. No copy of a switch's
 * state is held here, so what it shows follows the record.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import {
  RuleSettingsDrawer,
  type RuleSettingsParams,
} from '~/features/rules/settings/RuleSettingsDrawer';
import { toggleRuleSetting } from '~/features/rules/settings/ruleSettingThunks';
import { SettingsGroupTitle } from '~/features/rules/settings/SettingsGroupTitle';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import {
  hasSearchAlerts,
  isSocialMonitoringFeatureEnabled,
} from '~/state/alerts/alertFeatureSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openSmartMonitoringSettingsDisabled } from '~/state/navigation/openers/smartAlerts';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { SERVICE_AVAILABILITY } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { setSmartAlertsNotified } from './smartAlertsThunks';
import './SmartAlertsSettingsDrawer.css';

/**
 * Start of the switch test ids; the suffixes --search-alerts and --notification are added below.
 */
const TEST_ID = 'social-monitoring-rule-settings__settings';

/**
 * Nests the options under one key before formatting, so that the clicks from this drawer share one
 * page name and one shape.
 */
function trackClick(button: ButtonNames, options: object): void {
  trackButtonClick(GenericPageNames.SmartAlertsSettingsDrawer, button, format({ options }));
}

/** Messages can only come while some app is watched. */
function canBeNotified(state: RootState, { socialMonitoring }: ProfileRulesRecord): boolean {
  // Both conditions must hold for the same service. One that is active but notInstalled and
  // another that is available but inactive give false together. Rules without social monitoring
  // count as having no services, which also gives false.
  const isAnyAppWatched = Object.values(socialMonitoring?.services ?? {}).some(
    ({ active, serviceAvailability }) =>
      active && serviceAvailability === SERVICE_AVAILABILITY.available,
  );
  // The comparison with true turns a missing record into false, so the result is a plain boolean.
  return (
    isAnyAppWatched &&
    isSocialMonitoringFeatureEnabled(state) &&
    socialMonitoring?.isAlertsEnabled === true
  );
}

/**
 * The search switch shows only where the account has search alerts and is never locked, since it
 * doesn't depend on a watched app. The switch for monitored apps does, and takes its lock from
 * canBeNotified.
 */
function NotificationSettings({ rules }: { readonly rules: ProfileRulesRecord }) {
  const dispatch = useAppDispatch();
  const hasSearches = useSelector(hasSearchAlerts);
  // The selector is made anew at each render because it needs the rules. As it returns a boolean,
  // a store change causes a render through it only when the answer flips.
  const isLocked = !useSelector((state: RootState) => canBeNotified(state, rules));
  const { profile: profileId, web, socialMonitoring } = rules;

  // Reports the click itself and passes skipRuleTracking to the shared thunk. The promise is
  // dropped on purpose with void, so nothing here waits for the save.
  const setSearchAlerts = (enabled: boolean) => {
    trackClick(ButtonNames.ToggleSearchAlerts, { enabled, profileId });
    void dispatch(
      toggleRuleSetting({
        target: 'isSearchAlertsNotificationsEnabled',
        toggleOn: enabled,
        profileId,
        skipRuleTracking: true,
      }),
    );
  };
  // The dispatched thunk returns nothing, so there is no promise to discard as there is above.
  const setAppAlerts = (enabled: boolean) => {
    trackClick(ButtonNames.ToggleSmartAlertsNotifications, { enabled, profileId });
    dispatch(setSmartAlertsNotified(profileId, enabled));
  };

  // The second row gets the stored value even while it is locked, so a setting made earlier isn't
  // lost from view. Without a social monitoring record it counts as off.
  return (
    <SettingList showSeparator={false}>
      {hasSearches && (
        <SettingRow
          testId="search-alerts"
          title={translate('Search alerts')}
          subtitle={translate(
            'Push and email notifications when your child searches for concerning content on supported search engines.',
          )}
          switchTestId={`${TEST_ID}--search-alerts`}
          isOn={web.isSearchAlertsNotificationsEnabled}
          onChange={setSearchAlerts}
        />
      )}
      <SettingRow
        testId="alerts"
        title={translate('Monitored apps')}
        subtitle={translate(
          'Push and email notifications about activity flagged in monitored apps, including gaming, messaging, and social media.',
        )}
        switchTestId={`${TEST_ID}--notification`}
        isOn={socialMonitoring?.isNotifyAlerts ?? false}
        isLocked={isLocked}
        onPressLocked={() => dispatch(openSmartMonitoringSettingsDisabled())}
        onChange={setAppAlerts}
      />
    </SettingList>
  );
}

/** Which messages the parents get about a child's smart alerts. */
export function SmartAlertsSettingsDrawer(props: DrawerProps<RuleSettingsParams>) {
  // The id is a number in the rules, while the drawer's params carry it as a string.
  const openCategories = (profileId: number) => {
    trackClick(ButtonNames.SeeSmartAlertsCategoriesPreferences, { profileId });
    props.onDrawerOpen({
      drawer: 'SmartAlertsCategories',
      params: { profileId: String(profileId) },
    });
  };
  return (
    <RuleSettingsDrawer {...props} title={translate('Notifications')}>
      {(rules) => (
        <>
          <NotificationSettings rules={rules} />
          <ContentSeparator color="light" spacing="16" />
          <SettingsGroupTitle>{translate('Alert categories')}</SettingsGroupTitle>
          <Text variant="body-2-regular" renderAs="p" marginTop="8">
            {translate('Choose the types of activity you want to be alerted about.')}
          </Text>
          <Button
            size={ButtonSize.medium}
            buttonType={ButtonType.plain}
            className="par-smart-alerts-settings__categories"
            onClick={() => openCategories(rules.profile)}
          >
            {translate('Set preferences')}
          </Button>
        </>
      )}
    </RuleSettingsDrawer>
  );
}

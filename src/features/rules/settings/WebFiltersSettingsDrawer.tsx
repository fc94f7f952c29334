import { translate } from '~/config/translate';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { RuleSettingsDrawer, type RuleSettingsParams } from './RuleSettingsDrawer';
import { type RuleSetting, toggleRuleSetting } from './ruleSettingThunks';
import { SettingsGroupTitle } from './SettingsGroupTitle';

function useToggle(profileId: number) {
  const dispatch = useAppDispatch();
  return (target: RuleSetting, toggleOn: boolean) => {
    const ruleType = APP_RATE_RULE_TYPE.WebFiltering;
    void dispatch(toggleRuleSetting({ target, toggleOn, profileId, ruleType }));
  };
}

function WebFilterSettingsList({ profile, web, unsupportedBrowsers }: ProfileRulesRecord) {
  const toggle = useToggle(profile);
  return (
    <SettingList showSeparator={false}>
      <SettingRow
        title={translate('Block unsupported browsers')}
        subtitle={translate(
          "Block your child from accessing unsafe content on browsers {{shortName}} can't filter.",
        )}
        switchTestId="block-unsupported-browsers"
        isOn={unsupportedBrowsers.isBlockedUnsupportedBrowsers}
        onChange={(isOn) => toggle('isBlockedUnsupportedBrowsers', isOn)}
      />
      <SettingRow
        title={translate('Block unknown websites')}
        subtitle={translate(
          "Block your child from accessing websites {{shortName}} hasn't categorized yet.",
        )}
        switchTestId="block-unknown-websites"
        isOn={!web.isAllowUnknownSites}
        onChange={(isOn) => toggle('isAllowUnknownSites', !isOn)}
      />
      <SettingRow
        title={translate('Enforce Safe Search')}
        subtitle={translate(
          'When enabled, {{shortName}} will limit search results to eliminate potentially harmful content.',
        )}
        switchTestId="enforce-safe-search"
        isOn={web.isSafeSearch}
        onChange={(isOn) => toggle('isSafeSearch', isOn)}
      />
    </SettingList>
  );
}

function BlockedSiteNotificationsSetting({ profile, web }: ProfileRulesRecord) {
  const toggle = useToggle(profile);
  return (
    <SettingList showSeparator={false}>
      <SettingRow
        title={translate('Blocked Site Notifications')}
        subtitle={translate('Get an email when your child tries to open a blocked website.')}
        switchTestId="blocked-site-notifications"
        isOn={web.isReportBlockedSites}
        onChange={(isOn) => toggle('isReportBlockedSites', isOn)}
      />
    </SettingList>
  );
}

export function WebFiltersSettingsDrawer(props: DrawerProps<RuleSettingsParams>) {
  return (
    <RuleSettingsDrawer {...props}>
      {(rules) => (
        <>
          <WebFilterSettingsList {...rules} />
          <ContentSeparator color="light" spacing="16" />
          <SettingsGroupTitle>{translate('Alerts')}</SettingsGroupTitle>
          <BlockedSiteNotificationsSetting {...rules} />
        </>
      )}
    </RuleSettingsDrawer>
  );
}

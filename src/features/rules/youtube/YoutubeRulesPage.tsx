/*
 * Shows the YouTube rules of one child in two sections, a switch for the website and the list of
 * YouTube apps, and decides beforehand whether the page is to be shown. The switch reads the web
 * rules from the store and changes them through setYoutubeWebBlocked. The app section gets its on
 * or off state from RulePage, which hands the app rules to its child function. Beside the page
 * stand two thunk makers: load fetches the app rules if needed, and redirect may send the parent
 * elsewhere.
 */
import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { redirectToAddDeviceFlyover } from '~/features/rules/addDevice/addDeviceThunks';
import { RulePage } from '~/features/rules/page/RulePage';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import type { PageProps } from '~/shell/router/routeTypes';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { replaceWithAppRules } from '~/state/navigation/openers/rules';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { fetchAppRulesIfNeeded } from '~/state/rules/loadRulesThunks';
import { isYoutubeDomainNotBlocked } from '~/state/rules/web/webRuleSelectors';
import { YoutubeAppRulesList } from './YoutubeAppRulesList';
import { setYoutubeWebBlocked } from './youtubeThunks';
import './YoutubeRulesPage.css';

function BrowserAccess({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  // The present state doubles as the isBlocked argument below. When the switch is on, true is
  // passed and the website is blocked at once; when it is off, false is passed and the
  // confirmation opens. Until that is confirmed the rules, and so this value, stay as they are.
  const isAllowed = useSelector((state: RootState) => isYoutubeDomainNotBlocked(state, profileId));
  return (
    <SettingList testId="YotubeRulesWebBrowserList">
      <SettingRow
        testId="YoutubeRulesEnableWebListItem"
        title={translate('Browser access to YouTube.com')}
        switchId="youtube_web_rule"
        switchTestId="YoutubeRulesEnableWeb"
        isOn={isAllowed}
        onChange={() => dispatch(setYoutubeWebBlocked(profileId, isAllowed))}
      />
    </SettingList>
  );
}

/** The two ways in which a child reaches YouTube: a browser and the app. */
export function Page({ params: { profileId = '' } }: PageProps) {
  return (
    <RulePage
      title={translate('YouTube Monitoring')}
      profileId={profileId}
      needsAppRules
      description={translate(
        'Allow, limit or block access to the YouTube.com website and the YouTube app.',
      )}
    >
      {({ appRules }) => (
        <div className="par-youtube-rules">
          <section>
            <GroupHeader>{translate('Block or allow access to YouTube.com')}</GroupHeader>
            <BrowserAccess profileId={profileId} />
          </section>
          <section>
            <GroupHeader>{translate('Block or set time limits for the YouTube app')}</GroupHeader>
            <YoutubeAppRulesList profileId={profileId} isEnabled={appRules.isApplicationList} />
          </section>
        </div>
      )}
    </RulePage>
  );
}

export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return fetchAppRulesIfNeeded(profileId);
}

export function redirect({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const path = `/profiles/${profileId}/rules/youtube-rules/addDeviceFlyover`;
    // A truthy answer means the redirect is settled, so nothing more is dispatched; going on could
    // replace the flyover with the app rules.
    if (await dispatch(redirectToAddDeviceFlyover(profileId, path))) return;
    // Reached when the flyover was not needed. With the flag on, the app rules take this page's
    // place; with it off, nothing is dispatched and the page stays.
    if (FEATURE_FLAG_REGISTRY.useHideYoutubeRules.isEnabled()) {
      dispatch(replaceWithAppRules(profileId));
    }
  };
}

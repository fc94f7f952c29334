/*
 * Lists the child's YouTube apps as rule cards, or says why there are none to set. The apps come
 * from the store, while the parent passes in whether app rules are on. Three outcomes are tried in
 * order: no app, app rules off, and finally the cards inside a shared sheet provider.
 */
import { useSelector } from 'react-redux';
import { PLATFORM_IOS } from '~/config/codes/devices';
import { APPLICATION_BLOCKED } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { AppRuleCard } from '~/features/rules/apps/AppRuleCard';
import { AppRuleSheetProvider } from '~/features/rules/apps/AppRuleSheetProvider';
import { Link } from '~/kit/buttons/Link';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { GenericPageNames } from '~/observers/names/pages';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getYoutubeAppRules } from '~/state/rules/apps/appRuleSelectors';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';

interface YoutubeAppRulesListProps {
  readonly profileId: string;
  /** Whether the child's app rules are on. */
  readonly isEnabled: boolean;
}

function NoYoutubeApp({ profileId }: Pick<YoutubeAppRulesListProps, 'profileId'>) {
  // The name is read here, so the list itself does not depend on the profile record.
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  return (
    <EmptyPlaceholder
      coloredBackground
      smallText
      testId="YoutubeRulesNoYoutubeAppsTrackedPlaceHolder"
      text={
        <p>
          {translate(
            'Not currently tracking YouTube app activity on any iOS or Android devices for {1}{{profileName}}{/1}',
            { profileName: name, 1: renderStrong },
          )}
        </p>
      }
    />
  );
}

/** The YouTube app on each platform on which the child has it. */
export function YoutubeAppRulesList({ profileId, isEnabled }: YoutubeAppRulesListProps) {
  // The fallback stands outside the selector: a new empty array made inside it would differ at
  // each run and cause needless renders.
  const apps = useSelector((state: RootState) => getYoutubeAppRules(state, profileId)) ?? [];
  // Comes before the check of isEnabled, since a hint to enable app controls would not help a
  // child who has no YouTube app.
  if (apps.length === 0) return <NoYoutubeApp profileId={profileId} />;
  if (!isEnabled) {
    return (
      <InstructionBlock testId="YoutubeRulesAppRulesDisabledPlaceHolder">
        {translate(
          'To enable YouTube app controls, go to {1}Games & Apps{/1} and enable application controls.',
          { 1: (text) => <Link href={`#/profiles/${profileId}/rules/appRules`}>{text}</Link> },
        )}
      </InstructionBlock>
    );
  }
  // One provider surrounds the cards, so they share it instead of each having its own. The notice
  // needs both conditions: a blocked app on iOS gets it, while a blocked app on Android or an iOS
  // app with another action passes false, which React renders as nothing.
  return (
    <AppRuleSheetProvider
      profileId={profileId}
      pageName={GenericPageNames.YouTubeRules}
      insightsPageName={GenericPageNames.GamesAppsRules}
    >
      {apps.map((app) => (
        <AppRuleCard
          key={getAppKey(app)}
          profileId={profileId}
          app={app}
          info={
            app.action === APPLICATION_BLOCKED &&
            app.platform === PLATFORM_IOS && (
              <InstructionBlock className="par-youtube-rules__notice">
                {translate(
                  'Blocking access to the YouTube app will also block YouTube website and all iOS devices',
                )}
              </InstructionBlock>
            )
          }
        />
      ))}
    </AppRuleSheetProvider>
  );
}

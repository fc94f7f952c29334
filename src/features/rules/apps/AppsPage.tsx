import { useState } from 'react';
import { translate } from '~/config/translate';
import { redirectToAddDeviceFlyover } from '~/features/rules/addDevice/addDeviceThunks';
import { AppCategoriesTab } from '~/features/rules/apps/categories/AppCategoriesTab';
import { RulePage } from '~/features/rules/page/RulePage';
import { RuleSwitch } from '~/features/rules/page/RuleSwitch';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import type { PageProps } from '~/shell/router/routeTypes';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';
import type { AppRulesRecord } from '~/state/rules/apps/appRulesRecord';
import { fetchAppRulesIfNeeded } from '~/state/rules/loadRulesThunks';
import { setAppFilterSearch } from '~/state/rules/profileRulesSlice';
import { AppRulesAppsTab } from './AppRulesAppsTab';
import { setAppRulesEnabled } from './appStatusThunks';
import './AppsPage.css';

interface GamesAndAppsRulesProps {
  readonly profileId: string;
  readonly appRules: AppRulesRecord;
  readonly tab: string;
  readonly onChangeTab: (tab: string) => void;
}

function GamesAndAppsRulesTabs({ profileId, appRules, tab, onChangeTab }: GamesAndAppsRulesProps) {
  const isOff = !appRules.isApplicationList;
  const apps = (
    <DeactivableContent disabled={isOff} className="par-apps-page__panel">
      <AppRulesAppsTab profileId={profileId} appRules={appRules} />
    </DeactivableContent>
  );

  if (!areAppsBlockedByCategory()) return apps;
  return (
    <Tabs onChange={onChangeTab} testId="app-rules-by-category-tabs">
      <TabPanel name="categories" content={translate('Categories')} active={tab === 'categories'}>
        <DeactivableContent disabled={isOff} className="par-apps-page__panel">
          <AppCategoriesTab profileId={profileId} appRules={appRules} />
        </DeactivableContent>
      </TabPanel>
      <TabPanel name="apps" content={translate('App exceptions')} active={tab === 'apps'}>
        {apps}
      </TabPanel>
    </Tabs>
  );
}

/** What a child may do with which app. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  // Kept here, where it outlasts a turn of the screen.
  const [tab, setTab] = useState('categories');
  return (
    <RulePage
      title={translate('Games & Apps')}
      profileId={profileId}
      needsAppRules
      onOpenSettings={() =>
        dispatch(openDrawer({ drawer: 'GamesAndAppSettings', params: { profileId } }))
      }
      settingsTestId="app-rules-settings-icon"
      placeholder={<PlaceholderRows count={7} discSize={40} />}
    >
      {({ appRules }) => (
        <>
          <RuleSwitch
            id="appRulesEnabled"
            testId="appRulesEnabled"
            label={translate('Enable games & apps rules')}
            isOn={appRules.isApplicationList}
            onChange={(isOn) => dispatch(setAppRulesEnabled(profileId, isOn))}
          />
          <InstructionBlock className="par-apps-page__instruction">
            {translate("Allow, block, or set time limits for your child's apps.")}
          </InstructionBlock>
          <GamesAndAppsRulesTabs
            key={profileId}
            profileId={profileId}
            appRules={appRules}
            tab={tab}
            onChangeTab={setTab}
          />
        </>
      )}
    </RulePage>
  );
}

/** What was searched before, or for another child, is no longer looked for. */
export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return (dispatch) => {
    dispatch(setAppFilterSearch(''));
    return dispatch(fetchAppRulesIfNeeded(profileId));
  };
}

export function redirect({ profileId = '' }: RouteParams): AppThunk<Promise<boolean>> {
  return redirectToAddDeviceFlyover(
    profileId,
    `/profiles/${profileId}/rules/appRules/addDeviceFlyover`,
  );
}

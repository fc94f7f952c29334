import { useMemo, useState, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import { openAppInsightsDrawer } from '~/state/activity/appInsights/openAppInsights';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { findAppRuleByKey } from '~/state/rules/apps/appRuleSelectors';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import { AppRuleActionSheet, type ListOfApps } from './AppRuleActionSheet';
import { AppRuleActionsContext } from './appRuleActions';

interface AppRuleSheetProviderProps extends ListOfApps {
  /** Where the insights of an app are tracked, if not as the rest of the list. */
  readonly insightsPageName?: ListOfApps['pageName'];
  readonly children: ReactNode;
}

/** Gives the rows within it one sheet, in which the status of any of their apps is changed. */
export function AppRuleSheetProvider({
  children,
  insightsPageName,
  ...list
}: AppRuleSheetProviderProps) {
  const dispatch = useAppDispatch();
  const { profileId } = list;
  const pageName = insightsPageName ?? list.pageName;
  const [appKey, setAppKey] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const app = useSelector((state: RootState) => findAppRuleByKey(state, profileId, appKey));
  const hasInsights = useSelector(canShowAppInsights);
  const profileUid = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).uid);

  const actions = useMemo(() => {
    const tellMore = ({ exe: packageName, platform, name }: AppRuleRecord) => {
      dispatch(openAppInsightsDrawer({ packageName, platform, name, profileUid, pageName }));
    };
    return {
      onChangeStatus: (chosen: AppRuleRecord) => {
        setAppKey(getAppKey(chosen));
        setIsOpen(true);
      },
      onTellMore: hasInsights ? tellMore : undefined,
    };
  }, [dispatch, hasInsights, profileUid, pageName]);

  return (
    <AppRuleActionsContext value={actions}>
      {children}
      {app && (
        <AppRuleActionSheet
          key={appKey}
          {...list}
          app={app}
          isOpen={isOpen}
          onOpenChange={setIsOpen}
        />
      )}
    </AppRuleActionsContext>
  );
}

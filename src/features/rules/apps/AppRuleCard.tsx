import { memo, use, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { StatusTrigger } from '~/features/rules/page/StatusTrigger';
import { AppRow } from '~/shell/apps/AppRow';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import { openNonBlockableAppModal } from '~/state/navigation/openers/rules';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getAppStatus } from '~/state/rules/apps/appStatusSelectors';
import { isBlockedUnsupportedBrowsers } from '~/state/rules/web/webRuleSelectors';
import { AppRuleActionsContext } from './appRuleActions';
import { AppStatusMark, getStatusText } from './appStatuses';
import { useAppLabel } from './useAppLabel';
import './statusColumn.css';

interface AppRuleCardProps {
  readonly profileId: string;
  readonly app: AppRuleRecord;
  /** Shows the status without its word, as on a phone. */
  readonly isCompact?: boolean;
  /** Stands below: what the rule also does. */
  readonly info?: ReactNode;
}

/** An app with what holds for it. Where nothing can be changed, a press says why. */
export const AppRuleCard = memo(function AppRuleCard({
  profileId,
  app,
  isCompact,
  info,
}: AppRuleCardProps) {
  const dispatch = useAppDispatch();
  const { onChangeStatus, onTellMore } = use(AppRuleActionsContext);
  const status = useSelector((state: RootState) => getAppStatus(state, profileId, app));
  const isBlockedBrowser = useSelector(
    (state: RootState) =>
      app.isUnsupportedBrowser && isBlockedUnsupportedBrowsers(state, profileId) === true,
  );
  const label = useAppLabel(profileId, app);
  const isLocked = !app.blockable || isBlockedBrowser;

  const explain = () => {
    dispatch(
      isBlockedBrowser
        ? openModal(toModalPath('UnsupportedBrowsersBlockedModal', { appKey: getAppKey(app) }))
        : openNonBlockableAppModal('appRules', profileId, getAppKey(app)),
    );
  };

  return (
    <>
      <AppRow
        app={app}
        testId="AppRulesCard"
        className={isCompact ? undefined : 'par-status-column'}
        isDisabled={isBlockedBrowser}
        onInfoActionClick={onTellMore && (() => onTellMore(app))}
        rightElement={
          <StatusTrigger
            of={label}
            text={getStatusText(status)}
            icon={<AppStatusMark status={status} isFaint={isLocked} />}
            isLocked={isLocked}
            isCompact={isCompact}
            onClick={isLocked ? explain : () => onChangeStatus(app)}
            testId={`${isLocked ? 'disabled-info' : 'trigger'}-${app.name}-${status}`}
          />
        }
      />
      {info}
    </>
  );
});

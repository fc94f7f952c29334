import { useSelector } from 'react-redux';
import { getPlatformDisplayName } from '~/config/codes/devices';
import { EVENT_ACTION_ALERTED, EVENT_REASON_WEBSITE_ALERT } from '~/config/codes/events';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { GlobeActivityIcon, PlatformActivityIcon } from '~/shell/icons/ActivityIcons';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import {
  ACTIVITY_TYPE,
  type AppUsageRecord,
  type WebDomainUsageRecord,
} from '~/state/activity/summary/summaryRecords';
import { getAppsAndWebActivity } from '~/state/activity/summary/summarySelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getPlatformCode } from '~/state/devices/platforms';
import { openSummaryAppInsights } from '~/features/dashboard/summary/summaryCardThunks';
import { ActivityListRow } from './ActivityListRow';
import { ActivityRows, type SummaryActivityListProps } from './ActivityRows';

function describeVisit({ action, reason }: WebDomainUsageRecord): string {
  if (action !== EVENT_ACTION_ALERTED) return translate('Web');
  return reason === EVENT_REASON_WEBSITE_ALERT
    ? translate('Browsing alert')
    : translate('Alerted category');
}

function WebsiteRow({ item }: { readonly item: WebDomainUsageRecord }) {
  return (
    <ActivityListRow
      icon={
        <GlobeActivityIcon
          size="small"
          className={kitClassNames(
            'SummaryCardActivityIcon',
            item.action === EVENT_ACTION_ALERTED && 'SummaryCardActivityIcon--warning',
          )}
        />
      }
      title={item.host}
      subtitle={describeVisit(item)}
      rightSubtitle={formatDurationShort(item.minutes)}
    />
  );
}

interface AppUsageRowProps {
  readonly item: AppUsageRecord;
  readonly onInfo: (() => void) | undefined;
}

function AppUsageRow({ item, onInfo }: AppUsageRowProps) {
  const platform = getPlatformDisplayName(item);
  return (
    <ActivityListRow
      icon={
        <PlatformActivityIcon
          size="small"
          platform={item.platform}
          src={item.thumbnail}
          className="SummaryCardActivityIcon"
        />
      }
      title={item.name}
      subtitle={platform ? translate('{{platform}} app', { platform }) : translate('App')}
      rightSubtitle={formatDurationShort(item.minutes)}
      onInfoActionClick={onInfo}
    />
  );
}

export function AppsAndWebActivityList({ profileId, limit }: SummaryActivityListProps) {
  const dispatch = useAppDispatch();
  const items = useSelector(getAppsAndWebActivity);
  const hasInsights = useSelector(canShowAppInsights);

  return (
    <ActivityRows items={items} limit={limit} gap="16" rowHeight={40}>
      {(item) => {
        if (item.type === ACTIVITY_TYPE.WebDomain) {
          return <WebsiteRow key={`webActivity_${item.host}`} item={item} />;
        }
        // Of an app without a known platform, the service can tell nothing.
        const isKnown = hasInsights && getPlatformCode(item.platform) !== undefined;
        return (
          <AppUsageRow
            key={`appActivity_${item.exe}_${item.platform}`}
            item={item}
            onInfo={isKnown ? () => dispatch(openSummaryAppInsights(item, profileId)) : undefined}
          />
        );
      }}
    </ActivityRows>
  );
}

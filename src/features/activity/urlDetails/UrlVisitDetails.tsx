import { useSelector } from 'react-redux';
import { EVENT_TYPE } from '~/config/codes/events';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { VideoMoreActions } from '~/shell/actions/VideoMoreActions';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { VideoRow } from '~/shell/widgets/VideoRow';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { openEventUrl } from '~/state/activity/urlDetails/openEventUrl';
import {
  filterBlockedItems,
  filterNotBlockedItems,
  filterVideoItems,
  filterWebItems,
  isVideo,
  type UrlDetailsEntry,
  UrlDetailsRecord,
} from '~/state/activity/urlDetails/urlDetailsRecord';
import {
  getUrlDetailsByEventKey,
  hasUrlDetailsFailed,
} from '~/state/activity/urlDetails/urlDetailsSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { UrlDetailsSiteListItem } from './UrlDetailsSiteListItem';
import { ReputationPlaceholder, UrlReputationSeals } from './UrlReputationSeals';
import { UrlScreenshotSummary, YoutubeVisitHeader } from './UrlVisitHeaders';

const NO_DETAILS = UrlDetailsRecord.create();

interface EntriesProps {
  readonly eventKey: string;
  readonly entries: readonly UrlDetailsEntry[];
}

function EntryGroup({ title, eventKey, entries }: EntriesProps & { readonly title: string }) {
  const dispatch = useAppDispatch();
  if (entries.length === 0) return null;
  const open = (entry: UrlDetailsEntry) => dispatch(openEventUrl(eventKey, entry));
  return (
    <section>
      <GroupHeader>{title}</GroupHeader>
      <ul className="par-url-details__entries">
        {entries.map((entry) =>
          isVideo(entry) ? (
            <VideoRow
              key={entry.key}
              video={entry}
              onOpen={open}
              menu={<VideoMoreActions video={entry} eventKey={eventKey} />}
            />
          ) : (
            <UrlDetailsSiteListItem key={entry.key} site={entry} onOpen={open} />
          ),
        )}
      </ul>
    </section>
  );
}

function EntryGroups({ eventKey, entries }: EntriesProps) {
  if (entries.length === 0) {
    return <EmptyPlaceholder centered text={translate('Information not available')} />;
  }
  const videos = filterVideoItems(entries);
  const sites = filterWebItems(entries);
  const groups = [
    [translate('Blocked videos'), filterBlockedItems(videos)],
    [translate('Watched videos'), filterNotBlockedItems(videos)],
    [translate('Blocked websites'), filterBlockedItems(sites)],
    [translate('Visited'), filterNotBlockedItems(sites)],
  ] as const;
  return groups.map(([title, group]) => (
    <EntryGroup key={title} title={title} eventKey={eventKey} entries={group} />
  ));
}

interface UrlVisitDetailsProps {
  readonly event: EventRecord;
  readonly onRetry: () => void;
}

export function UrlVisitDetails({ event, onRetry }: UrlVisitDetailsProps) {
  const { key: eventKey, type } = event;
  const dispatch = useAppDispatch();
  const known = useSelector((state: RootState) => getUrlDetailsByEventKey(state, eventKey));
  const hasFailed = useSelector((state: RootState) => hasUrlDetailsFailed(state, eventKey));
  const { screenshot, reputation, items } = known ?? NO_DETAILS;
  const isYoutube = type === EVENT_TYPE.Youtube;
  const openSite = () => dispatch(openEventUrl(eventKey));

  return (
    <>
      {isYoutube ? (
        <YoutubeVisitHeader event={event} items={known?.items} onOpen={openSite} />
      ) : (
        <UrlScreenshotSummary event={event} screenshot={screenshot} onOpen={openSite} />
      )}
      <LoadFrame
        size="card"
        status={hasFailed ? 'error' : 'loading'}
        hasData={known !== undefined}
        placeholder={
          <>
            {!isYoutube && <ReputationPlaceholder />}
            <PlaceholderRows discSize={0} />
          </>
        }
        errorText={translate('The details of this visit could not be loaded.')}
        onRetry={onRetry}
        className="par-url-details__loaded"
      >
        {!isYoutube && <UrlReputationSeals reputation={reputation} />}
        <EntryGroups eventKey={eventKey} entries={items} />
      </LoadFrame>
    </>
  );
}

import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { EVENT_TYPE } from '~/config/codes/events';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { EventMoreActions } from '~/shell/actions/EventMoreActions';
import { getEventActionsTitle } from '~/shell/actions/eventTitle';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { EventRecord, isSafeNetworkEvent } from '~/state/activity/timeline/eventRecord';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import { isAppWebEvent } from '~/state/activity/timeline/eventTraits';
import { fetchUrlDetails } from '~/state/activity/urlDetails/urlDetailsThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { MissingEvent } from './MissingEvent';
import { UrlDetailsSafeNetwork } from './UrlDetailsSafeNetwork';
import { UrlVisitDetails } from './UrlVisitDetails';
import './EventUrlDetailsDrawer.css';

interface EventUrlDetailsParams {
  readonly profileId: string | number;
  readonly eventKey: string;
}

/** An app's rule decides about the websites in it, and a safe network has no rule. */
function hasRuleMenu(event: EventRecord): boolean {
  if (isSafeNetworkEvent(event) || isAppWebEvent(event)) return false;
  const isYoutube = event.type === EVENT_TYPE.Youtube;
  return !isYoutube || !FEATURE_FLAG_REGISTRY.useHideYoutubeRules.isEnabled();
}

function EventContent({ event, onRetry }: { event: EventRecord; onRetry: () => void }) {
  return isSafeNetworkEvent(event) ? (
    <UrlDetailsSafeNetwork event={event} />
  ) : (
    <UrlVisitDetails event={event} onRetry={onRetry} />
  );
}

/** What a child did on a website or on YouTube, or on which safe network its device was. */
export function EventUrlDetailsDrawer({
  params: { profileId = '', eventKey = '' },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<EventUrlDetailsParams>) {
  const dispatch = useAppDispatch();
  const event = useSelector((state: RootState) => getEventByKey(state, eventKey));
  const isKnown = event !== undefined;

  const load = () => {
    // The drawer itself says what did not load.
    dispatch(fetchUrlDetails(profileId, eventKey)).catch(() => undefined);
  };
  const start = useEffectEvent(load);
  // After a link, the timeline may bring the event only now.
  useEffect(() => {
    if (isKnown) start();
  }, [isKnown]);

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <div className="par-url-details__title">
          <DrawerTitle
            title={event ? getEventActionsTitle(event) : translate('Activity Timeline')}
            titleRenderAs="h1"
            marginBottom="0"
          />
          {event && hasRuleMenu(event) && (
            // Another key than the event's own, whose menu is in the timeline.
            <EventMoreActions
              event={EventRecord.create({ ...event, key: `${eventKey}-drawer` })}
              isVisit
            />
          )}
        </div>
        {event ? (
          <EventContent event={event} onRetry={load} />
        ) : (
          <MissingEvent profileId={profileId} />
        )}
      </DrawerBody>
    </DrawerContainer>
  );
}

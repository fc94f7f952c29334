/*
 * Holds the rules by which each type of event is shown, as a table from type to EventKind.
 * getEventKind looks a type up there and falls back to the Facebook kind for its range of codes,
 * then to OTHER, so it has an answer for unknown types too. Kinds with much in common are spread
 * from a shared base or built by `contact`, and whatever follows the spread replaces the base's
 * part. Most parts are functions of the event, which describeEvent calls while it builds a row.
 */
import type { ReactElement } from 'react';
import { PLATFORM_IOS } from '~/config/codes/devices';
import {
  APP_NAME_CALCULATOR,
  APP_NAME_MESSAGING,
  EVENT_TYPE,
  type EventType,
  SEARCH_ENGINE,
} from '~/config/codes/events';
import { capitalize } from '~/config/text/texts';
import { translate } from '~/config/translate';
import {
  AppActivityIcon,
  CallIncomingActivityIcon,
  CallMissedActivityIcon,
  CallOutgoingActivityIcon,
  LocationActivityIcon,
  MessageAlertActivityIcon,
  PanicActivityIcon,
  SafeNetworkActivityIcon,
  SearchActivityIcon,
  SmsIncomingActivityIcon,
  SmsOutgoingActivityIcon,
  SocialActivityIcon,
  WebActivityIcon,
  YoutubeActivityIcon,
} from '~/shell/icons/ActivityIcons';
import { isHiddenCaller, nameCaller } from '~/state/activity/callers';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { TimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';
import { isLocationAvailable } from '~/state/places/location/locationRecord';
import { getLocationAddressLabel } from '~/state/places/location/locationStatusSelectors';
import {
  type ContentBubble,
  getMessageBubble,
  getSearchBubble,
  getTextBubble,
  getThreatBubble,
  getVoiceBubble,
} from './contentBubble';
import {
  countPages,
  countVisits,
  getActionLevel,
  getWebLabel,
  getYoutubeLabel,
  type TopLabel,
} from './webTexts';

/** How one kind of event reads in the timeline. What is not named isn't there. */
interface EventKind {
  /**
   * Required like the title, as a row can't do without them; describeEvent has a default for
   * everything else.
   */
  readonly icon: (event: EventRecord, highlight: TimelineHighlightKind) => ReactElement;
  /** What only the icon shows, for who doesn't see it. */
  readonly iconText?: () => string;
  /** `contactName` is what the parents call whom the event is with. */
  readonly title: (event: EventRecord, contactName: string) => string;
  /** Follows the time. */
  readonly label?: (event: EventRecord) => TopLabel | undefined;
  /** The time is red as well. */
  readonly isUrgent?: (event: EventRecord) => boolean;
  /** Below the title, before the device. */
  readonly detail?: (event: EventRecord) => string;
  /**
   * Gives undefined where the event has no text to quote, and the row then has no bubble.
   */
  readonly bubble?: (event: EventRecord) => ContentBubble | undefined;
  /**
   * Not enough alone: describeEvent also wants an event that can be blocked and that no school
   * decided about.
   */
  readonly hasMenu?: (event: EventRecord) => boolean;
  /** Pressing the row leads somewhere, not only to the menu. */
  readonly hasDetails?: (event: EventRecord) => boolean;
  /**
   * Has an effect only together with hasDetails, since describeEvent asks for both.
   */
  readonly invitesToDetails?: boolean;
  readonly hidesTimeSpent?: boolean;
  /**
   * Leaves the device's name out of the sublabel even if the child uses several devices.
   */
  readonly hidesDevice?: boolean;
}

const always = (): boolean => true;
const isPanic = ({ panicMode }: EventRecord): boolean => panicMode;
const isIOS = ({ platform }: EventRecord): boolean => platform === PLATFORM_IOS;
/**
 * A search offers its menu and details only if an alert key came with it; others are just shown.
 */
const isAlerted = ({ searchAlertKey }: EventRecord): boolean => Boolean(searchAlertKey);

/**
 * The name the parents gave is passed last, beside the event's own name and number; nameCaller
 * weighs them.
 */
function getCallerName({ name, socialContactId }: EventRecord, contactName: string): string {
  return nameCaller(name, socialContactId, contactName);
}

/** There is nothing to show below a name then, and nothing that a rule could be about. */
function lacksNumber({ name, socialContactId }: EventRecord): boolean {
  return !socialContactId || isHiddenCaller(name, socialContactId);
}

/**
 * Two stored names are constants that need a translation. Any other name is shown as it was
 * recorded.
 */
function getAppName({ name }: EventRecord): string {
  if (name === APP_NAME_CALCULATOR) return translate('Calculator');
  return name === APP_NAME_MESSAGING ? translate('Messaging') : name;
}

/** A call or a text message. */
function contact(
  icon: ReactElement,
  iconText: () => string,
  getBlockedText?: () => string,
): EventKind {
  // A text for blocking does two things at once: it becomes the red label and makes the time
  // urgent. Without it the kind has neither. There is no hasDetails, so such a row can open
  // nothing but the menu.
  return {
    icon: () => icon,
    iconText,
    title: getCallerName,
    label: () => getBlockedText && { text: getBlockedText(), level: 'danger' },
    isUrgent: () => getBlockedText !== undefined,
    // The number is added only if it says something new. Name "Anna" with number "555" shows
    // "555"; a name equal to the number, a missing name or a hidden caller shows nothing.
    detail: (event) => {
      const { name, socialContactId: number } = event;
      return name && name !== number && !lacksNumber(event) ? number : '';
    },
    hidesDevice: true,
    // iPhones let nobody set rules for calls.
    hasMenu: (event) => !isIOS(event) && !lacksNumber(event),
  };
}

/**
 * These are functions so that translate runs when a row is described and not when the module
 * loads, before a language may be chosen.
 */
const incomingCall = () => translate('Incoming call');
const outgoingCall = () => translate('Outgoing call');
const missedCall = () => translate('Missed call');
const unansweredCall = () => translate('Unanswered call');
const incomingSms = () => translate('Incoming SMS');
const outgoingSms = () => translate('Outgoing SMS');
const blockedCall = () => translate('Blocked call');
const blockedSms = () => translate('Blocked SMS');

/**
 * Shared by the location types. It has no menu, and its row can be pressed only if the location is
 * available.
 */
const LOCATION: EventKind = {
  icon: ({ panicMode }) => <LocationActivityIcon state={panicMode ? 'panic' : undefined} />,
  title: ({ location }) => getLocationAddressLabel(location),
  hasDetails: ({ location }) => isLocationAvailable(location),
};

/**
 * Has no title, so it isn't a whole EventKind until the types that spread it add one.
 */
const SAFE_NETWORK = {
  icon: () => <SafeNetworkActivityIcon />,
  hasMenu: always,
  hasDetails: always,
  invitesToDetails: true,
} as const;

/**
 * Common to the three alerts, which add their own icon and title. The time spent is hidden.
 */
const THREAT = {
  bubble: getThreatBubble,
  hasMenu: always,
  hasDetails: always,
  hidesTimeSpent: true,
} as const;

/**
 * The last resort for unknown types. Host and name may both be empty; describeEvent then falls
 * back to the title of the event's actions.
 */
const OTHER: EventKind = {
  icon: () => <AppActivityIcon />,
  title: ({ host, name }) => host || name,
};

const FACEBOOK: EventKind = {
  icon: () => <SocialActivityIcon platform="facebook" />,
  title: () => 'Facebook',
};
const FACEBOOK_TEXT: EventKind = { ...FACEBOOK, bubble: getTextBubble };
/**
 * Borrows the general app icon in place of the Facebook one and keeps the title.
 */
const FACEBOOK_VIDEO: EventKind = { ...FACEBOOK, icon: OTHER.icon };

/**
 * Partial on purpose of the type: a missing entry is no error, because getEventKind supplies a
 * fallback.
 */
const KINDS: Readonly<Partial<Record<EventType, EventKind>>> = {
  [EVENT_TYPE.Web]: {
    // Colour and label both come from getActionLevel, so a blocked visit is "danger" in each.
    icon: ({ action }) => <WebActivityIcon color={getActionLevel(action)} />,
    title: ({ host }) => host,
    label: getWebLabel,
    detail: countPages,
    hasMenu: always,
    hasDetails: always,
    invitesToDetails: true,
  },
  [EVENT_TYPE.Youtube]: {
    icon: () => <YoutubeActivityIcon />,
    title: () => translate('YouTube History'),
    label: getYoutubeLabel,
    detail: countVisits,
    hasMenu: always,
    hasDetails: always,
    invitesToDetails: true,
    hidesTimeSpent: true,
  },
  [EVENT_TYPE.App]: {
    // The name is compared in lower case, so "YouTube" and "youtube" get the same icon. The
    // thumbnail is used for other apps only.
    icon: (event) =>
      event.name.toLowerCase() === 'youtube' ? (
        <YoutubeActivityIcon />
      ) : (
        <AppActivityIcon src={event.thumbnail} isIOS={isIOS(event)} />
      ),
    title: getAppName,
    hasMenu: always,
  },
  [EVENT_TYPE.Search]: {
    icon: ({ searchEngine }, highlight) =>
      searchEngine === SEARCH_ENGINE.Youtube ? (
        <YoutubeActivityIcon />
      ) : (
        <SearchActivityIcon type={highlight} />
      ),
    // An engine named "bing" gives "Search on Bing", assuming capitalize raises the first letter;
    // without a name the general text stands.
    title: ({ searchEngineName: name }) =>
      name
        ? translate('Search on {{searchEngine}}', { searchEngine: capitalize(name) })
        : translate('Search /noun/'),
    bubble: getSearchBubble,
    hasMenu: isAlerted,
    hasDetails: isAlerted,
    hidesTimeSpent: true,
  },

  [EVENT_TYPE.CallsIncoming]: contact(<CallIncomingActivityIcon color="success" />, incomingCall),
  [EVENT_TYPE.CallsOutgoing]: contact(<CallOutgoingActivityIcon color="success" />, outgoingCall),
  [EVENT_TYPE.CallsMissed]: contact(<CallMissedActivityIcon color="warning" />, missedCall),
  [EVENT_TYPE.CallsUnanswered]: contact(<AppActivityIcon />, unansweredCall),
  [EVENT_TYPE.CallsBlockedIncoming]: contact(
    <CallIncomingActivityIcon color="danger" />,
    incomingCall,
    blockedCall,
  ),
  [EVENT_TYPE.CallsBlockedOutgoing]: contact(
    <CallOutgoingActivityIcon color="danger" />,
    outgoingCall,
    blockedCall,
  ),
  [EVENT_TYPE.SmsIncoming]: {
    ...contact(<SmsIncomingActivityIcon color="primary" />, incomingSms),
    bubble: getMessageBubble,
  },
  [EVENT_TYPE.SmsOutgoing]: {
    ...contact(<SmsOutgoingActivityIcon color="primary" />, outgoingSms),
    bubble: getMessageBubble,
  },
  [EVENT_TYPE.SmsBlockedIncoming]: {
    ...contact(<SmsIncomingActivityIcon color="danger" />, incomingSms, blockedSms),
    bubble: getMessageBubble,
  },
  [EVENT_TYPE.SmsBlockedOutgoing]: {
    ...contact(<SmsOutgoingActivityIcon color="danger" />, outgoingSms, blockedSms),
    bubble: getMessageBubble,
  },
  [EVENT_TYPE.Sms]: { ...OTHER, iconText: () => translate('SMS'), title: getCallerName },

  [EVENT_TYPE.Location]: {
    ...LOCATION,
    // An ordinary location has no label. In panic mode it gets the red one, and isUrgent colours
    // the time by the same condition.
    label: (event) =>
      isPanic(event) ? { text: translate('Location alert'), level: 'danger' } : undefined,
    isUrgent: isPanic,
  },
  [EVENT_TYPE.LocationLast]: { ...LOCATION, label: () => ({ text: translate('Last location') }) },
  [EVENT_TYPE.LocationUnvailable]: {
    ...LOCATION,
    // Has to follow the spread, or the icon of LOCATION would win.
    icon: () => <LocationActivityIcon state="unavailable" />,
  },
  [EVENT_TYPE.Panic]: {
    icon: ({ panicMode }) => <PanicActivityIcon state={panicMode ? 'enabled' : 'disabled'} />,
    title: ({ panicMode }) =>
      panicMode ? translate('Panic Alert Activated') : translate('Panic Alert Ended'),
    isUrgent: isPanic,
    hasMenu: always,
  },
  [EVENT_TYPE.SafeNetworkDisablingProtection]: {
    ...SAFE_NETWORK,
    title: () => translate('Connected to School Safe Network'),
  },
  [EVENT_TYPE.SafeNetworkEnablingProtection]: {
    ...SAFE_NETWORK,
    title: () => translate('Disconnected from School Safe Network'),
  },

  [EVENT_TYPE.MessageAlert]: {
    ...THREAT,
    icon: (_, highlight) => <MessageAlertActivityIcon type={highlight} />,
    // The sender's name from the event is used only if getCallerName finds nothing.
    title: (event, contactName) => getCallerName(event, contactName) || event.socialContactName,
  },
  [EVENT_TYPE.SocialMonitoringAlert]: {
    ...THREAT,
    icon: (event) => <AppActivityIcon src={event.socialNetworkPicture} isIOS={isIOS(event)} />,
    // The event's name comes first, then the group's name for a group and the contact's for any
    // other conversation. A group without a name ends as an empty text, which describeEvent
    // replaces.
    title: ({ name, conversationType, group, contactName }) =>
      name || (conversationType === 'group' ? group?.name : contactName) || '',
    // The participants help only where the event has no name of its own, so a named conversation
    // doesn't list them.
    detail: ({ name, group }) =>
      !name && group?.participants
        ? translate('with {{participants}}', { participants: group.participants })
        : '',
  },
  [EVENT_TYPE.VoiceAlert]: {
    ...THREAT,
    icon: (event) => <AppActivityIcon src={event.thumbnail} isIOS={isIOS(event)} />,
    title: ({ name }) => name,
    bubble: getVoiceBubble,
  },

  [EVENT_TYPE.Twitter]: {
    icon: () => <SocialActivityIcon platform="twitter" />,
    title: () => 'Twitter',
  },
  [EVENT_TYPE.FacebookSocialActivityContactPost]: FACEBOOK_TEXT,
  [EVENT_TYPE.FacebookSocialActivityUserComment]: FACEBOOK_TEXT,
  [EVENT_TYPE.FacebookSocialActivityUserLink]: FACEBOOK_TEXT,
  [EVENT_TYPE.FacebookSocialActivityUserPost]: FACEBOOK_TEXT,
  [EVENT_TYPE.FacebookSocialMediaUserVideo]: FACEBOOK_VIDEO,
  [EVENT_TYPE.FacebookSocialMediaContactVideo]: FACEBOOK_VIDEO,
};

/**
 * Compares numbers, both ends included, so it relies on the codes of this family lying next to
 * each other.
 */
function isFacebookType(type: EventType): boolean {
  return type >= EVENT_TYPE.FacebookSocial && type <= EVENT_TYPE.FacebookSocialMediaContactVideo;
}

/**
 * The table goes first, so Facebook posts with an entry keep their bubble or video icon, and only
 * the remaining types in the range get the plain kind.
 */
export function getEventKind(type: EventType): EventKind {
  return KINDS[type] ?? (isFacebookType(type) ? FACEBOOK : OTHER);
}

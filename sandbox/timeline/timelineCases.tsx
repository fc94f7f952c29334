/*
 * Lists events as the service sends them, each beside the row that the timeline should make of it.
 * A case gives only the fields that matter; `readCase` adds a child, a key, a time and one device,
 * and turns it into what the row's description is made from. It leaves `row` alone, which is the
 * expectation to compare with. Shared constants hold the usual fields, and since later spreads
 * win, a case changes them by naming a field after the spread. The groups are joined in
 * `TIMELINE_CASES`.
 */
import type { EventPayload } from '~/api/payloads/events';
import { EVENT_TYPE, type EventType } from '~/config/codes/events';
import type { DescribedEvent, EventRow } from '~/features/activity/row/describeEvent';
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
import { EventRecord } from '~/state/activity/timeline/eventRecord';
import { getTimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';

/**
 * The fields up to `around` are what goes in, and `row` is what should come out. Rows are
 * complete, so a part that should be absent is checked by leaving it out.
 */
export interface TimelineCase {
  /** As a parent would tell it. */
  readonly name: string;
  /** What the service sends of it. */
  readonly event: Omit<Partial<EventPayload>, 'type'> & { readonly type: number };
  /**
   * Puts the key of the event among the unread ones, which `readCase` then uses to work out the
   * highlight.
   */
  readonly isUnread?: boolean;
  /**
   * Replaces the defaults of `readCase`. The event and its highlight are barred because they are
   * derived from the case itself.
   */
  readonly around?: Partial<Omit<DescribedEvent, 'event' | 'highlight'>>;
  /** All that the row has. What is not named isn't there. */
  readonly row: Partial<EventRow> & Pick<EventRow, 'icon'>;
}

/**
 * The count of two matters as much as the name: most rows name the device only when the child has
 * more than one. With it, 12 visits become "12 visits on Tablet"; without it, "3 pages visited"
 * stands alone.
 */
const TABLET = { device: { name: 'Tablet', isDelegated: false }, deviceCount: 2 };
/**
 * On this platform app icons are marked as iOS, and calls lose the menu that they have elsewhere.
 */
const IPHONE = { platform: 4 };
const ANDROID = { platform: 2 };
const NUMBER = '+49 30 5550 1234';
/**
 * Marks a website as blocked by the school. With it among the categories, reason 9 reads "Blocked
 * by school" instead of "Blocked category", and the button explains the school instead of opening
 * a menu.
 */
const SAFETY_NET = 40;

/**
 * Gives "3 pages visited" and "9min" unless a case says otherwise. A single minute shows as
 * "<1min".
 */
const WEB = { type: EVENT_TYPE.Web, host: 'castle.example', pages: 3, minutes: 9 };
/**
 * Both counts are 3, but a blocked website is told in attempts: "3 attempts". The minute is there
 * to show that no time is given for it.
 */
const BLOCKED = { ...WEB, blocked_pages: 3, minutes: 1 };
/**
 * Visits to this host become "YouTube History" and are counted as visits, not pages. The 20
 * minutes must not appear in any of the rows.
 */
const VIDEOS = { type: EVENT_TYPE.Web, host: 'm.youtube.com', pages: 12, minutes: 20, ...ANDROID };

/**
 * The `as const` here and below keeps texts such as 'menu' as literal types, without which they
 * would widen to `string` and not fit the fields of a row.
 */
const DETAILS = { button: 'menu', opens: 'details' } as const;
const INVITING = { ...DETAILS, invitesToDetails: true } as const;
/**
 * The same button as in `DETAILS`, but the row itself opens the menu.
 */
const MENU = { button: 'menu', opens: 'menu' } as const;

/**
 * The label follows from `reason`: none without one, success for 4, warning for 6 and 8, danger
 * for 5, 7, 9 and 301. Rules of one colour share a mapped block, so a new reason needs only a line
 * there. Where the pages weren't counted, the line below the title falls back to the device alone,
 * and a count of one takes the singular, as in "1 page visited on Tablet".
 */
const WEB_CASES: readonly TimelineCase[] = [
  {
    name: 'A website that no rule is about',
    event: { ...WEB, categories: [4] },
    row: {
      icon: <WebActivityIcon color={undefined} />,
      title: 'castle.example',
      timeSpent: '9min',
      categories: ['Educational'],
      sublabel: '3 pages visited',
      ...INVITING,
    },
  },
  {
    name: 'One page, on one of two devices',
    event: { ...WEB, pages: 1, minutes: 1 },
    around: TABLET,
    row: {
      icon: <WebActivityIcon color={undefined} />,
      title: 'castle.example',
      timeSpent: '<1min',
      sublabel: '1 page visited on Tablet',
      ...INVITING,
    },
  },
  {
    name: 'Nobody counted the pages',
    event: { type: EVENT_TYPE.Web, host: 'castle.example' },
    around: TABLET,
    row: {
      icon: <WebActivityIcon color={undefined} />,
      title: 'castle.example',
      sublabel: 'Tablet',
      ...INVITING,
    },
  },
  {
    name: 'Allowed by the parents',
    event: { ...WEB, reason: 4 },
    row: {
      icon: <WebActivityIcon color="success" />,
      label: { text: 'Allowed website', level: 'success' },
      title: 'castle.example',
      timeSpent: '9min',
      sublabel: '3 pages visited',
      ...INVITING,
    },
  },
  ...(
    [
      ['The parents want to hear of the website', 6, 'Browsing alert'],
      ['The parents want to hear of its category', 8, 'Alerted category'],
    ] as const
  ).map(([name, reason, text]): TimelineCase => ({
    name,
    event: { ...WEB, reason },
    row: {
      icon: <WebActivityIcon color="warning" />,
      label: { text, level: 'warning' },
      title: 'castle.example',
      timeSpent: '9min',
      sublabel: '3 pages visited',
      ...INVITING,
    },
  })),
  ...(
    [
      ['A blocked website', { reason: 5 }, 'Blocked website'],
      ['A website of a blocked category', { reason: 7 }, 'Blocked category'],
      ['A website of a blocked category, newer', { reason: 9 }, 'Blocked category'],
      [
        'A website opened inside a blocked app',
        { reason: 301, package_name: 'com.castle' },
        'Blocked by app rule',
      ],
    ] as const
  ).map(([name, fields, text]): TimelineCase => ({
    name,
    event: { ...BLOCKED, ...fields },
    row: {
      icon: <WebActivityIcon color="danger" />,
      label: { text, level: 'danger' },
      title: 'castle.example',
      sublabel: '3 attempts',
      ...INVITING,
    },
  })),
  {
    name: 'Blocked by the school, which parents cannot change',
    event: { ...BLOCKED, reason: 9, categories: [7, SAFETY_NET] },
    around: TABLET,
    row: {
      icon: <WebActivityIcon color="danger" />,
      label: { text: 'Blocked by school', level: 'danger' },
      title: 'castle.example',
      button: 'aboutSchool',
      sublabel: 'School device',
    },
  },
  {
    name: 'Videos',
    event: { ...VIDEOS, categories: [6] },
    around: TABLET,
    row: {
      icon: <YoutubeActivityIcon />,
      title: 'YouTube History',
      sublabel: '12 visits on Tablet',
      ...INVITING,
    },
  },
  {
    name: 'One blocked attempt to see videos',
    event: { ...VIDEOS, reason: 5, blocked_pages: 1 },
    row: {
      icon: <YoutubeActivityIcon />,
      label: { text: 'Blocked', level: 'danger' },
      title: 'YouTube History',
      sublabel: '1 attempt',
      ...INVITING,
    },
  },
  {
    name: 'Videos that the parents want to hear of',
    event: { ...VIDEOS, reason: 6, pages: 1 },
    row: {
      icon: <YoutubeActivityIcon />,
      label: { text: 'Browsing alert', level: 'warning' },
      title: 'YouTube History',
      sublabel: '1 visit',
      ...INVITING,
    },
  },
];

/**
 * The 75 minutes check the step from minutes to hours: "1h 15min".
 */
const APP = {
  type: EVENT_TYPE.App,
  name: 'Blockhaven',
  thumbnail: 's3://icons/b.png',
  minutes: 75,
};

/**
 * A school device shows as "School device" and not by its own name, here CB-0042. An app that
 * can't be blocked offers an explanation in place of the menu and opens nothing. YouTube is known
 * by its name and gets its own icon even without a thumbnail.
 */
const APP_CASES: readonly TimelineCase[] = [
  {
    name: 'An app, on a device of the school',
    event: APP,
    around: { device: { name: 'CB-0042', isDelegated: true }, deviceCount: 2 },
    row: {
      icon: <AppActivityIcon src="s3://icons/b.png" isIOS={false} />,
      title: 'Blockhaven',
      timeSpent: '1h 15min',
      sublabel: 'School device',
      ...MENU,
    },
  },
  {
    name: 'An app that cannot be blocked, on an iPhone',
    event: { ...APP, name: 'Calculator', ...IPHONE },
    around: { isBlockable: false },
    row: {
      icon: <AppActivityIcon src="s3://icons/b.png" isIOS />,
      title: 'Calculator',
      timeSpent: '1h 15min',
      button: 'aboutApp',
    },
  },
  {
    name: 'The app for videos',
    event: { type: EVENT_TYPE.App, name: 'YouTube' },
    row: { icon: <YoutubeActivityIcon />, title: 'YouTube', ...MENU },
  },
];

/**
 * The name becomes the title and the number goes below it, unless the parents have a contact of
 * their own for it.
 */
const CALL = { name: 'Oma Helga', social_contact_id: NUMBER };

/**
 * Makes the case for one kind of call or message. The payload names the broad type, calls or SMS,
 * and carries the exact kind as its subtype. The last parameter is spread at the end of the row,
 * so it can add to or replace the usual parts. The device is given but must not show, because the
 * line below the title is taken by the number.
 */
function contactCase(
  type: EventType,
  icon: EventRow['icon'],
  iconText: string,
  row: Partial<EventRow> = {},
): TimelineCase {
  // Looks the code up backwards to get its name: the code of `CallsMissed` gives "CallsMissed, by
  // a child with two devices". If two names shared a code, the first would be taken; a code
  // without a name gives an empty text and counts as a call.
  const [name = ''] = Object.entries(EVENT_TYPE).find(([, code]) => code === type) ?? [];
  const isSms = name.startsWith('Sms');
  // A message travels as JSON inside a text field, and only its `message` may reach the bubble.
  // Calls have minutes instead, so 6 becomes "6min" in the row.
  return {
    name: `${name}, by a child with two devices`,
    event: {
      ...CALL,
      type: isSms ? EVENT_TYPE.Sms : EVENT_TYPE.Calls,
      subtype: type,
      ...(isSms ? { text: '{"message": "Pancakes on Sunday?"}' } : { minutes: 6 }),
    },
    around: TABLET,
    row: {
      icon,
      iconText,
      title: 'Oma Helga',
      ...(isSms ? { bubble: { text: 'Pancakes on Sunday?' } } : { timeSpent: '6min' }),
      sublabel: NUMBER,
      ...MENU,
      ...row,
    },
  };
}

/**
 * Handed to `contactCase` as its last argument, which adds the urgency and the label to an
 * otherwise usual row.
 */
const BLOCKED_CALL = { isUrgent: true, label: { text: 'Blocked call', level: 'danger' } } as const;
const BLOCKED_SMS = { isUrgent: true, label: { text: 'Blocked SMS', level: 'danger' } } as const;

/**
 * After the generated kinds come those where something is missing or competes. The parents' own
 * name for a contact wins over the one sent, but a hidden number wins over both, whether the mark
 * stands in the name or in the number. A number that serves as the title isn't repeated below it,
 * and the text `{}` makes no bubble. Without a subtype the direction is unknown, so the row says
 * just "SMS", with the plain icon and no menu.
 */
const CONTACT_CASES: readonly TimelineCase[] = [
  contactCase(
    EVENT_TYPE.CallsIncoming,
    <CallIncomingActivityIcon color="success" />,
    'Incoming call',
  ),
  contactCase(
    EVENT_TYPE.CallsOutgoing,
    <CallOutgoingActivityIcon color="success" />,
    'Outgoing call',
  ),
  contactCase(EVENT_TYPE.CallsMissed, <CallMissedActivityIcon color="warning" />, 'Missed call'),
  contactCase(EVENT_TYPE.CallsUnanswered, <AppActivityIcon />, 'Unanswered call'),
  contactCase(
    EVENT_TYPE.CallsBlockedIncoming,
    <CallIncomingActivityIcon color="danger" />,
    'Incoming call',
    BLOCKED_CALL,
  ),
  contactCase(
    EVENT_TYPE.CallsBlockedOutgoing,
    <CallOutgoingActivityIcon color="danger" />,
    'Outgoing call',
    BLOCKED_CALL,
  ),
  contactCase(EVENT_TYPE.SmsIncoming, <SmsIncomingActivityIcon color="primary" />, 'Incoming SMS'),
  contactCase(EVENT_TYPE.SmsOutgoing, <SmsOutgoingActivityIcon color="primary" />, 'Outgoing SMS'),
  contactCase(
    EVENT_TYPE.SmsBlockedIncoming,
    <SmsIncomingActivityIcon color="danger" />,
    'Incoming SMS',
    BLOCKED_SMS,
  ),
  contactCase(
    EVENT_TYPE.SmsBlockedOutgoing,
    <SmsOutgoingActivityIcon color="danger" />,
    'Outgoing SMS',
    BLOCKED_SMS,
  ),
  {
    name: 'A call with somebody whom the parents call otherwise, on an iPhone',
    event: { ...CALL, ...IPHONE, type: EVENT_TYPE.Calls, subtype: EVENT_TYPE.CallsIncoming },
    around: { contact: { name: 'Grandma' } },
    row: {
      icon: <CallIncomingActivityIcon color="success" />,
      iconText: 'Incoming call',
      title: 'Grandma',
      sublabel: NUMBER,
    },
  },
  {
    name: 'A call from a hidden number that a contact matches',
    event: { type: EVENT_TYPE.Calls, subtype: EVENT_TYPE.CallsMissed, name: '<hidden>' },
    around: { contact: { name: 'Grandma' } },
    row: {
      icon: <CallMissedActivityIcon color="warning" />,
      iconText: 'Missed call',
      title: 'Hidden Number',
    },
  },
  {
    name: 'A call whose number is hidden',
    event: {
      type: EVENT_TYPE.Calls,
      subtype: EVENT_TYPE.CallsMissed,
      name: 'Unknown',
      social_contact_id: '<hidden>',
    },
    row: {
      icon: <CallMissedActivityIcon color="warning" />,
      iconText: 'Missed call',
      title: 'Hidden Number',
    },
  },
  {
    name: 'A message of which only the number is known',
    event: {
      type: EVENT_TYPE.Sms,
      subtype: EVENT_TYPE.SmsIncoming,
      social_contact_id: NUMBER,
      text: '{}',
    },
    row: {
      icon: <SmsIncomingActivityIcon color="primary" />,
      iconText: 'Incoming SMS',
      title: NUMBER,
      ...MENU,
    },
  },
  {
    name: 'A message that nobody knows the direction of',
    event: { ...CALL, type: EVENT_TYPE.Sms },
    row: { icon: <AppActivityIcon />, iconText: 'SMS', title: 'Oma Helga' },
  },
];

/**
 * The address comes as JSON in a text. Its lines and the locality are joined with commas:
 * "Cantianstr. 24, Berlin".
 */
const ADDRESS = { location_address: '{"addressLines":["Cantianstr. 24"],"locality":"Berlin"}' };

/**
 * Places open their details without having a button, while panic events have the menu. The panic
 * flag on a location changes its icon, adds a label and makes it urgent. A panic event without
 * `enabled` means that the alert has ended, so a missing field counts as false here. The last
 * known place differs from a usual one only by its label, which has no level.
 */
const PLACE_CASES: readonly TimelineCase[] = [
  {
    name: 'Where a child was',
    event: { ...ADDRESS, type: EVENT_TYPE.Location },
    around: TABLET,
    row: {
      icon: <LocationActivityIcon state={undefined} />,
      title: 'Cantianstr. 24, Berlin',
      sublabel: 'Tablet',
      opens: 'details',
    },
  },
  {
    name: 'Where a child was when it asked for help',
    event: { ...ADDRESS, type: EVENT_TYPE.Location, panic_mode_enabled: true },
    row: {
      icon: <LocationActivityIcon state="panic" />,
      isUrgent: true,
      label: { text: 'Location alert', level: 'danger' },
      title: 'Cantianstr. 24, Berlin',
      opens: 'details',
    },
  },
  {
    name: 'Where a child was last',
    event: { ...ADDRESS, type: EVENT_TYPE.LocationLast },
    row: {
      icon: <LocationActivityIcon state={undefined} />,
      label: { text: 'Last location' },
      title: 'Cantianstr. 24, Berlin',
      opens: 'details',
    },
  },
  {
    name: 'The phone no longer tells where it is',
    event: { type: EVENT_TYPE.LocationUnvailable, location_type: 13 },
    row: { icon: <LocationActivityIcon state="unavailable" />, title: 'Location Services are OFF' },
  },
  {
    name: 'A child asks for help',
    event: { type: EVENT_TYPE.Panic, enabled: true },
    row: {
      icon: <PanicActivityIcon state="enabled" />,
      isUrgent: true,
      title: 'Panic Alert Activated',
      ...MENU,
    },
  },
  {
    name: 'A child no longer asks for help',
    event: { type: EVENT_TYPE.Panic },
    row: { icon: <PanicActivityIcon state="disabled" />, title: 'Panic Alert Ended', ...MENU },
  },
  {
    name: 'The school’s network protects',
    event: { type: EVENT_TYPE.SafeNetworkDisablingProtection },
    row: {
      icon: <SafeNetworkActivityIcon />,
      title: 'Connected to School Safe Network',
      ...INVITING,
    },
  },
  {
    name: 'The family’s rules protect again',
    event: { type: EVENT_TYPE.SafeNetworkEnablingProtection },
    row: {
      icon: <SafeNetworkActivityIcon />,
      title: 'Disconnected from School Safe Network',
      ...INVITING,
    },
  },
];

/**
 * The engine is sent in lower case and capitalised in the title, so `google` gives "Search on
 * Google".
 */
const SEARCH = { type: EVENT_TYPE.Search, search_engine: 'google', text: 'how do owls sleep' };
/**
 * A chat alert with a severity and one message. The cases add whom the chat was with, which
 * decides the title and the line below it.
 */
const SOCIAL = {
  type: EVENT_TYPE.SocialMonitoringAlert,
  service_category_code: 'messaging',
  social_network_picture: 'https://icons.example/pingo.png',
  severity: 3,
  threat_messages: ['nobody likes you'],
};
/**
 * The expected icon must have the same props as the one the row makes, so the picture is the one
 * in `SOCIAL` and only the iOS mark varies.
 */
const pingo = (isIOS = false) => (
  <AppActivityIcon src="https://icons.example/pingo.png" isIOS={isIOS} />
);

/**
 * Of several messages the bubble shows the last and counts the rest: three of them give "c" with 2
 * others, and a single one gives no count. A severity of 0 is left out of the row, whereas 2 and 3
 * are kept. A group with an empty name is told by its participants below a general title; a chat
 * with one person has that person as its title. The search with an alert is the one case marked
 * unread, which gives it the highlighted icon.
 */
const ALERT_CASES: readonly TimelineCase[] = [
  {
    name: 'A search',
    event: SEARCH,
    row: {
      icon: <SearchActivityIcon type="default" />,
      title: 'Search on Google',
      bubble: { text: 'how do owls sleep' },
    },
  },
  {
    name: 'A search for videos',
    event: { ...SEARCH, search_engine: 'youtube' },
    row: {
      icon: <YoutubeActivityIcon />,
      title: 'Search on Youtube',
      bubble: { text: 'how do owls sleep', icon: 'search' },
    },
  },
  {
    name: 'A worrying search that no parent has seen',
    event: { ...SEARCH, search_inappropriate: true, search_alert_key: 's1', severity: 2 },
    isUnread: true,
    row: {
      icon: <SearchActivityIcon type="alert-highlighted" />,
      severity: 2,
      title: 'Search on Google',
      bubble: { text: 'how do owls sleep' },
      isBubbleCut: true,
      ...DETAILS,
    },
  },
  {
    name: 'A worrying text message',
    event: {
      type: EVENT_TYPE.MessageAlert,
      social_contact_name: 'Ben',
      threat_messages: ['first', 'second'],
      severity: 0,
    },
    row: {
      icon: <MessageAlertActivityIcon type="alert" />,
      title: 'Ben',
      bubble: { text: 'second', others: 1 },
      isBubbleCut: true,
      ...DETAILS,
    },
  },
  {
    name: 'A worrying chat in a group without a name',
    event: { ...SOCIAL, conversation_type: 1, group: { name: '', participants: 'Ben, Mia' } },
    around: TABLET,
    row: {
      icon: pingo(),
      severity: 3,
      title: 'Message alert',
      sublabel: 'with Ben, Mia on Tablet',
      bubble: { text: 'nobody likes you' },
      isBubbleCut: true,
      ...DETAILS,
    },
  },
  {
    name: 'A worrying chat with one person, on an iPhone',
    event: { ...SOCIAL, ...IPHONE, conversation_type: 0, contact_name: 'Ben' },
    row: {
      icon: pingo(true),
      severity: 3,
      title: 'Ben',
      bubble: { text: 'nobody likes you' },
      isBubbleCut: true,
      ...DETAILS,
    },
  },
  {
    name: 'Three worrying things said in a game',
    event: { type: EVENT_TYPE.VoiceAlert, name: 'Blockhaven', threat_messages: ['a', 'b', 'c'] },
    row: {
      icon: <AppActivityIcon src="" isIOS={false} />,
      title: 'Blockhaven',
      bubble: { text: 'c', icon: 'voice', others: 2 },
      isBubbleCut: true,
      ...DETAILS,
    },
  },
];

/**
 * One element for all the posts; the two videos replace it with the plain icon.
 */
const FACEBOOK = <SocialActivityIcon platform="facebook" />;
/**
 * Each entry has the type, the sentence expected for it and, where needed, further parts of the
 * row. Every event is sent with the same text and both pictures, so an entry without a bubble or
 * picture checks that the row leaves them out. A shared photo must take `social_object_pic` and an
 * own one `picture_big`, which is why the two addresses differ. An empty sentence is expected as
 * an empty text, not as a missing one.
 */
const POSTS: readonly (readonly [EventType, string, Partial<EventRow>?])[] = [
  [EVENT_TYPE.FacebookSocialContact, ''],
  [EVENT_TYPE.FacebookSocialActivityUserPost, 'Emma added a new post', { bubble: { text: 'Hi' } }],
  [EVENT_TYPE.FacebookSocialActivityUserProfile, 'Emma has updated profile info'],
  [
    EVENT_TYPE.FacebookSocialActivityUserComment,
    'Emma commented on their own post',
    { bubble: { text: 'Hi' } },
  ],
  [EVENT_TYPE.FacebookSocialActivityUserEvent, 'Emma created new event'],
  [
    EVENT_TYPE.FacebookSocialActivityContactPost,
    "Emma posted at Ben's wall",
    { bubble: { text: 'Hi' } },
  ],
  [EVENT_TYPE.FacebookSocialActivityContactComment, 'Ben added a comment'],
  [EVENT_TYPE.FacebookSocialActivityContactLike, 'Ben liked something'],
  [EVENT_TYPE.FacebookSocialActivityUserContactPost, "Emma posted on the Ben's wall"],
  [EVENT_TYPE.FacebookSocialActivityUserLink, 'Emma posted a link', { bubble: { text: 'Hi' } }],
  [
    EVENT_TYPE.FacebookSocialActivityUserSharePhoto,
    'Emma shared a Ben photo',
    { picture: 'https://pictures.example/shared.jpg' },
  ],
  [
    EVENT_TYPE.FacebookSocialMediaUserPhoto,
    'Emma posted a new photo',
    { picture: 'https://pictures.example/own.jpg' },
  ],
  [
    EVENT_TYPE.FacebookSocialMediaUserVideo,
    'Emma posted a new video',
    { icon: <AppActivityIcon /> },
  ],
  [EVENT_TYPE.FacebookSocialMediaContactPhoto, 'Ben tagged Emma in a photo'],
  [
    EVENT_TYPE.FacebookSocialMediaContactVideo,
    'Ben tagged Emma in a video',
    { icon: <AppActivityIcon /> },
  ],
];

/**
 * The type's number in the name tells the Facebook cases apart when one fails. The entry's own
 * parts are spread last so that they can replace the icon. An unknown type must still give a row,
 * with the plain icon and the host as its title.
 */
const SOCIAL_CASES: readonly TimelineCase[] = [
  ...POSTS.map(([type, post, row]): TimelineCase => ({
    name: `Facebook (${type})`,
    event: {
      type,
      social_contact_name: 'Ben',
      text: 'Hi',
      social_object_pic: 'https://pictures.example/shared.jpg',
      picture_big: 'https://pictures.example/own.jpg',
    },
    row: { icon: FACEBOOK, title: 'Facebook', post, ...row },
  })),
  {
    name: 'Twitter',
    event: { type: EVENT_TYPE.Twitter },
    row: { icon: <SocialActivityIcon platform="twitter" />, title: 'Twitter' },
  },
  {
    name: 'Something that this app knows nothing of',
    event: { type: EVENT_TYPE.Unknown, host: 'castle.example' },
    row: { icon: <AppActivityIcon />, title: 'castle.example' },
  },
];

/**
 * Joins the groups in one list, so a case added to a group is included without a change here.
 */
export const TIMELINE_CASES = [
  ...WEB_CASES,
  ...APP_CASES,
  ...CONTACT_CASES,
  ...PLACE_CASES,
  ...ALERT_CASES,
  ...SOCIAL_CASES,
];

/**
 * Turns a case into the input for a row. The defaults are those of a child with one device and an
 * app that may be blocked, so a case speaks up only where it differs.
 */
export function readCase({ event: fields, isUnread, around }: TimelineCase): DescribedEvent {
  // The case's fields come after the key and the time and could replace them. The key must stay
  // `e1`, though: the set of unread keys below is built with it, and an event with another key
  // would not be found there.
  const event = EventRecord.fromPayload({ key: 'e1', dt: '2026-11-12 17:41:00', ...fields });
  // The name is the one in the expected Facebook sentences, such as "Emma posted a link", so the
  // two must change together. The highlight is worked out from the finished event, and `around`
  // comes last so that it overrides the defaults.
  return {
    event,
    profileName: 'Emma',
    deviceCount: 1,
    isBlockable: true,
    highlight: getTimelineHighlightKind(event, new Set(isUnread ? ['e1'] : [])),
    ...around,
  };
}

/*
 * Decides what a parent can do about an event. A table maps the event type to a builder, which
 * returns options in menu order and puts false where a condition rules one out;
 * getEventMoreActionsOptions then drops those gaps. Each option carries a thunk made for its
 * event, which does its work only once the menu dispatches it. Nothing here reads the store: what
 * depends on it arrives as EventConditions.
 */
import type { ReactElement } from 'react';
import {
  ACTION_VIEW_DETAILS,
  ACTION_VIEW_YOUTUBE_SETTINGS,
  ACTION_VISIT,
  EVENT_TYPE,
  type EventType,
} from '~/config/codes/events';
import {
  APPLICATION_ALLOWED,
  APPLICATION_ALWAYS_ALLOWED,
  APPLICATION_BLOCKED,
  CALLSMS_RULES_ALLOW,
  CALLSMS_RULES_BLOCK,
  PANIC_ACTION_SEE_CONTACTS,
  PANIC_ACTION_SEE_DETAILS,
  PANIC_ACTION_SEE_STOP,
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  WEBFILTER_IGNORE,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { AlertMeIcon, AllowIcon, BlockIcon, IgnoreIcon } from '~/shell/icons/RuleIcons';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { AppThunk } from '~/state/core/rootState';
import {
  applyMessageAlertEventAction,
  applySafeNetworkEventAction,
  applySearchAlertEventAction,
} from '~/state/rules/eventActions/eventActionsAlertThunks';
import {
  applyAppEventAction,
  VIEW_APP_INSIGHTS,
} from '~/state/rules/eventActions/eventActionsAppThunks';
import {
  applyCallsAndSmsEventAction,
  applyPanicEventAction,
} from '~/state/rules/eventActions/eventActionsContactThunks';
import { applyWebEventAction } from '~/state/rules/eventActions/eventActionsWebThunks';

/**
 * One entry of the menu, with a thunk in place of a click handler, so that this code needs no
 * dispatch.
 */
interface EventOption {
  /**
   * Must be unique within one menu, since the menu uses it as the React key and as the option's
   * value.
   */
  readonly index: string;
  readonly icon: ReactElement;
  readonly label: string;
  readonly run: AppThunk<unknown>;
}

export interface EventConditions {
  /** The details are on screen already, or this deployment has none. */
  readonly isVisited: boolean;
  /**
   * Adds the insights option to the menu of an app event.
   */
  readonly hasInsights: boolean;
  /**
   * Adds the always allowed option, which stands before the plain allow option for an app.
   */
  readonly canAlwaysAllow: boolean;
  /**
   * Adds the option that leads to the rules for videos.
   */
  readonly hasYoutubeRules: boolean;
}

/**
 * Lets a builder write "condition && option" in place, which keeps the order of the menu readable
 * in the code.
 */
type MaybeOption = EventOption | false;
type OptionsOf = (event: EventRecord, conditions: EventConditions) => readonly MaybeOption[];

/**
 * Several builders share this entry and differ only in the thunk. Its index is fixed, so a menu
 * can hold it only once.
 */
function viewDetails(run: AppThunk<unknown>): EventOption {
  const icon = (
    <Icon
      type={IconType.fileCircleInfo}
      family={IconFamily.solid}
      size={IconSize.lg}
      color={IconColor.primary}
    />
  );
  return { index: 'View-details', icon, label: translate('View details'), run };
}

/**
 * Yields one option for a site inside an app and five for any other site. The fifth depends on
 * isVisited: closed details can be opened, while open details offer the visit instead.
 */
const getWebOptions: OptionsOf = (event, { isVisited }) => {
  // Made before the early return because both results can use it. Building the thunk early does
  // not run it.
  const seeDetails = viewDetails(applyWebEventAction(event, ACTION_VIEW_DETAILS));
  // Of a site inside an app, only the app has a rule.
  if (event.packageName) return [seeDetails];
  return [
    {
      index: 'Allow',
      icon: <AllowIcon />,
      label: translate('Allow'),
      run: applyWebEventAction(event, WEBFILTER_ALLOW),
    },
    {
      index: 'Alert-me',
      icon: <AlertMeIcon />,
      label: translate('Alert me'),
      run: applyWebEventAction(event, WEBFILTER_ALERT),
    },
    {
      index: 'Block',
      icon: <BlockIcon />,
      label: translate('Block'),
      run: applyWebEventAction(event, WEBFILTER_BLOCK),
    },
    {
      index: 'Ignore',
      icon: <IgnoreIcon />,
      label: translate('Ignore'),
      run: applyWebEventAction(event, WEBFILTER_IGNORE),
    },
    isVisited
      ? {
          index: 'Visit-site',
          icon: <Icon type={IconType.arrowCircleRight} />,
          label: translate('Visit site'),
          run: applyWebEventAction(event, ACTION_VISIT),
        }
      : seeDetails,
  ];
};

/**
 * Both options are conditional, so the menu can end up empty: with the details open and no rules
 * for videos, the array is two times false and the filter leaves nothing. Videos go through the
 * same thunk as websites, with a different action code.
 */
const getYoutubeOptions: OptionsOf = (event, { isVisited, hasYoutubeRules }) => [
  !isVisited && viewDetails(applyWebEventAction(event, ACTION_VIEW_DETAILS)),
  hasYoutubeRules && {
    index: 'Manage-rules',
    icon: <Icon type={IconType.cog} />,
    label: translate('Manage rules'),
    run: applyWebEventAction(event, ACTION_VIEW_YOUTUBE_SETTINGS),
  },
];

/**
 * Allow and block are offered for each app event; the other two depend on the conditions. With
 * both conditions true the order is always allowed, allow, block, insights, and with both false
 * only the middle two remain.
 */
const getAppOptions: OptionsOf = (event, { canAlwaysAllow, hasInsights }) => [
  canAlwaysAllow && {
    index: 'Always-allow',
    icon: <Icon type={IconType.star} family={IconFamily.solid} square color={IconColor.report} />,
    label: translate('Always allowed'),
    run: applyAppEventAction(event, APPLICATION_ALWAYS_ALLOWED),
  },
  {
    index: 'Allow',
    icon: <AllowIcon />,
    label: translate('Allow'),
    run: applyAppEventAction(event, APPLICATION_ALLOWED),
  },
  {
    index: 'Block',
    icon: <BlockIcon />,
    label: translate('Block'),
    run: applyAppEventAction(event, APPLICATION_BLOCKED),
  },
  hasInsights && {
    index: 'Insights',
    icon: <Icon type={IconType.infoCircle} />,
    label: translate('Insights'),
    run: applyAppEventAction(event, VIEW_APP_INSIGHTS),
  },
];

/**
 * Serves calls and text messages in either direction, including blocked ones. The conditions play
 * no part, so both options are there each time.
 */
const getCallOptions: OptionsOf = (event) => [
  {
    index: 'Always-allow-calls',
    icon: <AllowIcon />,
    label: translate('Always allow calls'),
    run: applyCallsAndSmsEventAction(event, CALLSMS_RULES_ALLOW),
  },
  {
    index: 'Always-block-calls',
    icon: <BlockIcon />,
    label: translate('Always block calls'),
    run: applyCallsAndSmsEventAction(event, CALLSMS_RULES_BLOCK),
  },
];

/**
 * The option to turn off panic mode is added only while the event says that the mode is on, so an
 * alarm that is over shows three options and a running one shows four.
 */
const getPanicOptions: OptionsOf = (event) => [
  viewDetails(applyPanicEventAction(event, PANIC_ACTION_SEE_DETAILS)),
  {
    index: 'See-details',
    icon: <Icon type={IconType.eye} />,
    label: translate('See details'),
    run: applyPanicEventAction(event, PANIC_ACTION_SEE_DETAILS),
  },
  {
    index: 'View-trusted-contacts',
    icon: <Icon type={IconType.eye} />,
    label: translate('View trusted contacts'),
    run: applyPanicEventAction(event, PANIC_ACTION_SEE_CONTACTS),
  },
  event.panicMode && {
    index: 'Turn-off-panic-mode',
    icon: <Icon type={IconType.powerOff} />,
    label: translate('Turn off panic mode'),
    run: applyPanicEventAction(event, PANIC_ACTION_SEE_STOP),
  },
];

/**
 * One builder for both the enabling and the disabling event, since the thunk receives the event
 * itself and no action code.
 */
const getSafeNetworkOptions: OptionsOf = (event) => [
  viewDetails(applySafeNetworkEventAction(event)),
];

/**
 * Shared by message, social monitoring and voice alerts, which offer the conversation as their
 * only option.
 */
const getMessageAlertOptions: OptionsOf = (event) => [
  {
    index: 'View-conversation',
    icon: <Icon type={IconType.fileCircleInfo} />,
    label: translate('View conversation'),
    run: applyMessageAlertEventAction(event),
  },
];

/**
 * Only a search that raised an alert has details to show. Without the key the list is empty after
 * filtering.
 */
const getSearchOptions: OptionsOf = (event) => [
  event.searchAlertKey !== undefined && viewDetails(applySearchAlertEventAction(event)),
];

/** An event whose type is not here has no menu. */
const OPTIONS_BY_TYPE: Partial<Record<EventType, OptionsOf>> = {
  [EVENT_TYPE.Web]: getWebOptions,
  [EVENT_TYPE.Youtube]: getYoutubeOptions,
  [EVENT_TYPE.App]: getAppOptions,
  [EVENT_TYPE.CallsIncoming]: getCallOptions,
  [EVENT_TYPE.CallsOutgoing]: getCallOptions,
  [EVENT_TYPE.CallsMissed]: getCallOptions,
  [EVENT_TYPE.CallsUnanswered]: getCallOptions,
  [EVENT_TYPE.CallsBlockedIncoming]: getCallOptions,
  [EVENT_TYPE.CallsBlockedOutgoing]: getCallOptions,
  [EVENT_TYPE.SmsIncoming]: getCallOptions,
  [EVENT_TYPE.SmsOutgoing]: getCallOptions,
  [EVENT_TYPE.SmsBlockedIncoming]: getCallOptions,
  [EVENT_TYPE.SmsBlockedOutgoing]: getCallOptions,
  [EVENT_TYPE.Panic]: getPanicOptions,
  [EVENT_TYPE.SafeNetworkDisablingProtection]: getSafeNetworkOptions,
  [EVENT_TYPE.SafeNetworkEnablingProtection]: getSafeNetworkOptions,
  [EVENT_TYPE.MessageAlert]: getMessageAlertOptions,
  [EVENT_TYPE.SocialMonitoringAlert]: getMessageAlertOptions,
  [EVENT_TYPE.VoiceAlert]: getMessageAlertOptions,
  [EVENT_TYPE.Search]: getSearchOptions,
};

/** What a parent can do about an event, in the order of its menu. */
export function getEventMoreActionsOptions(
  event: EventRecord,
  conditions: EventConditions,
): readonly EventOption[] {
  // A type without a builder gives undefined here, which becomes an empty list. A place event, for
  // example, ends up with no options.
  const options = OPTIONS_BY_TYPE[event.type]?.(event, conditions) ?? [];
  // Removes the options that a condition ruled out and keeps the rest in order. Comparing with
  // false also narrows the element type, so the result needs no cast.
  return options.filter((option) => option !== false);
}

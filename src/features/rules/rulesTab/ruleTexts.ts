/*
 * Maps each rule section to the translated name, description and icon with which it is shown. The
 * return type is a full record over the sections, so a section added to that type without a look
 * here does not compile. The texts depend on nothing but the translation lookup; which rules are
 * shown, and in what order, is not decided here.
 */
import type { RuleSection } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { IconFamily, IconType } from '~/kit/icons/iconType';

interface RuleLook {
  readonly name: string;
  readonly description: string;
  readonly icon: IconType;
  /**
   * Set for icons from another family than the usual one; here that is the brand icon of youtube.
   */
  readonly iconFamily?: IconFamily;
}

/** How each rule is presented to the parents. */
export function getRuleLooks(): Readonly<Record<RuleSection, RuleLook>> {
  // The object is built anew on each call, so the texts are translated when they are asked for and
  // not once at import. The result therefore has a new identity each time, which matters to code
  // that compares by reference.
  return {
    webFiltering: {
      name: translate('Web Filtering'),
      description: translate('Allow and block websites and content categories'),
      icon: IconType.ban,
    },
    gamesAndApps: {
      name: translate('Games & Apps'),
      description: translate('Allow, block, and set time limits for apps'),
      icon: IconType.icons,
    },
    dailyTimeLimits: {
      name: translate('Daily Time Limits'),
      description: translate('Set daily screen time allowances'),
      icon: IconType.hourglassHalf,
    },
    routines: {
      name: translate('Routines'),
      description: translate('Schedule custom rules for specific moments of the day'),
      icon: IconType.calendarAlt,
    },
    restrictedTimes: {
      name: translate('Restricted Times'),
      description: translate('Schedule screen-free hours throughout the day'),
      icon: IconType.lockAlt,
    },
    location: {
      name: translate('Location'),
      description: translate('Monitor where your child is and has been'),
      icon: IconType.mapMarkerAlt,
    },
    smartMonitoring: {
      name: translate('Smart alerts'),
      description: translate('Receive alerts for concerning online conversations'),
      icon: IconType.bell,
    },
    callsAndSms: {
      name: translate('Calls & messages'),
      description: translate('See call details and message content'),
      icon: IconType.phonePlus,
    },
    panicButton: {
      name: translate('Panic Button'),
      description: translate('Allow your child to send alerts to trusted contacts'),
      icon: IconType.sirenOn,
    },
    youtube: {
      name: translate('YouTube Monitoring'),
      description: translate('Allow, block, and limit access to YouTube'),
      icon: IconType.youtube,
      iconFamily: IconFamily.brands,
    },
  };
}

/** What may need a parent's attention, as far as a bar above the dashboard tells of it. */
export interface TopBarFacts {
  readonly isLoading: boolean;
  readonly alertsCount: number;
  /** Names of the devices on which protection was tampered with. */
  readonly tamperedDevices: readonly string[];
  /** The now card says it already: nothing protects the child any more. */
  readonly doesNowCardTellTampering: boolean;
  readonly hasIosKeyboardMonitoringOff: boolean;
  readonly isKeyboardTamperingTopbarDismissed: boolean;
  readonly isDelegationEnabledForTheProfile: boolean;
  readonly isDelegated: boolean;
  readonly hasBeenInSafeNetwork: boolean;
  readonly isEligibleForOptInCampaign: boolean;
}

export type ProfileTopBar =
  | 'unreadAlerts'
  | 'tampering'
  | 'keyboardMonitoringOff'
  | 'delegation'
  | 'safeNetwork';

const CONDITIONS: Readonly<Record<ProfileTopBar, (facts: TopBarFacts) => boolean>> = {
  unreadAlerts: ({ alertsCount }) => alertsCount > 0,
  tampering: ({ tamperedDevices, doesNowCardTellTampering }) =>
    tamperedDevices.length > 0 && !doesNowCardTellTampering,
  keyboardMonitoringOff: (facts) =>
    facts.hasIosKeyboardMonitoringOff && !facts.isKeyboardTamperingTopbarDismissed,
  delegation: (facts) => facts.isDelegationEnabledForTheProfile && !facts.isDelegated,
  safeNetwork: (facts) => facts.hasBeenInSafeNetwork && facts.isEligibleForOptInCampaign,
};

/** The most urgent comes first. */
const BY_URGENCY = Object.keys(CONDITIONS) as ProfileTopBar[];

function findFirst(facts: TopBarFacts, bars: readonly ProfileTopBar[]): ProfileTopBar | undefined {
  return facts.isLoading ? undefined : bars.find((bar) => CONDITIONS[bar](facts));
}

/** The one bar that shows. */
export function chooseProfileTopBar(facts: TopBarFacts): ProfileTopBar | undefined {
  return findFirst(facts, BY_URGENCY);
}

/** What is told of it; the offer to manage a school's device is no notification. */
export function getTopBarAnalyticsReason(facts: TopBarFacts): ProfileTopBar | undefined {
  return findFirst(
    facts,
    BY_URGENCY.filter((bar) => bar !== 'delegation'),
  );
}

/*
 * Picks the short note on a rule's card from the child's devices, the school link and the steps
 * finished in the rules wizard. The checks run in a fixed order and the first match wins, so a
 * rule set by the wizard hides a missing device. The lists below say which sections each check
 * concerns, and null means that the card gets no note.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import type { RuleSection } from '~/config/screens/sections';
import { getSchoolLinkedStatus } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import {
  getProfileAndroidDevices,
  getProfileDelegatedWindowsDevices,
  getProfileDevices,
  getProfileIosDevices,
} from '~/state/devices/deviceSelectors';
import type { RulesWizardStep } from '~/state/wizard/steps';
import {
  getRulesWizardCompletedSteps,
  isSimplifiedRulesWizardEnabled,
} from '~/state/wizard/wizardSelectors';

/** What a rule's card says beside its name: that the wizard has set it, or what the rule needs. */
export type RuleCardLabel = 'setByWizard' | 'needsDevice' | 'needsPhone' | 'needsAndroid';

/**
 * One step can mark two cards: finishing BlockedApps labels both gamesAndApps and youtube.
 * Sections without an entry here are not labelled as set by the wizard.
 */
const WIZARD_STEPS: Readonly<Partial<Record<RuleSection, readonly RulesWizardStep[]>>> = {
  webFiltering: ['BlockedWebCategories'],
  dailyTimeLimits: ['DailyTimeLimit'],
  routines: ['SleepRoutine', 'StudyRoutine'],
  gamesAndApps: ['BlockedApps'],
  youtube: ['BlockedApps'],
  location: ['LocationPlaceAlerts'],
};
const NEEDS_DEVICE: readonly RuleSection[] = [
  'location',
  'callsAndSms',
  'gamesAndApps',
  'panicButton',
  'youtube',
];
const NEEDS_PHONE: readonly RuleSection[] = ['location', 'callsAndSms'];
const FOR_DESKTOPS_TOO: readonly RuleSection[] = ['gamesAndApps', 'youtube'];

function isSetByWizard(state: RootState, profileId: number, section: RuleSection): boolean {
  if (section === 'location' && !FEATURE_FLAG_REGISTRY.useRulesWizardLocation.isEnabled()) {
    return false;
  }
  const completed = getRulesWizardCompletedSteps(state, profileId);
  const steps = WIZARD_STEPS[section] ?? [];
  // For routines, one of SleepRoutine or StudyRoutine is enough.
  return isSimplifiedRulesWizardEnabled(state) && steps.some((step) => completed.includes(step));
}

/** The first that applies. */
export function getRuleCardLabel(
  state: RootState,
  profileId: number,
  section: RuleSection,
): RuleCardLabel | null {
  if (isSetByWizard(state, profileId, section)) return 'setByWizard';

  const hasOwnDevice = getProfileDevices(state, profileId).length > 0;
  if (getSchoolLinkedStatus(state) === 'linked') {
    const hasDesktop =
      hasOwnDevice || getProfileDelegatedWindowsDevices(state, profileId).length > 0;
    // With a delegated Windows device and no own one, gamesAndApps ends here without a note, while
    // location goes on to needsDevice.
    if (hasDesktop && FOR_DESKTOPS_TOO.includes(section)) return null;
    if (!hasOwnDevice && NEEDS_DEVICE.includes(section)) return 'needsDevice';
  }
  if (getProfileAndroidDevices(state, profileId).length > 0) return null;
  // Reached without an Android device, so an iPhone does not spare panicButton its note, though it
  // does for location.
  if (section === 'panicButton') return 'needsAndroid';
  const hasIphone = getProfileIosDevices(state, profileId).length > 0;
  return !hasIphone && NEEDS_PHONE.includes(section) ? 'needsPhone' : null;
}

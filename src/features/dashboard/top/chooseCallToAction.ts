import { createDecider, whereAll } from '~/config/decisionTree';

export interface CallToActionContext {
  readonly isRulesWizardDecisionReady: boolean;
  readonly shouldShowRulesWizardCTA: boolean;
  readonly isProfileLinkedToSchool: boolean;
  /** Any device that isn't a school's. */
  readonly accountHasPersonalDevices: boolean;
  readonly isAddDeviceCtaDismissed: boolean;
}

const decide = createDecider<CallToActionContext, 'rules-wizard' | 'add-device' | 'none'>();

/** Chooses what to ask of the parents for a child. It waits for the wizard, which goes first. */
export const profileDashboardCtaTree = decide(
  'profile dashboard CTA',
  whereAll({ isRulesWizardDecisionReady: Boolean }),
  decide(
    'Rules Wizard CTA should show',
    whereAll({ shouldShowRulesWizardCTA: Boolean }),
    'rules-wizard',
    decide(
      'profile is linked to a school',
      whereAll({ isProfileLinkedToSchool: Boolean }),
      decide(
        'account has personal devices',
        whereAll({ accountHasPersonalDevices: Boolean }),
        'none',
        decide(
          'add-device CTA dismissed',
          whereAll({ isAddDeviceCtaDismissed: Boolean }),
          'none',
          'add-device',
        ),
      ),
      'none',
    ),
  ),
  'none',
);

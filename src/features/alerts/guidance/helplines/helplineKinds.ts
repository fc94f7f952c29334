/*
 * Decides which kinds of help an alert category calls for, one ordered list for parents and one
 * for kids. The table names kinds, not contacts, so it is the same for every country:
 * resolveCategoryHelplines looks each kind up in the country's entry. List order is the order
 * shown, except for suicide and self_harm, where phone lines move ahead of links. For suicide in
 * the US, parents thus get 988, then 911, then Child Mind Institute. Kinds that resolve to an
 * identical contact are shown once.
 */
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import type { KidsHelplineKind, ParentsHelplineKind } from './helpline';

/**
 * The table is a Record over GuidanceCategory, so a category added there fails type-checking until
 * it has a row here.
 */
interface HelplineKinds {
  /**
   * May name 'emergencyNumber', which countries store as a bare string; the resolver wraps it with
   * a translated title.
   */
  readonly parents: readonly ParentsHelplineKind[];
  /**
   * Cannot name 'emergencyNumber'. Kinds found in both unions, such as 'crisisLine', are read from
   * the kids' half here.
   */
  readonly kids: readonly KidsHelplineKind[];
}

/** Who can help with what, the first to turn to first. */
export const HELPLINE_KINDS_BY_CATEGORY: Readonly<Record<GuidanceCategory, HelplineKinds>> = {
  adult_activity: {
    parents: ['mentalHealth', 'digitalSafety'],
    kids: ['youthSupport', 'takeItDown'],
  },
  alcohol_or_tobacco: { parents: ['healthWellbeing'], kids: ['youthSupport', 'crisisLine'] },
  bullying: { parents: ['mentalHealth', 'bullying'], kids: ['youthSupport', 'bullying'] },
  dangerous_challenges: {
    parents: ['crisisLine', 'digitalSafety'],
    kids: ['youthSupport', 'threat'],
  },
  depression: {
    parents: ['mentalHealth', 'emergencyNumber'],
    kids: ['youthSupport', 'crisisLine'],
  },
  drugs: { parents: ['healthWellbeing'], kids: ['youthSupport', 'crisisLine'] },
  eating_disorder: {
    parents: ['mentalHealth', 'healthWellbeing'],
    kids: ['youthSupport', 'bullying'],
  },
  grooming: { parents: ['digitalSafety'], kids: ['youthSupport', 'grooming'] },
  harassment: { parents: ['bullying', 'digitalSafety'], kids: ['youthSupport', 'bullying'] },
  hate: { parents: ['bullying', 'digitalSafety'], kids: ['youthSupport', 'bullying'] },
  illegal_activity: { parents: ['crisisLine', 'digitalSafety'], kids: ['youthSupport', 'threat'] },
  illness_or_pain: { parents: ['healthWellbeing'], kids: ['youthSupport', 'crisisLine'] },
  school_cheating: { parents: ['mentalHealth'], kids: ['youthSupport', 'bullying'] },
  school_or_homework_abandonment: { parents: ['mentalHealth'], kids: ['youthSupport', 'bullying'] },
  self_harm: {
    parents: ['mentalHealth', 'crisisLine', 'emergencyNumber'],
    kids: ['youthSupport', 'crisisLine'],
  },
  sexual_pornography: {
    parents: ['mentalHealth', 'digitalSafety'],
    kids: ['youthSupport', 'takeItDown'],
  },
  parental_control_tampering: { parents: ['mentalHealth'], kids: ['youthSupport'] },
  violence: { parents: ['mentalHealth'], kids: ['youthSupport', 'threat'] },
  violence_graphic: { parents: ['mentalHealth'], kids: ['youthSupport', 'threat'] },
  weapons: { parents: ['crisisLine'], kids: ['youthSupport', 'crisisLine'] },
  privacy: { parents: ['digitalSafety'], kids: ['youthSupport', 'takeItDown'] },
  weight_control: { parents: ['mentalHealth'], kids: ['youthSupport', 'bullying'] },
  radicalization_extremism: {
    parents: ['bullying', 'crisisLine', 'digitalSafety'],
    kids: ['youthSupport', 'bullying'],
  },
  suicide: {
    parents: ['mentalHealth', 'crisisLine', 'emergencyNumber'],
    kids: ['youthSupport', 'crisisLine'],
  },
};

/*
 * Names ready-made school states, built from one set of defaults with a few fields replaced. They
 * leave out the school's name, which SchoolChange also has.
 */
import type { SchoolChange } from '../service/changeSchool';

/** What a school can do that parents notice, from what it does by itself on. */
const USUAL = {
  isLinked: true,
  isSwitchedOff: false,
  hours: 'timetable',
  sharingTime: 'all',
  hides: [],
  allowsPause: true,
  allowsPauseInClass: false,
  allowsDelegation: true,
  allowsEndOfDelegation: true,
  delegatedTo: null,
} satisfies Omit<SchoolChange, 'name'>;

/**
 * The spread has to come first so that the fields after it win: 'pauses also in class' ends with
 * hours 'inClass' and allowsPauseInClass true, the rest as in USUAL. The last scene carries
 * isLinked alone, without the defaults.
 */
export const SCHOOL_SCENES: Readonly<Record<string, Omit<SchoolChange, 'name'>>> = {
  'Monday to Friday, 8 to 14': USUAL,
  'in class': { ...USUAL, hours: 'inClass' },
  'a free afternoon': { ...USUAL, hours: 'free' },
  weekend: { ...USUAL, hours: 'weekend' },
  holidays: { ...USUAL, hours: 'holidays' },
  'pauses also in class': { ...USUAL, hours: 'inClass', allowsPauseInClass: true },
  'allows no pause': { ...USUAL, allowsPause: false },
  'parents set the rules': { ...USUAL, delegatedTo: 'here' },
  'keeps parents to their rules': {
    ...USUAL,
    delegatedTo: 'here',
    allowsEndOfDelegation: false,
  },
  'another parent sets the rules': { ...USUAL, delegatedTo: 'elsewhere' },
  'leaves no rules to parents': { ...USUAL, allowsDelegation: false },
  'tells of no activity': { ...USUAL, sharingTime: 'none' },
  'hides videos and searches': { ...USUAL, hides: ['videos', 'searches'] },
  'has ended the service': { ...USUAL, isSwitchedOff: true },
  'no longer knows the child': { isLinked: false },
};

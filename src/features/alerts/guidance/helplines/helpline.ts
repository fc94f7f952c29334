import type { Weekday } from '~/config/dates/weekTime';

/** When somebody answers, by the country's own clock. */
export type HelplineHours =
  | '24 hours'
  | {
      readonly from: string;
      readonly to: string;
      /** The first and the last; without them it is every day. */
      readonly days?: readonly [Weekday, Weekday];
    };

/** Somebody to call, or a page to visit. */
export type Helpline =
  | {
      readonly title: string;
      readonly phone: string;
      /** Only what a source says: where it is not known, nothing. */
      readonly hours?: HelplineHours | undefined;
    }
  | { readonly title: string; readonly url: string };

export function phoneHelpline(title: string, phone: string, hours?: HelplineHours): Helpline {
  return { title, phone, hours };
}

export function linkHelpline(title: string, url: string): Helpline {
  return { title, url };
}

export type ParentsHelplineKind =
  | 'mentalHealth'
  | 'healthWellbeing'
  | 'bullying'
  | 'crisisLine'
  | 'emergencyNumber'
  | 'digitalSafety';

export type KidsHelplineKind =
  | 'youthSupport'
  | 'crisisLine'
  | 'threat'
  | 'grooming'
  | 'bullying'
  | 'takeItDown';

export interface CountryHelplines {
  readonly parents: Readonly<
    Record<Exclude<ParentsHelplineKind, 'emergencyNumber'>, Helpline> & {
      /** Only the number: what it is called depends on the parents' language. */
      emergencyNumber: string;
    }
  >;
  readonly kids: Readonly<Record<KidsHelplineKind, Helpline>>;
}

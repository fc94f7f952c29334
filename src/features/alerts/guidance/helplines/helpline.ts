/** Somebody to call, or a page to visit. */
export type Helpline =
  | { readonly title: string; readonly phone: string }
  | { readonly title: string; readonly url: string };

export function phoneHelpline(title: string, phone: string): Helpline {
  return { title, phone };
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

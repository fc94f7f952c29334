import { translate } from '~/config/translate';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { phoneHelpline, type Helpline } from './helpline';
import { HELPLINE_KINDS_BY_CATEGORY } from './helplineKinds';
import { HELPLINES_BY_COUNTRY } from './helplinesByCountry';

interface CategoryHelplines {
  readonly parents: readonly Helpline[];
  readonly kids: readonly Helpline[];
}

/** In some countries one line serves several kinds of trouble. */
function withoutRepeats(helplines: readonly Helpline[]): readonly Helpline[] {
  return [...new Map(helplines.map((helpline) => [JSON.stringify(helpline), helpline])).values()];
}

/** Where a life may be at risk, somebody to talk to comes before something to read. */
const CALL_FIRST: readonly GuidanceCategory[] = ['suicide', 'self_harm'];

function arrange(category: GuidanceCategory, helplines: readonly Helpline[]): readonly Helpline[] {
  const lines = withoutRepeats(helplines);
  if (!CALL_FIRST.includes(category)) return lines;
  return [...lines.filter((line) => 'phone' in line), ...lines.filter((line) => 'url' in line)];
}

/** Whom to turn to about a kind of alert; nothing for a country that has no contacts yet. */
export function resolveCategoryHelplines(
  category: GuidanceCategory,
  country: string,
): CategoryHelplines | undefined {
  const helplines = HELPLINES_BY_COUNTRY.get(country);
  if (!helplines) return undefined;
  const { parents, kids } = HELPLINE_KINDS_BY_CATEGORY[category];
  const getParentsHelpline = (kind: (typeof parents)[number]) =>
    kind === 'emergencyNumber'
      ? phoneHelpline(translate('Emergency number'), helplines.parents[kind])
      : helplines.parents[kind];
  return {
    parents: arrange(category, parents.map(getParentsHelpline)),
    kids: arrange(
      category,
      kids.map((kind) => helplines.kids[kind]),
    ),
  };
}

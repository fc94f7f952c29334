import { useEffect, useState } from 'react';
import { translate } from '~/config/translate';

interface AppSearchStatusProps {
  readonly search: string;
  /** How many apps the search leaves. */
  readonly count: number;
}

/** Each new text would break off the one before, and the keys that are still being said. */
const TYPING_PAUSE_MS = 800;

function getText(count: number): string {
  if (count === 0) return translate('No results found');
  return count === 1 ? translate('1 app found') : translate('{{count}} apps found', { count });
}

/** Tells who can't see the list change what a search has found. */
export function AppSearchStatus({ search, count }: AppSearchStatusProps) {
  const [said, setSaid] = useState({ search: '', count });
  useEffect(() => {
    const timer = setTimeout(() => setSaid({ search, count }), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [search, count]);

  return (
    <output className="rck-screen-reader-text">
      {/* Another search says the same number anew. */}
      {said.search && <span key={said.search}>{getText(said.count)}</span>}
    </output>
  );
}

import { startTransition, useState } from 'react';
import { AppSearchField } from '~/shell/apps/AppSearchField';

interface SearchAppsProps {
  readonly search: string;
  readonly onSearch: (search: string) => void;
  readonly testId: string;
}

/** The field follows each key at once, the list behind it as fast as it can. */
export function SearchApps({ search, onSearch, testId }: SearchAppsProps) {
  const [typed, setTyped] = useState(search);
  return (
    <AppSearchField
      searchQuery={typed}
      onChangeSearch={(_event, text) => {
        setTyped(text);
        startTransition(() => onSearch(text));
      }}
      testId={testId}
    />
  );
}

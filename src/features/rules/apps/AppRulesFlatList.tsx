import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import { AppRuleCard } from './AppRuleCard';

interface AppRulesFlatListProps {
  readonly profileId: string;
  readonly apps: readonly AppRuleRecord[];
  readonly isCompact?: boolean;
}

const ROW_HEIGHT = 64;

/** Apps one under the other, however many. */
export function AppRulesFlatList({ profileId, apps, isCompact = false }: AppRulesFlatListProps) {
  return (
    <RowsInSight rows={apps} rowHeight={ROW_HEIGHT}>
      {(rows) =>
        rows.map((app) => (
          <AppRuleCard key={getAppKey(app)} profileId={profileId} app={app} isCompact={isCompact} />
        ))
      }
    </RowsInSight>
  );
}

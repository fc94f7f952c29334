/*
 * Shows apps to tick in one flat list, without categories. `RowsInSight` gets all the apps and
 * hands back those to render, and each becomes a list item with its icon, name and platform. The
 * ticks belong to the caller, which hears of a click through `onItemClick`.
 */
import { List } from '~/kit/lists/List';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { AppIcon } from './AppIcon';
import type { AppSelectionProps, ListedApp } from './listedApp';
import { PlatformLabel } from './PlatformLabel';

interface SelectableAppsListProps extends AppSelectionProps {
  readonly appsListState: readonly ListedApp[];
}

const ROW_HEIGHT = 84;

/** Apps to tick, one under the other. */
export function SelectableAppsList({
  appsListState,
  selectedAppKeysState,
  onItemClick,
  showAppInsight,
  onInfoActionClick,
}: SelectableAppsListProps) {
  return (
    <RowsInSight rows={appsListState} rowHeight={ROW_HEIGHT}>
      {(apps) => (
        <List showSeparator={false} listItemMarginBottom="16" onClickItem={onItemClick}>
          {apps.map((app) => {
            // Used as the item's id too, because `onItemClick` goes straight to `List` and expects
            // an app key.
            const key = getAppKey(app);
            return (
              <SelectableListItem
                key={key}
                id={key}
                testId={`routines-select-app-exceptions-step-item-${key}`}
                selected={selectedAppKeysState.includes(key)}
                icon={<AppIcon app={app} />}
                title={app.name}
                subtitle={<PlatformLabel platform={app.platform} />}
                {...(showAppInsight && {
                  // Spread in only when insight is on, so otherwise the item doesn't get the prop
                  // at all. The app's `exe` is passed on as `packageName`.
                  onInfoActionClick: () =>
                    onInfoActionClick({ packageName: app.exe, platform: app.platform }),
                })}
              />
            );
          })}
        </List>
      )}
    </RowsInSight>
  );
}

/*
 * Explains an empty list of apps in one of two ways: none have been detected yet, or none fit the
 * current filter.
 */
import {
  type AppsFilter,
  FILTER_APPS_ALLOWED,
  FILTER_APPS_ALWAYS_ALLOWED,
  FILTER_APPS_BLOCKED,
  FILTER_APPS_HASLIMIT,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import emptyAppList from '~/shell/illustrations/empty-app-list.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';

interface AppRulesEmptyStateProps {
  /** No app was ever seen on the child's devices. */
  readonly noAppsDetected?: boolean;
  /**
   * Has no effect when noAppsDetected is set, as that message is the same for every filter.
   */
  readonly activeFilter: AppsFilter;
}

/**
 * Picks the title by filter, so that a parent reads which kind of app is missing.
 */
function getAppListEmptyCopy(filter: AppsFilter): string {
  switch (filter) {
    case FILTER_APPS_ALLOWED:
      return translate('No allowed apps found');
    case FILTER_APPS_BLOCKED:
      return translate('No blocked apps found');
    case FILTER_APPS_HASLIMIT:
      return translate('No apps with time limits found');
    case FILTER_APPS_ALWAYS_ALLOWED:
      return translate('No always allowed apps found');
    // Covers the filter for all apps, where an empty list comes from the search, and any filter
    // without a text of its own.
    default:
      return translate('No results found');
  }
}

/** Stands where a list of apps has none to show. */
export function AppRulesEmptyState({
  noAppsDetected = false,
  activeFilter,
}: AppRulesEmptyStateProps) {
  // The flag goes before the filter. Unless a caller sets it, the list counts as merely filtered,
  // and nothing promises that apps will appear later.
  if (!noAppsDetected) {
    return (
      <EmptyScreen
        illustration={emptyAppList}
        title={getAppListEmptyCopy(activeFilter)}
        testId="AppRulesEmptyFilteredAppList"
      />
    );
  }
  return (
    <EmptyScreen
      illustration={emptyAppList}
      title={translate('No apps yet')}
      text={translate('Apps will appear here as soon as your child accesses them.')}
      testId="AppRulesNoAppDetectedEmpty"
    />
  );
}

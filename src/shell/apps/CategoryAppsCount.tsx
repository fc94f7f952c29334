/*
 * Shows how many apps of a category are listed, adding the full number in a smaller, paler type
 * when the two differ.
 */
import { Text } from '~/kit/text/Text';

interface CategoryAppsCountProps {
  readonly filteredAppsTotal: number;
  readonly categoryAppsTotal: number;
}

/** "12", or "3/12" when not all are shown. */
export function CategoryAppsCount({
  filteredAppsTotal,
  categoryAppsTotal,
}: CategoryAppsCountProps) {
  // Equal numbers leave out the second part, so 0 of 0 reads as 0.
  return (
    <Text renderAs="span" variant="title-2-regular-responsive">
      {filteredAppsTotal}
      {filteredAppsTotal !== categoryAppsTotal && (
        <Text renderAs="span" variant="body-2-regular" color="neutral-300">
          /{categoryAppsTotal}
        </Text>
      )}
    </Text>
  );
}

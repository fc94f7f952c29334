/*
 * Shows the categories that are exceptions as tiles which can be removed one by one or all at
 * once. It holds no state of its own: each removal hands a new, complete list to onChange, and the
 * tiles follow from the list that comes back as a prop.
 */
import { useSelector } from 'react-redux';
import { ExceptionsPanel } from '~/features/routines/steps/rules/ExceptionsPanel';
import { AppIconWithFallback } from '~/shell/pictures/ImageWithFallback';
import type { PanelTile } from '~/shell/widgets/TilePanel';
import { getAppCategories } from '~/state/rules/apps/appCategoriesSlice';
import type { RoutineAppCategoryException } from '~/state/routines/editor/editorData';

interface AppCategoryExceptionsProps {
  readonly exceptions: readonly RoutineAppCategoryException[];
  readonly onChange: (exceptions: readonly RoutineAppCategoryException[]) => void;
  readonly onAdd: () => void;
  readonly disabled: boolean;
  readonly testId: string;
}

/** The app categories that are treated against the rule for all of them. */
export function AppCategoryExceptions({
  exceptions,
  onChange,
  ...panel
}: AppCategoryExceptionsProps) {
  const categories = useSelector(getAppCategories);
  // A missing id becomes an empty string here and in onRemove alike, so that the tile can still be
  // matched with its exception.
  const toTile = ({ categoryId = '' }: RoutineAppCategoryException): PanelTile => {
    // One that the service doesn't tell about can still be removed.
    const category = categories.find((known) => known.categoryId === categoryId);
    // An unknown category shows its id as its name and has no picture address.
    const { name, icon } = category ?? { name: categoryId, icon: undefined };
    return {
      id: categoryId,
      name,
      picture: (
        <AppIconWithFallback
          className="par-routines-exceptions-selector__img"
          src={icon}
          alt={name}
        />
      ),
    };
  };

  return (
    <ExceptionsPanel
      {...panel}
      tiles={exceptions.map(toTile)}
      onRemove={(id) => onChange(exceptions.filter(({ categoryId = '' }) => categoryId !== id))}
      onRemoveAll={() => onChange([])}
    />
  );
}

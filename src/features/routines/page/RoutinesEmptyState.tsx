/*
 * Fills the place of the list when there are no routines to show. A single optional callback
 * decides between two versions: with it, the screen invites the parent to create a first routine;
 * without it, it explains what routines are and marks them as not available.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import emptyRoutines from './empty-routines.svg';

interface RoutinesEmptyStateProps {
  /** Missing where the plan has no routines. */
  readonly onAddNewRoutine: (() => void) | undefined;
}

/**
 * Title and button both test the same callback, so they have to change together; the explaining
 * text is the same either way. Passing a function that does nothing instead of undefined would
 * show a working button that leads nowhere.
 */
export function RoutinesEmptyState({ onAddNewRoutine }: RoutinesEmptyStateProps) {
  return (
    <div className="par-routine-empty-state">
      <EmptyScreen
        illustration={emptyRoutines}
        title={
          onAddNewRoutine ? translate('Create your first routine') : translate('What are routines?')
        }
        text={translate(
          'Set special app, website, and time limit rules for activities like homework and sleep to ensure healthy habits.',
        )}
        button={
          onAddNewRoutine ? (
            <Button
              size={ButtonSize.medium}
              icon={<Icon type={IconType.plus} />}
              iconPosition={ButtonIconPosition.right}
              onClick={onAddNewRoutine}
              testId="routine-empty-list-add-routine"
            >
              {translate('Add a routine')}
            </Button>
          ) : (
            <Tag type="gray" variant="rounded" text={translate('Not available')} />
          )
        }
        testId="routine-empty-list"
      />
    </div>
  );
}

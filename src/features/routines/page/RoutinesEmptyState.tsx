import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import emptyRoutines from './empty-routines.svg';

export function RoutinesEmptyState({ onAddNewRoutine }: { readonly onAddNewRoutine: () => void }) {
  return (
    <div className="par-routine-empty-state">
      <EmptyScreen
        illustration={emptyRoutines}
        title={translate('Create your first routine')}
        text={translate(
          'Set special app, website, and time limit rules for activities like homework and sleep to ensure healthy habits.',
        )}
        button={
          <Button
            size={ButtonSize.medium}
            icon={<Icon type={IconType.plus} />}
            iconPosition={ButtonIconPosition.right}
            onClick={onAddNewRoutine}
            testId="routine-empty-list-add-routine"
          >
            {translate('Add a routine')}
          </Button>
        }
        testId="routine-empty-list"
      />
    </div>
  );
}

/*
 * Lets a parent pick another block type for the routine in the step context, and hands it to save
 * only when the footer button is pressed. A tap on a row changes local state alone, so up to then
 * the context keeps the block it had. The rows come from the shared list of block types, and each
 * has a link beside it that opens the info for that same type.
 */
import { useId, useState } from 'react';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { Link } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize } from '~/kit/icons/iconType';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { Text } from '~/kit/text/Text';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openRoutineStepInfo } from '~/state/navigation/openers/routines';
import { BLOCK_TYPES } from './blockTypes';
import './BlockTypeChoice.css';

/** Changes how a saved routine blocks. */
export function BlockTypeChoice({ testId: stepTestId }: { readonly testId: string }) {
  const { data, save } = useRoutineStep();
  const dispatch = useAppDispatch();
  // Read from the data on the first render only; a later change of data.block doesn't move the
  // selection. A block that isn't in BLOCK_TYPES, such as POLICY_BLOCK_TYPE_NONE, leaves every row
  // unselected.
  const [chosen, setChosen] = useState(data.block);
  const questionId = useId();

  // The role none on the li and the inner ul takes away their list meaning, so that the radios
  // belong to the radiogroup for a screen reader. The group gets its name from the question text
  // through questionId.
  return (
    <RoutineStepLayout
      title={translate('Edit {{routineName}} rules', { routineName: data.style.name ?? '' })}
      next={() => save({ block: chosen })}
      footerText={translate('Save')}
      testId={stepTestId}
    >
      <Text id={questionId} variant="body-2-regular">
        {translate('Select the block you want to use during this routine.')}
      </Text>
      <ul role="radiogroup" aria-labelledby={questionId} className="par-block-types">
        {BLOCK_TYPES.map(({ block, getTitle, getDescription, icon, testId }) => (
          <li key={block} role="none">
            <ul role="none">
              <SelectableListItem
                id={block}
                type="radio"
                title={getTitle()}
                subtitle={getDescription()}
                icon={<Icon type={icon} size={IconSize.lg} color={IconColor.secondary} />}
                selected={block === chosen}
                onClick={() => setChosen(block)}
                testId={`${stepTestId}-option-${testId}`}
              />
            </ul>
            {/* A choice can't hold another control. */}
            <Link
              ariaLabel={`${translate('More info')}: ${getTitle()}`}
              onClick={() => dispatch(openRoutineStepInfo('selectBlockType', block))}
              testId={`${stepTestId}-${testId}-info`}
            >
              <strong>{translate('More info')}</strong>
            </Link>
          </li>
        ))}
      </ul>
    </RoutineStepLayout>
  );
}

/*
 * Picks one of two screens for the block type by the mode of the step context. In CREATE mode a
 * tap on a row passes the block to next at once, with no selected state and no footer button;
 * otherwise the choice is held until it is saved. Both screens draw the same BLOCK_TYPES.
 */
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { RulesList, RulesListItem } from '~/features/routines/steps/RulesListItem';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { BlockTypeChoice } from './BlockTypeChoice';
import { BLOCK_TYPES } from './blockTypes';

/**
 * Handed to BlockTypeChoice as well, so the option ids are the same in both modes.
 */
const TEST_ID = 'routine-select-block-type-step';

function NewBlockType() {
  const { next } = useRoutineStep();
  return (
    <RoutineStepLayout title={translate('Select the block you want to use')} testId={TEST_ID}>
      <RulesList>
        {BLOCK_TYPES.map(({ block, getTitle, getDescription, icon, testId }) => (
          <RulesListItem
            key={block}
            title={getTitle()}
            subtitle={getDescription()}
            icon={icon}
            iconColor="error"
            onClick={() => next({ block })}
            testId={`${TEST_ID}-option-${testId}`}
          />
        ))}
      </RulesList>
    </RoutineStepLayout>
  );
}

/** How a routine blocks: for a new one a tap leads on, a saved one is changed on purpose. */
export function BlockTypeStep() {
  const { mode } = useRoutineStep();
  return mode === 'CREATE' ? <NewBlockType /> : <BlockTypeChoice testId={TEST_ID} />;
}

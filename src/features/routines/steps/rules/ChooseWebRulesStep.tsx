/*
 * Draws the step in which a routine allows or blocks all website categories, with the categories
 * that are exceptions shown as tiles. The rule and its exceptions come from `useRoutineStep`;
 * `toTiles` turns an exception into a tile, and `ChooseRulesStep` gets the tiles with the texts
 * for the `WEB` tab. Removing a tile goes straight to `change`, so the step keeps no state of its
 * own.
 */
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import type { PanelTile } from '~/shell/widgets/TilePanel';
import { getWebCategoryIcons, getWebCategoryLabelByKey } from '~/state/rules/web/webCategories';
import type { RoutineWebException } from '~/state/routines/editor/editorData';
import { ChooseRulesStep } from './ChooseRulesStep';
import { ExceptionsDescription } from './ExceptionsDescription';

const TEST_ID = 'routine-choose-web-rules-step';

function toTiles({ category, action }: RoutineWebException): readonly PanelTile[] {
  // Without a category there is no icon, label or id to show. The empty array makes `flatMap`
  // leave the exception out.
  if (!category) return [];
  const picture = (
    <RoutineIcon
      icon={getWebCategoryIcons()[category]}
      size="xlarge"
      color={action === 'POLICY_ACTION_ALLOWED' ? 'green' : 'red'}
    />
  );
  return [{ id: category, name: getWebCategoryLabelByKey(category), picture }];
}

export function ChooseWebRulesStep() {
  const { mode, data, change } = useRoutineStep();
  const { webRuleType, websException } = data.contentFilter;

  const remove = (id: string) => {
    // The id of a tile is its category, so this drops the exception that was clicked and keeps the
    // order of the others.
    const others = websException.filter(({ category }) => category !== id);
    change({ contentFilter: { websException: others } });
  };

  return (
    <ChooseRulesStep
      tab="WEB"
      title={
        mode === 'CREATE' ? translate('Choose website rules') : translate('Edit website rules')
      }
      labels={{
        allowed: translate('Allow all website categories'),
        blocked: translate('Block all website categories'),
      }}
      errorText={translate('Please choose website category rules')}
      exceptionsTitle={translate('Category exceptions')}
      exceptionsDescription={<ExceptionsDescription ruleType={webRuleType} kind="webCategories" />}
      tiles={websException.flatMap(toTiles)}
      onRemove={remove}
      testId={TEST_ID}
      exceptionsTestId={`${TEST_ID}-web-exceptions`}
    />
  );
}

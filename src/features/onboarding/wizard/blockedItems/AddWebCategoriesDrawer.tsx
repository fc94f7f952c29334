/*
 * Lets the parent pick web categories to block from the full list sorted by name. Ticks change a
 * local copy of the blocked ids, and saving passes the whole copy to the hook shared with the
 * blocked web categories step. Going back without saving drops the copy, so the step keeps its
 * former choice.
 */
import { useState } from 'react';
import { toggle } from '~/config/lists/toggle';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor } from '~/kit/icons/iconType';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { List } from '~/kit/lists/List';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RulesWizardRun } from '~/state/wizard/run';
import { BlockedItemsPicker } from './BlockedItemsPicker';
import { BLOCKED_WEB_CATEGORIES, useBlockedItems } from './useBlockedItems';
import { listWebCategories } from './webCategoryList';

export function AddWebCategoriesDrawer({
  drawerState: run,
  onDrawerGoBack,
}: DrawerProps<object, RulesWizardRun>) {
  const { blockedIds, setBlockedIds } = useBlockedItems(run, BLOCKED_WEB_CATEGORIES);
  // The blocked ids serve as the initial value only. Later changes to them don't overwrite what
  // the parent has ticked in the meantime.
  const [selected, setSelected] = useState(blockedIds);

  return (
    <BlockedItemsPicker
      title={translate('Add blocked web categories')}
      description={translate('Select the categories you want to {1}block{/1}.', {
        1: renderStrong,
      })}
      onGoBack={onDrawerGoBack}
      onSave={() => setBlockedIds(selected)}
    >
      <List listItemMarginBottom="16" showSeparator={false}>
        {listWebCategories().map(({ id, name, icon }) => {
          // Compares numbers, as the selection holds category ids in the form the rules use. Just
          // the list item gets the id as a string.
          const isSelected = selected.includes(id);
          // For an unselected category the colour prop is left out altogether instead of being
          // passed as undefined. The test id changes with the selection too, so tests can tell the
          // two states apart.
          return (
            <SelectableListItem
              key={id}
              id={String(id)}
              title={name}
              icon={<Icon type={icon} {...(isSelected && { color: IconColor.secondary })} />}
              selected={isSelected}
              boldTitleOnSelected
              onClick={() => setSelected(toggle(selected, id))}
              testId={`webCategoryItem${isSelected ? 'Selected' : ''}-${name}`}
            />
          );
        })}
      </List>
    </BlockedItemsPicker>
  );
}

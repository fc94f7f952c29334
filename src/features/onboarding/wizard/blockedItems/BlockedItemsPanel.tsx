/*
 * Shows the items to block as removable tiles, with a tile to add more and a button to remove all.
 * It keeps no list of its own: each removal goes to the parent component as ids, and the new tiles
 * come back as props. Its one piece of state is whether the question before removing all is on
 * screen.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { type PanelTile, TilePanel } from '~/shell/widgets/TilePanel';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import { RemoveAllBlockedItemsModal } from './RemoveAllBlockedItemsModal';
import './BlockedItemsPanel.css';

interface BlockedItemsPanelProps {
  /**
   * Tile ids are strings for both kinds of items, so a caller with numeric ids converts them on
   * the way in and out.
   */
  readonly itemsToBlock: readonly PanelTile[];
  readonly onAddItems: () => void;
  /**
   * Takes the ids to take away, not those that remain: a single one from a tile, or those of all
   * tiles after the question.
   */
  readonly onRemoveItems: (ids: readonly string[]) => void;
  /**
   * Affects nothing but the wording of the question.
   */
  readonly isBlockedWebCategoriesStep?: boolean;
}

/** What will be blocked. */
export function BlockedItemsPanel({
  itemsToBlock,
  onAddItems,
  onRemoveItems,
  isBlockedWebCategoriesStep,
}: BlockedItemsPanelProps) {
  const [isAsking, setIsAsking] = useState(false);
  // The hook gets the current tiles, and its ref sits on the wrapper around both the tiles and the
  // button.
  const panel = useFocusAfterRemoval<HTMLDivElement>(itemsToBlock);
  const isEmpty = itemsToBlock.length === 0;

  return (
    <div ref={panel} className="par-blocked-items">
      <TilePanel
        isDense
        tiles={itemsToBlock}
        onAdd={onAddItems}
        onRemove={(id) => onRemoveItems([id])}
        addTestId="rulesWizard-blockAppsStep-addButton"
      />
      <Button
        // A new one when it can't be pressed, or the focus would return to it and be lost.
        key={String(isEmpty)}
        buttonType={ButtonType.plain}
        size={ButtonSize.small}
        className="par-blocked-items__remove-all"
        disabled={isEmpty}
        onClick={() => setIsAsking(true)}
      >
        {translate('Remove all')}
      </Button>
      {isAsking && (
        <RemoveAllBlockedItemsModal
          isBlockedWebCategoriesStep={isBlockedWebCategoriesStep}
          onClickRemove={() => {
            // Takes the question down first, since the modal is drawn for as long as this flag is
            // set. The ids are those of the tiles on screen, so an id that has no tile is not
            // removed.
            setIsAsking(false);
            onRemoveItems(itemsToBlock.map(({ id }) => id));
          }}
          onClickClose={() => setIsAsking(false)}
        />
      )}
    </div>
  );
}

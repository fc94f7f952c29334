/*
 * Lists the items to be blocked as tiles, after a leading tile that adds more, with a button below
 * that removes them all. It keeps no copy of the items: each removal is reported by id through
 * onRemoveItems, and the tile goes when the owner passes a shorter list. Its only state of its own
 * is whether the question before removing all is open. Apps and web categories both use it, so it
 * knows nothing of what an item stands for.
 */
import { useState, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { RowsInSight } from '~/shell/scroll/RowsInSight';
import { AddCircleButton } from '~/shell/widgets/AddCircle';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import { BlockedItemTile } from './BlockedItemTile';
import { RemoveAllBlockedItemsModal } from './RemoveAllBlockedItemsModal';
import './BlockedItemsPanel.css';

export interface BlockedItem {
  /**
   * Serves as the React key of the tile and is what onRemoveItems receives, so it must be unique
   * within the list and lead the owner back to its entry.
   */
  readonly id: string;
  readonly name: string;
  readonly picture: ReactNode;
}

interface BlockedItemsPanelProps {
  readonly itemsToBlock: readonly BlockedItem[];
  readonly onAddItems: () => void;
  /**
   * Gets a single id when a tile is pressed, and the ids of the whole list once removing all is
   * confirmed.
   */
  readonly onRemoveItems: (ids: readonly string[]) => void;
  /**
   * Only handed on to the modal that asks before removing all; the tiles look the same either way.
   */
  readonly isBlockedWebCategoriesStep?: boolean;
}

/** Stands in the list for the tile that adds more. */
const ADD: BlockedItem = { id: '', name: '', picture: null };
/** Whole lines of four. */
const TILES_IN_PART = 16;
const TILE_HEIGHT = 25;

/** What will be blocked: a tap removes one, the first tile adds more. */
export function BlockedItemsPanel({
  itemsToBlock,
  onAddItems,
  onRemoveItems,
  isBlockedWebCategoriesStep,
}: BlockedItemsPanelProps) {
  const [isAsking, setIsAsking] = useState(false);
  const panel = useFocusAfterRemoval<HTMLDivElement>(itemsToBlock);
  // Counts the real items and not the rows, which hold the add tile even when nothing is blocked.
  const isEmpty = itemsToBlock.length === 0;

  // The add tile is told apart by identity with ADD and not by its fields, so the rows must carry
  // that very object and not a copy of it.
  return (
    <div ref={panel}>
      <div className="par-blocked-items">
        <RowsInSight
          rows={[ADD, ...itemsToBlock]}
          rowHeight={TILE_HEIGHT}
          rowsInPart={TILES_IN_PART}
        >
          {(items) => (
            <ul className="par-blocked-items__tiles">
              {items.map((item) => (
                <li key={item.id} title={item.name}>
                  {item === ADD ? (
                    <AddCircleButton
                      label={translate('Add')}
                      onClick={onAddItems}
                      testId="rulesWizard-blockAppsStep-addButton"
                    />
                  ) : (
                    <BlockedItemTile item={item} onClick={() => onRemoveItems([item.id])} />
                  )}
                </li>
              ))}
            </ul>
          )}
        </RowsInSight>
      </div>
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
            // Closes the question along with the removal, since the modal doesn't do so itself; it
            // stays mounted for as long as isAsking is true.
            setIsAsking(false);
            // Takes the ids from itemsToBlock and not from the rows on screen, so tiles that
            // aren't drawn are removed too and the add tile is never among them.
            onRemoveItems(itemsToBlock.map(({ id }) => id));
          }}
          onClickClose={() => setIsAsking(false)}
        />
      )}
    </div>
  );
}

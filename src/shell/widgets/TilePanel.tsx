/*
 * Shows chosen things as a grid of tiles, with a tile for adding put in front of them. The list
 * goes to `RowsInSight`, which hands back parts of it, and each part is drawn as a list of its
 * own. The panel keeps no state: presses call `onAdd` or `onRemove`, and the owner passes the new
 * tiles in.
 */
import { useMemo, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import { AddCircleButton } from './AddCircle';
import './TilePanel.css';

export interface PanelTile {
  /**
   * Serves as the React key and goes to `onRemove`. It must be unique and differ from the id of
   * `ADD`, or the tile would be drawn as the button that adds.
   */
  readonly id: string;
  readonly name: string;
  readonly picture: ReactNode;
}

interface TilePanelProps {
  readonly tiles: readonly PanelTile[];
  readonly onAdd: () => void;
  readonly onRemove: (id: string) => void;
  /** Four in a line instead of three, and names on two lines. */
  readonly isDense?: boolean;
  /**
   * Holds for the tile that adds and for those that remove.
   */
  readonly disabled?: boolean;
  /** What was added or removed is being saved. */
  readonly showLoader?: boolean;
  readonly addTestId: string;
  /** The id of each tile follows. */
  readonly tileTestId?: string;
}

/** Stands in the list for the tile that adds more. */
const ADD: PanelTile = { id: '', name: '', picture: null };
/**
 * Counted in lines of the grid, not in tiles; times the columns it gives the tiles of one part.
 */
const LINES_IN_PART = 4;
/**
 * In pixels, for a whole line of tiles. It has to agree with the height the stylesheet gives a
 * line.
 */
const LINE_HEIGHT = 104;

/** What was chosen: a tap removes one, the first tile adds more. */
export function TilePanel({
  tiles,
  onAdd,
  onRemove,
  isDense = false,
  disabled = false,
  showLoader = false,
  addTestId,
  tileTestId,
}: TilePanelProps) {
  // `RowsInSight` counts single tiles, so each stands for its share of a line. With 4 columns that
  // is 104 / 4 = 26 a tile and 16 tiles a part, together 416, the same as four lines of 104. With
  // 3 columns 12 tiles come to 416 too.
  const columns = isDense ? 4 : 3;
  // Kept between renders, so the list stays the same object until `tiles` changes.
  const rows = useMemo(() => [ADD, ...tiles], [tiles]);
  return (
    <div
      className={kitClassNames(
        'par-tile-panel',
        isDense && 'par-tile-panel--dense',
        tiles.length === 0 && 'par-tile-panel--empty',
        disabled && 'par-tile-panel--disabled',
      )}
    >
      <RowsInSight
        rows={rows}
        rowHeight={LINE_HEIGHT / columns}
        rowsInPart={LINES_IN_PART * columns}
      >
        {(part) => (
          <ul className="par-tile-panel__tiles">
            {part.map(({ id, name, picture }) => (
              <li key={id} title={name}>
                {id === ADD.id ? (
                  <AddCircleButton
                    label={translate('Add')}
                    disabled={disabled}
                    showLoader={showLoader}
                    onClick={onAdd}
                    testId={addTestId}
                  />
                ) : (
                  <TransparentButton
                    className="par-tile"
                    aria-label={translate('Remove {{name}}', { name })}
                    disabled={disabled}
                    onClick={() => onRemove(id)}
                    testId={tileTestId && `${tileTestId}-${id}`}
                  >
                    <span className="par-tile__picture">
                      {picture}
                      <span className="par-tile__minus">
                        <Icon
                          type={IconType.minus}
                          size={IconSize.xs}
                          family={IconFamily.solid}
                          testId={tileTestId && `${tileTestId}-${id}-icon-remove`}
                        />
                      </span>
                    </span>
                    {/* A line may end after a slash. */}
                    <span className="par-tile__name">{name.replaceAll('/', '/\u200B')}</span>
                  </TransparentButton>
                )}
              </li>
            ))}
          </ul>
        )}
      </RowsInSight>
    </div>
  );
}

/*
 * Shows the exceptions of a rule as tiles that can be removed one by one or all at once, after a
 * first tile that adds more. The tiles belong to the parent: a press only calls back, and the
 * panel changes when new tiles are passed in. Because the pressed button disappears in that
 * process, the panel remembers its position among the buttons and moves the keyboard focus once
 * the list has changed length.
 */
import { useLayoutEffect, useMemo, useRef, type MouseEvent, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { RowsInSight } from '~/shell/scroll/RowsInSight';
import { AddCircleButton } from '~/shell/widgets/AddCircle';
import './ExceptionsPanel.css';

export interface ExceptionTile {
  /**
   * Serves as the React key and is what onRemove gets back, so it has to be unique among the
   * tiles.
   */
  readonly id: string;
  readonly name: string;
  readonly icon: ReactNode;
}

interface ExceptionsPanelProps {
  readonly tiles: readonly ExceptionTile[];
  readonly onAdd: () => void;
  readonly onRemove: (id: string) => void;
  readonly onRemoveAll: () => void;
  readonly disabled?: boolean;
  /** What was added or removed is being saved. */
  readonly showLoader?: boolean;
  readonly testId: string;
}

interface TileProps extends Pick<ExceptionsPanelProps, 'disabled' | 'testId'> {
  readonly tile: ExceptionTile;
  /**
   * Passes the event on, because the panel has to know which button was pressed and not just which
   * tile.
   */
  readonly onClick: (event: MouseEvent) => void;
}

function Tile({ tile: { id, name, icon }, disabled, onClick, testId }: TileProps) {
  return (
    <TransparentButton
      className="par-routines-exceptions-selector-icon"
      aria-label={translate('Remove {{name}}', { name })}
      disabled={disabled}
      onClick={onClick}
      testId={`${testId}-item-${id}`}
    >
      <span className="par-routines-exceptions-selector-icon__picture">
        {icon}
        <span className="par-routines-exceptions-selector-icon__minus">
          <Icon
            type={IconType.minus}
            size={IconSize.xs}
            family={IconFamily.solid}
            testId={`${testId}-item-${id}-icon-remove`}
          />
        </span>
      </span>
      <span className="par-routines-exceptions-selector-icon__name">{name}</span>
    </TransparentButton>
  );
}

/** Stands in the list for the tile that adds more. */
const ADD: ExceptionTile = { id: '', name: '', icon: null };
/** Whole lines of three. */
const TILES_IN_PART = 12;
/**
 * Given per row, and a row here is one tile, not a line of three: a full part of 12 comes to 12 *
 * 36 = 432.
 */
const TILE_HEIGHT = 36;

/** The exceptions of a rule: a tap removes one, the first tile adds more. */
export function ExceptionsPanel({
  tiles,
  onAdd,
  onRemove,
  onRemoveAll,
  disabled = false,
  showLoader = false,
  testId,
}: ExceptionsPanelProps) {
  const panel = useRef<HTMLDivElement>(null);
  // Null means that no removal is waiting for its focus. A ref is enough, as nothing drawn depends
  // on it.
  const removedPlace = useRef<number>(null);
  // The add tile goes first and is recognised later by identity, so this very object has to be in
  // the array and not a copy.
  const rows = useMemo(() => [ADD, ...tiles], [tiles]);

  // Read afresh from the page each time, in document order, which puts the add button first when
  // it is drawn. The button that removes all lies outside the panel and is not counted.
  const findButtons = () => Array.from(panel.current?.querySelectorAll('button') ?? []);
  const remove = ({ currentTarget }: MouseEvent, id: string) => {
    // The position has to be taken before the callback, while the pressed button is still in the
    // panel.
    removedPlace.current = findButtons().findIndex((button) => button === currentTarget);
    onRemove(id);
  };
  // What was pressed is gone: the focus goes on to what has taken its place.
  useLayoutEffect(() => {
    // Also runs on mounting and when tiles are added; without a remembered position the focus is
    // left alone.
    if (removedPlace.current === null) return;
    const buttons = findButtons();
    // With the buttons add, A, B, C, removing B remembers 2, where C stands afterwards. Removing C
    // remembers 3, which no longer exists, so the last button, B, gets the focus. The page does
    // not scroll for it.
    (buttons[removedPlace.current] ?? buttons.at(-1))?.focus({ preventScroll: true });
    // Cleared so that a later change of length, such as an added tile, does not pull the focus
    // again.
    removedPlace.current = null;
  }, [tiles.length]);
  const removeAll = () => {
    // The focus moves before the callback, because the pressed button is not drawn once there are
    // no tiles. The first button in the panel takes it over.
    findButtons()[0]?.focus({ preventScroll: true });
    onRemoveAll();
  };

  return (
    <>
      <div
        ref={panel}
        className={kitClassNames(
          'par-routines-exceptions-selector__panel',
          tiles.length === 0 && 'par-routines-exceptions-selector__panel--empty',
          disabled && 'par-routines-exceptions-selector__panel--disabled',
        )}
      >
        <RowsInSight rows={rows} rowHeight={TILE_HEIGHT} rowsInPart={TILES_IN_PART}>
          {(part) => (
            <ul className="par-routines-exceptions-selector__tiles">
              {part.map((tile) => (
                <li key={tile.id} title={tile.name}>
                  {tile === ADD ? (
                    <AddCircleButton
                      label={translate('Add')}
                      disabled={disabled}
                      showLoader={showLoader}
                      onClick={onAdd}
                      testId={`${testId}-add-button`}
                    />
                  ) : (
                    <Tile
                      tile={tile}
                      disabled={disabled}
                      onClick={(event) => remove(event, tile.id)}
                      testId={testId}
                    />
                  )}
                </li>
              ))}
            </ul>
          )}
        </RowsInSight>
      </div>
      {tiles.length > 0 && (
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.small}
          className="par-routines-exceptions-selector__remove-all"
          onClick={removeAll}
          testId={`${testId}-remove-all`}
        >
          {translate('Remove all')}
        </Button>
      )}
    </>
  );
}

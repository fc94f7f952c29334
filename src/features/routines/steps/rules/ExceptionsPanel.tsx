/*
 * Shows the exceptions of a rule as tiles, with a button below that removes them all. Most props
 * pass straight through to `TilePanel`; the panel itself adds the button, the test ids and the
 * care for the focus when tiles go.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { type PanelTile, TilePanel } from '~/shell/widgets/TilePanel';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import './ExceptionsPanel.css';

interface ExceptionsPanelProps {
  readonly tiles: readonly PanelTile[];
  readonly onAdd: () => void;
  readonly onRemove: (id: string) => void;
  readonly onRemoveAll: () => void;
  readonly disabled?: boolean;
  /** What was added or removed is being saved. */
  readonly showLoader?: boolean;
  readonly testId: string;
}

/** The exceptions of a rule. */
export function ExceptionsPanel({ onRemoveAll, testId, ...panel }: ExceptionsPanelProps) {
  // Read without being taken out of `panel`, since `TilePanel` needs the tiles too.
  const { tiles } = panel;
  const area = useFocusAfterRemoval<HTMLDivElement>(tiles);
  // The focus has to move before `onRemoveAll` runs, as a focused button that leaves the page
  // loses it. The first button inside the area gets it, without scrolling.
  const removeAll = () => {
    // The button goes with the last of them.
    area.current?.querySelector('button')?.focus({ preventScroll: true });
    onRemoveAll();
  };

  return (
    <div ref={area}>
      <TilePanel {...panel} addTestId={`${testId}-add-button`} tileTestId={`${testId}-item`} />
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
    </div>
  );
}

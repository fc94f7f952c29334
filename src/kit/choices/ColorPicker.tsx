/* oxlint-disable jsx-a11y/prefer-tag-over-role -- a table would not wrap its cells */
import type { CSSProperties, KeyboardEvent, MouseEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { moveByArrows } from '~/kit/base/moveByArrows';
import { kitTestId } from '~/kit/base/testIds';
import './ColorPicker.css';

/**
 * A swatch is chosen by a click or by Space, so the handler has to accept both kinds of event.
 */
type ColorPickerEvent = MouseEvent<HTMLSpanElement> | KeyboardEvent<HTMLSpanElement>;

interface ColorPickerProps<Name extends string> {
  /** Colours by name, or colours that are their own names. */
  palette: readonly Name[] | Readonly<Record<Name, string>>;
  activeColor?: Name;
  'aria-label'?: string;
  /** What a colour is called, for those who can't see it. */
  getLabel?: (name: Name) => string;
  /**
   * Choosing just reports the name; the mark moves when the parent passes a new `activeColor`.
   */
  onClick: (name: Name, event: ColorPickerEvent) => void;
  className?: string;
  testId?: string;
}

export function ColorPicker<Name extends string>({
  'aria-label': label,
  palette,
  activeColor,
  getLabel = (name) => name,
  onClick,
  className,
  testId,
}: ColorPickerProps<Name>) {
  const swatches = toSwatches(palette);
  // If `activeColor` is absent or not in the palette, the first swatch becomes the tab stop.
  // Otherwise every swatch would have -1 and Tab could not reach the grid.
  const isListed = swatches.some(([name]) => name === activeColor);
  return (
    <div
      role="grid"
      aria-label={label}
      className={kitClassNames('rck-color-picker', className)}
      data-testid={kitTestId('ColorPicker', testId)}
    >
      <div role="row" className="rck-color-picker__row">
        {swatches.map(([name, color], index) => (
          <span
            key={name}
            role="gridcell"
            aria-label={getLabel(name)}
            aria-selected={name === activeColor}
            // One stop for all of them: the arrows lead from one to the next.
            tabIndex={(isListed ? name === activeColor : index === 0) ? 0 : -1}
            className={kitClassNames(
              'rck-color-picker__item',
              name === activeColor && 'rck-color-picker__item--active',
            )}
            style={{ background: color, '--rck-colorpicker-active-color': color } as CSSProperties}
            onClick={(event) => onClick(name, event)}
            onKeyDown={(event) => {
              // A span does not turn Space into a click as a button does, so it is done here;
              // preventing the default keeps the page from scrolling.
              if (event.key === ' ') {
                event.preventDefault();
                onClick(name, event);
              } else {
                // The roles named here must match those rendered above.
                moveByArrows(event, 'grid', 'gridcell');
              }
            }}
          />
        ))}
      </div>
    </div>
  );
}

/**
 * Brings both forms of palette to pairs: the list ["red"] becomes [["red", "red"]], and a record
 * gives its entries. Names serve as React keys, so a list must not repeat a colour.
 */
function toSwatches<Name extends string>(
  palette: ColorPickerProps<Name>['palette'],
): [name: Name, color: string][] {
  if (isList(palette)) return palette.map((color) => [color, color]);
  return Object.entries(palette) as [Name, string][];
}

function isList<Name extends string>(
  palette: ColorPickerProps<Name>['palette'],
): palette is readonly Name[] {
  // `Array.isArray` alone does not narrow a readonly array out of the union, which is why it is
  // wrapped in a type guard of its own.
  return Array.isArray(palette);
}

/* oxlint-disable jsx-a11y/prefer-tag-over-role -- a table would not wrap its cells */
import type { CSSProperties, KeyboardEvent, MouseEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { onSpaceKey } from '~/kit/base/keys';
import { kitTestId } from '~/kit/base/testIds';
import './ColorPicker.css';

type ColorPickerEvent = MouseEvent<HTMLSpanElement> | KeyboardEvent<HTMLSpanElement>;

export interface ColorPickerProps<Name extends string> {
  /** Colours by name, or colours that are their own names. */
  palette: readonly Name[] | Readonly<Record<Name, string>>;
  activeColor?: Name;
  /** What a colour is called, for those who can't see it. */
  getLabel?: (name: Name) => string;
  onClick: (name: Name, event: ColorPickerEvent) => void;
  className?: string;
  testId?: string;
}

export function ColorPicker<Name extends string>({
  palette,
  activeColor,
  getLabel = (name) => name,
  onClick,
  className,
  testId,
}: ColorPickerProps<Name>) {
  return (
    <div
      role="grid"
      className={kitClassNames('rck-color-picker', className)}
      data-testid={kitTestId('ColorPicker', testId)}
    >
      <div role="row" className="rck-color-picker__row">
        {toSwatches(palette).map(([name, color]) => (
          <span
            key={name}
            role="gridcell"
            aria-label={getLabel(name)}
            aria-selected={name === activeColor}
            tabIndex={0}
            className={kitClassNames(
              'rck-color-picker__item',
              name === activeColor && 'rck-color-picker__item--active',
            )}
            style={{ background: color, '--rck-colorpicker-active-color': color } as CSSProperties}
            onClick={(event) => onClick(name, event)}
            onKeyDown={onSpaceKey((event) => {
              event.preventDefault();
              onClick(name, event);
            })}
          />
        ))}
      </div>
    </div>
  );
}

function toSwatches<Name extends string>(
  palette: ColorPickerProps<Name>['palette'],
): [name: Name, color: string][] {
  if (isList(palette)) return palette.map((color) => [color, color]);
  return Object.entries(palette) as [Name, string][];
}

function isList<Name extends string>(
  palette: ColorPickerProps<Name>['palette'],
): palette is readonly Name[] {
  return Array.isArray(palette);
}

/*
 * Draws a subtitle whose alignment, size, line limit and colour become class modifiers on a chosen
 * tag, memoised on its properties.
 */
import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import type { ListTextProps, ListTextSize } from './listTextType';
import './listText.css';
import './ListSubtitle.css';

interface ListSubtitleProps extends ListTextProps {
  fontSize?: ListTextSize;
  color?: 'neutral' | 'error' | 'success' | 'warning';
}

export const ListSubtitle = memo(function ListSubtitle({
  align = 'left',
  fontSize = 's',
  color = 'neutral',
  allowLines,
  renderAs: Element = 'p',
  className,
  testId,
  parentTestId,
  children,
}: ListSubtitleProps) {
  // The class order is fixed by a test that compares the full markup. The caller's className goes
  // last, and the line limit drops out when unset.
  return (
    <Element
      className={kitClassNames(
        'rck-list-subtitle',
        `rck-list-subtitle--align-${align}`,
        `rck-list-subtitle--fsize-${fontSize}`,
        allowLines && `rck-list-subtitle--ellipsis-for-${allowLines}`,
        `rck-list-subtitle--${color}`,
        className,
      )}
      data-testid={kitTestId('ListSubtitle', joinTestIds(parentTestId, testId))}
    >
      {children}
    </Element>
  );
});

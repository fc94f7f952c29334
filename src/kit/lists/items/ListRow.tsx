import type { HTMLAttributes, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import './ListRow.css';

/** What every row of the classic `List` takes; the list itself sets `disabled` and `parentTestId`. */
export interface ListRowProps {
  disabled?: boolean;
  className?: string;
  testId?: string;
  parentTestId?: string;
}

interface Props extends ListRowProps {
  block: string;
  /** Attributes of a row that is itself a control; such a row says that it is disabled instead of being inert. */
  control?: HTMLAttributes<HTMLLIElement>;
  children: ReactNode;
}

export function ListRow({
  block,
  control,
  disabled = false,
  className,
  testId,
  parentTestId,
  children,
}: Props) {
  return (
    <li
      {...control}
      className={kitClassNames(
        'rck-list-item',
        block,
        className,
        disabled && 'rck-list-item--disabled',
      )}
      data-testid={kitTestId('ListItem', joinTestIds(parentTestId, testId))}
      inert={disabled && !control}
    >
      {disabled && <div className="rck-list-item__overlap" />}
      {children}
    </li>
  );
}

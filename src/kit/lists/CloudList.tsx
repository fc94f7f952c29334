/*
 * Renders a ul whose children must all be of the one component type the caller names, each wrapped
 * in its own li. A child of another type stops the render with an error instead of being skipped.
 */
import { Children, isValidElement, type JSXElementConstructor, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './CloudList.css';
import './CloudList.generated.css';

type ItemMaxWidth = `${20 | 25 | 30 | 35 | 40 | 45 | 50 | 55 | 60 | 65 | 70 | 75 | 80}%` | '100%';

interface CloudListProps {
  allowedListItemType: JSXElementConstructor<never>;
  listItemMaxWidth?: ItemMaxWidth;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/** Items of one type that wrap like words. */
export function CloudList({
  allowedListItemType,
  listItemMaxWidth = '100%',
  className,
  testId,
  children,
}: CloudListProps) {
  return (
    <ul
      className={kitClassNames(
        'rck-cloud-list',
        `rck-cloud-list--maxwidth-${listItemMaxWidth.replace('%', 'pc')}`,
        className,
      )}
      data-testid={kitTestId('CloudList', testId)}
    >
      {Children.map(children, (child) => {
        // Lets callers write condition && item without tripping the type check.
        if (child == null || typeof child === 'boolean') return null;
        // Text and numbers have no type, so they count as undefined and are refused below.
        // Fragments are not opened up, so items inside one are refused as well.
        const type: unknown = isValidElement(child) ? child.type : undefined;
        if (type !== allowedListItemType) {
          throw new Error(`CloudList children have an invalid type: ${String(type)}`);
        }
        return <li>{child}</li>;
      })}
    </ul>
  );
}

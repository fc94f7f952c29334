/*
 * Draws a row with a small text and an oval on the left, and two titles with actions beside them.
 * Children, when present, take the place of the titles and the actions, while the left side stays.
 * Texts go through `fillTextSlot`, and the common row properties go on to `ListRow`.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { fillTextSlot, type TextSlot } from '~/kit/lists/texts/fillTextSlot';
import { ListRow, type ListRowProps } from './ListRow';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import './LocationStyleListItem.css';

interface LocationStyleListItemProps extends ListRowProps {
  leftSubtitle?: TextSlot;
  upperTitle?: TextSlot;
  lowerTitle?: TextSlot;
  /** Room for a time with AM or PM. */
  wideLeftSubtitle?: boolean;
  /**
   * Only switches a modifier class. The actions are rendered either way, so they are mounted even
   * while this is false.
   */
  showActions?: boolean;
  actions?: ReactNode;
  /** Stands in place of the titles and the actions. */
  children?: ReactNode;
}

export function LocationStyleListItem({
  leftSubtitle,
  upperTitle,
  lowerTitle,
  wideLeftSubtitle = false,
  showActions = false,
  actions,
  children,
  ...row
}: LocationStyleListItemProps) {
  const testIds = { testId: row.testId, parentTestId: row.parentTestId };
  // `as const` keeps 'right' and 'medium' as literal types; without it they would widen to
  // `string`.
  const timeStyle = { align: 'right', fontSize: 'medium' } as const;
  const titleClass = { className: 'rck-location-list__middle-left__text' };
  // Null, undefined and false count as no children, so `{isOpen && <Form />}` falls back to the
  // titles while `isOpen` is false. Other values count as content, even 0 or an empty string, and
  // hide the titles.
  const hasChildren = children != null && children !== false;

  return (
    <ListRow
      {...row}
      block={kitClassNames(
        'rck-location-list-item',
        wideLeftSubtitle && 'rck-location-list-item--wide',
      )}
    >
      <div className="rck-location-list-item__left">
        <div className="rck-location-list-item__left__text">
          {fillTextSlot(leftSubtitle, ListSubtitle, { ...timeStyle, ...testIds }, timeStyle)}
        </div>
        <div className="rck-location-list-item__left__oval" />
      </div>
      <div className="rck-location-list-item__middle-left">
        {!hasChildren &&
          fillTextSlot(upperTitle, ListTitle, { ...titleClass, ...testIds }, titleClass)}
        {!hasChildren &&
          fillTextSlot(lowerTitle, ListTitle, { ...titleClass, ...testIds }, titleClass)}
        <div
          className={kitClassNames(
            'rck-location-list-item__actions',
            showActions && 'rck-location-list-item__actions--visible',
          )}
        >
          {!hasChildren && actions}
        </div>
        {children}
      </div>
    </ListRow>
  );
}

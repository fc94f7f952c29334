/*
 * Turns a list of entries into a menu, with an optional header above it and an optional scrolling
 * box around it. An entry without `children` becomes one item; an entry with them becomes a header
 * item followed by a nested list. The menu holds no state: the parent supplies the selected key
 * and the section visibility, and hears of presses through two separate callbacks.
 */
import type { ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { MenuItem, type MenuEntry } from './MenuItem';
import { ScrollableContent } from './ScrollableContent';
import './Menu.css';

interface MenuProps {
  items: readonly MenuEntry[];
  selectedRule?: string;
  isDataReady?: boolean;
  scrollable?: boolean;
  expanded?: boolean;
  profileInfoHeader?: ReactElement;
  onClick?: (key: string) => void;
  /** Told the visibility that is asked for when a section's header is pressed. */
  onClickAccordionMenu?: (isVisible: boolean) => void;
  accordionMenuIsVisible?: boolean;
  testId?: string;
  className?: string;
}

export function Menu({
  items,
  selectedRule,
  isDataReady = true,
  scrollable = false,
  expanded,
  profileInfoHeader,
  onClick,
  onClickAccordionMenu,
  accordionMenuIsVisible = false,
  testId,
  className = '',
}: MenuProps) {
  // Children of a section come through here with the loading state of their header, so a child's
  // own `needsData` is not read.
  const renderItem = (entry: MenuEntry, isLoading: boolean) => (
    <MenuItem
      key={entry.key}
      menuItem={entry}
      isLoading={isLoading}
      isActive={entry.key === selectedRule}
      expanded={expanded}
      onClick={() => onClick?.(entry.key)}
      testId={testId}
    />
  );

  const renderEntry = (entry: MenuEntry) => {
    // An entry with `needsData` loads while `isDataReady` is false; without that flag it is usable
    // at once.
    const isLoading = Boolean(entry.needsData && !isDataReady);
    if (!entry.children) return renderItem(entry, isLoading);
    // Header and section are siblings in the outer list, so both need a key: an entry "a" gives
    // "a" and "a-section". An empty `children` array still takes this path.
    return [
      <MenuItem
        key={entry.key}
        menuItem={entry}
        isHeader
        isLoading={isLoading}
        isActive={entry.key === selectedRule}
        expanded={expanded}
        onClick={() => onClickAccordionMenu?.(!accordionMenuIsVisible)}
        testId={testId}
      />,
      <li key={`${entry.key}-section`}>
        <ul className={kitClassNames('rck-menu__section', className)}>
          {entry.children.map((child) => renderItem(child, isLoading))}
        </ul>
      </li>,
    ];
  };

  const list = <ul className="rck-menu__list">{items.map(renderEntry)}</ul>;
  return (
    <div
      className={kitClassNames(
        'rck-menu',
        expanded === false && 'rck-menu--no-expanded',
        className,
      )}
      data-testid={kitTestId('Menu', testId)}
    >
      {profileInfoHeader && (
        <div className="rck-menu__profile-info-header">{profileInfoHeader}</div>
      )}
      {scrollable ? <ScrollableContent hideScrollbar>{list}</ScrollableContent> : list}
    </div>
  );
}

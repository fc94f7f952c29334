/*
 * Builds a tab bar from its `TabPanel` children and renders the panel of the active one below it.
 * The children serve twice: their props describe the tabs, and the chosen element itself is cloned
 * as the panel. Which tab is active comes from the owner, so a click only reports a name through
 * `onChange`, and nothing changes until the owner passes new `active` props. Keys go through
 * `moveTabFocus`, which turns Enter and Space into that same click.
 */
import { Children, cloneElement, isValidElement } from 'react';
import type { CSSProperties, ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { getTabId, TabPanel, type TabPanelProps } from './TabPanel';
import { moveTabFocus } from './moveTabFocus';
import './Tabs.css';

interface TabsProps {
  onChange?: (name: string) => void;
  animateOnChange?: boolean;
  /** Each tab takes the width of its label, instead of an equal share of the bar. */
  hugContent?: boolean;
  showSeparator?: boolean;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * `Children.toArray` drops null and booleans, so conditional panels are fine, but it doesn't open
 * fragments: a fragment or a wrapper component around a panel throws.
 */
function toPanels(children: ReactNode): ReactElement<TabPanelProps>[] {
  return Children.toArray(children).map((child) => {
    if (!isValidElement<TabPanelProps>(child) || child.type !== TabPanel) {
      throw new Error('Tabs must contain TabPanel children');
    }
    return child;
  });
}

/**
 * Disabled wins over active, so such a panel is neither marked as selected nor shown.
 */
function isActive({ props }: ReactElement<TabPanelProps>): boolean {
  return Boolean(props.active && !props.disabled);
}

/**
 * Only called with an `activeColor` set. Color `x` with variant `dark` gives `var(--x-dark,
 * var(--act-strong))`, and the base variant gives `--x` without a suffix; an undefined token falls
 * back to the second variable.
 */
function activeColorOf({ activeColor, activeColorVariant = 'base' }: TabPanelProps) {
  const token =
    activeColorVariant === 'base' ? activeColor : `${activeColor}-${activeColorVariant}`;
  return { '--tab-active-color': `var(--${token}, var(--act-strong))` } as CSSProperties;
}

export function Tabs({
  onChange,
  animateOnChange = false,
  hugContent = false,
  showSeparator = true,
  testId,
  className = '',
  children,
}: TabsProps) {
  const panels = toPanels(children);
  // If several panels are active, the last one is shown.
  const activePanel = panels.filter(isActive).pop();

  // A disabled tab gets no click handler, which covers the keyboard too, as Enter and Space go
  // through a click.
  const renderTab = (panel: ReactElement<TabPanelProps>, index: number) => {
    const { name, content, disabled, activeColor, activeColorVariant } = panel.props;
    const active = isActive(panel);
    const isColored = active && activeColor;
    // Without an active tab the first one takes its place in the tab order.
    const isTabStop = active || (!activePanel && index === 0);

    return (
      <li
        key={name}
        id={getTabId(name)}
        className={kitClassNames(
          'rck-tab',
          active && 'rck-tab--active',
          isColored &&
            `rck-tab--active-color-${[activeColor, activeColorVariant].filter(Boolean).join('-')}`,
          disabled && 'rck-tab--disabled',
          !showSeparator && 'rck-tab--no-separator',
          className,
        )}
        style={isColored ? activeColorOf(panel.props) : undefined}
        data-name={name}
        role="tab"
        aria-selected={active}
        // A panel that stands elsewhere may not be there yet, and names its tab itself.
        aria-controls={active && panel.props.children ? name : undefined}
        aria-disabled={disabled}
        tabIndex={isTabStop ? 0 : -1}
        data-testid={kitTestId('Tab', testId, name)}
        onClick={disabled ? undefined : () => onChange?.(name)}
        onKeyDown={moveTabFocus}
      >
        {active ? <strong>{content}</strong> : <span>{content}</span>}
      </li>
    );
  };

  return (
    <div
      className={kitClassNames('rck-tabs', hugContent && 'rck-tabs--hug-content', className)}
      data-testid={kitTestId('Tabs', testId)}
    >
      <ul className="rck-tabs__list" role="tablist" aria-orientation="horizontal">
        {panels.map(renderTab)}
      </ul>
      {activePanel &&
        cloneElement(activePanel, {
          animateWhenChange: animateOnChange ? activePanel.props.name : undefined,
        })}
    </div>
  );
}

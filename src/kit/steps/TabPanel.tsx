import { useEffect, useState, type ReactNode } from 'react';
import type { ColorType } from '~/kit/base/colorType';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './TabPanel.css';

export interface TabPanelProps {
  name: string;
  /** The label of the panel's tab. */
  content?: ReactNode;
  active?: boolean;
  disabled?: boolean;
  activeColor?: ColorType;
  activeColorVariant?: 'base' | 'dark' | 'darker' | 'light' | 'lighter' | 'semi';
  /** Set by the tabs: the panel plays its entrance whenever this changes. */
  animateWhenChange?: string;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * What makes an element the panel of a tab. A `TabPanel` without children leaves that to whichever
 * element holds the content.
 */
export function getPanelAttributes(name: string) {
  return { id: name, role: 'tabpanel', 'aria-labelledby': getTabId(name) } as const;
}

export function getTabId(name: string): string {
  return `${name}-tab`;
}

const ENTRANCE_MS = 200;

export function TabPanel({
  name,
  animateWhenChange,
  testId,
  className = '',
  children,
}: TabPanelProps) {
  const [entered, setEntered] = useState<string>();

  useEffect(() => {
    const timer = setTimeout(() => setEntered(animateWhenChange), ENTRANCE_MS);
    return () => clearTimeout(timer);
  }, [animateWhenChange]);

  const isEntering = animateWhenChange !== undefined && animateWhenChange !== entered;
  return (
    <div
      {...(children && getPanelAttributes(name))}
      className={kitClassNames('rck-tab-panel', isEntering && 'rck-tab-panel--entering', className)}
      data-testid={kitTestId('TabPanel', testId, name)}
    >
      {children}
    </div>
  );
}

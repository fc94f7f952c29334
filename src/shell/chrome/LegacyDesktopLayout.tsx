/*
 * Lays out a page's children in a full frame with the account dropdown after them, and keeps no
 * state of its own.
 */
import type { ReactNode } from 'react';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { AccountDropdownContainer } from './accountMenu/AccountDropdownContainer';
import './LegacyDesktopLayout.css';

/** The frame of the pages that set a family up: no navigation yet, only the account's menu. */
export function LegacyDesktopLayout({ children }: { readonly children?: ReactNode }) {
  // The `--menu-hidden` modifiers are fixed, as this frame never renders a menu. The dropdown
  // stands after the content in the document, so the keyboard reaches the page's own controls
  // first.
  return (
    <FlexLayout
      mainaxis="column"
      backgroundColor="gray-ligther"
      className="DesktopLayout_Container"
      data-testid="DesktopLayout_Container"
    >
      <div
        className="DesktopLayout__page-container DesktopLayout__page-container--menu-hidden DesktopLayout__page-container--all-menu-hidden"
        data-testid="DesktopLayout_Content_Container"
      >
        {children}
      </div>
      <div
        className="DesktopLayout__account-dropdown"
        data-testid="DesktopLayout_AccountDropdown_Container"
      >
        <AccountDropdownContainer />
      </div>
    </FlexLayout>
  );
}

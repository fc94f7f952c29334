/*
 * Fills the available space with a centred placeholder and an icon for when there is no screen
 * time; the caller supplies the text.
 */
import type { ReactNode } from 'react';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { NoDataIcon } from '~/shell/icons/NoDataIcon';

export function NoScreenTime({ children }: { readonly children: ReactNode }) {
  return (
    <EmptyPlaceholder
      centered
      fillAvailableSpace
      smallText
      maxWidth="75%"
      icon={<NoDataIcon />}
      text={children}
    />
  );
}

import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';

/** Heads some of the settings in a drawer. */
export function SettingsGroupTitle({ children }: { readonly children: ReactNode }) {
  return (
    <Text variant="body-1-semibold" color="neutral-300" renderAs="h2" marginTop="8">
      {children}
    </Text>
  );
}

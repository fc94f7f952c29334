import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';

/** Heads some of the settings in a drawer. */
export function SettingsGroupTitle({ children }: { readonly children: ReactNode }) {
  return (
    <Text variant="body-2-semibold" color="neutral-500" renderAs="h2" marginTop="8">
      {children}
    </Text>
  );
}

/*
 * Hands its props on to LoadFrame with the failure text fixed: errorText follows the spread, so it
 * always wins.
 */
import type { ComponentProps } from 'react';
import { translate } from '~/config/translate';
import { LoadFrame } from './LoadFrame';

/** Stands around what needs a child's rules. */
export function RulesFrame(props: Omit<ComponentProps<typeof LoadFrame>, 'errorText'>) {
  return (
    <LoadFrame
      {...props}
      errorText={translate('The rules could not be loaded. They keep running.')}
    />
  );
}

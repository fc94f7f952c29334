import type { ComponentType } from 'react';
import type { ModalName } from '~/state/navigation/modalNames';
import type { RouteParams } from '~/state/navigation/routingSlice';

/** What a modal gets. The query of its address is in the store. */
export interface HostedModalProps {
  readonly params: RouteParams;
}

export type ModalRegistry = Readonly<
  Record<ModalName, () => Promise<ComponentType<HostedModalProps>>>
>;

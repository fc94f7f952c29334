import { accountFlows } from '~/state/account/accountFlows';
import { featuresEpic } from '~/state/account/features/featuresFlows';
import { unreadCountFlows } from '~/state/alerts/notifications/unreadCountFlows';
import type { Flow } from '~/state/core/flow';
import { sessionFlows } from '~/state/session/sessionFlows';
import { observerFlows } from './observerFlows';

/** What the first screen waits for, or what must not miss how the app starts. */
export const firstFlows: readonly Flow[] = [
  ...accountFlows,
  ...sessionFlows,
  featuresEpic,
  ...unreadCountFlows,
  ...observerFlows,
];

import { accountFlows } from '~/state/account/accountFlows';
import { combineFlows } from '~/state/core/flow';
import { deepLinkFlows } from '~/state/navigation/deepLinkFlows';
import { pageViewFlows } from '~/state/navigation/pageViewFlows';
import { sessionFlows } from '~/state/session/sessionFlows';
import { observerFlows } from './observerFlows';

/** Every flow of the app. For one action, they are told in this order. */
export const rootFlow = combineFlows(
  ...accountFlows,
  ...sessionFlows,
  ...deepLinkFlows,
  ...pageViewFlows,
  ...observerFlows,
);

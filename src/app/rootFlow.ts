import { combineFlows } from '~/state/core/flow';

/** Every flow of the app. For one action, they are told in this order. */
export const rootFlow = combineFlows();

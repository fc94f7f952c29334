import { joinStore } from '~/state/core/joinStore';
import { restReducers } from '~/state/core/restReducers';
import { restFlows } from './restFlows';

/**
 * What the first screen does without of the store would make up a tenth of its code. Whatever reads
 * one of these slices and may load before any other page imports this module, which adds them.
 */
joinStore({ reducers: restReducers, flows: restFlows });

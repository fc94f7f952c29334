import { createAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

/** Replaces the whole state. Slices that the payload lacks start anew. */
export const clearState = createAction<Partial<RootState>>('CLEAR');

import { createAction } from '@reduxjs/toolkit';

/** The phone has woken the app behind the parent's back. Carries the id of the phone's task. */
export const backgroundFetchTick = createAction<string>('ON_BACKGROUND_FETCH');

import { useDispatch } from 'react-redux';
import type { AppDispatch } from './rootState';

/** A dispatch that also takes thunks. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

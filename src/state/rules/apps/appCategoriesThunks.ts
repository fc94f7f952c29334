import { CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import {
  appCategoriesError,
  receiveAppCategories,
  requestAppCategories,
} from './appCategoriesSlice';

/** Without the categories, apps show in one list. */
export function fetchAppCategories(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestAppCategories());
    try {
      const { app_categories } = await api.appCategories.withCache(CACHE_TTL_10S).get();
      const categories = app_categories.map(({ category_id, name, icon }) => ({
        categoryId: category_id,
        name,
        icon,
      }));
      dispatch(receiveAppCategories(categories));
    } catch (error) {
      reportError(error);
      dispatch(appCategoriesError());
    }
  };
}

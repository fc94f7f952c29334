import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { OpenModalNames } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackOpenModal } from '~/observers/track';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { getWebCategoryLabel } from '~/state/rules/web/webCategories';

const getCategoryId = (state: RootState) => getQueryParam(state, 'categoryId');

export function WebCategoryBlockedBySchoolModal() {
  const categoryId = useSelector(getCategoryId);
  const appCategory = categoryId && getWebCategoryLabel(Number(categoryId));
  useLeaveEmptyModal(!appCategory);

  useEffect(() => {
    if (!appCategory) return;
    const page = GenericPageNames.ProfileRulesWebFilteringRules;
    trackOpenModal(OpenModalNames.CategoryBlocked, format({ page, options: { categoryId } }));
  }, [appCategory, categoryId]);
  if (!appCategory) return null;

  return (
    <InfoModal
      title={translate('{{appCategory}} is blocked', { appCategory })}
      buttonText={translate('OK')}
      testId="web-category-blocked-by-school-modal"
    >
      {translate('This category is managed by the school on school devices.')}
    </InfoModal>
  );
}

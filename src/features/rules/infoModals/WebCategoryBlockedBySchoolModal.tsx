import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { OpenModalNames } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackOpenModal } from '~/observers/track';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam } from '~/state/navigation/routingSelectors';

const getCategoryName = (state: RootState) => getQueryParam(state, 'categoryName') ?? '';
const getCategoryId = (state: RootState) => getQueryParam(state, 'categoryId');

export function WebCategoryBlockedBySchoolModal() {
  const appCategory = useSelector(getCategoryName);
  const categoryId = useSelector(getCategoryId);

  useEffect(() => {
    if (!categoryId) return;
    const page = GenericPageNames.ProfileRulesWebFilteringRules;
    trackOpenModal(OpenModalNames.CategoryBlocked, format({ page, options: { categoryId } }));
  }, [categoryId]);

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

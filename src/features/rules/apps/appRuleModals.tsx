import { useSelector } from 'react-redux';
import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  WEBFILTER_SETTINGS_SECTION,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { setAppCategoryAction } from '~/features/rules/apps/categories/appCategoryThunks';
import { useNameInRules } from '~/features/rules/infoModals/useNameInRules';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { setWebFiltersActiveSection } from '~/state/rules/profileRulesSlice';
import { hasAppRules } from '~/state/rules/ruleSelectors';

const EXCEPTIONS_TEST_ID = 'keep-or-override-category-app-exceptions';

/** Asks what a category's new rule means for apps that have one of their own. */
export function KeepOrOverrideCategoryAppExceptions({ params }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const { profileId = '' } = params;
  const categoryId = useSelector((state: RootState) => getQueryParam(state, 'categoryId'));
  const action = useSelector((state: RootState) => getQueryParam(state, 'action'));

  const answer = (isOverriding: boolean) => () => {
    if (!categoryId || !action) return;
    const categoryAction =
      action === APPLICATION_BLOCKED ? APPLICATION_BLOCKED : APPLICATION_ALLOWED;
    dispatch(goBack());
    dispatch(setAppCategoryAction({ profileId, categoryId, categoryAction }, isOverriding));
  };

  return (
    <InfoModal
      title={translate('App exceptions')}
      testId={EXCEPTIONS_TEST_ID}
      buttons={[
        <Button
          key="override"
          block
          size={ButtonSize.medium}
          testId={`${EXCEPTIONS_TEST_ID}__button-override-exceptions`}
          onClick={answer(true)}
        >
          {translate('Override exceptions')}
        </Button>,
        <Button
          key="keep"
          block
          size={ButtonSize.medium}
          buttonType={ButtonType.secondary}
          testId={`${EXCEPTIONS_TEST_ID}__button-keep-exceptions`}
          onClick={answer(false)}
        >
          {translate('Keep exceptions')}
        </Button>,
      ]}
    >
      {translate(
        'This will override your current app exceptions, and include all apps in this category.',
      )}
    </InfoModal>
  );
}

/** A browser that the web filter can't see stays blocked, whatever its own rule says. */
export function UnsupportedBrowsersBlockedModal({ params: { profileId = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const appName = useNameInRules('appKey', (rules, key) =>
    hasAppRules(rules)
      ? rules.appRules.applicationList.find((app) => getAppKey(app) === key)?.name
      : null,
  );
  if (!appName) return null;
  const openSettings = () => {
    dispatch(setWebFiltersActiveSection(WEBFILTER_SETTINGS_SECTION));
    dispatch(goTo(`/profiles/${profileId}/rules/webFilters`, true));
  };
  return (
    <InfoModal
      size="medium"
      title={translate('Unsupported browsers are currently blocked')}
      buttons={[
        <Button key="settings" block size={ButtonSize.medium} onClick={openSettings}>
          {translate('Go to settings')}
        </Button>,
      ]}
    >
      {translate('You need to disable blocking of unsupported browsers to enable {{appName}}.', {
        appName,
      })}
    </InfoModal>
  );
}

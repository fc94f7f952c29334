import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AppLimitIcon } from '~/features/rules/apps/limits/AppLimitHeader';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import type { GenericPageNames } from '~/observers/names/pages';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import { ChoiceSheetAction } from '~/shell/widgets/choiceSheet/ChoiceSheetAction';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  getCategoryDisplayAction,
  isAppActionDifferentFromCategory,
} from '~/state/rules/apps/appCategoryRules';
import {
  type AppRuleDisplayAction,
  APP_RULE_DISPLAY_ACTION,
  canAlwaysAllowApp,
} from '~/state/rules/apps/appRules';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import {
  getAlwaysAllowSupport,
  getAppCategoryAction,
  getAppStatus,
} from '~/state/rules/apps/appStatusSelectors';
import { AppStatusIcon, getChoiceText } from './appStatuses';
import { resetAppRuleToDefault, selectAppRuleStatus } from './appStatusThunks';
import { useAppLabel } from './useAppLabel';

export interface ListOfApps {
  readonly profileId: string;
  /** The list, as it is tracked. */
  readonly pageName: GenericPageNames;
  readonly isSetWithinAppCategories?: boolean;
}

interface AppRuleActionSheetProps extends ListOfApps {
  readonly app: AppRuleRecord;
  readonly isOpen: boolean;
  readonly onOpenChange: (isOpen: boolean) => void;
}

const { AlwaysAllow, Allowed, Blocked, SetLimits } = APP_RULE_DISPLAY_ACTION;
const CHOICES = [AlwaysAllow, Allowed, Blocked, SetLimits] as const;

function AlwaysAllowNote({ isUpdateNeeded }: { readonly isUpdateNeeded: boolean }) {
  return (
    <AlertBox type={AlertBoxType.info} showInfoIcon fullWidth>
      {isUpdateNeeded
        ? translate(
            'Update the {{shortName}} Kids App on {{platform}} to apply always allowed rules.',
            { platform: 'Android' },
          )
        : translate('This will not apply during full device lock.')}
    </AlertBox>
  );
}

/** Offers what can hold for an app, and the way back to what holds for its category. */
export function AppRuleActionSheet({
  profileId,
  pageName,
  isSetWithinAppCategories,
  app,
  isOpen,
  onOpenChange,
}: AppRuleActionSheetProps) {
  const dispatch = useAppDispatch();
  const appKey = getAppKey(app);
  const status = useSelector((state: RootState) => getAppStatus(state, profileId, app));
  const support = useSelector((state: RootState) => getAlwaysAllowSupport(state, profileId));
  const categoryAction = useSelector((state: RootState) =>
    getAppCategoryAction(state, profileId, app.categoryId),
  );
  const canBeReset = isAppActionDifferentFromCategory({
    appCurrentAction: status,
    categoryAction: getCategoryDisplayAction({ categoryAction }),
  });
  const isOffered = (choice: AppRuleDisplayAction) =>
    choice !== AlwaysAllow ||
    canAlwaysAllowApp({ hasValidDevice: support.hasValidDevice, appPlatform: app.platform });

  return (
    <ChoiceSheet
      isOpen={isOpen}
      onOpenChange={onOpenChange}
      testId="app-rules-action-sheet"
      bodyTestId="app-rules-action-sheet-option"
      saveTestId="save-app-rule"
      cancelTestId="cancel-app-rule"
      title={useAppLabel(profileId, app)}
      titleIcon={<AppLimitIcon app={app} />}
      value={status}
      choices={CHOICES.filter(isOffered).map((choice) => ({
        key: choice,
        label: getChoiceText(choice, status),
        icon: (
          <AppStatusIcon
            status={choice}
            isFaint={choice === SetLimits && !app.timeRestrictionsEnabled}
          />
        ),
      }))}
      onSave={(choice) =>
        dispatch(
          selectAppRuleStatus({
            profileId,
            appKey,
            status: choice,
            isSetWithinAppCategories,
          }),
        )
      }
      getNote={(choice) =>
        choice === AlwaysAllow && <AlwaysAllowNote isUpdateNeeded={support.hasInvalidDevice} />
      }
      renderMore={() =>
        canBeReset && (
          <ChoiceSheetAction
            icon={<Icon type={IconType.arrowRotateLeft} color={IconColor.secondary} square />}
            label={translate('Restore default rules')}
            onClick={() => dispatch(resetAppRuleToDefault({ profileId, appKey, pageName }))}
          />
        )
      }
    />
  );
}

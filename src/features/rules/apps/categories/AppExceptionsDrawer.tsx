/*
 * Shows, in a drawer, the apps whose rule differs from that of their category, and lets the parent
 * narrow them by status and change them. The drawer loads the rules and holds the chosen filter,
 * while an inner component derives the list from both. As that list is worked out anew from the
 * current rules at each render and never stored, an edit made in the drawer shows in it directly.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { type AppsFilter, FILTER_APPS_ALL } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { AppRulesFlatList } from '~/features/rules/apps/AppRulesFlatList';
import { AppRuleSheetProvider } from '~/features/rules/apps/AppRuleSheetProvider';
import { getAppFilterOptions } from '~/features/rules/apps/appStatuses';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { Chip } from '~/kit/chips/Chip';
import { ChipGroup } from '~/kit/chips/ChipGroup';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFixedContent } from '~/kit/overlay/drawer/DrawerFixedContent';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { GenericPageNames } from '~/observers/names/pages';
import { AppRulesEmptyState } from '~/shell/apps/AppRulesEmptyState';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { RootState } from '~/state/core/rootState';
import { getCategoryAction, getCategoryExceptions } from '~/state/rules/apps/appCategoryRules';
import type { AppRulesRecord } from '~/state/rules/apps/appRulesRecord';
import { getAlwaysAllowSupport } from '~/state/rules/apps/appStatusSelectors';
import { filterAppList } from '~/state/rules/apps/filterApps';

/**
 * The profile id can be a number or a string here, while the inner component wants a string, which
 * is why it is converted on the way down.
 */
interface CategoryTarget {
  readonly profileId: string | number;
  readonly categoryId: string;
}

interface ExceptionsProps {
  readonly profileId: string;
  readonly categoryId: string;
  readonly appRules: AppRulesRecord;
  readonly filter: AppsFilter;
  readonly hasValidDevice: boolean;
}

function Exceptions({
  profileId,
  categoryId,
  appRules: { applicationList, categoryList },
  filter,
  hasValidDevice,
}: ExceptionsProps) {
  // The same device support goes into both steps below, so that finding the exceptions and
  // filtering them judge always allowed apps alike.
  const support = { hasValidAndroidDeviceForAlwaysAllowAction: hasValidDevice };
  // The category's action is looked up first, since an app is an exception only in relation to it.
  // With a blocked category an allowed app is listed; once the category is allowed, that same app
  // no longer is.
  const list = getCategoryExceptions({
    categoryId,
    categoryAction: getCategoryAction({ appCategoryList: categoryList, categoryId }),
    appRules: applicationList,
    ...support,
  });
  // The filter works on the exceptions and not on all apps of the category, so "Blocked" in an
  // allowed category shows the apps that are blocked by a rule of their own.
  const apps = filterAppList({ filter, list, categoryList, ...support });
  // Reached both when the category has no exceptions and when the filter matches none of them. The
  // filter is passed on so that the empty state can tell these apart.
  if (apps.length === 0) return <AppRulesEmptyState activeFilter={filter} />;
  // The provider surrounds the list because the rows' rule sheet belongs to it. It is told the
  // page and that the change is made within the categories.
  return (
    <AppRuleSheetProvider
      profileId={profileId}
      pageName={GenericPageNames.GamesAppsRulesCategories}
      isSetWithinAppCategories
    >
      <AppRulesFlatList profileId={profileId} apps={apps} isCompact />
    </AppRuleSheetProvider>
  );
}

/** The apps that don't follow their category. One that does again leaves the list. */
export function AppExceptionToCategoryRulesDrawer({
  params: { profileId = '', categoryId = '' },
  onDrawerClose,
}: DrawerProps<CategoryTarget>) {
  const { isDesktop } = useScreenSize();
  // Kept in the drawer and not beside the list, so the choice survives when the list empties or
  // the rules are loading.
  const [filter, setFilter] = useState<AppsFilter>(FILTER_APPS_ALL);
  const { rules, frame } = useDrawerRules(profileId, { needsAppRules: true });
  const { hasValidDevice } = useSelector((state: RootState) =>
    getAlwaysAllowSupport(state, profileId),
  );

  // The chips stand outside the loading frame and remain usable when a filter matches nothing.
  // Their ids are the filter codes themselves, which is what makes the cast in onSelectionChange
  // hold. On a desktop the header gets a close action, elsewhere a back action, and both call the
  // same handler.
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader {...(isDesktop ? { onClose: onDrawerClose } : { onGoBack: onDrawerClose })} />
      <DrawerFixedContent>
        <DrawerTitle title={translate('Exception details')} />
        <ChipGroup
          scrollable
          isRequired
          size="medium"
          selectedIds={[filter]}
          onSelectionChange={(_, id) => setFilter(id as AppsFilter)}
        >
          {getAppFilterOptions(hasValidDevice).map(({ filter: id, label }) => (
            <Chip key={id} id={id} label={label} testId={id} />
          ))}
        </ChipGroup>
      </DrawerFixedContent>
      <DrawerBody>
        <RulesFrame {...frame} placeholder={<PlaceholderRows discSize={40} />}>
          {rules && (
            <Exceptions
              profileId={String(profileId)}
              appRules={rules.appRules}
              {...{ categoryId, filter, hasValidDevice }}
            />
          )}
        </RulesFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}

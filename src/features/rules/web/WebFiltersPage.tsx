/*
 * Puts the categories and the exceptions in two tabs and keeps the open one in the Redux store. A
 * click on a tab stores its section, and the flag derived from it picks both the active panel and
 * the footer's button. `chooseSectionOnArrival` may replace the stored section when the page
 * mounts. The panels differ in how they get their data: the categories receive `web` from
 * `RulePage`, while the exceptions select theirs from the store.
 */
import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { WEBFILTER_CATEGORIES_SECTION, WEBFILTER_EXCEPTIONS_SECTION } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { RulePage } from '~/features/rules/page/RulePage';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import type { PageProps } from '~/shell/router/routeTypes';
import { requestFeatures } from '~/state/account/features/featuresSlice';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { setWebFiltersActiveSection } from '~/state/rules/profileRulesSlice';
import { getWebFiltersActiveSection } from '~/state/rules/rulePageSelectors';
import { ChangeAllCategories } from './ChangeAllCategories';
import { WebCategoriesTab } from './WebCategoriesTab';
import { WebExceptionsTab } from './WebExceptionsTab';
import { chooseSectionOnArrival } from './webFilterThunks';
import './WebFiltersPage.css';

/**
 * Starts the request without handing back its result, so a caller can't wait for it here.
 */
export function load(): AppThunk {
  return (dispatch) => void dispatch(requestFeatures());
}

/** Which websites a child may see: by kind, and single ones. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  // Only the exceptions section is compared, so every other stored value, the settings section
  // included, shows the categories. Both panels take `active` from this one flag, so exactly one
  // of them is active.
  const areExceptionsOpen =
    useSelector(getWebFiltersActiveSection) === WEBFILTER_EXCEPTIONS_SECTION;
  // Not when the data has come: by then the parent may have picked a tab.
  useLayoutEffect(() => {
    // A layout effect runs before the browser paints, so the tab from an earlier visit doesn't
    // flash up before the categories replace it. It runs again when the profile changes.
    dispatch(chooseSectionOnArrival(profileId));
  }, [dispatch, profileId]);

  // The footer is built outside the function that gets the rules, so its buttons are handed just
  // the profile id and find the rest themselves.
  return (
    <RulePage
      title={translate('Web filtering')}
      profileId={profileId}
      onOpenSettings={() =>
        dispatch(openDrawer({ drawer: 'WebFiltersSettings', params: { profileId } }))
      }
      footer={
        areExceptionsOpen ? (
          <Button
            size={ButtonSize.medium}
            onClick={() =>
              dispatch(openDrawer({ drawer: 'AddDomainException', params: { profileId } }))
            }
            testId="exceptions-add-exception-button"
          >
            {translate('Add Exception')}
          </Button>
        ) : (
          <ChangeAllCategories profileId={profileId} />
        )
      }
    >
      {({ web }) => (
        <Tabs
          testId="web-filtering-tabs"
          onChange={(name) =>
            dispatch(
              setWebFiltersActiveSection(
                name === WEBFILTER_EXCEPTIONS_SECTION
                  ? WEBFILTER_EXCEPTIONS_SECTION
                  : WEBFILTER_CATEGORIES_SECTION,
              ),
            )
          }
        >
          <TabPanel
            name={WEBFILTER_CATEGORIES_SECTION}
            content={translate('Categories')}
            active={!areExceptionsOpen}
            className="par-web-filters__panel"
            testId="tabs-header"
          >
            <WebCategoriesTab profileId={profileId} web={web} />
          </TabPanel>
          <TabPanel
            name={WEBFILTER_EXCEPTIONS_SECTION}
            content={translate('Exceptions')}
            active={areExceptionsOpen}
            className="par-web-filters__panel"
            testId="tabs-header"
          >
            <WebExceptionsTab profileId={profileId} />
          </TabPanel>
        </Tabs>
      )}
    </RulePage>
  );
}

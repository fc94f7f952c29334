/*
 * Lists the apps and websites a child used at school, grouped by category in sections that expand.
 * Categories and signatures come from two selectors and are joined on each render by the grouping
 * function. Opening the insights of a signature covers this drawer, so the open sections and the
 * scroll position are kept in the drawer's own state and read back when the list mounts again. The
 * shared frame handles loading, refusal and emptiness, and hands down the numeric profile id.
 */
import { useLayoutEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { toggle } from '~/config/lists/toggle';
import { formatPercent } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import { SignaturePicture } from '~/features/dashboard/school/SignaturePicture';
import { ExpandCollapse } from '~/kit/expand/ExpandCollapse';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ListV2 } from '~/kit/lists/ListV2';
import { Text } from '~/kit/text/Text';
import { PageNames } from '~/observers/names/pages';
import { format } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { RecommendationIcon } from '~/shell/icons/RecommendationIcon';
import { findScroller } from '~/shell/scroll/findScroller';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import {
  getStudentSummaryCategories,
  getStudentSummarySignatures,
} from '~/state/school/summary/studentSummarySelectors';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';
import defaultIcon from './categoryIcon.svg';
import { CategoryRow } from './CategoryRow';
import { type CategoryGroup, groupSignaturesByCategory } from './groupSignaturesByCategory';
import { SchoolActivityDrawer, type SchoolDrawerParams } from './SchoolActivityDrawer';
import { SIGNATURES_BY_CATEGORY } from './schoolLists';
import { useSignatureInsights } from './useSignatureInsights';
import './SchoolSignaturesDrawer.css';

/** Where the parent was, for when they come back from the insights that open on top. */
interface KeptPlace {
  /**
   * Names of the open categories. The name is the identity of a section, here as well as in its
   * React key.
   */
  readonly schoolSignaturesActivityExpandedCategories?: readonly string[];
  /**
   * Scroll offset of the element that scrolls the list, as it was when insights were last opened
   * from here.
   */
  readonly schoolSignaturesActivityScrollTop?: number;
}

type SchoolSignaturesProps = DrawerProps<SchoolDrawerParams, KeptPlace>;

interface SchoolCategorySectionProps {
  readonly category: CategoryGroup;
  readonly isInitiallyOpen: boolean;
  readonly onToggle: () => void;
  /**
   * Gives undefined for a signature without insights, which makes its row a plain one.
   */
  readonly getInsights: (signature: SignatureUsageRecord) => (() => void) | undefined;
}

function SchoolCategorySection({
  category: { name, usagePercentage, iconUrl, signatures },
  isInitiallyOpen,
  onToggle,
  getInsights,
}: SchoolCategorySectionProps) {
  // The percentage is compared with undefined instead of tested for truth, so a category at 0
  // still shows its share. One known only through its signatures has no share and shows none.
  return (
    <ExpandCollapse
      title={name || translate('Other')}
      leftImgSrc={iconUrl || defaultIcon}
      rightText={usagePercentage !== undefined && formatPercent(usagePercentage)}
      initialOpenState={isInitiallyOpen}
      onClick={onToggle}
    >
      <ListV2 gap="12" className="par-school-signatures">
        {signatures.map((signature) => {
          // Asked once per row, so that the click handler and the chevron depend on the same
          // answer. The span around the chevron is rendered either way.
          const openInsights = getInsights(signature);
          return (
            <BaseListItem key={signature.id} columnGap="16" onClick={openInsights}>
              <BaseListItem.Left>
                <SignaturePicture signature={signature} size={32} />
              </BaseListItem.Left>
              <BaseListItem.Middle>
                <Text variant="body-2-regular" color="neutral-500">
                  {signature.name}
                </Text>
              </BaseListItem.Middle>
              <BaseListItem.Right>
                <span className="par-school-signatures__right">
                  <RecommendationIcon recommendation={signature.recommendation} />
                  <span className="par-school-signatures__opens">
                    {openInsights && <Icon type={IconType.chevronRight} size={IconSize.sm} />}
                  </span>
                </span>
              </BaseListItem.Right>
            </BaseListItem>
          );
        })}
      </ListV2>
    </ExpandCollapse>
  );
}

interface GroupedSignaturesProps extends Pick<
  SchoolSignaturesProps,
  'drawerState' | 'onDrawerUpdateState'
> {
  readonly profileId: number;
}

function GroupedSignatures({
  profileId,
  drawerState,
  onDrawerUpdateState,
}: GroupedSignaturesProps) {
  const list = useRef<HTMLDivElement>(null);
  const categories = useSelector(getStudentSummaryCategories);
  const signatures = useSelector(getStudentSummarySignatures);
  const getInsights = useSignatureInsights(profileId);
  // Without kept state every section starts closed.
  const expanded = drawerState?.schoolSignaturesActivityExpandedCategories ?? [];

  // Holds the offset from the first render. A ref ignores its initial value afterwards, so saving
  // a new offset later does not move the list.
  const scrollTop = useRef(drawerState?.schoolSignaturesActivityScrollTop ?? 0);
  // A layout effect runs after the rows are in the DOM but before the browser paints, so the list
  // does not visibly jump from the top. The empty dependency list restricts it to mounting;
  // running it again would pull the parent back while scrolling.
  useLayoutEffect(() => {
    if (list.current) findScroller(list.current).scrollTop = scrollTop.current;
  }, []);

  // Merges into the latest state, so that saving the scroll offset keeps the expanded categories
  // and the other way round.
  const keep = (place: KeptPlace) =>
    onDrawerUpdateState((state: KeptPlace) => ({ ...state, ...place }));
  // Wraps the opener so that the scroll offset is saved first, while the list is still in place to
  // be measured. Undefined passes through unchanged; returning a function regardless would make
  // every row look clickable.
  const getInsightsAndReturn = (signature: SignatureUsageRecord) => {
    const open = getInsights(signature);
    return (
      open &&
      (() => {
        if (list.current) {
          keep({ schoolSignaturesActivityScrollTop: findScroller(list.current).scrollTop });
        }
        open();
      })
    );
  };

  // A category without signatures has nothing to expand and becomes a simple row. For the others
  // the kept names decide how a section starts, and each click stores the toggled set of names for
  // the next time the list mounts.
  return (
    <div ref={list}>
      {groupSignaturesByCategory(categories, signatures).map((category) =>
        category.signatures.length === 0 ? (
          <CategoryRow key={category.name} {...category} />
        ) : (
          <SchoolCategorySection
            key={category.name}
            category={category}
            isInitiallyOpen={expanded.includes(category.name)}
            onToggle={() =>
              keep({ schoolSignaturesActivityExpandedCategories: toggle(expanded, category.name) })
            }
            getInsights={getInsightsAndReturn}
          />
        ),
      )}
    </div>
  );
}

/**
 * Either kind of record is enough to show the list. Unlike in the drawer of most used categories,
 * a category at 0 percent counts as content here, because the grouping keeps it.
 */
const hasNothing = (state: RootState) =>
  getStudentSummaryCategories(state).length + getStudentSummarySignatures(state).length === 0;

function Drawer(props: SchoolSignaturesProps) {
  // The props go to the frame and again to the content, which takes the kept state and its updater
  // from them. The profile id for the content comes from the frame, already a number.
  return (
    <SchoolActivityDrawer
      {...props}
      title={translate('Most used activity')}
      list={SIGNATURES_BY_CATEGORY}
      isEmpty={hasNothing}
    >
      {(profileId) => <GroupedSignatures profileId={profileId} {...props} />}
    </SchoolActivityDrawer>
  );
}

export const SchoolSignaturesDrawer = TrackablePage(
  Drawer,
  PageNames.AppAndWebsiteActivityDrawer,
  (_router, { params }) => format({ options: { profileId: params.profileId } }),
);

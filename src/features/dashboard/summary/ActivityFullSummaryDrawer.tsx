/*
 * Builds the drawers that show a whole summary list, one component per kind of list. The entry in
 * SUMMARY_LISTS supplies title, picture, item count and loader, so the drawers differ in nothing
 * but their type. Each one resolves the child from its params, lets LoadFrame deal with loading
 * and failure, and puts either the list or a text about no activity inside.
 */
import { useSelector } from 'react-redux';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { SummaryActivityList } from './lists/SummaryActivityList';
import { getNoActivityText } from './noActivityText';
import { SummaryPicture } from './SummaryPicture';
import { retry } from './summaryCardThunks';
import { SUMMARY_LISTS, type SummaryListType } from './summaryLists';
import { useSummaryOf } from './useSummaryOf';

/**
 * The id may arrive as text or as a number; useSummaryOf takes either and hands back the one to
 * use.
 */
interface FullSummaryParams {
  readonly profileId: string | number;
}

/**
 * A component of its own because its selectors need a known profileId, which the drawer may not
 * have.
 */
function FullList({ type, profileId }: { type: SummaryListType; profileId: number }) {
  const { picture, countItems } = SUMMARY_LISTS[type];
  const isEmpty = useSelector(countItems) === 0;
  const emptyText = useSelector((state: RootState) => getNoActivityText(state, type, profileId));
  // No limit is passed, unlike on the card, so the list isn't cut to its top.
  if (!isEmpty) return <SummaryActivityList type={type} profileId={profileId} />;
  return (
    <EmptyPlaceholder
      icon={<SummaryPicture src={picture} />}
      text={emptyText}
      centered
      fillAvailableSpace
      smallText
      maxWidth="75%"
    />
  );
}

/** The whole of a list of which a card of the summary shows the top. */
function createFullSummaryDrawer(type: SummaryListType) {
  // Looked up once per drawer type, as the entry doesn't depend on props.
  const list = SUMMARY_LISTS[type];

  return function ActivityFullSummaryDrawer({
    params,
    onDrawerClose,
    onDrawerGoBack,
  }: DrawerProps<FullSummaryParams>) {
    const dispatch = useAppDispatch();
    // profileId can be undefined here. Then the drawer still opens with its title, but offers no
    // retry and renders no list, since both need a child.
    const { profileId, status } = useSummaryOf(params.profileId, list);
    // Asked for at render, so that the title isn't fixed when the module loads. It also names the
    // list in the error text.
    const title = list.getTitle();
    return (
      <DrawerContainer onClickOutside={onDrawerClose}>
        <DrawerHeader onGoBack={onDrawerGoBack} />
        <DrawerBody>
          <DrawerTitle title={title} titleRenderAs="h1" />
          <LoadFrame
            status={status}
            className="par-full-summary"
            placeholder={<PlaceholderRows count={8} discSize={24} gap={16} />}
            errorText={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
            {...(profileId !== undefined && {
              onRetry: () => void dispatch(retry(list.load, profileId)),
            })}
          >
            {profileId !== undefined && <FullList type={type} profileId={profileId} />}
          </LoadFrame>
        </DrawerBody>
      </DrawerContainer>
    );
  };
}

/**
 * Created once at module level, as are those below. Made during a render, each would be a new
 * component type, and React would remount the drawer and lose its state.
 */
export const TopActivityFullSummary = createFullSummaryDrawer(
  ACTIVITY_CARD_TYPE.AppsAndWebActivity,
);
export const SearchActivityFullSummary = createFullSummaryDrawer(ACTIVITY_CARD_TYPE.Search);
export const BlockedWebsActivityFullSummary = createFullSummaryDrawer(
  ACTIVITY_CARD_TYPE.BlockedWebs,
);
export const CallsAndSmsActivityFullSummary = createFullSummaryDrawer(
  ACTIVITY_CARD_TYPE.CallsAndSms,
);

/*
 * Frames a school activity drawer: a header and title, then a refusal note, a loading or error
 * state, an empty placeholder or the caller's content. The caller brings a list source, which
 * gives the load status and the thunk for a retry, and a selector that tells whether there is
 * nothing to show. The requested profile id first goes through the summary hook, and content waits
 * until that yields a number. A profile that turns out to have no school closes the drawer.
 */
import { type ReactNode, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { SchoolRefusalNote } from '~/features/dashboard/school/SchoolRefusalNote';
import { useSchoolRefusal } from '~/features/dashboard/school/useSchoolRefusal';
import { retry } from '~/features/dashboard/summary/summaryCardThunks';
import type { SummarySource } from '~/features/dashboard/summary/summaryLists';
import { useSummaryOf } from '~/features/dashboard/summary/useSummaryOf';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { NoDataIcon } from '~/shell/icons/NoDataIcon';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { isWithoutSchool } from '~/state/school/policies/policySelectors';

export interface SchoolDrawerParams {
  readonly profileId: string | number;
}

interface SchoolActivityDrawerProps extends DrawerProps<SchoolDrawerParams> {
  readonly title: string;
  readonly list: SummarySource;
  /**
   * Must judge emptiness by the same data that the children render, as the children are not called
   * when this is true.
   */
  readonly isEmpty: (state: RootState) => boolean;
  /**
   * Gets the resolved numeric id, whereas the id in the drawer's params may still be a string.
   */
  readonly children: (profileId: number) => ReactNode;
}

/** The frame of every drawer about what a child did on the school's devices. */
export function SchoolActivityDrawer({
  title,
  list,
  isEmpty,
  params,
  onDrawerClose,
  onDrawerGoBack,
  children,
}: SchoolActivityDrawerProps) {
  const dispatch = useAppDispatch();
  const { isMobile } = useScreenSize();
  const { profileId, status } = useSummaryOf(params.profileId, list);
  // Hooks must run on every render, so 0 is passed while the id is unresolved. The test for
  // undefined further down keeps a refusal read for 0 off the screen.
  const refusal = useSchoolRefusal(profileId ?? 0);
  const hasNothing = useSelector(isEmpty);
  const isMisled = useSelector(
    (state: RootState) => profileId !== undefined && isWithoutSchool(state, profileId),
  );
  // Closing waits for an effect because a dispatch during render would change the store while
  // components are still reading it.
  useEffect(() => {
    if (isMisled) dispatch(closeDrawer());
  }, [dispatch, isMisled]);

  const renderContent = (id: number) =>
    hasNothing ? (
      <EmptyPlaceholder
        icon={<NoDataIcon />}
        text={translate('No activity during this period')}
        centered
        fillAvailableSpace
        smallText
      />
    ) : (
      children(id)
    );

  // On mobile the header gets the way back, elsewhere the way to close. A refusal is tested before
  // the load status, so it takes the place of a loading or error state. Retry is passed along once
  // the id is known, since the thunk needs it.
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader {...(isMobile ? { onGoBack: onDrawerGoBack } : { onClose: onDrawerClose })} />
      <DrawerBody>
        <DrawerTitle title={title} titleRenderAs="h1" />
        {profileId !== undefined && refusal ? (
          <SchoolRefusalNote profileId={profileId} refusal={refusal} />
        ) : (
          <LoadFrame
            status={status}
            placeholder={<PlaceholderRows count={6} discSize={40} lines={1} gap={16} />}
            errorText={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
            {...(profileId !== undefined && {
              onRetry: () => void dispatch(retry(list.load, profileId)),
            })}
          >
            {profileId !== undefined && renderContent(profileId)}
          </LoadFrame>
        )}
      </DrawerBody>
    </DrawerContainer>
  );
}

import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { PageTitle } from '~/kit/chrome/PageTitle';
import type { PageTitleAction } from '~/kit/chrome/pageTitleAction';
import { RenderWhen } from '~/shell/screen/RenderWhen';
import { ScreenSize, type ResolvedScreenSize } from '~/shell/screen/screenSize';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { setLayoutActionName } from '~/state/navigation/layoutSlice';
import { CurrentProfileInfoHeader } from './CurrentProfileInfoHeader';
import { isCoveredBy } from './pageLayoutConfiguration';

export interface LayoutAction extends PageTitleAction {
  /** Where the action shows; everywhere when absent. */
  readonly screenSize?: ScreenSize;
}

function filterActionsForScreenSize(
  actions: readonly LayoutAction[],
  size: ResolvedScreenSize,
): readonly LayoutAction[] {
  return actions.filter(({ screenSize }) => !screenSize || isCoveredBy(size, screenSize));
}

function useRecordedActions(actions: readonly LayoutAction[]): readonly LayoutAction[] {
  const dispatch = useAppDispatch();

  return actions.map((action) => {
    const isBack = action.actionName === 'back';
    const onClick = () => {
      dispatch(setLayoutActionName(action.actionName));
      if (action.onClick) action.onClick();
      else if (isBack) dispatch(goBack());
      if (isBack) dispatch(setLayoutActionName('none'));
    };
    return { ...(isBack && { label: translate('Go back') }), ...action, onClick };
  });
}

interface LayoutPageTitleProps {
  readonly title?: ReactNode;
  /** On desktops. */
  readonly subtitle?: ReactNode;
  readonly actions?: readonly LayoutAction[];
  /** On phones and tablets. */
  readonly showProfile?: boolean;
  readonly centered?: boolean;
  /** Takes the place of the title on phones and tablets. */
  readonly topBar?: ReactNode;
  readonly customPageTitle?: ReactNode;
}

const NO_ACTIONS: readonly LayoutAction[] = [];

export function LayoutPageTitle({
  title,
  subtitle,
  actions = NO_ACTIONS,
  showProfile = false,
  centered = false,
  topBar,
  customPageTitle,
}: LayoutPageTitleProps) {
  const recorded = useRecordedActions(actions);
  const shared = {
    title: title && <h1 className="par-page-layout__heading">{title}</h1>,
    centered,
    testId: 'pageTitle',
  };

  return (
    <>
      <RenderWhen screenSize={ScreenSize.Desktop}>
        {customPageTitle || (
          <PageTitle
            {...shared}
            size="medium"
            subtitle={subtitle}
            actions={filterActionsForScreenSize(recorded, ScreenSize.Desktop)}
          />
        )}
      </RenderWhen>
      {([ScreenSize.Tablet, ScreenSize.Mobile] as const).map((size) => (
        <RenderWhen key={size} screenSize={size}>
          {topBar || customPageTitle || (
            <PageTitle
              {...shared}
              size="small"
              actions={filterActionsForScreenSize(recorded, size)}
              profileInfoHeader={
                showProfile ? (
                  <CurrentProfileInfoHeader screenSize={ScreenSize.Mobile} editable={false} />
                ) : undefined
              }
            />
          )}
        </RenderWhen>
      ))}
    </>
  );
}

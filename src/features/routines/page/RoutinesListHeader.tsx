/*
 * Draws the bar above the routines: two icon tabs that switch between list and calendar, and a
 * button to add a routine. It holds no state of its own. The parent passes in the active view and
 * hears of a change through a callback, so a tab becomes active only once the parent has passed
 * the new view back.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { RoutinesView } from './routinesTracking';

interface RoutinesListHeaderProps {
  readonly activeView: RoutinesView;
  readonly onChangeView: (view: RoutinesView) => void;
  /** Missing where the plan has no routines. */
  readonly onAddNewRoutine: (() => void) | undefined;
  /**
   * A prefix: the tabs and the add button each append their own ending to it.
   */
  readonly testId: string;
}

export function RoutinesListHeader({
  activeView,
  onChangeView,
  onAddNewRoutine,
  testId,
}: RoutinesListHeaderProps) {
  const { isMobile } = useScreenSize();
  // Compares the name with the active view twice, for the panel and for the solid icon style. The
  // icon is all that a tab contains, so it is explicitly not hidden from screen readers and its
  // label serves as the tab's name.
  const renderTab = (name: RoutinesView, icon: IconType, label: string) => (
    <TabPanel
      key={name}
      name={name}
      active={name === activeView}
      content={
        <Icon
          type={icon}
          size={IconSize.lg}
          family={name === activeView ? IconFamily.solid : IconFamily.regular}
          ariaHidden={false}
          ariaLabel={label}
        />
      }
    />
  );
  // The tab name is narrowed by hand: 'calendar' stays as it is and whatever else arrives becomes
  // 'list'.
  return (
    <div className="par-routines-page__header">
      <Tabs
        hugContent
        showSeparator={false}
        testId={`${testId}-view-tabs`}
        onChange={(name) => onChangeView(name === 'calendar' ? 'calendar' : 'list')}
      >
        {renderTab('list', IconType.listUl, translate('List'))}
        {renderTab('calendar', IconType.calendarAlt, translate('Calendar'))}
      </Tabs>
      {onAddNewRoutine && (
        <Button
          size={isMobile ? ButtonSize.small : ButtonSize.medium}
          icon={<Icon type={IconType.plus} size={isMobile ? IconSize.sm : IconSize.regular} />}
          iconPosition={ButtonIconPosition.right}
          onClick={onAddNewRoutine}
          testId={`${testId}-add-new-routine`}
        >
          {translate('Add routine')}
        </Button>
      )}
    </div>
  );
}

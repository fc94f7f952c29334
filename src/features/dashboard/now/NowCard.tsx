/*
 * Draws the card for a state that is already calculated. The state and its data go through
 * getNowCardDisplay, which decides on texts, colours, button and menu; this component only lays
 * them out and passes presses up through its callbacks. It keeps no state of its own, so the card
 * changes only when its props or the screen do.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { IconButton } from '~/kit/buttons/IconButton';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import type { UnifiedNowCardConfigData } from '~/state/now/card/nowCardSelectors';
import type { NowCardState } from '~/state/now/card/nowCardStates';
import { NowCardActionsMenu } from './NowCardActionsMenu';
import { getNowCardDisplay, type NowCardDisplay } from './nowCardDisplay';
import { NowCardFrame, NowCardTexts } from './NowCardFrame';
import { NowCardTimeBar } from './NowCardTimeBar';
import type { NowCardQuickAction } from './quickActions';

type ButtonName = NonNullable<NowCardDisplay['button']>;

export interface NowCardProps {
  readonly state: NowCardState;
  readonly data: UnifiedNowCardConfigData;
  /**
   * Gets the name the display chose, so the caller decides what pausing, resuming or adding time
   * means.
   */
  readonly onButton: (name: ButtonName) => void;
  /**
   * The value says which explanation is wanted, since different states open different ones.
   */
  readonly onInfo: (about: NonNullable<NowCardDisplay['info']>) => void;
  /**
   * Receives the whole action, not its name: the menu has looked it up by then.
   */
  readonly onQuickAction: (action: NowCardQuickAction) => void;
}

/**
 * Each entry is a function so that translate runs while rendering and not when the module loads,
 * when the language may not be settled. The Record type demands an entry for every button name, so
 * a new one in the display does not compile until it has a label and an icon here.
 */
const BUTTONS: Readonly<Record<ButtonName, () => { label: string; icon: IconType }>> = {
  pause: () => ({ label: translate('Pause the internet /verb/'), icon: IconType.pauseCircle }),
  resume: () => ({ label: translate('Resume the internet'), icon: IconType.playCircle }),
  addTime: () => ({ label: translate('Add extra time'), icon: IconType.plusCircle }),
};

/** The card in one of its states. */
export function NowCard({ state, data, onButton, onInfo, onQuickAction }: NowCardProps) {
  const display = getNowCardDisplay(state, data);
  const { type, isPlain, routineType, title, subtitle, icon } = display;
  const { timeUse, button, info, quickActions } = display;
  // Stays undefined when the display has no button. The JSX below tests this value, and together
  // with the time and the quick actions it decides whether the right-hand wrapper is there at all.
  const pressed = button && BUTTONS[button]();
  // Until the service has confirmed a change, the card says what held before.
  const isBusy = data.isPauseCreating || data.isPauseDeleting;

  // The test id keeps the state as it is written, while the class name has it in lower case, so
  // styles and tests must each use their own form. While a pause is being created or deleted the
  // button stays in place but is disabled and shows a loader, which keeps a second press from
  // sending another request.
  return (
    <NowCardFrame
      type={type}
      isPlain={isPlain}
      testId={`par-unified-now-card--${state}`}
      className={kitClassNames(
        `par-unified-now-card--${state.toLowerCase()}`,
        routineType && `par-unified-now-card--routine-type-${routineType}`,
        !button && 'par-unified-now-card--no-button',
      )}
    >
      <NowCardTexts
        icon={icon}
        title={title}
        subtitle={subtitle}
        info={
          info && (
            <IconButton
              aria-label={translate('More info')}
              className="par-unified-now-card__info-title-button"
              testId="unified-now-card__info-title"
              onClick={() => onInfo(info)}
            >
              <Icon type={IconType.infoCircle} size={IconSize.lg} />
            </IconButton>
          )
        }
      />
      {(timeUse || pressed || quickActions) && (
        <div className="par-unified-now-card__right-wrapper">
          {timeUse && (
            <NowCardTimeBar
              {...timeUse}
              progressBarClassName="par-unified-now-card__time-bar--white"
            />
          )}
          {pressed && (
            <TransparentButton
              aria-label={pressed.label}
              className="par-unified-now-card__pause-button"
              testId="unified-now-card-pause-button"
              aria-busy={isBusy}
              disabled={isBusy}
              onClick={() => onButton(button)}
            >
              <Icon type={pressed.icon} family={IconFamily.solid} size={IconSize.x4} />
              {isBusy && <ParLoader className="par-unified-now-card__pause-loader" />}
            </TransparentButton>
          )}
          {quickActions && <NowCardActionsMenu actions={quickActions} onChoose={onQuickAction} />}
        </div>
      )}
    </NowCardFrame>
  );
}

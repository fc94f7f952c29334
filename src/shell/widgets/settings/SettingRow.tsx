import { useId, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Switch } from '~/kit/choices/Switch';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import type { ListRowProps } from '~/kit/lists/items/ListRow';
import { RegularStyleListItem } from '~/kit/lists/items/RegularStyleListItem';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import './SettingRow.css';

export interface SettingRowProps extends ListRowProps {
  readonly title: ReactNode;
  readonly subtitle?: ReactNode;
  /** The address of an image, or an element. */
  readonly icon?: string | ReactElement;
  /** Gives the row its switch, and gets the new state. */
  readonly onChange?: (isOn: boolean) => void;
  readonly isOn?: boolean;
  /** The switch can't be turned now; the row's own `disabled` greys all of it. */
  readonly isLocked?: boolean;
  /** Says why the switch is locked, when it is pressed nevertheless. */
  readonly onPressLocked?: () => void;
  readonly switchId?: string;
  readonly switchTestId?: string;
  /** Leads somewhere: the whole row can be pressed, but for its switch. */
  readonly onOpen?: () => void;
  /** In place of a switch or an arrow: a tag, a button. */
  readonly action?: ReactNode;
}

interface NamedSwitchProps extends Pick<
  SettingRowProps,
  'onChange' | 'isOn' | 'isLocked' | 'onPressLocked' | 'switchTestId'
> {
  readonly id: string;
  readonly titleId: string;
  readonly subtitleId: string | undefined;
}

function NamedSwitch({
  id,
  titleId,
  subtitleId,
  isOn = false,
  isLocked = false,
  onPressLocked,
  onChange,
  switchTestId,
}: NamedSwitchProps) {
  const canExplain = isLocked && onPressLocked !== undefined;
  return (
    <Switch
      id={id}
      testId={switchTestId}
      checked={isOn}
      aria-labelledby={titleId}
      aria-describedby={subtitleId}
      disabled={isLocked && !canExplain}
      aria-disabled={canExplain || undefined}
      onChange={(event) => (canExplain ? onPressLocked() : onChange?.(event.target.checked))}
    />
  );
}

/** One setting: what it is called, what it does, and the switch that turns it. For `SettingList`. */
export function SettingRow({
  title,
  subtitle,
  icon,
  onChange,
  isOn,
  isLocked,
  onPressLocked,
  switchId,
  switchTestId,
  onOpen,
  action,
  className,
  ...row
}: SettingRowProps) {
  const ownId = useId();
  const id = switchId ?? ownId;
  const titleId = `${ownId}title`;
  const subtitleId = subtitle ? `${ownId}subtitle` : undefined;

  const renderTitle = () => {
    if (onOpen) {
      return (
        <TransparentButton
          id={titleId}
          aria-describedby={subtitleId}
          className="par-setting-row__open"
          onClick={onOpen}
        >
          {title}
        </TransparentButton>
      );
    }
    if (!onChange) return title;
    return (
      <label id={titleId} htmlFor={id}>
        {title}
      </label>
    );
  };

  const renderAction = () => {
    if (onChange) {
      const state = { isOn, isLocked, onPressLocked, onChange, switchTestId };
      return <NamedSwitch id={id} titleId={titleId} subtitleId={subtitleId} {...state} />;
    }
    if (action) return <span className="par-setting-row__action">{action}</span>;
    return onOpen && <Icon type={IconType.chevronRight} color={IconColor.secondary} />;
  };

  return (
    <RegularStyleListItem
      {...row}
      className={kitClassNames('par-setting-row', className)}
      icon={icon}
      title={
        <>
          <ListTitle testId={row.testId} parentTestId={row.parentTestId}>
            {renderTitle()}
          </ListTitle>
          {subtitle && (
            <ListSubtitle testId={row.testId} parentTestId={row.parentTestId}>
              <span id={subtitleId}>{subtitle}</span>
            </ListSubtitle>
          )}
        </>
      }
      actionElement={renderAction()}
    />
  );
}

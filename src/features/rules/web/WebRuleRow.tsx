/*
 * Draws one row of a rules list: an icon, a label with an optional note, and a `StatusTrigger` for
 * the action in force. It keeps no rule of its own; wording and icon come from `WEB_ACTION_LOOKS`,
 * and a click hands `id` to `onOpen`, so the parent decides what opens. As the row is memoised, an
 * unstable `onOpen` would undo the saving.
 */
import { memo } from 'react';
import type { WebDomainAction } from '~/config/codes/rules';
import { StatusTrigger } from '~/features/rules/page/StatusTrigger';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, type IconType } from '~/kit/icons/iconType';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { WEB_ACTION_LOOKS } from './webActions';
import './WebRuleRow.css';

interface WebRuleRowProps {
  readonly id: string;
  readonly icon: IconType;
  readonly label: string;
  /**
   * Shown under the same label and also joined to it for the trigger, as in "Games, Managed by the
   * school".
   */
  readonly note?: string;
  readonly action: WebDomainAction;
  readonly isLocked?: boolean;
  readonly disabled?: boolean;
  readonly onOpen: (id: string) => void;
  /**
   * Comes before label and key: a blocked "Games" category gives
   * `trigger-web-filter-category-Games-Blocked`.
   */
  readonly testIdPrefix: string;
}

/** A kind of website, or a single one, and what holds for it. On touch screens all of it opens the choice. */
export const WebRuleRow = memo(function WebRuleRow({
  id,
  icon,
  label,
  note,
  action,
  isLocked = false,
  disabled = false,
  onOpen,
  testIdPrefix,
}: WebRuleRowProps) {
  const { isDesktop } = useScreenSize();
  // The icon is renamed because `Icon` is already the imported component.
  const { key, getStatus, Icon: ActionIcon } = WEB_ACTION_LOOKS[action];
  return (
    <li className="par-web-rule-row">
      <Icon type={icon} size={IconSize.lg} color={IconColor.neutral} />
      <span className="par-web-rule-row__label">
        {label}
        {note && <span className="par-web-rule-row__note">{note}</span>}
      </span>
      <StatusTrigger
        text={getStatus()}
        of={note ? `${label}, ${note}` : label}
        icon={
          <ActionIcon
            size={isDesktop ? IconSize.regular : IconSize.lg}
            {...(disabled && { color: IconColor.neutral })}
          />
        }
        isLocked={isLocked}
        disabled={disabled}
        onClick={() => onOpen(id)}
        testId={`${testIdPrefix}-${label}-${key}`}
      />
    </li>
  );
});

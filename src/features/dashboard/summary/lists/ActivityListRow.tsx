import type { ReactNode } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { SplitListItem } from '~/kit/lists/items/SplitListItem';
import { Text } from '~/kit/text/Text';
import './ActivityListRow.css';

interface ActivityListRowProps {
  readonly icon?: ReactNode;
  readonly title: string;
  readonly subtitle: string;
  readonly rightSubtitle: ReactNode;
  /** Tells more about an app. Makes icon and title a button. */
  readonly onInfoActionClick?: (() => void) | undefined;
}

/** An app or a website, and how much it was used. */
export function ActivityListRow({
  icon,
  title,
  subtitle,
  rightSubtitle,
  onInfoActionClick,
}: ActivityListRowProps) {
  const middle = (
    <>
      <span className="par-activity-list-item__title">
        <Text variant="body-2-semibold" color="neutral-500" renderAs="span" noWrap>
          {title}
        </Text>
        {onInfoActionClick && <Icon type={IconType.infoCircle} color={IconColor.secondary} />}
      </span>
      <Text
        variant="caption-1-regular"
        renderAs="span"
        noWrap
        className="par-activity-list-item__subtitle"
      >
        {subtitle}
      </Text>
    </>
  );
  const right = (
    <Text variant="body-2-semibold" color="neutral-500" renderAs="span">
      {rightSubtitle}
    </Text>
  );

  if (onInfoActionClick) {
    return (
      <SplitListItem className="par-activity-list-item" testId={title} onClick={onInfoActionClick}>
        <SplitListItem.Left className="par-activity-list-item__icon">{icon}</SplitListItem.Left>
        <SplitListItem.Title className="par-activity-list-item__middle">
          {middle}
        </SplitListItem.Title>
        <SplitListItem.Right className="par-activity-list-item__right">{right}</SplitListItem.Right>
      </SplitListItem>
    );
  }
  return (
    <BaseListItem className="par-activity-list-item" testId={title}>
      {icon && (
        <BaseListItem.Left className="par-activity-list-item__icon">{icon}</BaseListItem.Left>
      )}
      <BaseListItem.Middle className="par-activity-list-item__middle">{middle}</BaseListItem.Middle>
      <BaseListItem.Right className="par-activity-list-item__right">{right}</BaseListItem.Right>
    </BaseListItem>
  );
}

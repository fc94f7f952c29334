import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { Text } from '~/kit/text/Text';
import { nameCaller } from '~/state/activity/callers';
import { getSocialActivityCallsAndSms } from '~/state/activity/summary/contactsAndSearchesSlice';
import { ActivityRows, type SummaryActivityListProps } from './ActivityRows';
import './ActivityListRow.css';
import './CallsAndSmsActivityList.css';

interface CounterProps {
  readonly icon: IconType;
  readonly name: string;
  readonly count: number;
  readonly isBlocked?: boolean;
}

function Counter({ icon, name, count, isBlocked = false }: CounterProps) {
  return (
    <span
      className={kitClassNames('par-contact-counter', isBlocked && 'par-contact-counter--blocked')}
    >
      <Icon type={icon} ariaHidden={false} ariaLabel={name} />
      {count}
    </span>
  );
}

export function CallsAndSmsActivityList({ limit }: SummaryActivityListProps) {
  const items = useSelector(getSocialActivityCallsAndSms);
  return (
    <ActivityRows items={items} limit={limit} gap="32" rowHeight={24} testId="CallSMS">
      {({ socialContactId, socialContactName, calls, messages, blockedAttempts }) => (
        <BaseListItem key={socialContactId} variant="single-row" testId={socialContactId}>
          <BaseListItem.Middle className="par-activity-list-item__middle">
            <Text variant="body-2-semibold" color="neutral-500" renderAs="div" noWrap>
              {nameCaller(socialContactName, socialContactId)}
            </Text>
          </BaseListItem.Middle>
          <BaseListItem.Right className="par-activity-list-item__right par-contact-counters">
            {blockedAttempts > 0 ? (
              <Counter
                icon={IconType.phoneSlash}
                name={translate('Blocked calls')}
                count={blockedAttempts}
                isBlocked
              />
            ) : (
              <Counter icon={IconType.phoneAlt} name={translate('Calls')} count={calls} />
            )}
            <Counter icon={IconType.comments} name={translate('Messages')} count={messages} />
          </BaseListItem.Right>
        </BaseListItem>
      )}
    </ActivityRows>
  );
}

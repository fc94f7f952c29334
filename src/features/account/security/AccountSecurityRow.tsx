/*
 * Draws one protection of the account with a title, a description and a field line that depends on
 * its status. A finished protection is a plain line with a check mark; the others are a button
 * with a "Recommended" tag. Below it stands the date of adding, if there is one to show.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { formatLongDate } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { Text } from '~/kit/text/Text';
import { getAppLocale } from '~/state/session/appSelectors';
import './AccountSecurityRow.css';

interface AccountSecurityRowProps {
  readonly title: string;
  readonly description: string;
  /**
   * Names the protection within the line itself, beside the check mark or the tag.
   */
  readonly fieldLabel: string;
  /** What is in place can't be opened; what is blocked needs something else first. */
  readonly status: 'complete' | 'openable' | 'blocked';
  /** In the service's form. */
  readonly enabledAt: string | null;
  /**
   * Goes to the button, so a row that is complete has no element with this id.
   */
  readonly testId: string;
  /**
   * Runs from the button alone: a complete row has none, and a blocked row has it disabled.
   */
  readonly onOpen: () => void;
}

/** A protection of the account: what it is for, and whether it is in place. */
export function AccountSecurityRow({
  title,
  description,
  fieldLabel,
  status,
  enabledAt,
  testId,
  onOpen,
}: AccountSecurityRowProps) {
  // The locale is read inside the call, but still on each render, as hooks require. A null time is
  // passed on as an empty text, and the line with the date is drawn only if the formatted result
  // is not empty.
  const date = formatLongDate(enabledAt ?? '', useSelector(getAppLocale));
  // Shared by both forms of the line, so the label looks the same with either mark. It is built
  // from spans because it also sits inside a button, where HTML allows no block elements.
  const renderField = (mark: ReactNode) => (
    <span className="par-security-row__field">
      <Text variant="body-1-semibold" color="neutral-500" renderAs="span">
        {fieldLabel}
      </Text>
      {mark}
    </span>
  );

  // With 'openable' the tag has the warning colour and a chevron shows that the line leads
  // somewhere. With 'blocked' the tag has the default colour and the chevron is missing. The date
  // does not depend on the status.
  return (
    <section>
      <Text variant="title-3-semibold" color="neutral-500" renderAs="h2">
        {title}
      </Text>
      <Text marginTop="4" marginBottom="24" renderAs="p">
        {description}
      </Text>
      {status === 'complete' ? (
        <div className="par-security-row__line">
          {renderField(
            <Icon
              type={IconType.check}
              family={IconFamily.solid}
              color={IconColor.success}
              size={IconSize.xs}
              square
              circle
              className="par-security-row__check"
            />,
          )}
        </div>
      ) : (
        <TransparentButton
          className="par-security-row__line"
          disabled={status === 'blocked'}
          testId={testId}
          onClick={onOpen}
        >
          {renderField(
            <Tag
              text={translate('Recommended')}
              type={status === 'blocked' ? ColorType.default : ColorType.warning}
            />,
          )}
          {status === 'openable' && (
            <Icon
              type={IconType.angleRight}
              size={IconSize.lg}
              color={IconColor.secondary}
              testId="account-security-settings-link-chevron"
            />
          )}
        </TransparentButton>
      )}
      {date && (
        <Text variant="body-2-regular" marginTop="8" renderAs="p">
          {translate('Added: {{date}}', { date })}
        </Text>
      )}
    </section>
  );
}

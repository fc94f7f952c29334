/*
 * Lays out an illustration, a title, a text, an action button and a close button as one labelled
 * section. The card holds no state and doesn't hide itself: both presses go to handlers of the
 * owner, which has to stop rendering it.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Surface } from '~/kit/layout/Surface';
import { Text } from '~/kit/text/Text';
import { passFocusOn } from './passFocusOn';
import './ProfileCtaCard.css';

interface ProfileCtaCardProps {
  readonly title: string;
  readonly description: string;
  /**
   * Text of the button that calls onActionClick.
   */
  readonly actionLabel: string;
  readonly illustration: ReactNode;
  /**
   * Also names the close button, with a suffix: 'rules-wizard-start-cta' gives
   * 'rules-wizard-start-cta__close'.
   */
  readonly testId: string;
  /**
   * Unlike a press on close, this one leaves the focus where it is.
   */
  readonly onActionClick: () => void;
  readonly onClose: () => void;
}

/** Asks the parents to finish something for a child. */
export function ProfileCtaCard({
  title,
  description,
  actionLabel,
  illustration,
  testId,
  onActionClick,
  onClose,
}: ProfileCtaCardProps) {
  return (
    <Surface renderAs="section" aria-label={title} className="par-cta-card" testId={testId}>
      <div className="par-cta-card__picture">{illustration}</div>
      <div className="par-cta-card__texts">
        <Text variant="title-3-semibold" color="success" renderAs="h2">
          {title}
        </Text>
        <Text variant="body-2-regular" renderAs="p">
          {description}
        </Text>
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          className="par-cta-card__action"
          icon={<Icon type={IconType.chevronRight} />}
          iconPosition={ButtonIconPosition.right}
          onClick={onActionClick}
        >
          {actionLabel}
        </Button>
      </div>
      <IconButton
        className="par-cta-card__close-button"
        aria-label={translate('Close')}
        testId={`${testId}__close`}
        onClick={() => {
          // Runs first because it looks for the next heading after the focused button, which works
          // only while that button is still in the page.
          passFocusOn();
          onClose();
        }}
      >
        <Icon type={IconType.times} size={IconSize.lg} />
      </IconButton>
    </Surface>
  );
}

import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import './RuleDescription.css';

interface RuleDescriptionProps {
  readonly text: string;
  /** What the button after the text tells about. */
  readonly infoLabel: string;
  readonly infoTestId: string;
  readonly onOpenInfo: () => void;
}

/** What a rule is for, with a button that tells more. */
export function RuleDescription({ text, infoLabel, infoTestId, onOpenInfo }: RuleDescriptionProps) {
  return (
    <>
      {text}
      {/* Stays with the last word. */}
      {'\u00A0'}
      <TransparentButton
        inline
        className="par-rule-description__info"
        testId={infoTestId}
        aria-label={infoLabel}
        onClick={onOpenInfo}
      >
        <Icon type={IconType.infoCircle} size={IconSize.sm} color={IconColor.secondary} />
      </TransparentButton>
    </>
  );
}

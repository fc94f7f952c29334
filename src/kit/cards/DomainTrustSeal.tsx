/*
 * Shows a rating as an icon beside a title and a description. The level is looked up in a fixed
 * table that yields two glyphs, a colour and a class modifier; the mode then picks one of the
 * glyphs. For example, very-poor gives a crying face for trustworthiness and a thumb down for
 * child-safety, both in the error colour.
 */
import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import './DomainTrustSeal.css';

interface Rating {
  /** The icon of the mode "trustworthiness". */
  face: IconType;
  thumb: IconType;
  color: IconColor;
  modifier: string;
}

/**
 * Shared by the two best levels, which differ in their face alone: in the mode child-safety,
 * excellent and good look the same.
 */
const GOOD = { thumb: IconType.thumbsUp, color: IconColor.success, modifier: 'good' };
const POOR = { thumb: IconType.thumbsDown, color: IconColor.error, modifier: 'poor' };

/**
 * A Map finds its own keys only. In a plain object the level "constructor" would hit an inherited
 * member instead of falling back to UNKNOWN.
 */
const RATINGS: ReadonlyMap<string, Rating> = new Map([
  ['excellent', { ...GOOD, face: IconType.grin }],
  ['good', { ...GOOD, face: IconType.smile }],
  [
    'unsatisfactory',
    {
      face: IconType.meh,
      thumb: IconType.thumbsDown,
      color: IconColor.warning,
      modifier: 'unsatisfactory',
    },
  ],
  ['poor', { ...POOR, face: IconType.frown }],
  ['very-poor', { ...POOR, face: IconType.sadTear }],
]);

/**
 * Stands in for a missing level and for names that the table lacks, with the same glyph in both
 * modes.
 */
const UNKNOWN: Rating = {
  face: IconType.questionCircle,
  thumb: IconType.questionCircle,
  color: IconColor.neutral,
  modifier: 'neutral',
};

interface DomainTrustSealProps {
  mode: 'trustworthiness' | 'child-safety';
  /** As the rating service names it. */
  level?: string;
  title?: ReactNode;
  description?: ReactNode;
  className?: string;
  testId?: string;
}

export const DomainTrustSeal = memo(function DomainTrustSeal({
  mode,
  level = 'unknown',
  title,
  description,
  className,
  testId,
}: DomainTrustSealProps) {
  const { face, thumb, color, modifier } = RATINGS.get(level) ?? UNKNOWN;

  return (
    <div
      className={kitClassNames('rck-domain-trust', `rck-domain-trust--${modifier}`, className)}
      data-testid={kitTestId('DomainTrustSeal', testId)}
    >
      <div>
        <Icon type={mode === 'trustworthiness' ? face : thumb} color={color} size={IconSize.x2} />
      </div>
      <div className="rck-domain-trust__info">
        <p className="rck-domain-trust__info__title">{title}</p>
        <p className="rck-domain-trust__info__description">{description}</p>
      </div>
    </div>
  );
});

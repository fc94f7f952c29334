import { translate } from '~/config/translate';
import { IconColor, IconSize } from '~/kit/icons/iconType';
import { AlertMeIcon, AllowIcon } from './RuleIcons';

const SAFE = ['SAFE', 'RECOMMENDED'];
const UNSAFE = ['UNSAFE', 'HAZARDOUS'];

interface RecommendationIconProps {
  /** What experts say of an app or website. */
  readonly recommendation: string;
  /** Says it in words too. */
  readonly hasText?: boolean;
}

/** Nothing for what nobody has rated. */
export function RecommendationIcon({ recommendation, hasText = false }: RecommendationIconProps) {
  const isSafe = SAFE.includes(recommendation);
  if (!isSafe && !UNSAFE.includes(recommendation)) return null;
  const text = isSafe ? translate('Safe') : translate('Unsafe');
  const look = { size: IconSize.xs, ariaHidden: hasText, ariaLabel: hasText ? undefined : text };
  return (
    <>
      {hasText && `${text} `}
      {isSafe ? <AllowIcon {...look} /> : <AlertMeIcon {...look} color={IconColor.error} />}
    </>
  );
}

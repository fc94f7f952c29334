import { kitClassNames } from '~/kit/base/classNames';
import { translate } from '~/config/translate';
import './BrandLogo.css';

interface BrandLogoProps {
  /** The mark alone, without the name beside it. */
  readonly isMark?: boolean;
  readonly className?: string;
}

/** Decorates: whoever shows it names the product. */
export function BrandLogo({ isMark = false, className }: BrandLogoProps) {
  return (
    <span className={kitClassNames('par-brand-logo', className)} aria-hidden>
      <img className="par-brand-logo__mark" src="/logo-mark.svg" alt="" />
      {!isMark && <span className="par-brand-logo__name">{translate('Brevanta')}</span>}
    </span>
  );
}

export function BrandLogoImage() {
  return <img src="/logo-mark.svg" width={40} height={40} alt={translate('Brevanta')} />;
}

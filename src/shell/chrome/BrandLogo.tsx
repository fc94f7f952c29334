import { kitClassNames } from '~/kit/base/classNames';
import { translate } from '~/config/translate';
// A copy of the page's icon that is part of the app, and so shows without a connection.
import logoMark from '~/shell/illustrations/logo-mark.svg';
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
      <img className="par-brand-logo__mark" src={logoMark} alt="" />
      {!isMark && <span className="par-brand-logo__name">{translate('Brevanta')}</span>}
    </span>
  );
}

export function BrandLogoImage() {
  return <img src={logoMark} width={40} height={40} alt={translate('Brevanta')} />;
}

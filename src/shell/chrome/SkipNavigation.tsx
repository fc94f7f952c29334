import type { MouseEvent } from 'react';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { Link } from '~/kit/buttons/Link';
import { Tag } from '~/kit/icons/Tag';
import { MAIN_CONTENT_ID } from './mainContent';
import './SkipNavigation.css';

function skipToContent(event: MouseEvent): void {
  // The part after "#" is the app's own address.
  event.preventDefault();
  document.getElementById(MAIN_CONTENT_ID)?.focus();
}

/** Shows when the keyboard reaches it, and spares it the way through the navigation. */
export function SkipNavigation() {
  return (
    <Link
      tabIndex={0}
      href={`#${MAIN_CONTENT_ID}`}
      className="skip-navigation"
      onClick={skipToContent}
    >
      <Tag type={ColorType.gray} variant="squared" text={translate('Skip navigation')} />
    </Link>
  );
}

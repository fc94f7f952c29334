/*
 * Draws a closable banner that offers the app, or nothing while isVisible is false. It keeps no
 * state: the close icon and the link in the text both report to the caller.
 */
import { translate } from '~/config/translate';
import { Link } from '~/kit/buttons/Link';
import { Banner } from '~/kit/cards/Banner';
import { BrandLogo } from '~/shell/chrome/BrandLogo';
import './SmartAppBanner.css';

interface SmartAppBannerProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
  readonly onNavigate: () => void;
}

/** Invites who uses the website on a phone to the app. */
export function SmartAppBanner({ isVisible, onClose, onNavigate }: SmartAppBannerProps) {
  if (!isVisible) return null;
  return (
    <Banner
      type="white"
      fullWidth
      showCloseIcon
      onClose={onClose}
      icon={<BrandLogo isMark className="par-smart-app-banner__logo" />}
    >
      {translate('Download {1}{{shortName}}{/1} App', {
        // The key matches the {1} and {/1} marks in the text. What stands between them comes in as
        // name and is wrapped in the link, so a translation can move the link within the sentence.
        1: (name) => (
          <Link testId="SmartAppBanner_download_link" onClick={onNavigate}>
            {name}
          </Link>
        ),
      })}
      <br />
      {translate("Look after your family's devices from your phone.")}
    </Banner>
  );
}

import type { ReactNode } from 'react';
import { DEVICE_SETUP_PLATFORM, type DeviceSetupPlatform } from '~/config/codes/devices';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import kidsAppIcon from '~/shell/illustrations/kids-app.svg';
import { renderStrong } from '~/shell/widgets/renderStrong';

const { None, Android, Ios, Windows, Mac, Kindle, Chromebook } = DEVICE_SETUP_PLATFORM;

function renderApp(name: string) {
  return (
    <>
      <img className="par-install-steps__app" src={kidsAppIcon} alt="" />
      <strong>{name}</strong>
    </>
  );
}

const confirm = () =>
  translate('Confirm that you want to protect the device and then follow the steps on screen.');
const getKidsApp = () =>
  translate('Download and log in to {1}Kids App {{shortName}}{/1}', { 1: renderApp });
const logIn = () => translate('Log in and follow the steps on screen');

/** Short enough to be typed on the child's computer. */
function getDownloadLink(): string {
  return tenant.tenant.common.endpoint.download_choose_your_os.replace(/^https?:\/\//, '');
}

const STEPS: Readonly<Record<DeviceSetupPlatform, () => readonly ReactNode[]>> = {
  [None]: () => [],
  [Android]: () => [translate("Open Google Play on your child's Android"), getKidsApp(), confirm()],
  [Ios]: () => [translate("Open the App Store on your child's iOS"), getKidsApp(), confirm()],
  [Windows]: () => [
    translate("Use your child's device to visit {1}{{downloadLink}}{/1}", {
      downloadLink: getDownloadLink(),
      1: renderStrong,
    }),
    translate('Click {1}Protect this Windows{/1} to download {{shortName}}', { 1: renderStrong }),
    translate('Click the {{shortName}}.exe file to install'),
    logIn(),
  ],
  [Mac]: () => [
    translate("Use your child's Mac to visit {1}{{downloadLink}}{/1}", {
      downloadLink: getDownloadLink(),
      1: renderStrong,
    }),
    translate('Click {1}Protect this Mac{/1} to download {{shortName}}', { 1: renderStrong }),
    translate('Click the {{shortName}}.dmg file to install'),
    logIn(),
  ],
  [Kindle]: () => [
    translate("Open the Amazon Store on your child's Kindle"),
    translate('Download and log in to {1}{{shortName}}{/1}', { 1: renderApp }),
    confirm(),
  ],
  [Chromebook]: () => [
    translate("Open Google Play on your child's Chromebook"),
    getKidsApp(),
    confirm(),
    translate('Go to the Chrome Store and add the {1}{{shortName}} extension{/1}', {
      1: renderStrong,
    }),
  ],
};

/** What the parent does on a child's device to have it protected. */
export function getInstallSteps(platform: DeviceSetupPlatform): readonly ReactNode[] {
  return STEPS[platform]();
}

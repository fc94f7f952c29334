import { translate } from '~/config/translate';
import type { KitLabels } from '~/kit/base/kitLabels';

/** The component kit knows no translation. */
export const readKitLabels = (): KitLabels => ({
  back: translate('Back'),
  chooseTime: translate('Choose a time'),
  clear: translate('Clear'),
  close: translate('Close'),
  editProfile: translate('Edit profile'),
  flagged: translate('Flagged message:'),
  goToSlide: translate('Go to slide {{index}}'),
  help: translate('Help'),
  hidePassword: translate('Hide password'),
  hours: translate('Hours'),
  minutes: translate('Minutes'),
  next: translate('Next'),
  nextSlide: translate('Next slide'),
  pause: translate('Pause'),
  picture: translate('Picture'),
  play: translate('Play'),
  previous: translate('Previous'),
  previousSlide: translate('Previous slide'),
  readLess: translate('Read Less'),
  readMore: translate('Read More'),
  remove: translate('Remove'),
  search: translate('Search'),
  showPassword: translate('Show password'),
  slide: translate('{{index}} / {{slidesLength}}'),
  transcription: translate('Transcription'),
  voiceAudio: translate('Voice audio'),
});

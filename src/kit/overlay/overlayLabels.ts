export { kitLabels as overlayLabels } from '~/kit/base/kitLabels';

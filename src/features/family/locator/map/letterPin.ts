import { drawDisc, drawPicture } from '~/features/family/map/letterAvatar';
import { theme } from '~/kit/base/theme';

const PIN_SIDE = 80;

/** A child without a picture on a pin, in the colours that the child has in lists. Pale for an old position. */
export function createLetterPin(letter: string, isPale: boolean): string | undefined {
  return drawPicture(PIN_SIDE, (context) => {
    context.save();
    context.shadowColor = 'rgba(35, 36, 61, 0.24)';
    context.shadowBlur = 7;
    context.shadowOffsetY = 3;
    context.fillStyle = 'white';
    context.beginPath();
    context.arc(40, 36, 30, 0.7 * Math.PI, 0.3 * Math.PI);
    context.lineTo(40, 77);
    context.fill();
    context.restore();

    if (isPale) context.globalAlpha = 0.4;
    const { secondaryLighter: color, secondaryDark: letterColor } = theme.palette;
    drawDisc(context, { letter, x: 40, y: 36, radius: 26, color, letterColor });
  });
}

import { isIos } from '~/platform/platformId';

interface LetterAvatar {
  readonly letter: string;
  readonly color: string;
  readonly diameter?: number;
}

/** Draws a marker for a child without a picture. Gives nothing where a page can't draw. */
export function createLetterAvatar({
  letter,
  color,
  diameter = 50,
}: LetterAvatar): string | undefined {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d');
  if (!context) return undefined;

  const density = window.devicePixelRatio || 2;
  const center = diameter / 2;
  canvas.width = diameter * density;
  canvas.height = diameter * density;
  context.scale(density, density);

  context.beginPath();
  context.arc(center, center, center - 4, 0, 2 * Math.PI);
  context.fillStyle = color;
  context.fill();
  context.lineWidth = 2;
  context.strokeStyle = 'white';
  context.stroke();

  context.font = `${center}px Poppins, Arial`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = 'white';
  // Elsewhere than on iOS the middle of the line lies above that of capital letters.
  context.fillText(letter.toUpperCase(), center, center + (isIos() ? 0 : 2));
  return canvas.toDataURL('image/png');
}

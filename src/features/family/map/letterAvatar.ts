import { isIos } from '~/platform/platformId';

type Context = CanvasRenderingContext2D;

/** Gives nothing where a page can't draw. */
export function drawPicture(side: number, draw: (context: Context) => void): string | undefined {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d');
  if (!context) return undefined;
  const density = window.devicePixelRatio || 2;
  canvas.width = side * density;
  canvas.height = side * density;
  context.scale(density, density);
  draw(context);
  return canvas.toDataURL('image/png');
}

interface LetterDisc {
  readonly letter: string;
  readonly x: number;
  readonly y: number;
  readonly radius: number;
  readonly color: string;
  readonly letterColor: string;
}

export function drawDisc(
  context: Context,
  { letter, x, y, radius, color, letterColor }: LetterDisc,
) {
  context.beginPath();
  context.arc(x, y, radius, 0, 2 * Math.PI);
  context.fillStyle = color;
  context.fill();
  context.lineWidth = 2;
  context.strokeStyle = 'white';
  context.stroke();

  context.font = `${radius * 1.2}px Poppins, Arial`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = letterColor;
  // Elsewhere than on iOS the middle of the line lies above that of capital letters.
  context.fillText(letter.toUpperCase(), x, y + (isIos() ? 0 : 2));
}

/** A marker for a child without a picture. */
export function createLetterAvatar(letter: string, color: string): string | undefined {
  return drawPicture(50, (context) =>
    drawDisc(context, { letter, x: 25, y: 25, radius: 21, color, letterColor: 'white' }),
  );
}

import { theme } from '~/kit/base/theme';

export const ROUTINE_COLOR = {
  yellow: 'yellow',
  red: 'red',
  purple: 'purple',
  pink: 'pink',
  blue: 'blue',
  green: 'green',
  marine: 'marine',
} as const;
export type RoutineColor = keyof typeof ROUTINE_COLOR;

const { palette, routinesPalette } = theme;

/** The service keeps the value, the app the name. */
export const ROUTINE_COLOR_VALUES = {
  yellow: routinesPalette.yellow,
  red: routinesPalette.red,
  purple: routinesPalette.purple,
  pink: routinesPalette.pink,
  blue: routinesPalette.blue,
  green: routinesPalette.green,
  marine: routinesPalette.marine,
  secondary: palette.secondaryLighter,
} as const satisfies Readonly<Record<RoutineColor | 'secondary', string>>;
export type RoutineColorName = keyof typeof ROUTINE_COLOR_VALUES;

const COLOR_NAMES = Object.keys(ROUTINE_COLOR_VALUES) as RoutineColorName[];

/** The colour of a routine to draw: it may have one that the app doesn't know. */
export function toRoutineColor(name: string | null | undefined): RoutineColorName | undefined {
  return COLOR_NAMES.find((color) => color === name);
}

export function getRoutineColorValue(name: string | null | undefined): string | undefined {
  const known = toRoutineColor(name);
  return known && ROUTINE_COLOR_VALUES[known];
}

export function getRoutineColorName(
  value: string | null | undefined,
): RoutineColorName | undefined {
  return COLOR_NAMES.find((name) => ROUTINE_COLOR_VALUES[name] === value);
}

/*
 * Supplies the colours and icons offered for a routine, together with their translated labels. The
 * palette is computed once when the module loads, whereas the labels are looked up on each call.
 */
import { translate } from '~/config/translate';
import { ROUTINE_COLOR_VALUES, type RoutineColor } from '~/state/routines/colours';
import type { RoutineIconName } from '~/state/routines/routineRecord';

/**
 * Rest destructuring copies every colour but 'secondary' into a new object, so the shared
 * ROUTINE_COLOR_VALUES keeps its entry for other users.
 */
const { secondary: _offered, ...palette } = ROUTINE_COLOR_VALUES;

/** The colours to choose from, in their order. */
export const ROUTINE_COLOR_PALETTE: Readonly<Record<RoutineColor, string>> = palette;

export function getRoutineColorLabel(color: RoutineColor): string {
  // The Record type demands a label for each RoutineColor, so adding a colour to the union without
  // one fails to compile. Building the object inside the function runs translate at call time
  // instead of at import.
  const labels: Readonly<Record<RoutineColor, string>> = {
    yellow: translate('Yellow'),
    red: translate('Red'),
    purple: translate('Purple'),
    pink: translate('Pink'),
    blue: translate('Blue'),
    green: translate('Green'),
    marine: translate('Dark blue'),
  };
  return labels[color];
}

interface IconChoice {
  /**
   * Serves as React key and as test id suffix in RoutineIconSelector, so a name must not appear
   * twice.
   */
  readonly name: RoutineIconName;
  readonly label: string;
}

/** The icons to choose from, in their order. */
export function getRoutineIconChoices(): readonly IconChoice[] {
  return [
    { name: 'backpack', label: translate('Backpack') },
    { name: 'utensils', label: translate('Knife and fork') },
    { name: 'books', label: translate('Books') },
    { name: 'checkCircle', label: translate('Check mark') },
    { name: 'palette', label: translate('Paint palette') },
    { name: 'ban', label: translate('Crossed circle') },
    { name: 'basketball', label: translate('Ball') },
    { name: 'headSet', label: translate('Headphones') },
    { name: 'music', label: translate('Music') },
    { name: 'bullseye', label: translate('Target') },
    { name: 'bookOpen', label: translate('Open book') },
    { name: 'gamepadModern', label: translate('Game controller') },
    { name: 'moon', label: translate('Moon') },
    { name: 'home', label: translate('House') },
    { name: 'joystick', label: translate('Joystick') },
  ];
}

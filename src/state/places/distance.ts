import { translate } from '~/config/translate';

export const FEET_PER_METRE = 3.28084;

export function metresToFeet(metres: number): number {
  return metres * FEET_PER_METRE;
}

export function feetToMetres(feet: number): number {
  return feet / FEET_PER_METRE;
}

/** What a parent chose in the unit shown, as the service wants it. */
export function radiusToMetres(isUsingFeet: boolean, radius: number): number {
  const metres = isUsingFeet ? feetToMetres(radius) : radius;
  return Math.round(metres * 100) / 100;
}

/** How far a child may be from the position that the device told. */
export function formatLocationAccuracy(
  { accuracy }: { readonly accuracy: number },
  isUsingFeet: boolean,
): string {
  return translate('{{value}} {{unit_abbreviation}} accuracy', {
    value: isUsingFeet ? Math.round(metresToFeet(accuracy)) : accuracy,
    unit_abbreviation: isUsingFeet ? translate('ft') : translate('m /metres/'),
  });
}

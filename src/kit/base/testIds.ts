/**
 * Builds test ids that stay undefined without a `testId`: `kitTestId('Button', 'save', 'a')` gives
 * "Button__save--a", and `joinTestIds('a', 'b')` gives "a__b".
 */
export function kitTestId(
  prefix: string,
  testId?: string,
  modifier?: string,
  secondModifier?: string,
): string | undefined {
  if (!testId) return undefined;
  return [`${prefix}__${testId}`, modifier, secondModifier].filter(Boolean).join('--');
}

export function joinTestIds(parentTestId?: string, testId?: string): string | undefined {
  return [parentTestId, testId].filter(Boolean).join('__') || undefined;
}

/** Enough to know the phone by, whatever the number's length: "******** 56". */
export function maskPhoneNumber(number: string): string {
  const digits = number.replace(/\D/g, '');
  return digits ? `${'*'.repeat(8)} ${digits.slice(-2)}` : number;
}

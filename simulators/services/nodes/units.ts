/** 1.5 with 3 decimals is 1500. */
export function toSmallestUnit(amount: string, decimals: number): bigint {
  const [whole = '', fraction = ''] = amount.split('.');
  // Digits beyond the decimals are cut off, not rounded: 1.2345 with 3 decimals is 1234.
  return BigInt(whole + fraction.slice(0, decimals).padEnd(decimals, '0'));
}

/** 1500 with 3 decimals is 1.5. */
export function toCoinUnit(value: bigint, decimals: number): string {
  // Padding leaves at least one digit before the point: 5 with 3 decimals becomes "0005", then
  // 0.005.
  const digits = value.toString().padStart(decimals + 1, '0');
  const whole = digits.slice(0, digits.length - decimals);
  const fraction = digits.slice(digits.length - decimals).replace(/0+$/, '');
  return fraction ? `${whole}.${fraction}` : whole;
}

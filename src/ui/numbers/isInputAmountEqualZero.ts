/** Whether a typed amount is no amount yet: nothing, "0.", or any other writing of zero. */
export function isInputAmountEqualZero(text: string): boolean {
  return /^0*\.?0*$/.test(text);
}

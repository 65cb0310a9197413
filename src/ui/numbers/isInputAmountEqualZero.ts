/** Whether an input is empty or zero, for example "0.". */
export function isInputAmountEqualZero(text: string): boolean {
  return /^0*\.?0*$/.test(text);
}

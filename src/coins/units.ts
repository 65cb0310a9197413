import { readForeignAmount } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

export { handleHex, removeHex0x } from 'card-sdk/utils/hex';

type Amount = string | number | BigNumber;

/** Moves the decimal point to the right, or to the left for a negative number of places. */
export function moveDecimal(amount: Amount, places: number | string): string {
  return new BigNumber(amount).shiftedBy(Number.parseInt(String(places), 10)).toFixed();
}

/** Converts to the smallest unit. Throws instead of rounding, because a fraction of that unit can't be sent. */
export function toWholeUnits(amount: Amount, decimals: number): string {
  const units = moveDecimal(amount, decimals);
  if (!/^\d+$/.test(units)) throw new Error(`${amount} is not a whole number of the smallest unit`);
  return units;
}

export const ethToWei = (amount: Amount): string => moveDecimal(amount, 18);
export const weiToEth = (amount: Amount): string => moveDecimal(amount, -18);
export const gweiToWei = (amount: Amount): string => moveDecimal(amount, 9);
export const weiToGwei = (amount: Amount): string => moveDecimal(amount, -9);

/** From coin units to the token's smallest unit. */
export const amountToTokenUnit = (amount: Amount, decimals: number | string): string =>
  moveDecimal(amount, decimals);

/** Converts a decimal text to hex digits without "0x". An empty text stays empty. */
export const numberStringToHex = (text: string): string => (text ? new BigNumber(text).toString(16) : text);

/** The address, or the first one if there are several. */
export function getAddress(value: unknown): string {
  if (typeof value === 'string') return value;
  return Array.isArray(value) && value.length ? String(value[0]) : '';
}

/** Converts amounts from nodes to coin units. Throws if it isn't a valid amount. */
export function readUnits(units: string | number | bigint, decimals: number): string {
  const amount = readForeignAmount(units);
  if (amount === undefined) throw new Error('the node answered what is no amount');
  return moveDecimal(amount, -decimals);
}

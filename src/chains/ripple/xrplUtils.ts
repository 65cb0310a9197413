import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { isRippleAddress } from './address';

export const xrpToDrops = (xrp: string): string => moveDecimal(xrp, 6);
export const dropsToXrp = (drops: string): string => moveDecimal(drops, -6);

/** What an account has to keep: for itself, and for each thing that it has in the ledger. */
export const calcXrplReserve = (base: number, increment: number, count: number): number =>
  new BigNumber(increment).times(count).plus(base).toNumber();

export const isRlusd = (coinType: CoinType): boolean => isSameText(coinType, CoinType.XRP_RLUSD);

export function parseXrpContractAddress(contractAddress: string): { code: string; issuer: string } {
  const [code, issuer] = contractAddress.split('.');
  if (!code || !issuer) throw new Error(`Invalid XRP contract address: ${contractAddress}`);
  return { code, issuer };
}

/** The code in three letters or 40 hexadecimal digits, and who issues it. */
export function isXrplTokenAddress(address: string): boolean {
  const [code = '', issuer = '', ...rest] = address.split('.');
  const isCode = /^[\da-f]{40}$/i.test(code) || (/^[!-~]{3}$/.test(code) && code !== 'XRP');
  return isCode && isRippleAddress(issuer) && !rest.length;
}

const readCharacters = (hex: string): string =>
  (hex.match(/../g) ?? [])
    .map(pair => String.fromCharCode(Number.parseInt(pair, 16)))
    .join('')
    .replaceAll('\0', '')
    .trim();

/** Three letters stand in the middle of a code that begins with 00; all others are texts from their first byte on. */
export function decodeXrplCurrencyCode(code: string): string {
  if (code.length !== 40) return code;
  if (!code.startsWith('00')) return readCharacters(code) || code;
  const letters = readCharacters(code.slice(24, 30));
  return letters && letters !== 'XRP' ? letters : code;
}

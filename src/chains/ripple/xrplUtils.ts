import { CoinType } from '@/coins/coinType.table';
import { readTokenSymbol } from '@/coins/foreignToken';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { isRippleAddress } from './address';

export const xrpToDrops = (xrp: string): string => moveDecimal(xrp, 6);
export const dropsToXrp = (drops: string): string => moveDecimal(drops, -6);

/** The account's reserve: the base reserve, and an increment for each object that it owns. */
export const calcXrplReserve = (base: number, increment: number, count: number): number =>
  new BigNumber(increment).times(count).plus(base).toNumber();

/** The ledger's transfer rates are in billionths: this one stands for no fee. */
const NO_TRANSFER_FEE = 1_000_000_000;
/** Token amounts have no more digits. */
const TOKEN_DIGITS = 16;
export const TOKEN_DECIMALS = 15;

export const takesShare = (transferRate?: number | null): transferRate is number =>
  !!transferRate && transferRate > NO_TRANSFER_FEE;

/** What leaves the sender of a token, with the issuer's share. */
export const addShare = (amount: string, transferRate: number): string =>
  new BigNumber(amount)
    .times(transferRate)
    .shiftedBy(-9)
    .precision(TOKEN_DIGITS, BigNumber.ROUND_UP)
    .toFixed();

/** The most that arrives if this much leaves the sender. */
export const subtractShare = (spent: string, transferRate: number): string =>
  new BigNumber(spent)
    .shiftedBy(9)
    .div(transferRate)
    .precision(TOKEN_DIGITS - 1, BigNumber.ROUND_DOWN)
    .toFixed();

export const isRlusd = (coinType: CoinType): boolean => isSameText(coinType, CoinType.XRP_RLUSD);

export function parseXrpContractAddress(contractAddress: string): { code: string; issuer: string } {
  const [code, issuer] = contractAddress.split('.');
  if (!code || !issuer) throw new Error(`Invalid XRP contract address: ${contractAddress}`);
  return { code, issuer };
}

/** Currency code (3 characters or 40 hex digits) and issuer, joined by a dot. */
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

/** Standard codes begin with 00 and have 3 letters in the middle. All others are text from the first byte on. */
export function decodeXrplCurrencyCode(code: string): string {
  if (code.length !== 40) return code;
  if (!code.startsWith('00')) return readCharacters(code) || code;
  const letters = readCharacters(code.slice(24, 30));
  return letters && letters !== 'XRP' ? letters : code;
}

/** The ledger has no other name for a token. */
export const getXrplTokenSymbol = (coinType: CoinType): string =>
  readTokenSymbol(decodeXrplCurrencyCode(parseXrpTokenCoinType(coinType).currency));

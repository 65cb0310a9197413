/** ERC-20 tokens as a card shows them. */
import { tokenFields } from '../engine/token';
import type { TokenOption } from './transaction';

/** Entries of the token table begin with the signed token data (29 bytes); the signature follows. */
const TOKEN_DIGITS = 29 * 2;

/** A token from the maker's table. */
export interface ListedToken {
  contractAddress: string;
  name: string;
  symbol: string;
  /** Its decimals, as a decimal text. */
  unit: string;
  /** Token data and the maker's signature. */
  signature: string;
}

export const findListed =
  (tokens: readonly ListedToken[]) =>
  (contract = ''): ListedToken | undefined =>
    tokens.find(({ contractAddress }) => contractAddress.toLowerCase() === contract.toLowerCase());

/** Whether symbol and decimals are known. If not, the card signs the transfer as a contract call. */
export function canShowToken(option: TokenOption | undefined): boolean {
  const { symbol, decimals } = option?.info ?? {};
  return !!symbol && !!Number(decimals);
}

/** Token data with the maker's signature. */
export function tokenField(contract = '', option: TokenOption | undefined, signature: string): string {
  const { symbol = '', decimals = 0, signature: given } = option?.info ?? {};
  const word = (given || signature).slice(TOKEN_DIGITS);
  return tokenFields({ symbol, decimals: Number(decimals), contract }, word).join('');
}

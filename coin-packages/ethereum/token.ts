/** ERC-20 tokens as a card shows them. */
import { tokenFields } from '../engine/token';
import type { TokenOption } from './transaction';

/** In the token table, the maker's signature stands behind what it is for: 29 bytes. */
const TOKEN_DIGITS = 29 * 2;

/** A token that the maker knows. */
export interface ListedToken {
  contractAddress: string;
  name: string;
  symbol: string;
  /** Its decimals, as a decimal text. */
  unit: string;
  /** The maker's, behind the token as cards have it. */
  signature: string;
}

export const findListed =
  (tokens: readonly ListedToken[]) =>
  (contract = ''): ListedToken | undefined =>
    tokens.find(({ contractAddress }) => contractAddress.toLowerCase() === contract.toLowerCase());

/** Whether enough is known of a token to show it. A card signs any other transfer as a contract call. */
export function canShowToken(option: TokenOption | undefined): boolean {
  const { symbol, decimals } = option?.info ?? {};
  return !!symbol && !!Number(decimals);
}

/** The token, and the maker's word for it. */
export function tokenField(contract = '', option: TokenOption | undefined, signature: string): string {
  const { symbol = '', decimals = 0, signature: given } = option?.info ?? {};
  const word = (given || signature).slice(TOKEN_DIGITS);
  return tokenFields({ symbol, decimals: Number(decimals), contract }, word).join('');
}

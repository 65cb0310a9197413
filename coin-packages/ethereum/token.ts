/** ERC-20 tokens as a card shows them: by symbol and decimals, which the maker has signed for those it knows. */
import { handleHex } from 'card-sdk/utils/hex';
import { isAscii, numberField, signatureField, textField } from '../engine/argument';
import { TOKENTYPE } from './tokens.table';
import type { TokenOption } from './transaction';

const SYMBOL_BYTES = 7;

/** Decimals and length of the symbol (1 byte each), symbol (7), contract (20). */
const TOKEN_DIGITS = (2 + SYMBOL_BYTES + 20) * 2;

export const findToken = (contract = '') =>
  TOKENTYPE.find(({ contractAddress }) => contractAddress.toLowerCase() === contract.toLowerCase());

/** Whether a card has room for the token's name. Any other token is sent like a contract call. */
export function canShowToken(option: TokenOption | undefined): boolean {
  const { symbol, decimals } = option?.info ?? {};
  return !!symbol && !!Number(decimals) && symbol.length <= SYMBOL_BYTES && isAscii(symbol);
}

/** The token, and the maker's word for it: zeros for one that the maker does not know. */
export function tokenField(contract = '', option: TokenOption | undefined, signature: string): string {
  const { symbol = '', decimals = 0 } = option?.info ?? {};
  return [
    numberField(Number(decimals), 1, 'token decimals'),
    numberField(symbol.length, 1, 'token symbol length'),
    textField(symbol, SYMBOL_BYTES, 'token symbol'),
    handleHex(contract).toLowerCase(),
    // In the token table, the maker's signature stands behind what it is for.
    signatureField(signature.slice(TOKEN_DIGITS)),
  ].join('');
}

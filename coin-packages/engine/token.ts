/** Tokens as a card shows them: by symbol and decimals, which the maker has signed for those it knows. */
import { bytesField, isAscii, numberField, signatureField, textField } from './argument';

export const SYMBOL_BYTES = 7;

export interface CardToken {
  symbol: string;
  decimals: number;
  /** In hex: 20 bytes, unless a chain says otherwise. */
  contract: string;
}

/** Whether a card has room for the token's name. */
export const fitsCard = (symbol: string): boolean => symbol.length <= SYMBOL_BYTES && isAscii(symbol);

/**
 * As much of a symbol as a card has room for, and a word in place of one that it has no letters for. Beside a token that its
 * maker doesn't know, it shows the token's address.
 */
export const toCardSymbol = (symbol: string): string =>
  [...symbol].filter(isAscii).join('').replace(/ +/g, ' ').trim().slice(0, SYMBOL_BYTES).trim() || 'tokens';

/** The token (29 bytes with a contract of 20), and the maker's word for it (72): zeros for one that the maker does not know. */
export const tokenFields = (
  { symbol, decimals, contract }: CardToken,
  signature = '',
  contractBytes = 20,
): string[] => {
  const shown = toCardSymbol(symbol);
  return [
    numberField(decimals, 1, 'token decimals'),
    numberField(shown.length, 1, 'token symbol length'),
    textField(shown, SYMBOL_BYTES, 'token symbol'),
    bytesField(contract, contractBytes, 'token contract'),
    signatureField(signature),
  ];
};

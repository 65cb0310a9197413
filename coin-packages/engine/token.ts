/** Token data for cards: symbol and decimals, with the maker's signature for known tokens. */
import { bytesField, isAscii, numberField, signatureField, textField } from './argument';

export const SYMBOL_BYTES = 7;

export interface CardToken {
  symbol: string;
  decimals: number;
  /** In hex: 20 bytes, unless a chain says otherwise. */
  contract: string;
}

/** Whether the card can display the whole symbol. */
export const fitsCard = (symbol: string): boolean => symbol.length <= SYMBOL_BYTES && isAscii(symbol);

/**
 * The first characters of a symbol, in ASCII; "tokens" if none are left. For tokens without the maker's signature, the card
 * displays the contract address too.
 */
export const toCardSymbol = (symbol: string): string =>
  [...symbol].filter(isAscii).join('').replace(/ +/g, ' ').trim().slice(0, SYMBOL_BYTES).trim() || 'tokens';

/** Token data (29 bytes, with a 20-byte contract address) and the maker's signature (72 bytes, or zeros). */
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

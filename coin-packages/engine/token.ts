/** Tokens as a card shows them: by symbol and decimals, which the maker has signed for those it knows. */
import { bytesField, isAscii, numberField, signatureField, textField } from './argument';

const SYMBOL_BYTES = 7;

export interface CardToken {
  symbol: string;
  decimals: number;
  /** 20 bytes in hex. */
  contract: string;
}

/** Whether a card has room for the token's name. */
export const fitsCard = (symbol: string): boolean => symbol.length <= SYMBOL_BYTES && isAscii(symbol);

/** The token (29 bytes), and the maker's word for it (72): zeros for one that the maker does not know. */
export const tokenFields = ({ symbol, decimals, contract }: CardToken, signature = ''): string[] => [
  numberField(decimals, 1, 'token decimals'),
  numberField(symbol.length, 1, 'token symbol length'),
  textField(symbol, SYMBOL_BYTES, 'token symbol'),
  bytesField(contract, 20, 'token contract'),
  signatureField(signature),
];

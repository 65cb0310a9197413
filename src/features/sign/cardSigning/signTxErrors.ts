/*
 * Turns the text of a failed signing into a class of error that callers can tell apart with
 * instanceof. The patterns are tried in a fixed order and the first match decides, so their order
 * matters. A text that fits none becomes the general error.
 */
import { CardTooOldError, TooLongForCardError } from '@/chains/wallet/errors';

/** The errors that end a signing, grouped by what the user can do about them. */
export class SignTxError extends Error {
  override name = 'SignTxError';
}

export class SignTxBleCardPowerOffError extends Error {
  override name = 'SignTxBleCardPowerOffError';
}

export class SignTxCoinDataIncompleteError extends Error {
  override name = 'SignTxCoinDataIncompleteError';
}

export class SignTxLostPairingError extends Error {
  override name = 'SignTxLostPairingError';

  constructor(
    message: string,
    readonly connectingCardId: string,
  ) {
    super(message);
  }
}

export class UserCancelByCardSigningError extends Error {
  override name = 'UserCancelByCardSigningError';
}

const DISCONNECTED =
  /0000a000-0000-1000-8000-00805f9b34fb|Characteristic \d+(\.\d+)? not found|Device \S+ was disconnected/;
/** Whatever a card can do after its update. */
const TOO_OLD =
  /Firmware version too low|argument too long, try updating to support the longer data|firmware does not support/;
const TOO_LONG = /argument too long/;
const LOST_PAIRING = ['code: 6982', 'returnCode: 6985', 'password is null', 'mnemonic is null'];

export const SignTxErrorHandler = {
  getErrorInstance(text: string, cardId: string): Error {
    // Has to come before the test for length, whose pattern also matches the longer text that
    // suggests an update.
    if (TOO_OLD.test(text)) return new CardTooOldError(text);
    if (TOO_LONG.test(text)) return new TooLongForCardError(text);
    // Comes before the pairing codes, because the text of a lost connection can contain "code:
    // 6982" as well.
    if (DISCONNECTED.test(text)) return new SignTxBleCardPowerOffError(text);
    if (LOST_PAIRING.some(sign => text.includes(sign))) return new SignTxLostPairingError(text, cardId);
    if (/code: 60ff/i.test(text)) return new SignTxCoinDataIncompleteError(text);
    // The pattern ignores case, so it also finds the code in "returnCode: 7f00". The text is
    // replaced with a fixed message.
    if (/code: 7f00/i.test(text)) return new UserCancelByCardSigningError('refused on the card');
    return new SignTxError(text);
  },
};

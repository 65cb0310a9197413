/*
 * Checks that the text of a failed signing leads to the right class of error, told by its name.
 */
import { expect, test } from 'vitest';
import { SignTxErrorHandler } from './signTxErrors';

// Some rows fix the order of the tests: the first text also contains "code: 6982", which alone
// means a lost pairing, and the text about updating also contains "argument too long".
test.each([
  ['Device AA:BB:CC was disconnected, code: 6982', 'SignTxBleCardPowerOffError'],
  ['Characteristic 2 not found', 'SignTxBleCardPowerOffError'],
  ['returnCode: 6985', 'SignTxLostPairingError'],
  ['SoftwareSigner >>> mnemonic is null', 'SignTxLostPairingError'],
  ['code: 60ff', 'SignTxCoinDataIncompleteError'],
  ['returnCode: 7f00, code: 7f00, refused on the card', 'UserCancelByCardSigningError'],
  ['Firmware version too low. Please update to 84', 'CardTooOldError'],
  ['argument too long, try updating to support the longer data', 'CardTooOldError'],
  ['signTokenPayment >>> firmware does not support XRP token payment.', 'CardTooOldError'],
  ['argument too long', 'TooLongForCardError'],
  ['code: 6f00', 'SignTxError'],
])('%s counts as a %s', (text, name) => {
  expect(SignTxErrorHandler.getErrorInstance(text, 'QDU1').name).toBe(name);
});

/*
 * Runs sample errors through both mappings of `CardConnectionErrorMapper` and compares the
 * resulting actions. The table pins down where NFC and Bluetooth react differently to the same
 * error, and the later tests check the data that an action carries and how a restore error relates
 * to an update error.
 */
import { APDUError } from 'card-sdk/error';
import { commands } from 'maker-data/commands.table';
import { BadWalletError, KeysUnreadableError } from 'qdm-sdk/systemError';
import { expect, test } from 'vitest';
import { NotStoredError } from '@/platform/asyncStore/asyncStore';
import {
  CardHasPairedError,
  CardHasWalletError,
  CardIsLockedError,
  CardWalletInBackupAreaError,
  DeviceChangedError,
  FirmwareUpdateFailError,
  RecoverBackupDataFailError,
  UserCancelError,
  WalletNotStoredError,
  WrongAccountDigestError,
  WrongPasswordErorr,
} from './cardErrors';
import { CardConnectionErrorMapper, CardConnectionErrorActionType as Type } from './connectionErrorMapper';

/**
 * The functions can be taken off the object because they are arrow functions that don't use
 * `this`.
 */
const { toNfcAction, toBleAction } = CardConnectionErrorMapper;

// Each row holds an error, then the NFC type, then the Bluetooth type. A plain `Error` matches no
// rule, so its row shows the two fallbacks: `Unhandled` and `ShowConnectFailedPanel`.
// `CardIsLockedError` gets a message only over NFC, as the set-up texts are the last NFC rule and
// aren't among the Bluetooth rules.
test.each<[Error, Type, Type]>([
  [new CardHasWalletError(), Type.ShowPairDeviceErrorModal, Type.ShowConnectFailedPanel],
  [new CardHasPairedError(), Type.ShowPairDeviceErrorModal, Type.ShowConnectFailedPanel],
  [new CardWalletInBackupAreaError('QDR1'), Type.ShowNoAppletAlert, Type.ShowNoAppletAlert],
  [new WalletNotStoredError(), Type.ShowMessageAlert, Type.ShowMessageAlert],
  [new WrongAccountDigestError(), Type.ShowMessageAlert, Type.ShowMessageAlert],
  [new CardIsLockedError(), Type.ShowMessageAlert, Type.ShowConnectFailedPanel],
  [new UserCancelError(), Type.Unhandled, Type.UserCancelled],
  [new Error('any'), Type.Unhandled, Type.ShowConnectFailedPanel],
  [new BadWalletError({ code: '', msg: '' }), Type.Unhandled, Type.ShowMessageAlert],
  [new KeysUnreadableError({ code: '', msg: '' }), Type.ShowMessageAlert, Type.ShowMessageAlert],
  [new NotStoredError(), Type.ShowMessageAlert, Type.ShowMessageAlert],
  [new APDUError(commands.SET_SEED, '6f00', ''), Type.Unhandled, Type.ShowMessageAlert],
])('%s: over NFC %s, over Bluetooth %s', (error, nfc, ble) => {
  expect([toNfcAction(error).type, toBleAction(error).type]).toEqual([nfc, ble]);
});

test('an alert names the card, or counts the wrong passwords', () => {
  // Both rule lists include the same card state rules, so the whole actions must be equal, not
  // only their types.
  expect(toNfcAction(new DeviceChangedError('QDR1'))).toEqual(toBleAction(new DeviceChangedError('QDR1')));
  expect(toNfcAction(new DeviceChangedError('QDR1')).connectingCardId).toBe('QDR1');
  // The error holds the attempts that remain, but the text counts the wrong ones: 5 - 3 = 2.
  expect(toNfcAction(new WrongPasswordErorr(3)).message).toContain('2 of 5');
});

test('a failed restore of the card’s data counts as a failed update, with its cause', () => {
  const cause = new Error('lost');
  const error = new RecoverBackupDataFailError(cause);
  // Code that handles `FirmwareUpdateFailError` by `instanceof` therefore catches this one too.
  expect(error).toBeInstanceOf(FirmwareUpdateFailError);
  expect(error.originalError).toBe(cause);
});

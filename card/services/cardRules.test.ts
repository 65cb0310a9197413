/*
 * Checks the card rules that can be tested without a simulated card: which amounts fit its screen,
 * which Bluetooth names belong to it, how a phone's name is prefixed, what a firmware version
 * supports and when a retry stops. The tests share no state, and where a table drives them a new
 * case is a new row.
 */
import { describe, expect, test } from 'vitest';
import { CardType } from '@/utils/cardId';
import { isQuendalionCardBleDeviceName, parseCardIdFromBleDeviceName } from '../bluetooth/deviceName';
import { retryWithBudget } from '../bluetooth/retryWithBudget';
import { CardUtils } from './cardUtils';
import { CardVersionSupport } from './cardVersionSupport';
import { DeviceNameUtil } from './deviceNameUtil';

const { UVO, RO, M, HOT } = CardType;

/**
 * Call data of an ERC-20 transfer: the 4-byte selector, then two 32-byte words of 64 hex digits
 * each, for the recipient (zero here) and the amount.
 */
const transferOf = (units: bigint) => `0xa9059cbb${'0'.repeat(64)}${units.toString(16).padStart(64, '0')}`;

describe('a coin that a card can’t show', () => {
  // At most eight digits fit before the decimal point. 10^26 wei are 100000000 ether, nine digits;
  // one wei less is rounded down to 99999999 and fits. 10^14 units with 6 decimals are 10^8 again.
  test.each<[string, Parameters<typeof CardUtils.isEvmTxAmountExceedHardwareLimit>[0], boolean]>([
    ['10^8 ether', { value: (10n ** 26n).toString() }, true],
    ['the same in hex', { value: `0x${(10n ** 26n).toString(16)}` }, true],
    ['one wei less', { value: (10n ** 26n - 1n).toString() }, false],
    ['10^8 of a token', { value: '0', data: transferOf(10n ** 14n), tokenDecimals: '6' }, true],
    ['that many units without decimals', { data: transferOf(10n ** 14n) }, false],
    ['a token, but the ether beside it', { value: '1', data: transferOf(1n), tokenDecimals: 6 }, false],
    ['no number', { value: 'much' }, false],
    ['half a call', { value: '1', data: '0xa9059cbb', tokenDecimals: 6 }, false],
  ])('what is too much for a card to show: %s', (_, amounts, isTooLong) => {
    expect(CardUtils.isEvmTxAmountExceedHardwareLimit(amounts)).toBe(isTooLong);
  });
});

// The two functions judge separately: a name with another first word is no card, yet its ID can be
// read. In the last row, no-break spaces become plain ones, the right-to-left override becomes
// visible, and the rest is cut.
test.each([
  ['Quendalion QDU0000001 v2', true, 'QDU0000001'],
  ['Quendalion QDR0000001', false, undefined],
  ['Another QDM0000001', false, 'QDM0000001'],
  ['Quendalion', false, undefined],
  [
    'Quendalion QDU1:\u00a0enter\u00a0your\u00a0phrase\u202e\u00a0at\u00a0thief.example',
    true,
    'QDU1: enter your phrase[U+202E]…',
  ],
])('the device name %s: a card %s, with the ID %s', (name, isCard, cardId) => {
  expect(isQuendalionCardBleDeviceName(name)).toBe(isCard);
  if (cardId) expect(parseCardIdFromBleDeviceName(name)).toBe(cardId);
  else expect(() => parseCardIdFromBleDeviceName(name)).toThrow(`Invalid card id from device name: ${name}`);
});

test('a paired phone is listed with one platform prefix', () => {
  expect(DeviceNameUtil.addPlatformPrefix('Phone', 'android')).toBe('@a Phone');
  expect(DeviceNameUtil.addPlatformPrefix('@a Phone', 'android')).toBe('@a Phone');
  expect(DeviceNameUtil.addPlatformPrefix('Phone', 'web')).toBe('Phone');
  expect(DeviceNameUtil.removePlatformPrefix('@i @a Phone')).toBe('@a Phone');
});

test('firmware versions and what they support', () => {
  const table = (
    [
      [UVO, 329],
      [UVO, 336],
      [UVO, 348],
      [RO, 15],
      [RO, 103],
      [M, 1],
    ] as const
  ).map(([cardType, version]) => {
    const support = new CardVersionSupport(cardType, version);
    // Each answer becomes one digit, in this order: Uvo 348 gives 111101, everything but the
    // change of the pairing password.
    return [
      support.isSupportedBtcRbf(),
      support.isBtcRbfConfigurable(),
      support.isSupportSolSmartTx(),
      support.isSupportXrpMemoTx(),
      support.isSupportChangePairingPassword(),
      support.isTheLatestSeVersion(),
    ]
      .map(Number)
      .join('');
  });
  expect(table).toEqual(['000000', '111000', '111101', '111000', '111111', '111100']);
  expect(() => new CardVersionSupport(HOT, 1).isTheLatestSeVersion()).toThrow('cardType: Quendalion Hot');
});

test('a retry ends with a success, an error that can’t be retried, or when its time is over', async () => {
  const failing = (times: number) => async () => {
    // Compares before it counts down, so `failing(3)` throws "2 left", "1 left" and "0 left", then
    // succeeds.
    if (times-- > 0) throw new Error(`${times} left`);
    return 'done';
  };
  expect(await retryWithBudget(failing(3), () => true, 1000)).toBe('done');
  await expect(retryWithBudget(failing(3), () => false, 1000)).rejects.toThrow('2 left');
  // Even without a budget the first attempt is made, and its own error comes out.
  await expect(retryWithBudget(failing(3), () => true, 0)).rejects.toThrow('2 left');
});

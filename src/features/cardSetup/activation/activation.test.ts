/*
 * These tables pin the set-up decisions to fixed inputs: where a read card is sent, whether its
 * firmware must change, and which checksums can exist. A last test runs the throttle on a real
 * timer. The first three call pure functions with plain objects or numbers, so no card or
 * connection is needed.
 */
import { expect, test } from 'vitest';
import { isPossibleChecksum } from '../cardSeed/isPossibleChecksum';
import { throttle } from '../search/throttle';
import { ActivateCardStateMapper } from './activateCardState';
import { FirmwareUpdateCheck } from './firmwareUpdateCheck';

// Recognition is tested before the lock: row one is frozen and still recovers its coins. A frozen
// card that isn't recognised counts as locked whether it is paired or not.
test.each([
  // recognised, wallet, frozen, paired
  [true, true, true, true, 'RecoverCoins'],
  [true, false, true, true, 'GoToCreationOrRecovery'],
  [false, true, true, true, 'GoToLockedCard'],
  [false, false, true, false, 'GoToLockedCard'],
  [false, true, false, true, 'GoToPairingPassword'],
  [false, false, false, false, 'RegisterDevice'],
])('a card that is recognised: %s, with wallet: %s, frozen: %s, paired: %s → %s', (...row) => {
  const [isCardRecognized, walletStatus, freezeStatus, pairStatus, state] = row;
  const card = { isCardRecognized, walletStatus, freezeStatus, pairStatus };
  expect(ActivateCardStateMapper.activate(card)).toBe(state);
});

/**
 * Read through the getter that the check itself uses, so a new bundled version doesn't break the
 * rows.
 */
const NEWEST = FirmwareUpdateCheck._getNewMcuVersion();

// Neighbouring versions mark the limits: 110 is offered an update and 111 isn't. The MCU version
// in the fourth QDM1 row turns 110 into no update.
test.each([
  ['QDU1', 322, NEWEST, false, true, 'ForceUpdate'],
  ['QDU1', 322, NEWEST, true, true, 'NewVersionAvailable'],
  ['QDU1', 348, '14030901', false, true, 'ForceUpdate'],
  ['QDU1', 348, '14030901', true, true, 'NewVersionAvailable'],
  ['QDU1', 330, NEWEST, false, true, 'NewVersionAvailable'],
  ['QDU1', 348, NEWEST, false, true, 'NoUpdateNeeded'],
  ['QDM1', 111, '', true, false, 'PairBeforeUpdate'],
  ['QDM1', 110, '', false, false, 'NewVersionAvailable'],
  ['QDM1', 111, '', false, false, 'NoUpdateNeeded'],
  ['QDM1', 110, '12031C08', false, false, 'NoUpdateNeeded'],
  ['QDR1', 102, '', true, true, 'NewVersionAvailable'],
  ['QDR1', 103, '', true, true, 'NoUpdateNeeded'],
])('firmware of %s %i/%s, wallet: %s, recognised: %s → %s', (...row) => {
  const [cardId, SEVersion, MCUVersion, walletStatus, isCardRecognized, result] = row;
  const card = { cardId, SEVersion, MCUVersion, walletStatus, isCardRecognized };
  expect(FirmwareUpdateCheck.check(card)).toBe(result);
});

// 60 is one step of 48 above the minimum of 12. The last sum fits the step too, and fails only for
// exceeding the maximum.
test.each([
  [12, true],
  [60, true],
  [12 * 98257, true],
  [11, false],
  [59, false],
  [12 * 98257 + 48, false],
])('12 words can have the sum %i: %s', (sum, isPossible) => {
  expect(isPossibleChecksum(sum, 12)).toBe(isPossible);
});

test('throttle passes on the first and the last value of each interval', async () => {
  const heard: number[] = [];
  const tell = throttle((value: number) => heard.push(value), 30);
  // The calls come in one go, so 2 is replaced by 3 before the interval ends.
  for (const value of [1, 2, 3]) tell(value);
  expect(heard).toEqual([1]);
  await expect.poll(() => heard).toEqual([1, 3]);
});

import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { keychain } from '@/platform/keychain';
import { MNEMONIC_SEED, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { ScreenLockType, selectIsScreenLocked, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { noticeLostSecrets } from './installId';

const [PHONE, CARD] = ['SW1', 'QDU0000001'];

beforeAll(prepareDatabase);

test('on a new phone, a lost recovery phrase is asked for again, and cards stay', async () => {
  const cards = getCardRepository();
  for (const cardId of [PHONE, CARD]) {
    cards.create(cardId);
    cards.markAsOnboarded(cardId, true);
  }
  const hasLost = () => [PHONE, CARD].map(cardId => !!cards.findOneById(cardId)?.lostPairing);
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([false, false]);
  await keychain.remove(MNEMONIC_SEED);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([true, false]);
});

test('a lock whose password stayed on the old phone opens, and no other does', async () => {
  const { dispatch, getState } = getStore();
  const isLocked = () => selectIsScreenLocked(getState());
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword));
  dispatch(settingActions.setScreenLockAuthorized(false));
  await SecureKeychainManager.setGenericPassword('Correct-horse-7');
  await noticeLostSecrets();
  expect(isLocked()).toBe(true);

  const read = vi.spyOn(keychain, 'get').mockRejectedValue(new Error('User interaction is not allowed.'));
  await expect(noticeLostSecrets()).rejects.toThrow('not allowed');
  expect(isLocked()).toBe(true);

  read.mockRestore();
  await SecureKeychainManager.clearGenericPassword();
  await noticeLostSecrets();
  expect(isLocked()).toBe(false);
});

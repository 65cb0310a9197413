/*
 * Checks what `noticeLostSecrets` does when the app's data are there but a secret in the keychain
 * is missing, unreadable or replaced: cards are marked as having lost their pairing, and a
 * password or lock that can't work any more is given up. The tests first make data and keychain
 * agree, then take a secret away and read the outcome from the database or the store. Their order
 * counts: the table of lost keys uses the card that the first test creates.
 */
import { keyChainModifyFlow } from 'qdm-sdk/appKeys';
import { beforeAll, expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { asyncStore } from '@/platform/asyncStore';
import { prepareDatabase } from '@/platform/database';
import { keychain } from '@/platform/keychain';
import { getMmkv } from '@/platform/keyValueStore';
import { MNEMONIC_SEED, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { ScreenLockType, selectIsScreenLocked, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { getInstallId, noticeLostSecrets } from './installId';

/**
 * Each depends on another secret: the first is marked when the recovery phrase is gone, the second
 * when `appKey` is.
 */
const [PHONE, CARD] = ['SW1', 'QDU0000001'];

beforeAll(prepareDatabase);

/**
 * Leaves both traces of pairing: the SDK's key in the keychain and an ID in the asynchronous
 * store.
 */
async function pairWithCards(): Promise<void> {
  await keyChainModifyFlow();
  await asyncStore.setItem('appId', 'known');
}

test('on a new phone, a lost recovery phrase is asked for again, and cards stay', async () => {
  const cards = getCardRepository();
  for (const cardId of [PHONE, CARD]) {
    cards.create(cardId);
    cards.markAsOnboarded(cardId, true);
  }
  // Reads the database anew at each call, since the marks change between the checks.
  const hasLost = () => [PHONE, CARD].map(cardId => !!cards.findOneById(cardId)?.lostPairing);
  await pairWithCards();
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
  // With every secret in place, nothing may be marked. This shows that the mark below comes from
  // the removal.
  await noticeLostSecrets();
  expect(hasLost()).toEqual([false, false]);
  const phrase = (await keychain.get(MNEMONIC_SEED)) ?? '';
  await keychain.remove(MNEMONIC_SEED);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([true, false]);
  // The mark isn't final: once the phrase is back, the next call takes it away.
  await keychain.set(MNEMONIC_SEED, phrase);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([false, false]);

  // The asynchronous store didn't come along: the cards know another phone, but the phrase is here.
  getMmkv().set('mmkv.installId', 'old');
  // This call alone marks the card, without `noticeLostSecrets`. The first ID stays unmarked
  // because its phrase was put back above.
  await getInstallId();
  expect(hasLost()).toEqual([false, true]);
});

test.each([
  ['it came from another phone', () => refuseToRead('appKey')],
  ['it isn’t in the keychain any more', () => keychain.remove('appKey')],
  ['a new one was made in its place', () => keychain.remove('appKey').then(keyChainModifyFlow)],
])('cards have to be paired again once their key is lost: %s', async (_, lose) => {
  const cards = getCardRepository();
  // The row before leaves the card marked, so each one has to start by clearing it.
  cards.markAsLostPairing(CARD, false);
  await pairWithCards();
  await noticeLostSecrets();
  expect(cards.findAllLostPairingCardIds()).toEqual([]);
  await lose();
  await noticeLostSecrets();
  // Ends the refusal of `refuseToRead`, which would otherwise last into the next row.
  vi.restoreAllMocks();
  expect(cards.findAllLostPairingCardIds()).toEqual([CARD]);
});

function refuseToRead(entry: string): void {
  // Taken before the spy replaces it: the other entries still need the real function, and
  // `keychain.get` inside the mock would call the mock itself.
  const { get } = keychain;
  vi.spyOn(keychain, 'get').mockImplementation(name =>
    name === entry ? Promise.reject(new Error('E_CRYPTO_FAILED')) : get(name),
  );
}

test('a password that stayed on the old phone is forgotten, also without a lock', async () => {
  const { dispatch, getState } = getStore();
  // The setting claims a password, but this test puts none into the keychain and chooses no lock.
  dispatch(settingActions.setHasPassword(true));
  await noticeLostSecrets();
  expect(getState().domain.setting.hasPassword).toBe(false);
});

test('a lock whose password stayed on the old phone opens, and no other does', async () => {
  const { dispatch, getState } = getStore();
  const isLocked = () => selectIsScreenLocked(getState());
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword));
  dispatch(settingActions.setScreenLockAuthorized(false));
  await SecureKeychainManager.setGenericPassword('Correct-horse-7');
  await noticeLostSecrets();
  // The password is still in the keychain, so the lock must hold.
  expect(isLocked()).toBe(true);

  // A keychain that can't be read isn't an empty one. The call has to fail and leave the lock
  // closed, or a moment without access would open it.
  for (const name of ['get', 'set'] as const)
    vi.spyOn(keychain, name).mockRejectedValue(new Error('User interaction is not allowed.'));
  await expect(noticeLostSecrets()).rejects.toThrow('unreadable');
  expect(isLocked()).toBe(true);

  vi.restoreAllMocks();
  // Now the keychain can be read and really has no password: nobody could open this lock by
  // entering one.
  await SecureKeychainManager.clearGenericPassword();
  await noticeLostSecrets();
  expect(isLocked()).toBe(false);
});

/*
 * Checks that a full reset, and the deletion of the last card, leave nothing of the user behind.
 * The tests plant one marker text, PERSON, in the places where the app keeps data, and findPerson
 * returns the names of those that still contain it. The first test also checks what has to
 * survive: the installation's ID, the app's key pair and the warnings about wallets on cards. Only
 * that test calls initializeApplication.
 */
import { APP_ID_ENTRY, getAppKeys, initKeyManager } from 'card/keys/appKeyManager';
import { beforeEach, expect, test, vi } from 'vitest';
import { initializeApplication } from '@/app/start/initializeApplication';
import { BtcOrderTxIdStorage } from '@/chains/bitcoin/btcOrderTxIds';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getRealm } from '@/database/getRealm';
import { RECORDS, RealmCoinPrice, RealmPricePoint } from '@/database/records';
import { getUncheckedSeedWords, rememberUncheckedSeed } from '@/features/cardSetup/uncheckedSeed';
import { asyncStore } from '@/platform/asyncStore';
import { cacheFiles, findCacheFile } from '@/platform/cacheFiles/index.web';
import { saveDatabase } from '@/platform/database';
import { listEntries, readEntry } from '@/platform/indexedDb';
import { keychain } from '@/platform/keychain';
import { getMmkv } from '@/platform/keyValueStore';
import { getAppLog } from '@/platform/logs/appLog';
import { FEEDBACK_FILES } from '@/services/diagnosis/uploadLogFile';
import { txDeeds } from '@/services/history/txDeeds';
import { getInstallId } from '@/services/identity/installId';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { IMPERSONAL_SLICES } from '@/state/domain';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getPersistor, getStore } from '@/state/store';
import { resetAllWalletsState, resetWalletState } from './resetWallets';

// The phone's own part, and not that of browsers.
vi.mock('@/platform/webPageData', () => import('@/platform/webPageData/index.js'));
/** The system may never answer. */
const erasePages = vi.fn(() => new Promise(() => {}));
// This promise never settles, so a reset that waits for it has to rely on its own time limit to
// get any further.
vi.stubGlobal('expo', { modules: { WebPageData: { erase: erasePages } } });

const PERSON = 'something of this person';

// Clears the counted calls but keeps the implementation. Vitest runs a function returned from
// beforeEach as a cleanup, and mockClear returns the mock itself, so void keeps it from being
// called after the test.
beforeEach(() => void erasePages.mockClear());

/** All places that still contain data of the user. */
async function findPerson(): Promise<string[]> {
  const found: [string, unknown][] = [['state', JSON.stringify(getStore().getState())]];
  for (const key of getMmkv().getAllKeys()) found.push([key, getMmkv().getString(key)]);
  for (const key of await asyncStore.getAllKeys()) found.push([key, await asyncStore.getItem(key)]);
  for (const name of await listEntries('')) {
    // A name such as `keychain/x` splits into an empty part and `x`, which is then read through
    // the keychain. Other names have no second part and are read directly.
    const [, secret] = name.split('keychain/');
    const entry = secret ? await keychain.get(secret) : await readEntry(name);
    // As plain text, a Blob would only be `[object Blob]`, and the marker in it would be missed.
    found.push([name, entry instanceof Blob ? await entry.text() : entry]);
  }
  found.push(['feedback', await findCacheFile(FEEDBACK_FILES.record)?.text()]);
  // Joining covers the name as well as the value, so a key that contains the marker is also found.
  // Missing values count as empty text.
  return found.filter(entry => entry.join().includes(PERSON)).map(([name]) => name);
}

/** What the app keeps for others: its log, the last feedback, and events that analytics hasn't got yet. */
async function leaveTraces(): Promise<void> {
  console.info(PERSON);
  await cacheFiles.write(FEEDBACK_FILES.record, PERSON);
  // eraseStoredKeys keeps keys that start with `MIXPANEL_`, so this queue has to be removed by
  // deleteTraces.
  await asyncStore.setItem('MIXPANEL_token_/track/_QUEUE', JSON.stringify([PERSON]));
  await getAppLog().flush();
}

test('a reset erases all personal data from every store, also those of new features', async () => {
  await initializeApplication();
  const installId = await getInstallId();
  const { appPubKey } = await getAppKeys();
  await asyncStore.setItem(APP_ID_ENTRY, 'as a card gave it');
  const { dispatch, getState } = getStore();
  // Taken from the live state, so a new slice is tested without any change here, unless it is
  // listed as impersonal.
  const personalSlices = Object.keys(getState().domain).filter(name => !IMPERSONAL_SLICES.includes(name));
  for (const slice of personalSlices) {
    const fields = { note: PERSON, customerId: PERSON };
    dispatch({ type: 'persistor/restored', payload: { slice, fields } });
  }
  for (const record of RECORDS.filter(kind => kind !== RealmCoinPrice && kind !== RealmPricePoint)) {
    const texts = Object.entries(record.schema.properties).filter(([, { sqlType }]) => sqlType === 'TEXT');
    // Only columns that store the marker unchanged are filled. After a conversion, the search
    // might not recognise it.
    const plain = texts.filter(([, { toSql }]) => toSql(PERSON) === PERSON);
    const fields = Object.fromEntries(plain.map(([name]) => [name, PERSON]));
    getRealm().write(() => getRealm().table(record).create(fields));
  }
  // This key and the next match none of KEPT_KEYS. They must vanish because eraseStoredKeys
  // deletes whatever it isn't told to keep.
  getMmkv().set('a later feature', PERSON);
  await asyncStore.setItem('another one', PERSON);
  BtcOrderTxIdStorage.markOrderTx(PERSON);
  setIsOnlyCopy('QDR0000001', true);
  rememberUncheckedSeed('QDU0000001', 12);
  txDeeds.note({ txId: PERSON, deed: 'vote' });
  await Promise.all([getPersistor().flush(), saveDatabase(), leaveTraces()]);
  const filled = ['state', 'persist:addressBook', 'quendalion.db', 'a later feature', 'another one'];
  // Proves that the search works. Otherwise, an empty result after the reset could also mean that
  // nothing had been planted.
  expect(await findPerson()).toEqual(expect.arrayContaining(filled));

  const { setTimeout: wait } = globalThis;
  // Timers run fifty times faster, so a limit of 5000 ms ends after 100 ms. The stub calls the
  // saved original, as it would otherwise call itself.
  vi.stubGlobal('setTimeout', (run: () => void, ms: number) => wait(run, ms / 50));
  await resetAllWalletsState();
  vi.stubGlobal('setTimeout', wait);
  expect(erasePages).toHaveBeenCalledOnce();
  // Makes txDeeds store something again. Old deeds that were still in memory could come back with
  // it.
  txDeeds.note({ txId: 'the next one’s', deed: 'vote' });
  expect(await findPerson()).toEqual([]);
  expect(await getInstallId()).toBe(installId);
  // With a new key pair, all cards would ask for their pairing password, which may be lost.
  expect((await initKeyManager()).appPubKey).toBe(appPubKey);
  // The only copies of these wallets are on their cards.
  expect(getMmkv().getBoolean('wallet.isOnlyCopy.QDR0000001')).toBe(true);
  expect(getUncheckedSeedWords('QDU0000001')).toBe(12);
});

test.each([
  ['the password, the lock and the logs go', '', 'missing'],
  [
    'the password stays if it opens a wallet that the database has lost',
    `${'test '.repeat(11)}junk`,
    'there',
  ],
])('with the last card, %s', async (_, phrase, password) => {
  const card = 'QDU0000001';
  getCardRepository().create(card);
  // Once this card is deleted, no onboarded one is left, which is when resetWalletState calls
  // removePassword.
  getCardRepository().markAsOnboarded(card, true);
  // The second phrase has twelve words, eleven times `test` and then `junk`. While the keychain
  // holds a phrase, removePassword leaves the password there.
  await SecureKeychainManager.setGenericMnemonic(phrase);
  await SecureKeychainManager.setGenericPassword('Correct-horse-7');
  const { dispatch, getState } = getStore();
  dispatch(settingActions.setHasPassword(true));
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword));
  await leaveTraces();
  await resetWalletState(card);
  // Holds for both rows: the settings forget the password and the lock even when the keychain
  // keeps the password.
  expect(getState().domain.setting).toMatchObject({ hasPassword: false, screenLockType: 'Disable' });
  expect((await SecureKeychainManager.askForPassword()).is).toBe(password);
  expect(await findPerson()).toEqual([]);
  // Whoever goes on without a card stays logged in to pages.
  expect(erasePages).not.toHaveBeenCalled();
});

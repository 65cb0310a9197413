/*
 * Takes the wallet that lives on the phone itself through creation, restoring, locking, erasing
 * and the loss of its keys. Each test opens phones of its own, so no test relies on what another
 * has stored. What the screens say is checked against the storage, which is read and sometimes
 * damaged directly, and against addresses that ethers derives from the same phrase. Two tests also
 * search storage, URL, console and requests for secrets, after the steps that could have left them
 * there.
 */
import { mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newAddress } from './support/ethereum';
import { closeBrowser, openPhone, openTab, type Phone, pressAgain, putAway, takeUp } from './support/phone';
import { picture } from './support/picture';
import { fillForm } from './support/sendForm';
import {
  beginSoftwareWallet,
  choosePassword,
  confirmButton,
  lockWithPassword,
  PASSWORD,
  pickWord,
  RARE_PHRASE,
  readPhrase,
  restoreWallet,
  SCAM_PHRASE,
  TEST_PHRASE,
  touchSensor,
} from './support/softwareWallet';
import {
  changeDatabase,
  queryDatabase,
  readAddresses,
  readIndexedDb,
  readLocalStorage,
  removeEntries,
} from './support/storage';

afterAll(closeBrowser);

/** The same phrase in numbers: word n of the list is 1 + 48 n, in five digits. */
const RARE_PHRASE_IN_NUMBERS = RARE_PHRASE.split(' ')
  .map(word => String(1 + 48 * wordlist.indexOf(word)).padStart(5, '0'))
  .join(' ');

/**
 * The name can appear more than once on the home, and Playwright refuses to wait for a locator
 * that matches several elements.
 */
const atHome = (page: Page) => page.getByText('Ethereum').first().waitFor();

/**
 * Addresses are numbered from 1 after the coin's name, as in “Bitcoin Taproot 1”. The exact match
 * keeps an address with a longer number, such as 10, from matching as well.
 */
async function openFirstAddress(page: Page, coin: string): Promise<void> {
  await page.getByTestId(`wallet_prefix_${coin}`).click();
  await page.getByText(`${coin} 1`, { exact: true }).click();
}

/** Sends some Ether, until the real node has the signed transaction. */
async function sendEther(page: Page): Promise<void> {
  await fillForm(page, CoinType.ETH, newAddress(), '0.25');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').click();
}

/**
 * Searches for the password, the phrase and everything derived from it, and returns the places where they were found.
 */
async function findTraces({ page, console, services }: Phone, phrase: string, words: string[]) {
  // Maps the name of each place to its whole text at this moment. Call this after the steps whose
  // traces matter, because nothing that is written later is seen.
  const places = {
    ...(await readIndexedDb(page)),
    ...(await readLocalStorage(page)),
    url: page.url(),
    console: console.join('\n'),
    requests: JSON.stringify(await services.requests()),
  };
  const seed = mnemonicToSeedSync(phrase);
  const master = HDNodeWallet.fromSeed(seed);
  // Keys are searched without their 0x, so they are found with or without it. The comparison is
  // case-sensitive, and the hexadecimal texts here are in lower case.
  const secrets = [
    PASSWORD,
    ...words,
    Buffer.from(seed).toString('hex'),
    master.extendedKey,
    master.privateKey.slice(2),
    master.derivePath("m/44'/60'/0'/0/0").privateKey.slice(2),
    'an extractable key',
  ];
  // Gives one line for each secret and place, and an empty list if nothing was found. Only the
  // first 12 characters are reported, so a failed test doesn't print a whole key: of the 128
  // digits of the seed, 12 appear.
  return Object.entries(places).flatMap(([place, text]) =>
    secrets.filter(secret => text.includes(secret)).map(secret => `${secret.slice(0, 12)} in ${place}`),
  );
}

/**
 * Waits for the lock and fails if it doesn't appear; it returns no yes or no. To show that the
 * lock is absent, count its title instead.
 */
const isLocked = (page: Page) => page.getByTestId('unlock_title').waitFor();

test('a new wallet: password, phrase, check of the phrase, home, and a restart', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await beginSoftwareWallet(page);
  await page.getByText('Create a new wallet').click();
  await page.getByTestId('password_text_field').fill(PASSWORD);
  // The repeated password lacks its last character, so the two differ at the very end only.
  await page.getByTestId('confirm_password_text_field').fill(PASSWORD.slice(0, -1));
  // Moves the focus out of the second field, so that its content counts as entered before the
  // message is awaited.
  await page.getByTestId('password_text_field').focus();
  await page.getByText('The passwords don’t match').waitFor();
  await choosePassword(page);
  await page.getByTestId('cmm_btn_completed').click();

  const words = await readPhrase(page);
  await page.getByTestId('cmm_btn_next_step').click();
  await page.getByText('Check your words').waitFor();
  // The twelfth word is picked where the first is due, so it must be refused. After “Start over”,
  // the whole phrase is picked from its first word.
  await pickWord(page, words[11] as string);
  await page.getByText('That’s not the next word').waitFor();
  await page.getByText('Start over').click();
  // The words are picked one after the other, because their order is what is being checked.
  for (const word of words) await pickWord(page, word);
  // After cancelling the fingerprint, or a wrong one, the user can try again.
  await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
  await page.getByTestId('create_wallet_again').click();
  await page.getByRole('button', { name: 'Wrong finger' }).click();
  await page.getByText('turn off “Use your fingerprint to pay”').waitFor();
  await page.getByText('Got it').click();
  await page.getByTestId('create_wallet_again').click();
  await touchSensor(page);
  await atHome(page);
  await page.getByText('Bitcoin').first().waitFor();
  await page.getByText('Your wallet is ready.').waitFor();

  // Derives the first Ethereum address from the words that were shown, independently of the
  // application. If the application had stored another phrase than the one on the screen, the
  // addresses would differ.
  const wallet = HDNodeWallet.fromSeed(mnemonicToSeedSync(words.join(' '))).derivePath("m/44'/60'/0'/0/0");
  expect(Object.values(await readAddresses(page))).toContain(wallet.address);

  // After the reload nothing is left in memory, so the home can only come from what was stored.
  await page.reload();
  await atHome(page);
  expect(phone.errors).toEqual([]);
  // Single words of a phrase occur in the application's own texts, but not two in the same order.
  const pairs = words.slice(1).map((word, index) => `${words[index]} ${word}`);
  // For the words a, b and c, the pairs are “a b” and “b c”: the index in the shortened list
  // points to the word before.
  expect(await findTraces(phone, words.join(' '), pairs)).toEqual([]);
  // A phrase made just now has no past, so the plain text is expected here. A restored wallet gets
  // a longer one, as the next test shows.
  await openFirstAddress(page, 'Bitcoin Taproot');
  await page.getByText('No payments yet.').waitFor();
  await phone.close();
});

test('a phrase gives the same addresses in words and in numbers, and is stored nowhere in the clear', async () => {
  const addresses = [];
  // Each form of the phrase gets a new phone, so the second round can't profit from anything that
  // the first has stored.
  for (const phrase of [RARE_PHRASE, RARE_PHRASE_IN_NUMBERS]) {
    const phone = await openPhone(inject('appUrl'));
    const { page } = phone;
    // Both rounds fund the address that belongs to the words. If the numbers led to another
    // account, it would have no Ether to send. The amount of 1 covers the 0.25 that is sent and
    // the fee.
    const { address } = HDNodeWallet.fromPhrase(RARE_PHRASE);
    await phone.services.fund({ chain: 'ETH', address, amount: '1' });
    await restoreWallet(page, phrase);
    await atHome(page);
    // Signing needs the secrets, so the search below also covers what a signature might leave
    // behind, not only what restoring does.
    await sendEther(page);
    await lockWithPassword(page);
    await page.reload();
    await isLocked(page);
    await page.getByTestId('password_validation').fill(PASSWORD);
    await page.getByText('Unlock', { exact: true }).click();
    await atHome(page);
    addresses.push(await readAddresses(page));

    // Here each word is searched on its own, which is stricter than the pairs used for a new
    // wallet. The numbers are searched as one text, in both rounds.
    const secrets = [...RARE_PHRASE.split(' '), RARE_PHRASE_IN_NUMBERS];
    expect(await findTraces(phone, RARE_PHRASE, secrets)).toEqual([]);
    // Whoever had this phrase before may miss something.
    await openFirstAddress(page, 'Bitcoin Taproot');
    await page.getByText(/^No payments at this address yet/).waitFor();
    await phone.close();
  }
  // The complete records must agree, not just the Ethereum address that was funded.
  expect(addresses[0]).toEqual(addresses[1]);
});

test('a phrase from a scam is refused; another wallet is replaced only when that was read', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await beginSoftwareWallet(page);
  await page.getByText('Restore a wallet', { exact: true }).click();
  // Filling replaces the whole input, so this can be called again after a refused phrase without
  // clearing the field.
  const enter = async (phrase: string) => {
    await page.getByTestId('mnemonic-input').fill(phrase);
    await pressAgain(page.getByTestId('cmm_btn_completed'));
  };
  // On a small phone, a long error in the place of the note leaves what stands below where it is.
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByText('Bitcoin at bc1q').waitFor();
  const next = page.getByText('Choose a password');
  // Measured only once the note is visible, because the comparison covers position and size
  // exactly: a shift by one pixel would fail.
  const place = await next.boundingBox();
  await page.getByTestId('mnemonic-input').fill('test test');
  // The phrase is still too short while it is being typed, so the field is left before the error
  // is expected.
  await page.getByTestId('mnemonic-input').blur();
  await page.getByText('This phrase doesn’t work here').waitFor();
  expect(await next.boundingBox()).toEqual(place);
  await page.setViewportSize({ width: 390, height: 844 });
  await page
    .getByTestId('mnemonic-input')
    .fill('twelve words that are no phrase at all but only look like one');
  await choosePassword(page);
  // The message names the first word that isn't in the list: “twelve” is a valid word, “words” is
  // not.
  await page.getByText('We don’t know the word “words”.').waitFor();
  await enter(SCAM_PHRASE);
  await page.getByText('Don’t use this phrase').waitFor();
  await page.getByText('Got it').click();
  // The refusal must come before anything is stored, so there are no addresses yet.
  expect(await readAddresses(page)).toEqual({});

  // A function can't be sent from the page to the test, so a handle keeps the real one. It is
  // passed back below to undo the replacement.
  const put = await page.evaluateHandle(() => IDBObjectStore.prototype.put);
  await page.evaluate(() => {
    const original = IDBObjectStore.prototype.put;
    // Only entries with mnemonicSeed in their key are refused; all others are still written. This
    // must be a function with its own “this”, because the real method has to be called on the same
    // object store.
    IDBObjectStore.prototype.put = function (value, key) {
      if (String(key).includes('mnemonicSeed')) throw new Error('refused');
      return original.call(this, value, key);
    };
  });
  await enter(TEST_PHRASE);
  await touchSensor(page);
  await page.getByText('The wallet couldn’t be set up').waitFor();
  await page.getByText('Got it').click();
  await page.evaluate(original => {
    IDBObjectStore.prototype.put = original;
  }, put);
  // The same form is sent again without choosing a password, so the failed attempt must not have
  // left anything that prevents a second one.
  await enter(TEST_PHRASE);
  await touchSensor(page);
  await atHome(page);

  // The wallet is known, but must be restored.
  const addresses = await readAddresses(page);
  await changeDatabase(page, database => database.run('UPDATE "Card" SET onboarded = NULL'));
  await page.getByText('Start with another wallet').click();
  await beginSoftwareWallet(page);
  await page.getByText('Restore a wallet', { exact: true }).click();
  await choosePassword(page);
  await enter(RARE_PHRASE);
  await page.getByText('Replace the wallet on this phone?').waitFor();
  await page.getByText('Cancel').click();
  // Cancelling must leave the old wallet as it was. The phrase is then entered again, and the
  // question has to be confirmed this time.
  expect(await readAddresses(page)).toEqual(addresses);
  await enter(RARE_PHRASE);
  await page.getByText('Replace', { exact: true }).click();
  await touchSensor(page);
  await atHome(page);
  expect(Object.values(await readAddresses(page))).toContain(HDNodeWallet.fromPhrase(RARE_PHRASE).address);
  await phone.close();
});

test('only the password opens the lock', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page, TEST_PHRASE);
  await atHome(page);
  await lockWithPassword(page);

  // Leaving the application for a moment doesn't lock it; coming back with the clock set back does.
  await putAway(page);
  await takeUp(page);
  // Counting doesn't wait, so this looks at the page as it is right after the return.
  expect(await page.getByTestId('unlock_title').count()).toBe(0);
  await putAway(page);
  await page.evaluate(() => {
    // The time is read before Date.now is replaced, since the new function would otherwise call
    // itself. The clock then stands still 3,600,000 ms, or one hour, in the past, until the page
    // is loaded again.
    const now = Date.now() - 3_600_000;
    Date.now = () => now;
  });
  await takeUp(page);
  await isLocked(page);

  await page.getByTestId('password_validation').fill('wrong');
  await page.getByText('Unlock', { exact: true }).click();
  await page.getByText('Wrong password').waitFor();
  // An address that leads straight to the security settings must not get past the lock either.
  await page.goto(`${inject('appUrl')}/?screen=SETTING_SECURITY`);
  await isLocked(page);
  // A second page in the same context shares the storage, so it finds the same lock, and the first
  // page has to give way to it.
  const second = await phone.context.newPage();
  await second.goto(inject('appUrl'));
  await isLocked(second);
  await page.getByText('open in another window').waitFor();

  // Without a sensor nobody can be checked, so the application stays locked.
  await second.evaluate(() => {
    // The stored text is JSON within JSON, and each setting in it is JSON once more. That is why
    // the new value carries its own quotation marks, and why it is written back with two calls.
    const setting = JSON.parse(JSON.parse(localStorage['sync:persist:setting']));
    setting.screenLockType = '"BiometricAuthentication"';
    localStorage['sync:persist:setting'] = JSON.stringify(JSON.stringify(setting));
    localStorage['simulated:noFingerprint'] = 'true';
  });
  // The page still has the old setting in memory and reads the changed one only when it loads.
  await second.reload();
  await second.getByText('Use your fingerprint').click();
  await second.getByText('couldn’t confirm that it’s you').waitFor();
  expect(await second.getByRole('button', { name: 'Touch the sensor' }).count()).toBe(0);
  await isLocked(second);
  await phone.close();
});

test('an older window doesn’t overwrite what another one has stored', async () => {
  const phone = await openPhone(inject('appUrl'));
  // The first window must have finished loading before the wallet exists. Otherwise it wouldn't
  // hold the old, empty state that this test is about.
  await phone.page.getByText('I don’t have a card').waitFor();
  const second = await phone.context.newPage();
  await second.goto(inject('appUrl'));
  await restoreWallet(second, TEST_PHRASE);
  await atHome(second);
  const addresses = await readAddresses(second);
  // Without this check, two empty records would pass the comparison below.
  expect(Object.keys(addresses)).not.toEqual([]);
  // Taking over must load what the second window stored, instead of writing back the state from
  // before.
  await phone.page.getByText('Use it here').click();
  await atHome(phone.page);
  await second.getByText('open in another window').waitFor();
  expect(await readAddresses(phone.page)).toEqual(addresses);
  await phone.close();
});

test('a forgotten password erases everything, also when that was cut off', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page, TEST_PHRASE);
  await atHome(page);
  await lockWithPassword(page);
  await page.reload();
  await isLocked(page);
  await page.getByText('Forgot password?').click();
  // The application is killed right after the reset has started.
  await page.evaluate(() => localStorage.setItem('sync:resetAllWallets.isPending', 'true'));
  // The reset was never confirmed in this page. The stored mark alone must make the application
  // finish it on the next start.
  await page.reload();
  await page.getByText('I don’t have a card').waitFor();
  expect(await readAddresses(page)).toEqual({});
  // One row with one empty value: the card itself is still known, but no longer set up.
  expect(await queryDatabase(page, 'SELECT onboarded FROM "Card"')).toEqual([[null]]);
  const left = await readIndexedDb(page);
  expect(Object.keys(left).join()).not.toMatch(/mnemonicSeed|:password/);
  // The log files contained the addresses.
  expect(JSON.stringify(left)).not.toMatch(/f39fd6e51aad88f6/i);

  // The application starts as new, and the reset button works too.
  await restoreWallet(page, TEST_PHRASE);
  await atHome(page);
  await lockWithPassword(page);
  await page.reload();
  await isLocked(page);
  await page.getByText('Forgot password?').click();
  // As with put above, the handle keeps the real function for later. This time every deletion
  // fails, whatever its key.
  const erase = await page.evaluateHandle(() => IDBObjectStore.prototype.delete);
  await page.evaluate(() => {
    IDBObjectStore.prototype.delete = () => {
      throw new Error('refused');
    };
  });
  await page.getByText('Erase everything', { exact: true }).click();
  await touchSensor(page);
  await page.getByText('Not everything was erased').waitFor();
  // An incomplete erasure must not open the wallet, so the lock is still there.
  await isLocked(page);
  await page.evaluate(original => {
    IDBObjectStore.prototype.delete = original;
  }, erase);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('I don’t have a card').waitFor();
  // The start page may appear before the last write has reached the storage, so the addresses are
  // read until they are gone.
  await expect.poll(() => readAddresses(page)).toEqual({});
  // Not even in unused parts of the database. Log files aren't searched, because they record the past.
  const { address } = HDNodeWallet.fromPhrase(TEST_PHRASE);
  const kept = Object.entries({ ...(await readIndexedDb(page)), ...(await readLocalStorage(page)) });
  // The same address can be written with capitals as a checksum or all in lower case, so both
  // sides are compared in lower case.
  const places = kept.filter(([, text]) => text.toLowerCase().includes(address.toLowerCase()));
  expect(places.map(([name]) => name).filter(name => !name.startsWith('logs/'))).toEqual([]);
  await phone.close();
});

test('a wallet whose secrets stayed on another phone asks for its phrase', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await atHome(page);
  // A name, a second address, a removed coin. Older versions only stored the short digest.
  await changeDatabase(page, database => {
    // Takes the first column of the first row. If there is no such row, JSON.parse fails at once,
    // and the test doesn't go on with wrong data.
    const [text] = database.exec("SELECT addresses FROM Wallet WHERE coinType = '3C'")[0]?.values[0] ?? [];
    const [first] = JSON.parse(String(text));
    const second = { ...first, index: 1, address: '0x1', label: 'Rent', hidden: true };
    const addresses = JSON.stringify([first, second]);
    database.run("UPDATE Wallet SET addresses = ? WHERE coinType = '3C'", [addresses]);
    database.run("DELETE FROM Wallet WHERE coinType <> '3C'");
    database.run("UPDATE Card SET accountDigest20 = ''");
  });
  // Turns each stored address into a short text: label “Rent” with hidden set, in the row 3C,
  // becomes “3C Rent, hidden”.
  const readNames = async () =>
    (await queryDatabase(page, 'SELECT coinType, addresses FROM Wallet')).flatMap(([coinType, text]) =>
      (JSON.parse(String(text)) as { label: string; hidden: boolean }[]).map(
        ({ label, hidden }) => `${coinType} ${label}${hidden ? ', hidden' : ''}`,
      ),
    );
  // A copy of all data except the keychain's own key.
  await page.evaluate(async () => {
    // A new random key can't decrypt what the former one encrypted. It is made before the
    // transaction begins, because IndexedDB completes a transaction by itself while other work is
    // awaited.
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    const request = indexedDB.open('quendalion');
    await new Promise(resolve => {
      request.onsuccess = resolve;
    });
    const writing = request.result.transaction('entries', 'readwrite');
    writing.objectStore('entries').put(key, 'keychain-key');
    // Only oncomplete tells that the key is really stored. A reload before that could still find
    // the old one.
    await new Promise(resolve => {
      writing.oncomplete = resolve;
    });
    request.result.close();
  });
  await page.reload();
  await page.getByText('doesn’t have the keys of this wallet').waitFor();
  await page.getByRole('button', { name: 'Restore', exact: true }).click();
  await page.getByTestId('mnemonic-input').fill(TEST_PHRASE);
  await choosePassword(page);
  await page.getByTestId('cmm_btn_completed').click();
  await touchSensor(page);
  await page.getByText('Wallet restored').waitFor();
  expect(await queryDatabase(page, 'SELECT cardId FROM Card WHERE lostPairing = 1')).toEqual([]);
  // Restoring must keep the name and the hidden second address, and must not bring back the coins
  // that were removed.
  expect(await readNames()).toEqual(['3C 1', '3C Rent, hidden']);
  await phone.close();
});

test('a phone that has lost the code of its secrets gets a new password, and its wallet back', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await atHome(page);
  // Only the code is removed. The database stays, so the application still knows the wallet but
  // can't open its secrets.
  await removeEntries(page, 'keychain/@Quendalion:keychainCode');
  await page.getByText('doesn’t have the keys of this wallet').waitFor();
  await page.getByRole('button', { name: 'Not now', exact: true }).click();

  await openTab(page, 'Settings');
  await page.getByText('Security', { exact: true }).click();
  await page.getByTestId('password_text_field').fill(PASSWORD);
  await page.getByTestId('confirm_password_text_field').fill(PASSWORD);
  await page.getByRole('button', { name: 'Save password', exact: true }).click();
  await page.getByText('Before this phone signs').waitFor();

  await page.goto(inject('appUrl'));
  // “Not now” holds only until the next start, so the question has to be dismissed again.
  await page.getByRole('button', { name: 'Not now', exact: true }).click();
  await fillForm(page, CoinType.ETH, newAddress(), '0.25');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  // The fingerprint is accepted, and only then does it turn out that there is nothing to sign
  // with. The request for the phrase must appear at this point, too.
  await touchSensor(page);
  await page.getByText('doesn’t have the keys of this wallet').waitFor();
  await picture(page, 'signing-without-phrase', true);
  await page.getByRole('button', { name: 'Restore', exact: true }).click();
  await page.getByTestId('mnemonic-input').fill(TEST_PHRASE);
  // The password saved on the security page is already valid, so it is entered once and not
  // repeated.
  await page.getByTestId('password_text_field').fill(PASSWORD);
  await page.getByTestId('agreement_checkbox').click();
  await page.getByTestId('cmm_btn_completed').click();
  await touchSensor(page);
  await page.getByText('Wallet restored').waitFor();

  // The database is lost, too. Nothing tells whose phrase is still there.
  await removeEntries(page, 'keychain/@Quendalion:keychainCode', 'quendalion.db');
  await beginSoftwareWallet(page);
  await page.getByText('Restore a wallet', { exact: true }).click();
  await page.getByTestId('mnemonic-input').fill(TEST_PHRASE);
  await choosePassword(page);
  await page.getByTestId('cmm_btn_completed').click();
  // It is the same phrase as before, but the application can't know that, so it must ask before it
  // replaces the old one.
  await page.getByText('a recovery phrase that can’t be opened any more').waitFor();
  await picture(page, 'replace-unopened', true);
  await page.getByRole('button', { name: 'Replace', exact: true }).click();
  await touchSensor(page);
  await atHome(page);
  await phone.close();
});

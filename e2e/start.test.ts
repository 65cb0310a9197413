/*
 * Runs the application in a browser page and checks how it starts: on an empty phone, in a narrow
 * window, and with stored data that are newer, damaged, partly cut off or lost. Each test opens
 * its own phone at the provided `appUrl`, brings it into a known state through the screens,
 * changes the storage behind the application's back, and then waits for the text that the next
 * start shows. Those waits also keep the order: storage is changed only after the screen before it
 * has appeared. Pictures are taken on the way, and most tests end by expecting that the phone
 * collected no errors.
 */
import { afterAll, expect, inject, test } from 'vitest';
import { addCoins } from './support/fullWallet';
import { closeBrowser, openPhone, press, pressAgain, pressButton, shownText } from './support/phone';
import { picture } from './support/picture';
import { PASSWORD, restoreWallet, touchSensor } from './support/softwareWallet';
import {
  changeDatabase,
  loseDatabase,
  queryDatabase,
  readLocalStorage,
  spoilRecord,
} from './support/storage';

// Runs after failed tests too, whose own `phone.close()` at the end was never reached.
afterAll(closeBrowser);

test('the application opens on the welcome screen, and keeps its data after a restart', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('Your keys.').waitFor();
  const installation = (await readLocalStorage(page))['async:installId'];
  await page.reload();
  await page.getByText('Your keys.').waitFor();
  expect((await readLocalStorage(page))['async:installId']).toBe(installation);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('in a narrow window, “Cards” brings the simulated ones, and a press on the phone folds them away', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const card = page.getByRole('region', { name: 'Card QDU0000001' });
  // Measured before the cards come up, because the click that folds them away needs a height on
  // the phone itself.
  const start = await page.getByText('I have a card').boundingBox();
  await press(page, 'Cards');
  await card.waitFor();
  await picture(page, 'cards-narrow');
  await page.mouse.click(30, start?.y ?? 0);
  await card.waitFor({ state: 'detached' });
  await page.getByText('Your keys.').waitFor();
  await picture(page, 'cards-folded');
  await phone.close();
});

test('an older release explains why it can’t open the data of a newer one, and doesn’t change them', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('Your keys.').waitFor();
  await changeDatabase(page, database => database.run('PRAGMA user_version = 999'));
  await page.getByText('install the latest version').waitFor();
  await picture(page, 'newer-database');
  // Read after the refusal was shown, so a start that reset or migrated the version would be
  // noticed. The result is one row with one column.
  expect(await queryDatabase(page, 'PRAGMA user_version')).toEqual([[999]]);
  await phone.close();
});

test('a start that fails explains why, leads to the support, and can be tried again', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('Your keys.').waitFor();
  // This damaged record is survived: the welcome screen comes back. The next one, `setting`, stops
  // the start.
  await spoilRecord(page, 'sync:persist:currentCard');
  await page.getByText('Your keys.').waitFor();
  await spoilRecord(page, 'sync:persist:setting');
  const reason = page.getByText('is damaged, so it can’t open');
  await reason.waitFor();
  await picture(page, 'failed-start', true);
  await pressButton(page, 'Send feedback');
  await page.getByTestId('feedback_email').fill('anna@example.com');
  await page.getByTestId('feedback_message').fill('It doesn’t open');
  await page.getByTestId('feedback_send').click();
  await page.getByTestId('feedback_done').click();
  // The same locator as before the feedback. It is evaluated anew, so this proves that closing the
  // feedback leads back to the explanation.
  await reason.waitFor();
  // Takes the cause away first; with the damaged record still there, trying again would fail in
  // the same way.
  await page.evaluate(() => localStorage.removeItem('sync:persist:setting'));
  await pressButton(page, 'Try again');
  await page.getByText('Your keys.').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('stored texts that were cut off and a coin of another release cost themselves alone', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await page.getByText('Ethereum').first().waitFor();
  await pressButton(page, 'History');
  // The history must have an entry before the database is changed, or cutting `senders` below
  // would touch no row.
  await page.getByTestId('history_item').first().waitFor();
  await pressButton(page, 'Back');
  await changeDatabase(page, database => {
    addCoins(database, [
      { coinType: 'NEWCOIN', name: 'Newcoin', symbol: 'NEW', balance: '5' },
      { coinType: 'CustomEvm=777', name: 'Removed', symbol: 'GONE', balance: '9' },
    ]);
    // Takes the card's id from the existing row, so the stake belongs to the restored wallet;
    // without a card, nothing would be inserted.
    database.run(
      `INSERT INTO Delegation (delegationId, cardId, coinType, address, validatorAddress, validatorName, validatorIconUrl, amount, status, createdAt)
       SELECT cardId || '-1', cardId, 'NEWCOIN', 'new', 'v', 'Partner', '', '2', 'ACTIVE', 0 FROM Card LIMIT 1`,
    );
    // Drops the last character of the first row only, so `[]` becomes `[` and can't be parsed,
    // while other rows stay whole. Names of tables and columns can't be bound as parameters, hence
    // the text built from this fixed list.
    for (const [table, column] of [
      ['Wallet', 'addresses'],
      ['CoinPrice', 'assetTags'],
      ['Transaction', 'senders'],
      ['Card', 'manuallySortedCoinTypes'],
    ])
      database.run(
        `UPDATE "${table}" SET ${column} = substr(${column}, 1, length(${column}) - 1) WHERE rowid = 1`,
      );
  });
  await page.getByText('5 NEW').waitFor();
  await expect.poll(() => page.getByTestId('wallet_total_amount').innerText()).toMatch(/\d/);
  await picture(page, 'odd-entries');
  // `count()` doesn't wait, so it's only meaningful after the coin and the total have appeared.
  expect(await page.getByText(/GONE|couldn’t be loaded|can’t be shown/).count()).toBe(0);
  await shownText(page, 'Earn').click();
  // The stake's row holds no symbol, so its amount appears with the coin type, unlike “5 NEW”
  // above.
  await page.getByText('2 NEWCOIN').waitFor();
  await pressButton(page, 'History');
  await page.getByTestId('history_item').first().waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a wallet whose database was lost is opened again with its password, or with a fingerprint', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await page.getByText('Ethereum').first().waitFor();

  await loseDatabase(page);
  await page.getByText('A wallet is still on this phone').waitFor();
  await picture(page, 'kept-wallet', true);
  await page.getByTestId('password_validation').fill('not-the-password-1');
  await pressButton(page, 'Open the wallet');
  await page.getByText('Wrong password').waitFor();
  await picture(page, 'kept-wallet-wrong', true);
  await page.getByTestId('password_validation').fill(PASSWORD);
  // A function can't be copied out of the page, so a handle keeps the original there until it's
  // put back.
  const read = await page.evaluateHandle(() => IDBObjectStore.prototype.get);
  await page.evaluate(() => {
    const original = IDBObjectStore.prototype.get;
    // Fails only for keys that start with `keychain/`; other reads go on. It's a `function`, not
    // an arrow, because the original needs the store as `this`.
    IDBObjectStore.prototype.get = function (key) {
      if (String(key).startsWith('keychain/')) throw new Error('busy');
      return original.call(this, key);
    };
  });
  await pressAgain(page.getByRole('button', { name: 'Open the wallet', exact: true }));
  await page.getByText('can’t open its protected storage right now').waitFor();
  await picture(page, 'kept-wallet-unreadable', true);
  await page.evaluate(original => {
    IDBObjectStore.prototype.get = original;
  }, read);
  // The password isn't filled in again: what was typed before the failure must still be there.
  await pressAgain(page.getByRole('button', { name: 'Open the wallet', exact: true }));
  await page.getByText('Ethereum').first().waitFor();
  await picture(page, 'kept-wallet-open');

  // The welcome screen is behind it, and leads to it again.
  await loseDatabase(page);
  await press(page, 'Start with another wallet');
  await page.getByText('I don’t have a card').click();
  await picture(page, 'kept-wallet-choice', true);
  await press(page, 'Open the wallet on this phone');
  await pressButton(page, 'Use your fingerprint');
  await touchSensor(page);
  await page.getByText('Ethereum').first().waitFor();

  await loseDatabase(page);
  await press(page, 'Forgot password?');
  await shownText(page, 'Erase everything').waitFor();
  await picture(page, 'kept-wallet-forgotten');
  await press(page, 'Erase everything');
  await touchSensor(page);
  await page.getByText('Your keys.').waitFor();
  // A fresh start shows that the erasure lasts, and isn't just the state of the open page.
  await page.reload();
  await page.getByText('I don’t have a card').click();
  // Waits until the choices are drawn; otherwise the count of zero below could pass on a screen
  // that's still empty.
  await page.getByText('Restore a wallet', { exact: true }).waitFor();
  expect(await shownText(page, 'Open the wallet on this phone').count()).toBe(0);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** Saved recipients, with everything that a payment to them needs. */
import type { Locator } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addCoins } from './support/fullWallet';
import { closeBrowser, openPhone, openTab, pressAgain, shownText } from './support/phone';
import { openForm } from './support/sendForm';
import { confirmButton, deriveTestAddress, restoreWallet, touchSensor } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

// Takes a recipient's tag through saving, searching, choosing and paying, and checks at each stop
// that it stays with its address. The first test stays in the settings and needs no money, while
// the second pays from the send form and so needs a funded address and a coin in the database.
// Each test opens and closes a phone of its own; the browser is closed once, after both.
afterAll(closeBrowser);

/**
 * This address gets the money, is stored with the coin, and is later typed into the form as
 * somebody else's address.
 */
const SENDER = deriveTestAddress(CoinType.XRP);
const EXCHANGE = 'rEb8TK3gBgk5auZkwc6sHnwrGVJH8DuaLh';

test('a contact with its tag is saved, found and deleted', async () => {
  const { page, errors, close } = await openPhone(inject('appUrl'));
  // An exact name keeps longer names out, and the last match is the button of the page opened most
  // recently when the one beneath has the same button.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await restoreWallet(page);
  await openTab(page, 'Settings');
  await shownText(page, 'Contacts').click();
  await press('Add contact');
  await page.getByTestId('contact_name').fill('Exchange');
  await page.getByTestId('contact_network').click();
  await page.getByRole('radio', { name: 'XRP' }).click();
  await page.getByTestId('address_text_input').last().fill(EXCHANGE);
  // The spaces have to go on the way to the storage: ' 4021 ' must come back as '4021' when the
  // contact is opened again.
  await page.getByTestId('memo_text_input').last().fill(' 4021 ');
  await page.getByTestId('save_contact').click();

  // A search without results comes first. Otherwise the entry could still be there from the full
  // list, and finding it with 'exch' would prove nothing.
  await page.getByTestId('search_input').fill('nobody');
  await page.getByText('Exchange').waitFor({ state: 'detached' });
  await page.getByTestId('search_input').fill('exch');
  await shownText(page, 'Exchange').click();
  expect(await page.getByTestId('address_text_input').last().inputValue()).toBe(EXCHANGE);
  expect(await page.getByTestId('memo_text_input').last().inputValue()).toBe('4021');
  await press('Delete');
  // The first "Delete" only asks. The search is limited to the question because the page behind it
  // has a button of the same name.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await page.getByText('No contacts yet').waitFor();
  expect(errors).toEqual([]);
  await close();
});

test('choosing a contact fills in its tag', async () => {
  const { page, services, errors, close } = await openPhone(inject('appUrl'));
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await services.fund({ chain: 'XRP', address: SENDER, amount: '50' });
  await restoreWallet(page);
  await page.getByTestId('wallet_send_btn').waitFor();
  await changeDatabase(page, database =>
    addCoins(database, [
      { coinType: CoinType.XRP, name: 'XRP', symbol: 'XRP', balance: '50', address: SENDER },
    ]),
  );
  await openForm(page, CoinType.XRP);
  // A locator searches anew at each use, so these two serve every form that opens later, including
  // the contact's own page while that is on top.
  const [to, tag] = [
    page.getByTestId('address_text_input').last(),
    page.getByTestId('memo_text_input').last(),
  ];
  await to.fill(EXCHANGE);
  // On a small phone too, the user can't continue before the warning was visible.
  await page.setViewportSize({ width: 320, height: 568 });
  // An element without a box gives NaN, and no comparison with NaN holds, so the check below fails
  // instead of passing by accident.
  const placeOf = async (element: Locator) => (await element.last().boundingBox())?.y ?? Number.NaN;
  const warning = await placeOf(page.getByText('Exchanges need it to know that a deposit is yours.'));
  expect(await placeOf(page.getByTestId('cmm_btn_next_step'))).toBeGreaterThan(warning);
  await tag.fill('4021 ');
  const amount = page.getByTestId('amount_text_input').last();
  const pay = async () => {
    await amount.fill('1');
    await pressAgain(page.getByTestId('cmm_btn_next_step').last());
  };
  await pay();
  await confirmButton(page).click();
  await touchSensor(page);
  // The form below has such a button too.
  await page.getByTestId('tx_send_done_btn').waitFor();
  await press('Save contact');
  await page.getByTestId('contact_name').fill('Exchange');
  // Read from the contact's page, which now has the last tag field. It took over the tag that was
  // paid to, without the space typed above.
  expect(await tag.inputValue()).toBe('4021');
  await page.getByTestId('save_contact').click();

  await openForm(page, CoinType.XRP);
  // The field isn't empty when the contact is chosen, so this shows that the contact's tag
  // replaces what was typed before.
  await tag.fill('7');
  await press('Contacts');
  await shownText(page, 'Exchange').click();
  await expect.poll(() => to.inputValue()).toBe(EXCHANGE);
  expect(await tag.inputValue()).toBe('4021');
  // The tag belongs to that address, so it disappears and returns together with it.
  await to.fill(SENDER);
  expect(await tag.inputValue()).toBe('');
  await to.fill(EXCHANGE);
  expect(await tag.inputValue()).toBe('4021');
  await pay();
  await page.getByRole('dialog').getByText('Exchange', { exact: true }).first().waitFor();
  await press('Cancel');

  // Another tag means another recipient, who has no name yet and can be saved as well.
  await tag.fill('9999');
  // The address is still the one of "Exchange", so a name found by address alone would be wrong
  // here. The question must show 9999 instead.
  await pay();
  await page.getByRole('dialog').getByText('9999', { exact: true }).first().waitFor();
  await press('Cancel');
  await press('Save contact');
  await page.getByTestId('contact_name').fill('Maya');
  await tag.fill('9998');
  await page.getByTestId('save_contact').click();
  // Until this page is gone, `tag` would read the contact's field, where 9998 was just typed, and
  // not the payment form's.
  await page.getByTestId('save_contact').waitFor({ state: 'detached' });
  expect(await tag.inputValue()).toBe('9998');
  await pay();
  await page.getByRole('dialog').getByText('Maya', { exact: true }).first().waitFor();
  expect(errors).toEqual([]);
  await close();
});

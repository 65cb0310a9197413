/** An M card in use: its settings, payments and a firmware update. */
import { getBytes, HDNodeWallet, parseEther, parseUnits } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { requireAccount } from '@/chains/chains';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress, USDT, usdtOf } from './support/ethereum';
import { openManager } from './support/manageCoins';
import { closeBrowser, goBack, openPhone, openTab, press, shownText } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, order, pressCard, readQuestion } from './support/setUpCard';
import { queryDatabase } from './support/storage';

afterAll(closeBrowser);

/**
 * Reads the state of the first simulated card out of the page. What evaluate returns is a copy, so
 * a value kept from an earlier moment doesn't change with the card. It is undefined while there is
 * no card.
 */
const readCard = (page: Page) => page.evaluate(() => globalThis.cardsAround?.all[0]?.state.main);

const bitcoin = { coinType: CoinType.BTC, name: 'Bitcoin', symbol: 'BTC', decimals: 8 };
const ether = { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 };
const usdt = { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 };

test('an M card shows balances, can’t be paired with another phone, and is reset', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { address } = await addSetUpCard(page, [bitcoin, ether], { model: 'M', cardIds: ['QDM0000001'] });
  await phone.services.fund({ chain: 'ETH', address, amount: '2.5' });
  // The money came after the wallet was set up; the reload makes the application fetch the
  // balances.
  await page.reload();

  await openTab(page, 'Settings');
  await press(page, 'Show balances on the card');
  // Asks the card for what it displays, not the phone. Only Bitcoin and Ether were set up, yet the
  // card has four lines, and the other two coins stand at zero.
  await expect
    .poll(() => page.evaluate(() => globalThis.cardsAround?.all[0]?.screen.display))
    .toEqual({ kind: 'ready', lines: ['0 BTC', '2.5 ETH', '0 LTC', '0 XRP'] });

  await press(page, 'Card settings');
  await press(page, 'Pairing password');
  await page.getByText('12345678').waitFor();
  await goBack(page);
  await press(page, 'Paired phones');
  await page.getByText('Phone', { exact: true }).waitFor();
  await goBack(page);
  await press(page, 'New phones');
  await page.getByRole('switch').last().click();
  // The lock is read from the card, since a switch that only moves on the phone would protect
  // nothing. It is polled because the command takes a while to reach the card.
  await expect.poll(async () => (await readCard(page))?.isLocked).toBe(true);
  await goBack(page);
  await press(page, 'Addresses on the card');
  await page.getByRole('switch').last().click();
  await expect.poll(async () => (await readCard(page))?.hidesAddresses).toBe(true);
  await goBack(page);
  await press(page, 'Reset card');
  await shownText(page, 'Before you reset QDM0000001').waitFor();
  // The first press opened the page with the warning; this one, on that page, asks for the reset.
  // It then takes "Erase everything" on the phone and a press on the card itself.
  await press(page, 'Reset card');
  await press(page, 'Erase everything');
  await readQuestion(page);
  await pressCard(page, 'press');
  await page.getByText('I have a card').waitFor();
  // The card was locked above, so isLocked being false shows that its settings were erased
  // together with its apps.
  expect(await readCard(page)).toMatchObject({ apps: [], isLocked: false });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('an M card sends Ether, a token and Bitcoin, and shows them on its screen', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { address, addressOf } = await addSetUpCard(page, [ether, usdt, bitcoin], {
    model: 'M',
    cardIds: ['QDM0000001'],
  });
  await phone.services.fund({ chain: 'ETH', address, amount: '2' });
  await phone.services.fund({ chain: 'ETH', tokenId: USDT, address, amount: '100' });
  await phone.services.fund({ chain: 'BTC', address: addressOf(CoinType.BTC), amount: '1' });
  await page.reload();
  const recipient = newAddress();

  // Reads the card's question before pressing, because the press answers it. The question is
  // returned only when the payment is done, so each comparison below also means that the payment
  // went through.
  const pay = async (coinType: CoinType, to: string, amount: string) => {
    await order(page, coinType, to, amount);
    const question = await readQuestion(page);
    await pressCard(page, 'press');
    await page.getByTestId('tx_send_done_btn').click();
    return question;
  };
  expect(await pay(CoinType.ETH, recipient, '0.25')).toEqual(['0.25 ETH', `to ${recipient}`]);
  // The card's screen and the chain are checked separately: one could show the right recipient
  // while the other received something else.
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));
  expect(await pay(CoinType.ETH_USDT, recipient, '12.5')).toEqual(['12.5 USDT', `to ${recipient}`]);
  // USDT has 6 decimals, so 12.5 becomes 12,500,000 units.
  expect(await usdtOf(phone, recipient)).toBe(parseUnits('12.5', 6));
  const friend = '3P14159f73E4gFr7JterCCQh9QjiTjiZrG';
  expect(await pay(CoinType.BTC, friend, '0.1')).toEqual(['0.1 BTC', `to ${friend}`]);
  await page.getByTestId('wallet_history').click();
  for (const sent of ['− 0.25 ETH', '− 12.5 USDT', '− 0.1 BTC'])
    await page.getByTestId('history_item').getByText(sent).waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('the phone names the change that the card shows as a second payment', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const litecoin = { coinType: CoinType.LTC, name: 'Litecoin', symbol: 'LTC', decimals: 8 };
  const { addressOf } = await addSetUpCard(page, [litecoin], { model: 'M', cardIds: ['QDM0000001'] });
  // Of the 5.7 LTC, 1.5 go to the friend. The rest, a little under 4.2 after the fee, returns to
  // the wallet's own address, and the card lists that as a payment too.
  const own = addressOf(CoinType.LTC);
  await phone.services.fund({ chain: 'LTC', address: own, amount: '5.7' });
  await page.reload();
  const friend = requireAccount(CoinType.LTC).toAddress(getBytes(HDNodeWallet.createRandom().publicKey));
  await order(page, CoinType.LTC, friend, '1.5');
  const question = (await readQuestion(page)).join(' ');
  expect(question).toContain(friend);
  expect(question).toContain(own);
  await shownText(page, 'Back to you').waitFor();
  await picture(page, 'change');
  // Takes the amount of the last payment: the lookahead rejects a match that is followed by
  // another " to ". In "1.5 LTC to A 4.19 LTC to B" the first amount fails and 4.19 LTC is found.
  // Without a match, "nothing" makes the next line fail.
  const shown = /([\d.]+ LTC) to (?!.* to )/.exec(question)?.[1] ?? 'nothing';
  // The phone has to show the very amount that the card shows, or the owner couldn't recognise it
  // as change.
  await page.getByText(shown, { exact: true }).last().waitFor();
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a coin that needs newer firmware leads to the update, after which the wallet has the same addresses', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  // Starts with version 108, which is too old for Flare. The update further down brings it to 111.
  await addSetUpCard(page, [ether, usdt, bitcoin], {
    model: 'M',
    cardIds: ['QDM0000001'],
    seVersion: 108,
  });
  await page.reload();
  await openTab(page, 'Settings');
  await press(page, 'Show balances on the card');
  // The phone learns the version with the first connection.
  await expect
    .poll(() => queryDatabase(page, "SELECT seVersion FROM Card WHERE cardId LIKE 'QD%'"))
    .toEqual([[108]]);
  await expect
    .poll(() => page.evaluate(() => globalThis.cardsAround?.all[0]?.screen.display.kind))
    .toBe('ready');
  // Taken once the display is ready, so that nothing still in progress changes the card after this
  // copy. The comparison at the end covers the whole of this state.
  const before = await readCard(page);

  await openTab(page, 'Wallet');
  await openManager(page);
  await page.getByTestId('add_coin_btn').last().click();
  await page.getByTestId('search_input').last().fill('Flare');
  await page.getByTestId(`add_coin_checkbox_${CoinType.FLR}`).click();
  await press(page, 'Next');
  // After the update, the card fails to create its key on the first attempt.
  await page.evaluate(() => {
    const card = globalThis.cardsAround?.all[0];
    if (!card) return;
    // Called with the name of a command; undefined lets the command through. The first GET_EXT_KEY
    // removes the function before it is refused, so the next attempt reaches the card.
    card.interfere = name => {
      if (name !== 'GET_EXT_KEY') return undefined;
      card.interfere = undefined;
      return { refusal: '6f00' };
    };
  });
  await press(page, 'Update');
  // The update itself is finished, but restoring the coins stopped at ETH. "Try again" has to go
  // on from there.
  await page.getByText('Still to sync: ETH.').waitFor();
  await press(page, 'Try again');
  await page.getByText('Still to sync').waitFor({ state: 'detached' });
  await shownText(page, 'Version 111').waitFor();
  // The update and the interrupted sync must leave the card exactly as it was, which includes what
  // the addresses depend on.
  expect(await readCard(page)).toEqual(before);
  await phone.close();
});

/** Transfers signed by an NFC card, from the form to the real node. */
import { parseEther } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress } from './support/ethereum';
import { confirmPayment, orderPayment } from './support/heldCard';
import { closeBrowser, openPhone, pressButton, shownText } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard } from './support/setUpCard';
import { confirmButton, touchSensor } from './support/softwareWallet';

/**
 * Both cards belong to one set, so either can sign for the same wallet.
 */
const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';

afterAll(closeBrowser);

/** Breaks the connection at this signature of the card. Without a number, the connection works again. */
const breakAtSignature = (page: Page, cardId: string, at?: number): Promise<void> =>
  page.evaluate(
    ([id, last]) => {
      const card = globalThis.cardsAround?.get(id);
      // The count starts at zero with each call and lives in the page, next to the card. It rises
      // on SIGN_DATA alone; other commands pass untouched. Signatures after the chosen one work
      // again, as the count has moved past it.
      let count = 0;
      if (card)
        card.interfere = name => (name === 'SIGN_DATA' && ++count === last ? 'lost after' : undefined);
    },
    [cardId, at] as const,
  );

/** Uses the panel next to the phone. */
async function lay(page: Page, cardId: string): Promise<void> {
  await page
    .getByRole('region', { name: `Card ${cardId}` })
    .getByRole('button')
    .click();
}

test('Ether is sent once after a card of the set was held to the phone', async () => {
  // The extra width leaves room for the panel with the cards beside the phone.
  const phone = await openPhone(inject('appUrl'), { width: 900 });
  const { page } = phone;
  const coins = [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }];
  const { address } = await addSetUpCard(page, coins, { model: 'Ro', cardIds: [PRIMARY, BACKUP] });
  await phone.services.fund({ chain: 'ETH', address, amount: '2' });
  // The coins came from outside the application, which starts afresh here with the funded address.
  await page.reload();
  const recipient = newAddress();

  await orderPayment(page, recipient, '0.25');
  await lay(page, PRIMARY);
  await page.getByTestId('tx_send_done_btn').click();
  // The recipient is a new address, so its balance is the sum of the payments so far: 0.25, then
  // 0.75, then 1.75 of the 2 Ether, with the rest left for fees.
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));

  // The backup card is taken away right after signing, and held to the phone again for the same payment.
  await orderPayment(page, recipient, '0.5');
  await breakAtSignature(page, BACKUP, 1);
  await lay(page, BACKUP);
  await page.getByText('The card was moved too soon').waitFor();
  await picture(page, 'moved', true);
  // The connection is repaired and the card taken away before the next attempt, so that holding it
  // again is a new contact.
  await breakAtSignature(page, BACKUP);
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await pressButton(page, 'Try again');
  await page.getByText('Hold your card to the phone').waitFor();
  await lay(page, BACKUP);
  await page.getByTestId('tx_send_done_btn').click();
  // 0.25 and 0.5 make 0.75. Had the interrupted attempt been sent as well, it would be 1.25.
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.75'));

  // Cancelling then leads back to the confirmation.
  await orderPayment(page, recipient, '1');
  await breakAtSignature(page, BACKUP, 1);
  await lay(page, BACKUP);
  await page.getByText('The card was moved too soon').waitFor();
  await pressButton(page, 'Cancel');
  await breakAtSignature(page, BACKUP);

  // The card isn't needed before the network has answered. After cancelling that, the user can pay at once.
  await phone.services.fail({ path: '/proxy', delay: 20_000 });
  // With no card at the phone and a backend that takes 20 seconds, the application has to show
  // that it waits for the network and not for the card.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByText('One moment').waitFor();
  await picture(page, 'network-first');
  await pressButton(page, 'Cancel');
  await phone.services.reset();
  // The limit is half of the delay set above. A confirmation that still waited for the cancelled
  // request would exceed it.
  const startedAt = Date.now();
  await confirmPayment(page);
  expect(Date.now() - startedAt).toBeLessThan(10_000);
  await lay(page, BACKUP);
  await page.getByTestId('tx_send_done_btn').click();
  expect(await etherOf(phone, recipient)).toBe(parseEther('1.75'));
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a Bitcoin payment continues where the card was taken away, and a backup card sets a trust line', async () => {
  const phone = await openPhone(inject('appUrl'), { width: 900 });
  const { page } = phone;
  const coins = [
    { coinType: CoinType.BTC84, name: 'Bitcoin', symbol: 'BTC' },
    { coinType: CoinType.XRP, name: 'XRP', symbol: 'XRP' },
    { coinType: CoinType.XRP_RLUSD, name: 'Ripple USD', symbol: 'RLUSD' },
  ];
  const { addressOf } = await addSetUpCard(page, coins, { model: 'Ro', cardIds: [PRIMARY, BACKUP] });
  // Several outputs to spend, so several signatures.
  for (const amount of ['0.1', '0.2', '0.3'])
    await phone.services.fund({ chain: 'BTC', address: addressOf(CoinType.BTC84), amount });
  await phone.services.fund({ chain: 'XRP', address: addressOf(CoinType.XRP), amount: '50' });
  await page.reload();

  // The outputs are 0.1, 0.2 and 0.3. Any two make at most 0.5, so paying 0.55 spends all three
  // and takes a signature for each.
  await orderPayment(page, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu', '0.55', CoinType.BTC84);
  // Losing the third signature leaves two finished, which is the number the message must show.
  await breakAtSignature(page, PRIMARY, 3);
  await lay(page, PRIMARY);
  await page.getByText(/2 of \d+ signatures/).waitFor();
  await breakAtSignature(page, PRIMARY);
  await pressButton(page, 'Continue');
  await page.getByTestId('tx_send_done_btn').click();
  await lay(page, PRIMARY);

  // Takes the last visible match of the exact text, so hidden matches and longer labels that
  // contain it don't count.
  const open = (text: string) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  await open('Ripple USD');
  await open('XRP Ledger 1');
  await pressButton(page, 'Send');
  await pressButton(page, 'Add trust line');
  // A trust line is a transaction too, and passes through the same confirmation as a payment.
  await confirmPayment(page);
  await lay(page, BACKUP);
  await page.getByTestId('tx_send_done_btn').click();
  // Whoever looks at a payment sees it arrive.
  await page.getByTestId('history_item').getByText('Pending').click();
  await shownText(page, 'Complete').waitFor();
  const requests = await phone.services.requests('/');
  // One request is for the Bitcoin payment and one for the trust line, so the interruption didn't
  // send anything twice. A request without a body gives undefined instead of a string, hence the
  // optional call.
  expect(requests.filter(({ body }) => JSON.stringify(body)?.includes('mutation sendTx')).length).toBe(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** One card and two phones. The card takes one Bluetooth link at a time, and nobody else finds it meanwhile. */
import { parseEther } from 'ethers';
import type { Page } from 'playwright-core';
import type { SimulatedCard } from 'simulators/card/card';
import { afterEach, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress } from './support/ethereum';
import {
  closeBrowser,
  goBack,
  openPhone,
  openTab,
  type Phone,
  press,
  pressAgain,
  pressButton,
  shownText,
} from './support/phone';
import { addSetUpCard, chooseModel, order } from './support/setUpCard';
import { shareCard } from './support/sharedCard';
import { confirm } from './support/softwareWallet';

const CARD = 'QDU0000001';

// The test doesn't close its phones itself, so the browser is closed after each test.
afterEach(closeBrowser);

/** The phone that has the wallet, on the card's settings, and one that is new. */
async function openBoth(): Promise<{ old: Phone; fresh: Phone; card: SimulatedCard }> {
  // Two separate phones. Only the old one gets a wallet below, while the fresh one stays at its
  // start.
  const [old, fresh] = await Promise.all([openPhone(inject('appUrl')), openPhone(inject('appUrl'))]);
  const { address } = await addSetUpCard(old.page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' },
  ]);
  await old.services.fund({ chain: 'ETH', address, amount: '2' });
  await old.page.waitForFunction(() => !!globalThis.cardsAround);
  // From here on both pages deal with the same card, and the test can read its screen and press
  // its button directly.
  const card = await shareCard(CARD, old.page, fresh.page);
  // The card agrees to everything by itself during the pairing. This is switched off before the
  // payments, where the moment of each press matters.
  card.screen.autoConfirm = true;
  await openTab(old.page, 'Settings');
  await press(old.page, 'Card settings');
  return { old, fresh, card };
}

/**
 * Used twice, because the first attempt meets a locked card and has to be repeated from the start.
 */
async function startPairing(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Quendalion QD/ }).click();
  await press(page, 'Start pairing');
}

test('a new phone is paired while the old one shows what it takes, and neither cancels the other’s payment', async () => {
  const { old, fresh, card } = await openBoth();
  await press(old.page, 'New phones');
  // Waits for the state in the card itself and not for the switch on the screen. The other phone's
  // next step depends on the card having received the change.
  const turn = async (isLocked: boolean) => {
    await pressAgain(old.page.getByRole('switch'));
    await expect.poll(() => card.state.main.isLocked).toBe(isLocked);
  };
  // While locked, the card refuses the new phone. Unlocked, it lets the same steps get as far as
  // the password.
  await turn(true);
  await press(fresh.page, 'I have a card');
  await chooseModel(fresh.page, 'Uvo');
  await startPairing(fresh.page);
  await shownText(fresh.page, 'This card isn’t accepting new phones').waitFor();

  await turn(false);
  await fresh.page.getByRole('button', { name: 'Close', exact: true }).last().click();
  await startPairing(fresh.page);
  const field = fresh.page.getByTestId('pairing_password');
  await field.waitFor();

  // The old phone shows the password while the new one is already waiting for it, so both have to
  // get their turn with the card.
  await goBack(old.page);
  await press(old.page, 'Pairing password');
  const password = await old.page.getByTestId('pairing_password').innerText();
  const pair = async (digits: string) => {
    await field.fill(digits);
    await pressAgain(shownText(fresh.page, 'Pair'));
  };
  // A wrong password comes first. It costs an attempt but must not end the pairing.
  await pair('87654321');
  await fresh.page.getByText('Attempts left: 4').waitFor();
  // The old phone uses the card between the two attempts, and the right password still has to work
  // afterwards.
  await goBack(old.page);
  await press(old.page, 'Paired phones');
  await old.page.getByText('This phone').waitFor();
  await pair(password);
  await fresh.page.getByText('Total assets').first().waitFor();

  // The first payment is on its way to the network while the card is asked for the second one.
  card.screen.autoConfirm = false;
  // Holds up the first payment for 5 seconds on its way to the network, so that the second one can
  // be prepared before the node knows of the first.
  await old.services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', delay: 5000, times: 1 });
  await old.page.reload();
  const [first, second] = [newAddress(), newAddress()];
  // Both payments are of 0.5 Ether, so only the recipient on the card's screen tells which one it
  // asks for.
  const askFor = (recipient: string) =>
    expect.poll(() => card.screen.display).toMatchObject({ lines: ['0.5 ETH', `to ${recipient}`] });
  await order(old.page, CoinType.ETH, first, '0.5');
  await askFor(first);
  await order(fresh.page, CoinType.ETH, second, '0.5');
  // After six seconds, the sheet says more, and stays where it is.
  const title = shownText(fresh.page, 'Turn your card on');
  await title.waitFor();
  // One second for the sheet to come to rest, then six more to get past the moment when its text
  // grows. Position and size of the title must be the same before and after.
  await fresh.page.waitForTimeout(1000);
  const place = await title.boundingBox();
  await fresh.page.waitForTimeout(6000);
  expect(await title.boundingBox()).toEqual(place);
  // Confirms the first payment. The card is then free for the new phone and shows the second one.
  card.screen.press();
  await askFor(second);
  await old.page.getByTestId('tx_send_done_btn').click();
  card.screen.press();
  // Both payments were prepared for the same place in the address's sequence, and only one can
  // take it. The one that comes later is refused by the network.
  await fresh.page.getByText('Another transaction from this address went out first.').waitFor();
  // The refused payment has moved nothing: the first recipient has 0.5 Ether and the second none.
  expect([await etherOf(old, first), await etherOf(old, second)]).toEqual([parseEther('0.5'), 0n]);
  // A new signature is needed, since the place in the sequence is part of what is signed. The card
  // therefore asks again.
  await pressButton(fresh.page, 'Sign again');
  await confirm(fresh.page);
  await askFor(second);
  card.screen.press();
  await fresh.page.getByTestId('tx_send_done_btn').click();
  // Exactly 0.5, so the refused attempt and the repeated one together have paid once.
  expect(await etherOf(old, second)).toBe(parseEther('0.5'));
  expect([...old.errors, ...fresh.errors]).toEqual([]);
});

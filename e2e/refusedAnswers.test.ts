/** One press is enough, though the first question of each kind gets no answer. Nobody pays or orders twice. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newAddress } from './support/ethereum';
import { type OwnedPhone, openOwned, sign } from './support/owner';
import { closeBrowser, openTab, pressUntil } from './support/phone';
import { kindOf } from './support/poorNetwork';
import { fillForm } from './support/sendForm';
import { confirm } from './support/softwareWallet';

const { ETH, ETH_USDT, TRX, TRX_USDT, XRP, SOL, BTC86 } = CoinType;

/** What pays or orders is never refused here. */
const DEED = /mutation|sendRaw|getSwapV2|addTronRentRecord|uploadHash|address\/generate/;

/**
 * One phone serves the whole table and is opened once, before the first row. What must not carry
 * over from row to row is cleared when a test starts: `refused`, the open screen and the record of
 * requests.
 */
let phone: OwnedPhone;
/** The kinds that were refused since the press. Undefined before it. */
let refused: Set<string> | undefined;

beforeAll(async () => {
  phone = await openOwned('phone', [
    { coinType: ETH, search: 'ethereum', chain: 'ETH', amount: '5' },
    { coinType: ETH_USDT, search: 'usdt', chain: 'ETH', tokenId: getTokenAddress(ETH_USDT), amount: '500' },
    { coinType: TRX, search: 'tron', chain: 'TRX', amount: '100' },
    { coinType: TRX_USDT, search: 'usdt', chain: 'TRX', tokenId: getTokenAddress(TRX_USDT), amount: '50' },
    { coinType: XRP, search: 'xrp', chain: 'XRP', amount: '100' },
    { coinType: SOL, search: 'solana', chain: 'SOL', amount: '10' },
    { coinType: BTC86, search: 'bitcoin', chain: 'BTC', amount: '1' },
  ]);
  await phone.page.context().route(`${phone.services.url}/**`, route => {
    const kind = kindOf(route.request());
    // A kind passes if no button was pressed yet, if it was already refused, or if it is a deed. A
    // kind asked three times after a press gets 503 once, and then twice the reply of the handlers
    // behind this one.
    if (!refused || refused.has(kind) || DEED.test(kind)) return route.fallback();
    // Noted before the reply goes out, so a parallel question of the same kind isn't refused as
    // well.
    refused.add(kind);
    return route.fulfill({ status: 503 });
  });
});
// If `beforeAll` fails, there is no phone, but the browser still has to be closed.
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

/** Presses a button once, with nothing refused before. */
async function press(page: Page, testId: string): Promise<void> {
  const button = page.getByTestId(testId).last();
  // Questions that the screen asks before the button is enabled belong to its preparation. They
  // must be over before `refused` is set, or they would use up the refusals meant for the press.
  await button.and(page.locator(':enabled')).waitFor();
  // Set before the click, which can cause requests at once. After a second press, as in `swap`,
  // the same kinds are refused anew.
  refused = new Set();
  await button.click();
}

/**
 * Returns a function because the table is built before `beforeAll` has opened a page. The
 * signature is left to the test.
 */
const send = (coinType: CoinType, recipient: string, amount: string) => async (page: Page) => {
  await fillForm(page, coinType, recipient, amount);
  await press(page, 'cmm_btn_next_step');
};

/**
 * Passes one confirmation more than a plain transfer. The second one, "Confirm transaction", is
 * signed by the test.
 */
const sendWithEnergy = async (page: Page) => {
  await send(TRX_USDT, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', '2.5')(page);
  await confirm(page);
  await page.getByText('Confirm transaction').waitFor();
};

const swap = async (page: Page) => {
  await pressUntil(page.getByText('Swap', { exact: true }).first(), page.getByTestId('swap_button'));
  await page.getByTestId('swap_coin_pay').click();
  await page.getByPlaceholder('Name or symbol').fill('usdt');
  await page.getByTestId(`select_coin_${ETH_USDT}`).click();
  await page.getByTestId('amount_text_input').last().fill('25');
  const button = page.getByTestId('swap_button');
  await button.getByText('Approve USDT first').waitFor();
  await press(page, 'swap_button');
  await sign(page);
  // The same button first approves and then swaps. Without this wait, the second press could hit
  // it while it still stands for the approval.
  await button.getByText('Swap', { exact: true }).waitFor();
  await press(page, 'swap_button');
  await page.getByRole('checkbox').last().click();
  await page.getByTestId('swap_confirm').click();
};

const stake = async (page: Page) => {
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_ETH').click();
  await page.getByTestId('staking_stake').last().click();
  await page.getByTestId('amount_text_input').last().fill('0.5');
  await press(page, 'staking_addstake_continue_btn');
};

const stakeBitcoin = async (page: Page) => {
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_BTC').click();
  await page.getByTestId('staking_add').last().click();
  for (const step of ['staking_intro_start', 'staking_terms', 'staking_address_next'])
    await page.getByTestId(step).click();
  await page.getByTestId('amount_text_input').last().fill('0.1');
  await press(page, 'staking_confirm');
  await confirm(page);
  // Both presses go to the same test id, so the label tells when the button has reached its second
  // step.
  await page.getByTestId('staking_confirm').filter({ hasText: 'Stake' }).waitFor();
  await press(page, 'staking_confirm');
};

// A row holds the steps up to the last signature and the deeds expected, in this order. The swap
// needs `sendRaw` for its approval, then `getSwapV2`, then `sendRaw` for itself.
test.each([
  ['ETH is sent', send(ETH, newAddress(), '0.25'), ['sendRaw']],
  ['USDT is sent', send(ETH_USDT, newAddress(), '25'), ['sendRaw']],
  ['USDT is sent on Tron', sendWithEnergy, ['addTronRentRecord', 'uploadHash', 'mutation']],
  ['XRP is sent', send(XRP, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', '12.5'), ['mutation']],
  ['SOL is sent', send(SOL, 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL', '1.25'), ['mutation']],
  ['BTC is sent', send(BTC86, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu', '0.01'), ['mutation']],
  ['USDT is swapped', swap, ['sendRaw', 'getSwapV2', 'sendRaw']],
  ['ETH is staked', stake, ['sendRaw']],
  ['BTC is staked', stakeBitcoin, ['address/generate', 'mutation']],
])('%s', async (_, pay, deeds) => {
  const { page, services } = phone;
  // Must come before the reload: with the last row's set still in place, questions of the starting
  // page could be refused.
  refused = undefined;
  await page.reload();
  await services.reset();
  await pay(page);
  await sign(page);
  // Path and body are joined because a deed may be recognized by either.
  const asked = (await services.requests()).map(({ path, body }) => path + JSON.stringify(body));
  // A payment may be sent again: the same bytes pay once.
  const done = asked.filter((text, at) => !text.includes('mutation sendTx') || asked.indexOf(text) === at);
  // A request counts as one deed, the first match in its text. Others give an empty list and
  // vanish. A repeated `sendRaw` would stay and fail the comparison, unlike a repeated identical
  // `mutation sendTx`.
  expect(done.flatMap(text => DEED.exec(text) ?? [])).toEqual(deeds);
});

/** The list of coins in a wallet: adding, sorting, hiding and deleting them. */
import { AbiCoder, getAddress, getBytes, HDNodeWallet } from 'ethers';
import type { Locator, Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { EvmNode } from 'simulators/services/nodes/evmNode';
import { TOKEN_CODE } from 'simulators/services/nodes/tokenCode';
import { afterAll, expect, inject, test } from 'vitest';
import { requireAccount } from '@/chains/chains';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { USDT } from './support/ethereum';
import { addCoinsByHand, chooseCoins, openManager } from './support/manageCoins';
import { closeAlert, closeBrowser, openPhone, pressButton, pressUntil, shownText } from './support/phone';
import { addSetUpCard } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';
import { queryDatabase, readAddresses } from './support/storage';

afterAll(closeBrowser);

const CHAIN_ID = 5003;
/**
 * The app's name for the coin of a network that the user has added: the chain's number follows the
 * equals sign. A token on it gets a colon and its contract in small letters.
 */
const OWN_COIN = `CustomEvm=${CHAIN_ID}`;
const CONTRACT = getAddress('0xabcdef0123456789abcdef0123456789abcdef01');
/** The first address of the test phrase on all EVM chains. */
const EVM_ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/** Starts a node of an unknown chain, which has a token with seven decimals. */
async function startOwnChain(): Promise<string> {
  const url = await startAnvil(CHAIN_ID, new Date());
  const node = new EvmNode(url);
  // Name, symbol and decimals, encoded like the arguments of a contract call.
  const facts = AbiCoder.defaultAbiCoder().encode(['string', 'string', 'uint8'], ['Seven Coin', 'SVN', 7]);
  // Places the code directly at the address. No constructor runs this way, so the token has no
  // name, symbol or decimals until the transaction below sets them.
  await node.call('anvil_setCode', CONTRACT, TOKEN_CODE);
  // A call starts with four bytes that select the function, followed by its arguments. slice(2)
  // removes the 0x of the encoded arguments, which would otherwise end up in the middle of the
  // data.
  const data = `0x4e48000f${facts.slice(2)}`;
  // The sender pays a fee for this, so its balance may be a little below 10,000 when the home
  // screen shows it.
  await node.call('eth_sendTransaction', { from: EVM_ADDRESS, to: CONTRACT, data });
  return url;
}

const rowOf = (page: Page, coinType: string): Locator => page.getByTestId(`manage_coin_${coinType}`).last();
/**
 * Returns the coin types from top to bottom as they appear on the screen. The position is measured
 * because the order of the elements in the document needn't be the one that the user sees after
 * dragging.
 */
const rowsOf = (page: Page): Promise<string[]> =>
  page.locator('[data-testid^=manage_coin_]').evaluateAll(rows =>
    rows
      .map(row => ({ id: row.getAttribute('data-testid') ?? '', top: row.getBoundingClientRect().top }))
      .sort((a, b) => a.top - b.top)
      .map(({ id }) => id.replace('manage_coin_', '')),
  );

/** Some types of Bitcoin are only on cards. */
async function readBitcoinTypes(page: Page, advice: RegExp): Promise<void> {
  // Leaves 'bitcoin' in the search field, so whoever goes on searching has to replace it.
  await page.getByTestId('search_input').last().fill('bitcoin');
  await shownText(page, 'Learn more').click();
  await closeAlert(page, advice);
}

/** Drags with the mouse, from the middle of an element. */
async function drag(page: Page, from: Locator, x: number, y: number): Promise<void> {
  const box = await from.boundingBox();
  // An element that isn't visible has no box, and an error here is clearer than a drag that does
  // nothing.
  if (!box) throw new Error('nothing to drag');
  const [startX, startY] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(startX, startY);
  await page.mouse.down();
  // Moves in small steps, because a single jump may not be recognised as a drag.
  await page.mouse.move(startX + x, startY + y, { steps: 12 });
  await page.mouse.up();
}

test('the phone’s wallet: coins, a custom network and a token are added; coins are sorted, hidden and deleted', async () => {
  // The node has to run, with its token in place, before the phone is told about the network.
  const node = await startOwnChain();
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page);
  await openManager(page);
  await rowOf(page, CoinType.ETH).waitFor();

  await page.getByTestId('add_coin_btn').last().click();
  await readBitcoinTypes(page, /bc1q or 1: can’t be shown here/);
  await page.getByTestId('search_input').last().fill('');
  await page.getByRole('button', { name: 'All networks' }).click();
  await shownText(page, 'Add network').click();
  // The keys are the ends of the fields' test ids, so they can't be renamed freely.
  for (const [field, text] of Object.entries({
    networkName: 'Five',
    rpcUrl: node,
    chainId: String(CHAIN_ID),
    symbol: 'FIV',
  })) {
    await page.getByTestId(`network_${field}`).fill(text);
  }
  await page.getByTestId('network_save').click();

  await page.getByText('Add custom token').click();
  // Too short for an address, so it is refused for its form. The user's own address, further
  // below, has the right form but no contract behind it.
  await page.getByTestId('custom_token_address').fill('0xabc');
  await page.getByText('This isn’t a contract address on Five.').waitFor();
  await page.getByTestId('custom_token_address').fill(CONTRACT);
  await page.getByText('SVN · 7 decimals').waitFor();
  // Another contract is another token, so the previous result can't be added any more.
  await page.getByTestId('custom_token_address').fill(EVM_ADDRESS);
  await page.getByText('No token was found there').waitFor();
  expect(await page.getByTestId('custom_token_add').count()).toBe(0);
  await page.getByTestId('custom_token_address').fill(CONTRACT);
  await page.getByTestId('custom_token_add').click();
  await page.getByTestId('custom_token_address').waitFor({ state: 'detached' });
  await pressButton(page, 'Back');

  const token = `${OWN_COIN}:${CONTRACT.toLowerCase()}`;
  await rowOf(page, token).waitFor();
  // It brought the coin that pays its fees.
  await rowOf(page, OWN_COIN).waitFor();
  await chooseCoins(page, { search: 'tron', coinType: CoinType.TRX });
  await rowOf(page, CoinType.TRX).waitFor();
  const stored = await queryDatabase(page, 'SELECT coinType, decimals, symbol FROM Wallet');
  // Symbol and decimals were not typed in: they come from the contract, so seven shows that the
  // phone has asked the node and not assumed a usual value.
  expect(stored).toContainEqual([token, 7, 'SVN']);

  // The user's own order also applies to the home screen.
  const [first, second = '', ...others] = await rowsOf(page);
  // Moves the first row down by its handle, far enough to change places with the second.
  await drag(page, page.getByTestId(`manage_handle_${first}`), 0, 75);
  await expect.poll(() => rowsOf(page)).toEqual([second, first, ...others]);
  await pressButton(page, 'Sort');
  await shownText(page, 'Value').click();
  // Sorting by value gives back the order from before the drag, so the original list serves as the
  // expected one.
  await expect.poll(() => rowsOf(page)).toEqual([first, second, ...others]);

  const noHistory = page.getByText('Hidden coins don’t show in your history.');
  // The note about the history appears with the first hidden coin, so it must be missing before
  // that.
  expect(await noHistory.count()).toBe(0);
  await pressButton(page, 'Hide TRON');
  await page.getByRole('button', { name: 'Show TRON' }).waitFor();
  await noHistory.waitFor();
  // The network's coin can't be removed, because its tokens need it.
  await drag(page, rowOf(page, OWN_COIN), -90, 0);
  // Dragging a row to the left uncovers its delete button. For the network's coin, the button
  // leads to an explanation and not to a question, which is why 'Got it' follows here and a
  // confirmation for the token.
  await pressButton(page, 'Delete Five');
  await shownText(page, 'Got it').click();
  await drag(page, rowOf(page, token), -90, 0);
  await pressButton(page, 'Delete Seven Coin');
  await page.getByTestId('manage_confirm_delete').click();
  await rowOf(page, token).waitFor({ state: 'detached' });

  await pressButton(page, 'Back');
  await page
    .getByTestId('wallet_prefix_Five')
    .getByText(/10,000.*FIV|9,999.*FIV/)
    .waitFor();
  // The hidden coin stays in the list of the manager, but has to be gone from the home screen.
  expect(await page.getByTestId('wallet_prefix_TRON').count()).toBe(0);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('whoever finds no USDT on one network is led to that on another one', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  // A new phrase, so that the wallet has no payments and no money except what the test gives it.
  const phrase = HDNodeWallet.createRandom().mnemonic?.phrase ?? '';
  const { path, toAddress } = requireAccount(CoinType.TRX);
  // Calculates the wallet's first TRON address with the app's own account rules, because the money
  // has to be there before the phone has opened the wallet.
  const address = toAddress(getBytes(HDNodeWallet.fromPhrase(phrase, '', `${path}/0/0`).publicKey));
  const tokenId = getTokenAddress(CoinType.TRX_USDT);
  await services.fund({ chain: 'TRX', tokenId, address, amount: '50' });
  await restoreWallet(page, phrase);
  await addCoinsByHand(page, { search: 'usdt', coinType: CoinType.ETH_USDT });
  const hint = page.getByTestId('missing_coins_hint');

  // Nobody knows whether there are payments.
  await services.fail({ path: '/api', contains: 'getHistory', status: 503 });
  await page.getByTestId('wallet_prefix_Tether USD').click();
  await page.getByText('Ethereum 1', { exact: true }).click();
  await page.getByText('The latest payments couldn’t be loaded').waitFor();
  // Counted after the error message is visible, so the hint isn't missing just because the page is
  // still loading.
  expect(await hint.count()).toBe(0);
  await services.reset();
  await pressButton(page, 'Refresh');
  await hint.getByText('USDT on other networks').waitFor();

  // It stays in its place while the history is asked for again.
  await services.fail({ path: '/api', contains: 'getHistory', delay: 600_000 });
  await pressButton(page, 'Refresh');
  await page.getByLabel('Loading').last().waitFor();
  await hint.click();
  await page.getByTestId('search_input').last().fill('usdt tron');
  await page.getByTestId(`add_coin_checkbox_${CoinType.TRX_USDT}`).click();
  await page.getByTestId('add_coin_confirm').click();
  await page.getByTestId('add_coin_confirm').waitFor({ state: 'detached' });
  await pressButton(page, 'Back');
  // The amount that was paid in on TRON, which shows that the hint has led to the right coin.
  await page.getByText('50 USDT').first().waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a coin that has money but isn’t in the list is added on the way to sending it', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  // This wallet has money on chains that aren't in its list of coins; a new one wouldn't be
  // offered DOGE here.
  await restoreWallet(page, knownPhrase);
  const search = page.getByPlaceholder('Search by name or symbol');
  await pressUntil(page.getByTestId('wallet_send_btn'), search);
  await search.fill('doge');
  await pressButton(page, 'Add DOGE');
  await page.getByTestId(`select_coin_${CoinType.DOGE}`).click();
  await page.getByTestId('address_text_input').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a card tells the addresses of the coins that are added to it', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  // The card starts with Ethereum alone. Its address is kept for comparison with those added
  // later.
  const { address } = await addSetUpCard(page, [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }]);
  await openManager(page);
  await rowOf(page, CoinType.ETH).waitFor();
  await page.getByTestId('add_coin_btn').last().click();
  await readBitcoinTypes(page, /bc1q: add Bitcoin Native SegWit/);
  await pressButton(page, 'Back');
  await chooseCoins(
    page,
    { search: 'base', coinType: CoinType.BASE },
    { search: 'tron', coinType: CoinType.TRX },
  );
  await rowOf(page, CoinType.TRX).waitFor();
  const addresses = await readAddresses(page);
  // Base uses the same kind of address as Ethereum, so the two must be equal. TRON has its own,
  // which starts with a T.
  expect(addresses[CoinType.BASE]).toBe(address);
  expect(addresses[CoinType.TRX]).toMatch(/^T/);

  // A token that is added by its contract gets the address that the card returned for its network.
  await page.getByTestId('add_coin_btn').last().click();
  // A search without results must still offer the way to a custom token.
  await page.getByTestId('search_input').last().fill('nothing like it');
  await page.getByText('Add custom token').click();
  await page.getByTestId('custom_token_address').fill(USDT);
  await page.getByText('USDT · 6 decimals').waitFor();
  await page.getByTestId('custom_token_add').click();
  // Polls because the address may be stored some time after the press.
  await expect.poll(async () => (await readAddresses(page))[CoinType.ETH_USDT]).toBe(address);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

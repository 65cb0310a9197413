/** NFTs on the real local node: after they are sent, they disappear from the wallet. */
import { HDNodeWallet, Interface } from 'ethers';
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { askNode, newAddress } from './support/ethereum';
import { closeBrowser, goBack, openPhone, openTab, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

/**
 * Pieces of this collection have one owner each, so a transfer is proven with `ownerOf`. The same
 * address serves further down as a recipient that must be refused.
 */
const MOUNTAINS = '0x1111111111111111111111111111111111110721';
const TICKETS = '0x1111111111111111111111111111111111111155';
/**
 * One interface serves both collections, because it only encodes calls and reads answers; the
 * address in `to` decides which contract is asked. `transferFrom` is needed for the gift to the
 * card alone: what the wallet sends is put together by the wallet itself.
 */
const contracts = new Interface([
  'function ownerOf(uint256) view returns (address)',
  'function balanceOf(address, uint256) view returns (uint256)',
  'function transferFrom(address, address, uint256)',
]);

/**
 * The first test works in this phone. The second opens one of its own, but `read` still asks
 * through this one, so it has to stay open until both are over.
 */
let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
});
afterAll(async () => {
  // If `openPhone` fails, there is no phone to close, and the browser must be closed all the same.
  await phone?.close();
  await closeBrowser();
});

/**
 * Asks a contract without sending a transaction. The arguments are encoded, the node runs the call
 * on its latest block, and the first value of the decoded answer is returned: a string for
 * `ownerOf`, a bigint for `balanceOf`. Callers therefore compare with `2n` and not with 2.
 */
async function read(to: string, method: string, ...values: unknown[]): Promise<unknown> {
  const call = { to, data: contracts.encodeFunctionData(method, values) };
  return contracts.decodeFunctionResult(method, await askNode<string>(phone, 'eth_call', call, 'latest'))[0];
}

/**
 * Expects the page on which the piece is listed, and goes through the whole form up to the button
 * that closes the finished payment. `amount` is for editions; for a single piece it's left out,
 * and no field for it is looked for.
 */
async function send(tokenId: string, to: string, amount?: string): Promise<void> {
  const { page } = phone;
  await page.getByTestId(`nft_${tokenId}`).click();
  await picture(page, `nft-piece-${tokenId}`);
  await page.getByTestId('nft_send').click();
  await page.getByTestId('address_text_input').last().fill(to);
  if (amount) await page.getByTestId('nft_amount').fill(amount);
  await picture(page, `nft-send-${tokenId}`);
  await page.getByTestId('nft_next').click();
  await confirmButton(page).waitFor();
  // The confirmation is complete only with its fee, so the picture and the press wait for it.
  await page.getByText('Network fee').first().waitFor();
  await picture(page, `nft-confirm-${tokenId}`);
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').click();
}

test('an NFT and two of five editions are sent, and leave the list', async () => {
  const { page, services } = phone;
  const friend = newAddress();
  await openTab(page, 'NFT');
  await page.getByTestId(`nft_collection_${MOUNTAINS}`).waitFor();
  // Each body is turned into text, and those are counted that ask for `nfts` and name an address
  // starting with 0x9858EfFD. Line breaks in a query are escaped by `JSON.stringify`, so `.*`
  // reaches across them. A second question for the same address would make the count 2 and fail.
  const asked = await services.requests('/api');
  // The search for further addresses asks for those of others.
  expect(asked.filter(({ body }) => /nfts \{.*"0x9858EfFD/.test(JSON.stringify(body)))).toHaveLength(1);
  await picture(page, 'nft-tab');
  await page.getByTestId(`nft_collection_${MOUNTAINS}`).click();
  await picture(page, 'nft-manage');

  // Marketplaces open in the built-in browser, where they find the wallet.
  await page.getByTestId('nft_1').click();
  await page.getByTestId('nft_market_opensea').click();
  await page.getByTestId('browser_account').waitFor();
  await picture(page, 'nft-market');
  await pressButton(page, 'Close');
  await goBack(page);
  await page.getByTestId('nft_2').click();
  await page.getByTestId('nft_play').click();
  await picture(page, 'nft-film');
  await pressButton(page, 'Close');
  await goBack(page);
  await send('1', friend);
  // Addresses are decoded with the capitals of their checksum, and `toBe` compares them letter by
  // letter. It's read once, without polling, so the transfer must be in a block when `send`
  // returns.
  expect(await read(MOUNTAINS, 'ownerOf', 1)).toBe(friend);
  // The other piece has to be there first. Otherwise a list that is still loading would count as
  // one from which the sent piece has gone.
  await page.getByTestId('nft_2').waitFor();
  await expect.poll(() => page.getByTestId('nft_1').count()).toBe(0);

  await page.getByTestId(`nft_open_${TICKETS}`).click();
  // Two of five editions leave, so the friend holds 2, and the wallet's own list must show the
  // remaining 5 − 2 = 3.
  await send('7', friend, '2');
  expect(await read(TICKETS, 'balanceOf', friend, 7)).toBe(2n);
  await page.getByText('×3').waitFor();
});

// Relies on piece 2 still belonging to the known phrase's account, as the test above sends only
// piece 1. The owner gives it to the card outside the wallet, and the card then sends it on.
test('a card sends an NFT', async () => {
  const owner = HDNodeWallet.fromPhrase(knownPhrase);
  const other = await openPhone(inject('appUrl'));
  const { page, services } = other;
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
  ]);
  // The card's account is new and needs Ether for the fee of its transfer.
  await services.fund({ chain: 'ETH', address, amount: '1' });
  // Signed here with the owner's key, not in the application. The nonce comes from the chain,
  // since the first test has already sent from this account. The fee is at most 200,000 × 50 gwei
  // = 0.01 ETH.
  const gift = await owner.signTransaction({
    to: MOUNTAINS,
    data: contracts.encodeFunctionData('transferFrom', [owner.address, address, 2]),
    chainId: await askNode<string>(other, 'eth_chainId'),
    nonce: Number(await askNode<string>(other, 'eth_getTransactionCount', owner.address, 'latest')),
    gasLimit: 200_000,
    gasPrice: 50_000_000_000,
  });
  await askNode(other, 'eth_sendRawTransaction', gift);
  // The node may take a moment to put the gift in a block, and a reload before that would find
  // nothing.
  await expect.poll(() => read(MOUNTAINS, 'ownerOf', 2)).toBe(address);
  await page.reload();

  const friend = newAddress();
  await openTab(page, 'NFT');
  await page.getByTestId(`nft_collection_${MOUNTAINS}`).click();
  await page.getByTestId('nft_2').click();
  await page.getByTestId('nft_send').click();
  // The collection's own contract is refused as a recipient: the form says why, and "Next" stays
  // locked until the friend's address replaces it.
  await page.getByTestId('address_text_input').last().fill(MOUNTAINS);
  await page.getByText('This address belongs to nobody.').waitFor();
  expect(await page.getByTestId('nft_next').isDisabled()).toBe(true);
  await picture(page, 'nft-to-contract', true);
  await page.getByTestId('address_text_input').last().fill(friend);
  await page.getByTestId('nft_next').click();
  // The check, for which the button waits, knows the piece by its number alone. It's still the same one.
  await expect.poll(() => confirmButton(page).isEnabled()).toBe(true);
  await picture(page, 'nft-card-confirm');
  expect(await page.getByText('−\u202f1').count()).toBe(1);
  await confirmButton(page).click();
  await touchSensor(page);
  // The order is fixed: the phone confirms, the sensor is touched, and only then does the card
  // show a question that a press can answer.
  await readQuestion(page);
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  expect(await read(MOUNTAINS, 'ownerOf', 2)).toBe(friend);
  // `afterAll` knows only the shared phone, so this one is closed here.
  await other.close();
});

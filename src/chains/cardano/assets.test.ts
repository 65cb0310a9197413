/*
 * Follows Cardano tokens from an address's outputs to wallet records: outputs are summed by
 * address, failed addresses are set apart, and the discovery then adds wallets or corrects
 * decimals. All tests share one simulated backend and one database. The last two also share a
 * card, and the third expects it to have no wallets at first, so their order matters.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getCardanoAssetDiscovery } from './assetDiscovery';
import { CardanoAssetsService, mapAddressAssets } from './assets';
import { CardanoAPI } from './cardanoApi';

/**
 * The simulated backend has to report 240 USDM for this address, which the third test expects as
 * the new wallet's balance.
 */
const ADDRESS =
  'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv';
/**
 * The policy ID of 56 hex digits and the asset name in hex, joined without a separator.
 */
const USDM = 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d';
const CARD = 'SW1';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
});
afterAll(() => services.close());

/**
 * All outputs get the same transaction ID and number, and the mapping still counts each of them.
 * The cast lets a test leave out a token's metadata.
 */
const utxo = (address: string, value: string, tokens: object[] = []) => ({
  txId: 'ab'.repeat(32),
  output_no: '0',
  value,
  address,
  tokens: tokens as never,
});

test('coins and tokens are counted by address, in exact units', () => {
  const policyId = 'cd'.repeat(28);
  // The amount is 2^53 + 1, which a JavaScript number can't hold. Two of them make
  // 18014398509481986, and with 3 decimals 18014398509481.986, so any rounding on the way would
  // show.
  const own = { policyId, assetName: '41', amount: '9007199254740993', decimals: 3, symbol: 'OWN' };
  const nameless = { policyId, assetName: '42', amount: '5' };
  // Anybody can send such a token to anybody. As a text, its amount would have a billion digits.
  const endless = { policyId, assetName: '43', amount: '5', decimals: 1e9, symbol: 'A\n\u202eB' };
  const { adaBalances, tokens, failedAddresses } = mapAddressAssets([
    {
      address: 'one',
      utxos: [utxo('one', '0.1', [own]), utxo('one', '0.2', [own, nameless, endless])],
      failed: false,
    },
    { address: 'two', utxos: [], failed: true },
  ]);
  // As JavaScript numbers, 0.1 and 0.2 would add up to 0.30000000000000004. The failed address is
  // left out instead of being listed with 0, which would look as if it had been emptied.
  expect(adaBalances).toEqual([{ address: 'one', balance: '0.3' }]);
  expect(failedAddresses).toEqual(['two']);
  // Tokens whose amount can't be told stay in the list, but without balances. In the last symbol
  // the line break becomes a space and the invisible direction mark is spelled out, so that it
  // can't reorder the text around it.
  expect(tokens.map(({ tokenSymbol, balances }) => [tokenSymbol, balances])).toEqual([
    ['OWN', [{ address: 'one', balance: '18014398509481.986' }]],
    // Without decimals nobody knows how much it is.
    [null, []],
    ['A [U+202E]B', []],
  ]);
});

test('an address that fails leaves the others’ balances; if all fail, the balance is unknown', async () => {
  const service = new CardanoAssetsService();
  const ask = vi.spyOn(CardanoAPI, 'getUnspentUtxoWithAssetMetadata');
  // Only the next call is rejected, which is the one for the first address. After that the spy
  // passes calls on to the real method, so ADDRESS is answered by the simulated backend.
  ask.mockRejectedValueOnce(new Error('late'));
  expect((await service.getAddressAssets(['addr-lost', ADDRESS])).failedAddresses).toEqual(['addr-lost']);
  ask.mockRejectedValueOnce(new Error('late'));
  // With no address left that answered, empty lists would be mistaken for an empty account, so the
  // service has to reject.
  await expect(service.getAddressAssets([ADDRESS])).rejects.toThrow('all 1 address UTxO queries failed');
  ask.mockRestore();
});

// The same tokens are offered three times: without an ADA wallet, with its address hidden, and
// with it shown. Only the last may add a wallet.
test('a received token is added as a wallet, with its balance, unless its address is hidden', async () => {
  const repository = getWalletRepository();
  const addresses = [AddressEntityFactory.createAddressEntity(CoinType.ADA, 0, ADDRESS)];
  const facts = { coinName: 'Cardano', symbol: 'ADA', decimals: 6, explorerUrl: '', extendedKey: '' };
  const { tokens } = await new CardanoAssetsService().getAddressAssets([ADDRESS]);
  await getCardanoAssetDiscovery().discover(CARD, tokens);
  // discover never rejects, so the missing ADA wallet shows only in what the database holds
  // afterwards.
  expect(repository.queryWalletsByFilter({ cardId: CARD })).toEqual([]);
  repository.createWallets(CARD, [{ ...facts, coinType: CoinType.ADA, enabled: true, addresses }]);
  repository.updateSameNetworkAddressesHidden(CARD, CoinType.ADA, 0, true);
  await getCardanoAssetDiscovery().discover(CARD, tokens);
  // The ADA wallet itself exists by now, so the filter asks for tokens only.
  expect(repository.queryWalletsByFilter({ cardId: CARD, isMainCoin: false })).toEqual([]);
  repository.updateSameNetworkAddressesHidden(CARD, CoinType.ADA, 0, false);
  await getCardanoAssetDiscovery().discover(CARD, tokens);
  const found = repository.findOneByFilter({ cardId: CARD, coinType: buildAdaTokenCoinType(USDM) });
  expect(found?.symbol).toBe('USDM');
  // No balances were refreshed in between: the discovery itself has to store the balance right
  // after it creates the wallet.
  expect(found?.addresses[0]).toMatchObject({ address: ADDRESS, balance: '240' });
});

test('a token whose contract was typed in capitals gets today’s decimals, too', async () => {
  const [policyId, assetName] = ['cd'.repeat(28), '41'];
  // Only the wallet's contract is in capitals, while the output below keeps small letters. A plain
  // comparison of the two coin types would miss the wallet.
  const coinType = buildAdaTokenCoinType(`${policyId}${assetName}`.toUpperCase());
  const repository = getWalletRepository();
  const addresses = [AddressEntityFactory.createAddressEntity(coinType, 0, ADDRESS)];
  const facts = { coinName: 'Own', symbol: 'OWN', decimals: 0, explorerUrl: '', extendedKey: '' };
  repository.createWallets(CARD, [{ ...facts, coinType, enabled: true, addresses }]);
  // The token has no symbol, so it couldn't be added as a new one. Correcting the decimals of an
  // existing wallet doesn't depend on that.
  const held = utxo(ADDRESS, '2', [{ policyId, assetName, amount: '5000', decimals: 3 }]);
  const { tokens } = mapAddressAssets([{ address: ADDRESS, utxos: [held], failed: false }]);
  await getCardanoAssetDiscovery().discover(CARD, tokens);
  // The wallet started with 0 decimals, by which 5000 units would count as 5000 tokens. With 3
  // they are 5.
  expect(repository.findOneByFilter({ cardId: CARD, coinType })?.decimals).toBe(3);
});

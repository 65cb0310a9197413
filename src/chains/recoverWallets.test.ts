/*
 * Checks that removed wallets come back with their addresses, labels and hidden flags. The single
 * test works on one database, and each stage builds on the one before: add and edit, remove and
 * add again, add with another phrase, then erase.
 */
import { knownPhrase } from 'simulators/card/prepared';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { deriveExtendedKeyMapForSoftware } from './accounts';
import { recoverWallets } from './recoverWallets';
import { eraseWallet } from './walletStores';

const CARD = 'SW1';
const { ETH, ETH_USDT } = CoinType;
const OTHER_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const SECOND = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

beforeAll(prepareDatabase);

async function add(coinTypes: CoinType[], phrase = knownPhrase): Promise<void> {
  // One key for ETH is enough for both coins, because `recoverWallets` looks keys up by main coin.
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(phrase, [ETH]);
  getWalletRepository().createWallets(
    CARD,
    await recoverWallets(CARD, coinTypes, undefined, { extendedKeyMap }),
  );
}
const find = (coinType: CoinType) => getWalletRepository().findOneByFilter({ cardId: CARD, coinType });
const remove = (coinType: CoinType) => getWalletRepository().deleteWallet(find(coinType)?.walletId ?? '');
const read = (coinType: CoinType) =>
  find(coinType)?.addresses.map(({ address, label, hidden }) => [address, label, hidden]);

test('a coin that is added again gets all of its addresses back, and never those of another phrase', async () => {
  const repository = getWalletRepository();
  await add([ETH, ETH_USDT]);
  repository.createAddressesForSameNetwork(find(ETH)?.walletId ?? '', SECOND);
  repository.updateAddressLabel(find(ETH)?.walletId ?? '', 1, 'Savings');
  repository.updateSameNetworkAddressesHidden(CARD, ETH, 0, true);
  // Taken after all edits and before the removal, so it holds the second address, its label and
  // the hidden flag.
  const [ether, usdt] = [read(ETH), read(ETH_USDT)];
  expect(ether?.[1]).toEqual([SECOND, 'Savings', false]);

  remove(ETH_USDT);
  remove(ETH);
  // A token brings the coin that pays its fees.
  await add([ETH_USDT]);
  expect([read(ETH), read(ETH_USDT)]).toEqual([ether, usdt]);

  remove(ETH_USDT);
  remove(ETH);
  // The other phrase derives a different first address, so the former addresses don't match: one
  // address remains, with the default label and visible.
  await add([ETH], OTHER_PHRASE);
  expect(read(ETH)).toEqual([[expect.not.stringContaining(String(ether?.[0]?.[0])), '1', false]]);

  // Nothing of an erased wallet stays.
  eraseWallet(CARD);
  await add([ETH]);
  // Before the erasure this phrase brought back two addresses. Now only the derived one is left.
  expect(read(ETH)).toHaveLength(1);
});

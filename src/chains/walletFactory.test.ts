/*
 * Checks the wallet factory from three sides, on test data instead of a real card. The first test
 * compares two answers about which coins a flow supports. The other two create wallets by card ID
 * while the store names a different card as the open one, then ask those wallets for token facts,
 * amounts and change. The expected values fit only the card that the wallet was created for, so a
 * lookup through the open card would show.
 */
import { OTHER_TOKENS } from 'simulators/services/coin/assets';
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { TokenInfoNetwork, TokenInfoNetworkVsCoinType } from '@/coins/backendSymbols.table';
import { COIN_MAP, isChainOf } from '@/coins/coinConfig';
import { getTokenType, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { QDFlowType } from '@/utils/cardId';
import { createRawDataForSending } from './createRawDataForSending';
import { hasWallet, WalletFactory } from './walletFactory';

test.each(Object.values(QDFlowType))('%s offers each coin exactly where it can sign for it', flow => {
  // The M card signs for all networks like Ethereum, but only knows the names of some.
  const isCompared = (coinType: string) =>
    !isDeprecatedCoin(coinType) && !(flow === QDFlowType.QDMFlow && isEvm(coinType));
  // Both sides filter this one list, so the names come out in the same order and a difference is a
  // coin missing on one side.
  const coins = Object.values(COIN_MAP).filter(({ coinType }) => isCompared(coinType));
  const offered = coins.filter(coin => isChainOf(flow, coin)).map(({ name }) => name);
  expect(coins.filter(({ coinType }) => hasWallet(coinType, flow)).map(({ name }) => name)).toEqual(offered);
});

test.each([
  ['SW1', QDFlowType.SWFlow],
  ['QDU1', QDFlowType.QDUFlow],
  ['QDR1', QDFlowType.QDRFlow],
  ['QDM1', QDFlowType.QDMFlow],
])('while another wallet is open, %s knows its own tokens', async (cardId, flow) => {
  await prepareDatabase();
  // SW1 gets the neighbour SW1000: two different cards, of which one ID begins with the other.
  const other = `${cardId}000`;
  getStore().dispatch(currentCardActions.cardSwitched(other));
  const coinTypes = Object.keys(COIN_MAP).filter(coinType => hasWallet(coinType, flow));
  // The wallets of `other` are created last. If both owners shared an object, its `cardId` would
  // be overwritten by then, and the next check would find the wrong ID.
  const [own = []] = [cardId, other].map(owner =>
    coinTypes.map(coinType => WalletFactory.createWallet(coinType, owner)),
  );
  expect(new Set(own.map(wallet => wallet.cardId))).toEqual(new Set([cardId]));

  const networks = Object.values(TokenInfoNetwork)
    .map(network => TokenInfoNetworkVsCoinType[network])
    .filter(coinType => hasWallet(coinType, flow));
  for (const network of networks) {
    const coinType = getTokenType(network, OTHER_TOKENS[network]?.[0]?.contractAddress ?? '');
    // Stores the token row under its owner before creating the wallet. `added` is handed back too,
    // because the sending data are built from the row itself.
    const add = (owner: string, symbol: string, decimals: number) => {
      const added = newTestWallet(coinType, [], { symbol, decimals });
      getWalletRepository().createWallets(owner, [added]);
      return { wallet: WalletFactory.createWallet(coinType, owner), added };
    };
    // The two rows differ in symbol and decimals for the same coin type. 1.5 with 3 decimals is
    // 1500 smallest units, which would read as 150 with the other card's 1 decimal.
    const { wallet, added } = add(cardId, 'OWN', 3);
    add(other, 'OTHER', 1);
    const form = { coinType, amount: '1.5', toAddress: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8' };
    const selectedAddress = AddressEntityFactory.createAddressEntity(network, 0, form.toAddress);
    const rawData = createRawDataForSending({ ...form, walletEntity: added, selectedAddress });
    // The network stands in both lists only so that a failure tells which one it was.
    expect([
      network,
      wallet.getDecimals(coinType),
      await wallet.findTokenFacts(coinType),
      await wallet.getDisplayAmount(rawData, coinType),
      await wallet.genAssetChanges({ rawData, coinType }),
    ]).toMatchObject([network, 3, { symbol: 'OWN', decimals: 3 }, '1.5', [{ symbol: 'OWN', amount: '1.5' }]]);
  }
  // Without any network the loop above would check nothing and still pass.
  expect(networks).not.toEqual([]);
});

test('an M card shows the change like its own firmware, whichever card is open', async () => {
  await prepareDatabase();
  // QDM1 gets version 1 and QDM2 gets 999, so the two wallets differ in firmware but not in coin
  // or flow.
  const [old, latest] = ['QDM1', 'QDM2'].map((cardId, index) => {
    getCardRepository().create(cardId);
    getCardRepository().updateCardInfo(cardId, { seVersion: index ? 999 : 1 });
    return WalletFactory.createWallet(CoinType.BTC, cardId);
  });
  getStore().dispatch(currentCardActions.cardSwitched('QDM2'));
  const address = '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA';
  const selectedUtxos = [{ txId: 'aa'.repeat(32), output_no: '0', value: '100000000', address }];
  const fee = { amount: '0.0001', symbol: 'BTC', feeRate: '1', selectedUtxos };
  const payment = { coinType: CoinType.BTC, amount: '0.5', fromAddress: address, toAddress: address, fee };
  // The input is worth 100000000 satoshis, or 1 BTC. Less 0.5 for the payment and 0.0001 for the
  // fee, 0.4999 goes back to the address.
  expect(old?.findChangeOnCard(payment)).toEqual({ amount: '0.4999', address });
  expect(latest?.findChangeOnCard(payment)).toBeUndefined();
});

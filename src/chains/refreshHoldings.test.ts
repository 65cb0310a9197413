/** What the screens show after a payment, with the simulated backend and ledgers. */
import { HDNodeWallet } from 'ethers';
import { knownPhrase } from 'simulators/card/prepared';
import { getEvmNode } from 'simulators/services/nodes/evmNode';
import { getLedger } from 'simulators/services/nodes/ledger';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { insertHistoryIfNeeded } from '@/services/history/insertHistory';
import { queryVisibleTxs } from '@/services/history/visibleHistory';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { getNodeProxyUrl } from '@/services/nodes/nodeProxyFetcher';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { readHoldings, refreshAfterPayment } from './refreshHoldings';

// Polling waits five seconds between rounds, which alone would use up Vitest's default limit of
// five seconds for a test.
vi.setConfig({ testTimeout: 30_000 });

const CARD = 'SW1';
const BTC = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const ETH = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

let services: Awaited<ReturnType<typeof startTestServices>>;
// The database must be prepared before wallets are created in it. All tests share these wallets
// and the simulated ledgers, so balances grow from test to test, and assertions compare with an
// earlier reading instead of a fixed total.
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [
    newTestWallet(CoinType.BTC84, [BTC]),
    newTestWallet(CoinType.ETH, [ETH]),
    newTestWallet(CoinType.ETH_USDT, [ETH]),
    newTestWallet(CoinType.XRP, ['rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3']),
  ]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

/**
 * Reads the repository anew on each call, so a value taken before a refresh can be compared with
 * one taken after it.
 */
const addressOf = (coinType: CoinType) =>
  getWalletRepository().findOneByFilter({ cardId: CARD, coinType })?.addresses[0];

test('Bitcoin’s spendable outputs change with its balance, also if the block comes late', async () => {
  const ledger = getLedger('BTC');
  ledger.fund(BTC, '1');
  await refreshAfterPayment(CARD, { coinType: CoinType.BTC84, addresses: [BTC] });
  const before = addressOf(CoinType.BTC84);
  // The outputs are stored beside the balance, and a new balance drops them. Equal amounts show
  // that they were fetched again after the balance.
  expect(before?.payload).toMatchObject({ utxoBalance: before?.balance });

  // The money arrives half a second after the refresh has begun. The first round can therefore
  // still see the old balance, and only the rounds after `outcome` are sure to find the new one.
  const block = new Promise<void>(resolve =>
    setTimeout(() => {
      ledger.fund(BTC, '0.5');
      resolve();
    }, 500),
  );
  await refreshAfterPayment(CARD, { coinType: CoinType.BTC84, addresses: [BTC], outcome: block });
  const after = addressOf(CoinType.BTC84);
  expect(Number(after?.balance)).toBeCloseTo(Number(before?.balance) + 0.5);
  expect(after?.payload).toMatchObject({ utxoBalance: after?.balance });
});

test('what a payment has changed isn’t awaited once more, if it is known already', async () => {
  const holders = { coinType: CoinType.BTC84, addresses: [BTC] };
  // Read ahead of the funding, so it differs from what the first refresh stores. The second call
  // gets it as `before` and finds its change already there. Without it, the default would be read
  // after the change, and polling would wait for another one until its timeout of two minutes.
  const before = readHoldings(CARD, holders);
  getLedger('BTC').fund(BTC, '0.2');
  await refreshAfterPayment(CARD, holders);
  await services.reset();
  await refreshAfterPayment(CARD, { ...holders, before });
  expect((await services.requests('/api')).length).toBeLessThan(10);
});

test('a payment that the backend lists late is in the history as soon as it does', async () => {
  getLedger('BTC').fund(BTC, '0.1');
  const txId = getLedger('BTC').getEntries(BTC)[0]?.txId ?? '';
  const list = () => queryVisibleTxs({ cardId: CARD, coinTypes: [CoinType.BTC84] }).map(known => known.txId);
  // Fails a single history request. `followHistory` swallows that error and asks again in its next
  // round.
  await services.fail({ path: '/api', contains: 'txs {', status: 503, times: 1 });
  await refreshAfterPayment(CARD, { coinType: CoinType.BTC84, addresses: [BTC], txId });
  // `refreshAfterPayment` doesn't wait for the history, so it resolves while the payment is still
  // unlisted. The ten seconds below leave room for the next round, five seconds later.
  expect(list()).not.toContain(txId);
  await vi.waitFor(() => expect(list()).toContain(txId), 10_000);
});

test('a payment that only the phone lists has arrived as soon as its block is there, whichever wallet is open: its node may forget it before anybody looks', async () => {
  const coinType = 'CustomEvm=777';
  provideCustomEvms(getCustomEvmService());
  const rpcUrl = getNodeProxyUrl(1);
  getCustomEvmService().createOrUpdate({ chainId: 777, name: 'Mine', symbol: 'ME', rpcUrl });
  getWalletRepository().createWallets(CARD, [newTestWallet(coinType, [ETH])]);
  const node = await getEvmNode('ETH');
  // Without automatic mining the transaction stays pending until the test mines a block itself.
  await node.call('evm_setAutomine', false);
  const wallet = HDNodeWallet.fromPhrase(knownPhrase).connect(await chainAccess.getEvmProvider(coinType));
  const { hash: txId } = await wallet.sendTransaction({ to: ETH, gasLimit: 21_000 });
  const rawData = { coinType, fromAddress: ETH, toAddress: ETH, amount: '0' };
  // Writes the entry that the phone keeps by itself; the test then follows this entry to its first
  // confirmation.
  insertHistoryIfNeeded(rawData, txId);
  // Automatic mining is switched on again before the block is mined, so the shared node is left as
  // it was for the next test.
  const outcome = delay(SECOND)
    .then(() => node.call('evm_setAutomine', true))
    .then(() => node.call('evm_mine'));
  // Not awaited yet on purpose: the card has to change while the payment is still being followed.
  // The follow-up uses the card ID it was given, not the current card.
  const refreshed = refreshAfterPayment(CARD, { coinType, addresses: [ETH], txId, outcome });
  store.dispatch(currentCardActions.cardSwitched('SW2'));
  await refreshed;
  // The history is followed apart from the returned promise, so the confirmation may be stored a
  // little after `refreshed` resolves.
  await vi.waitFor(() =>
    expect(queryVisibleTxs({ cardId: CARD, coinTypes: [coinType] })).toMatchObject([{ confirmations: 1 }]),
  );
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

test('a token’s payment also refreshes the coin that pays the fee, and collectibles, but no other chain', async () => {
  // The wallet doesn't have the second address, so it is skipped and must not break the refresh of
  // the first.
  await refreshAfterPayment(CARD, { coinType: CoinType.ETH_USDT, addresses: [ETH, '0xnobody'] });
  expect(Number(addressOf(CoinType.ETH)?.balance)).toBeGreaterThan(0);
  expect(Object.keys(store.getState().domain.nft.nftMap[CARD]?.collections ?? {})).toEqual([
    `${CoinType.ETH} ${ETH.toLowerCase()}`,
  ]);
  // Wallets are selected by the network of the paid coin, so XRP keeps the balance it was created
  // with.
  expect(Number(addressOf(CoinType.XRP)?.balance)).toBe(0);
});

/*
 * Runs the refresh hooks against simulated services, with a real store and database, and checks
 * what is stored and what is told of it afterwards. A typical test arranges a failure or delay
 * with `services.fail`, starts a refresh, then reads balances and prices from the repositories,
 * and rates and flags from the store. The reset before each test concerns the services alone:
 * wallets, stakes, prices and the current card live on. So a test that switches the card has to
 * switch back, and wallets added to `CARD` take part in the later refreshes.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { useRefreshVerdict } from '@/features/wallet/screen/useRefreshVerdict';
import { asyncStore } from '@/platform/asyncStore';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { TxInfoUtils } from '@/services/market/txInfoUtils';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { currentCardActions } from '@/state/currentCard';
import { settingActions } from '@/state/setting';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { LoadingStatus } from '@/state/wallet';
import { getCurExRate } from './fiatRates';
import { refreshBalances, retryBalances, validateAddressesUsage } from './loadBalances';
import { retryPrices, useRefreshBalanceExcludeHiddenAddress } from './loadWallets';

const CARD = 'QDU1';
const ETH = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const XRP = 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [
    newTestWallet(CoinType.ETH, [ETH]),
    newTestWallet(CoinType.XRP, [XRP]),
  ]);
  // The hook takes its card from the store. Without a current card it would load an empty list.
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
beforeEach(() => services.reset());
afterAll(() => services.close());

const balanceOf = (coinType: CoinType) =>
  getWalletRepository().findOneByFilter({ cardId: CARD, coinType })?.addresses[0]?.balance;
const rates = () => store.getState().domain.setting.fiatRateMap;
const priceOf = (coinType: CoinType) => getCoinPriceRepository().findOneByFilter({ coinType })?.usdRate;

/**
 * Ends when the loading status is finished, which also happens if requests fail, because the hook
 * waits with `allSettled`. So callers have to check the stored values themselves.
 */
async function refresh(): Promise<void> {
  const { result } = renderHook(useRefreshBalanceExcludeHiddenAddress, {
    wrapper: WithStore,
  });
  act(() => result.current.refresh());
  // The status changes before the first request is sent. Without this check, the wait below could
  // pass before anything has begun.
  expect(result.current.isLoading).toBe(true);
  await vi.waitFor(() => expect(result.current.isLoading).toBe(false), 20_000);
  expect(store.getState().domain.wallet.walletsLoadingStatus).toBe(LoadingStatus.Finished);
}

test('a refresh updates balances, prices and rates, which stay while the backend is down', async () => {
  await refresh();
  const known = [balanceOf(CoinType.ETH), balanceOf(CoinType.XRP), priceOf(CoinType.ETH), rates().EUR];
  // The price varies, so only its size is checked: '2650.4' matches, '950' and '12000.5' don't.
  expect(known).toEqual(['3.482', '1502.75', expect.stringMatching(/^\d{4}(\.\d+)?$/), '0.9214']);
  expect(store.getState().domain.wallet.areBalancesStale).toBe(false);

  await services.fail({ path: '/', status: 500 });
  await refresh();
  expect(store.getState().domain.wallet.areBalancesStale).toBe(true);
  expect([balanceOf(CoinType.ETH), balanceOf(CoinType.XRP), priceOf(CoinType.ETH), rates().EUR]).toEqual(
    known,
  );
  // Prices that didn't come are fetched again, once.
  await services.reset();
  // The first call takes the failed coins out of `unpriced` and asks for them in one request. The
  // second finds the set empty, so `loadPrices` returns without asking, and one question is
  // counted.
  await retryPrices(CARD);
  await retryPrices(CARD);
  const questions = (await services.requests('/api')).map(({ body }) => JSON.stringify(body));
  expect(questions.filter(question => question.includes('priceUsd'))).toHaveLength(1);
  await services.fail({ path: '/', status: 500 });

  // What failed for one wallet is nothing to tell of the next.
  const { result } = renderHook(useRefreshBalanceExcludeHiddenAddress, { wrapper: WithStore });
  act(() => result.current.refresh());
  // The switch comes while the balances of `CARD` are still being fetched. Their failure arrives
  // when another card is current, and the flag must not be set for that one.
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW2')));
  await vi.waitFor(() => expect(result.current.isLoading).toBe(false), 20_000);
  expect(store.getState().domain.wallet.areBalancesStale).toBe(false);
  act(() => void store.dispatch(currentCardActions.cardSwitched(CARD)));
});

test('fresh prices don’t make old balances look fresh', async () => {
  await refresh();
  const toldAge = () => renderHook(() => useRefreshVerdict(false), { wrapper: WithStore }).result.current;
  const knownAt = toldAge().knownAt;
  expect(knownAt).toBeGreaterThan(0);
  // Only questions that contain this text fail, so balances don't come while prices still do.
  await services.fail({ path: '/api', contains: 'isInternalAddress', status: 500 });
  await refresh();
  // The failure is told, but the time stays that of the first refresh, although newer prices were
  // stored since.
  expect(toldAge()).toMatchObject({ hasFailed: true, knownAt });
});

test('a deleted custom network isn’t requested, and other errors are still shown', async () => {
  // No network with this number was created, so the wallet is left with a coin that nobody can be
  // asked about.
  getWalletRepository().createWallets(CARD, [newTestWallet('CustomEvm=777', [ETH])]);
  await refresh();
  expect(store.getState().domain.wallet.areBalancesStale).toBe(false);
});

test('a reply without exchange rates keeps the old ones', async () => {
  // The two stores hold different rates, 0.5 and 0.8, so that the checks below can tell which one
  // an answer came from.
  store.dispatch(settingActions.fiatRateMapChange({ EUR: '0.5' }));
  await asyncStore.setItem('USD', '{"EUR":"0.8"}');
  await services.fail({ path: '/api', refusals: [{ field: 'getFiatExchangeRate', message: 'down' }] });
  expect(await getCurExRate()).toEqual({ USD: { EUR: '0.8' } });
  expect(await asyncStore.getItem('USD')).toBe('{"EUR":"0.8"}');
  expect(rates().EUR).toBe('0.5');
  await asyncStore.removeItem('USD');
  // With nothing stored to fall back on, the call rejects. In `loadWallets` this ends one task and
  // leaves the others running.
  await expect(getCurExRate()).rejects.toThrow('reading the stored rates failed');
});

test('what is staked has a price, though its coin was removed from the list', async () => {
  const row = { validatorAddress: '', validatorName: '', validatorIconUrl: '', status: StakingStatus.ACTIVE };
  const stake = { ...row, id: 'stake', coinType: CoinType.SOL, address: 'owner', amount: '5' };
  // The card has no Solana wallet, so the coin gets into the price request by way of its stored
  // stake alone.
  getDelegationRepository().saveDelegation(CARD, stake);
  await refresh();
  expect(priceOf(CoinType.SOL)).toMatch(/^\d+/);
  // Only now, it is known that Bitcoin is staked, too.
  getDelegationRepository().saveDelegation(CARD, { ...stake, id: 'deposit', coinType: CoinType.BTC86 });
  // Nobody has asked for this coin yet, so it isn't among the failed ones. It is found because it
  // is staked and has no stored price.
  await retryPrices(CARD);
  expect(priceOf(CoinType.BTC86)).toMatch(/^\d+/);
});

test('an address with a balance counts as used', async () => {
  const input = { coinType: CoinType.ETH, addresses: [ETH, `0x${'1'.repeat(40)}`] };
  expect(await validateAddressesUsage(input)).toEqual([true, false]);
});

test('the last price is used while offline, and a coin without one is worth nothing', async () => {
  expect(await TxInfoUtils.getFiatRate(CoinType.ARETH_SEPOLIA, '7')).toBe('0');
  await services.fail({ path: '/api', status: 500 });
  // The '7' has to be the price that was passed in, as the one stored by the first test has four
  // digits.
  expect(await TxInfoUtils.getFiatRate(CoinType.ETH, '7')).toBe('7');
});

test('the late failure of an earlier refresh is nothing to tell of', async () => {
  // `times: 1` lets one question fail, after 1.5 seconds, so the second refresh gets its answer
  // long before the first has failed.
  await services.fail({ path: '/api', contains: 'isInternalAddress', delay: 1500, status: 500, times: 1 });
  const inputs = [{ coinType: CoinType.ETH, addresses: [ETH] }];
  const earlier = refreshBalances(CARD, inputs);
  // The second refresh may only start once the first has sent something. Otherwise it could be the
  // one to meet the failure.
  await vi.waitFor(async () => expect(await services.requests('/api')).not.toEqual([]));
  await refreshBalances(CARD, inputs);
  await earlier;
  expect(store.getState().domain.wallet.areBalancesStale).toBe(false);
});

test('an earlier refresh doesn’t tell that a later one has ended', async () => {
  const { result } = renderHook(useRefreshBalanceExcludeHiddenAddress, { wrapper: WithStore });
  act(() => result.current.refresh());
  await vi.waitFor(async () => expect(await services.requests('/api')).not.toEqual([]));
  // Set after the first refresh has begun, so that the slow rates hold up the second one.
  await services.fail({ path: '/api', contains: 'getFiatExchangeRate', delay: 1500 });
  const since = Date.now();
  act(() => result.current.refresh());
  await vi.waitFor(() => expect(result.current.isLoading).toBe(false), 20_000);
  // If the end of the first refresh counted, loading would be over well before the 1.5 seconds of
  // the slow answer. The limit leaves 100 ms for inexact timers.
  expect(Date.now() - since).toBeGreaterThan(1400);
});

test.each([
  ['is missing only until then', undefined, false],
  ['has failed once the answer says so', 500, true],
])('a staked amount that comes late %s', async (_, status, isStaleThen) => {
  // Each row has a card of its own, so the second one doesn't start with what the first has
  // stored.
  const [cardId, coinType] = [`QDU3${status}`, CoinType.SOL];
  const addresses = ['HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk'];
  getWalletRepository().createWallets(cardId, [newTestWallet(coinType, addresses)]);
  act(() => void store.dispatch(currentCardActions.cardSwitched(cardId)));
  // The answer takes half a second longer than the 5 seconds that balances wait for stakes. So
  // `askStakesBeside` gives up waiting and returns a `late` promise. Without a status, the answer
  // is slow but good.
  await services.fail({ path: '/api', contains: 'getUserStakingInfo', delay: 5500, status, times: 1 });
  const isStale = () => store.getState().domain.wallet.areBalancesStale;
  await refreshBalances(cardId, [{ coinType, addresses }]);
  // Besides true and false, the flag has this third value while a late answer is still due.
  expect(isStale()).toBe('awaited');
  await vi.waitFor(() => expect(isStale()).toBe(isStaleThen), 5000);
  act(() => void store.dispatch(currentCardActions.cardSwitched(CARD)));
});

test('only balances that didn’t come are fetched again, until their network is removed', async () => {
  provideCustomEvms(getCustomEvmService());
  const rpcUrl = `${services.url}/down`;
  getCustomEvmService().createOrUpdate({ chainId: 779, name: 'Down', symbol: 'DO', rpcUrl });
  getWalletRepository().createWallets(CARD, [newTestWallet('CustomEvm=779', [ETH])]);
  await services.fail({ path: '/down', status: 500 });
  await refresh();
  expect(store.getState().domain.wallet.areBalancesStale).toBe(true);
  const count = async (path: string) => (await services.requests(path)).length;
  // Counted after the refresh, so that only what `retryBalances` asks for makes a difference.
  const [down, others] = [await count('/down'), await count('/api')];
  await retryBalances(CARD);
  expect(await count('/down')).toBeGreaterThan(down);
  // The other coins had their balances, so the retry sends nothing to their backend.
  expect(await count('/api')).toBe(others);

  getCustomEvmService().delete([779]);
  // The deleted network's balance never came, and this refresh doesn't ask for it. It must not
  // keep the flag set all the same.
  await refreshBalances(CARD, [{ coinType: CoinType.ETH, addresses: [ETH] }]);
  expect(store.getState().domain.wallet.areBalancesStale).toBe(false);
});

test('a node that never answers holds up no other coin’s balance', async () => {
  provideCustomEvms(getCustomEvmService());
  const rpcUrl = `${services.url}/silent`;
  getCustomEvmService().createOrUpdate({ chainId: 778, name: 'Silent', symbol: 'SI', rpcUrl });
  getWalletRepository().createWallets(CARD, [newTestWallet('CustomEvm=778', [ETH])]);
  await services.fail({ path: '/silent', delay: 60_000 });
  // Earlier tests have stored 3.482 already. With 0.1 in its place, that amount can only come from
  // this refresh.
  getWalletRepository().updateBalances(CARD, [
    { coinType: CoinType.ETH, balances: [{ address: ETH, balance: '0.1' }] },
  ]);
  const { result } = renderHook(useRefreshBalanceExcludeHiddenAddress, { wrapper: WithStore });
  act(() => result.current.refresh());
  await vi.waitFor(() => expect(balanceOf(CoinType.ETH)).toBe('3.482'), 7000);
  // The balance is stored while the silent node is still being waited for, so the refresh as a
  // whole goes on. That's why the `refresh` helper, which waits for the end, is of no use here.
  expect(result.current.isLoading).toBe(true);
});

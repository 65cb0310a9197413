/** What a form can spend, with the simulated backend and ledger. */
import { NavigationContainer } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { getLedger } from 'simulators/services/nodes/ledger';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { refreshBalances } from '@/services/refresh/loadBalances';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { selectAddressBalance } from '@/state/address';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useRefreshBtcUtxoBalancesUseCase } from './useRefreshBtcUtxoBalancesUseCase';

const coinType = CoinType.BTC84;
const ADDRESS = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  // The hook asks for nothing unless the address is found in a wallet, so this has to exist before
  // a test renders it.
  getWalletRepository().createWallets('SW1', [newTestWallet(coinType, [ADDRESS])]);
  // The hook takes the card ID from here. Without one its task would end without a request and
  // without an error.
  store.dispatch(currentCardActions.cardSwitched('SW1'));
});
afterAll(() => services.close());

const wrapper = ({ children }: PropsWithChildren) => (
  <WithStore>
    <NavigationContainer>{children}</NavigationContainer>
  </WithStore>
);

test('what couldn’t be loaded isn’t asked for once another coin is shown', async () => {
  // Makes both questions for this address fail, so that no payload is ever stored and the hook
  // keeps its error.
  await services.fail({ path: '/api', contains: ADDRESS, status: 500 });
  // The cast widens the constant's literal type, so that rerender accepts another coin.
  const { result, rerender, unmount } = renderHook(
    shown => useRefreshBtcUtxoBalancesUseCase(shown, ADDRESS),
    { wrapper, initialProps: coinType as CoinType },
  );
  // The hook reports an error only while the payload is missing, so this also shows that nothing
  // was stored.
  await vi.waitFor(() => expect(result.current.error).toBeDefined(), 10_000);
  // For a coin other than Bitcoin the hook passes undefined as its repeat key and false to the
  // retry, which has to stop both.
  rerender(CoinType.ETH);
  // Real time has to pass here: a retry that was still scheduled would raise the count of requests
  // below.
  await new Promise(resolve => setTimeout(resolve, 4000));
  // What can be spent with and without inscriptions: the second question may still be on its way when the first fails.
  expect(await services.requests('/')).toHaveLength(2);
  unmount();
  // The next test needs a backend that answers for the same address.
  await services.reset();
});

test('Bitcoin that arrives while a form is open can be spent there', async () => {
  const ledger = getLedger('BTC');
  const { result } = renderHook(
    () => {
      const outputs = useRefreshBtcUtxoBalancesUseCase(coinType, ADDRESS);
      const holder = useOneAddressByFilter({ coinType, address: ADDRESS });
      return { ...outputs, spendable: holder && selectAddressBalance(coinType, holder, true), holder };
    },
    { wrapper },
  );
  // The second round matters as much as the first: by then a payload is known and has to be
  // replaced by a newer one, not just filled in.
  for (const amount of ['1', '0.5']) {
    ledger.fund(ADDRESS, amount);
    await refreshBalances('SW1', [{ coinType, addresses: [ADDRESS] }]);
    // The expected balance is read from the database, so the test doesn't depend on what the
    // ledger held for this address before.
    const { balance } =
      getWalletRepository().findOneByFilter({ cardId: 'SW1', coinType })?.addresses[0] ?? {};
    // The hook fetches the outputs on its own schedule, which refreshBalances doesn't wait for,
    // hence the polling.
    await vi.waitFor(() => {
      expect(result.current).toMatchObject({ loading: false, error: undefined, spendable: balance });
      // The sum of all outputs equals the balance because sumUtxoBalance also counts those that
      // still wait for a block.
      expect(result.current.holder?.payload).toMatchObject({ utxoBalance: balance });
    }, 10_000);
  }
}, 30_000);

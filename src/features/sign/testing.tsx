/** Test helpers: from a request to its result, with mocked keys and a mocked network. */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { vi } from 'vitest';
import { EthereumDisplayAdapter } from '@/chains/ethereum/ethereumDisplayAdapter';
import { EvmRawDataParser } from '@/chains/ethereum/evmRawDataParser';
import { Wallet } from '@/chains/wallet/wallet';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { initEventTracker } from '@/services/tracking/trackers';
import { currentCardActions } from '@/state/currentCard';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { RouteName } from '@/utils/routeName.table';
import { NoKeys, ScriptedApi } from './confirmation/gallery/sampleWallet';

export const api = new ScriptedApi({});
export const keys = new NoKeys(CoinType.ETH);

export async function prepareSigning(): Promise<void> {
  localStorage.setItem('simulated:noFingerprint', 'true');
  await prepareDatabase();
  initEventTracker();
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  const featureKey = FeatureKey.FeaturesTxMEVProtectionBehavior;
  store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value: 'forceDisabled' }));
  store.dispatch(routeActions.routeNavigated({ routeName: RouteName.WALLET }));
  const config = { mainCoinType: CoinType.ETH, symbol: 'ETH', rpcUrl: '', chainId: 1 };
  const wallet = new Wallet(api, keys, new EthereumDisplayAdapter(config), new EvmRawDataParser());
  wallet.cardId = 'QDU1';
  vi.spyOn(WalletFactory, 'createWallet').mockReturnValue(wallet);
}

const inApp = (element: ReactNode) => (
  <Provider store={store}>
    <NavigationContainer>{element}</NavigationContainer>
  </Provider>
);

export function renderInApp(element: ReactNode) {
  const { rerender, unmount } = renderOnPhone(inApp(element));
  return { rerender: (next: ReactNode) => rerender(inApp(next)), unmount };
}

/** The sheet before may still fade out, with the same button. */
const findShown = (testId: string): Promise<HTMLElement> =>
  waitFor(() => {
    const shown = screen.getAllByTestId(testId).find(button => button.closest('[aria-modal=true]'));
    if (!shown) throw new Error(`${testId} isn’t shown.`);
    return shown;
  });

export const confirmButton = () => findShown('cmm_btn_confirm_transaction');
export const isConfirmDisabled = async () => (await confirmButton()).getAttribute('aria-disabled') === 'true';

export async function confirm(): Promise<void> {
  await waitFor(async () => {
    if (await isConfirmDisabled()) throw new Error('The request can’t be confirmed yet.');
  });
  fireEvent.click(await confirmButton());
}

/** The user's own payments are cancelled, those of strangers rejected. */
export const reject = async () => fireEvent.click(await screen.findByText(/^(Cancel|Reject)$/));
export const closeResult = async () => fireEvent.click(await findShown('tx_send_done_btn'));

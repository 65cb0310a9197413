/*
 * Checks which services are offered for a wallet mode, card flow and time, and then walks through
 * the introduction sheet. The first test calls the menu functions directly under a fake clock. The
 * second renders the provider with a single button and follows one item through several presses.
 * Its steps build on each other, because the stored flag, the mock's call count and isUsable carry
 * over from one press to the next.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { getEvmItem, getFixedRecommendItems, getFixedWeb3Items } from './explorerMenu';
import { RecommendServiceDesModalProvider } from './recommendService/RecommendServiceDesModalProvider';
import { useShowRecommendServiceDesModal } from './recommendService/recommendServiceContext';

// The second test waits in real time, so the fake clock of the first must not outlast it.
afterEach(() => void vi.useRealTimers());

const { Software, Hardware } = WalletMode;
const { QDMFlow, QDUFlow, SWFlow } = QDFlowType;
/**
 * These instants are one second apart, so the rows pin the exact moment at which the offer
 * changes.
 */
const [BEFORE, AFTER] = ['2026-06-14T15:59:59Z', '2026-06-14T16:00:00Z'];

// Each row compares the keys joined in order, so a changed order fails just like a missing
// service.
test.each([
  [Software, SWFlow, BEFORE, 'bridge_xyz perp_contract evm_cross_bridge', 'wallet_connect'],
  [Software, SWFlow, AFTER, 'perp_contract evm_cross_bridge', 'wallet_connect'],
  [Hardware, QDUFlow, BEFORE, 'bridge_xyz perp_contract evm_cross_bridge', 'wallet_connect metamask rabby'],
  // The last service is only shown to existing customers.
  [Hardware, QDMFlow, AFTER, 'evm_cross_bridge bridge_xyz', 'wallet_connect metamask rabby'],
])('a %s wallet (%s) at %s is offered %s, and %s', (mode, flow, time, services, connections) => {
  vi.useFakeTimers({ now: Date.parse(time) });
  const keysOf = (items: { key: string }[]) => items.map(({ key }) => key).join(' ');
  expect(keysOf(getFixedRecommendItems(mode, undefined, flow))).toBe(services);
  expect(keysOf(getFixedWeb3Items(mode))).toBe(connections);
});

/**
 * The mock replaces the item's navigation handler, so that its calls can be counted.
 */
const item = { ...getEvmItem(), onItemClicked: vi.fn() };
/**
 * The button's check reads this variable when it runs, so changing it later affects the same
 * rendered button.
 */
let isUsable = false;

function Services() {
  const show = useShowRecommendServiceDesModal();
  return <button type="button" aria-label="Swap" onClick={() => show(item, () => isUsable)} />;
}

test('a service’s introduction is shown until it is turned off, and the service opens only where it is available', async () => {
  renderOnPhone(
    <Provider store={store}>
      <RecommendServiceDesModalProvider>
        <Services />
      </RecommendServiceDesModalProvider>
    </Provider>,
  );
  const press = () => fireEvent.click(screen.getByLabelText('Swap'));
  const proceed = async () => fireEvent.click(await screen.findByTestId('explorer_go'));
  const isGone = () => waitFor(() => expect(screen.queryByTestId('explorer_go')).toBeNull());

  press();
  await proceed();
  await isGone();
  // The service would open 500 ms after the sheet is dismissed. Waiting 600 ms shows that the
  // check refused it, not that the timer was still pending.
  await new Promise(resolve => setTimeout(resolve, 600));
  expect(item.onItemClicked).not.toHaveBeenCalled();

  // The checkbox has no effect if the sheet is closed without continuing.
  press();
  fireEvent.click(await screen.findByRole('checkbox'));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await isGone();

  // From here the check passes. The checkbox must start unticked although it was ticked before the
  // sheet was closed.
  isUsable = true;
  press();
  const checkbox = await screen.findByRole('checkbox');
  expect(checkbox.ariaChecked).toBe('false');
  fireEvent.click(checkbox);
  await proceed();
  await waitFor(() => expect(item.onItemClicked).toHaveBeenCalledOnce());
  await isGone();
  // The flag was stored by the previous round, so this press opens the service without the sheet,
  // and the count rises from one to two.
  press();
  await waitFor(() => expect(item.onItemClicked).toHaveBeenCalledTimes(2));
  expect(screen.queryByTestId('explorer_go')).toBeNull();
});

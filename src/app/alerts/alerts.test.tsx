/*
 * Mounts the alert containers on the app's real store, drives them by dispatching actions, and
 * checks what shows up in dialogs, toasts and the state. The store and the database, which is
 * prepared once, are shared by the tests, so state that one test leaves behind is still there for
 * the next. Dispatches run inside act, so that React has rendered before the next line looks at
 * the screen. Where an animation or a delay is involved, the tests wait for the result instead.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { CommonActionTypes } from '@/state/common';
import { featureVersionActions } from '@/state/featureVersion';
import { flowActions, selectCustomEvmInput } from '@/state/flow';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ToastContext } from '@/ui/toast/useShowToast';
import { AssetChartHintOverlayContainer } from './AssetChartHintOverlayContainer';
import { CommonMessageAlert } from './CommonMessageAlert';
import { AllowAddCustomModalContainer } from './customNetwork/AllowAddCustomModalContainer';
import { FlagAlerts } from './FlagAlerts';

const { dispatch } = store;
/**
 * The Provider gets the same store that the tests dispatch to, so their actions reach the mounted
 * alerts.
 */
const show = (alerts: React.ReactNode) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>{alerts}</NavigationContainer>
    </Provider>,
  );
/**
 * getByRole throws unless exactly one button has this name, so each press also checks that the
 * button is there.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Waits, because a dialog may stay on the screen while it closes. queryByRole gives null for a
 * missing dialog, where getByRole would throw.
 */
const isGone = () => waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());

beforeAll(prepareDatabase);

// Each row holds the action that sets the flag, a fragment of the English message, and the label
// of the button that only closes the alert.
test.each([
  [flowActions.bluetoothPoweredOffAlertShown, 'Bluetooth is off', 'Got it'],
  [flowActions.hotWalletNotSupportedModalShown, 'with a card only', 'Got it'],
  [flowActions.signTxCoinDataIncompleteAlertShown, 'data is reloaded', 'Cancel'],
  [flowActions.iosBluetoothUnauthorizedAlertShown, 'allow Bluetooth', 'Cancel'],
])('a flag raises its alert until it is closed', async (raise, text, button) => {
  show(<FlagAlerts />);
  act(() => void dispatch(raise()));
  expect(screen.getByRole('alertdialog').textContent).toContain(text);
  press(button);
  await isGone();
});

test('the alert about Bluetooth’s permission stays after a visit to the settings', () => {
  show(<FlagAlerts />);
  act(() => void dispatch(flowActions.iosBluetoothUnauthorizedAlertShown()));
  press('Open settings');
  // The remedy of this alert has keepsAlert, so running it doesn't clear the flag.
  expect(screen.getByRole('alertdialog')).toBeTruthy();
  // Clears the flag in the shared store. Otherwise the alert would be up again wherever FlagAlerts
  // is mounted next.
  press('Cancel');
});

test('a message has closed before its callback raises the next one', async () => {
  // The second message has plain text keys, while the first has a subtitle with parameters: its
  // code 7 ends up as "(7)" in the text.
  const next = { logo: '', title: 'oops', subtitle: 'check_connection', okButtonText: 'understood' };
  const payload = {
    ...next,
    subtitle: { content: 'pls_retry', parameters: { code: 7 } },
    // Raises the next message from within the press on OK. If the first message closed after this
    // call, it would take the new one away with it.
    onOkPressedCallback: () => void dispatch({ type: CommonActionTypes.SHOW_MODAL, payload: next }),
  };
  show(<CommonMessageAlert />);
  act(() => void dispatch({ type: CommonActionTypes.SHOW_MODAL, payload }));
  expect(screen.getByText('That didn’t work. Try again. (7)')).toBeTruthy();
  press('Got it');
  expect(await screen.findByText(/You’re offline/)).toBeTruthy();
  // Not by its button, which ignores a second press so soon.
  fireEvent.keyDown(document, { key: 'Escape' });
  // Read without waiting: the state has to change with the key press, not at the end of an
  // animation.
  expect(store.getState().common.isShowModal).toBe(false);
});

test('a page can’t add a network with the chain ID of an official one', async () => {
  const toast = vi.fn();
  show(
    <ToastContext value={toast}>
      <AllowAddCustomModalContainer />
    </ToastContext>,
  );
  // 0x1 is chain 1, Ethereum's main network, so the request must be refused although its fields
  // are filled in.
  const request = { networkName: 'Ethereum', chainId: '0x1', rpcUrl: 'https://node.example', symbol: 'ETH' };
  act(() => void dispatch(flowActions.customNetworkInputChanged(request)));
  press('Allow');
  // The user has gone to another page, whose request stays open.
  const next = { ...request, networkName: 'Home', chainId: '0x138a' };
  // The press above isn't awaited, so this request is in the store before the first one settles.
  // Settling must then leave it alone, as the last line checks.
  act(() => void dispatch(flowActions.customNetworkInputChanged(next)));
  await waitFor(() => expect(toast).toHaveBeenCalledWith(expect.stringContaining('Not added')));
  expect(getCustomEvmService().getCustomEvms()).toEqual([]);
  expect(selectCustomEvmInput(store.getState())).toEqual(next);
});

test('the hint about the chart appears a moment after its label, and goes with it', async () => {
  show(<AssetChartHintOverlayContainer />);
  // Changed later on: measure reads it at each call, so the running interval reports the new
  // position by itself.
  let pageY = 130;
  const measure = () =>
    act(
      () =>
        void dispatch(
          flowActions.assetChartHintTargetLayoutChanged({ pageX: 150, pageY, width: 20, height: 20 }),
        ),
    );
  act(() => void dispatch(featureVersionActions.featureHintsReset()));
  measure();
  expect(screen.queryByRole('dialog')).toBeNull();
  // The label keeps reporting its place every 200 ms, as it may on a real screen. Repeated equal
  // reports must not keep the hint from appearing.
  const measuring = setInterval(measure, 200);
  expect(await screen.findByText(/Tap the time label/)).toBeTruthy();
  // Scrolled below the home’s header, which is 48 high.
  pageY = 47;
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // Long enough for about three more reports from the hidden position, none of which may bring the
  // hint back.
  await new Promise(resolve => setTimeout(resolve, 700));
  expect(screen.queryByRole('dialog')).toBeNull();
  // Nobody has closed it, so it comes back, and again not at once.
  pageY = 130;
  measure();
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(await screen.findByText(/Tap the time label/)).toBeTruthy();
  clearInterval(measuring);
});

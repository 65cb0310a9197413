/** A transfer from the confirmation to the chain, with a simulated card and everything that can fail. */
import { NavigationContainer } from '@react-navigation/native';
import { act, configure, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { BleSessions } from 'card/connection/bleSessions';
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { getCardService } from 'card/registry';
import { becomeKnownApp, putWillingCard } from 'card/testing';
import { Transaction } from 'ethers';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { pairedRegisters } from 'simulators/card/prepared';
import { beforeAll, expect, test, vi } from 'vitest';
import { EthereumApiAdapter } from '@/chains/ethereum/ethereumApiAdapter';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { WalletFactory } from '@/chains/walletFactory';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { initEventTracker } from '@/services/tracking/trackers';
import { currentCardActions, selectCurrentCardId } from '@/state/currentCard';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { RouteName } from '@/utils/routeName.table';
import { TransactionInfoContextProvider } from './confirmation/changes/transactionInfo';
import { MEVButtonUiStatus } from './confirmation/mev/useMevProtectionUseCase';
import { SignContainer } from './SignContainer';
import { ServiceType } from './txTrackingData';

// This limit counts real time. It stays above the 20 real seconds that a single findBy or waitFor
// may take, so that a missing text is reported as such and not as a bare timeout.
vi.setConfig({ testTimeout: 30_000 });

/**
 * The paying wallet belongs to this card: the database gets a wallet for it, and openRequest
 * builds its wallet from it, whichever card is open in the store.
 */
const CARD = 'QDU0000001';
const OWNER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const PAYEE = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

const request: EvmRawData = {
  coinType: CoinType.ETH,
  dataType: EthDataType.Transfer,
  fromAddress: OWNER,
  toAddress: PAYEE,
  amount: '0.5',
  index: 0,
};

/**
 * The numbers agree with each other: 21000 gas at 30 gwei is 0.00063 ETH. A typed fee of 0.00126
 * is twice that, so with the same gas limit it has to give the 60 gwei that the first test
 * expects.
 */
const fee = {
  amount: '0.00063',
  symbol: 'ETH',
  gasLimit: '21000',
  nonce: '0x7',
  maxFeePerGas: '30000000000',
  maxPriorityFeePerGas: '1000000000',
};

/** Time runs this much faster, because cards, Bluetooth and sheets are slow. */
const HASTE = 50;

/**
 * Speeds up the clock and the timers by the same factor, so that code comparing Date.now with a
 * timeout sees the two agree. A wait of 500 ms takes 10 real ms, and Date.now moves on by about
 * 500 meanwhile.
 */
function hurry(): void {
  // The originals are taken before they are replaced. Looked up inside the replacements, they
  // would be the replacements themselves and recurse without end.
  const { setTimeout: wait } = globalThis;
  const { now } = Date;
  const start = now();
  vi.spyOn(Date, 'now').mockImplementation(() => start + (now() - start) * HASTE);
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...given: []) => wait(run, ms / HASTE, ...given));
  // The limit passes through the faster setTimeout as well: 20,000 × 50 = 1,000,000 ms, divided by
  // 50 again, leaves 20 real seconds.
  configure({ asyncUtilTimeout: 20_000 * HASTE });
}

// Database, card and wallet are prepared once and shared by the tests below, so a test that
// changes the open card or a spied method has to put it back.
beforeAll(async () => {
  localStorage.setItem('simulated:noFingerprint', 'true');
  await prepareDatabase();
  await becomeKnownApp();
  initEventTracker();
  getCardRepository().create(CARD);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  store.dispatch(routeActions.routeNavigated({ routeName: RouteName.WALLET }));
  const addresses = [AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, OWNER, '2')];
  getWalletRepository().createWallets(CARD, [
    {
      coinType: CoinType.ETH,
      coinName: 'Ethereum',
      symbol: 'ETH',
      decimals: 18,
      enabled: true,
      extendedKey: '',
      explorerUrl: '',
      addresses,
    },
  ]);
  vi.spyOn(EthereumApiAdapter.prototype, 'estimateTxFee').mockResolvedValue(fee);
  // Comes last, so that the preparation above still runs with ordinary timers.
  hurry();
});

/**
 * Renders a new request inside the providers it needs. The callbacks are new mocks on each call,
 * so a signature counted by one test can't come from the request of another.
 */
function openRequest() {
  const outcome = { onDataSigned: vi.fn(), onDataSigningError: vi.fn(), onDataSigningCancel: vi.fn() };
  const { unmount } = renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <OverlayHost>
          <TransactionInfoContextProvider>
            <SignContainer
              coinType={CoinType.ETH}
              wallet={WalletFactory.createWallet(CoinType.ETH, CARD)}
              defaultRawData={request}
              trackingData={{ serviceType: ServiceType.Send }}
              mevBtnUiStatus={MEVButtonUiStatus.Hidden}
              {...outcome}
            />
          </TransactionInfoContextProvider>
        </OverlayHost>
      </NavigationContainer>
    </Provider>,
  );
  return { ...outcome, unmount };
}

async function confirm() {
  const button = await screen.findByTestId('cmm_btn_confirm_transaction');
  // The click is sent once and not repeated, so it has to wait until the button no longer says
  // that it is disabled.
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(button);
}

/** Reads the error message, if there is one. */
const readAlert = () => {
  // If the card wasn't reached, the same request can be tried again.
  const canGoOn = screen.queryAllByText('Try again').length > 0;
  // An alert that offers another try is closed with "Cancel", others with "Got it". The last match
  // is taken, because a sheet below may have a button with the same text.
  const alert = screen.queryAllByText(canGoOn ? 'Cancel' : 'Got it').at(-1);
  // The result steers waitFor: false makes it look again, and true ends the polling right after
  // the one click.
  if (alert) fireEvent.click(alert);
  return !!alert;
};

/**
 * Waits for the signature and parses it. For a signed transaction, ethers recovers the sender from
 * the signature, so comparing it with OWNER shows which key has signed.
 */
async function signed({ onDataSigned }: ReturnType<typeof openRequest>): Promise<Transaction> {
  await waitFor(() => expect(onDataSigned).toHaveBeenCalledOnce());
  return Transaction.from(onDataSigned.mock.calls[0]?.[0]);
}

/** Waits until the card and the phone have finished everything. */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50 * HASTE)));

// Each run breaks the connection after another command. The request stays open through the error,
// so the second confirmation must still have the edited fee and not the estimated one.
test.each(['GET_CARD_INFO', 'AUTH_EXT_KEY', 'EXECUTE_SCRIPT', 'GET_TX_KEY'])(
  'a connection lost after %s shows an error, and "Confirm" signs the same transfer with the typed fee',
  async lostAfter => {
    const card = putWillingCard();
    card.interfere = name => (name === lostAfter ? 'lost after' : undefined);
    const opened = openRequest();
    fireEvent.click(await screen.findByText('Edit'));
    fireEvent.change(await screen.findByLabelText('Fee'), { target: { value: '0.00126' } });
    // getByTestId throws until the button exists, and waitFor then repeats the callback, so the
    // click happens once, as soon as it can.
    await waitFor(() => fireEvent.click(screen.getByTestId('apply_fee')));
    await confirm();
    await waitFor(() => expect(readAlert()).toBe(true));
    expect(opened.onDataSigned).not.toHaveBeenCalled();

    card.interfere = undefined;
    // Gives the failed attempt 50 real ms to finish, which is 2500 ms on the fast clock, before
    // the next one uses the card.
    await settle();
    await confirm();
    expect(await signed(opened)).toMatchObject({
      from: OWNER,
      to: PAYEE,
      nonce: 7,
      maxFeePerGas: 60_000_000_000n,
    });
    expect(opened.onDataSigningError).not.toHaveBeenCalled();
    opened.unmount();
  },
);

// The wallet passed to the request decides which card signs, and signing must not switch the open
// card as a side effect.
test.each(['SW1', 'QDR0000001', 'QDM0000001', 'QDU0000002'])(
  'while %s is open, the card of the paying wallet signs, and what was open stays open',
  async opened => {
    putWillingCard();
    // A second card is around, and in the last run it is also the open one. Connecting to it would
    // not give a signature from OWNER.
    cardsAround.add('Uvo', { cardId: 'QDU0000002', main: pairedRegisters });
    act(() => void store.dispatch(currentCardActions.cardSwitched(opened)));
    // This name hides the constant at the top, which openRequest still uses.
    const request = openRequest();
    await confirm();
    await screen.findByText(CARD);
    expect(await signed(request)).toMatchObject({ from: OWNER, to: PAYEE });
    await settle();
    expect(selectCurrentCardId(store.getState())).toBe(opened);
    // The store outlives the test, so the paying card is opened again for the next one.
    act(() => void store.dispatch(currentCardActions.cardSwitched(CARD)));
  },
);

test('a network that is down before signing shows an error, and "Confirm" tries again', async () => {
  putWillingCard();
  const ask = vi.spyOn(EthereumApiAdapter.prototype, 'enrichSignRequestBeforeSigning');
  // Fails the first call alone. Later calls reach the real method, because the spy has no other
  // implementation.
  ask.mockRejectedValueOnce(new Error('socket hang up'));
  const opened = openRequest();
  await confirm();
  await screen.findByText(/^The network didn’t answer/);
  await waitFor(() => expect(readAlert()).toBe(true));
  await confirm();
  expect(await signed(opened)).toMatchObject({ from: OWNER, to: PAYEE });
  expect(opened.onDataSigningError).not.toHaveBeenCalled();
  ask.mockRestore();
});

test('refusing on the card returns to the confirmation, which can be repeated', async () => {
  const card = putWillingCard();
  card.screen.autoConfirm = false;
  // Subscribing returns the function that ends the subscription. Calling refuse therefore stops
  // the refusing.
  const refuse = card.screen.subscribe(() => {
    if (card.screen.display.kind === 'question') card.screen.refuse();
  });
  const opened = openRequest();
  await confirm();
  await screen.findByText('Refused on the card');
  await waitFor(() => expect(readAlert()).toBe(true));
  expect(opened.onDataSigningError).not.toHaveBeenCalled();

  // Without this, the listener would refuse the second question too.
  refuse();
  card.screen.autoConfirm = true;
  await confirm();
  expect(await signed(opened)).toMatchObject({ from: OWNER, to: PAYEE });
});

test('a warning that comes while the card is asked is shown there', async () => {
  const card = putWillingCard();
  card.screen.autoConfirm = false;
  let warn = () => {};
  // The promise stays open until warn is called. Its executor runs at once, so warn already holds
  // the resolving function when the request opens.
  const simulate = vi.spyOn(EthereumApiAdapter.prototype, 'simulateTx').mockReturnValue(
    new Promise(resolve => {
      warn = () =>
        resolve({ assetChanges: [], assetChangesMap: {}, riskInfo: { hasMaliciousAddress: true } });
    }),
  );
  const opened = openRequest();
  await confirm();
  await screen.findByText('Check it against the card', { exact: false });
  warn();
  // Searches the topmost dialog alone, as the confirmation below it may show the same warning.
  const sheet = within(screen.getAllByRole('dialog').at(-1) as HTMLElement);
  await sheet.findByText('This address is known for theft', { exact: false });
  simulate.mockRestore();
  opened.unmount();
});

test('cancelling at any step and confirming again gives one signature, from the last try', async () => {
  const opened = openRequest();
  const card = putWillingCard();
  let cancelledAt: string | undefined;
  // Round 1 cancels at the first command, round 2 at the second, and so on. If a run sends three
  // commands, round 4 finds nothing to cancel, so cancelledAt stays undefined, the transfer is
  // signed and the loop ends.
  for (let step = 1; step === 1 || cancelledAt; step++) {
    let heard = 0;
    cancelledAt = undefined;
    card.interfere = name => {
      heard += 1;
      if (heard !== step) return undefined;
      cancelledAt = `${name}, command ${step}`;
      // Sheets that are covered are inert, and their buttons don't count. Of the rest, the last
      // one belongs to the sheet on top.
      const buttons = screen.getAllByText('Cancel').filter(button => !button.closest('[inert]'));
      fireEvent.click(buttons.at(-1) as HTMLElement);
      return undefined;
    };
    await confirm();
    await waitFor(() => expect(cancelledAt ?? opened.onDataSigned.mock.calls[0]).toBeDefined());
    await settle();
    // The mock isn't reset between rounds, so a late signature from a cancelled round would be
    // counted here. The second argument names the command in the failure message.
    expect(opened.onDataSigned, cancelledAt).toHaveBeenCalledTimes(cancelledAt ? 0 : 1);
  }
  expect(opened.onDataSigningError).not.toHaveBeenCalled();
});

test('a request leaves the card to the screen that is using it, and signs after that', async () => {
  putWillingCard();
  // Stands for another screen with its own sessions, which competes with the request for the same
  // card.
  const other = new BleSessions({
    connect: request => connectAndVerify(request, () => {}),
    disconnect: disconnectCard,
    present: () => undefined,
  });
  let goOn = () => {};
  const reading = other.execute(async () => {
    await new Promise<void>(resolve => {
      goOn = resolve;
    });
    return getCardService().getPairingPassword();
  });
  // The other session must have begun before the request. Until then goOn is still the empty
  // function, and calling it would leave the reading waiting forever.
  await settle();
  const rejected = openRequest();
  await confirm();
  await screen.findByText('One moment');
  // A request that is closed while it waits must give up its place, or the next one would never
  // get its turn.
  rejected.unmount();

  const opened = openRequest();
  await confirm();
  await screen.findByText('One moment');
  // Ends the first session. The reading must still succeed, which shows that the waiting requests
  // didn't disturb its connection.
  goOn();
  expect(await reading).toBe('12345678');
  expect(await signed(opened)).toMatchObject({ from: OWNER, to: PAYEE });
});

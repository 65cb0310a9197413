/** The callbacks of a request for a transaction, whatever happens in between. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { SolanaBlockhashExpiredError } from '@/chains/wallet/errors';
import type { RawData } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { txDeeds } from '@/services/history/txDeeds';
import { signedPayments } from '@/services/payments/signedPayments';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { ToastContext } from '@/ui/toast/useShowToast';
import { SAMPLE_REQUESTS } from './confirmation/gallery/requests';
import { SendTransactionContainer } from './SendTransactionContainer';
import { api, closeResult, confirm, keys, prepareSigning, renderInApp } from './testing';
import { ServiceType } from './txTrackingData';

beforeAll(prepareSigning);

/**
 * Signing, sending and looking up a payment are the steps whose replies the tests script. The
 * spies last for the whole file, so each test sets the replies it needs.
 */
const sign = vi.spyOn(keys, 'signData');
const send = vi.spyOn(api, 'sendTransaction');
const find = vi.spyOn(api, 'findPayment');

afterEach(() => {
  // All payments in these tests have the same hash.
  signedPayments.eraseAll();
  // Drops recorded calls and replies that weren't used up, which would otherwise reach the next
  // test. `api.findListed` isn't among them: tests that set it clear it themselves.
  for (const step of [sign, send, find]) step.mockReset();
});

/**
 * Makes new mocks for each test, so that calls can be counted exactly. The default request is a
 * shallow copy of the sample.
 */
const newCaller = (
  rawData: RawData = { ...SAMPLE_REQUESTS.Ether.rawData },
  serviceType: ServiceType = ServiceType.WalletConnect,
) => ({
  defaultRawData: rawData,
  defaultTrackingData: { serviceType },
  onTxSent: vi.fn(),
  onTxFailed: vi.fn(),
  onTxSentError: vi.fn(),
  onDataSigningError: vi.fn(),
  onFlowEnd: vi.fn(),
});

/**
 * The delay of 0 keeps the result from waiting for the chain and the backend.
 */
const ask = (caller: ReturnType<typeof newCaller>) =>
  renderInApp(<SendTransactionContainer coinType={CoinType.ETH} sentTxDelayInMils={0} {...caller} />);

test('a broadcast payment counts as sent, also when its reply is lost or it can’t be saved', async () => {
  const caller = newCaller();
  sign.mockResolvedValue('0xsigned');
  send.mockRejectedValue(new Error('connection lost'));
  // The reply to sending is lost, so the hash has to come from the signed data. `findPayment` is
  // then asked about that hash.
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xhash', sequence: 1 });
  find.mockResolvedValue('sent');
  // Fails once, as if the requester couldn't save the payment. The single call expected below
  // shows that it isn't repeated, and the flow still ends as completed.
  caller.onTxSent.mockImplementationOnce(() => {
    throw new Error('disk full');
  });
  ask(caller);
  await confirm();
  await closeResult();
  expect(find).toHaveBeenCalledWith(expect.objectContaining({ txId: '0xhash' }));
  expect(caller.onTxSent.mock.calls).toEqual([['0xhash']]);
  expect(caller.onTxSentError).not.toHaveBeenCalled();
  expect(caller.onFlowEnd.mock.calls).toEqual([[true, { signedData: '0xsigned', txId: '0xhash' }]]);
});

test('what was signed is sent, also if the phone can’t read what it has', async () => {
  const caller = newCaller();
  const read = vi.spyOn(getWalletRepository(), 'queryWalletsByFilter');
  sign.mockImplementation(async () => {
    // Set up only during signing, so that reads before it succeed and the first one afterwards
    // throws. The signature must still go out.
    read.mockImplementationOnce(() => {
      throw new Error('the database is locked');
    });
    return '0xsigned';
  });
  send.mockResolvedValue('0xhash');
  ask(caller);
  await confirm();
  await closeResult();
  expect(caller.onFlowEnd.mock.calls).toEqual([[true, { signedData: '0xsigned', txId: '0xhash' }]]);
  // The reset after each test doesn't cover this spy.
  read.mockRestore();
});

test('a payment’s page stays when a wallet is opened that can’t have its coin', async () => {
  sign.mockResolvedValue('0xsigned');
  send.mockResolvedValue('0xhash');
  ask(newCaller());
  await confirm();
  await screen.findByText('Sent');
  const create = vi.mocked(WalletFactory.createWallet);
  // Taken while the factory still works, to give it back at the end.
  const wallet = create(CoinType.ETH, 'QDU1');
  // From here on, creating any wallet throws. The page survives because it keeps the wallet that
  // it created when it was first rendered.
  create.mockImplementation(() => {
    throw new Error('Not support coinType');
  });
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW1')));
  expect(screen.getByText('Sent')).toBeTruthy();
  // The factory has to work again before the card changes, because the page is still mounted.
  create.mockReturnValue(wallet);
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
});

test('the history knows what a transaction is for, also if the application ends before its answer', async () => {
  sign.mockResolvedValue('0xsigned');
  // Never settles, as if the application ended while sending. The deed must therefore be recorded
  // under the hash from the signed data, before any reply.
  send.mockReturnValue(new Promise(() => {}));
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xhash', sequence: 1 });
  ask(newCaller(SAMPLE_REQUESTS.Approval.rawData));
  // An approval has to be agreed to with this checkbox before it can be confirmed.
  fireEvent.click(await screen.findByRole('checkbox'));
  await confirm();
  await waitFor(() => expect(txDeeds.find('0xhash')?.deed).toBe('allow'));
});

// Each row has the message of the failed signing and the name of the error that the requester
// should receive for it.
test.each([
  ['returnCode: 6985', 'SignTxLostPairingError'],
  ['code: 60ff', 'SignTxCoinDataIncompleteError'],
])('the requester gets an error when the card can’t sign (%s)', async (message, name) => {
  const caller = newCaller();
  sign.mockRejectedValue(new Error(message));
  // The page closes all the same.
  caller.onDataSigningError.mockImplementation(() => {
    throw new Error('the disk is full');
  });
  ask(caller);
  await confirm();
  // The block is repeated until it passes, so an alert is closed whenever it turns up, and none is
  // required.
  await waitFor(() => {
    const [alert] = screen.queryAllByText('Got it');
    if (alert) fireEvent.click(alert);
    expect(caller.onDataSigningError.mock.calls[0]?.[0].name).toBe(name);
  });
  // Exactly one call with one argument: an unsuccessful flow has no result, and the callback that
  // throws doesn't prevent its end.
  expect(caller.onFlowEnd.mock.calls).toEqual([[false]]);
});

test('an expired transaction has to be signed again, with the allowance that the user has set', async () => {
  const caller = newCaller(SAMPLE_REQUESTS.Approval.rawData);
  sign.mockResolvedValueOnce('0xlate').mockResolvedValue('0xsigned');
  // The first broadcast is refused as expired, the second succeeds. In between, the page goes back
  // from the payment to the confirmation with a renewed request.
  send.mockRejectedValueOnce(new SolanaBlockhashExpiredError('too old')).mockResolvedValue('0xhash');
  ask(caller);
  await screen.findByText('Unlimited');
  fireEvent.click(screen.getAllByText('Edit')[0] as HTMLElement);
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '25' } });
  fireEvent.click(screen.getByTestId('apply_allowance'));
  await waitFor(() => expect(screen.queryByText('Unlimited')).toBeNull());
  // Needed twice, because the renewed request has to be agreed to again.
  const agree = async () => {
    fireEvent.click(await screen.findByRole('checkbox'));
    await confirm();
  };
  await agree();
  fireEvent.click(await screen.findByText('Sign again'));
  // The second confirmation shows the edited allowance, not the unlimited one of the original
  // request.
  await screen.findByText(/^25/);
  await agree();
  await closeResult();
  const signed = sign.mock.calls.map((call: unknown[]) => (call[0] as { rawData: RawData }).rawData.data);
  // 25 USDC with 6 decimals is 25,000,000 units, which is 17d7840 in hexadecimal, the end of the
  // call's data.
  expect(signed[0]).toMatch(/17d7840$/);
  expect(signed[1]).toBe(signed[0]);
  // The second argument is the signed data: the expired signature isn't sent again.
  expect(send.mock.calls.map((call: unknown[]) => call[1])).toEqual(['0xlate', '0xsigned']);
  expect(caller.onTxSent.mock.calls).toEqual([['0xhash']]);
});

// The last column is how many buttons for saving a contact the result should have. The same Ether
// request has one as a plain payment, but none as an exchange order.
test.each([
  ['Ether', ServiceType.Send, 1],
  ['Ether', ServiceType.CryptoExchange, 0],
  ['Swap', ServiceType.WalletConnect, 0],
] as const)(
  'a recipient can be saved as a contact, but not a contract or an order’s address (%s, %s)',
  async (name, serviceType, count) => {
    sign.mockResolvedValue('0xsigned');
    send.mockResolvedValue('0xhash');
    ask(newCaller(SAMPLE_REQUESTS[name].rawData, serviceType));
    await confirm();
    await screen.findByText(/^(Sent|Paid|Transaction sent)$/);
    expect(screen.queryAllByText('Save contact')).toHaveLength(count);
  },
);

test('a transaction that failed on the chain is shown as failed', async () => {
  sign.mockResolvedValue('0xsigned');
  send.mockResolvedValue('0xhash');
  // Assigned directly instead of spied on, so the last line of the test has to remove it.
  api.findListed = async () => 'failed';
  const caller = newCaller();
  // A pending stake that was recorded when the transaction was sent.
  const row = {
    coinType: CoinType.ETH,
    address: '0xAb',
    validatorAddress: '',
    validatorIconUrl: '',
    amount: '1',
  };
  const status = StakingStatus.LOCAL_PENDING;
  // Saves the stake under the transaction's hash, as a requester might. The empty list expected
  // below shows that the failure removes this record again.
  caller.onTxSent.mockImplementation(id =>
    getDelegationRepository().saveDelegation('QDU1', { ...row, id, validatorName: '', status }),
  );
  ask(caller);
  await confirm();
  await screen.findByText(/You only paid its fee/);
  expect(caller.onTxFailed).toHaveBeenCalledOnce();
  expect(getDelegationRepository().queryDelegationsByFilter({ cardId: 'QDU1' })).toEqual([]);
  fireEvent.click(screen.getByText('Got it'));
  // Both callbacks are called for such a transaction: it was sent first, and failed later. The
  // flow then ends as not completed, although there is a signature and a hash.
  expect(caller.onTxSent.mock.calls).toEqual([['0xhash']]);
  expect(caller.onFlowEnd.mock.calls).toEqual([[false]]);
  api.findListed = undefined;
});

test.each([
  ['Ether', '0.25 ETH'],
  ['Approval', 'Unlimited USDC'],
] as const)('whoever has closed the page is told which one has failed (%s)', async (name, which) => {
  sign.mockResolvedValue('0xsigned');
  send.mockResolvedValue('0xhash');
  // Holds the resolver of the pending lookup, so that the test decides when the chain answers.
  let answer: (is: 'failed') => void = () => {};
  api.findListed = () => new Promise(resolve => (answer = resolve));
  const showToast = vi.fn();
  const { rerender } = renderInApp(
    <ToastContext value={showToast}>
      <SendTransactionContainer
        coinType={CoinType.ETH}
        sentTxDelayInMils={0}
        {...newCaller(SAMPLE_REQUESTS[name].rawData)}
      />
    </ToastContext>,
  );
  if (name === 'Approval') fireEvent.click(await screen.findByRole('checkbox'));
  await confirm();
  await screen.findByText(/^(Sent|Approved)$/);
  // Removes the page before the answer arrives. The news can then only be told by the toast, whose
  // provider was given a mock.
  rerender(null);
  answer('failed');
  await waitFor(() => expect(showToast).toHaveBeenCalledOnce());
  // The amount stands on a line of its own before the message, for example “0.25 ETH”, so that the
  // user knows which payment is meant.
  expect(showToast.mock.calls[0]?.[0]).toMatch(
    `${which}\nThe network processed your transaction, but it failed.`,
  );
  api.findListed = undefined;
});

test('whoever speeds a payment up with a card that disconnects doesn’t read that nothing was sent', async () => {
  sign.mockRejectedValue(new Error('Device AA:BB was disconnected'));
  // `speedsUp` names a payment that is already out. Saying that nothing was sent would be wrong
  // here, even though this signing failed.
  ask(newCaller({ ...SAMPLE_REQUESTS.Ether.rawData, speedsUp: '0xfirst' }));
  await confirm();
  await screen.findByText('You can’t speed up this payment');
  expect(screen.queryByText('Nothing was sent')).toBeNull();
});

test('an approval for a whole NFT collection is named as such, also for an unknown contract', async () => {
  // Takes the token details out of the sample, so the page has to recognise the approval from the
  // rest of the request. Nothing is signed: the test ends at the confirmation.
  const { tokenDetails: _, ...rawData } = SAMPLE_REQUESTS['All NFTs'].rawData;
  ask(newCaller(rawData));
  await screen.findByText('May move');
  await screen.findByRole('checkbox', { name: /all of this collection/ });
});

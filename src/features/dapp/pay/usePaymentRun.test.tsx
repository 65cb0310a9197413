/*
 * Tests how a payment run is started, repeated and taken up again, with the service's client
 * mocked and the signing replaced by a stub. Mounting the hook stands for opening the payment
 * link, and unmounting for leaving it. What was signed is kept outside the hook, so a later mount
 * with the same payment id finds it. This is why most tests use an id of their own.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { UserCanceledSigningTransactionError } from './payErrors';
import { usePaymentRun } from './usePaymentRun';

/**
 * Hoisted for the mock's factory. Each payment has one action by default, so a single result
 * completes it.
 */
const client = vi.hoisted(() => ({
  getRequiredPaymentActions: vi.fn(async () => [{}]),
  confirmPayment: vi.fn(),
}));
vi.mock('@/services/walletConnect/walletConnectPayClient', () => ({
  getWalletConnectPayClient: () => client,
}));

/**
 * The host begins like the service's own but belongs to another domain. A check of the beginning
 * alone would accept it.
 */
const elsewhere = { url: 'https://pay.walletconnect.com.thief.example/' };
const options = [{ id: 'ether' }, { id: 'sol' }, { id: 'known', collectData: elsewhere }];

/**
 * isPaid is what signTx claims about its result: true for a sent payment, false for one that was
 * only signed.
 */
function openLink(paymentId = 'pay_1', isPaid = true) {
  const signTx = vi.fn(async () => ({ result: '0xid', isPaid }));
  const onError = vi.fn();
  const received = { response: { paymentId, options }, receivedAt: 0 };
  const rest = { reload: vi.fn(async () => undefined), checkActions: vi.fn(), collectInformation: vi.fn() };
  const payment = { received, signTx, onError, ...rest };
  return { ...renderHook(() => usePaymentRun(payment as never)), ...payment };
}

test('a payment that needs personal data fails unless the service’s own site collects them', async () => {
  const { result, onError, collectInformation, signTx } = openLink();
  await act(() => result.current.pay('known'));
  expect(onError.mock.calls[0]?.[0].name).toBe('WcPayIcDataRequiredError');
  for (const step of [collectInformation, signTx]) expect(step).not.toHaveBeenCalled();
});

test('after a rejection, the options are loaded again before anything is signed', async () => {
  const { result, signTx, reload } = openLink('pay_3');
  signTx.mockRejectedValueOnce(new UserCanceledSigningTransactionError());
  await act(() => result.current.pay('ether'));
  // The first press uses the options just received, as they haven't been tried yet.
  expect(reload).not.toHaveBeenCalled();
  // Somebody else has paid the bill meanwhile, so there are no options any more.
  await act(() => result.current.pay('ether'));
  // The second press finds the same options tried and nothing sent, so it reloads. The stub gives
  // undefined, which ends the run, and the one signature is still that of the first press.
  expect(reload).toHaveBeenCalledOnce();
  expect(signTx).toHaveBeenCalledOnce();
});

test('opening a payment link again continues the payment that is on its way', async () => {
  // The signature succeeds and only the report to the service fails, so the result is already
  // stored.
  client.confirmPayment.mockRejectedValueOnce(new Error('offline'));
  const first = openLink();
  expect(first.result.current.lockedOptionId).toBeUndefined();
  await act(() => first.result.current.pay('ether'));
  expect(first.onError.mock.calls[0]?.[0].name).toBe('WcPayUnconfirmedError');
  first.unmount();

  client.confirmPayment.mockResolvedValueOnce({ status: 'succeeded' });
  const second = openLink();
  // Locked before any press: the new mount reads the stored payment.
  expect(second.result.current.lockedOptionId).toBe('ether');
  await act(() => second.result.current.pay('ether'));
  expect(second.result.current.isPaid).toBe(true);
  expect(second.signTx).not.toHaveBeenCalled();
  // The stored result is reported again, without a new signature.
  expect(client.confirmPayment).toHaveBeenLastCalledWith('pay_1', 'ether', ['0xid']);
});

test.each([
  ['was sent, and the service says that it failed', 'sent', () => Promise.resolve({ status: 'failed' })],
  ['was only signed, and the answer got lost', 'unclear', () => Promise.reject(new Error('offline'))],
])('a payment that %s is never paid again', async (name, signedBefore, answer) => {
  const isPaid = signedBefore === 'sent';
  const payment = { txId: '0xid', mainCoinType: CoinType.ETH, fromAddress: '0xa', recipient: '0xb' };
  signedPayments.eraseAll();
  // Only the sent payment gets an entry noted as sent. Without one, the lookup by transaction id
  // finds nothing and the state is 'unclear'.
  if (isPaid) signedPayments.add(payment);
  if (isPaid) signedPayments.note('0xid', 'sent');
  client.confirmPayment.mockImplementationOnce(answer);
  const first = openLink(name, isPaid);
  await act(() => first.result.current.pay('sol'));
  expect(first.onError).toHaveBeenCalledOnce();
  first.unmount();

  client.confirmPayment.mockResolvedValueOnce({ status: 'succeeded' });
  const second = openLink(name);
  // The option is locked in both cases, and isPaid stays false because the service hasn't
  // confirmed anything yet.
  expect(second.result.current).toMatchObject({ lockedOptionId: 'sol', signedBefore, isPaid: false });
  await act(() => second.result.current.pay('sol'));
  expect(second.signTx).not.toHaveBeenCalled();
  second.unmount();
  // Paid without a press: the report of the second visit has settled the stored payment.
  expect(openLink(name).result.current.isPaid).toBe(true);
});

test('a payment that has expired unsent doesn’t lock its link', async () => {
  client.confirmPayment.mockRejectedValueOnce(new Error('offline'));
  const first = openLink('expired');
  signedPayments.eraseAll();
  // Added but not noted as sent, so the network may still take it and the link stays locked at
  // first.
  signedPayments.add({ txId: '0xid', mainCoinType: CoinType.SOL, fromAddress: 'a', recipient: 'b' });
  await act(() => first.result.current.pay('sol'));
  first.unmount();
  expect(openLink('expired').result.current.lockedOptionId).toBe('sol');
  // Once the transaction is known to be lost, the stored payment no longer counts, and another
  // option can be chosen.
  signedPayments.note('0xid', 'lost');
  expect(openLink('expired').result.current).toMatchObject({
    lockedOptionId: undefined,
    signedBefore: undefined,
  });
});

test('nothing is signed where the actions ask for more than the price', async () => {
  const { result, signTx, checkActions, onError } = openLink('pay_2');
  // The check covers the actions before the first signature, so its error must leave signTx
  // uncalled.
  checkActions.mockImplementation(() => {
    throw new Error('The actions move more');
  });
  await act(() => result.current.pay('ether'));
  expect(onError).toHaveBeenCalledOnce();
  expect(signTx).not.toHaveBeenCalled();
});

import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { usePaymentRun } from './usePaymentRun';

const client = vi.hoisted(() => ({
  getRequiredPaymentActions: vi.fn(async () => [{}]),
  confirmPayment: vi.fn(),
}));
vi.mock('@/services/walletConnect/walletConnectPayClient', () => ({
  getWalletConnectPayClient: () => client,
}));

const elsewhere = { url: 'https://pay.walletconnect.com.thief.example/' };
const received = {
  response: {
    paymentId: 'pay_1',
    options: [{ id: 'ether' }, { id: 'sol' }, { id: 'known', collectData: elsewhere }],
  },
  receivedAt: 0,
};

function openLink() {
  const signTx = vi.fn(async () => ({ result: '0xid', isSent: true }));
  const onError = vi.fn();
  const payment = { received, signTx, onError, collectInformation: vi.fn() };
  return { ...renderHook(() => usePaymentRun(payment as never)), ...payment };
}

test('nobody writes who they are on another site than the service’s own', async () => {
  const { result, onError, collectInformation, signTx } = openLink();
  await act(() => result.current.pay('known'));
  expect(onError.mock.calls[0]?.[0].name).toBe('WcPayIcDataRequiredError');
  for (const step of [collectInformation, signTx]) expect(step).not.toHaveBeenCalled();
});

test('whoever opens the link again goes on with the payment that is on its way', async () => {
  client.confirmPayment.mockRejectedValueOnce(new Error('offline'));
  const first = openLink();
  expect(first.result.current.lockedOptionId).toBeUndefined();
  await act(() => first.result.current.pay('ether'));
  expect(first.onError.mock.calls[0]?.[0].name).toBe('WcPayUnconfirmedError');
  first.unmount();

  client.confirmPayment.mockResolvedValueOnce({ status: 'succeeded' });
  const second = openLink();
  expect(second.result.current.lockedOptionId).toBe('ether');
  await act(() => second.result.current.pay('ether'));
  expect(second.result.current.isPaid).toBe(true);
  expect(second.signTx).not.toHaveBeenCalled();
  expect(client.confirmPayment).toHaveBeenLastCalledWith('pay_1', 'ether', ['0xid']);
});

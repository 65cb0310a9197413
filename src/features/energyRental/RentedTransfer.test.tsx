/*
 * Runs a transfer whose energy is already paid for, and checks that the kept rental ends up with
 * the transaction that was signed last. The mocked rental steps report the payment as made, the
 * energy as arrived and the signed transfer as expired. So the transfer is signed again, and the
 * new signature must be kept although the broadcast brings no reply.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { prepareSigning } from '@/features/sign/testing';
import { ServiceType } from '@/features/sign/txTrackingData';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { PaymentMethod, PreorderStatus, type TronifyOrder } from '@/services/energyRental/records';
import { useRentedTransfer } from './RentedTransfer';
import { getTransferKey } from './rental';

vi.mock('@/chains/useWallet', async original => ({
  ...(await original<object>()),
  useWalletSafely: () => ({ estimateTxFee: async () => ({ feeLimit: '10' }) }),
}));
// The other exports stay real, `getTransferKey` among them, so the key below is built as in the
// app.
vi.mock('./rental', async original => ({
  ...(await original<object>()),
  findPaymentState: async () => 'paid',
  waitForEnergy: async () => 'here',
  isAlive: async () => false,
}));

beforeAll(prepareSigning);

test('a transfer that expired while waiting for energy is replaced in the kept rental, too', async () => {
  const sendData = {
    coinType: CoinType.TRX_USDT,
    fromAddress: { address: 'me', balance: '1' },
    toAddress: 'you',
    amount: '1',
  };
  const key = getTransferKey(sendData);
  const order = { tronFee: { expiration: Date.now() }, coinType: CoinType.TRX } as TronifyOrder;
  // The kept rental lets the flow go on after the payment. The three replies below are for two
  // signatures and one broadcast, with none for paying.
  keptRentals.keep({ key, order, tx1: 'payment', isHandedOver: true });
  // The transfer is signed twice, and the reply to its broadcast is lost.
  const signAndSend = vi
    .fn()
    .mockResolvedValueOnce({ signedData: 'expired' })
    .mockResolvedValueOnce({ signedData: 'sent' })
    .mockResolvedValueOnce(undefined);
  const { result } = renderHook(useRentedTransfer, {
    initialProps: {
      coinType: CoinType.TRX_USDT,
      trackingData: { serviceType: ServiceType.Send },
      onError: vi.fn(),
      onLeave: vi.fn(),
    },
  });
  const request = {
    rawData: { coinType: CoinType.TRX_USDT, fromAddress: 'me', toAddress: 'you', amount: '1', index: 0 },
    plan: {
      sendData,
      method: PaymentMethod.RentEnergyWithTRX,
      preorderResult: { status: PreorderStatus.Available },
    },
    fromAddress: AddressEntityFactory.createAddressEntity(CoinType.TRX, 0, 'me'),
  };
  // The third reply is undefined, which counts as not sent.
  expect(await act(() => result.current.pay(request, signAndSend))).toBe(false);
  // The broadcast gets the second signature, not the expired one.
  expect(signAndSend.mock.lastCall?.[1]).toMatchObject({ signedBefore: 'sent' });
  // The transaction may have gone out even though the reply was lost, so the rental has to
  // remember exactly this one.
  expect(keptRentals.find(key)).toMatchObject({ tx2: { signedData: 'sent' }, isHandedOver: true });
});

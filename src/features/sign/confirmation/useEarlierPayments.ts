import type { RawData } from '@/chains/wallet/rawData';
import type { SignedPayment } from '@/chains/wallet/signedPayments';
import type { Wallet } from '@/chains/wallet/wallet';
import { useAnswer } from '@/utils/hooks/useTask';
import { useRetry } from './useRetry';

const NONE: readonly SignedPayment[] = [];

/** Before anybody pays again, the network is asked what became of a payment whose answer got lost. */
export function useEarlierPayments(wallet: Wallet, rawData: RawData, isPayment: boolean) {
  const { fromAddress } = rawData;
  const {
    data: payments = NONE,
    loading,
    error,
    fetch,
  } = useAnswer(
    () => (isPayment ? wallet.findEarlierPayments(rawData) : NONE),
    [wallet, fromAddress, isPayment],
    { keepsData: true },
  );
  // Where no other transaction can take its place, only time tells.
  const isHeld = payments.some(({ sentAt, fate }) => !sentAt && fate === 'open');
  useRetry(error ?? (isHeld && payments), fetch);
  return { payments, canPay: !loading && !error && !isHeld };
}

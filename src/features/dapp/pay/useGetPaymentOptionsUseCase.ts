import type { RefObject } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { steadyNow } from '@/platform/steadyClock';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import {
  getWalletConnectPayClient,
  type PaymentOptionsResponse,
  type PaymentStatus,
} from '@/services/walletConnect/walletConnectPayClient';
import { createWalletKit } from '@/services/walletConnect/walletKit';
import { useTask } from '@/utils/hooks/useTask';
import { UserAccountLoader } from './accounts';
import { ENDED, readRefusal, WcPayPaymentTerminatedError } from './payErrors';
import { excludeUnsupportedPaymentOptions } from './paymentOptions';

export type ShowError = RefObject<((error: Error) => void) | undefined>;

export interface ReceivedOptions {
  response: PaymentOptionsResponse;
  /** By the steady clock: the network's time may only be known later, and the phone's may be set meanwhile. */
  receivedAt: number;
}

const FINAL: readonly PaymentStatus[] = ['succeeded', ...ENDED];

/** A payment that was already sent only needs to be reported, whatever the service offers by now. */
export async function getOptions(paymentLink: string): Promise<ReceivedOptions> {
  await createWalletKit();
  const sent = sentPayments.findByLink(paymentLink);
  if (sent) {
    const { paymentId, info, option } = sent;
    return { response: { paymentId, info, options: [option] }, receivedAt: steadyNow() };
  }
  const response = await getWalletConnectPayClient()
    .getPaymentOptions(paymentLink, UserAccountLoader.getAccounts())
    .catch(readRefusal);
  if (response.info && FINAL.includes(response.info.status))
    throw new WcPayPaymentTerminatedError(response.info.status);
  return { response: excludeUnsupportedPaymentOptions(response), receivedAt: steadyNow() };
}

/** Loads the payment options. After an error, the previous ones are kept. */
export function useGetPaymentOptionsUseCase(showErrorRef: ShowError) {
  const { data, loading, error, fetch } = useTask(getOptions, {
    toError(failure) {
      console.error('useGetPaymentOptionsUseCase.getPaymentOptions error=', failure);
      SentryWrapper.reportError(failure, {
        domain: SentryDomain.WalletConnect,
        caller: 'useGetPaymentOptionsUseCase',
      });
      showErrorRef.current?.(failure);
      return failure;
    },
  });
  return {
    paymentOptions: data?.response,
    paymentOptionsReceivedAtMs: data?.receivedAt ?? 0,
    getPaymentOptions: fetch,
    loading,
    hasFailed: !!error,
  };
}

import { type RefObject, useCallback } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import {
  getWalletConnectPayClient,
  type PaymentOptionsResponse,
  type PaymentStatus,
} from '@/services/walletConnect/walletConnectPayClient';
import { createWalletKit } from '@/services/walletConnect/walletKit';
import { useTask } from '@/utils/hooks/useTask';
import { messageOf } from '@/utils/texts';
import { now } from '@/utils/time';
import { UserAccountLoader } from './accounts';
import { ENDED, WcPayPaymentTerminatedError, WcPayUnknownLinkError } from './payErrors';
import { excludeUnsupportedPaymentOptions } from './paymentOptions';

export type ShowError = RefObject<((error: Error) => void) | undefined>;

export interface ReceivedOptions {
  response: PaymentOptionsResponse;
  /** A Unix time in milliseconds. */
  receivedAt: number;
}

const FINAL: readonly PaymentStatus[] = ['succeeded', ...ENDED];

/** A payment that was already sent stays in the list, because it must still be reported. */
export async function getOptions(paymentLink: string): Promise<ReceivedOptions> {
  const sent = sentPayments.findByLink(paymentLink);
  const keptOptions = sent ? [sent.option] : [];
  await createWalletKit();
  try {
    const accounts = UserAccountLoader.getAccounts();
    const response = await getWalletConnectPayClient().getPaymentOptions(paymentLink, accounts);
    if (!sent && response.info && FINAL.includes(response.info.status))
      throw new WcPayPaymentTerminatedError(response.info.status);
    const { options } = excludeUnsupportedPaymentOptions(response);
    const others = options.filter(({ id }) => id !== sent?.option.id);
    return { response: { ...response, options: [...keptOptions, ...others] }, receivedAt: now() };
  } catch (error) {
    // Another price can't be asked for any more.
    if (!sent && messageOf(error).includes('payment_expired'))
      throw new WcPayPaymentTerminatedError('expired');
    if (!sent && messageOf(error).includes('payment_not_found')) throw new WcPayUnknownLinkError(paymentLink);
    if (!sent) throw error;
    const { paymentId, info } = sent;
    return { response: { paymentId, info, options: keptOptions }, receivedAt: now() };
  }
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
    getPaymentOptions: useCallback((link: string) => void fetch(link), [fetch]),
    loading,
    hasFailed: !!error,
  };
}

import type { WalletKit } from '@reown/walletkit';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { requireWalletKit } from './walletKit';

type Kit = InstanceType<typeof WalletKit>;
type Pay = Kit['pay'];
export type PaymentOptionsResponse = Awaited<ReturnType<Pay['getPaymentOptions']>>;
export type PaymentOption = PaymentOptionsResponse['options'][number];
export type PaymentAction = Awaited<ReturnType<Pay['getRequiredPaymentActions']>>[number];
export type PaymentStatus = Awaited<ReturnType<Pay['confirmPayment']>>['status'];

/** The service couldn't be reached, or has sent nothing that could be read. */
export class PaymentServiceSilentError extends Error {
  override readonly name = 'PaymentServiceSilentError';
}

/**
 * How the library's messages begin then. After all others comes the service's own reason, and after 401 and 403, that
 * it doesn't serve this wallet.
 */
const SILENT = /^(HTTP error(?!: 40[13])|No network connection|Connection|Request timed out)/i;

const LONGEST_ANSWER_MS = 30 * SECOND;
/** The library waits for the chain, too. */
const LONGEST_CONFIRMATION_MS = 2 * MINUTE;

/** The library has no time limit. */
async function answerOf<T>(request: Promise<T>, milliseconds = LONGEST_ANSWER_MS): Promise<T> {
  try {
    return await timeout(request, milliseconds, new PaymentServiceSilentError('No answer in time'));
  } catch (cause) {
    // Without the library's message: it can list all the reasons that the service could have given.
    throw SILENT.test(messageOf(cause)) ? new PaymentServiceSilentError('No answer', { cause }) : cause;
  }
}

/** The payment service. */
export class WalletConnectPayClient {
  constructor(private readonly kit: Pick<Kit, 'pay'>) {}

  getPaymentOptions = async (paymentLink: string, accounts: string[]): Promise<PaymentOptionsResponse> =>
    answerOf(this.kit.pay.getPaymentOptions({ paymentLink, accounts, includePaymentInfo: true }));

  getRequiredPaymentActions = async (paymentId: string, optionId: string): Promise<PaymentAction[]> =>
    answerOf(this.kit.pay.getRequiredPaymentActions({ paymentId, optionId }));

  /** `signedResults`: one for each action, in the same order. */
  confirmPayment = async (paymentId: string, optionId: string, signedResults: string[]) =>
    answerOf(
      this.kit.pay.confirmPayment({ paymentId, optionId, signatures: signedResults }),
      LONGEST_CONFIRMATION_MS,
    );
}

export const getWalletConnectPayClient = lazy(() => new WalletConnectPayClient(requireWalletKit()));

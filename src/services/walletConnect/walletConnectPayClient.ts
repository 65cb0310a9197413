import type { WalletKit } from '@reown/walletkit';
import { lazy } from '@/utils/singleton';
import { requireWalletKit } from './walletKit';

type Kit = InstanceType<typeof WalletKit>;
type Pay = Kit['pay'];
export type PaymentOptionsResponse = Awaited<ReturnType<Pay['getPaymentOptions']>>;
export type PaymentOption = PaymentOptionsResponse['options'][number];
export type PaymentAction = Awaited<ReturnType<Pay['getRequiredPaymentActions']>>[number];
export type PaymentStatus = Awaited<ReturnType<Pay['confirmPayment']>>['status'];

/** The payment service. */
export class WalletConnectPayClient {
  constructor(private readonly kit: Pick<Kit, 'pay'>) {}

  getPaymentOptions = async (paymentLink: string, accounts: string[]): Promise<PaymentOptionsResponse> =>
    this.kit.pay.getPaymentOptions({ paymentLink, accounts, includePaymentInfo: true });

  getRequiredPaymentActions = async (paymentId: string, optionId: string): Promise<PaymentAction[]> =>
    this.kit.pay.getRequiredPaymentActions({ paymentId, optionId });

  /** `signedResults`: one for each action, in the same order. */
  confirmPayment = async (paymentId: string, optionId: string, signedResults: string[]) =>
    this.kit.pay.confirmPayment({ paymentId, optionId, signatures: signedResults });
}

export const getWalletConnectPayClient = lazy(() => new WalletConnectPayClient(requireWalletKit()));

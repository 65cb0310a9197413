import { getMmkv } from '@/platform/keyValueStore';
import type { PaymentAction, PaymentOption, PaymentOptionsResponse } from './walletConnectPayClient';

export interface SentPayment {
  paymentId: string;
  /** As it was chosen. The service may offer others by now, or none. */
  option: PaymentOption;
  info?: PaymentOptionsResponse['info'];
  actions: PaymentAction[];
  /** Of the first actions, up to the last one that has left the wallet. */
  results: string[];
  /** The shop has the money. */
  isSettled?: boolean;
}

const KEY = 'walletConnect.sentPayments';
const KEPT = 20;

function read(): SentPayment[] {
  try {
    const payments = JSON.parse(getMmkv().getString(KEY) ?? '[]') as Partial<SentPayment>[];
    return payments.filter((payment): payment is SentPayment => !!payment.option);
  } catch (error) {
    console.error('sentPayments >>> unreadable:', error);
    return [];
  }
}

/**
 * Payments to shops that have left this wallet: sent, or signed and handed over. They stay, however they end: whoever opens
 * such a link again goes on with it, and pays nothing twice.
 */
export const sentPayments = {
  find: (id: string): SentPayment | undefined => read().find(({ paymentId }) => paymentId === id),
  /** Without what the service says of the link: it may refuse to. */
  findByLink: (paymentLink: string): SentPayment | undefined =>
    read().find(({ paymentId }) => paymentLink.includes(paymentId)),
  keep(payment: SentPayment): void {
    const others = read().filter(({ paymentId }) => paymentId !== payment.paymentId);
    getMmkv().set(KEY, JSON.stringify([...others, payment].slice(-KEPT)));
  },
  eraseAll: (): void => getMmkv().remove(KEY),
};

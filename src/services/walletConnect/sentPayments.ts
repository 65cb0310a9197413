import { getMmkv } from '@/platform/keyValueStore';
import type { PaymentAction } from './walletConnectPayClient';

export interface SentPayment {
  paymentId: string;
  optionId: string;
  actions: PaymentAction[];
  /** Of the first actions, up to the last one that was sent. */
  results: string[];
}

const KEY = 'walletConnect.sentPayments';
const KEPT = 20;

function read(): SentPayment[] {
  try {
    return JSON.parse(getMmkv().getString(KEY) ?? '[]') as SentPayment[];
  } catch (error) {
    console.error('sentPayments >>> unreadable:', error);
    return [];
  }
}

const othersOf = (id: string) => read().filter(({ paymentId }) => paymentId !== id);
const write = (payments: SentPayment[]) => getMmkv().set(KEY, JSON.stringify(payments.slice(-KEPT)));

/** Payments to shops whose money is on its way. Whoever opens such a link again goes on with it, and pays nothing twice. */
export const sentPayments = {
  find: (id: string): SentPayment | undefined => read().find(({ paymentId }) => paymentId === id),
  /** Without what the service says of the link: it may refuse to. */
  hasLink: (paymentLink: string): boolean => read().some(({ paymentId }) => paymentLink.includes(paymentId)),
  keep: (payment: SentPayment): void => write([...othersOf(payment.paymentId), payment]),
  forget: (id: string): void => write(othersOf(id)),
  eraseAll: (): void => getMmkv().remove(KEY),
};

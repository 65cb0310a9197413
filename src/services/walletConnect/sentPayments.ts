import { getMmkv } from '@/platform/keyValueStore';
import { readStoredJson } from '@/utils/storedJson';
import { isSameText } from '@/utils/texts';
import type { PaymentAction, PaymentOption, PaymentOptionsResponse } from './walletConnectPayClient';

export interface SentPayment {
  paymentId: string;
  /** The chosen option. The service may offer others by now, or none. */
  option: PaymentOption;
  info?: PaymentOptionsResponse['info'];
  actions: PaymentAction[];
  /** The results of the first actions, up to the last one that was sent. */
  results: string[];
  /** The shop has received the money. */
  isSettled?: boolean;
}

const KEY = 'walletConnect.sentPayments';
const KEPT = 20;

const read = (): SentPayment[] =>
  readStoredJson<Partial<SentPayment>[]>(getMmkv().getString(KEY), []).filter(
    (payment): payment is SentPayment => !!payment?.option,
  );

/**
 * Payments to shops that were sent, or signed and handed over. They are kept, whatever their outcome: opening the same
 * payment link again continues the payment instead of paying twice.
 */
export const sentPayments = {
  find: (id: string): SentPayment | undefined => read().find(({ paymentId }) => paymentId === id),
  /** Finds the payment without asking the service, which may refuse. */
  findByLink: (paymentLink: string): SentPayment | undefined =>
    read().find(({ paymentId }) => paymentLink.includes(paymentId)),
  keep(payment: SentPayment): void {
    const others = read().filter(({ paymentId }) => paymentId !== payment.paymentId);
    getMmkv().set(KEY, JSON.stringify([...others, payment].slice(-KEPT)));
  },
  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const isOther = ({ option: { account = '' } }: SentPayment) =>
      !addresses.some(address => isSameText(account.slice(account.lastIndexOf(':') + 1), address));
    getMmkv().set(KEY, JSON.stringify(read().filter(isOther)));
  },
  eraseAll: (): void => getMmkv().remove(KEY),
};

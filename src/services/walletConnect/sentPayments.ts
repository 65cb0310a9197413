import * as v from 'valibot';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { signedPayments } from '@/services/payments/signedPayments';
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

const KEPT = 20;

const sentPayment = v.looseObject({ paymentId: v.string(), option: v.looseObject({}) });

const payments = new StoredList<SentPayment>('walletConnect.sentPayments', 'sentPayments', sentPayment);

/** What was lost can be paid again. */
const isLost = ({ isSettled, results }: SentPayment): boolean =>
  !isSettled && signedPayments.isLost(results?.at(-1) ?? '');

const findValid = (isMeant: (payment: SentPayment) => boolean): SentPayment | undefined =>
  payments.read().find(payment => isMeant(payment) && !isLost(payment));

/**
 * Payments to shops that were sent, or signed and handed over. They are kept, whatever their outcome: opening the same
 * payment link again continues the payment instead of paying twice.
 */
export const sentPayments = {
  find: (id: string): SentPayment | undefined => findValid(({ paymentId }) => paymentId === id),
  /** Finds the payment without asking the service, which may refuse. */
  findByLink: (paymentLink: string): SentPayment | undefined =>
    findValid(({ paymentId }) => paymentLink.includes(paymentId)),
  keep(payment: SentPayment): void {
    const others = payments.read().filter(({ paymentId }) => paymentId !== payment.paymentId);
    payments.write([...others, payment].slice(-KEPT));
  },
  forget: (id: string): void => payments.write(payments.read().filter(({ paymentId }) => paymentId !== id)),
  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const isOther = ({ option: { account = '' } }: SentPayment) =>
      !addresses.some(address => isSameText(account.slice(account.lastIndexOf(':') + 1), address));
    payments.write(payments.read().filter(isOther));
  },
  eraseAll: (): void => payments.erase(),
};

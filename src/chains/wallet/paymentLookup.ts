/** Asks the network where payments are, and notes the answer. History and stakes follow from here. */
import { listAgain, unlist } from '@/services/history/settlePending';
import type { SentPayment, SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSent, mayBeForgotten } from '@/services/payments/verdict';
import { forgetSent } from '@/services/staking/sentMoney';
import { polling } from '@/utils/polling';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import type { BaseApiAdapter, Found, Progress } from './apiAdapter';
import { LOOK_UP_MS } from './broadcast';

const isInBlock = (is?: Found): is is 'mined' | 'failed' => is === 'mined' || is === 'failed';

/** The network has it: it has used its nonce, or will. */
export const isFound = (is?: Found): is is Progress => is === 'sent' || isInBlock(is);

/** Undefined when the network doesn't respond in time. */
export const inTime = async <T>(answer: Promise<T>): Promise<T | undefined> =>
  timeout(answer, LOOK_UP_MS).catch(() => undefined);

export class PaymentLookup {
  constructor(
    private readonly wallet: { readonly cardId: string },
    private readonly api: BaseApiAdapter,
  ) {}

  /** Where a payment is, also one that was sent long ago. Undefined when the network doesn't respond in time. */
  async find(payment: SignedPayment): Promise<Found | undefined> {
    const is = await this.locate(payment);
    if (isInBlock(is)) return is;
    if (is === 'sent') this.noteFound(payment.txId, 'listed');
    const known = signedPayments.find(payment.txId);
    // The history has found it meanwhile: that answer is the newer one.
    const isNews = known && isSent(known) && !isSent(payment) && !signedPayments.judge(known.txId)?.by;
    if (isNews && is && !isFound(is)) return known.heard === 'failed' ? 'failed' : 'sent';
    if (is === 'never' && !mayBeForgotten(payment)) this.noteLost(payment.txId);
    return is;
  }

  /** The same, but only what a block has is noted. */
  async locate(payment: SignedPayment): Promise<Found | undefined> {
    const told = await inTime(this.#noteBlock(payment, this.api.findPayment(payment)));
    return told === 'open' && payment.heard === 'placeTaken' ? 'never' : told;
  }

  /** What a block has is noted, also if somebody no longer waits for the answer: it stays true. */
  async #noteBlock<Told extends Found | undefined>(
    { txId }: SentPayment,
    answer: Promise<Told>,
  ): Promise<Told> {
    const is = await answer;
    if (isInBlock(is)) this.noteFound(txId, is);
    return is;
  }

  /** Polls for up to two minutes; a transaction that isn't in a block by then counts as successful. */
  async hasFailed(payment: SentPayment): Promise<boolean> {
    const find = this.api.findListed?.bind(this.api);
    if (!find) return false;
    const ask = () => this.#noteBlock(payment, find(payment)).catch(() => undefined);
    const answer = polling(ask, isInBlock, { interval: 5 * SECOND, timeout: 2 * MINUTE });
    return (await answer.catch(() => undefined)) === 'failed';
  }

  noteFound(txId: string, news: 'sent' | 'listed' | 'mined' | 'failed'): void {
    try {
      const known = signedPayments.find(txId);
      signedPayments.note(txId, news);
      if (known && !isSent(known)) listAgain(txId);
      if (news === 'failed') forgetSent(txId, this.wallet.cardId);
    } catch (error) {
      // A full disk doesn't make it unsent.
      console.warn('PaymentLookup.noteFound >>> not noted:', error);
    }
  }

  noteLost(txId: string): void {
    signedPayments.note(txId, 'lost');
    forgetSent(txId, this.wallet.cardId);
  }

  /** Nothing has happened, and the person was told. */
  noteUnsent = (txId: string): void => unlist(txId);
}

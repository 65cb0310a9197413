/** What is asked of earlier payments before the next one is shown, and before it is signed, so that nobody pays twice. */
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { fetchVisibleTxs } from '@/services/history/visibleHistory';
import { type Fate, isYoung, type Sender, type SignedPayment } from '@/services/payments/paymentFacts';
import { type EarlierPayment, signedPayments } from '@/services/payments/signedPayments';
import { isInBlock, isOnlyRelayed, mayBeForgotten } from '@/services/payments/verdict';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { type BaseApiAdapter, LONGEST_FUNDS_MS } from './apiAdapter';
import { findInHistory } from './broadcast';
import { EarlierSentError } from './errors';
import { inTime, isFound, type PaymentLookup } from './paymentLookup';
import type { RawData } from './rawData';
import type { Wallet } from './wallet';

/** Relays drop what 25 blocks haven't taken. */
const RELAYED_MS = 6 * MINUTE;

/** The questions for lost payments that the network hasn't answered yet. */
const asked = new Map<string, Promise<void>>();

/** Lost payments that the network hasn't answered for in time when it was last asked. */
const silent = new Set<string>();

/** What a "Speed up" repeats: nobody has to hear of that. */
function findSlower({ speedsUp = '' }: Pick<RawData, 'speedsUp'>): SignedPayment[] {
  const slower = signedPayments.find(speedsUp);
  return slower ? [slower, ...findSlower(slower)] : [];
}

const atMostThreeSeconds = <T>(answer: Promise<T>): Promise<T | undefined> =>
  timeout(answer, LONGEST_FUNDS_MS).catch(() => undefined);

export class EarlierPayments {
  constructor(
    private readonly wallet: Wallet,
    private readonly api: BaseApiAdapter,
    private readonly lookup: PaymentLookup,
    /** The request of a payment, if it was broadcast since the app was started. */
    private readonly findRequest: (txId: string) => RawData | undefined,
  ) {}

  #senderOf = ({ fromAddress }: RawData): Sender => ({
    mainCoinType: this.wallet.getMainCoinType(),
    fromAddress,
  });

  /** What the next confirmation says, by `notices.table.ts`, once the network was asked for all that it depends on. */
  async findNotices(rawData: RawData): Promise<EarlierPayment[]> {
    const sender = this.#senderOf(rawData);
    const listed = { cardId: this.wallet.cardId, coinTypes: [sender.mainCoinType] };
    const unread = [...signedPayments.findUnclear(sender), ...signedPayments.findUntold(sender)];
    /** Of all whose result nobody has read by now, what they mean for the next payment. */
    const places = new Map<string, Fate | undefined>();
    for (const { txId, readAs } of unread) if (readAs !== 'sent') places.set(txId, undefined);
    const answered = Promise.all([
      this.#askForLost(sender),
      this.#askForRelayed(sender),
      this.#askForReplaced(sender),
    ]);
    // Noted here alone: whoever replaces a payment has to read so before.
    for (const txId of await this.#findDropped(sender)) signedPayments.note(txId, 'dropped');
    // Where the next payment's estimate depends on it, that has noted it already.
    await atMostThreeSeconds(Promise.resolve(this.api.noteDropped?.(rawData)));
    const ask = async (payment: SignedPayment) => {
      const [is] = await Promise.all([
        this.lookup.find(payment),
        // A block may have the one that it was to speed up. Only the history tells that.
        payment.speedsUp && inTime(fetchVisibleTxs(listed)),
      ]);
      if (isFound(is)) {
        // Whoever asked may have left by now.
        signedPayments.leaveToNext(payment.txId);
        // A dropped one is back, and nobody has read that it was dropped.
        if (payment.readAs === 'sent') return;
      }
      places.set(payment.txId, isFound(is) || is === 'never' ? undefined : is);
    };
    const [elsewhere] = await Promise.all([
      this.#findElsewhere(rawData),
      ...signedPayments.findUnclear(sender).map(ask),
      answered,
    ]);
    return [...signedPayments.tellNext(sender, places, findSlower(rawData)), ...elsewhere];
  }

  /** Whoever pays a bill again may do so from another address. */
  async #findElsewhere(rawData: RawData): Promise<EarlierPayment[]> {
    if (rawData.speedsUp) return [];
    const recipient = this.wallet.getTokenTransferToAddress(rawData) || rawData.toAddress;
    const payments = signedPayments.findElsewhere(this.#senderOf(rawData), recipient);
    const open = payments.filter(payment => !isInBlock(payment));
    await Promise.all(open.map(payment => atMostThreeSeconds(this.lookup.find(payment))));
    return payments.flatMap(signedPayments.tellElsewhere);
  }

  /**
   * `findNotices` tells of those that were sent before. One that this payment was to replace may have gone through since, or be
   * broadcast again by its own page: then both would be paid.
   */
  async requireAllTold(rawData: RawData): Promise<void> {
    const sender = this.#senderOf(rawData);
    await this.#askForLost(sender);
    const slower = findSlower(rawData);
    const rivals = (rawData.takesPlaceOf ?? [])
      .flatMap(txId => signedPayments.find(txId) ?? [])
      // Such as an allowance: once a block has it, the next place is free.
      .filter(({ paysNobody, heard }) => !paysNobody || heard !== 'mined');
    const made = rivals.flatMap(({ txId }) => signedPayments.findMade(txId) ?? []);
    const untold = signedPayments.findUntold(sender).filter(payment => !slower.includes(payment));
    const [sent] = [...untold, ...made];
    if (sent) throw new EarlierSentError(`${sent.txId} went through meanwhile`);
    const replaceable = signedPayments.findBinding(sender);
    // Estimates note what Bitcoin's nodes have dropped, also while the sheet is open.
    const isUnread = ({ heard, readAs = 'sent' }: SignedPayment) => heard === 'dropped' && readAs === 'sent';
    const dropped = slower.length ? undefined : replaceable.find(isUnread);
    if (dropped) throw new UtxoPendingError(`${dropped.txId} was dropped meanwhile`);
    const busy = rivals.find(rival => !replaceable.includes(rival) && !signedPayments.isLost(rival.txId));
    if (busy) throw new UtxoPendingError(`${busy.txId} is being broadcast again`);
  }

  /**
   * One node has refused them, and another one may have taken them. What is found later stops the next signature. This is asked
   * before the sheet, before the signature and after it: nobody waits as long again for a node that was silent.
   */
  async #askForLost(sender: Sender): Promise<void> {
    const ask = async (payment: SignedPayment) => {
      const { txId } = payment;
      const is = await this.lookup.find(payment).finally(() => asked.delete(txId));
      if (is) silent.delete(txId);
      if (is && !isFound(is)) signedPayments.note(txId, 'lost');
    };
    // One that was replaced is lost anyway.
    const isAsked = ({ txId, heard }: SignedPayment) => heard === 'lost' && !signedPayments.judge(txId)?.by;
    const lost = signedPayments.findAll(sender).filter(isAsked);
    const answers = lost.map(payment => {
      const { txId } = payment;
      const answer = asked.get(txId) ?? ask(payment);
      asked.set(txId, answer);
      return timeout(answer, silent.has(txId) ? SECOND : LONGEST_FUNDS_MS).catch(() => silent.add(txId));
    });
    await Promise.all(answers);
  }

  /** Whether they are in a block by now, however old they are: whoever has read that one may still go through hears that it has. */
  async #askForRelayed(sender: Sender): Promise<void> {
    const relayed = signedPayments.findAll(sender).filter(isOnlyRelayed);
    await Promise.all(relayed.map(payment => atMostThreeSeconds(this.lookup.find(payment))));
  }

  /** Other nodes may keep what a payment was to replace: whoever pays that again has to hear that a block has it. */
  async #askForReplaced(sender: Sender): Promise<void> {
    const isContested = ({ txId, spends }: SignedPayment) =>
      !!spends && signedPayments.judge(txId)?.by?.heard === 'sent';
    const ask = async (payment: SignedPayment) => {
      const is = await atMostThreeSeconds(findInHistory(payment));
      if (is === 'mined') this.lookup.noteFound(payment.txId, is);
    };
    await Promise.all(signedPayments.findAll(sender).filter(isContested).map(ask));
  }

  /**
   * Relays say yes to everything, and then drop what would fail, or what no block has taken for long. What nodes were given isn't
   * in doubt: some list nothing that waits.
   */
  async #findDropped(sender: Sender): Promise<string[]> {
    const waiting = signedPayments.findAll(sender).filter(({ txId }) => signedPayments.isPending(txId));
    // What waits behind another payment may only succeed after it. Older ones may be in a block that nodes have forgotten.
    const isRemembered = (payment: SignedPayment) => !mayBeForgotten(payment);
    const first = Math.min(...waiting.filter(isRemembered).map(({ sequence = 0 }) => sequence));
    const isMissing = async (payment: SignedPayment) =>
      ['replaced', 'beside'].includes((await this.lookup.locate(payment)) ?? '');
    const isDropped = async (payment: SignedPayment): Promise<boolean> => {
      const { txId, sequence, heardAt } = payment;
      const isOld = !isYoung(heardAt, RELAYED_MS);
      if (!isOld && (sequence !== first || isYoung(heardAt, MINUTE))) return false;
      if (!(await isMissing(payment))) return false;
      // It may have been mined meanwhile, and fail for that reason.
      return isOld || ((await this.#wouldFail(txId)) && (await isMissing(payment)));
    };
    const answers = waiting.filter(isOnlyRelayed).map(async payment => {
      // For each alone: a node that is silent about one keeps nobody from hearing of another.
      const is = await atMostThreeSeconds(isDropped(payment));
      return is ? payment.txId : [];
    });
    return (await Promise.all(answers)).flat();
  }

  /** Whether the same request would fail by now. */
  async #wouldFail(txId: string): Promise<boolean> {
    const request = this.findRequest(txId);
    if (!request) return false;
    const answer = await this.api.estimateTxFee({ ...request, fee: undefined }).catch(error => error);
    return answer instanceof TransactionWouldFailError;
  }
}

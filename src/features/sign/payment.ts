/** One signed request, from its signature to its block. It goes on when its page has closed, and then tells by toast. */
import { findChain } from '@/chains/chains';
import { type HoldingsBefore, readHoldings, refreshAfterPayment } from '@/chains/refreshHoldings';
import { TransactionRefusedError } from '@/chains/wallet/errors';
import { isPriceOver, type RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { steadyNow } from '@/platform/steadyClock';
import { type TxNote, txDeeds } from '@/services/history/txDeeds';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import type { TextKey } from '@/ui/i18n/translations';
import { delay } from '@/utils/delay';
import { createListeners } from '@/utils/listeners';
import type { AbortHandle } from '@/utils/polling';
import { messageOf } from '@/utils/texts';
import { MINUTE } from '@/utils/time';
import { AFTER_SLEEP_MS, LONGEST_COVER_MS, runAfter } from '@/utils/timeout';
import {
  getSendFailureAlertContent,
  isReplaced,
  mayHaveArrived,
  SendTxError,
  toSendTxError,
} from './sending/sendTxError';
import { tryBeside } from './tryBeside';

/** Gives chain and backend time to index the new transaction before the history is fetched. */
const CATCH_UP_MS = 1300;

/** An iPhone that is put away while it sends loses the answer. */
const LONGEST_AWAY_MS = 2 * MINUTE;

/** What the network says of a payment that it has: sending the same bytes again only brings their ID. */
const FOUND: readonly string[] = ['sent', 'mined', 'failed'];

export interface SignedRequest {
  /** The wallet that has signed it. Another one may be selected since. */
  wallet: Wallet;
  coinType: CoinType;
  /** The request as the user confirmed it. */
  rawData: RawData & { txRpcUrl?: string };
  signedData: string;
  /** What it is for. Undefined if the history can tell by itself. */
  deed?: Omit<TxNote, 'txId'>;
  /** The coin, if it changes what is staked of it. */
  stakedCoinType?: CoinType;
  /** How long the result waits for the chain and the backend. */
  catchUpMs?: number;
}

/** The latest callbacks of the page. All of them may come after it has closed. */
export interface PaymentOwner {
  /** A node has it. On some chains, that is seconds before a block does. */
  onTxTaken?: (txId: string) => void;
  /** The network has it. */
  onTxSent?: (txId: string) => void;
  /** What the user is told: also that nobody knows yet, while the broadcast goes on. */
  onTxSentError?: (error: SendTxError) => void;
  /** The broadcast has ended without success. */
  onTxUnsent?: (error: SendTxError) => void;
  /** It is in a block, but has failed there. */
  onTxFailed?: () => void;
  showToast: (textKey: TextKey) => void;
}

export interface PaymentView {
  /** The transaction ID, once the result is to be shown. Empty for what is only signed. */
  txId?: string;
  /** The ID that follows from the signed bytes, before anybody has answered. */
  signedTxId?: string;
  /** The answer is awaited. If there is an error beside it, the network is silent. */
  isSending: boolean;
  error?: SendTxError;
  /** After an error that leaves it open: the network has answered, and doesn't have the payment. */
  isMissing: boolean;
  /** The next step has to wait until this one is in a block. */
  isAwaited: boolean;
  /** It is in a block, but has failed there. */
  hasFailed: boolean;
}

/** One broadcast, with its repetition. */
interface Broadcast {
  txId?: string;
  /** The network has been silent for too long. */
  isSlow: boolean;
  /** What the page has said of it. */
  told?: SendTxError;
}

/** It is in a block, so it has used the nonce up for good: the one that it has replaced can be signed again. */
const hasPaidNobody = ({ heard, paysNobody }: SignedPayment): boolean =>
  heard === 'failed' || (!!paysNobody && heard === 'mined');

export class Payment {
  readonly #listeners = createListeners();
  readonly subscribe = this.#listeners.subscribe;
  readonly #owner: { readonly current: PaymentOwner };
  readonly #before: HoldingsBefore | undefined;
  #view: PaymentView = { isSending: true, isMissing: false, isAwaited: false, hasFailed: false };
  #broadcast: Broadcast | undefined;
  #isBegun = false;
  #isLeft = false;
  readonly #untilMined: AbortHandle = {};
  #stopListening = () => {};

  constructor(
    readonly request: SignedRequest,
    owner: { readonly current: PaymentOwner },
  ) {
    this.#owner = owner;
    this.#before = tryBeside('Payment', () => readHoldings(this.request.wallet.cardId, this.#changed));
  }

  read = (): PaymentView => this.#view;

  #become(change: Partial<PaymentView>): void {
    this.#view = { ...this.#view, ...change };
    this.#listeners.tell();
  }

  /** An error in a callback must not make a sent payment look failed. */
  #tell<News extends unknown[]>(listener: ((...news: News) => void) | undefined, ...news: News): void {
    tryBeside('Payment', () => listener?.(...news));
  }

  /** Called with the signature. */
  begin = async (): Promise<void> => {
    if (this.#isBegun) return;
    this.#isBegun = true;
    this.#stopListening = signedPayments.subscribe(this.#hear);
    await this.send();
  };

  /** Broadcasts, and once more if nobody has answered: the same bytes can't pay twice. */
  send = async (): Promise<void> => {
    if (this.#broadcast) return;
    const broadcast: Broadcast = { isSlow: false };
    this.#broadcast = broadcast;
    this.#become({ isSending: true, error: undefined, isMissing: false });
    const { wallet, rawData, signedData } = this.request;
    broadcast.txId = await wallet.getTransactionId(rawData, signedData).catch(() => undefined);
    this.#become({ signedTxId: broadcast.txId });
    this.#noteDeed(broadcast.txId);
    let txId: string;
    try {
      txId = await this.#ask(broadcast);
    } catch (cause) {
      // A newer confirmation may have found it meanwhile.
      if (this.#broadcast !== broadcast) return;
      const { is, by } = signedPayments.judge(broadcast.txId ?? '') ?? {};
      if (is !== 'spedUp' || !by) return this.#tellUnsent(cause, broadcast);
      txId = by.txId;
    }
    if (this.#broadcast === broadcast) await this.#tellSent(txId, broadcast);
  };

  /** Before the broadcast: the application may end before the answer. */
  #noteDeed(txId: string | undefined): void {
    const { deed } = this.request;
    if (txId && deed) this.#tell(() => txDeeds.note({ txId, ...deed }));
  }

  async #ask(broadcast: Broadcast): Promise<string> {
    const { wallet, rawData, signedData, coinType } = this.request;
    const tellTaken = (txId: string) => this.#tell(this.#owner.current.onTxTaken, txId);
    const send = () => wallet.sendSignedTransaction(rawData, signedData, tellTaken);
    const begun = steadyNow();
    const answerMs = findChain(coinType)?.answerMs ?? LONGEST_COVER_MS;
    const endSilence = runAfter(() => this.#tellSilence(broadcast), answerMs, AFTER_SLEEP_MS);
    try {
      return await send().catch(cause => {
        // Whoever has read that nobody knows, or was away for long, may have paid otherwise since.
        const isOld = broadcast.isSlow || steadyNow() - begun > LONGEST_AWAY_MS || isPriceOver(rawData);
        if (cause instanceof TransactionRefusedError || isOld) throw cause;
        return send();
      });
    } finally {
      endSilence();
    }
  }

  /** Nobody knows yet. */
  #tellSilence(broadcast: Broadcast): void {
    broadcast.isSlow = true;
    // Whoever pays again from here on is warned, as after a lost response.
    if (broadcast.txId) signedPayments.leaveToNext(broadcast.txId);
    if (this.#isLeft) return;
    broadcast.told = new SendTxError('no answer yet', undefined, broadcast.txId);
    this.#become({ error: broadcast.told });
    this.#tellError(broadcast.told);
  }

  #tellError(error: SendTxError): void {
    this.#tell(this.#owner.current.onTxSentError, error);
    if (mayHaveArrived(error)) this.#refresh();
    const { coinType, rawData } = this.request;
    if (this.#isLeft)
      this.#owner.current.showToast(getSendFailureAlertContent(error, coinType, rawData).title);
  }

  #tellUnsent(cause: unknown, { txId, told }: Broadcast): void {
    this.#broadcast = undefined;
    const winner = signedPayments.judge(txId ?? '')?.by;
    // The network may give any other reason for that.
    const failure = winner
      ? new SendTxError(messageOf(cause), hasPaidNobody(winner) ? 'outdated' : 'earlierSent', txId)
      : toSendTxError(cause, txId);
    this.#tell(() =>
      SentryWrapper.reportError(failure, {
        domain: SentryDomain.Transaction,
        caller: 'TxSendContainer',
        tags: { coinType: this.request.coinType },
      }),
    );
    const isNews = !told || !(mayHaveArrived(failure) || (this.#isLeft && isReplaced(failure)));
    if (isNews) this.#tellError(failure);
    this.#tell(this.#owner.current.onTxUnsent, failure);
    this.#become({ isSending: false, error: failure.refusal || !told ? failure : told });
    const earlier = cause instanceof TransactionRefusedError && cause.earlierTxId;
    if (earlier && !this.#isLeft) this.#tell(signedPayments.noteRead, earlier, 'sent');
  }

  /** Nothing that fails from here on can make it look unsent. */
  async #tellSent(txId: string, { isSlow }: Broadcast): Promise<void> {
    this.#become({ error: undefined });
    this.#tell(this.#owner.current.onTxSent, txId);
    if (this.#isLeft) this.#owner.current.showToast('tx_toast_sent');
    if (txId) this.#follow(txId);
    // The next payment may be open already, with the warning that nobody knows.
    if (isSlow && this.#isLeft) return;
    // Messages aren't sent, so there is nothing to wait for.
    if (txId) await delay(this.request.catchUpMs ?? CATCH_UP_MS);
    this.#tell(signedPayments.noteRead, txId, 'sent');
    this.#showResult(txId);
  }

  #showResult(txId: string): void {
    this.#broadcast = undefined;
    this.#stopListening();
    const mined = this.#waitUntilMined(txId);
    this.#become({ isSending: false, txId, isAwaited: !!mined });
    mined?.then(
      () => this.#become({ isAwaited: false }),
      () => {},
    );
  }

  /** dApps check that themselves. */
  #waitUntilMined(txId: string): Promise<unknown> | undefined {
    const { wallet, rawData } = this.request;
    if (!txId || this.#isLeft || (rawData.dappInfo && !rawData.waitForTransactionConfirmed)) return undefined;
    return wallet.waitUntilMined(rawData, txId, this.#untilMined);
  }

  get #changed() {
    const { wallet, rawData, coinType, stakedCoinType = rawData.position?.coinType } = this.request;
    const recipient = wallet.getTokenTransferToAddress(rawData) || rawData.toAddress;
    return { coinType, addresses: [rawData.fromAddress, recipient], stakedCoinType };
  }

  #refresh(sent?: { txId: string; outcome: Promise<unknown> }): void {
    void refreshAfterPayment(this.request.wallet.cardId, { ...this.#changed, before: this.#before, ...sent });
  }

  /** Until it is in a block. */
  #follow(txId: string): void {
    const { wallet, rawData } = this.request;
    const outcome = wallet.hasFailed(rawData, txId);
    this.#refresh({ txId, outcome });
    void outcome.then(hasFailed => {
      if (!hasFailed) return;
      this.#tell(this.#owner.current.onTxFailed);
      if (this.#isLeft) this.#owner.current.showToast('tx_des_failed');
      else this.#become({ hasFailed: true });
    });
  }

  /** The ID of a payment of which the page says that nobody knows. Empty if it has none. */
  get unclearTxId(): string | undefined {
    const { error } = this.#view;
    return error && mayHaveArrived(error) ? (error.txId ?? '') : undefined;
  }

  /** Asks what became of an unclear payment. Pages repeat this as long as somebody sees them. */
  look = async (): Promise<void> => {
    const { error } = this.#view;
    const payment = signedPayments.find(this.unclearTxId ?? '');
    if (!payment || this.#broadcast) return;
    const is = await this.request.wallet.findPayment(payment);
    if (this.#isLeft || this.#broadcast || this.#view.error !== error) return;
    const isFound = !!is && FOUND.includes(is);
    const isMissing = !!is && !isFound;
    // Drawn anew, a page whose price has ended would lose “Try again” under somebody's finger.
    if (isMissing !== this.#view.isMissing) this.#become({ isMissing });
    // Only what the network has: anything else would perhaps be paid now, when the user has already paid otherwise.
    if (isFound) await this.send();
  };

  /**
   * The confirmation of a newer payment may have found out what this page doesn't know, also of one that was refused. It has to
   * say so first: whoever doesn't read it there pays again.
   */
  #hear = (): void => {
    const { txId = '' } = this.#view.error ?? {};
    const made = signedPayments.findMade(txId);
    const known = made ?? signedPayments.judge(txId)?.by;
    if (!known || !signedPayments.isRead(known)) return;
    if (made) {
      // Whatever its own broadcast still answers is known by now.
      this.#broadcast = { txId: made.txId, isSlow: false };
      this.#become({ isSending: true });
      void this.#tellSent(made.txId, this.#broadcast);
    } else if (this.unclearTxId && !this.#broadcast)
      this.#tellUnsent(new Error('another payment took its place'), {
        txId,
        isSlow: true,
      });
    else if (this.#view.error?.refusal === 'earlierSent' && hasPaidNobody(known))
      this.#become({ error: new SendTxError(this.#view.error.message, 'outdated', txId) });
  };

  /** The page is gone. This can't be taken back, so no effect may call it that can run again. */
  leave = (): void => {
    this.#isLeft = true;
    this.#stopListening();
    this.#untilMined.current?.abort();
  };
}

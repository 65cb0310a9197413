/**
 * Walks at random: somebody pays bills, while answers get lost or come late, nodes are behind, and the application ends at any
 * moment. No bill is paid twice, and in the end, what pages and history say is true. Repeat a walk with its number, and see its
 * steps: `WALK=17 npx vitest run …`; `WALKS=1000` takes more of them.
 */
import { createHash } from 'node:crypto';
import { seededFraction } from 'simulators/services/coin/random';
import { beforeAll, expect, test, vi } from 'vitest';
import { BitcoinApiAdapter } from '@/chains/bitcoin/bitcoinApiAdapter';
import type { BtcFee, BtcRawData } from '@/chains/bitcoin/btcRawData';
import { placeOfOutput, withoutSpent } from '@/chains/bitcoin/places';
import type { UnspentOutput } from '@/chains/bitcoin/unspent';
import { BaseApiAdapter, type Found, type Progress } from '@/chains/wallet/apiAdapter';
import { judgeByNumber, unlessInBlock } from '@/chains/wallet/broadcast';
import { type RefusalReason, TransactionRefusedError } from '@/chains/wallet/errors';
import type { RawData, SignRequest, TxFee } from '@/chains/wallet/rawData';
import type { BaseSdkAdapter } from '@/chains/wallet/sdkAdapter';
import { takeNextFree } from '@/chains/wallet/takeTurn';
import { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { prepareDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { steadyNow } from '@/platform/steadyClock';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { CustomEvmHistoryDataSource, settleUnlisted, tellRecords } from '@/services/history/settlePending';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import {
  ageOf,
  type SentPayment,
  type SignedPayment,
  type Whereabouts,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isOnlyRelayed } from '@/services/payments/verdict';
import { WalletMode } from '@/utils/cardId';
import { MINUTE, SECOND } from '@/utils/time';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { Payment } from '../payment';
import { getSendFailureAlertContent, type SendTxError } from './sendTxError';

vi.mock('@/chains/bitcoin/unspent', () => ({ getUnspent: () => (chain as Coins).listOutputs() }));
vi.mock('@/chains/bitcoin/feeRate', () => ({ fetchFeeRate: async () => chain.price }));
vi.mock('@/services/backend/walletQueries', async original => ({
  ...(await original<object>()),
  getTransactionHistory: async () => [{ infoList: [{ txs: await (chain as Coins).listPayments() }] }],
}));

/** An own network: only the phone has its history. */
const COIN = 'CustomEvm=777';
const OWNER = '0xowner';
const BLOCK_MS = 12 * SECOND;
const START = Date.UTC(2027, 0, 1);

let seed = '';
let throws = 0;
const dice = (sides: number) => Math.floor(seededFraction(`${seed}/${++throws}`) * sides);
let steps: string[] = [];
const note = (...words: unknown[]) =>
  steps.push([new Date().toISOString().slice(11, 19), ...words].join(' '));

interface Bytes {
  txId: string;
  bill: string;
  /** One payment is mined for each. Undefined on a chain without numbers, where payments expire. */
  number?: number;
  price: number;
  expiresAt?: number;
  /** On Bitcoin, with the change that comes of it. */
  spends?: UnspentOutput[];
  change?: UnspentOutput;
}
interface Taken extends Bytes {
  at: number;
  minedAt?: number;
}

/** Everything that was signed. */
let made: Bytes[] = [];

const isSpending =
  (txId: string) =>
  ({ spends }: Bytes): boolean =>
    !!spends?.some(one => one.txId === txId);

/** Only one of the two can be mined. */
const isRivalOf =
  ({ txId, number, spends }: Bytes) =>
  (one: Bytes): boolean =>
    one.txId !== txId &&
    (number === undefined ? !!spends?.some(output => isSpending(output.txId)(one)) : one.number === number);

/** It is one of these, or spends the change of one. */
const hangsOn = (payment: Bytes, isOne: (one: Bytes) => boolean): boolean =>
  isOne(payment) || made.some(one => isSpending(one.txId)(payment) && hangsOn(one, isOne));

/** What becomes of a broadcast. */
const FATES = [
  ...['taken', 'taken', 'lost', 'unanswered', 'late', 'slow', 'refused', 'repeated'],
  // Of several nodes, one has taken it, and another one refuses.
  'takenAndRefused',
] as const;
/** Relays refuse nothing. */
const RELAY_FATES = ['taken', 'taken', 'taken', 'lost', 'unanswered'] as const;

/** Relays give up after 25 blocks. */
const RELAYED_MS = 25 * BLOCK_MS;

/** A chain with one sender. */
class Chain {
  readonly coinType: CoinType = COIN;
  readonly blockMs: number = BLOCK_MS;
  taken: Taken[] = [];
  /** Relays say yes to everything, and drop some of it. Nobody else sees the rest before its block. */
  relayed: Taken[] = [];
  onTheirWay: { take: () => string; at: number }[] = [];
  blockAt = Date.now();
  price = 10;
  isDown = false;
  isKind = false;
  /** Of what one node has refused, no wallet could know that others still have it. */
  readonly refused = new Set<string>();
  /** When something was last broadcast. */
  busyAt = 0;
  /** Grows when the application ends: then nobody hears the answers any more. */
  run = 0;

  get wallet(): Wallet {
    return wallet;
  }

  get mined(): Taken[] {
    return this.taken.filter(({ minedAt }) => minedAt);
  }

  take(bytes: Bytes): string {
    const refuse = (words: string, reason: RefusalReason) => {
      note('  ', bytes.txId, words);
      throw new TransactionRefusedError(words, reason);
    };
    const { txId, number, expiresAt = Number.POSITIVE_INFINITY } = bytes;
    if (number !== undefined && number < this.mined.length) refuse('nonce too low', 'placeTaken');
    if (this.taken.some(one => one.txId === txId)) return txId;
    if (expiresAt < Date.now() + BLOCK_MS) refuse('expired', 'expired');
    const rival = this.taken.find(one => number !== undefined && one.number === number);
    if (rival && bytes.price < rival.price * 1.1) refuse('replacement underpriced', 'placeWaiting');
    this.taken = [...this.taken.filter(one => one !== rival), { ...bytes, at: Date.now() }];
    return txId;
  }

  findRival = (bytes: Bytes): Taken | undefined => this.taken.find(isRivalOf(bytes));

  relay(bytes: Bytes): string {
    const others = this.relayed.filter(({ number }) => number !== bytes.number);
    this.relayed = this.isKind || dice(4) ? [...others, { ...bytes, at: Date.now() }] : others;
    return bytes.txId;
  }

  pass(): void {
    const arrived = this.onTheirWay.filter(({ at }) => at <= Date.now());
    this.onTheirWay = this.onTheirWay.filter(one => !arrived.includes(one));
    for (const { take } of arrived) {
      try {
        note('  ', take(), 'arrives');
      } catch {}
    }
    if (Date.now() < this.blockAt + this.blockMs) return;
    this.blockAt = Date.now();
    this.mine();
  }

  mine(): void {
    const isNext = ({ minedAt, number = this.mined.length }: Taken) =>
      !minedAt && number === this.mined.length;
    const relayed = this.relayed.find(isNext);
    if (relayed && (this.isKind || dice(3)))
      this.taken = [...this.taken.filter(one => !isNext(one)), relayed];
    for (let next = this.taken.find(isNext); next; next = this.taken.find(isNext)) next.minedAt = Date.now();
    this.relayed = this.relayed.filter(
      ({ at, number = 0 }) => number >= this.mined.length && at > Date.now() - RELAYED_MS,
    );
  }

  async raisePrice(): Promise<void> {
    this.price *= 1.2;
  }

  /** By a node that may be some seconds behind. */
  ask = <T>(read: (taken: Taken[], next: number) => T): Promise<T> =>
    this.answer(200, () => {
      if (this.isDown) throw new Error('socket hang up');
      const then = Date.now() - dice(3) * 5 * SECOND;
      const isMined = ({ minedAt = Number.POSITIVE_INFINITY }: Taken) => minedAt <= then;
      return read(
        this.taken.filter(({ at }) => at <= then),
        this.taken.filter(isMined).length,
      );
    });

  async answer<T>(ms: number, say: () => T): Promise<T> {
    const { run } = this;
    await new Promise(resolve => setTimeout(resolve, ms));
    return run === this.run ? say() : new Promise(() => {});
  }
}

const toOutput = (txId: string, value: number): UnspentOutput => ({
  ...{ address: OWNER, txId, output_no: '0', value: value.toFixed(0), script_hex: '00' },
});
const hash = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 16);

/** Bitcoin: whoever spends the same takes the place. When fees rise, the node that is asked drops what pays little. */
class Coins extends Chain {
  override readonly coinType = CoinType.BTC86;
  override readonly blockMs = 10 * MINUTE;
  readonly #given = (dice(2) ? [5] : [1, 0.2, 0.6, 1, 0.3, 2]).map((value, at) =>
    toOutput(hash(`${seed} ${at}`), value * 1e8),
  );
  /** Other nodes still have it. */
  #dropped: Taken[] = [];

  override get wallet(): Wallet {
    return bitcoin;
  }

  /** Drops the others, with all that spend their change. */
  #keep(left: Taken[]): void {
    const gone = this.taken.filter(one => !left.includes(one));
    for (const { txId, bill } of gone) note('  ', txId, bill, 'is dropped');
    this.#dropped.push(...gone);
    this.taken = left;
  }

  /** What is left if a payment takes the place of all that it can replace. */
  #findOthers = (payment: Bytes): Taken[] =>
    this.taken.filter(one => one.minedAt || !hangsOn(one, isRivalOf(payment)));

  #findUnspent = (taken: readonly Bytes[]): UnspentOutput[] =>
    [...this.#given, ...taken.flatMap(({ change = [] }) => change)].filter(
      ({ txId }) => !taken.some(isSpending(txId)),
    );

  #canSpend = ({ spends }: Bytes, taken: readonly Bytes[]): boolean =>
    !!spends?.every(({ txId }) => this.#findUnspent(taken).some(one => one.txId === txId));

  override take(bytes: Bytes): string {
    const refuse = (words: string, reason: RefusalReason) => {
      note('  ', bytes.txId, words);
      this.refused.add(bytes.txId);
      throw new TransactionRefusedError(words, reason);
    };
    if (this.taken.some(({ txId }) => txId === bytes.txId)) return bytes.txId;
    const rivals = this.taken.filter(isRivalOf(bytes)).filter(({ minedAt }) => !minedAt);
    const others = this.#findOthers(bytes);
    if (!this.#canSpend(bytes, others)) refuse('missingorspent', 'placeTaken');
    if (bytes.price < this.price) refuse('mempool min fee not met', 'fee');
    if (rivals.some(({ price }) => bytes.price <= price)) refuse('insufficient fee', 'placeWaiting');
    // Whoever pays a bill again whose first payment was replaced: until the next block, no wallet could know that others have it.
    const isReplaced = (one: Taken, at: number) => {
      const later = [...this.taken, ...this.#dropped.slice(at)];
      return hangsOn(one, payment => later.some(isRivalOf(payment)));
    };
    this.#dropped = this.#dropped.filter((one, at) => one.bill !== bytes.bill || !isReplaced(one, at));
    this.#keep(others);
    this.refused.delete(bytes.txId);
    this.taken = [...this.taken, { ...bytes, at: Date.now() }];
    return bytes.txId;
  }

  override async raisePrice(): Promise<void> {
    await super.raisePrice();
    const cheap = this.taken.filter(({ minedAt, price }) => !minedAt && price < this.price);
    const slow = cheap[dice(2 * cheap.length || 1)];
    if (slow) await speedUp(slow);
    const isCheap = ({ txId }: Bytes) => cheap.some(one => one.txId === txId);
    if (!slow) this.#keep(this.taken.filter(one => !hangsOn(one, isCheap)));
  }

  override mine(): void {
    for (const one of this.#dropped) {
      // They hear only after the next block what a dearer payment has replaced.
      const others = this.#findOthers(one);
      const isTheirs = !this.refused.has(one.txId) && (this.isKind || dice(3));
      if (isTheirs && this.#canSpend(one, others)) this.taken = [...others, one];
    }
    this.#dropped = this.#dropped.filter(one => !this.taken.includes(one));
    for (const one of this.taken) {
      if (!one.minedAt) note('  ', one.txId, one.bill, 'is in a block');
      one.minedAt ??= Date.now();
    }
  }

  listOutputs = () => this.ask(taken => this.#findUnspent(taken));

  listPayments = () =>
    this.ask(taken => taken.map(({ txId, minedAt }) => ({ txId, confirmation: minedAt ? 1 : 0 })));
}

let chain = new Chain();
let faults: string[] = [];

const SENDER = { mainCoinType: COIN, fromAddress: OWNER };
const read = (signed: string) => JSON.parse(signed) as Bytes;

class Nodes extends BaseApiAdapter {
  estimateTxFee = (): Promise<TxFee> => Promise.reject(new Error('no fees here'));
  readBack = async () => undefined;
  override async readSignedData(_: RawData, signed: string) {
    const { txId, number, expiresAt } = read(signed);
    return { txId, sequence: number, expiresAt };
  }

  override async enrichSignRequestBeforeSigning(request: SignRequest): Promise<SignRequest> {
    if (seed.startsWith('expiry')) {
      if (signedPayments.findBinding(SENDER).length) throw new UtxoPendingError('an earlier one');
      return request;
    }
    const count = () =>
      chain.ask((taken, next): [number, number] => {
        let free = next;
        while (taken.some(({ number }) => number === free)) free += 1;
        return [free, next];
      });
    return { rawData: { ...request.rawData, index: await takeNextFree(SENDER, count) } };
  }

  async sendTransaction(rawData: RawData & { txRpcUrl?: string }, signed: string): Promise<string> {
    const bytes = read(signed);
    const take = () => (rawData.txRpcUrl ? chain.relay(bytes) : chain.take(bytes));
    if ((rawData.priceEndsAt ?? Number.POSITIVE_INFINITY) < steadyNow() - SECOND)
      faults.push(`${bytes.bill} is paid though its price has ended`);
    const fates = rawData.txRpcUrl ? RELAY_FATES : FATES;
    const fate = chain.isKind ? 'taken' : chain.isDown ? 'lost' : fates[dice(fates.length)];
    note('  ', bytes.txId, 'is', fate);
    chain.busyAt = Date.now();
    if (fate === 'refused')
      return chain.answer(300, () => Promise.reject(new TransactionRefusedError('no', 'other')));
    if (fate === 'taken') return chain.answer(300, take);
    if (fate === 'takenAndRefused') {
      await chain.answer(300, take);
      chain.refused.add(bytes.txId);
      // Without numbers, whoever pays again before all nodes know it pays twice. No wallet could tell.
      return chain.answer(bytes.expiresAt ? 10 * SECOND : 0, () => {
        throw new TransactionRefusedError('insufficient funds', 'funds');
      });
    }
    if (fate === 'slow' || fate === 'repeated') {
      const first = await chain.answer(300, take);
      // A gateway may ask a second node, which says that the number is used up: by this very payment.
      return chain.answer(15 * SECOND, () => (fate === 'slow' ? first : take()));
    }
    const delay = fate === 'late' ? dice(120) * SECOND : 100;
    if (fate !== 'lost') chain.onTheirWay.push({ take, at: Date.now() + delay });
    return chain.answer(dice(2) ? 300 : 9 * SECOND, () => Promise.reject(new Error('socket hang up')));
  }

  override findListed = (payment: SentPayment): Promise<Progress | undefined> =>
    chain.ask(taken =>
      taken.some(({ txId, minedAt }) => minedAt && txId === payment.txId) ? 'mined' : undefined,
    );

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    unlessInBlock(this.#judge(payment), this.findListed(payment));

  #judge = (payment: SignedPayment): Promise<Whereabouts> =>
    chain.ask((taken, next) => {
      if (taken.some(({ txId }) => txId === payment.txId)) return 'sent';
      if (payment.sequence !== undefined) return judgeByNumber(payment, next, 10 * MINUTE);
      return ageOf(payment) > 2 * MINUTE ? 'never' : 'open';
    });
}

const keys = {
  getMainCoinType: () => COIN,
  async signData({ rawData: { toAddress: bill, index: number } }: SignRequest) {
    const { price } = chain;
    const isNumbered = !seed.startsWith('expiry');
    // With the same number, the same payment has the same bytes.
    const txId = [bill, isNumbered ? number : Date.now(), price].join('/');
    return JSON.stringify({
      txId,
      bill,
      price,
      ...(isNumbered ? { number } : { expiresAt: Date.now() + MINUTE }),
    });
  },
} as unknown as BaseSdkAdapter;
const nodes = new Nodes(COIN);
const wallet = Object.assign(new Wallet(nodes, keys), { cardId: 'QDU1' });

const bitcoinKeys = {
  getMainCoinType: () => CoinType.BTC86,
  async signData({ rawData: { toAddress: bill, amount, fee } }: SignRequest<BtcRawData>) {
    const { selectedUtxos: spends, feeRate, amount: cost } = fee as BtcFee;
    const txId = hash(JSON.stringify([bill, cost, spends]));
    const paid = (Number(amount) + Number(cost)) * 1e8;
    const change = toOutput(
      txId,
      spends.reduce((sum, { value }) => sum + Number(value), -paid),
    );
    return JSON.stringify({ txId, bill, price: Math.round(Number(feeRate) * 1e8), spends, change });
  },
} as unknown as BaseSdkAdapter;
const bitcoinNodes = Object.assign(new BitcoinApiAdapter(CoinType.BTC86, WalletMode.Software), {
  readBack: nodes.readBack,
  sendTransaction: (rawData: RawData, signed: string) => nodes.sendTransaction(rawData, signed),
  async readSignedData(_: RawData, signed: string) {
    const { txId, spends = [] } = read(signed);
    const places = spends.map(placeOfOutput);
    return { txId, sequence: places[0], spends: { places } };
  },
});
const bitcoin = Object.assign(new Wallet(bitcoinNodes, bitcoinKeys), { cardId: 'QDU1' });

async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= SECOND) {
    chain.pass();
    await vi.advanceTimersByTimeAsync(SECOND);
  }
}

/** Undefined if it fails. */
async function wait<T>(work: Promise<T>): Promise<T | undefined> {
  let isOver = false;
  const result = work.catch(error => void note('  ', error)).finally(() => (isOver = true));
  while (!isOver) await pass(SECOND);
  return (await result) ?? undefined;
}

/** What the person knows of each bill. */
const known = new Map<string, 'unclear' | 'sent' | 'unsent'>();
/** The payment of which that was read. */
const knownOf = new Map<string, string | undefined>();
const learn = (bill: string, state: 'unclear' | 'sent' | 'unsent', txId?: string) => {
  // Whoever has read that a bill is paid doesn't ask what became of another try.
  if (known.get(bill) === 'sent' && knownOf.get(bill) !== txId) return;
  if (known.get(bill) !== state) note(bill, 'is', state);
  known.set(bill, state);
  knownOf.set(bill, txId);
};

/** They were “sent”. Then another one was signed in their place, and no sheet has said so. */
const cancelled = new Set<string>();

/** A page that somebody sees all the time. */
function openPage(rawData: RawData, signedData: string) {
  const payment = new Payment(
    { wallet: chain.wallet, coinType: chain.coinType, rawData, signedData },
    { current: { showToast() {} } },
  );
  void payment.begin();
  let isOpen = true;
  const look = async () => {
    if (!payment.read().isSending) await payment.look();
    if (isOpen) setTimeout(look, LONGEST_COVER_MS);
  };
  setTimeout(look, LONGEST_COVER_MS);
  const close = () => {
    isOpen = false;
    payment.leave();
  };
  return { bill: rawData.toAddress, payment, close };
}
type Page = ReturnType<typeof openPage>;
let pages: Page[] = [];
/** Of each bill. */
const newest = new Map<string, Payment>();

function look(): void {
  // Of a bill that was paid elsewhere since, the older page is only believed if it says that it went through.
  const isOld = ({ bill, payment }: Page) =>
    newest.get(bill) !== payment && payment.read().txId === undefined;
  for (const { bill, payment } of pages.filter(page => !isOld(page))) {
    const { txId, error } = payment.read();
    const { rawData, signedData } = payment.request;
    if (txId !== undefined) learn(bill, 'sent', txId);
    else if (error) {
      const { title } = getSendFailureAlertContent(error, chain.coinType, rawData);
      const isUnclear = title === 'tx_title_unclear';
      // A “Speed up” that isn't possible says nothing of the first one.
      if (!rawData.speedsUp) learn(bill, isUnclear ? 'unclear' : 'unsent');
      if ((error as SendTxError).refusal !== 'earlierSent') continue;
      const winner = chain.findRival(read(signedData));
      if (winner) learn(winner.bill, 'sent', winner.txId);
    }
  }
}

function close(page = pages[0]): void {
  look();
  page?.close();
  pages = pages.filter(one => one !== page);
}

/** What the confirmation of the next payment says. */
async function hear(rawData: RawData) {
  const earlier = await wait(chain.wallet.findEarlierPayments(rawData));
  for (const one of earlier ?? []) {
    const { recipient, fate, txId } = one;
    note('  ', txId, 'is told as', fate);
    // Its page still says “sent”.
    if (fate !== 'sent') pages.filter(({ payment }) => payment.read().txId === txId).forEach(close);
    learn(recipient, fate === 'sent' ? 'sent' : 'unclear', txId);
    if (fate === 'sent' || isOnlyRelayed(one)) signedPayments.noteRead(txId, fate);
  }
  return earlier;
}

async function fill(bill: string, priceMs?: number): Promise<RawData | undefined> {
  const priceEndsAt = priceMs && steadyNow() + priceMs;
  const rawData = {
    ...{ coinType: chain.coinType, amount: '0.1', fromAddress: OWNER, toAddress: bill, priceEndsAt },
    ...(seed.startsWith('relays') && { txRpcUrl: 'https://relay.example' }),
  };
  if (!(chain instanceof Coins)) return rawData;
  const fee = await wait(bitcoin.estimateTxFee(rawData));
  return fee && { ...rawData, fee };
}

async function pay(bill: string, form = fill(bill), isAgain = false): Promise<void> {
  const rawData = await form;
  const earlier = rawData && (await hear(rawData));
  if (!earlier) return;
  // Toasts tell of the other pages.
  look();
  const { speedsUp } = rawData;
  const isNamed = earlier.some(({ recipient, fate }) => recipient === bill && fate !== 'replaced');
  // Whoever reads that both may arrive doesn't pay the same bill again.
  if (!speedsUp && (isNamed || known.get(bill) === 'sent')) return;
  const takesPlaceOf = earlier.flatMap(({ fate, txId }) => (fate === 'replaced' ? txId : []));
  const signed = await wait(chain.wallet.signData({ rawData: { ...rawData, takesPlaceOf } }));
  // The next sheet says why.
  if (!signed && !isAgain) return pay(bill, speedsUp ? form : undefined, true);
  if (!signed && !chain.isDown && Date.now() - chain.busyAt > 11 * MINUTE)
    faults.push(`${bill} can't be paid`);
  if (!signed) return;
  const bytes = read(signed);
  const isBelieved = (one: Bytes) => known.get(one.bill) === 'sent' && knownOf.get(one.bill) === one.txId;
  const isOver = (one: Bytes) => hangsOn(one, payment => chain.mined.some(isRivalOf(payment)));
  for (const one of made.filter(isRivalOf(bytes)))
    if (one.bill !== bill && isBelieved(one) && !isOver(one)) cancelled.add(one.txId);
  made.push(bytes);
  if (!speedsUp) known.set(bill, 'unclear');
  const page = openPage(rawData, signed);
  newest.set(bill, page.payment);
  pages.push(page);
}

/** As the history offers it. */
async function speedUp({ txId, bill, price, spends, change }: Taken): Promise<void> {
  const sender = { mainCoinType: chain.coinType, fromAddress: OWNER };
  const isFree = !!change && !!withoutSpent(sender, [change]).length && !chain.taken.some(isSpending(txId));
  if (!isFree || signedPayments.findMade(txId)?.txId !== txId) return;
  note('“Speed up”', bill);
  const higher = Math.ceil(Math.max(price, chain.price) * 1.2) / 1e8;
  const fee = { amount: (higher * 200).toFixed(8), feeRate: higher.toFixed(8), selectedUtxos: spends };
  const payment = { coinType: chain.coinType, amount: '0.1', fromAddress: OWNER, toAddress: bill };
  await pay(bill, Promise.resolve({ ...payment, speedsUp: txId, fee } as RawData));
}

function restart(): void {
  note('the application ends');
  chain.run += 1;
  while (pages.length) close();
  const now = Date.now();
  vi.clearAllTimers();
  vi.setSystemTime(now);
  const stored = getMmkv().getString('paymentsSigned') ?? '[]';
  signedPayments.eraseAll();
  getMmkv().set('paymentsSigned', stored);
}

async function refreshHistory(): Promise<void> {
  if (chain instanceof Coins) {
    const listed = await wait(chain.listPayments());
    return tellRecords((listed ?? []).map(one => ({ ...one, confirmations: one.confirmation })) as never);
  }
  const node = {
    getTransaction: (txId: string) =>
      chain.ask(taken => {
        const found = taken.find(one => one.txId === txId);
        return found && { blockHash: found.minedAt ? '0x1' : null, blockNumber: 1 };
      }),
    getTransactionReceipt: async () => ({ gasUsed: 1n, gasPrice: 1n, status: 1 }),
  };
  const source = new CustomEvmHistoryDataSource(() => ({ getEvmProvider: async () => node as never }));
  const pendingTxs = getTransactionRepository().queryTxsByFilter({ isPending: true });
  const inputs = [{ coinType: COIN, symbol: 'ME', addresses: [OWNER], pendingTxs }];
  getTransactionRepository().createOrUpdateTxs(
    (await wait(source.getHistories({ inputs, cardId: wallet.cardId }))) ?? [],
  );
}

/** Whether the history says so. */
async function isListedAsFailed(txId: string): Promise<boolean> {
  if (!(chain instanceof Coins))
    return getTransactionRepository()
      .queryTxsByFilter({ txId })
      .some(({ errorMessage }) => errorMessage);
  // What the backend has listed, and no longer does.
  const entry = { txId, coinType: chain.coinType } as HistoryEntity;
  return !!(await wait(settleUnlisted(entry, wallet.cardId)))?.errorMessage;
}

async function live(turn: number): Promise<void> {
  const page = pages[dice(pages.length || 1)];
  const isAnswered = !!page && !page.payment.read().isSending;
  const deed = dice(12);
  if (deed < 5) {
    // Also one whose page says that nobody knows: somebody may pay it elsewhere.
    const isUnclear = (one: Page) => one.payment.unclearTxId !== undefined;
    const open = [...known.keys()].filter(
      bill => known.get(bill) !== 'sent' && pages.every(one => one.bill !== bill || isUnclear(one)),
    );
    const bill = (dice(3) && open[dice(open.length || 1)]) || `bill${turn}`;
    await pay(bill, fill(bill, dice(3) ? undefined : dice(60) * SECOND));
  } else if (deed === 5 && isAnswered && page.payment.read().error) {
    const { request, read: look, send } = page.payment;
    const failure = getSendFailureAlertContent(look().error as SendTxError, chain.coinType, request.rawData);
    if (failure.rightButtonText) void send();
  } else if (deed === 6 && isAnswered) close(page);
  else if (deed === 7) restart();
  else if (deed === 8) chain.isDown = !dice(3);
  else if (deed === 9) await chain.raisePrice();
  else if (deed === 10) await refreshHistory();
  else if (deed === 11) await pass(dice(40) * MINUTE);
  await pass(([1, 3, 10, 60][dice(4)] as number) * SECOND);
  look();
}

/** Says what is wrong in the end. */
async function walk(name: string): Promise<string[]> {
  // With the same number, it is the same walk.
  vi.clearAllTimers();
  vi.setSystemTime(START);
  [seed, throws, steps, faults, made] = [name, 0, [], [], []];
  chain = name.startsWith('outputs') ? new Coins() : new Chain();
  while (pages.length) close();
  known.clear();
  cancelled.clear();
  signedPayments.eraseAll();
  getTransactionRepository().deleteAll();
  for (let turn = 0; turn < 30; turn += 1) await live(turn);
  [chain.isDown, chain.isKind] = [false, true];
  // What waits for a number that nobody has used is mined with the next ones.
  for (const last of ['last', 'very last', 'end']) {
    while (pages.length) close();
    await pass(20 * MINUTE);
    await pay(last);
    await pass(Math.max(MINUTE, chain.blockMs));
    look();
    await refreshHistory();
  }
  const listed = getTransactionRepository().queryTxsByFilter({});
  for (const [bill, state] of known) {
    const times = chain.mined.filter(one => one.bill === bill).length;
    const txId = knownOf.get(bill) ?? '';
    // A block may have taken an earlier one in its place: in the end, people look into the history.
    if (state === 'sent' && !times && !cancelled.has(txId) && (await isListedAsFailed(txId))) continue;
    if (times > 1 || (state !== 'unclear' && times !== Number(state === 'sent')))
      faults.push(`${bill} is ${state}, and paid ${times} times`);
  }
  if (chain instanceof Coins) return faults;
  for (const { txId } of chain.mined)
    if (!listed.some(one => one.txId === txId && one.confirmations && !one.errorMessage))
      faults.push(`${txId} is paid, and not in the history`);
  // Behind a number that nobody has used, what a relay has dropped still waits.
  const isOver = (txId: string) =>
    !seed.startsWith('relays') || Number(txId.split('/')[1]) < chain.mined.length;
  for (const { txId, errorMessage } of listed)
    if (!errorMessage && isOver(txId) && !chain.mined.some(one => one.txId === txId))
      faults.push(`${txId} is in the history, and not paid`);
  return faults;
}

beforeAll(async () => {
  await prepareDatabase();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  provideCustomEvms(getCustomEvmService());
  getCustomEvmService().createOrUpdate({ chainId: 777, name: 'Mine', symbol: 'ME', rpcUrl: 'http://mine' });
  provideChainAccess({ findPayment: (payment: SignedPayment) => chain.wallet.findPayment(payment) } as never);
});

const { WALK, WALKS = 10 } = process.env;

test.each(['numbers', 'expiry', 'relays', 'outputs'])(
  'whatever happens, each bill is paid once: a chain with %s',
  async kind => {
    vi.useFakeTimers({ now: START });
    const wrong: string[] = [];
    for (const number of WALK ? [WALK] : Array(Number(WALKS)).keys()) {
      const found = await walk(`${kind}/${number}`);
      if (found.length) wrong.push(`${number}: ${found.join('; ')}`, ...(WALK ? steps : []));
    }
    vi.useRealTimers();
    expect(wrong.join('\n')).toBe('');
  },
  3_600_000,
);

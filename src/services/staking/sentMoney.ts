/**
 * One note for each thing that was sent: written before the payment goes out, and dropped when it can't arrive any more. The
 * notes are shown until the other side lists what was sent, and tell what counts as staked meanwhile.
 */
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { CLEAR_MS, isYoung } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isRefused, isSent, mayBeForgotten } from '@/services/payments/verdict';
import { showAgain } from '@/services/wallets/showAgain';
import { DAY } from '@/utils/time';
import { countStaked, deleteNotes, isListedByPayment, journeys, readRows, writeJourney } from './countStaked';
import type { Journey, SentPayment } from './moneyOnItsWay';
import { findTaken, isDeposit, type SentRow } from './sentPositions';
import { readBooks, STAYING, staysInBalance } from './stakeBooks';

/** What a payment does to the balance of a coin, and to what is staked of it. */
export interface MovedMoney extends Pick<SentPayment, 'taken' | 'kept'> {
  coinType: CoinType;
}

/** The balance of Tezos always includes what is staked. */
const isNoted = (coinType: CoinType): boolean =>
  includes(StakingSupport.UVO_OR_RO, coinType) && coinType !== CoinType.XTZ;

function addNote<Part extends 'payments' | 'payouts'>(
  cardId: string,
  coinType: CoinType,
  part: Part,
  note: Journey[Part][number],
): void {
  const { balance, staked, leaving } = readBooks(cardId, coinType);
  if (!isNoted(coinType) || !balance) return;
  const before = { balance, staked, leaving };
  const journey = journeys.read(cardId)[coinType] ?? { before, askedAt: 0, payments: [], payouts: [] };
  if ([...journey.payments, ...journey.payouts].some(({ txId }) => txId === note.txId)) return;
  const known = part === 'payments' ? { ...note, balanceBefore: balance.toFixed() } : note;
  writeJourney(cardId, coinType, { ...journey, [part]: [...journey[part], known] });
}

/**
 * Whether a row says what its payment moves. On the chains, only other payments fetch what was taken out; they say themselves
 * what they move.
 */
const tellsMoney = ({ coinType, status }: SentRow): boolean =>
  status !== StakingStatus.LOCAL_CLAIMED && !staysInBalance(coinType);

interface Sent {
  txId: string;
  recipient?: string;
  /** The ID of the payment that it takes the place of. */
  replaces?: string;
}

/** @param row if it says what the payment moves of its coin */
function noteMoney(
  cardId: string,
  { txId, recipient = '' }: Sent,
  moved: readonly MovedMoney[],
  row?: SentRow,
): void {
  const at = Date.now();
  // What goes to an address of the wallet stays in its balance.
  const isForOneself = ({ coinType, taken, kept }: MovedMoney) =>
    !!recipient &&
    Number(taken) > 0 &&
    kept === '0' &&
    !!getWalletRepository().findOneByFilter({ cardId, coinType, address: recipient });
  const leaves = (money: MovedMoney) => money.coinType !== row?.coinType && !isForOneself(money);
  const own = row && isDeposit(row) ? [{ coinType: row.coinType, taken: row.amount, kept: row.amount }] : [];
  for (const { coinType, taken, kept } of [...moved.filter(leaves), ...own])
    addNote(cardId, coinType, 'payments', { txId, at, taken, kept, recipient });
  if (row && !isDeposit(row)) addNote(cardId, row.coinType, 'payouts', { txId, at, amount: row.amount });
}

function noteRow(cardId: string, { txId, replaces }: Sent, row: SentRow): void {
  const { coinType } = row;
  // Only one of the two takes something out.
  const known = readRows(cardId, coinType).filter(({ id }) => !replaces || id !== replaces);
  const taken = isDeposit(row) || isListedByPayment(coinType) ? undefined : findTaken(row, known);
  // A further step takes the place of the one before: its result may never have been listed.
  const isBefore = ({ extra }: UserDelegation) =>
    taken?.part === 'status' && extra?.taken?.part === 'status' && extra.taken.place === taken.place;
  deleteNotes(cardId, known.filter(isBefore));
  getDelegationRepository().saveDelegation(cardId, {
    ...row,
    id: txId,
    extra: { ...row.extra, txId, taken },
  });
  if (staysInBalance(coinType)) countStaked(cardId, [coinType]);
}

/** Those that are rows. */
const findNotes = (cardId: string, isMeant: (row: UserDelegation) => boolean): UserDelegation[] =>
  getDelegationRepository()
    .queryDelegationsByFilter({ cardId })
    .filter(row => isLocal(row.status) && isMeant(row));

/** Rewards, which nobody has counted before they are in the balance, aren't meant. */
const takesStakeBack = (row: SentRow): boolean =>
  !isDeposit(row) && (row.extra?.taken?.part ?? 'amount') === 'amount';

/**
 * Notes what a payment moves, before it is sent.
 *
 * @param position stands for what earns from then on, or for what is taken out and comes back later. That of a payment that
 * this one replaces is known.
 */
export function noteSent(cardId: string, sent: Sent, moved: readonly MovedMoney[], position?: SentRow): void {
  const { replaces } = sent;
  const row = position ?? (replaces ? findNotes(cardId, ({ id }) => id === replaces)[0] : undefined);
  noteMoney(cardId, sent, moved, row && tellsMoney(row) ? row : undefined);
  if (row) noteRow(cardId, sent, row);
  if (position && takesStakeBack(position)) showAgain(cardId, [position.coinType]);
}

/** Drops the note of a payment that can't arrive any more, or that somebody removes. */
export function forgetSent(txId: string, cardId: string): void {
  deleteNotes(
    cardId,
    findNotes(cardId, ({ id }) => id === txId),
  );
  const isOther = (note: { txId: string }) => note.txId !== txId;
  for (const [coinType, journey] of Object.entries(journeys.read(cardId))) {
    if (!journey || [...journey.payments, ...journey.payouts].every(isOther)) continue;
    const [payments, payouts] = [journey.payments.filter(isOther), journey.payouts.filter(isOther)];
    writeJourney(cardId, coinType, { ...journey, payments, payouts });
    countStaked(cardId, [coinType]);
  }
  countStaked(cardId, STAYING);
}

interface Doubt extends Pick<SentPayment, 'txId' | 'at' | 'isSent'> {
  /** What the list lacks a day later isn't there. */
  isOnList?: boolean;
}

function findDoubts(cardId: string): Doubt[] {
  const noted = Object.entries(journeys.read(cardId)).flatMap(([coinType, journey]): Doubt[] => [
    ...(journey?.payments ?? []).map(payment => ({ ...payment, isOnList: !isListedByPayment(coinType) })),
    // They take weeks.
    ...(journey?.payouts ?? [])
      .filter(({ at }) => isYoung(at, DAY))
      .map(payout => ({ ...payout, isSent: true })),
  ]);
  // Most of these have no other note.
  const others = findNotes(cardId, row => !tellsMoney(row));
  return [...noted, ...others.map(({ id = '' }) => ({ txId: id, at: Date.now() }))];
}

/** Whether the network has a payment, maybe in a block. Undefined if nobody knows yet. */
async function findArrival(
  cardId: string,
  { txId, at, isSent: wasSent, isOnList }: Doubt,
): Promise<boolean | 'mined' | undefined> {
  const payment = signedPayments.find(txId);
  // Of those that were sent, only the records of the last ones are kept.
  if (!payment) return wasSent && !isYoung(at, DAY) ? undefined : false;
  if (isRefused(payment)) return false;
  const ask = async () => getChainAccess().findPayment(payment, cardId);
  const is = await ask().catch(() => undefined);
  const isOld = mayBeForgotten(payment);
  const isMissing = is === 'replaced' || is === 'beside';
  // A relay had it, and drops what no block takes for some minutes.
  const { isRelayed, heard, heardAt } = payment;
  const isLeft = isRelayed && (heard === 'sent' || heard === 'dropped') && !isYoung(heardAt, CLEAR_MS);
  // The network had it, and has dropped it, or has another one of this phone in its place.
  const isDropped = signedPayments.findOpen(txId)
    ? (isOld || isLeft) && isMissing
    : isMissing || is === 'open';
  if (is === 'failed' || isDropped || (is === 'never' && !(isOld && isOnList))) return false;
  return is === 'mined' ? is : is === 'sent' || isSent(payment) || undefined;
}

/** Asks the chains about payments that may not have arrived. Never rejects. */
export async function clarifySent(cardId: string): Promise<void> {
  const clarify = async (doubt: Doubt) => {
    const hasArrived = await findArrival(cardId, doubt);
    if (hasArrived) confirm(cardId, doubt.txId, hasArrived === 'mined');
    else if (hasArrived === false) forgetSent(doubt.txId, cardId);
  };
  await Promise.all(findDoubts(cardId).map(clarify));
}

function confirm(cardId: string, txId: string, isMined: boolean): void {
  for (const [coinType, journey] of Object.entries(journeys.read(cardId))) {
    const payment = journey?.payments.find(one => one.txId === txId);
    if (!journey || !payment || (payment.isSent && (payment.isMined || !isMined))) continue;
    // It may have arrived just now, unless it was signed long ago.
    const at = payment.isSent || Date.now() - payment.at > DAY ? payment.at : Date.now();
    const known = { ...payment, isSent: true, at, ...(isMined && { isMined }) };
    const payments = journey.payments.map(one => (one === payment ? known : one));
    writeJourney(cardId, coinType, { ...journey, payments });
  }
}

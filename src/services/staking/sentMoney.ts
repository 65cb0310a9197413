/**
 * One note for each thing that was sent: written before the payment goes out, and dropped when it can't arrive any more. The
 * notes are shown until the other side lists what was sent, and tell what counts as staked meanwhile.
 */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { equalIgnoreCase, includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { CardEntries } from '@/database/wallets/cardEntries';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getChainAccess } from '@/services/nodes/chainAccess';
import {
  isSent,
  mayBeForgotten,
  type SignedPayment,
  signedPayments,
} from '@/services/payments/signedPayments';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { BigNumber } from '@/utils/decimal';
import { decimal, listOf, maybe, recordOf } from '@/utils/schema';
import { DAY } from '@/utils/time';
import { listedAt } from './listedAt';
import { type Journey, type Payout, type SentPayment, settle } from './moneyOnItsWay';
import { findTaken, hasTaken, isDeposit, type SentRow, selectListed } from './sentPositions';
import { findDifference, readBooks, STAYING, staysInBalance, writeDifference } from './stakeBooks';

type Journeys = Partial<Record<CoinType, Journey>>;

const journey = v.looseObject({
  before: v.object({ balance: decimal, staked: decimal, leaving: decimal }),
  askedAt: v.number(),
  payments: listOf(
    'payments on their way',
    v.looseObject({ txId: v.string(), at: v.number(), taken: decimal, kept: decimal }),
  ),
  payouts: listOf(
    'payouts on their way',
    v.looseObject({ txId: v.string(), at: v.number(), amount: decimal }),
  ),
  surplus: maybe(decimal),
});

export const journeys = new CardEntries<Journeys>(
  'wallet.onItsWay.',
  {},
  recordOf('money on its way', journey),
);

/** What a payment does to the balance of a coin, and to what is staked of it. */
export interface MovedMoney extends Pick<SentPayment, 'taken' | 'kept'> {
  coinType: CoinType;
}

/** The balance of Tezos always includes what is staked. */
const isNoted = (coinType: CoinType): boolean =>
  includes(StakingSupport.UVO_OR_RO, coinType) && coinType !== CoinType.XTZ;

const currentCardId = () => selectCurrentCardId(getStore().getState());

function writeJourney(cardId: string, coinType: CoinType, journey: Journey | undefined): void {
  const { [coinType]: _, ...others } = journeys.read(cardId);
  journeys.write(cardId, { ...others, ...(journey && { [coinType]: journey }) });
}

/** What the other side lists with the same ID stays. */
function deleteNotes(
  cardId: string,
  txIds: readonly string[],
  coinType?: CoinType,
  isMeant = (_: UserDelegation) => true,
): void {
  const repository = getDelegationRepository();
  const coinTypes = coinType ? [coinType] : undefined;
  const rows = txIds.length ? repository.queryDelegationsByFilter({ cardId, coinTypes }) : [];
  for (const row of rows)
    if (row.id && txIds.includes(row.id) && isLocal(row.status) && isMeant(row))
      repository.deleteDelegation(cardId, row.id);
}

/** What is listed then takes the note's place by itself. LBTC are burnt hours before the partner lists their way back. */
const isListedByPayment = (coinType: CoinType): boolean => coinType === CoinType.BTC86;

/**
 * To be called whenever balances or stakes were stored. If both are new, the stakes are stored first: with a new balance, an
 * old list would tell what has become of earlier payments.
 *
 * @param askedAt when these balances were asked for
 */
export function countStaked(cardId: string, coinTypes: readonly CoinType[], askedAt?: number): void {
  const known = journeys.read(cardId);
  for (const coinType of coinTypes.filter(one => known[one] || staysInBalance(one))) {
    const books = readBooks(cardId, coinType);
    const { balance = new BigNumber(0) } = books;
    const last = known[coinType];
    if (!last) {
      writeDifference(cardId, coinType, findDifference(coinType, books, books.staked));
      continue;
    }
    const listed = Math.min(listedAt.read(cardId)[coinType] ?? 0, Date.now());
    const journey = {
      ...last,
      // Nobody asks for the balance of a coin that was removed from the wallet's list.
      askedAt: askedAt ?? (books.balance ? last.askedAt : Date.now()),
      payments: last.payments.map(payment => {
        // The clock may have been set back since.
        const at = Math.min(payment.at, Date.now());
        const { txId } = payment;
        // Bitcoin may wait for its block for days. Until then, only the network knows of it.
        const isJudged = listed - at > DAY && (!isListedByPayment(coinType) || books.named.includes(txId));
        return { ...payment, at, isJudged, ...(books.refused.includes(txId) && { kept: '0' }) };
      }),
    };
    const settled = settle(journey, { ...books, balance }, Date.now());
    writeJourney(cardId, coinType, settled.journey);
    // What was taken out on the chain may move nothing. `forgetListed` finds it in the list.
    const isMoved = ({ status }: UserDelegation) => status !== StakingStatus.LOCAL_CLAIMED;
    if (!isListedByPayment(coinType)) deleteNotes(cardId, settled.listed, coinType, isMoved);
    writeDifference(
      cardId,
      coinType,
      findDifference(coinType, books, settled.staked),
      settled.journey?.payments,
    );
  }
}

/** To be called whenever stakes were stored. Not every list has the payments themselves, but each has what they change. */
export function forgetListed(cardId: string, coinTypes: readonly CoinType[]): void {
  const repository = getDelegationRepository();
  for (const coinType of coinTypes) {
    const rows = repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType] });
    const listed = selectListed(rows);
    const isListed = (row: UserDelegation) => {
      if (row.extra?.taken) return hasTaken(listed, row, row.extra.taken);
      const isSame = ({ address }: UserDelegation) =>
        coinType === CoinType.ADA || equalIgnoreCase(address, row.address);
      return staysInBalance(coinType) && listed.some(isSame);
    };
    for (const row of rows)
      if (row.id && isLocal(row.status) && isListed(row)) repository.deleteDelegation(cardId, row.id);
  }
}

/** Drops the note of a payment that can't arrive any more, or that somebody removes. */
export function forgetSent(txId: string, cardId = currentCardId()): void {
  if (!cardId) return;
  deleteNotes(cardId, [txId]);
  const isOther = (note: { txId: string }) => note.txId !== txId;
  for (const [coinType, journey] of Object.entries(journeys.read(cardId))) {
    if (!journey || [...journey.payments, ...journey.payouts].every(isOther)) continue;
    const [payments, payouts] = [journey.payments.filter(isOther), journey.payouts.filter(isOther)];
    writeJourney(cardId, coinType, { ...journey, payments, payouts });
    countStaked(cardId, [coinType]);
  }
  countStaked(cardId, STAYING);
}

/** The row that stands for a payment. */
export function findSentRow(txId: string): SentRow | undefined {
  const cardId = currentCardId();
  const rows = cardId ? getDelegationRepository().queryDelegationsByFilter({ cardId }) : [];
  const { id, ...row } = rows.find(one => one.id === txId && isLocal(one.status)) ?? {};
  return id ? (row as SentRow) : undefined;
}

/**
 * What a row says of the money that it stands for. On the chains, only other payments fetch what was taken out; they say
 * themselves what they move.
 */
function readRow({ coinType, amount, status, extra }: SentRow): [MovedMoney?, string?] {
  if (status === StakingStatus.LOCAL_CLAIMED || staysInBalance(coinType)) return [];
  return isDeposit({ status, extra }) ? [{ coinType, taken: amount, kept: amount }] : [undefined, amount];
}

/**
 * Notes what a payment moves, before it is sent.
 *
 * @param row stands for what earns from then on, or for what is taken out and comes back later
 */
export function noteSent(
  { txId, recipient = '', replaces }: { txId: string; recipient?: string; replaces?: string },
  moved: readonly MovedMoney[],
  row?: SentRow,
): void {
  const cardId = currentCardId();
  if (!cardId) return;
  const [own, payout] = row ? readRow(row) : [];
  // What goes to an address of the wallet stays in its balance.
  const isForOneself = ({ coinType, taken, kept }: MovedMoney) =>
    !!recipient &&
    Number(taken) > 0 &&
    kept === '0' &&
    !!getWalletRepository().findOneByFilter({ cardId, coinType, address: recipient });
  const isTold = ({ coinType }: MovedMoney) => coinType === row?.coinType && !!(own ?? payout);
  const leaves = (money: MovedMoney) => !isTold(money) && !isForOneself(money);
  const notes = [...moved.filter(leaves), ...(own ? [own] : [])];
  for (const { coinType, taken, kept } of notes)
    addNote(cardId, coinType, { payments: [{ txId, at: Date.now(), taken, kept, recipient }], payouts: [] });
  if (row && payout)
    addNote(cardId, row.coinType, { payments: [], payouts: [{ txId, at: Date.now(), amount: payout }] });
  if (!row) return;
  const repository = getDelegationRepository();
  const { coinType } = row;
  // Only one of the two takes something out.
  const known = repository
    .queryDelegationsByFilter({ cardId, coinTypes: [coinType] })
    .filter(({ id }) => !replaces || id !== replaces);
  const taken = isDeposit(row) || isListedByPayment(coinType) ? undefined : findTaken(row, known);
  // A further step takes the place of the one before: its result may never have been listed.
  const isBefore = ({ extra }: UserDelegation) =>
    taken?.part === 'status' && extra?.taken?.part === 'status' && extra.taken.place === taken.place;
  deleteNotes(
    cardId,
    known.filter(isBefore).flatMap(({ id }) => id ?? []),
    coinType,
  );
  repository.saveDelegation(cardId, { ...row, id: txId, extra: { ...row.extra, txId, taken } });
  if (staysInBalance(coinType)) countStaked(cardId, [coinType]);
}

function addNote(
  cardId: string,
  coinType: CoinType,
  { payments, payouts }: { payments: SentPayment[]; payouts: Payout[] },
): void {
  const { balance, staked, leaving } = readBooks(cardId, coinType);
  if (!isNoted(coinType) || !balance) return;
  const journey = journeys.read(cardId)[coinType] ?? {
    before: { balance, staked, leaving },
    askedAt: 0,
    payments: [],
    payouts: [],
  };
  const known = [...journey.payments, ...journey.payouts].map(({ txId }) => txId);
  const isNew = ({ txId }: { txId: string }) => !known.includes(txId);
  writeJourney(cardId, coinType, {
    ...journey,
    payments: [...journey.payments, ...payments.filter(isNew)],
    payouts: [...journey.payouts, ...payouts.filter(isNew)],
  });
}

/** Whether the network has a payment. Undefined if nobody knows yet. */
async function findArrival(payment: SignedPayment, isOnList: boolean): Promise<boolean | undefined> {
  const is = await getChainAccess().findPayment(payment);
  // What the list lacks a day later isn't there.
  if (is === 'never') return mayBeForgotten(payment) && isOnList ? undefined : false;
  if (is === 'failed') return false;
  // The network had it, and has dropped it.
  if ((is === 'replaced' || is === 'beside') && mayBeForgotten(payment)) return false;
  return is === 'sent' || is === 'mined' || undefined;
}

/** Asks the chains about payments that may not have arrived. Never rejects. */
export async function clarifySent(cardId = currentCardId()): Promise<void> {
  if (!cardId) return;
  const rows = getDelegationRepository().queryDelegationsByFilter({ cardId });
  const isYoung = ({ at }: { at: number }) => Math.abs(Date.now() - at) <= DAY;
  const notes: (Pick<SentPayment, 'txId' | 'at' | 'isSent'> & { isOnList?: boolean })[] = [
    ...Object.entries(journeys.read(cardId)).flatMap(([coinType, journey]) => [
      ...(journey?.payments ?? []).map(payment => ({ ...payment, isOnList: !isListedByPayment(coinType) })),
      // They take weeks.
      ...(journey?.payouts ?? []).filter(isYoung).map(payout => ({ ...payout, isSent: true })),
    ]),
    // Most of these have no other note.
    ...rows
      .filter(row => isLocal(row.status) && !readRow(row).length)
      .map(({ id = '' }) => ({ txId: id, at: Date.now() })),
  ];
  await Promise.all(
    notes.map(async note => {
      const { txId } = note;
      const payment = signedPayments.find(txId);
      // Of those that were sent, only the records of the last ones are kept.
      if (!payment && note.isSent && !isYoung(note)) return;
      if (!payment) return forgetSent(txId, cardId);
      const hasArrived = await findArrival(payment, !!note.isOnList).catch(() => undefined);
      if (hasArrived === false) forgetSent(txId, cardId);
      else if (hasArrived || isSent(payment)) confirm(cardId, txId);
    }),
  );
}

function confirm(cardId: string, txId: string): void {
  for (const [coinType, journey] of Object.entries(journeys.read(cardId))) {
    const isMeant = (payment: SentPayment) => payment.txId === txId && !payment.isSent;
    if (!journey?.payments.some(isMeant)) continue;
    const payments = journey.payments.map(payment => {
      if (!isMeant(payment)) return payment;
      // It may have arrived just now, unless it was signed long ago.
      const at = Date.now() - payment.at > DAY ? payment.at : Date.now();
      return { ...payment, isSent: true, at };
    });
    writeJourney(cardId, coinType, { ...journey, payments });
  }
}

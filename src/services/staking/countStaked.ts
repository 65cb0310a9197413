/**
 * Stores what the other side lists as staked, and tells what counts as staked. What was sent from here has a journey and a row
 * of its own until the balance and the list have it.
 */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { type DelegationFilter, getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { CardEntries } from '@/database/wallets/cardEntries';
import { decimal, listOf, maybe, recordOf } from '@/utils/schema';
import { DAY } from '@/utils/time';
import { listedAt } from './listedAt';
import { type Journey, type Settled, settle } from './moneyOnItsWay';
import { hasTaken, selectListed } from './sentPositions';
import { findDifference, readBooks, staysInBalance, writeDifference } from './stakeBooks';

type Journeys = Partial<Record<CoinType, Journey>>;

const journey = v.looseObject({
  before: v.object({ balance: decimal, staked: decimal, leaving: decimal }),
  askedAt: v.number(),
  payments: listOf(
    'payments on their way',
    v.looseObject({
      txId: v.string(),
      at: v.number(),
      taken: decimal,
      kept: decimal,
      balanceBefore: maybe(decimal),
    }),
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

export function writeJourney(cardId: string, coinType: CoinType, journey: Journey | undefined): void {
  const { [coinType]: _, ...others } = journeys.read(cardId);
  journeys.write(cardId, { ...others, ...(journey && { [coinType]: journey }) });
}

/** All rows of a coin: what is listed, and the notes. */
export const readRows = (cardId: string, coinType: CoinType): UserDelegation[] =>
  getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [coinType] });

/** Those among these rows. What the other side lists stays. */
export function deleteNotes(cardId: string, rows: readonly UserDelegation[]): void {
  for (const { id, status } of rows)
    if (id && isLocal(status)) getDelegationRepository().deleteDelegation(cardId, id);
}

/** What is listed then takes the note's place by itself. LBTC are burnt hours before the partner lists their way back. */
export const isListedByPayment = (coinType: CoinType): boolean => coinType === CoinType.BTC86;

type Stored = ReturnType<typeof readBooks>;

/** Ends what both sides have by now. */
function settleSent(cardId: string, coinType: CoinType, last: Journey, books: Stored, askedAt?: number) {
  const listed = Math.min(listedAt.read(cardId)[coinType] ?? 0, Date.now());
  const payments = last.payments.map(payment => {
    // The clock may have been set back since.
    const at = Math.min(payment.at, Date.now());
    const { txId } = payment;
    // Bitcoin may wait for its block for days. Until then, only the network knows of it.
    const isJudged = listed - at > DAY && (!isListedByPayment(coinType) || books.named.includes(txId));
    return { ...payment, at, isJudged, ...(books.refused.includes(txId) && { kept: '0' }) };
  });
  // Nobody asks for the balance of a coin that was removed from the wallet's list.
  const journey = { ...last, askedAt: askedAt ?? (books.balance ? last.askedAt : Date.now()), payments };
  const settled = settle(journey, { ...books, balance: books.balance ?? 0 }, Date.now());
  writeJourney(cardId, coinType, settled.journey);
  // What was taken out on the chain may move nothing. `deleteListed` finds it in the list.
  const isOver = ({ id = '', status }: UserDelegation) =>
    status !== StakingStatus.LOCAL_CLAIMED && settled.listed.includes(id);
  if (!isListedByPayment(coinType)) deleteNotes(cardId, readRows(cardId, coinType).filter(isOver));
  return settled;
}

/**
 * To be called whenever balances were stored. If the stakes are new, too, they are stored first: with a new balance, an old
 * list would tell what has become of earlier payments.
 *
 * @param askedAt when these balances were asked for
 */
export function countStaked(cardId: string, coinTypes: readonly CoinType[], askedAt?: number): void {
  const known = journeys.read(cardId);
  for (const coinType of coinTypes.filter(one => known[one] || staysInBalance(one))) {
    const books = readBooks(cardId, coinType);
    const last = known[coinType];
    const { staked, journey }: Pick<Settled, 'staked' | 'journey'> = last
      ? settleSent(cardId, coinType, last, books, askedAt)
      : books;
    writeDifference(cardId, coinType, findDifference(coinType, books, staked), journey?.payments);
  }
}

/** Not every list has the payments themselves, but each has what they change. */
function deleteListed(cardId: string, coinType: CoinType): void {
  const rows = readRows(cardId, coinType);
  const listed = selectListed(rows);
  const isListed = (row: UserDelegation) => {
    if (row.extra?.taken) return hasTaken(listed, row, row.extra.taken);
    const isSame = ({ address }: UserDelegation) =>
      coinType === CoinType.ADA || equalIgnoreCase(address, row.address);
    return staysInBalance(coinType) && listed.some(isSame);
  };
  deleteNotes(cardId, rows.filter(isListed));
}

/**
 * Takes the place of all that was listed for these addresses.
 *
 * @param askedAt when it was asked for
 * @param partial those of the coins of which something may be missing
 */
export function storeStakes(
  filter: Required<DelegationFilter>,
  rows: UserDelegation[],
  askedAt: number,
  partial: readonly CoinType[] = [],
): void {
  const { cardId, coinTypes } = filter;
  getDelegationRepository().refreshDelegationsByFilter(filter, rows);
  const whole = coinTypes.filter(coinType => !partial.includes(coinType));
  listedAt.note(cardId, whole, askedAt);
  for (const coinType of coinTypes) deleteListed(cardId, coinType);
  countStaked(cardId, coinTypes);
}

/**
 * Money that was sent from this phone, and that the other side doesn't list yet. The same rule for all products: it counts
 * once, from when the balance lacks it until the other side shows it, however long that takes.
 */
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import type { StakingValidator } from '@/state/stakingInfo';
import { BigNumber } from '@/utils/decimal';
import { sumStaked } from './stakeAssets';
import { readStoredPositions } from './storedPositions';
import { GauntletUsdcRefundDirection } from './userStakingMapper';

/** Marks a deposit. `isOwed` keeps it in the total after its time has run out. */
export const DEPOSIT_NOTE = { direction: GauntletUsdcRefundDirection.Deposit, isOwed: true } as const;

interface SentDeposit extends Pick<UserDelegation, 'coinType' | 'address' | 'amount'> {
  txId: string;
  validator: StakingValidator;
}

/** The row of a deposit until its source lists it. */
export const mapSentDeposit = ({ txId, validator, ...deposit }: SentDeposit): UserDelegation => ({
  ...deposit,
  validatorAddress: validator.address[0] ?? '',
  validatorName: validator.name,
  ...(validator.protocol && { validatorProtocol: validator.protocol }),
  validatorIconUrl: validator.iconUrl ?? '',
  id: txId,
  status: StakingStatus.LOCAL_PENDING,
  extra: { ...DEPOSIT_NOTE, txId, held: readStoredBooks(deposit.coinType, deposit.address).held },
  excludeFromStakedTotal: true,
});

/** True for a deposit sent from here, false for a withdrawal. */
export const isDeposit = ({ status, extra }: Pick<UserDelegation, 'status' | 'extra'>): boolean =>
  extra?.direction
    ? extra.direction === GauntletUsdcRefundDirection.Deposit
    : status === StakingStatus.LOCAL_PENDING;

/** Sent from here, and part of what the other side lists by now. */
const isSettled = ({ status, excludeFromStakedTotal, extra }: UserDelegation): boolean =>
  !isLocal(status) && !!excludeFromStakedTotal && !!extra?.txId;

/** What the other side lists. Only this can be voted with, claimed or taken out. */
export const selectListed = <Row extends UserDelegation>(rows: readonly Row[]): Row[] =>
  rows.filter(row => !isLocal(row.status) && !isSettled(row));

/** What the other side has of an address. */
export interface Books {
  /** The earning amount. */
  principal?: string;
  /** The earning amount, and everything that is on its way in or out. */
  held?: string;
}

/** Sums up the rows that came from the other side. */
export function readBooks(rows: readonly UserDelegation[]): Required<Books> {
  const counted = rows.filter(
    ({ status, excludeFromStakedTotal }) => !isLocal(status) && !excludeFromStakedTotal,
  );
  const earning = counted.filter(({ status }) => status === StakingStatus.CONFIRMED);
  return { principal: sumStaked(earning), held: sumStaked(counted) };
}

/** To be noted with a payment, to see later whether it has arrived. */
export const readStoredBooks = (coinType: string, address: string): Required<Books> =>
  readBooks(readStoredPositions(coinType, address));

/** The other side may count slightly less than was sent. */
const COUNTED_SHARE = 0.9;

/**
 * Not every source lists transactions. A payment sent from here counts as processed once the amounts have changed by as
 * much; its local row is then neither shown nor counted. Deposits are compared with everything that is held, too, because a
 * withdrawal may lower the earning amount meanwhile.
 */
export function settleSent(known: readonly UserDelegation[], books: Books): UserDelegation[] {
  const sums = new Map<string, BigNumber>();
  const hasGrown = (figure: keyof Books, { amount, extra }: UserDelegation) => {
    const [before, now] = [extra?.[figure], books[figure]];
    if (before === undefined || now === undefined) return false;
    const key = `${figure}/${before}`;
    const sum = (sums.get(key) ?? new BigNumber(0)).plus(amount);
    sums.set(key, sum);
    return new BigNumber(now).minus(String(before)).gte(sum.times(COUNTED_SHARE));
  };
  const hasMoved = ({ amount, extra }: UserDelegation) =>
    new BigNumber(books.principal ?? 0)
      .minus(String(extra?.principal ?? 0))
      .abs()
      .gte(new BigNumber(amount).times(COUNTED_SHARE));
  return known
    .filter(({ status }) => isLocal(status))
    .filter(row => {
      if (!isDeposit(row)) return hasMoved(row);
      const [earns, isHeld] = [hasGrown('principal', row), hasGrown('held', row)];
      return earns || isHeld;
    })
    .map(row => ({ ...row, status: StakingStatus.CONFIRMED, excludeFromStakedTotal: true }));
}

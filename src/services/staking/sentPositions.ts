/** The rows of what was sent from this phone, and isn't listed by the other side yet. They are the same for all products. */
import { isToken } from '@/coins/coinType';
import { equalIgnoreCase } from '@/coins/lists';
import {
  isFree,
  isLeaving,
  isLocal,
  StakingStatus,
  type TakenPart,
  type UserDelegation,
} from '@/database/delegations/userDelegation';
import type { StakingValidator } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { countedAmount, sumStaked } from './stakeAssets';
import { GauntletUsdcRefundDirection } from './userStakingMapper';

/** The row that stands for a payment. Its ID is that of the payment. */
export type SentRow = Omit<UserDelegation, 'id'>;

interface SentDeposit extends Pick<UserDelegation, 'coinType' | 'address' | 'amount'> {
  validator: StakingValidator;
}

/** The row of a deposit until its source lists it. */
export const mapSentDeposit = ({ validator, ...deposit }: SentDeposit): SentRow => ({
  ...deposit,
  validatorAddress: validator.address[0] ?? '',
  validatorName: validator.name,
  ...(validator.protocol && { validatorProtocol: validator.protocol }),
  validatorIconUrl: validator.iconUrl ?? '',
  status: StakingStatus.LOCAL_PENDING,
  extra: { direction: GauntletUsdcRefundDirection.Deposit },
});

/**
 * Several rows can be in one place: an address has one stake of a coin, whoever gets its votes. Each stake on Solana has its
 * own, and so has each product for a token, and each order of a vault.
 */
function placeOf(row: SentRow): string {
  const { coinType, address, validatorAddress, extra } = row;
  const product = isToken(coinType) && validatorAddress;
  return [address, product, isLeaving(row), isFree(row), extra?.stakeAccount, extra?.txId]
    .join('/')
    .toLowerCase();
}

interface SentClaim extends Pick<TakenPart, 'isOut'>, Pick<UserDelegation, 'amount'> {
  position: UserDelegation;
  part?: TakenPart['part'];
}

/** The row of what is taken out of a position on the chain. */
export const mapSentClaim = ({ position, amount, part = 'amount', isOut }: SentClaim): SentRow => ({
  coinType: position.coinType,
  address: position.address,
  validatorAddress: position.validatorAddress,
  validatorName: position.validatorName,
  ...(position.validatorProtocol && { validatorProtocol: position.validatorProtocol }),
  validatorIconUrl: position.validatorIconUrl,
  amount: part === 'amount' ? countedAmount({ ...position, amount }) : amount,
  status: StakingStatus.LOCAL_CLAIMED,
  extra: {
    stakeAccount: position.extra?.stakeAccount,
    taken: { place: placeOf(position), part, isOut, ...(part === 'status' && { left: position.status }) },
  },
});

/** True for a deposit sent from here, false for a withdrawal. */
export const isDeposit = ({ status, extra }: Pick<UserDelegation, 'status' | 'extra'>): boolean =>
  extra?.direction
    ? extra.direction === GauntletUsdcRefundDirection.Deposit
    : status === StakingStatus.LOCAL_PENDING;

/** What the other side lists. Only this can be voted with, claimed or taken out. */
export const selectListed = <Row extends UserDelegation>(rows: readonly Row[]): Row[] =>
  rows.filter(({ status }) => !isLocal(status) && status !== StakingStatus.LOCAL_DIFFERENCE);

/** The step that it lacked was sent. */
const isWaiting = (row: UserDelegation, { place, part, left }: TakenPart): boolean =>
  part === 'status' && placeOf(row) === place && row.status === left;

const sumAt = (rows: readonly UserDelegation[], { place, part }: TakenPart): BigNumber =>
  BigNumber.sum(0, ...rows.filter(row => placeOf(row) === place).map(row => readDecimal(row[part]) ?? 0));

/**
 * The positions as they are known here: what is listed, less what was taken out since, and what was sent and isn't listed
 * yet. So nothing is taken out twice, and the amounts agree.
 */
export function showPositions<Row extends UserDelegation>(
  rows: readonly Row[],
): { listed: Row[]; sent: Row[] } {
  const sent = rows.filter(({ status }) => isLocal(status));
  let listed = selectListed(rows);
  for (const { status, extra } of sent) {
    const { taken } = extra ?? {};
    if (taken?.left === undefined || status === StakingStatus.LOCAL_EXPIRED) continue;
    if (taken.part === 'status') {
      listed = listed.map(row =>
        isWaiting(row, taken) ? { ...row, status: StakingStatus.LOCAL_PENDING } : row,
      );
      continue;
    }
    const { part } = taken;
    let excess = sumAt(listed, taken).minus(taken.left);
    const isThere = (row: Row) => placeOf(row) === taken.place;
    const whole = listed.find(row => isThere(row) && readDecimal(row[part])?.eq(excess));
    listed = listed.flatMap(row => {
      const held = readDecimal(row[part]);
      if (!held || !excess.gt(0) || !isThere(row) || (whole && row !== whole)) return [row];
      const left = BigNumber.max(held.minus(excess), 0);
      excess = excess.minus(held).plus(left);
      return left.isZero() && part === 'amount' ? [] : [{ ...row, [part]: left.toFixed() }];
    });
  }
  return { listed, sent: sent.filter(({ extra }) => !extra?.taken?.isOut) };
}

const sumLeaving = (rows: readonly UserDelegation[], address: string): string =>
  sumStaked(rows.filter(row => isLeaving(row) && equalIgnoreCase(row.address, address)));

/** What a withdrawal is taken out of, and what it leaves there. `known` are all rows of the coin. */
export function findTaken(withdrawal: SentRow, known: readonly UserDelegation[]): TakenPart {
  const { address, amount, extra } = withdrawal;
  const taken = extra?.taken ?? { place: placeOf(withdrawal), part: 'amount' };
  const { listed, sent } = showPositions(known);
  const others = sent.filter(row => !isDeposit(row) && equalIgnoreCase(row.address, address));
  return {
    left: sumAt(listed, taken).minus(amount).toFixed(),
    leaving: BigNumber.sum(sumLeaving(listed, address), ...others.map(row => row.amount)).toFixed(),
    ...taken,
  };
}

/**
 * The list has a last step once the status has changed. It has a withdrawal once about as much is missing, or is on its way
 * out: new stakes may hide what is missing.
 */
export function hasTaken(
  listed: readonly UserDelegation[],
  { address, amount }: UserDelegation,
  taken: TakenPart,
): boolean {
  if (taken.part === 'status') return !listed.some(row => isWaiting(row, taken));
  const half = new BigNumber(amount).div(2);
  return (
    sumAt(listed, taken).lte(half.plus(taken.left ?? 0)) ||
    half.plus(taken.leaving ?? 0).lte(sumLeaving(listed, address))
  );
}

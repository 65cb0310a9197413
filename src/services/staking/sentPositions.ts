/** The rows of what was sent from this phone, and isn't listed by the other side yet. They are the same for all products. */
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import type { StakingValidator } from '@/state/stakingInfo';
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

/** True for a deposit sent from here, false for a withdrawal. */
export const isDeposit = ({ status, extra }: Pick<UserDelegation, 'status' | 'extra'>): boolean =>
  extra?.direction
    ? extra.direction === GauntletUsdcRefundDirection.Deposit
    : status === StakingStatus.LOCAL_PENDING;

/** What the other side lists. Only this can be voted with, claimed or taken out. */
export const selectListed = <Row extends UserDelegation>(rows: readonly Row[]): Row[] =>
  rows.filter(({ status }) => !isLocal(status) && status !== StakingStatus.LOCAL_DIFFERENCE);

/**
 * Sent from this phone, and not listed yet. Staked ADA never leaves the balance and has no row of its own: what counts is
 * shown in its place.
 */
export function selectSent<Row extends UserDelegation>(rows: readonly Row[]): Row[] {
  const sent = rows.filter(({ status }) => isLocal(status));
  if (sent.length || selectListed(rows).length) return sent;
  return rows
    .filter(({ amount }) => Number(amount) > 0)
    .map(row => ({ ...row, status: StakingStatus.LOCAL_PENDING }));
}

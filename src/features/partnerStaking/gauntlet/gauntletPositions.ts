/** The positions in the partner's vault: shares, and orders that haven't been filled yet. */
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { SECOND } from '@/utils/time';

export enum UiGauntletStakingItemStatus {
  Staked = 'staked',
  Processing = 'processing',
  DepositExpired = 'depositExpired',
  Redeeming = 'redeeming',
  RedeemExpired = 'redeemExpired',
  /** Sent from here, and not listed by the backend in time. */
  NotSeen = 'notSeen',
}

/** The order has expired, and its payment can be refunded. */
const isRefundableRequest = (
  { extra, expiration }: Pick<UserDelegation, 'extra' | 'expiration'>,
  now: number,
): boolean => !!extra?.txId && !!expiration && expiration * SECOND <= now;

export function toUiStatus(
  position: Pick<UserDelegation, 'status' | 'extra' | 'expiration'>,
  now: number,
): UiGauntletStakingItemStatus {
  const { Staked, Processing, DepositExpired, Redeeming, RedeemExpired, NotSeen } =
    UiGauntletStakingItemStatus;
  if (position.status === StakingStatus.CONFIRMED) return Staked;
  if (position.status === StakingStatus.LOCAL_EXPIRED) return NotSeen;
  const isExpired = isRefundableRequest(position, now);
  if (position.extra?.direction === GauntletUsdcRefundDirection.Redeem)
    return isExpired ? RedeemExpired : Redeeming;
  return isExpired ? DepositExpired : Processing;
}

/** The positions in the partner's vault: shares, and orders that haven't been filled yet. */
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { isRefundable } from '@/services/staking/missingSteps';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';

export enum UiGauntletStakingItemStatus {
  Staked = 'staked',
  Processing = 'processing',
  DepositExpired = 'depositExpired',
  Redeeming = 'redeeming',
  RedeemExpired = 'redeemExpired',
  /** Sent from here, and not listed by the backend in time. */
  NotSeen = 'notSeen',
}

export function toUiStatus(
  position: Pick<UserDelegation, 'status' | 'extra' | 'expiration'>,
  now: number,
): UiGauntletStakingItemStatus {
  const { Staked, Processing, DepositExpired, Redeeming, RedeemExpired, NotSeen } =
    UiGauntletStakingItemStatus;
  if (position.status === StakingStatus.CONFIRMED) return Staked;
  if (position.status === StakingStatus.LOCAL_EXPIRED) return NotSeen;
  const isExpired = isRefundable(position, now);
  if (position.extra?.direction === GauntletUsdcRefundDirection.Redeem)
    return isExpired ? RedeemExpired : Redeeming;
  return isExpired ? DepositExpired : Processing;
}

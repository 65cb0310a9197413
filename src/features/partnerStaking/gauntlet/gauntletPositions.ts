/** The positions in the partner's vault: shares, and orders that haven't been filled yet. */
import { isPreparation, type StakingStep, withPosition } from '@/chains/wallet/stakingRoad';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { mapSentClaim, mapSentDeposit, type SentRow } from '@/services/staking/sentPositions';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { MINUTE, SECOND } from '@/utils/time';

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

/** The backend usually lists a new order within this time. After it, the user can check again, or remove it. */
const LOCAL_LIFETIME_MS = 5 * MINUTE;

export const mapLocalPendingDeposit = (deposit: Parameters<typeof mapSentDeposit>[0]): SentRow => ({
  ...mapSentDeposit(deposit),
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
});

/** Until the backend reports a smaller position, a withdrawal still counts as part of it. */
export const mapLocalPendingRedeem = ({
  amount,
  position,
}: {
  amount: string;
  position: UserDelegation;
}): SentRow => ({
  ...mapSentClaim({ position, amount }),
  status: StakingStatus.LOCAL_PENDING,
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
  extra: { direction: GauntletUsdcRefundDirection.Redeem },
});

/** An approval moves nothing. The vault may round the amount. */
export const noteOrder = (step: StakingStep, position: SentRow): StakingStep =>
  isPreparation(step) ? step : withPosition(step, { ...position, amount: step.amount ?? position.amount });

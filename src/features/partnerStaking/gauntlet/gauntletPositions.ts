/** The positions in the partner's vault: shares, and orders that haven't been filled yet. */
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import type { StakingValidator } from '@/state/stakingInfo';
import { MINUTE, SECOND } from '@/utils/time';

export enum UiGauntletStakingItemStatus {
  Staked = 'staked',
  Processing = 'processing',
  DepositExpired = 'depositExpired',
  Redeeming = 'redeeming',
  RedeemExpired = 'redeemExpired',
}

/** The order has expired, and its payment can be refunded. */
export const isRefundableRequest = ({
  extra,
  expiration,
}: Pick<UserDelegation, 'extra' | 'expiration'>): boolean =>
  !!extra?.txId && !!expiration && expiration * SECOND <= Date.now();

export function toUiStatus(
  position: Pick<UserDelegation, 'status' | 'extra' | 'expiration'>,
): UiGauntletStakingItemStatus {
  const { Staked, Processing, DepositExpired, Redeeming, RedeemExpired } = UiGauntletStakingItemStatus;
  if (position.status === StakingStatus.CONFIRMED) return Staked;
  const isExpired = isRefundableRequest(position);
  if (position.extra?.direction === GauntletUsdcRefundDirection.Redeem)
    return isExpired ? RedeemExpired : Redeeming;
  return isExpired ? DepositExpired : Processing;
}

/** How long a new order is shown from local data at most. Usually, the backend lists it earlier. */
const LOCAL_LIFETIME_MS = 5 * MINUTE;

interface Sent {
  txId: string;
  amount: string;
}

export const mapLocalPendingDeposit = ({
  txId,
  amount,
  validator,
  ...place
}: Sent &
  Pick<UserDelegation, 'coinType' | 'address'> & { validator: StakingValidator }): UserDelegation => ({
  ...place,
  validatorAddress: validator.address[0] ?? '',
  validatorName: validator.name,
  ...(validator.protocol && { validatorProtocol: validator.protocol }),
  validatorIconUrl: validator.iconUrl ?? '',
  id: txId,
  amount,
  status: StakingStatus.LOCAL_PENDING,
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
  extra: { direction: GauntletUsdcRefundDirection.Deposit, txId },
  excludeFromStakedTotal: true,
});

/** Until the backend reports a smaller position, a withdrawal still counts as part of it. */
export const mapLocalPendingRedeem = ({
  txId,
  amount,
  position,
}: Sent & { position: UserDelegation }): UserDelegation => ({
  coinType: position.coinType,
  address: position.address,
  validatorAddress: position.validatorAddress,
  validatorName: position.validatorName,
  ...(position.validatorProtocol && { validatorProtocol: position.validatorProtocol }),
  validatorIconUrl: position.validatorIconUrl,
  id: txId,
  amount,
  status: StakingStatus.LOCAL_PENDING,
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
  extra: { direction: GauntletUsdcRefundDirection.Redeem, txId },
  excludeFromStakedTotal: true,
});

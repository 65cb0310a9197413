/** The positions with the partner, including recent transactions that it doesn't list yet. */
import type { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { ProviderName } from '@/services/staking/providers';
import { DEPOSIT_NOTE, isDeposit, readStoredBooks } from '@/services/staking/sentPositions';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DAY } from '@/utils/time';
import { createDopplerPayloadExtractor, type DopplerSignedPayload } from './dopplerPayloadExtractor';

export enum UiDopplerStakingItemStatus {
  Staked = 'staked',
  Unstake = 'unstake',
  Claimable = 'claimable',
  /** Sent from here, but not listed by the partner yet. */
  DepositSent = 'depositSent',
  WithdrawalSent = 'withdrawalSent',
  /** The partner hasn't listed it in time. */
  NotSeen = 'notSeen',
}

const { Staked, Unstake, Claimable, DepositSent, WithdrawalSent, NotSeen } = UiDopplerStakingItemStatus;

export function toUiStatus({
  status,
  extra,
}: Pick<UserDelegation, 'status' | 'extra'>): UiDopplerStakingItemStatus {
  if (status === StakingStatus.LOCAL_EXPIRED) return NotSeen;
  if (isLocal(status)) return isDeposit({ status, extra }) ? DepositSent : WithdrawalSent;
  if (status === StakingStatus.UNBONDING) return Unstake;
  return status === StakingStatus.CLAIMABLE ? Claimable : Staked;
}

/** The partner may take long to list a deposit. After this time, the user can check again, or remove it. */
const USUAL_WAIT_MS = DAY;

/** Stores a sent deposit or withdrawal. Other transactions of the page are ignored. */
export function noteSigned(
  coinType: CoinType,
  payload: DopplerSignedPayload,
  vaults: readonly string[],
): void {
  const signed = createDopplerPayloadExtractor(coinType, payload);
  const amount = signed.stakeAmount ?? signed.unstakeAmount;
  const { toAddress: validatorAddress } = signed.rawData;
  if (!amount || !includes(vaults, validatorAddress)) return;
  const { txId, userAddress: address, isStakeAction } = signed;
  getDelegationRepository().saveDelegation(requireCurrentCardId(getStore().getState(), 'noteSigned'), {
    id: txId,
    coinType,
    address,
    validatorAddress,
    validatorName: ProviderName.Doppler,
    validatorIconUrl: '',
    amount,
    status: isStakeAction ? StakingStatus.LOCAL_PENDING : StakingStatus.LOCAL_UNSTAKE_PENDING,
    excludeFromStakedTotal: true,
    localPendingLifetimeMs: USUAL_WAIT_MS,
    // Until it is paid out, a withdrawal still counts as part of the position.
    extra: {
      ...(isStakeAction && DEPOSIT_NOTE),
      txId,
      ...(payload.isUnclear && { isUnclear: true }),
      ...readStoredBooks(coinType, address),
    },
  });
}

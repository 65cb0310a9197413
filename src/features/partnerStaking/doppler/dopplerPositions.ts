/** What somebody has with the partner, and what they have just signed there. */
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { isDeposit, readBooks } from '@/services/doppler/dopplerSources';
import { ProviderName } from '@/services/staking/providers';
import { readStoredPositions } from '@/services/staking/storedPositions';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DAY } from '@/utils/time';
import { DEPOSIT_NOTE } from '../sentNotes';
import { createDopplerPayloadExtractor, type DopplerSignedPayload } from './dopplerPayloadExtractor';

export enum UiDopplerStakingItemStatus {
  Staked = 'staked',
  Unstake = 'unstake',
  Claimable = 'claimable',
  /** Signed here; the partner hasn't counted it yet. */
  DepositSent = 'depositSent',
  WithdrawalSent = 'withdrawalSent',
}

const { Staked, Unstake, Claimable, DepositSent, WithdrawalSent } = UiDopplerStakingItemStatus;

export function toUiStatus({
  status,
  extra,
}: Pick<UserDelegation, 'status' | 'extra'>): UiDopplerStakingItemStatus {
  if (isLocal(status)) return isDeposit({ status, extra }) ? DepositSent : WithdrawalSent;
  if (status === StakingStatus.UNBONDING) return Unstake;
  return status === StakingStatus.CLAIMABLE ? Claimable : Staked;
}

/** All but what was sent from here and is in the partner's books by now. */
export const selectShownPositions = <Row extends UserDelegation>(rows: readonly Row[]): Row[] =>
  rows.filter(({ status, excludeFromStakedTotal }) => isLocal(status) || !excludeFromStakedTotal);

/** The partner may take days to count a deposit. It shows and counts for as long. */
const LONGEST_WAIT_MS = 60 * DAY;

/** Notes a deposit or a withdrawal. Whatever else a page has signed is none of the vault's. */
export function noteSigned(coinType: CoinType, payload: DopplerSignedPayload): void {
  const { validatorAddress } = getDopplerCoinConfig(coinType);
  const signed = createDopplerPayloadExtractor(coinType, payload);
  const amount = signed.stakeAmount ?? signed.unstakeAmount;
  if (!amount || !equalIgnoreCase(signed.rawData.toAddress, validatorAddress)) return;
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
    localPendingLifetimeMs: LONGEST_WAIT_MS,
    // What is asked back still counts among what the partner has.
    extra: {
      ...(isStakeAction && DEPOSIT_NOTE),
      txId,
      ...(payload.isUnclear && { isUnclear: true }),
      ...readBooks(readStoredPositions(coinType, address).filter(({ status }) => !isLocal(status))),
    },
  });
}

/** What somebody has with the partner, and what they have just signed there. */
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getDopplerCoinConfig } from '@/services/doppler/dopplerClient';
import { ProviderName } from '@/services/staking/providers';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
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

export function toUiStatus({ status }: Pick<UserDelegation, 'status'>): UiDopplerStakingItemStatus {
  if (status === StakingStatus.LOCAL_PENDING) return DepositSent;
  if (status === StakingStatus.LOCAL_UNSTAKE_PENDING) return WithdrawalSent;
  if (status === StakingStatus.UNBONDING) return Unstake;
  return status === StakingStatus.CLAIMABLE ? Claimable : Staked;
}

const findPrincipal = (rows: readonly UserDelegation[], owner: string): string =>
  rows.find(({ address, status }) => status === StakingStatus.CONFIRMED && equalIgnoreCase(address, owner))
    ?.amount ?? '0';

/** The partner names no transactions: what was sent shows until the deposit there is another than it was then. */
export const selectShownPositions = <Row extends UserDelegation>(rows: readonly Row[]): Row[] =>
  rows.filter(
    ({ status, address, extra }) =>
      !isLocal(status) ||
      (status !== StakingStatus.LOCAL_EXPIRED && extra?.principal === findPrincipal(rows, address)),
  );

/** Notes a deposit or a withdrawal. Whatever else a page has signed is none of the vault's. */
export function noteSigned(coinType: CoinType, payload: DopplerSignedPayload): void {
  const { validatorAddress } = getDopplerCoinConfig(coinType);
  const signed = createDopplerPayloadExtractor(coinType, payload);
  const amount = signed.stakeAmount ?? signed.unstakeAmount;
  if (!amount || !equalIgnoreCase(signed.rawData.toAddress, validatorAddress)) return;
  const cardId = requireCurrentCardId(getStore().getState(), 'noteSigned');
  const repository = getDelegationRepository();
  const address = signed.userAddress;
  const known = repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType], addresses: [address] });
  const shown = selectShownPositions(known);
  for (const row of known) if (row.id && !shown.includes(row)) repository.deleteDelegation(cardId, row.id);
  repository.saveDelegation(cardId, {
    id: signed.txId,
    coinType,
    address,
    validatorAddress,
    validatorName: ProviderName.Doppler,
    validatorIconUrl: '',
    amount,
    status: signed.isStakeAction ? StakingStatus.LOCAL_PENDING : StakingStatus.LOCAL_UNSTAKE_PENDING,
    excludeFromStakedTotal: true,
    extra: { txId: signed.txId, principal: findPrincipal(known, address) },
  });
}

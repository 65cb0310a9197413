/** The positions with the partner, including recent transactions that it doesn't list yet. */
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import {
  DOPPLER_COIN_TYPES,
  getDopplerCoinConfig,
  hasDopplerCoinConfig,
} from '@/services/doppler/dopplerClient';
import { ProviderName } from '@/services/staking/providers';
import { isDeposit, type SentRow } from '@/services/staking/sentPositions';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { DAY } from '@/utils/time';
import { createDopplerPayloadExtractor } from './dopplerPayloadExtractor';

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

/**
 * The row that stands for a deposit or withdrawal. Undefined for other transactions of the page. It was opened for one vault,
 * and also leads to the others.
 */
export function findPosition(
  opened: CoinType,
  address: string,
  rawData: RawData,
  vaults: readonly string[],
): SentRow | undefined {
  const isOnSameChain = (coinType: CoinType) => getMainCoin(coinType) === getMainCoin(rawData.coinType);
  const asked = [opened, ...DOPPLER_COIN_TYPES].find(isOnSameChain);
  if (!asked) return undefined;
  const read = (coin: CoinType) =>
    createDopplerPayloadExtractor(coin, { signedResult: '', signContext: { rawData } });
  const { unstakeAmount } = read(asked);
  // A deposit is paid in the vault's own coin.
  const isOfVault = !unstakeAmount && hasDopplerCoinConfig(rawData.coinType);
  const { coinType, validatorAddress: usual } = getDopplerCoinConfig(isOfVault ? rawData.coinType : asked);
  const { stakeAmount } = read(coinType);
  const amount = stakeAmount ?? unstakeAmount;
  const { toAddress: validatorAddress } = rawData;
  if (!amount || !includes([usual, ...vaults], validatorAddress)) return undefined;
  return {
    coinType,
    address,
    validatorAddress,
    validatorName: ProviderName.Doppler,
    validatorIconUrl: '',
    amount,
    status: stakeAmount ? StakingStatus.LOCAL_PENDING : StakingStatus.LOCAL_UNSTAKE_PENDING,
    localPendingLifetimeMs: USUAL_WAIT_MS,
    ...(stakeAmount && { extra: { direction: GauntletUsdcRefundDirection.Deposit } }),
  };
}

/*
 * Builds the requests for each step of staking TRX; signing and sending happen elsewhere. Staking
 * takes two transactions, stake to freeze and then finish to vote, and withdraw is a separate
 * request from unstake. Only unstake asks the network, to learn which resource the TRX are frozen
 * for.
 */
import { moveDecimal } from '@/coins/units';
import { isOldStake } from '@/database/delegations/userDelegation';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type HeldPosition, requestOf, type StakingRoad } from '../wallet/stakingRoad';
import { ResourceCode, TronDataType, type TronRawData } from './tronRawData';
import { getTronWebClient } from './tronWebClient';
import { TRX_DECIMALS } from './trxContracts';

/** One vote per whole TRX. */
const toVotes = (amount: string | BigNumber): number =>
  new BigNumber(amount).integerValue(BigNumber.ROUND_DOWN).toNumber();

/**
 * Adds the amounts before toVotes rounds down: 10.6 and 5.7 give 16.3 and so 16 votes, where
 * rounding each would give 15. The leading 0 covers a holder without frozen positions, and an
 * unreadable amount counts as 0.
 */
const frozenAt = ({ positions }: Pick<HeldPosition, 'positions'>): BigNumber =>
  BigNumber.sum(0, ...positions.filter(isFrozen).map(({ amount }) => readDecimal(amount) ?? 0));

/**
 * Compared exactly, including case. A status that isn't in this list counts as frozen and adds
 * votes.
 */
const LEAVING: readonly string[] = ['lock', 'Unlock', 'UNBONDING'];
const isFrozen = ({ status }: HeldPosition['position']): boolean => !LEAVING.includes(status);

/**
 * TRX are frozen for bandwidth or energy, and have to be unfrozen for the same resource. If another wallet app has frozen for
 * both, the larger part is chosen.
 */
async function chooseFrozen(
  owner: string,
  amount: string,
): Promise<{ resourceCode: ResourceCode; amount: string }> {
  // Takes the first entry, so getFrozen has to list the largest one first.
  const [most] = await getTronWebClient().getFrozen(owner);
  if (!most?.amount) return { resourceCode: ResourceCode.BANDWIDTH, amount };
  const frozen = moveDecimal(String(most.amount), -TRX_DECIMALS);
  // Capped at what this one resource holds: if 50 is asked and 30 is frozen for energy, 30 is
  // unfrozen for energy.
  return {
    resourceCode: most.resource as ResourceCode,
    amount: BigNumber.min(frozen, amount).toFixed(),
  };
}

/** Staking is freezing, then voting. A vote replaces all earlier ones, so it uses everything that is frozen. */
export const tronStaking: StakingRoad = {
  stake: ({ coinType, holder, amount }) => ({
    action: StakeAction.Staking,
    rawData: {
      ...fromHolder(coinType, holder),
      dataType: TronDataType.freezeV2,
      amount,
      resourceCode: ResourceCode.BANDWIDTH,
    } as TronRawData,
  }),
  finish: (held, validator) => ({
    action: StakeAction.Voting,
    rawData: requestOf<TronRawData>(held, {
      dataType: TronDataType.vote,
      toAddress: validator.address[0] ?? '',
      voteAmount: toVotes(frozenAt(held)),
    }),
  }),
  // An old stake is unfrozen without an amount, so the amount asked for has no effect on it; only
  // the resource is passed on.
  async unstake(held, asked) {
    const { resourceCode, amount } = await chooseFrozen(held.holder.address, asked);
    return {
      action: StakeAction.Undelegating,
      rawData: requestOf<TronRawData>(held, {
        resourceCode,
        ...(isOldStake(held.position)
          ? { dataType: TronDataType.unfreeze }
          : { dataType: TronDataType.unfreezeV2, unfreezeAmount: amount }),
      }),
    };
  },
  withdraw: held => ({
    action: StakeAction.Withdrawing,
    rawData: requestOf<TronRawData>(held, {
      dataType: TronDataType.withdraw,
      withdrawAmount: held.position.amount,
    }),
  }),
  claim: held => ({
    action: StakeAction.Withdrawing,
    rawData: requestOf<TronRawData>(held, {
      dataType: TronDataType.reward,
      withdrawAmount: held.position.reward ?? '0',
    }),
  }),
  takesBackAll: true,
  isDivisible: true,
};

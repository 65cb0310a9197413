/*
 * Builds the unsigned calls for two ways to earn: staking Ether in a pool, and lending tokens to a
 * vault. Each step takes the holder and an amount, gets its call data by encoding it here or from
 * the `prepare` function it is given, and wraps it with callFrom or tokenCallFrom. Several steps
 * then have the finished call checked by a function from offeredContracts before they return it,
 * so a rejection there means that the caller gets nothing to sign. Nothing is sent from here.
 */
import { Interface } from 'ethers';
import { getTokenAddress } from '@/coins/coinType';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { TxFee } from '../wallet/rawData';
import { StakeAction } from '../wallet/stakeAction';
import { fromHolder, type HeldPosition, type StakeOrder, type StakingRoad } from '../wallet/stakingRoad';
import type { Wallet } from '../wallet/wallet';
import { STAKING_ABI } from './abis.table';
import { EthActionType, EthDataType, type EvmDisplayInfo, type EvmRawData } from './evmRawData';
import { requireFairShares, requirePool, requireVault, requireWorth } from './offeredContracts';
import { getErc20Contract } from './tokenContract';

type Call = Pick<EvmRawData, 'data' | 'toAddress'> & Partial<EvmRawData> & { displayInfo: EvmDisplayInfo };

/**
 * The call is spread last, so its fields win over those of the holder and over the data type.
 */
export const callFrom = (coinType: string, holder: HeldPosition['holder'], call: Call) =>
  ({ ...fromHolder(coinType, holder), dataType: EthDataType.SmartContract, ...call }) as EvmRawData;

/**
 * `stake` takes no arguments: the sum travels as the call's own value, through `amount`.
 */
const encodeStake = () => new Interface(STAKING_ABI).encodeFunctionData('stake');

/** Ether is staked in a pool. Unstaked Ether waits in the exit queue, and is claimed later. */
export const ethereumStaking: StakingRoad = {
  async stake({ coinType, holder, amount, validator }) {
    const rawData = callFrom(coinType, holder, {
      toAddress: validator.address[0] ?? '',
      amount,
      data: encodeStake(),
      displayInfo: { actionType: EthActionType.Stake, stakingAmount: amount },
    });
    // Checks the finished raw data, so it has to come after they are built and before they are
    // returned.
    await requirePool(coinType, rawData, amount);
    return { action: StakeAction.Staking, rawData };
  },
  // Unlike for staking, the call data come from `prepare`. The call goes to the position's own
  // validator address, not to one chosen anew.
  async unstake({ position, holder }, amount, prepare) {
    const data = await prepare(holder.address, EthActionType.Unstake, amount);
    return {
      action: StakeAction.Undelegating,
      rawData: callFrom(position.coinType, holder, {
        toAddress: position.validatorAddress,
        data,
        displayInfo: { actionType: EthActionType.Unstake, unstakingAmount: amount },
      }),
    };
  },
  // Takes no amount, as the whole position is claimed at once.
  async withdraw({ position, holder }, prepare) {
    const data = await prepare(holder.address, EthActionType.Withdraw, position.amount);
    return {
      action: StakeAction.Withdrawing,
      rawData: callFrom(position.coinType, holder, {
        toAddress: position.validatorAddress,
        data,
        displayInfo: { actionType: EthActionType.Withdraw, withdrawAmount: position.amount },
      }),
    };
  },
  isDivisible: true,
};

/**
 * The largest amount of Ether that can be staked after fees. `order` is for slightly less, so that a node can estimate
 * its gas.
 */
export async function estimateLargestStake(
  wallet: Pick<Wallet, 'estimateTxFee' | 'estimateMaxAmount'>,
  order: StakeOrder,
  fromBalance: string,
): Promise<{ amount: string; fee: TxFee }> {
  // Staking Ether encodes its call itself and never asks for prepared data. Should that change,
  // the rejection makes it fail here instead of estimating a wrong call.
  const { rawData } = await ethereumStaking.stake(order, () =>
    Promise.reject(new Error('nothing to prepare')),
  );
  // The fee is estimated first, for the slightly smaller order, and then goes into the estimate of
  // the largest amount that the balance leaves room for.
  const fee = await wallet.estimateTxFee(rawData);
  return { amount: await wallet.estimateMaxAmount({ ...rawData, fee }, { fromBalance }), fee };
}

/** Nodes estimate too little gas for calls to vaults. */
const GAS_MULTIPLIER = 1.5;

/**
 * A token that isn't found leaves `tokenInfo` out altogether instead of setting it to undefined.
 * Its decimals are passed on as a string.
 */
export const tokenFields = (coinType: string) => {
  const token = TokenUtils.getTokenInfo(coinType);
  return {
    tokenContractAddress: getTokenAddress(coinType),
    gasMultiplier: GAS_MULTIPLIER,
    ...(token && { tokenInfo: { ...token, decimals: String(token.decimals) } }),
  };
};

/** For calls about the token of the coin type. */
export const tokenCallFrom = (coinType: string, holder: HeldPosition['holder'], call: Call) =>
  callFrom(coinType, holder, { ...tokenFields(coinType), ...call });

/**
 * The allowance is in smallest units, so the amount is shifted to match: '900' with six decimals
 * becomes 900000000. An allowance of exactly that much is enough.
 */
async function isAllowed(coinType: string, owner: string, spender: string, amount: string): Promise<boolean> {
  const allowance = await getErc20Contract(coinType).getFunction('allowance').staticCall(owner, spender);
  const decimals = TokenUtils.getDecimalByCoinType(coinType);
  return new BigNumber(String(allowance)).gte(new BigNumber(amount).shiftedBy(decimals));
}

/** Tokens are lent to a vault, which needs an allowance for them. */
export const lending: StakingRoad = {
  // Gives one step at a time. As long as the allowance is too small the result is an approval, and
  // the deposit comes from a later call, once the chain shows the allowance. The vault is checked
  // before either, so none is approved unchecked.
  async stake({ amount, validator, coinType, holder }, prepare) {
    const vault = validator.address[0] ?? '';
    await requireVault(coinType, vault);
    if (!(await isAllowed(coinType, holder.address, vault, amount))) {
      const to = getTokenAddress(coinType);
      // The approval goes to the token's contract, while the vault is its spender, for the amount
      // of this order.
      const data = await prepare(holder.address, EthActionType.Approve, amount, { to, spender: vault });
      return {
        action: StakeAction.Approving,
        rawData: tokenCallFrom(coinType, holder, {
          toAddress: to,
          data,
          displayInfo: { actionType: EthActionType.Approve, approval: { spender: vault, amount } },
        }),
      };
    }
    const data = await prepare(holder.address, EthActionType.Deposit, amount);
    const rawData = tokenCallFrom(coinType, holder, {
      toAddress: vault,
      data,
      displayInfo: { actionType: EthActionType.Deposit, stakingAmount: amount },
    });
    // Applies to the deposit alone, as an approval yields no shares to compare.
    await requireFairShares(coinType, rawData, amount);
    return { action: StakeAction.Staking, rawData };
  },
  /** The whole position is returned as shares, which have gained value since it was last fetched. */
  async unstake({ position, holder }, amount, prepare) {
    const { coinType } = position;
    // Positions can have more decimals than the amount asked for, so they are cut to eight first:
    // of 1.234567891, asking for 1.23456789 counts as all, and 1.2345678 doesn't. A position whose
    // amount can't be read never counts as all.
    const isAll = !!readDecimal(position.amount)?.decimalPlaces(8, BigNumber.ROUND_DOWN).eq(amount);
    // Redeeming names shares and withdrawing names an amount, so a full exit by amount would leave
    // behind what was earned since the last fetch. The display info below says Withdraw for both.
    const data = await prepare(holder.address, isAll ? EthActionType.Redeem : EthActionType.Withdraw, amount);
    const rawData = tokenCallFrom(coinType, holder, {
      toAddress: position.validatorAddress,
      data,
      displayInfo: { actionType: EthActionType.Withdraw, withdrawAmount: amount },
    });
    // Is told whether everything leaves, since the call then counts in shares and its worth can
    // differ from `amount`.
    await requireWorth(coinType, rawData, { amount, isAll });
    return { action: StakeAction.Undelegating, rawData };
  },
  isDivisible: true,
};

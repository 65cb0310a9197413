import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { moveDecimal } from '@/coins/units';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import { getTestedDeadlineMinutes } from '@/services/staking/developerSwitches';
import { mapSentClaim, mapSentDeposit, type SentRow } from '@/services/staking/sentPositions';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { BigNumber } from '@/utils/decimal';
import { MINUTE, SECOND } from '@/utils/time';
import { StakeAction } from '../wallet/stakeAction';
import type { HeldPosition, StakingRoad, StakingStep } from '../wallet/stakingRoad';
import { EthActionType } from './evmRawData';
import { fetchGasPrice } from './feeData';
import {
  decodeOrder,
  decodeRefundRequest,
  GAUNTLET_UNIT_DECIMALS,
  GAUNTLET_UNIT_SYMBOL,
  getGauntletContracts,
  isProvisionerUnlistedByBackend,
  type OrderTerms,
  overrideRequestDeadline,
  readAllowance,
  readL1DataFeeUpperBoundInWei,
  readShareBalance,
  readShareValue,
} from './gauntletContracts';
import { getEthersProvider } from './provider';
import { callFrom, tokenCallFrom, tokenFields } from './staking';
import { LEAST_SHARE, readVaultOrder } from './stakingCalls';

function contextOf(coinType: CoinType) {
  const chainId = getChainIdByCoinType(getMainCoin(coinType)) ?? 0;
  const { vault, provisioner } = getGauntletContracts(chainId);
  const shareType = getTokenType(getMainCoin(coinType), vault);
  return { chainId, vault, provisioner, shareType, token: getTokenAddress(coinType) };
}

/**
 * The allowance that is needed before an order. Undefined if the current one is large enough. Never more than the
 * order's amount.
 */
export const decideApproveAmount = (
  amount: string,
  allowance: BigNumber.Value,
  decimals: number,
): string | undefined =>
  new BigNumber(allowance).gte(new BigNumber(amount).shiftedBy(decimals)) ? undefined : amount;

function withTestedDeadline(data: string): string {
  const minutes = getTestedDeadlineMinutes();
  return minutes ? overrideRequestDeadline(data, Math.floor((Date.now() + minutes * MINUTE) / SECOND)) : data;
}

interface Allowance {
  coinType: CoinType;
  holder: HeldPosition['holder'];
  /** The token and the amount that may be taken. */
  tokenType: CoinType;
  amount: string;
  data: string;
}

/** No extra gas: the node's estimate for an approval is exact. */
function allow({ coinType, holder, tokenType, amount, data }: Allowance): StakingStep {
  const { provisioner } = contextOf(coinType);
  return {
    action: StakeAction.Approving,
    rawData: callFrom(coinType, holder, {
      ...tokenFields(tokenType),
      gasMultiplier: undefined,
      toAddress: getTokenAddress(tokenType),
      data,
      displayInfo: {
        actionType: EthActionType.Approve,
        approval: { spender: provisioner, amount },
      },
    }),
  };
}

/** An order is filled at the current price, or at its own limit, which then has to be close to that price. */
async function requireFairPrice(
  coinType: CoinType,
  { units, tokens, isFixedPrice }: OrderTerms,
  gets: 'units' | 'tokens',
): Promise<void> {
  if (!isFixedPrice) return;
  const { chainId, token } = contextOf(coinType);
  const worth = await readShareValue(chainId, token, units);
  const [given, got] = gets === 'units' ? [tokens, worth] : [worth, tokens];
  if (!given.gt(0) || !got.gte(given.times(LEAST_SHARE)))
    throw new Error(
      `requireFairPrice >>> ${gets === 'units' ? units : tokens} ${gets} at a fixed price are too few`,
    );
}

/** The backend usually lists a new order within this time. After it, the user can check again, or remove it. */
const LOCAL_LIFETIME_MS = 5 * MINUTE;

const mapLocalPendingDeposit = (deposit: Parameters<typeof mapSentDeposit>[0]): SentRow => ({
  ...mapSentDeposit(deposit),
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
});

/** Until the backend reports a smaller position, a withdrawal still counts as part of it. */
const mapLocalPendingRedeem = (position: UserDelegation, amount: string): SentRow => ({
  ...mapSentClaim({ position, amount }),
  status: StakingStatus.LOCAL_PENDING,
  localPendingLifetimeMs: LOCAL_LIFETIME_MS,
  extra: { direction: GauntletUsdcRefundDirection.Redeem },
});

/** An order for a part of the position may exceed it by this factor, because the price changes. */
const SPARE = 1.01;

/** Orders exchange USDC for shares of a vault, and back. If an order isn't filled in time, it can be cancelled. */
export const gauntlet: StakingRoad = {
  async stake({ coinType, holder, amount, validator, offer }, prepare) {
    const { chainId, provisioner, token } = contextOf(coinType);
    if (isProvisionerUnlistedByBackend(provisioner, offer))
      throw new Error(`gauntlet.stake >>> the partner no longer uses ${provisioner}`);
    const allowance = await readAllowance(chainId, token, holder.address, provisioner);
    const missing = decideApproveAmount(amount, allowance, getDecimal(coinType));
    if (missing) {
      const more = { to: token, spender: provisioner };
      const data = await prepare(holder.address, EthActionType.Approve, missing, more);
      return allow({ coinType, holder, tokenType: coinType, amount: missing, data });
    }
    const data = await prepare(holder.address, EthActionType.GauntletDeposit, amount, { to: provisioner });
    await requireFairPrice(coinType, decodeOrder('requestDeposit', data), 'units');
    return {
      action: StakeAction.Staking,
      rawData: tokenCallFrom(coinType, holder, {
        toAddress: provisioner,
        position: mapLocalPendingDeposit({ coinType, address: holder.address, amount, validator }),
        data: withTestedDeadline(data),
        displayInfo: { actionType: EthActionType.GauntletDeposit, stakingAmount: amount },
      }),
    };
  },

  async unstake({ position, holder, leastAmount }, amount, prepare) {
    const { coinType } = position;
    const { chainId, vault, provisioner, shareType } = contextOf(coinType);
    const part = new BigNumber(amount).div(position.amount);
    const actionType = part.gte(1) ? EthActionType.GauntletRedeem : EthActionType.GauntletWithdraw;
    const data = await prepare(holder.address, actionType, amount, { to: provisioner });
    const order = decodeOrder('requestRedeem', data);
    const { units } = order;
    const [balance, allowance] = await Promise.all([
      readShareBalance(chainId, vault, holder.address),
      readAllowance(chainId, vault, holder.address, provisioner),
    ]);
    // The call contains the number of shares for the amount, which isn't checked anywhere else.
    if (units.gt(balance.times(part).times(SPARE)))
      throw new Error(`gauntlet.unstake >>> ${units} shares are too many for ${amount}`);
    // If the backend reported a smaller position, an order for all of it would look small.
    await requireFairPrice(coinType, order, 'tokens');
    if (units.gt(allowance)) {
      const shares = moveDecimal(units.toFixed(), -GAUNTLET_UNIT_DECIMALS);
      const more = { coinType: shareType, to: vault, spender: provisioner };
      const approval = await prepare(holder.address, EthActionType.Approve, shares, more);
      return allow({ coinType, holder, tokenType: shareType, amount: shares, data: approval });
    }
    const rawData = tokenCallFrom(coinType, holder, {
      toAddress: provisioner,
      position: mapLocalPendingRedeem(position, amount),
      data: withTestedDeadline(data),
      displayInfo: { actionType, withdrawAmount: amount, leastAmount },
    });
    return {
      action: StakeAction.Undelegating,
      leastAmount: readVaultOrder(rawData)?.leastAmount,
      rawData,
    };
  },

  /** Returns the payment of an expired order. */
  async withdraw({ position, holder }, prepare) {
    const { coinType, extra } = position;
    const { provisioner, shareType } = contextOf(coinType);
    const more = { to: provisioner, txId: extra?.txId };
    const data = await prepare(holder.address, EthActionType.Refund, position.amount, more);
    const request = decodeRefundRequest(data);
    if (!request) throw new Error('gauntlet.withdraw >>> this is no refund');
    const { isDeposit, tokens, units } = request;
    const refund = isDeposit
      ? { coinType, amount: moveDecimal(tokens, -getDecimal(coinType)), symbol: getSymbol(coinType) }
      : {
          coinType: shareType,
          amount: moveDecimal(units, -GAUNTLET_UNIT_DECIMALS),
          symbol: GAUNTLET_UNIT_SYMBOL,
        };
    return {
      action: StakeAction.Withdrawing,
      rawData: tokenCallFrom(coinType, holder, {
        toAddress: provisioner,
        data,
        displayInfo: { actionType: EthActionType.Refund, refund: { isDeposit, ...refund } },
      }),
    };
  },
  isDivisible: true,
};

export enum GauntletDirection {
  Deposit = 'Deposit',
  Withdraw = 'Withdraw',
}

export interface GauntletQuestion {
  coinType: CoinType;
  direction: GauntletDirection;
  address: string;
  amount: string;
  /** The position that is withdrawn from. */
  stakedAmount?: string;
}

/** Whether an approval is needed first. */
export async function needsGauntletApproval(question: GauntletQuestion): Promise<boolean> {
  const { coinType, direction, address, amount, stakedAmount = amount } = question;
  const { chainId, vault, provisioner, token } = contextOf(coinType);
  if (direction === GauntletDirection.Deposit) {
    const allowance = await readAllowance(chainId, token, address, provisioner);
    return !!decideApproveAmount(amount, allowance, getDecimal(coinType));
  }
  const [balance, allowance] = await Promise.all([
    readShareBalance(chainId, vault, address),
    readAllowance(chainId, vault, address, provisioner),
  ]);
  return balance.times(amount).div(stakedAmount).gt(allowance);
}

interface GasProfile {
  gasUnits: number;
  l1TxSizeInBytes: number;
}

/** The gas of both steps in each direction. Needed for fees before there is a transaction to estimate. */
const GAS: Readonly<Record<GauntletDirection, { approve: GasProfile; request: GasProfile }>> = {
  [GauntletDirection.Deposit]: {
    approve: { gasUnits: 60_000, l1TxSizeInBytes: 180 },
    request: { gasUnits: 115_000, l1TxSizeInBytes: 370 },
  },
  [GauntletDirection.Withdraw]: {
    approve: { gasUnits: 50_000, l1TxSizeInBytes: 180 },
    request: { gasUnits: 125_000, l1TxSizeInBytes: 340 },
  },
};

export interface GauntletFees {
  approveFee: string;
  requestFee: string;
}

/** In the chain's own coin. */
export async function estimateGauntletFees(
  coinType: CoinType,
  direction: GauntletDirection,
): Promise<GauntletFees> {
  const { chainId } = contextOf(coinType);
  const gasPrice = await fetchGasPrice(getEthersProvider(getMainCoin(coinType)));
  const price = async ({ gasUnits, l1TxSizeInBytes }: GasProfile) => {
    const dataFee = await readL1DataFeeUpperBoundInWei(chainId, l1TxSizeInBytes);
    return moveDecimal(new BigNumber(String(gasPrice)).times(gasUnits).plus(dataFee).toFixed(0), -18);
  };
  const { approve, request } = GAS[direction];
  const [approveFee, requestFee] = await Promise.all([price(approve), price(request)]);
  return { approveFee, requestFee };
}

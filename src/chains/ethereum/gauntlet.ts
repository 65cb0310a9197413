import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { moveDecimal } from '@/coins/units';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import { getMarketDataService } from '@/services/market/marketDataService';
import { getTestedDeadlineMinutes } from '@/services/staking/developerSwitches';
import { BigNumber } from '@/utils/decimal';
import { MINUTE, SECOND } from '@/utils/time';
import { StakeAction } from '../wallet/stakeAction';
import type { HeldPosition, StakingRoad, StakingStep } from '../wallet/stakingRoad';
import { EthActionType } from './evmRawData';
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

/** What has to be allowed before an amount can go; nothing where that much is allowed already. Never more than it. */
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
  /** The token that may be taken, and how much of it. */
  tokenType: CoinType;
  amount: string;
  data: string;
}

/** No gas is added here: what a token needs to note an allowance, a node knows. */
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

/** An order gets the price of its day, or what it names. No contract tells what a share costs then: the market does. */
async function requireFairPrice(
  coinType: CoinType,
  order: OrderTerms,
  gets: 'units' | 'tokens',
): Promise<void> {
  if (!order.isFixedPrice) return;
  const [token, share] = await getMarketDataService().getMarketData([
    coinType,
    contextOf(coinType).shareType,
  ]);
  const tokens = order.tokens.shiftedBy(-getDecimal(coinType)).times(token?.exchangeRate ?? 0);
  const units = order.units.shiftedBy(-GAUNTLET_UNIT_DECIMALS).times(share?.exchangeRate ?? 0);
  const [given, got] = gets === 'units' ? [tokens, units] : [units, tokens];
  if (!given.gt(0) || !got.gte(given.times(LEAST_SHARE)))
    throw new Error(`requireFairPrice >>> ${order[gets]} ${gets} at a fixed price are too few`);
}

/** Of what an order for a part may take more than that part: the price moves. */
const SPARE = 1.01;

/** USDC is ordered into a vault, and out of it. An order that nobody has filled in time is taken back. */
export const gauntlet: StakingRoad = {
  async stake({ coinType, holder, amount, offer }, prepare) {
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
      amount,
      rawData: tokenCallFrom(coinType, holder, {
        toAddress: provisioner,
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
    // The call names what it gives for the amount, and nobody else would compare the two.
    if (units.gt(balance.times(part).times(SPARE)))
      throw new Error(`gauntlet.unstake >>> ${units} shares are too many for ${amount}`);
    // Whoever understates the position makes all of it look like little.
    await requireFairPrice(coinType, order, 'tokens');
    if (units.gt(allowance)) {
      const shares = moveDecimal(units.toFixed(), -GAUNTLET_UNIT_DECIMALS);
      const more = { coinType: shareType, to: vault, spender: provisioner };
      const approval = await prepare(holder.address, EthActionType.Approve, shares, more);
      return allow({ coinType, holder, tokenType: shareType, amount: shares, data: approval });
    }
    const rawData = tokenCallFrom(coinType, holder, {
      toAddress: provisioner,
      data: withTestedDeadline(data),
      displayInfo: { actionType, withdrawAmount: amount, leastAmount },
    });
    return {
      action: StakeAction.Undelegating,
      amount,
      leastAmount: readVaultOrder(rawData)?.leastAmount,
      rawData,
    };
  },

  /** Takes back what an order that has expired had paid. */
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
  /** Of the position that is withdrawn from. */
  stakedAmount?: string;
}

/** Whether an allowance comes first. */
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

/** What the two steps of each direction cost, before there is a transaction that could be measured. */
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

/** In units of the chain's own coin. */
export async function estimateGauntletFees(
  coinType: CoinType,
  direction: GauntletDirection,
): Promise<GauntletFees> {
  const { chainId } = contextOf(coinType);
  const gasPrice = String(await getEthersProvider(getMainCoin(coinType)).send('eth_gasPrice', []));
  const price = async ({ gasUnits, l1TxSizeInBytes }: GasProfile) => {
    const dataFee = await readL1DataFeeUpperBoundInWei(chainId, l1TxSizeInBytes);
    return moveDecimal(new BigNumber(gasPrice).times(gasUnits).plus(dataFee).toFixed(0), -18);
  };
  const { approve, request } = GAS[direction];
  const [approveFee, requestFee] = await Promise.all([price(approve), price(request)]);
  return { approveFee, requestFee };
}

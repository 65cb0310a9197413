/**
 * Decodes staking, lending and vault calls. Only the signed call counts; the request's own description is compared with
 * it.
 */
import { Interface, type Result } from 'ethers';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal, weiToEth } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { DAY, SECOND } from '@/utils/time';
import { findCoinFacts } from '../wallet/coinFacts';
import { PROVISIONER_ABI, STAKING_ABI, VAULT_ABI } from './abis.table';
import { attempt } from './contractCalls';
import { EthActionType, type EvmDisplayInfo, type EvmRawData } from './evmRawData';

interface StakingCall {
  /** The descriptions that match this call. The first one is the usual one. */
  actions: readonly EthActionType[];
  /**
   * The amount that moves, in units of its coin. Absent if the call doesn't contain it: only the vault knows what its
   * shares are worth.
   */
  amount?: string;
  /** The minimum return for shares. The tip may still be deducted from it. */
  leastAmount?: string;
  /** The reward for whoever fills the order. */
  tip?: string;
  /** In seconds since 1970. Unfilled orders can't be cancelled earlier. */
  deadline?: bigint;
  token?: string;
  spender?: string;
  /** The owners and recipients in the call. */
  owners?: readonly string[];
  refund?: EvmDisplayInfo['refund'];
}

type ToUnits = (value: bigint, coinType?: CoinType) => string;
type ReadCall = (inputs: Result, toUnits: ToUnits, rawData: EvmRawData) => StakingCall;

const { Stake, Unstake, Withdraw, Approve, Deposit, Redeem, Refund } = EthActionType;
const { GauntletDeposit, GauntletWithdraw, GauntletRedeem } = EthActionType;

/** The pool for the chain's own coin. */
const POOL_CALLS: Readonly<Record<string, ReadCall>> = {
  stake: (_inputs, _toUnits, { amount }) => ({ actions: [Stake], amount }),
  requestExit: ([amount]) => ({ actions: [Unstake], amount: weiToEth(String(amount)) }),
  multiClaim: () => ({ actions: [Withdraw] }),
};

/** The tokens of the shares in the provisioners' vaults. */
const SHARES: readonly CoinType[] = [
  CoinType.ETH_GTLPQD,
  CoinType.BASE_GTLPQD,
  CoinType.ARETH_GTLPQD,
  CoinType.OETH_GTLPQD,
];

/** Vaults for tokens, and the provisioner that accepts orders for one of them. */
const TOKEN_CALLS: Readonly<Record<string, ReadCall>> = {
  approve: ([spender, value], toUnits, { toAddress }) => ({
    actions: [Approve],
    amount: toUnits(value),
    token: toAddress,
    spender,
  }),
  deposit: ([assets, receiver], toUnits) => ({
    actions: [Deposit],
    amount: toUnits(assets),
    owners: [receiver],
  }),
  withdraw: ([assets, receiver, owner], toUnits) => ({
    actions: [Withdraw],
    amount: toUnits(assets),
    owners: [receiver, owner],
  }),
  redeem: ([, receiver, owner]) => ({ actions: [Withdraw, Redeem], owners: [receiver, owner] }),
  requestDeposit: ([token, tokens, , tip, deadline], toUnits) => ({
    actions: [GauntletDeposit],
    amount: toUnits(tokens),
    tip: toUnits(tip),
    deadline,
    token,
  }),
  requestRedeem: ([token, , leastTokens, tip, deadline], toUnits) => ({
    actions: [GauntletWithdraw, GauntletRedeem],
    leastAmount: toUnits(leastTokens),
    tip: toUnits(tip),
    deadline,
    token,
  }),
  refundRequest([token, { requestType, user, receiver, units, tokens }], toUnits, rawData) {
    // Orders for shares have an even type and return the payment. Others return the shares.
    const isDeposit = requestType % 2n === 0n;
    const chain = getMainCoin(rawData.coinType);
    const shares = SHARES.find(share => getMainCoin(share) === chain);
    const coinType = isDeposit || !shares ? movedCoinType(rawData.coinType, rawData) : shares;
    const amount = toUnits(isDeposit ? tokens : units, coinType);
    return {
      actions: [Refund],
      amount,
      token,
      owners: [user, receiver],
      refund: { isDeposit, coinType, amount },
    };
  },
};

const getPool = lazy(() => new Interface(STAKING_ABI));
const getVault = lazy(() => new Interface([...VAULT_ABI, ...PROVISIONER_ABI]));

/** The token that a vault accepts, if any. */
export const movedCoinType = (coinType: CoinType, { tokenContractAddress }: EvmRawData): CoinType =>
  tokenContractAddress ? getTokenType(coinType, tokenContractAddress) : coinType;

/** Throws for any other call, and for tokens that are neither official nor in the wallet. */
function readCall(rawData: EvmRawData, cardId: string | undefined): StakingCall {
  const { data = '', tokenContractAddress } = rawData;
  const call = (tokenContractAddress ? getVault() : getPool()).parseTransaction({ data });
  const read = call && (tokenContractAddress ? TOKEN_CALLS : POOL_CALLS)[call.name];
  if (!read) throw new Error(`readCall >>> unknown call ${data.slice(0, 10)}`);
  const toUnits: ToUnits = (value, coinType = movedCoinType(rawData.coinType, rawData)) => {
    const coin = findCoinFacts(coinType, cardId);
    if (!coin) throw new Error(`readCall >>> unknown token ${coinType}`);
    return moveDecimal(String(value), -coin.decimals);
  };
  return read(call.args, toUnits, rawData);
}

/** The field of the description that contains the amount in the call. */
export const AMOUNT_FIELDS: Partial<
  Record<EthActionType, 'stakingAmount' | 'unstakingAmount' | 'withdrawAmount'>
> = {
  [Stake]: 'stakingAmount',
  [Deposit]: 'stakingAmount',
  [GauntletDeposit]: 'stakingAmount',
  [Unstake]: 'unstakingAmount',
  [Withdraw]: 'withdrawAmount',
  [Redeem]: 'withdrawAmount',
  [GauntletWithdraw]: 'withdrawAmount',
  [GauntletRedeem]: 'withdrawAmount',
};

const claimedAmount = ({ actionType, approval, refund, ...amounts }: EvmDisplayInfo): string | undefined => {
  const field = actionType && AMOUNT_FIELDS[actionType];
  return field ? amounts[field] : (approval?.amount ?? refund?.amount);
};

/**
 * The description of a staking or vault call, for the confirmation. Undefined for other calls, whatever their
 * description says.
 */
export function readDisplayInfo(rawData: EvmRawData, cardId: string): EvmDisplayInfo | undefined {
  const { displayInfo } = rawData;
  const call = displayInfo && attempt(() => readCall(rawData, cardId));
  if (!call) return undefined;
  const actionType = call.actions.find(action => action === displayInfo.actionType) ?? call.actions[0];
  const field = actionType && AMOUNT_FIELDS[actionType];
  return {
    actionType,
    refund: call.refund,
    approvalRequesterName: displayInfo.approvalRequesterName,
    ...(field && { [field]: call.amount ?? claimedAmount(displayInfo) }),
  };
}

export interface VaultOrder {
  coinType: CoinType;
  /** In coin units, after the tip. Absent for deposits. */
  leastAmount?: string;
  tip: string;
  /** In milliseconds since 1970. */
  deadline: number;
}

/** The signed terms of a vault order. Undefined for other requests. Vaults only take official tokens. */
export function readVaultOrder(rawData: EvmRawData): VaultOrder | undefined {
  const { leastAmount, tip, deadline } =
    (rawData.displayInfo && attempt(() => readCall(rawData, undefined))) ?? {};
  if (tip === undefined || deadline === undefined) return undefined;
  return {
    coinType: movedCoinType(rawData.coinType, rawData),
    leastAmount: leastAmount && new BigNumber(leastAmount).minus(tip).toFixed(),
    tip,
    deadline: toTime(deadline),
  };
}

const toTime = (seconds: bigint): number => Number(seconds) * SECOND;

/**
 * The minimum return relative to the value, if nothing else was agreed: the order is filled at the price of its day.
 */
export const LEAST_SHARE = 0.97;
/** Shares are rounded, and their price changes slightly while the user reads. */
const ROUNDING = 0.9999;
/** The highest tip, relative to the order. */
const LARGEST_TIP = 0.01;
/** Orders are filled within hours, and can't be cancelled before their deadline. The confirmation shows that date. */
const LONGEST_ORDER_MS = 30 * DAY;

/** How a request differs from its description. Throws if the call can't be decoded. */
export function findMismatch(rawData: EvmRawData, cardId: string): string | undefined {
  const { displayInfo, tokenContractAddress = '', fromAddress } = rawData;
  if (!displayInfo) return undefined;
  const { actionType, approval } = displayInfo;
  const call = readCall(rawData, cardId);
  const { actions, amount, leastAmount, tip = '0', deadline = 0n, token, spender, owners = [] } = call;
  const claimed = claimedAmount(displayInfo);
  const ordered = new BigNumber(amount ?? leastAmount ?? 0);
  const least = new BigNumber(displayInfo.leastAmount ?? new BigNumber(claimed ?? 0).times(LEAST_SHARE));
  const isOther = {
    call: !actionType || !actions.includes(actionType),
    token: !!token && !isSameText(token, tokenContractAddress),
    owner: !owners.every(owner => isSameText(owner, fromAddress)),
    spender: !!spender && !isSameText(spender, approval?.spender ?? ''),
    amount:
      (!!claimed && !!amount && !new BigNumber(amount).eq(claimed)) ||
      (!!leastAmount && least.times(ROUNDING).gt(leastAmount)) ||
      (actionType !== Stake && !new BigNumber(rawData.amount || 0).isZero()),
    tip: ordered.times(LARGEST_TIP).lt(tip),
    deadline: toTime(deadline) > Date.now() + LONGEST_ORDER_MS,
  };
  return Object.entries(isOther).find(([, differs]) => differs)?.[0];
}

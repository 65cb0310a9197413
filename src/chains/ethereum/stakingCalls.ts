/**
 * What staking, lending and vault calls do. It is read from the call that is signed; what a request says of itself is only
 * held against that.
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
  /** What it may call itself. The first is what it is. */
  actions: readonly EthActionType[];
  /** What moves, in units of its coin. Absent where the call names none: a vault's shares are worth what the vault says. */
  amount?: string;
  /** The least that comes in return for shares. Who fills the order may take the tip from it. */
  leastAmount?: string;
  /** What whoever fills an order keeps of it. */
  tip?: string;
  /** Seconds since 1970: an order that nobody fills can't be taken back before. */
  deadline?: bigint;
  token?: string;
  spender?: string;
  /** Whose money it is, and who gets it. */
  owners?: readonly string[];
  refund?: EvmDisplayInfo['refund'];
}

type ToUnits = (value: bigint, coinType?: CoinType) => string;
type ReadCall = (inputs: Result, toUnits: ToUnits, rawData: EvmRawData) => StakingCall;

const { Stake, Unstake, Withdraw, Approve, Deposit, Redeem, Refund } = EthActionType;
const { GauntletDeposit, GauntletWithdraw, GauntletRedeem } = EthActionType;

/** The pool that stakes the chain's own coin. */
const POOL_CALLS: Readonly<Record<string, ReadCall>> = {
  stake: (_inputs, _toUnits, { amount }) => ({ actions: [Stake], amount }),
  requestExit: ([amount]) => ({ actions: [Unstake], amount: weiToEth(String(amount)) }),
  multiClaim: () => ({ actions: [Withdraw] }),
};

/** Of the vaults behind the provisioners. */
const SHARES: readonly CoinType[] = [
  CoinType.ETH_GTLPQD,
  CoinType.BASE_GTLPQD,
  CoinType.ARETH_GTLPQD,
  CoinType.OETH_GTLPQD,
];

/** Vaults that take tokens, and the provisioner that takes orders for one. */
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
    // An order for shares has an even type, and gets back what was paid; any other one gets back the shares.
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

/** The token that a vault takes, where there is one. */
export const movedCoinType = (coinType: CoinType, { tokenContractAddress }: EvmRawData): CoinType =>
  tokenContractAddress ? getTokenType(coinType, tokenContractAddress) : coinType;

/** Throws for what is no such call. */
function readCall(rawData: EvmRawData): StakingCall {
  const { data = '', tokenContractAddress } = rawData;
  const call = (tokenContractAddress ? getVault() : getPool()).parseTransaction({ data });
  const read = call && (tokenContractAddress ? TOKEN_CALLS : POOL_CALLS)[call.name];
  if (!read) throw new Error(`readCall >>> unknown call ${data.slice(0, 10)}`);
  const toUnits: ToUnits = (value, coinType = movedCoinType(rawData.coinType, rawData)) => {
    const coin = findCoinFacts(coinType);
    if (!coin) throw new Error(`readCall >>> unknown token ${coinType}`);
    return moveDecimal(String(value), -coin.decimals);
  };
  return read(call.args, toUnits, rawData);
}

/** Which amount of the presentation says what the call moves. */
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

/** How a staking or vault call is presented. Nothing for any other call, whatever it says of itself. */
export function readDisplayInfo(rawData: EvmRawData): EvmDisplayInfo | undefined {
  const { displayInfo } = rawData;
  const call = displayInfo && attempt(() => readCall(rawData));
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
  /** In coin units, once the tip is paid. Of a deposit nothing comes back. */
  leastAmount?: string;
  tip: string;
  /** In milliseconds since 1970. */
  deadline: number;
}

/** The terms of an order to a vault, as they are signed. Nothing for any other request. */
export function readVaultOrder(rawData: EvmRawData): VaultOrder | undefined {
  const { leastAmount, tip, deadline } = (rawData.displayInfo && attempt(() => readCall(rawData))) ?? {};
  if (tip === undefined || deadline === undefined) return undefined;
  return {
    coinType: movedCoinType(rawData.coinType, rawData),
    leastAmount: leastAmount && new BigNumber(leastAmount).minus(tip).toFixed(),
    tip,
    deadline: toTime(deadline),
  };
}

const toTime = (seconds: bigint): number => Number(seconds) * SECOND;

/** What an order brings of its worth at the least, where nobody has said more: it is filled at the price of its day. */
export const LEAST_SHARE = 0.97;
/** Shares are rounded, and their price moves by a hair while somebody reads. */
const ROUNDING = 0.9999;
/** The largest part of an order that may go to whoever fills it. */
const LARGEST_TIP = 0.01;
/** Orders are filled within hours, and nobody can take one back before its time is over. The sheet says when that is. */
const LONGEST_ORDER_MS = 30 * DAY;

/** In what a request differs from what it says of itself. Throws where nobody can read it. */
export function findMismatch(rawData: EvmRawData): string | undefined {
  const { displayInfo, tokenContractAddress = '', fromAddress } = rawData;
  if (!displayInfo) return undefined;
  const { actionType, approval } = displayInfo;
  const call = readCall(rawData);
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

import type { CoinType } from '@/coins/coinType.table';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';

export enum EthDataType {
  /** A contract call. */
  SmartContract = 'SmartContract',
  Transfer = 'Transfer',
  Message = 'Message',
  TypedData = 'TypedData',
}

/** What a staking or vault call does. */
export enum EthActionType {
  Stake = 'Stake',
  Unstake = 'Unstake',
  Withdraw = 'Withdraw',
  Approve = 'Approve',
  Deposit = 'Deposit',
  Redeem = 'Redeem',
  Refund = 'Refund',
  GauntletDeposit = 'GauntletDeposit',
  GauntletWithdraw = 'GauntletWithdraw',
  GauntletRedeem = 'GauntletRedeem',
}

export enum EthTokenStandard {
  ERC721 = 'ERC721',
  ERC1155 = 'ERC1155',
}

/** Wei and gas, as decimal texts or as hexadecimal ones with "0x". */
export interface EvmGas {
  gasLimit?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
}

export interface EvmTokenInfo {
  symbol: string;
  decimals: string;
  contractAddress: string;
  /** The maker's word for the token, which a card checks before it shows it. Official tokens only. */
  signature?: string;
}

export interface EvmFee extends TxFee, EvmGas {
  gasLimit: string;
  /** Hexadecimal, with or without "0x". */
  nonce: string;
  /** The nonce is what the chain said while the fee was estimated. The real one is taken when the person has confirmed. */
  isNonceEstimated?: boolean;
  /** What blocks asked for gas when the fee was estimated, in wei. */
  lastBaseFeePerGas?: string;
  /** In coin units: what a rollup takes for writing the transaction to its parent chain. */
  l1FeeFromOracle?: string;
  tokenInfo?: EvmTokenInfo;
}

/**
 * What a staking or vault call is meant to do. Its presence marks such a call. People are shown what the call itself says,
 * and it is refused where that is something else.
 */
export interface EvmDisplayInfo {
  actionType?: EthActionType;
  stakingAmount?: string;
  unstakingAmount?: string;
  withdrawAmount?: string;
  /** What the person was told comes back at the least. */
  leastAmount?: string;
  refund?: { isDeposit?: boolean; coinType?: CoinType; amount?: string; symbol?: string };
  approvalRequesterName?: string;
  /** Who is to be allowed to spend how much, in units of the token. No other permission is signed, and none without it. */
  approval?: { spender: string; amount: string };
}

export interface EvmRawData extends RawData {
  fee?: Partial<EvmFee>;
  /** The chain that whoever asks means, where they name one: decimal, or hexadecimal with "0x". */
  chainId?: string;
  /** The contract of the token that a staking or vault call moves, when it isn't the recipient. */
  tokenContractAddress?: string;
  /** The collection of an NFT call. */
  tokenDetails?: { standard?: EthTokenStandard; name?: string; symbol?: string; imageUrl?: string };
  displayInfo?: EvmDisplayInfo;
  /** Applied to the node's estimate of the gas. */
  gasMultiplier?: number;
  /** The node that takes the transaction, in place of the chain's own: it keeps it from front-runners. */
  txRpcUrl?: string;
}

export type EvmSignRequest = SignRequest<EvmRawData>;

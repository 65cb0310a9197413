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
  /** The maker's signature of the token data, which cards verify. Official tokens only. */
  signature?: string;
}

export interface EvmFee extends TxFee, EvmGas {
  gasLimit: string;
  /** What the call needs by now. The rest of the limit is a reserve. */
  neededGas?: string;
  /** Hexadecimal, with or without "0x". */
  nonce: string;
  /** The nonce comes from the fee estimate. It is updated right before signing. */
  isNonceEstimated?: boolean;
  /** The base fee at the time of the estimate, in wei. */
  lastBaseFeePerGas?: string;
  /** A rollup's L1 data fee, in coin units. */
  l1FeeFromOracle?: string;
  tokenInfo?: EvmTokenInfo;
}

/**
 * Describes a staking or vault call. The confirmation shows the decoded call data, and refuses the request when the two
 * differ.
 */
export interface EvmDisplayInfo {
  actionType?: EthActionType;
  stakingAmount?: string;
  unstakingAmount?: string;
  withdrawAmount?: string;
  /** The minimum return that was shown to the person. */
  leastAmount?: string;
  refund?: { isDeposit?: boolean; coinType?: CoinType; amount?: string; symbol?: string };
  approvalRequesterName?: string;
  /** Who is to be allowed to spend how much, in units of the token. No other permission is signed, and none without it. */
  approval?: { spender: string; amount: string };
}

export interface EvmRawData extends RawData {
  fee?: Partial<EvmFee>;
  /** The chain ID in a dApp's request, if any: decimal, or hexadecimal with "0x". */
  chainId?: string;
  /** The contract of the token that a staking or vault call moves, when it isn't the recipient. */
  tokenContractAddress?: string;
  /** The collection of an NFT call. */
  tokenDetails?: { standard?: EthTokenStandard; name?: string; symbol?: string; imageUrl?: string };
  displayInfo?: EvmDisplayInfo;
  /** What the typed data pay has been compared with the price that stands above them. */
  isPriceShown?: boolean;
  /** Applied to the node's estimate of the gas. */
  gasMultiplier?: number;
  /** A private relay for the broadcast, which protects against front-running (MEV). */
  txRpcUrl?: string;
}

export type EvmSignRequest = SignRequest<EvmRawData>;

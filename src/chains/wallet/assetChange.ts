import type { CoinType } from '@/coins/coinType.table';
import type { TxRiskInfo } from '@/services/risk/riskInfo';

export enum AssetChangeType {
  Send = 'send',
  Receive = 'receive',
  Approve = 'approve',
  Stake = 'stake',
  /** Goes into a pool or vault, and can be withdrawn later. */
  Deposit = 'deposit',
  Withdraw = 'withdraw',
  Unstake = 'unstake',
  ClaimReward = 'claimReward',
  TrxWithdraw = 'trxWithdraw',
  Abstain = 'Abstain',
  FreezeV2 = 'freezeV2',
  Unfreeze = 'unfreeze',
  UnfreezeV2 = 'unfreezeV2',
  Vote = 'vote',
  Bond = 'Bond',
  BondExtra = 'BondExtra',
  Nominate = 'Nominate',
  Chill = 'Chill',
  Unbond = 'Unbond',
  DotWithdraw = 'DotWithdraw',
  GauntletDeposit = 'GauntletDeposit',
  GauntletWithdraw = 'GauntletWithdraw',
  GauntletReclaim = 'GauntletReclaim',
  GauntletCancelWithdrawal = 'GauntletCancelWithdrawal',
}

export enum TokenType {
  /** A coin or a fungible token. */
  Coin = 'coin',
  NFT = 'nft',
}

/** What a transaction does to one asset of an address. */
export interface AssetChange {
  coinType: CoinType;
  symbol: string;
  /** In coin units, never negative. */
  amount: string;
  logoUrl: string | null;
  changeType: AssetChangeType;
  tokenType: TokenType;
  nftId?: string;
  /** What comes for it, if it belongs to one of several orders. */
  inReturn?: readonly AssetChange[];
}

/** What a request moves according to its own data, without a simulation. */
export interface MovedAssets {
  assetChanges: AssetChange[];
  /** A contract call that only a simulation could evaluate: it may move more than what is listed. */
  isOpaque: boolean;
  /** Allowances in what isn't an approval itself. */
  allowances?: Allowance[];
  /** A signature for a mere hash. It could be that of a transaction which pays out everything. */
  isHash?: boolean;
  /** An order, which moves exactly that: a simulation can't know better. */
  isOrder?: boolean;
  /** The token's decimals couldn't be read, so its amount is missing. */
  failure?: Error;
  /** Whatever leaves is listed, so that a failure concerns only what comes. */
  isCostKnown?: boolean;
}

/** Needed to format an amount of a token. */
export interface TokenFacts {
  symbol: string;
  decimals: number;
}

/** Tokens that somebody may take later without asking again. */
export interface Allowance {
  spender: string;
  symbol: string;
  /** In coin units. Absent when there is no limit. */
  amount: string | undefined;
}

/** Somebody who gets a coin or a token. */
export interface Receiver {
  coinType: CoinType;
  address: string;
}

export interface SimulateTxResult {
  /** Changes for the address that signs. Absent if they couldn't be determined. */
  assetChanges?: AssetChange[];
  /** Changes for every address in the transaction. */
  assetChangesMap: Record<string, AssetChange[]>;
  riskInfo?: TxRiskInfo;
  /** Whose accounts gain something. Absent where a request names its recipient itself. */
  receivers?: readonly Receiver[];
  /** Why the transaction would fail. */
  revertedError?: string;
  /** Whoever requests the signature sends the transaction, perhaps once it doesn't fail any more. */
  isSentByOthers?: boolean;
  /** Allowances in calls that aren't approvals themselves. */
  allowances?: Allowance[];
  /** The transaction gives others control over accounts of the signer. Absent where the simulation doesn't check it. */
  givesRights?: boolean;
  /** Whether something else could leave that the simulation doesn't see. Absent where it can't tell. */
  mayTakeMore?: boolean;
  /** The list covers several transactions, and the dApp may broadcast only some of them. */
  isSeveral?: boolean;
  /** Some of several transactions couldn't be simulated: they may move more than what is listed. */
  isPartial?: boolean;
  /** The service couldn't be reached, and knows nothing yet. */
  failure?: Error;
}

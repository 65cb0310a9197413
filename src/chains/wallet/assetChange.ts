import type { CoinType } from '@/coins/coinType.table';
import type { TxRiskFlags } from '@/services/risk/riskInfo';

export enum AssetChangeType {
  Send = 'send',
  Receive = 'receive',
  Approve = 'approve',
  Stake = 'stake',
  /** Leaves the balance, and comes back one day. */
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
}

/** What a request itself says that it moves, without anybody having tried it. */
export interface MovedAssets {
  assetChanges: AssetChange[];
  /** It calls what only a trial could read: it may take more than what is listed. */
  isOpaque: boolean;
  /** The network didn't say what the token is that moves: its amount is missing. */
  failure?: Error;
}

/** What it takes to write an amount of a token. */
export interface TokenFacts {
  symbol: string;
  decimals: number;
}

export interface SimulateTxResult {
  /** Of the address that signs. */
  assetChanges: AssetChange[];
  /** Of every address that the transaction touches. */
  assetChangesMap: Record<string, AssetChange[]>;
  riskInfo: TxRiskFlags;
  /** Why the transaction would fail. */
  revertedError?: string;
  /** Somebody else would have power over accounts of the signer; absent where the trial doesn't look for that. */
  givesRights?: boolean;
  /** What is listed belongs to several transactions, and whoever has them signed need not send all of them. */
  isSeveral?: boolean;
  /** Of several transactions, some couldn't be tried: they may take more than what is listed. */
  isPartial?: boolean;
}

/** What the scanning service is asked, and what it finds. */

export enum TxSimulationMethod {
  Tx = 'Tx',
  /** A signature over typed data (EIP-712). */
  TypedData = 'TypedData',
}

export interface SimulateTxRequest {
  method: TxSimulationMethod;
  chainId: number;
  from: string;
  /** Of a transaction. */
  to?: string;
  /** Call data, or the typed data as JSON. */
  data: string;
  /** Of a transaction: wei, in hexadecimal with "0x". */
  value?: string;
  /** Who asks for the signature; empty when nobody does. */
  dappUrl: string;
}

export type BlockaidTokenType = 'native' | 'erc20' | 'erc721' | 'erc1155';

/** What a trial does to one asset of an address. */
export interface BlockaidAssetChange {
  tokenType: BlockaidTokenType;
  symbol: string;
  /** In coin units; negative for what leaves. */
  amount: string;
  /** Of tokens and NFTs, in lower case. */
  contractAddress?: string;
  nftId?: string;
  iconUrl?: string;
}

/** At most one is set; an empty record means that nothing was found. */
export interface TxRiskInfo {
  hasMaliciousAddress?: boolean;
  hasPhishingAttack?: boolean;
  isUserMistake?: boolean;
  isLosingTrade?: boolean;
}

export interface ScanOutcome {
  /** Of the account that signs. */
  assetChanges: BlockaidAssetChange[];
  /** Of everybody whom the transaction touches, by the address in lower case. */
  assetChangesMap: Record<string, BlockaidAssetChange[]>;
  riskInfo: TxRiskInfo;
  /** Why it would fail. */
  revertedError?: string;
}

/** At most one is set; an empty record means that nothing was found, or that nobody has looked. */
export interface TokenRiskInfo {
  isWarning?: boolean;
  isMalicious?: boolean;
  isSpam?: boolean;
}

export interface WebsiteRiskInfo {
  url: string;
  isPhishing: boolean;
}

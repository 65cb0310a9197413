/** The requests to the scanning service, and its findings. */

export enum TxSimulationMethod {
  Tx = 'Tx',
  /** A signature over typed data (EIP-712). */
  TypedData = 'TypedData',
}

export interface SimulateTxRequest {
  method: TxSimulationMethod;
  chainId: number;
  from: string;
  /** Only for transactions. */
  to?: string;
  /** Call data, or the typed data as JSON. */
  data: string;
  /** Only for transactions: wei, in hexadecimal with "0x". */
  value?: string;
  /** The site that requests the signature; empty if there is none. */
  dappUrl: string;
}

export type BlockaidTokenType = 'native' | 'erc20' | 'erc721' | 'erc1155';

/** How a simulated transaction changes one asset of an address. */
export interface BlockaidAssetChange {
  tokenType: BlockaidTokenType;
  symbol: string;
  /** In coin units; negative for outgoing amounts. */
  amount: string;
  /** Only for tokens and NFTs, in lower case. */
  contractAddress?: string;
  nftId?: string;
  iconUrl?: string;
}

/** At most one field is set. An empty object means that nothing was found. */
export interface TxRiskInfo {
  hasMaliciousAddress?: boolean;
  hasPhishingAttack?: boolean;
  isUserMistake?: boolean;
  isLosingTrade?: boolean;
}

export interface ScanOutcome {
  /** Changes for the account that signs. Absent if they can't be read. */
  assetChanges?: BlockaidAssetChange[];
  /** Changes for every address in the transaction, by address in lower case. */
  assetChangesMap?: Record<string, BlockaidAssetChange[]>;
  /** Absent if the service couldn't check it. */
  riskInfo?: TxRiskInfo;
  /** Why the transaction would fail. */
  revertedError?: string;
}

/** At most one field is set. An empty object means that nothing was found, or that nobody checks such tokens. */
export interface TokenRiskInfo {
  isWarning?: boolean;
  isMalicious?: boolean;
  isSpam?: boolean;
  /** Nobody could be asked. */
  failure?: Error;
}

export interface WebsiteRiskInfo {
  url: string;
  isPhishing: boolean;
  /** No list could be loaded, so that nobody knows. */
  failure?: Error;
}

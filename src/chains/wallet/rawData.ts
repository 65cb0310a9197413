import type { CoinType } from '@/coins/coinType.table';

/** Every fee record has these once it is estimated; a chain adds its own fields. */
export interface TxFee {
  /** In units of the chain's coin. */
  amount: string;
  symbol: string;
  /** What it will most likely be, where the network takes less than it may. */
  expectedAmount?: string;
}

/** Who asks for a signature. */
export interface DappInfo {
  dappName: string;
  dappDomain: string;
  dappIconUrl: string;
  dappUrl: string;
  /** Others than the application itself say that it isn't where it claims to be, or steals. */
  isDangerous?: boolean;
}

export enum TxOrigin {
  /** The user's own transfer. */
  UserTransfer = 'UserTransfer',
  /** The pay-in of an order: it must never be replaced by another transaction. */
  Order = 'Order',
}

export interface RawDataTokenInfo {
  symbol: string;
  contractAddress: string;
  decimals: string;
}

/**
 * What is to be signed: a transaction, a message or typed data. Each chain adds fields of its own. A plain value:
 * copied with changes, never changed in place.
 */
export interface RawData {
  /** The coin or token that moves. */
  coinType: CoinType;
  /** The kind of request, in the chain's own words. */
  dataType?: string;
  /** The address index of the key that signs. */
  index?: number;
  fromAddress: string;
  /** The recipient; the contract where a token transfer is a contract call. */
  toAddress: string;
  /** In units of the coin type. */
  amount: string;
  /** What is given is final: an estimate only adds what is missing. */
  fee?: Partial<TxFee>;
  /** Call data, a message or typed data. */
  data?: string;
  tokenInfo?: RawDataTokenInfo;
  memoOrTag?: string | number;
  dappInfo?: DappInfo;
  /** Whom the person has turned to, where no application asks: the provider of a swap. */
  requester?: string;
  /** The most of the token that its call can take: what the person has allowed before, with its unit. */
  mostTaken?: string;
  /** The whole balance is sent. */
  isMax?: boolean;
  waitForTransactionConfirmed?: boolean;
  /** The watch-only wallet that asks by QR code. */
  qrHotWalletSource?: string;
  /** Shown and signed as an opaque call. */
  blindSigning?: boolean;
  txOrigin?: TxOrigin;
  /** Signed to try a key, and never sent: it may spend what was never there. */
  isRehearsal?: boolean;
}

export interface SignRequest<Data extends RawData = RawData> {
  rawData: Data;
  /** The card has the data and shows it. */
  confirmingCallback?: () => void;
  /** The person has approved on the card. */
  authorizedCallback?: () => void;
}

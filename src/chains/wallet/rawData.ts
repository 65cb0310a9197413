import type { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import type { SentRow } from '@/services/staking/sentPositions';

/** Every fee record has these once it is estimated; a chain adds its own fields. */
export interface TxFee {
  /** In units of the chain's coin. */
  amount: string;
  symbol: string;
  /** The likely fee, where `amount` is an upper limit. */
  expectedAmount?: string;
  /** The network refuses less, or takes the rest from the payment. Absent where that is unknown. */
  leastAmount?: string;
  /** Of "Max": money that is worth its fee is left, as it didn't fit into one payment. */
  isPart?: boolean;
}

/** The dApp that requests a signature. */
export interface DappInfo {
  dappName: string;
  dappDomain: string;
  dappIconUrl: string;
  dappUrl: string;
  /** Only the dApp itself says that this is its site. */
  isClaimed?: boolean;
  /** A third party reports the site as fake or malicious. */
  isDangerous?: boolean;
}

export enum TxOrigin {
  /** The user's own transfer. */
  UserTransfer = 'UserTransfer',
  /** Pays for an order. The partner waits for this very transaction, so it must not be replaced. */
  Order = 'Order',
}

export interface RawDataTokenInfo {
  symbol: string;
  contractAddress: string;
  decimals: string;
}

/**
 * A signing request: a transaction, a message or typed data. Each chain adds fields of its own. Treat it as immutable: copy
 * it to change it.
 */
export interface RawData {
  /** The coin or token that moves. */
  coinType: CoinType;
  /** The chain's own name for the kind of request. */
  dataType?: string;
  /** The address index of the key that signs. */
  index?: number;
  fromAddress: string;
  /** The recipient; the contract where a token transfer is a contract call. */
  toAddress: string;
  /** In units of the coin type. */
  amount: string;
  /** Fields that are set are final: an estimate only adds the missing ones. */
  fee?: Partial<TxFee>;
  /** The user has set the fee. */
  isFeeTyped?: boolean;
  /** Call data, a message or typed data. */
  data?: string;
  tokenInfo?: RawDataTokenInfo;
  memoOrTag?: string | number;
  /** What the payment becomes: shown among the stakes until the other side lists it. */
  position?: SentRow;
  /** What changes if the network says that the sender's stake key is registered already. */
  ifRegistered?: Partial<RawData>;
  dappInfo?: DappInfo;
  /** Who requests it, when that isn't a dApp: a swap provider, for example. */
  requester?: string;
  /** The most that the call can spend of tokens: the existing allowances, with their symbols. Empty if there are none. */
  mostTaken?: string;
  /** The whole balance is sent. */
  isMax?: boolean;
  waitForTransactionConfirmed?: boolean;
  /** The watch-only wallet that asks by QR code. */
  qrHotWalletSource?: string;
  /** Shown and signed as an opaque call. */
  blindSigning?: boolean;
  txOrigin?: TxOrigin;
  /** When the price that it pays runs out, by the steady clock: never store it. Nobody takes the payment afterwards. */
  priceEndsAt?: number;
  /** Earlier payments whose outcome is unclear. The confirmation has said that only one of them and this one can go through. */
  takesPlaceOf?: readonly string[];
  /** The pending payment that this one repeats with a higher fee. It spends the same outputs: only one of the two can be mined. */
  speedsUp?: string;
  /** Signed as a test and never broadcast: it may spend outputs that don't exist. */
  isRehearsal?: boolean;
}

/**
 * Whether the user makes it here. What a site, a link or another wallet asks for is a stranger's: each way in marks its
 * requests.
 */
export const isOwnRequest = ({ dappInfo, qrHotWalletSource }: RawData): boolean =>
  !dappInfo && !qrHotWalletSource;

/** A request that names who asks for it. */
export type DappRawData<Data extends RawData = RawData> = Data & Required<Pick<RawData, 'dappInfo'>>;

export const isPriceOver = ({ priceEndsAt }: RawData): boolean =>
  priceEndsAt !== undefined && priceEndsAt <= steadyNow();

export interface SignRequest<Data extends RawData = RawData> {
  rawData: Data;
  /** The card has received the data and displays it. */
  confirmingCallback?: () => void;
  /** The person has approved on the card. */
  authorizedCallback?: () => void;
}

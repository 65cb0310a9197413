import { type GqlDocument, gql } from '@/services/backend/gql';
import {
  type Asset,
  type GqlAmount,
  type GqlTransaction,
  TRANSACTION_FIELDS,
  type WalletsData,
} from '@/services/backend/walletQueries';

export interface Tx extends GqlTransaction {
  isRBF?: boolean | null;
}

export interface NftTx {
  txId: string;
  from: string;
  to: string;
  tokenId: string;
  tokenName?: string | null;
  tokenSymbol?: string | null;
  tokenValue?: string | null;
  confirmation: number;
  timestamp: string;
  contractAddress: string;
  explorerUrl: string;
  feeInfo?: GqlAmount | null;
}

export interface HistoryInfo {
  address: string;
  txs?: Tx[] | null;
  nftTxs?: NftTx[] | null;
}

export type HistoryData = WalletsData<HistoryInfo>;

export const QUERY_HISTORY: GqlDocument<HistoryData, { arg: Asset[] }> = gql`query getHistory($arg: [Asset]) {
  getWallets(assetList: $arg) {
    cryptoCurrency
    tokenId
    infoList {
      address
      txs { ${TRANSACTION_FIELDS} isRBF }
      nftTxs {
        txId
        from
        to
        tokenId
        tokenName
        tokenSymbol
        tokenValue
        confirmation
        timestamp
        contractAddress
        explorerUrl
        feeInfo { value symbol }
      }
    }
  }
}`;

export interface BitcoinTransactionDetail {
  txId: string;
  isConfirmed: boolean;
  blockHash?: string | null;
  blockHeight?: number | null;
  senders: { address: string; amount: string }[];
  /** So the backend spells it. */
  recepients: { address: string; amount: string }[];
  /** In BTC. */
  fee: string;
  vin: {
    addresses?: string[] | null;
    txId: string;
    value: string;
    vout: number;
    sequence: number;
    scriptSig?: string | null;
    scriptPubKey?: string | null;
  }[];
  vout: { isSpent?: boolean | null; scriptPubKey: string; value: string }[];
  vSize: number;
  size: number;
  isRBF: boolean;
}

export interface TxDetailVariables {
  /** The backend's symbol. */
  currency: string;
  txId: string;
}

export interface TxDetailData {
  /** Under the symbol that was asked for; nothing for a transaction that the chain doesn't know. */
  getTransactionDetail?: { BTC?: BitcoinTransactionDetail | null } | null;
}

export const TX_DETAIL_QUERY: GqlDocument<TxDetailData, TxDetailVariables> =
  gql`query ($currency: SupportCurrency!, $txId: String) {
  getTransactionDetail(cryptoCurrency: $currency, txId: $txId) {
    BTC {
      txId
      isConfirmed
      blockHash
      blockHeight
      senders { address amount }
      recepients { address amount }
      fee
      vin { addresses txId value vout sequence scriptSig scriptPubKey }
      vout { isSpent scriptPubKey value }
      vSize
      size
      isRBF
    }
  }
}`;

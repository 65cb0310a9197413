/*
 * Holds the GraphQL queries for payment histories and single transactions, with the valibot
 * schemas that check the answers. An answer can be read in two ways: a history as typed entries or
 * as raw pages, a transaction in full or only for whether it is known. The types are derived from
 * the schemas, and v.object drops what it doesn't name, so a new field has to be added to the
 * query and to the schema.
 */
import * as v from 'valibot';
import { type GqlDocument, gql } from '@/services/backend/gql';
import {
  type Asset,
  amountInfo,
  TRANSACTION_FIELDS,
  transaction,
  walletsOf,
} from '@/services/backend/walletQueries';
import { amount, figure, id, listOf, maybe, name, type Read } from '@/utils/schema';

/**
 * isRBF stands beside the shared fields both here and in QUERY_HISTORY, and the two places have to
 * change together.
 */
const tx = v.object({ ...transaction.entries, isRBF: maybe(v.boolean()) });
export type Tx = Read<typeof tx>;

const nftTx = v.object({
  txId: id,
  /** Empty if the token was minted or burnt. */
  from: v.string(),
  to: v.string(),
  tokenId: id,
  tokenName: maybe(name),
  tokenSymbol: maybe(name),
  tokenValue: maybe(amount),
  confirmation: maybe(figure),
  timestamp: maybe(figure),
  contractAddress: id,
  explorerUrl: maybe(v.string()),
  feeInfo: maybe(amountInfo),
});
export type NftTx = Read<typeof nftTx>;

/**
 * Not for counting or paging: entries that can't be read are left out here, so a full page could
 * look like a short last one. historyGaps works on historyPages instead.
 */
const historyInfo = v.object({
  txs: maybe(listOf('getHistory', tx)),
  nftTxs: maybe(listOf('getHistory of NFTs', nftTx)),
});
export type HistoryInfo = Read<typeof historyInfo>;

export const historyAnswer = walletsOf(historyInfo);
export type HistoryData = Read<typeof historyAnswer>;

/** The same lists as they came, with the entries that can't be read. */
export const historyPages = walletsOf(
  v.object({ txs: maybe(v.array(v.unknown())), nftTxs: maybe(v.array(v.unknown())) }),
);
export type HistoryPages = Read<typeof historyPages>;

/**
 * historyGaps.note matches wallets and addresses with the request by their position in the answer,
 * not by the cryptoCurrency and address asked for here.
 */
export const QUERY_HISTORY: GqlDocument<{ arg: Asset[] }> = gql`query getHistory($arg: [Asset]) {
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

/**
 * Except for the fields in maybe, a missing or wrong one makes the whole answer invalid. Where
 * only the existence matters, knownTransactionAnswer is more lenient: an unreadable isConfirmed
 * counts as false there.
 */
const bitcoinTransaction = v.object({
  txId: id,
  isConfirmed: v.boolean(),
  /** In BTC. */
  fee: amount,
  vin: v.array(
    v.object({
      addresses: maybe(v.array(v.string())),
      txId: id,
      value: amount,
      vout: figure,
      sequence: figure,
      scriptSig: maybe(v.string()),
    }),
  ),
  vout: v.array(v.object({ isSpent: maybe(v.boolean()), scriptPubKey: v.string(), value: amount })),
  vSize: figure,
  isRBF: v.boolean(),
});
export type BitcoinTransactionDetail = Read<typeof bitcoinTransaction>;

/** By the requested symbol. Empty if the chain doesn't know the transaction. */
export const transactionDetailAnswer = v.object({
  getTransactionDetail: v.nullish(v.object({ BTC: v.nullish(bitcoinTransaction) })),
});

/** Only says whether the transaction exists, and is in a block. */
export const knownTransactionAnswer = v.object({
  getTransactionDetail: v.nullish(
    v.object({ BTC: v.nullish(v.object({ isConfirmed: v.fallback(v.boolean(), false) })) }),
  ),
});

export interface TxDetailVariables {
  /** The backend's symbol. */
  currency: string;
  /**
   * The query would accept a null here, but this type demands an ID.
   */
  txId: string;
}

/**
 * Only the BTC part is selected, which is where both answer schemas above look.
 */
export const TX_DETAIL_QUERY: GqlDocument<TxDetailVariables> = gql`query ($currency: SupportCurrency!, $txId: String) {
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

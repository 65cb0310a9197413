/** Makes history items from the backend's responses and from transactions that this phone sent. */
import {
  decodeErc20TransferRecipient,
  decodeErc20TransferUnits,
  isErc20Transfer,
} from 'coin-packages/ethereum/erc20';
import type { RawData, RawDataTokenInfo } from '@/chains/wallet/rawData';
import type { CoinConfigMap } from '@/coins/coinConfig';
import { getMainCoin, isCustomEvm, isEvm, isEvmToken, isTRC20, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { LUNC_STABLE_COIN_MAP } from '@/coins/tokenMap';
import { moveDecimal } from '@/coins/units';
import {
  getTimestampInSecs,
  type HistoryEntity,
  HistoryTransactionType,
} from '@/database/transactions/historyEntity';
import { compositeKeyOf } from '@/database/transactions/transactionMapper';
import { CoinUtils } from '@/services/coins/coinUtils';
import { readDecimal } from '@/utils/amounts';
import { compareTwoBN2, plusBN } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import type { HistoryData, HistoryInfo, NftTx, Tx } from './historyQuery';

type AmountInfo = Tx['amountInfo'];

/** One requested coin. The response has its history at the same position. */
export interface HistoryCoin {
  coinType: CoinType;
  symbol: string;
  addresses: string[];
}

export enum GqlTransactionType {
  SEND = 'SEND',
  RECEIVE = 'RECEIVE',
  SMART_CONTRACT = 'SMART_CONTRACT',
}

const TRANSACTION_TYPES: Readonly<Record<string, HistoryTransactionType>> = {
  [GqlTransactionType.SEND]: HistoryTransactionType.SEND,
  [GqlTransactionType.RECEIVE]: HistoryTransactionType.RECEIVE,
  [GqlTransactionType.SMART_CONTRACT]: HistoryTransactionType.SMART_CONTRACT,
};

/** Entries without a timestamp are pending (now) or have an unknown time (0). */
const mapTimes = ({ timestamp, confirmation = 0 }: Pick<Tx, 'timestamp' | 'confirmation'>) => ({
  // Whatever is listed there, the network has.
  confirmations: Math.max(confirmation, 0),
  timestamp: timestamp ? String(timestamp) : confirmation > 0 ? '0' : getTimestampInSecs(new Date()),
});

const mapHistoryAmountInfo = (symbol: string, amount?: string, info?: AmountInfo) => ({
  amount: info?.value ?? amount ?? '',
  symbol: info?.symbol || symbol,
});

/** Fees are paid in the chain's own coin, unless the backend says otherwise. */
const mapHistoryFeeInfo = (coinType: CoinType, fee?: string, info?: AmountInfo) => ({
  amount: info?.value ?? fee,
  symbol: info?.symbol || (CoinUtils.safeGetSymbolByCoinType(coinType) ?? ''),
});

/** The backend lists Terra Classic's stable coins among the transactions of its main coin. */
function mapCoinTypeForLunc(coinType: CoinType, amountInfo?: AmountInfo): CoinType {
  if (getMainCoin(coinType) !== CoinType.LUNC || !amountInfo) return coinType;
  const stableCoin = Object.entries(LUNC_STABLE_COIN_MAP).find(([, symbol]) => symbol === amountInfo.symbol);
  return stableCoin?.[0] ?? coinType;
}

function mapHistoryEntityFromTx(coin: HistoryCoin, userAddress: string, tx: Tx): HistoryEntity {
  return {
    coinType: mapCoinTypeForLunc(coin.coinType, tx.amountInfo),
    amountInfo: mapHistoryAmountInfo(coin.symbol, tx.amount, tx.amountInfo),
    feeInfo: mapHistoryFeeInfo(coin.coinType, tx.fee, tx.feeInfo),
    senders: tx.sender,
    receivers: tx.receiver,
    transactionType: TRANSACTION_TYPES[tx.type ?? ''],
    txId: tx.txId,
    explorerUrl: tx.explorerUrl ?? '',
    errorMessage: tx.error || undefined,
    ...mapTimes(tx),
    isRBF: !!tx.isRBF,
    userAddress,
  };
}

function mapHistoryEntitiyFromNftTx(coinType: CoinType, userAddress: string, tx: NftTx): HistoryEntity {
  const inOwnWriting = (address: string) => (isSameText(address, userAddress) ? userAddress : address);
  const { contractAddress, tokenId, tokenSymbol, tokenName } = tx;
  return {
    coinType,
    amountInfo: { amount: tx.tokenValue ?? '1', symbol: tokenName ?? tokenSymbol ?? 'NFT' },
    feeInfo: mapHistoryFeeInfo(coinType, undefined, tx.feeInfo),
    senders: [inOwnWriting(tx.from)],
    receivers: [inOwnWriting(tx.to)],
    transactionType: isSameText(tx.from, userAddress)
      ? HistoryTransactionType.SEND_NFT
      : HistoryTransactionType.RECEIVE_NFT,
    txId: tx.txId,
    explorerUrl: tx.explorerUrl ?? '',
    ...mapTimes(tx),
    nft: { contractAddress, tokenId, tokenSymbol: tokenSymbol ?? '', tokenName: tokenName ?? '' },
    userAddress,
  };
}

/**
 * Any token lets strangers move nothing from an address to theirs, which looks like one that was paid lately: whoever copies
 * it from the history pays them. Also counts before its block: what is stored as pending would stay.
 */
export const isBait = ({ coinType, transactionType, amountInfo, errorMessage }: HistoryEntity): boolean =>
  (isTRC20(coinType) || (isEvmToken(coinType) && !isCustomEvm(coinType))) &&
  (transactionType === HistoryTransactionType.SEND || transactionType === HistoryTransactionType.RECEIVE) &&
  !!readDecimal(amountInfo.amount)?.isZero() &&
  !errorMessage;

/** Equal parts count once, because nothing tells them from one that is listed twice. */
function addUp(parts: readonly HistoryEntity[]): HistoryEntity {
  const different = new Map(
    parts.map(part => [JSON.stringify([part.amountInfo.amount, part.senders, part.receivers]), part]),
  );
  // Who gets most is named first: some tokens pay a fee to their own contract, and what is sent there is lost.
  const sorted = [...different.values()].sort((a, b) =>
    compareTwoBN2(b.amountInfo.amount, a.amountInfo.amount),
  );
  const [main] = sorted as [HistoryEntity];
  const amounts = sorted.map(({ amountInfo }) => amountInfo.amount);
  return {
    ...main,
    amountInfo: {
      amount: amounts.includes('') ? '' : amounts.reduce((sum, amount) => plusBN(sum, amount)),
      symbol: main.amountInfo.symbol,
    },
    senders: [...new Set(sorted.flatMap(({ senders }) => senders))],
    receivers: [...new Set(sorted.flatMap(({ receivers }) => receivers))],
  };
}

/** One entry for each transaction, also if it moves something in several parts. */
function addUpParts(entities: readonly HistoryEntity[]): HistoryEntity[] {
  const transactions = new Map<string, HistoryEntity[]>();
  for (const entity of entities) {
    const key = `${compositeKeyOf(entity)} ${entity.amountInfo.symbol}`;
    const parts = transactions.get(key);
    if (parts) parts.push(entity);
    else transactions.set(key, [entity]);
  }
  return [...transactions.values()].flatMap(parts => (parts.length > 1 ? addUp(parts) : parts));
}

/** The history of one address in a response. */
const mapHistoryEntityFromTxs = (
  userAddress: string,
  { txs = [], nftTxs = [] }: HistoryInfo,
  coin: HistoryCoin,
): HistoryEntity[] =>
  addUpParts([
    ...txs.map(tx => mapHistoryEntityFromTx(coin, userAddress, tx)).filter(entity => !isBait(entity)),
    ...nftTxs.map(tx => mapHistoryEntitiyFromNftTx(getMainCoin(coin.coinType), userAddress, tx)),
  ]);

export const decodeErc20TransferData = (data: string): { to: string; value: string } => ({
  to: decodeErc20TransferRecipient(data),
  value: decodeErc20TransferUnits(data).toString(),
});

/** The fields that depend on the kind of transaction. */
interface LocalPart {
  receivers: string[];
  transactionType: HistoryTransactionType;
  tokenInfo?: { symbol: string };
}

function mapLocalHistoryEntity(
  { coinType, amount, fee, fromAddress, tokenInfo }: RawData,
  txId: string,
  part: LocalPart,
): HistoryEntity {
  const mainSymbol = CoinUtils.getSymbolByCoinType(coinType);
  const symbol = (part.tokenInfo ?? tokenInfo)?.symbol ?? mainSymbol;
  return {
    coinType,
    amountInfo: { amount, symbol },
    feeInfo: { amount: fee?.amount ?? '0', symbol: fee?.symbol ?? mainSymbol },
    senders: [fromAddress],
    receivers: part.receivers,
    transactionType: part.transactionType,
    txId,
    explorerUrl: CoinUtils.getTxExploreUrlByCoinType(coinType, txId),
    confirmations: 0,
    timestamp: getTimestampInSecs(new Date(Math.floor(Date.now() / 1000) * 1000)),
    userAddress: fromAddress,
  };
}

/** The estimate knows the token of some payments, and the form that of others. */
type SentRawData = RawData & {
  transactionType?: string;
  limitAmount?: string;
  tokenTransferToAddress?: string;
  fee?: { tokenInfo?: RawDataTokenInfo };
};

const findTokenInfo = ({ tokenInfo, fee }: SentRawData) => tokenInfo ?? fee?.tokenInfo;

function mapHistoryEntityFromXrpRawData(rawData: SentRawData, txId: string): HistoryEntity {
  const isTrustSet = rawData.transactionType === 'TrustSet';
  return mapLocalHistoryEntity(rawData, txId, {
    receivers: [isTrustSet ? parseXrpTokenCoinType(rawData.coinType).issuer : rawData.toAddress],
    transactionType: !isTrustSet
      ? HistoryTransactionType.SEND
      : rawData.limitAmount === '0'
        ? HistoryTransactionType.TRUST_END
        : HistoryTransactionType.TRUST_SET,
    tokenInfo: findTokenInfo(rawData),
  });
}

function mapHistoryEntityFromEthRawData(rawData: SentRawData, txId: string): HistoryEntity {
  const { coinType, data, dataType } = rawData;
  const tokenInfo = findTokenInfo(rawData);
  const mainSymbol = CoinUtils.getSymbolByCoinType(coinType);
  const transfer = isErc20Transfer(data) ? decodeErc20TransferData(data) : undefined;
  const isCall = !transfer && dataType === 'SmartContract';
  const entity = mapLocalHistoryEntity({ ...rawData, tokenInfo: undefined }, txId, {
    receivers: [transfer?.to ?? rawData.toAddress],
    transactionType: isCall ? HistoryTransactionType.SMART_CONTRACT : HistoryTransactionType.SEND,
  });
  return {
    ...entity,
    // A contract call that moves no token is shown for the chain's own coin.
    coinType: isCall ? getMainCoin(coinType) : coinType,
    amountInfo:
      transfer && tokenInfo
        ? { amount: moveDecimal(transfer.value, -Number(tokenInfo.decimals)), symbol: tokenInfo.symbol }
        : { amount: rawData.amount, symbol: mainSymbol },
    feeInfo: { amount: rawData.fee?.amount ?? '0', symbol: mainSymbol },
  };
}

export const HistoryEntityMapper = {
  /** The response has the order of the requested coins. Failed ones are empty. */
  mapHistoryEntitiesFromGql: (
    { getWallets }: HistoryData,
    { historyCoins }: { historyCoins: HistoryCoin[] },
  ): HistoryEntity[] =>
    historyCoins.flatMap((coin, position) => {
      const { infoList = [] } = getWallets[position] ?? {};
      // Matched by position: for Solana tokens, the backend is queried with other addresses than the user's.
      return coin.addresses.flatMap((address, index) => {
        const info = infoList[index];
        return info ? mapHistoryEntityFromTxs(address, info, coin) : [];
      });
    }),

  /** A transaction that was just broadcast: pending, as seen by the sender. */
  mapHistoryEntityFromRawData(rawData: SentRawData, txId: string): HistoryEntity {
    if (isEvm(rawData.coinType)) return mapHistoryEntityFromEthRawData(rawData, txId);
    if (isXrpToken(rawData.coinType)) return mapHistoryEntityFromXrpRawData(rawData, txId);
    return mapLocalHistoryEntity(rawData, txId, {
      // For tokens on Tron, the other one is their contract.
      receivers: [rawData.tokenTransferToAddress ?? rawData.toAddress],
      transactionType: HistoryTransactionType.SEND,
    });
  },

  /** Uses the network's current explorer. */
  mapExplorerTxUrl({ coinType, txId }: HistoryEntity, coinMap: CoinConfigMap): string {
    const url = coinMap[getMainCoin(coinType)]?.explorerTxUrl;
    return url ? url + txId : '';
  },
};

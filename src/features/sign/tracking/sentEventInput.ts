import { AssetChangeType } from '@/chains/wallet/assetChange';
import { CardDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { PropertiesMapper } from '@/services/tracking/pages';
import { BigNumber } from '@/utils/decimal';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import type { AmountInfo, UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import type { TxTrackingData } from '../txTrackingData';
import type { TxSentEvent } from './txEvents';

export interface SentEventSource {
  txId?: string;
  rawData: RawData & { txRpcUrl?: string };
  trackingData: TxTrackingData;
  cardDisplayType: CardDisplayType;
  /** The changes that the confirmation showed. */
  uiAssetChangeItems: readonly UiAssetChangeItem[];
  sentCoinType: CoinType;
  sentAmount: string;
  sentSymbol: string;
  sentUsdRate?: string;
  /** The price of one US dollar in the user's currency, which the changes use. */
  fiatRate?: string;
  tokenTransferToAddress?: string;
  displayMessage?: string;
}

export const isSmartContract = (type: CardDisplayType): boolean =>
  type === CardDisplayType.TokenSymbol || type === CardDisplayType.Smart;

const contractOf = (coinType?: CoinType) =>
  coinType && isToken(coinType) ? getTokenAddress(coinType) : undefined;

const toUsd = (worth?: AmountInfo, fiatRate?: string): string | undefined => {
  const usd = new BigNumber(worth?.amount || Number.NaN).div(fiatRate ?? 0);
  return usd.isFinite() ? usd.toFixed(2) : undefined;
};

export const getAssetChangeForTracking = (
  items: readonly UiAssetChangeItem[],
  fiatRate?: string,
): EventProperties[] =>
  items.map(item => ({
    network: getEventNetworkByCoinType(item.coinType),
    token_contract_address: contractOf(item.coinType),
    amount: item.amountInfo?.amount,
    symbol: item.amountInfo?.symbol,
    amount_usd: toUsd(item.fiatAmountInfo, fiatRate),
    transaction_type: item.transactionType,
  }));

/** For contract calls, the simulation knows the amount. The request only contains its own value. */
export function mapTrackTxSignedOrSentViewedEventInput(source: SentEventSource): TxSentEvent {
  const { rawData, uiAssetChangeItems: items, cardDisplayType, sentUsdRate, fiatRate } = source;
  const sent = items.find(({ transactionType }) => transactionType === AssetChangeType.Send);
  const received = items.find(({ transactionType }) => transactionType === AssetChangeType.Receive);
  const isContract = isSmartContract(cardDisplayType);
  // An unstaked amount wasn't sent. Only the confirmation contains it. What a contract call brings is no such amount.
  const other = source.sentAmount
    ? undefined
    : items.find(({ transactionType }) => !isContract || transactionType !== AssetChangeType.Receive);
  const moved = sent ?? other;
  const sentCoinType = sent?.coinType ?? source.sentCoinType;
  // The rate is that of the request's own coin.
  const usd = moved ? undefined : new BigNumber(source.sentAmount || 0).times(sentUsdRate || 0);
  return {
    ...source.trackingData,
    coinType: source.sentCoinType,
    fromRouteName: RouteName.CONFIRM_CARD,
    currentRouteName: RouteName.SENT_COMPLETE,
    userAddress: ObjectUtils.checkNotNull(
      rawData.fromAddress,
      'mapTrackTxSignedOrSentViewedEventInput >>> no fromAddress',
    ),
    network: getEventNetworkByCoinType(sentCoinType),
    tokenContractAddress: contractOf(sentCoinType),
    symbol: moved?.amountInfo?.symbol ?? source.sentSymbol,
    amount: moved?.amountInfo?.amount ?? source.sentAmount,
    amountUsd: usd?.gt(0) ? usd.toFixed(2) : toUsd(moved?.fiatAmountInfo, fiatRate),
    nftId: sent?.nftId,
    receiveTokenContractAddress: contractOf(received?.coinType),
    receiveAmount: received?.amountInfo?.amount,
    receiveSymbol: received?.amountInfo?.symbol,
    receiveNftId: received?.nftId,
    receiveAmountUsd: toUsd(received?.fiatAmountInfo, fiatRate),
    contractAddress: isContract ? rawData.toAddress : undefined,
    targetAddress: source.tokenTransferToAddress || rawData.toAddress,
    txType: PropertiesMapper.mapTxTypeFromCardDisplayType(cardDisplayType),
    txId: source.txId,
    message: source.displayMessage,
    assetChange: getAssetChangeForTracking(items, fiatRate),
    txRpcUrl: rawData.txRpcUrl,
  };
}

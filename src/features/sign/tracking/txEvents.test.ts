import { expect, test, vi } from 'vitest';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { CardDisplayType } from '@/chains/wallet/kinds';
import { CoinType } from '@/coins/coinType.table';
import { getEventTracker, initEventTracker } from '@/services/tracking/trackers';
import type { UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import { ServiceType } from '../txTrackingData';
import { mapTrackTxSignedOrSentViewedEventInput } from './sentEventInput';
import { trackTxFailedViewedEvent } from './txEvents';

test('tracking never includes the API key in a node’s URL', () => {
  initEventTracker();
  const track = vi.spyOn(getEventTracker(), 'track').mockReturnValue();
  const txRpcUrl = 'https://me:secret@node.example/v3/secret?key=secret';
  trackTxFailedViewedEvent({ error: new Error('refused'), txRpcUrl });
  expect(track.mock.lastCall?.[0].properties).toMatchObject({ tx_rpc_url: 'https://node.example' });
});

const change = (transactionType: AssetChangeType, amount: string, usd?: string): UiAssetChangeItem => ({
  coinType: CoinType.ETH_USDT,
  tokenType: TokenType.Coin,
  transactionType,
  amountInfo: { amount, symbol: 'USDT' },
  fiatAmountInfo: usd ? { amount: usd, symbol: '$' } : undefined,
});
const { Send, Receive } = AssetChangeType;
const { Smart, CoinSymbol } = CardDisplayType;

test.each<[string, CardDisplayType, string, UiAssetChangeItem[], (string | undefined)[]]>([
  ['Ether', CoinSymbol, '2', [], ['2', 'ETH', '7000.00']],
  ['a call that sends tokens', Smart, '', [change(Send, '300', '299')], ['300', 'USDT', '299.00']],
  ['a call that sends tokens without a price', Smart, '', [change(Send, '300')], ['300', 'USDT', undefined]],
  ['a call that only brings tokens', Smart, '', [change(Receive, '300', '299')], ['', 'ETH', undefined]],
  ['a call that moves nothing', Smart, '0', [], ['0', 'ETH', undefined]],
])('the sent event of %s has the amount that has left, in dollars if it has a price', (...row) => {
  const [, cardDisplayType, sentAmount, uiAssetChangeItems, told] = row;
  const { amount, symbol, amountUsd } = mapTrackTxSignedOrSentViewedEventInput({
    rawData: { coinType: CoinType.ETH, fromAddress: '0x1', toAddress: '0x2', amount: '0' },
    trackingData: { serviceType: ServiceType.WalletConnect },
    cardDisplayType,
    uiAssetChangeItems,
    sentCoinType: CoinType.ETH,
    sentAmount,
    sentSymbol: 'ETH',
    sentUsdRate: '3500',
    fiatRate: '1',
  });
  expect([amount, symbol, amountUsd]).toEqual(told);
});

/*
 * Checks how a coin is shown when it arrives and when it leaves, through `mapAssetChangeItem`
 * alone. Each row sets a symbol and what is known about the price. The body then maps the same
 * change twice, as received and as sent. Only the received one may lose its picture and gain a
 * contract.
 */
import { expect, test } from 'vitest';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { LoadingStatus } from '@/state/wallet';
import { mapAssetChangeItem, type WalletInfo } from './assetChangeItems';

const { Loading, Finished } = LoadingStatus;
/**
 * No row expects this contract to be found among the listed coins, so its symbol alone can make it
 * suspicious.
 */
const STRANGERS = getTokenType(CoinType.BASE, '0x1111111111111111111111111111111111112222');
const PICTURE = 'https://example.com/usdt.png';

test.each<
  [
    what: string,
    name: string,
    shown: string,
    hasPicture: boolean,
    info?: Partial<WalletInfo>,
    coin?: CoinType,
  ]
>([
  ['has no price', 'USDT', 'USDT (0x1111…2222)', false, { loadingStatus: Finished, usdRate: '0' }],
  ['has no price yet', 'USDT', 'USDT (0x1111…2222)', false, { loadingStatus: Loading }],
  [
    'shows its contract already',
    'USDT (0x1111…2222)',
    'USDT (0x1111…2222)',
    false,
    { loadingStatus: Loading },
  ],
  ['has a price', 'WETH', 'WETH', true, { loadingStatus: Finished, usdRate: '3100' }],
  ['is called like no other', 'DEGEN', 'DEGEN', true, { loadingStatus: Finished }],
  ['comes by an order, whose prices nobody asks for', 'USDT', 'USDT', true],
  ['is official', 'USDC', 'USDC', true, { loadingStatus: Finished }, CoinType.ETH_USDC],
])(
  'a token that %s and is called “%s” is shown as “%s”',
  (_, symbol, shown, hasPicture, info, coinType = STRANGERS) => {
    const change = { coinType, symbol, amount: '5000', logoUrl: PICTURE, tokenType: TokenType.Coin };
    // Without `info` the map stays empty, so `loadingStatus` is undefined and even "USDT" keeps
    // its plain name. A row's own status replaces the default `Loading`.
    const map = (changeType: AssetChangeType) =>
      mapAssetChangeItem(
        { ...change, changeType },
        {
          walletInfoMap: info ? { [coinType]: { coinType, loadingStatus: Loading, ...info } } : {},
          fiatSymbol: '$',
          shouldCheckBalance: true,
        },
      );
    const { amountInfo, iconUrl } = map(AssetChangeType.Receive);
    expect([amountInfo.symbol, iconUrl]).toEqual([shown, hasPicture ? PICTURE : undefined]);
    // What leaves is one's own.
    expect(map(AssetChangeType.Send)).toMatchObject({ amountInfo: { symbol }, iconUrl: PICTURE });
  },
);

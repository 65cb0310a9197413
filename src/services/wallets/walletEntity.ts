import type { CoinConfig, CoinConfigMap } from '@/coins/coinConfig';
import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import { getTokenItemFromMap, type TokenItem } from '@/coins/tokenMap';
import { type AssetTag, type CoinPrice, UsdRateStatus } from '@/database/prices/coinPrice';
import type { WalletDTO } from '@/database/wallets/walletDTO';

export interface WalletPrice {
  /** US dollars for one unit of the coin: "0" where the market has no price, nothing until it was asked once. */
  usdRate?: string;
  usdRateStatus: UsdRateStatus;
  /** In percent. */
  priceChange24h?: string;
  assetTags: AssetTag[];
}

/** A stored wallet with its coin's price, under the names that the coin has now. */
export interface WalletEntity extends WalletDTO, WalletPrice {}

const NO_TAGS: AssetTag[] = [];

export const WalletEntityMapper = {
  determineUsdRateStatus: (usdRate: string | undefined): UsdRateStatus =>
    usdRate ? UsdRateStatus.HaveData : UsdRateStatus.NotSupported,

  /** The market may never say a word of what the user added: such a coin counts as one without a price until it does. */
  mapWalletEntityCoinPrice: (price: CoinPrice | undefined, isOfficial: boolean): WalletPrice =>
    price || !isOfficial
      ? {
          usdRate: price?.usdRate || '0',
          usdRateStatus: WalletEntityMapper.determineUsdRateStatus(price?.usdRate),
          priceChange24h: price?.priceChange24h,
          assetTags: price?.assetTags ?? NO_TAGS,
        }
      : { usdRateStatus: UsdRateStatus.Unknown, assetTags: NO_TAGS },

  /** A token that the user added is known by its wallet alone. */
  mapWalletEntityCoinConfig: (wallet: WalletDTO, coin: CoinConfig | TokenItem | undefined) => ({
    coinName: coin?.name ?? wallet.coinName,
    symbol: coin?.symbol ?? wallet.symbol,
    explorerUrl: coin?.explorerTxUrl ?? wallet.explorerUrl,
  }),

  /** Prices are keyed by coin type in lower case. */
  mapFromWalletsDTO: (
    wallets: WalletDTO[],
    prices: Readonly<Record<string, CoinPrice>>,
    coinMap: CoinConfigMap,
  ): WalletEntity[] =>
    wallets.map(wallet => {
      const { coinType } = wallet;
      const coin = isToken(coinType) ? getTokenItemFromMap(coinType) : coinMap[getMainCoin(coinType)];
      return {
        ...wallet,
        ...WalletEntityMapper.mapWalletEntityCoinPrice(
          prices[coinType.toLowerCase()],
          !!coin && !isCustomEvm(coinType),
        ),
        ...WalletEntityMapper.mapWalletEntityCoinConfig(wallet, coin),
      };
    }),
};

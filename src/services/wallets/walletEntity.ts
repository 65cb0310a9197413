import type { CoinConfig, CoinConfigMap } from '@/coins/coinConfig';
import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import { getTokenItemFromMap, type TokenItem } from '@/coins/tokenMap';
import { type AssetTag, type CoinPrice, UsdRateStatus } from '@/database/prices/coinPrice';
import type { WalletDTO } from '@/database/wallets/walletDTO';

export interface WalletPrice {
  /** US dollars for one unit: "0" if the market has no price, absent until it was fetched once. */
  usdRate?: string;
  usdRateStatus: UsdRateStatus;
  /** In percent. */
  priceChange24h?: string;
  assetTags: AssetTag[];
}

/** A stored wallet with its coin's price and current name. */
export interface WalletEntity extends WalletDTO, WalletPrice {}

const NO_TAGS: AssetTag[] = [];

export const WalletEntityMapper = {
  determineUsdRateStatus: (usdRate: string | undefined): UsdRateStatus =>
    usdRate ? UsdRateStatus.HaveData : UsdRateStatus.NotSupported,

  /** The market may not know tokens that the user added. They count as having no price. */
  mapWalletEntityCoinPrice: (price: CoinPrice | undefined, isOfficial: boolean): WalletPrice =>
    price || !isOfficial
      ? {
          usdRate: price?.usdRate || '0',
          usdRateStatus: WalletEntityMapper.determineUsdRateStatus(price?.usdRate),
          priceChange24h: price?.priceChange24h,
          assetTags: price?.assetTags ?? NO_TAGS,
        }
      : { usdRateStatus: UsdRateStatus.Unknown, assetTags: NO_TAGS },

  /** Tokens that the user added have no configuration, so the wallet's own fields are used. */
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

/*
 * Builds wallet objects that are ready to be stored, but doesn't store them. The methods differ in
 * where the name, symbol, decimals and explorer come from: CoinUtils for coins, TokenUtils for
 * known tokens, and the caller for custom tokens. Each hands this description to one shared
 * function, which fills in the defaults and enables the wallet.
 */
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { NewWallet } from '@/database/wallets/walletRepository';
import { CoinUtils } from '@/services/coins/coinUtils';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { WalletMode } from '@/utils/cardId';

/** A wallet that isn't stored yet. */
export interface NewWalletEntity extends NewWallet {
  /**
   * Never absent, unlike in a WalletEntity: without a known price it is "0".
   */
  usdRate: string;
  walletType: WalletMode;
}

/**
 * The parameters of two factory methods and the first argument of create at once. A change to the
 * order here changes both signatures and has to be repeated where create unpacks the tuple and
 * where the custom token method builds it.
 */
type Arguments = [
  walletType: WalletMode,
  coinType: CoinType,
  addresses: readonly AddressEntity[],
  extendedKey?: string,
  usdRate?: string,
];

type Description = Pick<NewWallet, 'coinName' | 'symbol' | 'decimals' | 'explorerUrl'>;

/**
 * The defaults replace only undefined, so callers can pass on an optional key or rate without a
 * check of their own.
 */
const create = (
  [walletType, coinType, addresses, extendedKey = '', usdRate = '0']: Arguments,
  description: Description,
): NewWalletEntity => ({
  walletType,
  coinType,
  addresses,
  extendedKey,
  usdRate,
  enabled: true,
  ...description,
});

export const WalletEntityFactory = {
  createWalletEntity(...args: Arguments): NewWalletEntity {
    const [, coinType] = args;
    return create(args, {
      coinName: CoinUtils.getCoinNameByCoinType(coinType),
      symbol: CoinUtils.getSymbolByCoinType(coinType),
      decimals: CoinUtils.getDecimalsByCoinType(coinType),
      explorerUrl: CoinUtils.getExploreUrlByCoinType(coinType),
    });
  },

  createWalletEntityByToken(...args: Arguments): NewWalletEntity {
    const [, coinType] = args;
    return create(args, {
      coinName: TokenUtils.getTokenNameByCoinType(coinType),
      symbol: TokenUtils.getSymbolByCoinType(coinType),
      decimals: TokenUtils.getDecimalByCoinType(coinType),
      explorerUrl: TokenUtils.getExploreUrlByCoinType(coinType),
    });
  },

  // The decimals come as text and must begin with digits: '18' becomes 18, while an empty text
  // would become NaN.
  createWalletEntityByCustomToken(
    walletType: WalletMode,
    coinType: CoinType,
    addresses: readonly AddressEntity[],
    extendedKey: string | undefined,
    usdRate: string | undefined,
    token: { tokenName: string; symbol: string; decimals: string },
  ): NewWalletEntity {
    // The explorer is that of the chain's own coin, because the token's description doesn't
    // include one.
    return create([walletType, coinType, addresses, extendedKey, usdRate], {
      coinName: token.tokenName,
      symbol: token.symbol,
      decimals: Number.parseInt(token.decimals, 10),
      explorerUrl: CoinUtils.getExploreUrlByCoinType(getMainCoin(coinType)),
    });
  },
};

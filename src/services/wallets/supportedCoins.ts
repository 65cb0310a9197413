/** Coins and tokens that a wallet can hold, and its balances of those that can be swapped. */
import { useMemo } from 'react';
import { type CoinConfig, type CoinConfigMap, isTestnet } from '@/coins/coinConfig';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenMapValues, type TokenItem } from '@/coins/tokenMap';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { useCardIdV2 } from '@/state/currentCard';
import { convertAmountToFiat } from '@/utils/amounts';
import { getQDFlowTypeByCardId, type QDFlowType, WalletModeMapper } from '@/utils/cardId';
import { canHold } from './canHold';
import type { WalletEntity } from './walletEntity';
import { type NewWalletEntity, WalletEntityFactory } from './walletEntityFactory';
import { useCurrentWalletsByFilter } from './walletHooks';
import { sumBalances } from './walletRows';

export const getSupportedCoins = (coinMap: CoinConfigMap, flowType: QDFlowType): CoinConfig[] =>
  Object.values(coinMap).filter(({ coinType }) => canHold(coinType, flowType, coinMap));

/**
 * The tokens themselves come from the token map; the coin map only serves the check of what the
 * card can hold.
 */
export const getSupportedTokens = (coinMap: CoinConfigMap, flowType: QDFlowType): TokenItem[] =>
  getTokenMapValues().filter(({ coinType }) => canHold(coinType, flowType, coinMap));

/** Everything that a card could hold, as wallets without addresses. Uses the current card by default. */
export function useCoinsAndTokens(cardId?: string): NewWalletEntity[] {
  const coinMap = useCoinConfigMap();
  // Read even if a card is given, because hooks must run in the same order on each render.
  const current = useCardIdV2();
  const id = cardId ?? current ?? '';
  // The same array is returned until the coins' configuration or the card changes.
  // useQuendalionSupportedCoins relies on that, as its own memo depends on this list.
  return useMemo(() => {
    const flowType = getQDFlowTypeByCardId(id);
    const mode = WalletModeMapper.mapFromCardId(id);
    return [
      ...getSupportedCoins(coinMap, flowType).map(({ coinType }) =>
        WalletEntityFactory.createWalletEntity(mode, coinType, []),
      ),
      ...getSupportedTokens(coinMap, flowType).map(({ coinType }) =>
        WalletEntityFactory.createWalletEntityByToken(mode, coinType, []),
      ),
    ];
  }, [coinMap, id]);
}

export interface SupportedExchangeCoinData {
  coinType: CoinType;
  symbol: string;
  name: string;
  /** The sum of all addresses whose balance is known. Absent if none is. */
  balance?: string;
  fiatBalance?: string;
  /** There is no market price for it. */
  hasNoPrice?: boolean;
  /**
   * True if the wallet has at least one address here, be it a coin or a token. The blank wallets
   * of useCoinsAndTokens have none, so for them it is false.
   */
  isUserAdded: boolean;
  decimals: string;
}

/**
 * What stored wallets and the blank ones of useCoinsAndTokens have in common. The price status is
 * optional because the factory doesn't set one.
 */
type Holding = Pick<
  WalletEntity,
  'coinType' | 'symbol' | 'coinName' | 'decimals' | 'addresses' | 'lacksAddresses' | 'usdRate'
> &
  Partial<Pick<WalletEntity, 'usdRateStatus'>>;

/**
 * hasNoPrice is true only for the status NotSupported. A price that hasn't been fetched yet, or a
 * wallet without a status, gives false, so false doesn't mean that a price is there.
 */
export function mapISupportedExchangeCoinData(wallet: Holding, fiatRate?: string): SupportedExchangeCoinData {
  const { coinType, symbol, coinName, decimals, addresses, usdRate } = wallet;
  // Stays undefined if no sum can be given, so that an unknown balance isn't taken for "0".
  const balance = sumBalances(wallet)?.toFixed();
  return {
    coinType,
    symbol,
    name: coinName,
    balance,
    fiatBalance: convertAmountToFiat(balance, usdRate, fiatRate),
    hasNoPrice: wallet.usdRateStatus === UsdRateStatus.NotSupported,
    isUserAdded: addresses.length > 0,
    decimals: String(decimals),
  };
}

/** Coins that the current wallet holds or could hold. Its own coins come first. */
export function useQuendalionSupportedCoins(fiatRate: string | undefined): SupportedExchangeCoinData[] {
  // Leaves out hidden addresses, so that their balances don't count towards what can be swapped.
  const own = useCurrentWalletsByFilter({ includeAllAddresses: false });
  const possible = useCoinsAndTokens();
  return useMemo(() => {
    // The first wallet of a coin type wins, and a Map keeps the order of insertion. With ETH among
    // the own wallets, and ETH and XRP among the possible ones, the result is the own ETH with its
    // balance, then a blank XRP. If the lists were joined the other way round, the blank wallets
    // would displace the real balances.
    const known = new Map<CoinType, Holding>();
    for (const wallet of [...own, ...possible]) {
      // Testnet coins are dropped even if the wallet holds some.
      if (!known.has(wallet.coinType) && !isTestnet(wallet.coinType)) known.set(wallet.coinType, wallet);
    }
    return [...known.values()].map(wallet => mapISupportedExchangeCoinData(wallet, fiatRate));
  }, [own, possible, fiatRate]);
}

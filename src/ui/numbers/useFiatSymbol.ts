import { useTypedSelector } from '@/state/hooks';
import { selectFiatName, useSettingState } from '@/state/setting';
import type { WalletMode } from '@/utils/cardId';
import { getFiatNarrowSymbol, getFiatSymbol } from '@/utils/fiatSymbols.table';

/** The symbol of the user's currency. */
export const useFiatSymbol = (): string => getFiatSymbol(useTypedSelector(selectFiatName));

/** The shortest symbol: "$" even for other dollars. */
export const useFiatNarrowSymbol = (): string => getFiatNarrowSymbol(useTypedSelector(selectFiatName));

/** Cards and the software wallet have separate currency settings. */
export const useFiatSymbolByWalletMode = (walletMode: WalletMode): string =>
  getFiatSymbol(useSettingState()[walletMode].fiatCurrencyName);

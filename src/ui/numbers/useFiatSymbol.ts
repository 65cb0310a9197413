import { useTypedSelector } from '@/state/hooks';
import { selectFiatName, useSettingState } from '@/state/setting';
import type { WalletMode } from '@/utils/cardId';
import { getFiatNarrowSymbol, getFiatSymbol } from '@/utils/fiatSymbols.table';

/** The sign of the person's currency, before amounts of it. */
export const useFiatSymbol = (): string => getFiatSymbol(useTypedSelector(selectFiatName));

/** The shortest sign: "$" also where others have dollars of their own. */
export const useFiatNarrowSymbol = (): string => getFiatNarrowSymbol(useTypedSelector(selectFiatName));

/** Each kind of wallet has a currency of its own. */
export const useFiatSymbolByWalletMode = (walletMode: WalletMode): string =>
  getFiatSymbol(useSettingState()[walletMode].fiatCurrencyName);

import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { Text } from '@/ui/text/Text';
import { toRowAmount } from './shownAmount';
import { useCoinValue } from './useFittingSize';

interface Holding {
  name: string;
  symbol: string;
  balance?: string | undefined;
  fiatBalance?: string | undefined;
  /** There is no market price for it. */
  hasNoPrice?: boolean | undefined;
}

/** What somebody has of a coin, for its row: the value, if there is a price, and the amount. */
export function useHolding(coin: Holding, fiatSymbol: string, isHidden: boolean) {
  const { name, symbol, balance, fiatBalance, hasNoPrice } = coin;
  const { text, size } = useCoinValue(fiatBalance, fiatSymbol, name);
  const amount = UiWalletUtils.makeAssetHidden(isHidden, `${toRowAmount(balance)} ${symbol}`);
  if (hasNoPrice) return { amount };
  const value = (
    <Text variant="bodyStrong" numeric numberOfLines={1} style={size}>
      {UiWalletUtils.makeAssetHidden(isHidden, text)}
    </Text>
  );
  return { value, amount };
}

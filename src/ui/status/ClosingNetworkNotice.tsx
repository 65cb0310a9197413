import type { StyleProp, ViewStyle } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { DeprecationStatus, getDeprecateCoinByCoinType, getDeprecationStatus } from '@/coins/deprecation';
import { getCoinName } from '@/services/coins/coinLookup';
import { toDateText } from '@/ui/i18n/dateText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from './WarningCard';

/** Undefined unless the coin's network closes soon: what is still on it is then lost, in every wallet. */
export function useClosingNetworkText(coinType: CoinType = ''): string | undefined {
  const { t } = useTranslation();
  const coin = getDeprecateCoinByCoinType(coinType);
  if (!coin?.networkClosesOn || getDeprecationStatus(coin) !== DeprecationStatus.Deprecating)
    return undefined;
  return t('wallet_con_title_networkCloses', {
    coin: getCoinName(coin.coinType) ?? '',
    date: toDateText(coin.networkClosesOn, true),
  });
}

interface Props {
  coinType: CoinType;
  style?: StyleProp<ViewStyle>;
}

/** For pages on which somebody gets more of a coin. */
export function ClosingNetworkNotice({ coinType, style }: Props) {
  const text = useClosingNetworkText(coinType);
  return text && <WarningCard text={text} style={style} />;
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  /** The coin that the page was opened for. */
  wanted?: { coinType: CoinType; symbol?: string };
  /** The coin that the form has. */
  shown: CoinType;
}

/** For forms that begin with another coin if nobody offers the wanted one. Goes once the user has chosen. */
export function ReplacedCoinNotice({ wanted, shown }: Props) {
  const { t } = useTranslation();
  const [first] = useState(shown);
  if (!wanted || shown !== first || isSameCoinType(wanted.coinType, shown)) return null;
  const symbol = getSymbolOrUndefined(wanted.coinType) ?? wanted.symbol;
  return (
    <View style={styles.place}>
      <WarningCard text={t('selectCoin_des_replaced', { symbol })} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginHorizontal: edge.card, marginTop: space.xs } });

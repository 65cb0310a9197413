import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import { isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ClosingNetworkNotice } from '@/ui/status/ClosingNetworkNotice';
import { WarningCard } from '@/ui/status/WarningCard';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  /** The coin that the page was opened for. */
  wanted?: { coinType: CoinType; symbol?: string };
  /** The coin that the form has. */
  shown: CoinType;
}

/** What speaks against the coin that a form for buying or swapping has. */
export function BoughtCoinNotices({ wanted, shown }: Props) {
  const { t } = useTranslation();
  const [first] = useState(shown);
  // If nobody offers the wanted coin, the form begins with another one. Goes once the user has chosen.
  const isReplaced = wanted && shown === first && !isSameCoinType(wanted.coinType, shown);
  return (
    <View style={styles.notices}>
      {isReplaced && (
        <WarningCard
          style={styles.notice}
          text={t('selectCoin_des_replaced', {
            symbol: findCoinFacts(wanted.coinType)?.symbol ?? wanted.symbol,
          })}
        />
      )}
      <ClosingNetworkNotice coinType={shown} style={styles.notice} />
    </View>
  );
}

const styles = StyleSheet.create({
  notices: { marginHorizontal: edge.card },
  notice: { marginTop: space.xs },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCoinFacts } from '@/chains/wallet/coinFacts';
import { isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useSymbolWithChain } from '@/services/wallets/walletListHooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ClosingNetworkNotice } from '@/ui/status/ClosingNetworkNotice';
import { WarningCard } from '@/ui/status/WarningCard';
import { edge, space } from '@/ui/theme/scale';

interface WantedCoin {
  coinType: CoinType;
  /** For tokens that the wallet doesn't know. */
  symbol?: string;
}

interface Props {
  /** The coin that the page was opened for. */
  wanted?: WantedCoin;
  /** The coin that the form has. */
  shown: CoinType;
}

/** What speaks against the coin that a form for buying or swapping has. */
export function BoughtCoinNotices({ wanted, shown }: Props) {
  const [first] = useState(shown);
  // If nobody offers the wanted coin, the form begins with another one. Goes once the user has chosen.
  const isReplaced = wanted && shown === first && !isSameCoinType(wanted.coinType, shown);
  return (
    <View style={styles.notices}>
      {isReplaced && <ReplacedNotice {...wanted} />}
      <ClosingNetworkNotice coinType={shown} style={styles.notice} />
    </View>
  );
}

/** With the network, since the same coin may well be available on another one. */
function ReplacedNotice({ coinType, symbol = '' }: WantedCoin) {
  const { t } = useTranslation();
  const name = useSymbolWithChain(coinType, useCoinFacts(coinType)?.symbol ?? symbol);
  return <WarningCard style={styles.notice} text={t('selectCoin_des_replaced', { symbol: name })} />;
}

const styles = StyleSheet.create({
  notices: { marginHorizontal: edge.card },
  notice: { marginTop: space.xs },
});

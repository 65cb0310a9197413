import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { useIsVisibleAsset } from '@/state/wallet';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { ShapeBar } from '@/ui/list/LoadingShape';
import { removeParentheses } from '@/ui/names/parentheses';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { useCoinValue } from '@/ui/numbers/useFittingSize';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiCoinItem } from './uiCoinItem';

interface Props {
  coin: UiCoinItem;
  disabled: boolean;
  hideBalance: boolean;
  /** Shown next to the name, if several coins have the same one. */
  showSymbol: boolean;
  onPress: (coin: UiCoinItem) => void;
}

export const CoinListItem = memo(function CoinListItem(props: Props) {
  const { coin, disabled, hideBalance, showSymbol, onPress } = props;
  const { coinType, name, symbol, balance, fiatBalance, hasNoPrice } = coin;
  const chainLabel = useChainLabel(coinType, name) ?? coin.chainName;
  const fiatSymbol = useFiatSymbol();
  const isHidden = !useIsVisibleAsset();
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(isHidden, text);
  const worth = useCoinValue(fiatBalance, fiatSymbol, name);
  return (
    <Touchable
      disabled={disabled}
      onPress={() => onPress(coin)}
      style={[styles.row, disabled && styles.disabled]}
      testID={`select_coin_${coinType}`}
    >
      <WalletIcon coinType={coinType} size={40} />
      <View style={styles.names}>
        <Text variant="bodyStrong" numberOfLines={2}>
          {showSymbol ? `${removeParentheses(name)} ${symbol}` : removeParentheses(name)}
        </Text>
        {!!chainLabel && (
          <Text variant="support" color="text3" numberOfLines={1}>
            {chainLabel}
          </Text>
        )}
        {!!coin.obstacle && (
          <Text variant="support" color="text3">
            {coin.obstacle}
          </Text>
        )}
      </View>
      {!hideBalance && coin.isAwaited && <ShapeBar style={styles.awaited} />}
      {!hideBalance && !coin.isAwaited && coin.isUserAdded !== false && (
        <View style={styles.amounts}>
          {!hasNoPrice && (
            <Text variant="bodyStrong" numeric numberOfLines={1} style={worth.size}>
              {hide(worth.text)}
            </Text>
          )}
          <Text
            variant={hasNoPrice ? 'supportStrong' : 'support'}
            color={hasNoPrice ? 'text1' : 'text3'}
            numeric
            numberOfLines={1}
          >
            {hide(`${toRowAmount(balance)} ${symbol}`)}
          </Text>
        </View>
      )}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: height.row, paddingHorizontal: edge.text },
  disabled: { opacity: 0.4 },
  names: { flex: 1 },
  awaited: { width: 80, height: 14 },
  amounts: { alignItems: 'flex-end', flexShrink: 0, marginStart: space.xs },
});

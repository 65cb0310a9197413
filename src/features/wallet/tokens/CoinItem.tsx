import { StyleSheet, View } from 'react-native';
import { AssetTag, UsdRateStatus } from '@/database/prices/coinPrice';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NameWithChain } from '@/ui/names/NameWithChain';
import { removeParentheses } from '@/ui/names/parentheses';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { useCoinValue } from '@/ui/numbers/useFittingSize';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { WALLET_ROW_PREFIX } from '../testIds.table';

interface Props {
  walletItem: UiWalletItem;
  onPress: () => void;
  isShowAddress: boolean;
  fiatSymbol: string;
  shouldHideAsset: boolean;
}

/** A coin with its balance, the value of that, and the price. */
export function CoinItem({ walletItem, onPress, isShowAddress, fiatSymbol, shouldHideAsset }: Props) {
  const { colors } = useTheme();
  const { t } = useTranslation();
  const { coinType, coinName, symbol, balance, fiatBalance, fiatRate, priceChange, assetTags } = walletItem;
  const hasPrice = walletItem.usdRateStatus !== UsdRateStatus.NotSupported;
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const amount = hide(`${toRowAmount(balance)} ${symbol}`);
  const name = removeParentheses(coinName);
  const chain = useChainLabel(coinType, coinName);
  const value = useCoinValue(fiatBalance, fiatSymbol, name);
  return (
    <Touchable
      aria-expanded={isShowAddress}
      onPress={onPress}
      style={[styles.row, isShowAddress && [styles.unfolded, { backgroundColor: colors.surface }]]}
    >
      <WalletIcon coinType={coinType} size={40} />
      <View style={styles.lines} testID={`${WALLET_ROW_PREFIX}_${coinName}`}>
        <View style={styles.line}>
          <NameWithChain name={name} chain={chain} />
          <FirstAssetTagLabel tags={assetTags} />
          <View style={styles.gap} />
          {hasPrice ? (
            <Text variant="bodyStrong" numeric numberOfLines={1} style={[styles.value, value.size]}>
              {hide(value.text)}
            </Text>
          ) : (
            <Text variant="bodyStrong" numeric numberOfLines={1} style={styles.half}>
              {shouldHideAsset ? (
                amount
              ) : (
                <>
                  {toRowAmount(balance)} <Text variant="supportStrong">{symbol}</Text>
                </>
              )}
            </Text>
          )}
        </View>
        {hasPrice && (
          <View style={styles.line}>
            <FittingNumber
              style={styles.price}
              addition={fiatRate && priceChange && <PriceChangeText priceChangeObj={priceChange} />}
            >
              <SubscriptZeroNumberText
                value={fiatRate}
                label={t('tokenPage_con_label_marketPrice')}
                prefix={fiatRate && `${fiatSymbol} `}
                textStyle={[textStyle.support, { color: colors.text3 }]}
              />
            </FittingNumber>
            <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.amount}>
              {amount}
            </Text>
          </View>
        )}
      </View>
    </Touchable>
  );
}

const TAG_TEXTS = { [AssetTag.Stock]: 'cmm_label_stock' } as const;

export function FirstAssetTagLabel({ tags }: { tags: readonly AssetTag[] }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const [tag] = tags;
  if (!tag) return null;
  return (
    <Text variant="label" color="text2" style={[styles.tag, { backgroundColor: colors.label }]}>
      {t(TAG_TEXTS[tag])}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.row,
    marginHorizontal: edge.card,
    paddingHorizontal: edge.text - edge.card,
  },
  // Joined with the addresses below.
  unfolded: { borderTopStartRadius: corner.card, borderTopEndRadius: corner.card },
  lines: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  gap: { flex: 1 },
  value: { flexShrink: 0, maxWidth: '75%' },
  half: { flexShrink: 0, maxWidth: '60%' },
  price: { flex: 1 },
  amount: { flexShrink: 0, maxWidth: '50%' },
  tag: {
    flexShrink: 0,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: corner.tick,
    overflow: 'hidden',
  },
});

/*
 * Draws the total as one large number with a smaller fraction, and makes the whole block a button
 * that hides or shows amounts. The visibility is kept in the store, so a press changes the setting
 * there and the new value comes back through the hook to the eye icon and the number alike. The
 * number has four forms: hidden, loading, unknown and known.
 */
import { StyleSheet, View } from 'react-native';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useDispatchIsVisibleAssetChanged, useIsVisibleAsset } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { space, textStyle } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { UiTotalAssetsAmountMapper } from './heroNumber';

interface Props {
  /**
   * A decimal string without symbol or grouping. Undefined means unknown, which is not the same as
   * zero.
   */
  fiatAmount?: string | undefined;
  /** An unknown total may still come. */
  isLoading?: boolean;
}

/** The total. Pressing it hides or shows all amounts. */
export function TotalAssetsViewContainer({ fiatAmount, isLoading = false }: Props) {
  // The icon and the pressed state tell how things are now, whereas the accessibility hint tells
  // what a press will do.
  const isVisibleAsset = useIsVisibleAsset();
  const setVisibleAsset = useDispatchIsVisibleAssetChanged();
  const fiatSymbol = useFiatSymbol();
  const { t } = useTranslation();
  return (
    <Touchable
      aria-pressed={!isVisibleAsset}
      accessibilityHint={t(isVisibleAsset ? 'wallet_hint_hideAmounts' : 'wallet_hint_showAmounts')}
      onPress={() => setVisibleAsset(!isVisibleAsset)}
    >
      <TotalAssetsHeader isEyeOpen={isVisibleAsset} />
      <TotalAssetsAmount
        fiatSymbol={fiatSymbol}
        fiatAmount={fiatAmount}
        isLoading={isLoading}
        hideAmount={!isVisibleAsset}
      />
    </Touchable>
  );
}

export function TotalAssetsHeader({ isEyeOpen }: { isEyeOpen: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={styles.header}>
      <Text variant="supportStrong" color="text3">
        {t('Total_Asset')}
      </Text>
      <Icon name={isEyeOpen ? 'eye' : 'eye-off'} size={20} color="text3" />
    </View>
  );
}

interface AmountProps {
  fiatSymbol: string;
  /** Undefined if a part of the total is unknown. */
  fiatAmount?: string | undefined;
  isLoading?: boolean;
  hideAmount: boolean;
}

/**
 * The order of the cases matters: hiding comes first, so that a hidden total doesn't reveal
 * whether it is loading or unknown.
 */
export function TotalAssetsAmount({ fiatSymbol, fiatAmount, isLoading, hideAmount }: AmountProps) {
  if (hideAmount) {
    // The mask is made without the amount, so it looks the same for a small and a large total.
    return (
      <Text variant="figure" numberOfLines={1} style={styles.figure}>
        {UiWalletUtils.makeAssetHidden(true, '', 8)}
      </Text>
    );
  }
  // Loading matters just for an unknown total. A known one stays on screen during a refresh.
  if (fiatAmount === undefined && isLoading) {
    return (
      <LoadingShape>
        <ShapeBar style={styles.loading} />
      </LoadingShape>
    );
  }
  if (fiatAmount === undefined) {
    return (
      <Text variant="figure" style={styles.figure} testID="wallet_total_amount">
        {UNKNOWN_AMOUNT}
      </Text>
    );
  }
  const { leadingText, fractionText } = UiTotalAssetsAmountMapper.toHeroNumberSegments(
    fiatSymbol,
    fiatAmount,
  );
  return (
    <FittingNumber style={styles.figure}>
      <Text variant="figure" numeric numberOfLines={1} testID="wallet_total_amount">
        {leadingText}
        <Text color="text3" style={styles.fraction}>
          {fractionText}
        </Text>
      </Text>
    </FittingNumber>
  );
}

/**
 * The loading bar and its margin add up to the line height of the figure: with a line of 48 and a
 * space of 8, the bar is 40 high and 8 remain below it.
 */
const styles = StyleSheet.create({
  // A fixed height, so that nothing below moves.
  figure: { height: textStyle.figure.lineHeight },
  loading: { width: 180, height: textStyle.figure.lineHeight - space.s, marginBottom: space.s },
  fraction: { fontSize: textStyle.figure.fontSize * 0.7 },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});

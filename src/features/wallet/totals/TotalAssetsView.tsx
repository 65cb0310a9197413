import { StyleSheet, View } from 'react-native';
import { useDispatchIsVisibleAssetChanged, useIsVisibleAsset } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { space, textStyle } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { UiWalletUtils } from '../uiWalletUtils';
import { UiTotalAssetsAmountMapper } from './heroNumber';

/** The headline of the wallet home. A press hides all amounts, or shows them again. */
export function TotalAssetsViewContainer({ fiatAmount }: { fiatAmount?: string }) {
  const isVisibleAsset = useIsVisibleAsset();
  const setVisibleAsset = useDispatchIsVisibleAssetChanged();
  const fiatSymbol = useFiatSymbol();
  return (
    <Touchable aria-pressed={!isVisibleAsset} onPress={() => setVisibleAsset(!isVisibleAsset)}>
      <TotalAssetsHeader isEyeOpen={isVisibleAsset} />
      <TotalAssetsAmount fiatSymbol={fiatSymbol} fiatAmount={fiatAmount} hideAmount={!isVisibleAsset} />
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
  /** Absent while a part of the total is unknown. */
  fiatAmount?: string;
  hideAmount: boolean;
}

/** From so many characters on, the number would not fit and is set smaller. */
const ROOMY = 14;

export function TotalAssetsAmount({ fiatSymbol, fiatAmount, hideAmount }: AmountProps) {
  if (hideAmount) {
    return (
      <Text variant="figure" numberOfLines={1} style={styles.figure}>
        {UiWalletUtils.makeAssetHidden(true, '', 8)}
      </Text>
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
  const scale = Math.max(0.4, Math.min(1, ROOMY / (leadingText.length + fractionText.length)));
  const fontSize = Math.floor(textStyle.figure.fontSize * scale);
  return (
    <Text
      variant="figure"
      numeric
      numberOfLines={1}
      style={[styles.figure, { fontSize }]}
      testID="wallet_total_amount"
    >
      {leadingText}
      <Text variant="figure" numeric color="text3" style={{ fontSize: Math.floor(fontSize * 0.7) }}>
        {fractionText}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  // The same for every number, so that nothing below moves.
  figure: { height: textStyle.figure.lineHeight },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});

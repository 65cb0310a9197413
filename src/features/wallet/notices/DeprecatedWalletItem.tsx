import { StyleSheet, View } from 'react-native';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { removeParentheses } from '@/ui/names/parentheses';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  walletItem: Pick<UiWalletItem, 'coinType' | 'coinName'>;
  onPress: () => void;
}

/** A coin that the app no longer supports. */
export function DeprecatedWalletItem({ walletItem, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.row, { backgroundColor: colors.statusBarBgWarning }]}>
      <View style={styles.coin}>
        <WalletIcon coinType={walletItem.coinType} size={36} style={styles.faded} />
        <Text variant="bodyStrong" numberOfLines={1} style={[styles.name, styles.faded]}>
          {removeParentheses(walletItem.coinName)}
        </Text>
        <Icon name="chevron-right" size={16} color="text2" />
      </View>
      <Text variant="support" color="text2">
        {t('wallet_con_des_stopSupport')}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: height.row, gap: space.xxs, paddingHorizontal: edge.text, paddingVertical: space.s },
  coin: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  faded: { opacity: 0.4 },
  name: { flexShrink: 1 },
});

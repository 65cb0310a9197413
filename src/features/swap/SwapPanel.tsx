import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CoinUtils } from '@/services/coins/coinUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CoinSelectorType, type SwapCoin } from './swapCoins';

interface Props {
  side: CoinSelectorType;
  coin: SwapCoin;
  onPressCoin: () => void;
  /** At the other end of the title. */
  titleEnd?: ReactNode;
  amount: ReactNode;
  worthText?: string;
  /** Where it is paid from, or goes to. */
  address?: ReactNode;
  /** What is wrong; its line is always kept free. */
  error?: string;
  isFocused?: boolean;
}

/** One side of a swap: how much of which coin, and at which address. */
export function SwapPanel({
  side,
  coin,
  onPressCoin,
  titleEnd,
  amount,
  worthText,
  address,
  error,
  isFocused,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={[styles.panel, isFocused && styles.focused, !!error && styles.wrong]}>
      <View style={styles.head}>
        <Text variant="supportStrong" color="text3" style={styles.fill}>
          {t(side === CoinSelectorType.Pay ? 'you_pay' : 'you_get')}
        </Text>
        {titleEnd}
      </View>
      <View style={styles.row}>
        <CoinButton coin={coin} side={side} onPress={onPressCoin} />
        <View style={styles.amount}>{amount}</View>
      </View>
      <View style={styles.foot}>
        <View style={styles.fill}>{address}</View>
        <Text variant="support" color="text3" numeric numberOfLines={1}>
          {worthText}
        </Text>
      </View>
      {error !== undefined && (
        <Text variant="support" color="error" numberOfLines={2} style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

function CoinButton({
  coin,
  side,
  onPress,
}: {
  coin: SwapCoin;
  side: CoinSelectorType;
  onPress: () => void;
}) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, symbol, iconUrl } = coin;
  const icon = <WalletIcon coinType={coinType} size={28} style={styles.beside} />;
  return (
    <Touchable
      style={styles.coin}
      aria-label={`${symbol}: ${t('swap_btn_chooseCoin')}`}
      testID={`swap_coin_${side}`}
      onPress={onPress}
    >
      {iconUrl?.startsWith('https://') ? (
        <CachedImage source={{ uri: iconUrl }} style={styles.icon} defaultImageComponent={icon} />
      ) : (
        icon
      )}
      <View style={styles.names}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {symbol}
        </Text>
        <Text variant="label" color="text3" numberOfLines={1}>
          {CoinUtils.getMainCoinNameByCoinType(coinType)}
        </Text>
      </View>
      <Icon name="chevron-down" size={16} color="text3" />
    </Touchable>
  );
}

interface AddressProps {
  /** What the person calls it, or its ends. */
  name: string;
  balance?: string;
  symbol: string;
  testID: string;
  onPress: () => void;
}

/** The address of one side, and what is there. */
export function SwapAddress({ name, balance, symbol, testID, onPress }: AddressProps) {
  const styles = useStyles();
  return (
    <Touchable style={styles.address} testID={testID} onPress={onPress}>
      <Text variant="support" color="text2" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {balance !== undefined && (
        <Text variant="support" color="text3" numeric numberOfLines={1}>
          {`· ${toRowAmount(balance)} ${symbol}`}
        </Text>
      )}
      <Icon name="chevron-down" size={16} color="text3" />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  panel: {
    paddingHorizontal: space.m,
    paddingTop: space.s,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.surface,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.highlight },
  wrong: { borderColor: colors.error },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.input },
  amount: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  coin: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    maxWidth: '50%',
    height: height.touch,
    paddingStart: space.xs,
    paddingEnd: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  beside: { marginEnd: 0 },
  icon: { width: 28, height: 28, borderRadius: 14 },
  names: { flexShrink: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.touch },
  address: { flexDirection: 'row', alignItems: 'center', gap: space.xxs, height: height.touch },
  name: { flexShrink: 1 },
  // Beside the button that stands on the seam.
  error: { minHeight: 18, marginTop: -space.xs, marginBottom: space.xs, paddingEnd: space.xxl },
}));

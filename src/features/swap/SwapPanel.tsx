import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CoinUtils } from '@/services/coins/coinUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { estimateWidth } from '@/ui/text/textWidth';
import { corner, edge, height, space } from '@/ui/theme/scale';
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

/** Of a coin with its name, at most. The amount gets the rest of the line. */
const coinWidthOf = (screen: number): number => Math.max(128, 0.37 * screen);
const LARGEST = 22;

/** The size in which an amount has room beside its coin: no digit of it is ever cut off. */
export function useAmountSize(text: string): number {
  const { width } = useWindowDimensions();
  const room = width - 2 * (edge.card + space.m) - coinWidthOf(width) - space.s;
  return Math.min(LARGEST, Math.floor((LARGEST * room) / (estimateWidth(text, LARGEST) * SPARE)));
}

/** Digits of one width are wider than others. */
const SPARE = 1.15;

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
        <View style={styles.end}>
          <View style={styles.amount}>{amount}</View>
          <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.worth}>
            {worthText}
          </Text>
        </View>
      </View>
      <View style={styles.foot}>{address}</View>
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
  const { width } = useWindowDimensions();
  const { coinType, symbol, iconUrl } = coin;
  const icon = <WalletIcon coinType={coinType} size={28} style={styles.beside} />;
  return (
    <Touchable
      style={[styles.coin, { maxWidth: coinWidthOf(width) }]}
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
        <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.whole}>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingTop: space.xxs },
  end: { flex: 1, minWidth: 0 },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: height.touch },
  worth: { alignSelf: 'flex-end', minHeight: 18, marginTop: -space.xxs },
  coin: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: height.touch,
    paddingStart: space.xs,
    paddingEnd: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  beside: { marginEnd: 0 },
  icon: { width: 28, height: 28, borderRadius: 14 },
  names: { flexShrink: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', minHeight: height.touch },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    flexShrink: 1,
    minWidth: 0,
    height: height.touch,
  },
  name: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  // Beside the button that stands on the seam.
  error: { minHeight: 18, marginTop: -space.xs, marginBottom: space.xs, paddingEnd: space.xxl },
}));

import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { toListText } from '@/ui/i18n/listText';
import { Icon } from '@/ui/icon/Icon';
import { InvalidContext } from '@/ui/input/invalidContext';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { estimateAmountWidth } from '@/ui/text/textWidth';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  title: string;
  /** Shown at the end of the title's line. */
  titleEnd?: ReactNode;
  /** Usually a `CurrencyButton`. */
  currency: ReactNode;
  amount: ReactNode;
  worthText?: string;
  /** Shown at the bottom, for example the address that pays. */
  foot?: ReactNode;
  /** An error message. Its space is always reserved. */
  error?: string;
  /** Stands there while there is no error. Screen readers don't interrupt for it. */
  hint?: string;
  isFocused?: boolean;
}

const LARGEST = 22;

const lineWidthOf = (screen: number): number => screen - 2 * (edge.card + space.m) - space.s;

/** The maximum width for the coin and its name. It can use space that the amount doesn't need. */
function currencyWidthOf(screen: number, amountText?: string): number {
  const least = Math.max(136, 0.37 * screen);
  if (amountText === undefined) return least;
  const free = lineWidthOf(screen) - estimateAmountWidth(amountText || '0', LARGEST);
  return Math.max(least, Math.min(0.55 * screen, free));
}

/** The font size at which the whole amount fits beside its coin. */
export function useAmountSize(text: string): number {
  const { width } = useWindowDimensions();
  const room = lineWidthOf(width) - currencyWidthOf(width);
  return Math.min(LARGEST, Math.floor((LARGEST * room) / estimateAmountWidth(text, LARGEST)));
}

/** One side of a trade: a coin and its amount. */
export function AmountPanel(props: Props) {
  const { title, titleEnd, currency, amount, worthText, foot, error, hint, isFocused } = props;
  const styles = useStyles();
  return (
    <View style={[styles.panel, isFocused && styles.focused, !!error && styles.wrong]}>
      <View style={styles.head}>
        <Text variant="supportStrong" color="text3" style={styles.fill}>
          {title}
        </Text>
        {titleEnd}
      </View>
      <View style={styles.row}>
        {currency}
        <View style={styles.amount}>
          <InvalidContext value={!!error}>{amount}</InvalidContext>
        </View>
      </View>
      <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.worth}>
        {worthText}
      </Text>
      {foot && <View style={styles.foot}>{foot}</View>}
      {error !== undefined && (
        <View style={[styles.error, !!foot && styles.belowFoot]}>
          <LiveText role="alert" variant="support" color="error" numberOfLines={2}>
            {error}
          </LiveText>
          {!error && (
            <Text variant="support" color="text3" numeric numberOfLines={1} style={styles.hint}>
              {hint}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

interface ButtonProps {
  icon: ReactNode;
  symbol: string;
  /** What tells it from others with this symbol: a coin's network, or the currency's name. */
  name: string | undefined;
  /** What the button does, for screen readers. */
  label: string;
  testID: string;
  /** The amount beside the button. */
  amountText?: string;
  onPress: () => void;
}

/** A button with a coin or currency, to select another one. */
export function CurrencyButton({ icon, symbol, name, label, testID, amountText, onPress }: ButtonProps) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  return (
    <Touchable
      style={[styles.currency, { maxWidth: currencyWidthOf(width, amountText) }]}
      aria-label={`${toListText(new Set([symbol, name]))}: ${label}`}
      testID={testID}
      onPress={onPress}
    >
      {icon}
      <View style={styles.names}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {symbol}
        </Text>
        <Text variant="label" color="text3" numberOfLines={1}>
          {name}
        </Text>
      </View>
      <Icon name="chevron-down" size={16} color="text3" />
    </Touchable>
  );
}

/** A `CurrencyButton` for a coin. */
export function CoinButton({ coinType, ...button }: Omit<ButtonProps, 'name'> & { coinType: CoinType }) {
  const name = useChainLabel(coinType) ?? CoinUtils.getNetworkName(coinType);
  return <CurrencyButton {...button} name={name} />;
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
  amount: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: height.touch,
  },
  worth: { alignSelf: 'flex-end', minHeight: 18 },
  currency: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: height.touch,
    paddingStart: space.xs,
    paddingEnd: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  names: { flexShrink: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', minHeight: height.touch },
  // Space for the button between the two panels.
  error: { minHeight: 18, marginBottom: space.xs, paddingEnd: space.xxl },
  // Over the empty alert, which screen readers have to know before there is an error.
  hint: { position: 'absolute', top: 0, start: 0 },
  belowFoot: { marginTop: -space.xs },
}));

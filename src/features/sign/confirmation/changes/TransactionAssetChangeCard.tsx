/*
 * Lists asset changes grouped by type, each with its icon, signed amount, network and fiat value,
 * and adds an estimated total. The card filters the items into groups and gives each item to a
 * row, which renders the amount and the price separately because the price may still be loading.
 * Amount texts are measured and shrunk to fit the width. The total reads the same items and leaves
 * itself out when a sum would mislead.
 */
import { ActivityIndicator, View } from 'react-native';
import type { AssetChangeType } from '@/chains/wallet/assetChange';
import { LoadingStatus } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { getDisplayFiatAmountText, getWorthText, stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { useFittingSize } from '@/ui/numbers/useFittingSize';
import { Text } from '@/ui/text/Text';
import { edge, face, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { BigNumber } from '@/utils/decimal';
import { NullableWarning } from '../funds/NullableWarning';
import { Card, NetworkName } from '../Section';
import {
  getAssetChangeTitle,
  getAssetChangeTotalFiatAmount,
  getOthersChangeTitle,
  useAssetChangeAmountColor,
  useAssetChangeAmountSign,
} from './assetChangeItems';
import { ASSET_CHANGES } from './assetChanges.table';
import type { AmountInfo, UiAssetChangeItem } from './transactionInfo';
import { UserAssetIcon } from './UserAssetIcon';

interface Props {
  items: readonly UiAssetChangeItem[];
  /** The assets belong to another address. */
  isOthers?: boolean;
  /**
   * True only permits a total. The total still decides by itself whether it can be shown.
   */
  hasTotal?: boolean;
  /** More may come. Its place is kept free. */
  isAwaited?: boolean;
}

/**
 * The key order of the table is also the order of the groups on the card.
 */
const TYPES = Object.keys(ASSET_CHANGES) as AssetChangeType[];

/** What a transaction changes in the user's assets, by type, with a total. */
export function TransactionAssetChangeCard({
  items,
  isOthers = false,
  hasTotal = true,
  isAwaited = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // With no changes and none expected, not even an empty card is left. This return has to stay
  // below the hooks.
  if (!items.length && !isAwaited) return null;
  // Goes through the types, not the items: with a receive, a send and another receive, both
  // receives end up in one group. Within a group the items keep their order, and types without
  // items are dropped so that no bare title remains.
  const groups = TYPES.map(type => ({
    type,
    items: items.filter(({ transactionType }) => transactionType === type),
  })).filter(group => group.items.length);
  return (
    <Card style={styles.card}>
      {groups.map(group => (
        <View key={group.type} style={styles.group}>
          <Text variant="support" color="text3">
            {isOthers ? getOthersChangeTitle(group.type) : getAssetChangeTitle(group.type)}
          </Text>
          {group.items.map((item, index) => (
            <TokenAssetChangeRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two changes may be equal, and they never move
              key={index}
              item={item}
              isOnly={items.length === 1 && !isAwaited}
              color={isOthers ? 'text1' : undefined}
            />
          ))}
        </View>
      ))}
      {isAwaited && (
        <ActivityIndicator
          size="small"
          color="#BEBEC2"
          aria-label={t('cmm_loading')}
          style={styles.awaited}
        />
      )}
      {hasTotal && <EstimateAssetChange items={items} />}
    </Card>
  );
}

interface RowProps extends Pick<AmountTextProps, 'color'> {
  item: UiAssetChangeItem;
  /**
   * True if this is the single change and no more are awaited. The amount is then set in large
   * type, which would have to shrink again if another change arrived.
   */
  isOnly: boolean;
}

/**
 * One change. The price line shows the fiat amount once there is one, a spinner while it is
 * loading, and nothing if loading ended without a result.
 */
function TokenAssetChangeRow({ item, isOnly, color }: RowProps) {
  const styles = useStyles();
  const { coinType, tokenType, iconUrl, amountInfo, inReturn, fiatAmountInfo, transactionType } = item;
  return (
    <View style={styles.row}>
      <UserAssetIcon coinType={coinType} tokenType={tokenType} iconUrl={iconUrl} />
      <View style={styles.texts}>
        <TokenAmountText
          amountInfo={amountInfo}
          inReturn={inReturn}
          transactionType={transactionType}
          isFigure={isOnly}
          color={color}
        />
        {/* Beside the amount, a price that comes late could move all that stands below. */}
        <View style={styles.below}>
          <View style={styles.network}>{coinType && <NetworkName coinType={coinType} />}</View>
          {fiatAmountInfo?.amount ? (
            <FiatAmountText {...fiatAmountInfo} />
          ) : (
            fiatAmountInfo?.loadingStatus === LoadingStatus.Loading && (
              <ActivityIndicator size="small" color="#BEBEC2" />
            )
          )}
        </View>
        <NullableWarning errorMessage={item.errorMessage} />
      </View>
    </View>
  );
}

/** The widths of the margins and the icon. */
const BESIDE_AMOUNT = 2 * (edge.card + space.m) + 36 + space.s;
interface AmountTextProps {
  amountInfo: AmountInfo;
  /** Wraps: a page could make it so long that the amount would become too small to read. */
  inReturn?: string;
  /**
   * Decides the sign and the default colour.
   */
  transactionType: AssetChangeType;
  textAlignRight?: boolean;
  /**
   * Uses the large figure style as the starting size.
   */
  isFigure?: boolean;
  /** Replaces the default colour of this type. */
  color?: 'text1';
}

export function TokenAmountText({
  amountInfo,
  inReturn,
  transactionType,
  textAlignRight = false,
  isFigure = false,
  color,
}: AmountTextProps) {
  const styles = useStyles();
  const { amount, symbol } = amountInfo;
  const sign = useAssetChangeAmountSign(amount, transactionType);
  // Zero is passed separately, so that the colour can differ for an amount that changes nothing.
  const kindColor = useAssetChangeAmountColor(transactionType, new BigNumber(amount).isZero());
  // The trailing space separates the amount from the symbol. It is part of this text so that it is
  // measured too.
  const shown = `${sign}${stringToLocalForDisplay(amount)} `;
  // Only the amount and the symbol are measured. The text about the return is left out because it
  // may wrap, and counting it would shrink the amount. The resulting size stands after the figure
  // style in the style list, so that it overrides it.
  const size = useFittingSize(shown + symbol, isFigure ? styles.figure : textStyle.heading, BESIDE_AMOUNT);
  return (
    <Text
      variant="heading"
      color={color ?? kindColor}
      numeric
      style={[styles.amount, isFigure && styles.figure, size, textAlignRight && { textAlign: 'right' }]}
    >
      {shown}
      <Text color="text2">{inReturn ? `${symbol} ${inReturn}` : symbol}</Text>
    </Text>
  );
}

/** Without a sign: the amount next to it has one. */
function FiatAmountText({ amount, symbol }: AmountInfo) {
  const text = getWorthText(amount, symbol);
  return (
    <Text
      variant="support"
      color="text3"
      numeric
      style={useFittingSize(text, textStyle.support, BESIDE_AMOUNT)}
    >
      {text}
    </Text>
  );
}

/** No total for a single change, or if the value of one is unknown. */
function EstimateAssetChange({ items }: Pick<Props, 'items'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Only changes with a fiat amount count. A total needs two of them, since the sum of one would
  // repeat the price in its row.
  const valued = items.flatMap(({ fiatAmountInfo }) => (fiatAmountInfo?.amount ? [fiatAmountInfo] : []));
  // A change without any fiat info is passed over, but one that has the info and no amount yet
  // blocks the total. With values of 10, 5 and one still loading, no total appears until the third
  // is known.
  const hasUnknown = items.some(({ fiatAmountInfo }) => fiatAmountInfo && !fiatAmountInfo.amount);
  if (valued.length < 2 || hasUnknown) return null;
  // The sign is written by hand and the number is formatted from its absolute value, so −12.5
  // becomes a minus, a narrow no-break space and 12.5. A total of exactly 0 gets a plus. The
  // currency symbol is the first one found, which relies on all values being in the same currency.
  const total = getAssetChangeTotalFiatAmount(items);
  return (
    <View style={styles.total}>
      <Text color="text3">{t('tx_balanceChange')}</Text>
      <Text variant="bodyStrong" numeric>
        ≈ {total.lt(0) ? '−' : '+'}
        {'\u202f'}
        {getDisplayFiatAmountText(total.abs().toFixed(), valued.find(({ symbol }) => symbol)?.symbol ?? '')}
      </Text>
    </View>
  );
}

/**
 * The fixed heights keep the layout still: the awaited area holds 82 points for a change to come,
 * and the line below an amount is at least 20 high, whether it holds a price, a spinner or
 * nothing.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { paddingBottom: space.s },
  group: { gap: space.xs, paddingTop: space.s },
  awaited: { height: 82 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  texts: { flex: 1 },
  below: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s, minHeight: 20 },
  network: { flexGrow: 1 },
  amount: { flexShrink: 1, minWidth: 0, maxWidth: '100%' },
  figure: { ...face.bold, fontSize: 28, lineHeight: 36 },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderColor: colors.divider2,
  },
}));

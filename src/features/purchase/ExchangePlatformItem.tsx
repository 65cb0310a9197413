import { View } from 'react-native';
import type { Offer } from '@/services/purchase/purchaseService';
import { isProvider, type PurchaseProvider } from '@/services/purchase/vendors';
import { LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BigNumber } from '@/utils/decimal';
import { PurchaseTestIds } from './testIds.table';

const DISCS: Record<PurchaseProvider, [letter: string, color: string]> = {
  BANXA: ['B', '#1b6f5c'],
  SIMPLEX: ['S', '#2f5bb7'],
  MOONPAY: ['M', '#6b3fd4'],
};

export function getProviderIconComponent(vendor: string, width = 32) {
  if (!isProvider(vendor))
    throw new Error(`ExchangeHooks getProviderIcon has not the provider: ${vendor}, size: ${width}`);
  const [letter, color] = DISCS[vendor];
  return <LetterDisc text={letter} size={width} fontSize={width * 0.45} color={color} ink="#ffffff" />;
}

/** The price of one coin. High prices are shown without cents, low ones with more digits. */
export function getRateText(pay: string, { payoutAmount }: Offer, fiat: string, symbol: string): string {
  const price = new BigNumber(pay).div(payoutAmount);
  if (!price.isFinite()) return '';
  const shown = price.gte(1000)
    ? price.toFixed(0)
    : price.gte(1)
      ? price.toFixed(2)
      : price.precision(3).toFixed();
  return `1 ${symbol} ≈ ${stringToLocalForDisplay(shown)} ${fiat}`;
}

interface Props {
  offer: Offer;
  /** The entered amount that the offer is for. */
  pay: string;
  fiat: string;
  symbol: string;
  isBest: boolean;
  /** The form has changed since this offer. */
  isOld: boolean;
  onPress: () => void;
}

/** An offer. The layout is the same for all providers, so that their amounts can be compared. */
export function ExchangePlatformItem({ offer, pay, fiat, symbol, isBest, isOld, onPress }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { vendor, apiName, payoutAmount } = offer;
  const idOf = (prefix: string) => `${prefix}_${vendor}`;
  return (
    <Touchable
      style={[styles.card, isOld && styles.old]}
      disabled={isOld}
      testID={idOf(PurchaseTestIds.exchange_button_prefix)}
      onPress={onPress}
    >
      {getProviderIconComponent(vendor, 36)}
      <View style={styles.fill}>
        <View style={[styles.line, styles.wraps]}>
          <Text
            variant="bodyStrong"
            numberOfLines={1}
            style={styles.start}
            testID={idOf(PurchaseTestIds.exchange_platform_prefix)}
          >
            {apiName}
          </Text>
          <Text
            variant="bodyStrong"
            numeric
            testID={idOf(PurchaseTestIds.exchange_vendor_receive_amount_prefix)}
          >
            {`≈ ${toRowAmount(payoutAmount)} ${symbol}`}
          </Text>
        </View>
        <View style={[styles.line, styles.wraps]}>
          <View
            style={[styles.start, styles.tags]}
            testID={isBest ? idOf(PurchaseTestIds.exchange_best_rate_prefix) : undefined}
          >
            {isBest && <StatusLabel status={StatusLabelType.Success} text={t('purchase_tag_best')} />}
            {vendor === 'MOONPAY' && (
              <StatusLabel status={StatusLabelType.Info} text={t('ex_con_des_recommend')} />
            )}
          </View>
          <Text
            variant="support"
            color="text3"
            numeric
            style={styles.end}
            testID={idOf(PurchaseTestIds.exchange_rate_prefix)}
          >
            {getRateText(pay, offer, fiat, symbol)}
          </Text>
        </View>
      </View>
      <Icon name="chevron-right" size={20} color="highlight" />
    </Touchable>
  );
}

/** Placeholders while the offers load, one per provider. */
export function OffersShape() {
  const styles = useStyles();
  return (
    <LoadingShape>
      <View style={styles.shapes}>
        {[0, 1, 2].map(row => (
          <View key={row} style={styles.card}>
            <ShapeBar style={styles.icon} />
            <View style={styles.fill}>
              <View style={styles.line}>
                <View style={styles.fill}>
                  <ShapeBar style={styles.short} />
                </View>
                <ShapeBar style={styles.long} />
              </View>
              <View style={styles.line}>
                <View style={styles.fill} />
                <ShapeBar style={styles.long} />
              </View>
            </View>
          </View>
        ))}
      </View>
    </LoadingShape>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  old: { opacity: 0.5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 24 },
  wraps: { flexWrap: 'wrap', rowGap: 0 },
  start: { flexGrow: 1 },
  end: { marginStart: 'auto' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xxs },
  shapes: { gap: space.xs },
  icon: { width: 36, height: 36, borderRadius: 18 },
  short: { width: 72, height: 14 },
  long: { width: 112, height: 12 },
}));

/*
 * Draws the offers of the purchase providers: a lettered disc for the provider, the amount
 * received, and the price of one coin worked out from the amount paid. While offers load,
 * OffersShape draws placeholders in the same row layout, so the list doesn't jump when they
 * arrive. getProviderIconComponent also serves other screens, at their own size.
 */
import { View } from 'react-native';
import type { Offer } from '@/services/purchase/purchaseService';
import { isProvider, type PurchaseProvider } from '@/services/purchase/vendors';
import { LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { Row } from '@/ui/list/Row';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { BigNumber } from '@/utils/decimal';
import { PurchaseTestIds } from './testIds.table';

/**
 * The record type demands an entry for each PurchaseProvider, so a provider added there doesn't
 * compile until it has a letter and a color here.
 */
const DISCS: Record<PurchaseProvider, [letter: string, color: string]> = {
  BANXA: ['B', '#1b6f5c'],
  SIMPLEX: ['S', '#2f5bb7'],
  MOONPAY: ['M', '#6b3fd4'],
};

/**
 * The vendor is a plain string, so it is checked before the lookup. An unknown one throws during
 * rendering, and callers must pass a known vendor. The letter scales with the disc: a width of 40
 * gives a font size of 18.
 */
export function getProviderIconComponent(vendor: string, width = 32) {
  if (!isProvider(vendor))
    throw new Error(`ExchangeHooks getProviderIcon has not the provider: ${vendor}, size: ${width}`);
  const [letter, color] = DISCS[vendor];
  return <LetterDisc text={letter} size={width} fontSize={width * 0.45} color={color} ink="#ffffff" />;
}

/** The price of one coin. High prices are shown without cents, low ones with more digits. */
export function getRateText(pay: string, { payoutAmount }: Offer, fiat: string, symbol: string): string {
  // Paying 100 for 0.04 coins gives a price of 2500, shown without decimals. Paying 100 for 8
  // gives 12.5, shown as 12.50. Paying 1 for 80 gives 0.0125, which keeps its three significant
  // digits.
  const price = new BigNumber(pay).div(payoutAmount);
  // A payout of zero or an amount that isn't a number gives no finite price, and the row then
  // shows no rate.
  if (!price.isFinite()) return '';
  // The limits are compared before rounding. In the last case, toFixed without an argument writes
  // a tiny price in plain digits, where toString could use an exponent.
  const shown = price.gte(1000)
    ? price.toFixed(0)
    : price.gte(1)
      ? price.toFixed(2)
      : price.precision(3).toFixed();
  return `1 ${symbol} ≈ ${stringToLocalForDisplay(shown)} ${fiat}`;
}

/**
 * isBest and isOld are decided by the caller, since one offer alone can't tell how it compares or
 * whether the form has changed.
 */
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
  // Adds the vendor to each test ID, as the same row appears once per offer.
  const idOf = (prefix: string) => `${prefix}_${vendor}`;
  // The two tags are independent: MOONPAY has its own whether or not it is the best, and the best
  // offer can be from any vendor. With neither, there is no note. An old offer stays visible but
  // is disabled, so that an amount quoted for other input isn't chosen.
  return (
    <Row
      icon={getProviderIconComponent(vendor, 40)}
      title={
        <Text variant="bodyStrong" testID={idOf(PurchaseTestIds.exchange_platform_prefix)}>
          {apiName}
        </Text>
      }
      value={
        <Text
          variant="bodyStrong"
          numeric
          testID={idOf(PurchaseTestIds.exchange_vendor_receive_amount_prefix)}
        >
          {`≈ ${toRowAmount(payoutAmount)} ${symbol}`}
        </Text>
      }
      amount={
        <Text variant="support" color="text3" numeric testID={idOf(PurchaseTestIds.exchange_rate_prefix)}>
          {getRateText(pay, offer, fiat, symbol)}
        </Text>
      }
      note={
        (isBest || vendor === 'MOONPAY') && (
          <View
            style={styles.tags}
            testID={isBest ? idOf(PurchaseTestIds.exchange_best_rate_prefix) : undefined}
          >
            {isBest && <StatusLabel status={StatusLabelType.Success} text={t('purchase_tag_best')} />}
            {vendor === 'MOONPAY' && (
              <StatusLabel status={StatusLabelType.Info} text={t('ex_con_des_recommend')} />
            )}
          </View>
        )
      }
      hasArrow
      disabled={isOld}
      inset={space.m}
      style={styles.card}
      testID={idOf(PurchaseTestIds.exchange_button_prefix)}
      onPress={onPress}
    />
  );
}

/** Placeholders while the offers load, one per provider. */
export function OffersShape() {
  // The count of three is fixed here and isn't derived from DISCS, so it has to be changed along
  // with the providers. The rows are kept out of accessibility, as they have nothing to read.
  const styles = useStyles();
  return (
    <LoadingShape>
      <View style={{ gap: space.xs }}>
        {[0, 1, 2].map(row => (
          <Row
            key={row}
            icon={<ShapeBar style={styles.icon} />}
            title={<ShapeBar style={{ width: 72, height: 14 }} />}
            accessible={false}
            value={<ShapeBar style={styles.amount} />}
            amount={<ShapeBar style={styles.amount} />}
            inset={space.m}
            style={styles.card}
          />
        ))}
      </View>
    </LoadingShape>
  );
}

/**
 * The placeholder icon has the 40 of the real disc. An amount bar takes 14 plus a margin of 3
 * above and below, 20 in all, to stand in for a line of text.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { borderRadius: corner.card, backgroundColor: colors.surface },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xxs, marginTop: space.xxs },
  icon: { width: 40, height: 40, borderRadius: corner.round },
  amount: { width: 112, height: 14, marginVertical: 3 },
}));

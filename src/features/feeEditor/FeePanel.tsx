/** The common layout of all fee editors: fields, total, error and button. */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { convertAmountToFiat } from '@/utils/amounts';
import { FeeErrorStatus, FeeErrorText } from './FeeErrorText';
import { getFeeRangeText } from './feeRange';
import { useExchangeRate } from './useExchangeRate';

/**
 * The panel keeps no state of its own. The parent holds the values and decides about errors and
 * the button.
 */
interface PanelProps {
  /** Shown between the title and the fields. */
  head?: ReactNode;
  children: ReactNode;
  /**
   * Takes precedence over `errorKey`, which is only shown while this is `Idle`.
   */
  errorStatus: FeeErrorStatus;
  /** An additional error. */
  errorKey?: TextKey | false;
  /**
   * Not derived from the errors: a parent that wants to block the button on an error must say so
   * here.
   */
  disabled: boolean;
  onApply: () => void;
  onClose: () => void;
}

/**
 * Only the fields scroll. The head, the error and the button are outside the scroll view, so they
 * stay visible when the fields need more space than there is. At most one error is shown at a
 * time.
 */
export function FeePanel({ head, children, errorStatus, errorKey, disabled, onApply, onClose }: PanelProps) {
  const { t } = useTranslation();
  return (
    <SheetPanel title={t('evmFee_title')} onClose={onClose} style={styles.panel}>
      {head}
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.body}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      <View style={styles.error}>
        {errorStatus === FeeErrorStatus.Idle && errorKey ? (
          <LiveText variant="support" color="error" role="alert" style={styles.centred}>
            {t(errorKey)}
          </LiveText>
        ) : (
          <FeeErrorText feeErrorStatus={errorStatus} />
        )}
      </View>
      <ContainedButton
        textKey="evmFee_btn_apply"
        testId="apply_fee"
        disabled={disabled}
        onClicked={onApply}
        style={styles.button}
      />
    </SheetPanel>
  );
}

/**
 * Both fees are amounts of the same coin, the one that `coinType` names, since both are converted
 * with its price.
 */
interface TotalProps {
  /** In coins. Undefined while it is being calculated. */
  fee?: string;
  /** The likely fee, if it is lower than the maximum. */
  expectedFee?: string;
  symbol: string;
  /** The coin that pays the fee. */
  coinType: CoinType;
  labelKey?: TextKey;
  /** The field above already shows the fee, so only show its value in the user's currency. */
  isInField?: boolean;
}

/**
 * Shows the fee in coins with its value in the user's currency below. The value takes two rates:
 * from the coin to US dollars, and from dollars to the user's currency.
 */
export function FeeTotal({
  fee,
  expectedFee,
  symbol,
  coinType,
  labelKey = 'cmm_txFee',
  isInField = false,
}: TotalProps) {
  const { t } = useTranslation();
  const usdRate = useExchangeRate(coinType);
  const fiatRate = useFiatRate();
  const fiatSymbol = useFiatSymbol();
  // A missing amount stays missing instead of becoming zero. The text "0" isn't empty, so a fee of
  // zero is converted like any other.
  const toFiat = (amount?: string) => amount && convertAmountToFiat(amount, usdRate, fiatRate, false);
  // With a maximum worth 0.05 and an expected fee worth 0.004, the expected one is raised to 0.01,
  // so that the range doesn't begin at zero. If there is no expected fee, or it isn't below the
  // maximum, only the maximum is shown.
  const worth = (
    <Text variant="support" color="text3" numeric>
      {getFeeRangeText({ amount: toFiat(fee), symbol: fiatSymbol }, toFiat(expectedFee))}
    </Text>
  );
  // Without the label and the amount in coins, the value is the only child and stands at the start
  // of the row.
  if (isInField) return <View style={styles.total}>{worth}</View>;
  return (
    <View style={styles.total}>
      <Text color="text3">{t(labelKey)}</Text>
      <View style={styles.amounts}>
        <Text variant="bodyStrong" numeric>
          {toShownFee(fee)} {symbol}
        </Text>
        {worth}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, paddingBottom: space.m },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: space.m, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.xxs },
  total: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.xs },
  amounts: { alignItems: 'flex-end' },
  /** Reserved for an error, so that the button doesn't move. */
  error: { minHeight: 36, justifyContent: 'center', paddingHorizontal: edge.text },
  centred: { textAlign: 'center' },
  button: { marginHorizontal: edge.card },
});

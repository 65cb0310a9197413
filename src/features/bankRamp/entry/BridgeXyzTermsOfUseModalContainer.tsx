/*
 * Shows the terms of the bank ramp in a sheet, with one part per currency whose text has the fees
 * filled in. Visibility lives in the store, so a screen opens the sheet by dispatching an action,
 * and the button and the sheet's own close both dispatch the one that hides it. Opening starts
 * loading the currencies, and the fee hook gives placeholders as long as its currency has none.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { addIssuerFee } from '@/services/bankRamp/bridgeUtils';
import { useCurrencies, useFeePercentMapForDisplay } from '@/services/bankRamp/currencyHooks';
import { loadCurrencies } from '@/services/bankRamp/loads';
import { flowActions, selectIsBridgeXyzTermsOfUseModalVisible } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { BigNumber } from '@/utils/decimal';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';
import { FiatIcon } from '../shared/FiatIcon';

/**
 * The sample deposit from which the received amounts are worked out.
 */
const EXAMPLE = 10_000;

/**
 * Expects a percentage, not a fraction: 0.5 gives (1 − 0.005) × 10,000 = 9,950. Halves are rounded
 * up to whole units, so 0.125 gives 9,987.5 and then 9,988.
 */
const received = (feePercent: BigNumber): string =>
  stringToLocalForDisplay(
    new BigNumber(1).minus(feePercent.div(100)).times(EXAMPLE).toFixed(0, BigNumber.ROUND_HALF_UP),
  );

/** The fees in the terms of one currency. Until the service has told them, there are none to promise. */
export function useBridgeTermsOfUseI18nOptions(currency: BridgeFiatCurrency): Record<string, string> {
  const { cold, hot } = useFeePercentMapForDisplay(currency);
  // The received amounts are based on the cold wallet's fee; the hot wallet's fee appears only as
  // a percentage.
  const fee = new BigNumber(cold);
  // An empty list counts as not loaded. Every name gets the placeholder then, even
  // receivedAmountUsdt for euros, which the loaded case leaves out.
  if (!useCurrencies(currency).length) {
    const names = ['coldWalletFee', 'hotWalletFee', 'receivedAmount', 'receivedAmountUsdt'];
    return Object.fromEntries(names.map(name => [name, UNKNOWN_AMOUNT]));
  }
  // Spreading false adds no key, so euros get no USDT amount. For other currencies the issuer's
  // fee is added before the amount is worked out, because it lowers what arrives in that coin.
  return {
    coldWalletFee: toPercentText(cold),
    hotWalletFee: toPercentText(hot),
    receivedAmount: received(fee),
    ...(currency !== BridgeFiatCurrency.EUR && { receivedAmountUsdt: received(addIssuerFee(fee, 'usdt')) }),
  };
}

/** The fees and conditions of the bank ramp. Opens above any screen. */
export function BridgeXyzTermsOfUseModalContainer() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const dispatch = useDispatch();
  const isVisible = useTypedSelector(selectIsBridgeXyzTermsOfUseModalVisible);
  // Links open the terms before any page of the bank ramp has loaded the fees.
  useAnswer(() => (isVisible ? loadCurrencies() : undefined), [isVisible]);
  // Both hooks run on every render, also while the sheet is hidden, since the order of hooks must
  // not change.
  const usd = useBridgeTermsOfUseI18nOptions(BridgeFiatCurrency.USD);
  const eur = useBridgeTermsOfUseI18nOptions(BridgeFiatCurrency.EUR);
  const close = () => void dispatch(flowActions.bridgeXyzTermsOfUseModalHidden());
  const title = t('bridgeXyz_modal_termsOfUseTitle');
  const parts = [
    [BridgeFiatCurrency.USD, t('bridgeXyz_modal_termsOfUseUsdMarkdown', usd)],
    [BridgeFiatCurrency.EUR, t('bridgeXyz_modal_termsOfUseEurMarkdown', eur)],
  ] as const;
  // The sheet takes up to 85% of the window's height and the text scrolls inside it. The button is
  // outside the ScrollView, so it stays in reach however long the terms are.
  return (
    <Sheet visible={isVisible} title={title} onClose={close} style={{ maxHeight: height * 0.85 }}>
      <ScrollView contentContainerStyle={styles.content}>
        {parts.map(([currency, text]) => (
          <View key={currency} style={styles.part}>
            <View style={styles.heading}>
              <FiatIcon name={currency} size={24} />
              <Text variant="heading">{currency}</Text>
            </View>
            <BridgeXyzInfoMarkdown markdownText={text} />
          </View>
        ))}
      </ScrollView>
      <ContainedButton textKey="cmm_gotIt" onClicked={close} style={styles.button} />
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  content: { gap: space.l, paddingHorizontal: edge.text, paddingVertical: space.xs },
  part: { gap: space.s },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  button: { margin: edge.card },
}));

/*
 * Offers the currencies in a sheet, stores the chosen one and closes. The list comes from the keys
 * of the rate map in the settings, so it fills itself when the rates arrive. Until then it shows
 * the current currency, with a loading shape or a way to try again below it.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useDispatch } from 'react-redux';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { getCurExRate } from '@/services/refresh/fiatRates';
import { flowActions, useSelectFiatCurrencyModalVisible } from '@/state/flow';
import { settingActions, useSettingState } from '@/state/setting';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { makeCurrencyNames } from '@/ui/numbers/currencyNames';
import { Text } from '@/ui/text/Text';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { getFiatSymbol } from '@/utils/fiatSymbols.table';

/** Selects the currency for the current kind of wallet. Only currencies with a known rate are listed. */
export function SelectFiatCurrencyModal() {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const dispatch = useDispatch();
  const close = () => void dispatch(flowActions.selectFiatCurrencyModalHidden());
  return (
    <Sheet
      visible={useSelectFiatCurrencyModalVisible()}
      title={t('selectFiatCurrency_title')}
      onClose={close}
      style={{ maxHeight: window.height * 0.7 }}
    >
      <CurrencyList close={close} />
    </Sheet>
  );
}

/**
 * A separate component, so that no names are looked up while the sheet is closed: that re-renders with every change of
 * the settings.
 */
function CurrencyList({ close }: { close: () => void }) {
  const dispatch = useDispatch();
  const walletMode = useWalletMode();
  // The computed key picks the settings of the current kind of wallet; the rates are shared by
  // both.
  const { fiatRateMap, [walletMode]: settings } = useSettingState();
  // With 'JPY' selected and rates for USD, EUR and JPY, the list reads JPY, EUR, USD. The set
  // drops the second JPY.
  const current = settings.fiatCurrencyName;
  // The selected currency comes first, because the list is long.
  const names = [...new Set([current, ...Object.keys(fiatRateMap).sort()])];
  // Asked of the map and not of `names`, which contains the current currency even without any
  // rates.
  const areRatesKnown = Object.keys(fiatRateMap).length > 0;
  // Requests the rates only if there are none. The dependency changes when they arrive, and the
  // question then ends without a request.
  const { loading, tryAgain } = useAnswer(
    () => (areRatesKnown ? undefined : getCurExRate()),
    [areRatesKnown],
  );
  // The initializer runs once, so the names aren't prepared again each time the list renders.
  const [toName] = useState(() => makeCurrencyNames(getLanguageCode()));
  return (
    <ScrollView style={{ flexGrow: 0 }} role="radiogroup">
      {names.map(fiatName => (
        <Row
          key={fiatName}
          title={fiatName}
          value={getFiatSymbol(fiatName) !== fiatName && <Text color="text3">{getFiatSymbol(fiatName)}</Text>}
          detail={toName(fiatName)}
          isChosen={fiatName === current}
          onPress={() => {
            // The wallet mode goes along, because each kind of wallet keeps its own currency.
            dispatch(settingActions.fiatCurrencyNameChange({ walletMode, fiatName }));
            close();
          }}
        />
      ))}
      {!areRatesKnown && (loading ? <LoadingRows /> : <FailedState onRetry={tryAgain} />)}
    </ScrollView>
  );
}

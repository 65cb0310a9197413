import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { getCurExRate } from '@/services/refresh/fiatRates';
import { flowActions, useSelectFiatCurrencyModalVisible } from '@/state/flow';
import { settingActions, useSettingState } from '@/state/setting';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { Sheet } from '@/ui/modal/Sheet';
import { makeCurrencyNames } from '@/ui/numbers/currencyNames';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Touchable } from '@/ui/touchable/Touchable';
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
  const styles = useStyles();
  const dispatch = useDispatch();
  const walletMode = useWalletMode();
  const { fiatRateMap, [walletMode]: settings } = useSettingState();
  const current = settings.fiatCurrencyName;
  // The selected currency comes first, because the list is long.
  const names = [...new Set([current, ...Object.keys(fiatRateMap).sort()])];
  const areRatesKnown = Object.keys(fiatRateMap).length > 0;
  const { loading, tryAgain } = useAnswer(
    () => (areRatesKnown ? undefined : getCurExRate()),
    [areRatesKnown],
  );
  const [toName] = useState(() => makeCurrencyNames(getLanguageCode()));
  return (
    <ScrollView style={styles.list} role="radiogroup">
      {names.map(fiatName => (
        <Touchable
          key={fiatName}
          role="radio"
          aria-checked={fiatName === current}
          style={styles.row}
          onPress={() => {
            dispatch(settingActions.fiatCurrencyNameChange({ walletMode, fiatName }));
            close();
          }}
        >
          <View style={styles.name}>
            <Text variant="bodyStrong">{fiatName}</Text>
            <Text variant="support" color="text3" numberOfLines={1}>
              {toName(fiatName)}
            </Text>
          </View>
          {getFiatSymbol(fiatName) !== fiatName && <Text color="text3">{getFiatSymbol(fiatName)}</Text>}
          <RadioMark isSelected={fiatName === current} />
        </Touchable>
      ))}
      {!areRatesKnown && (loading ? <LoadingRows /> : <FailedState onRetry={tryAgain} />)}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({
  list: { flexGrow: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.input,
    paddingHorizontal: edge.text,
  },
  name: { flex: 1 },
}));

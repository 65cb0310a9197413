/*
 * Shows a sheet in which the user searches for a currency and picks the one to pay with, and draws
 * the round currency icon that the purchase form uses too. FiatSelector owns the sheet and passes
 * the list on to FiatList, which turns each entry into a row with its names and filters those rows
 * by the typed text. A tap travels back up as the untouched entry, and the sheet is told to close
 * on the way. Which currency is selected is decided by the parent alone.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { findFiatName } from '@/services/purchase/fiatNames.table';
import type { FiatEntry } from '@/services/purchase/purchaseService';
import { LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { makeCurrencyNames } from '@/ui/numbers/currencyNames';
import { SearchInput } from '@/ui/search/SearchInput';
import { createSearch } from '@/ui/search/searchList';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { getFiatNarrowSymbol } from '@/utils/fiatSymbols.table';
import { PICKER_TEST_IDS, PurchaseTestIds } from './testIds.table';

/** A currency's symbol in a circle. */
export function FiatIcon({ symbol, size }: { symbol: string; size: number }) {
  const { colors } = useTheme();
  // Longer signs get a smaller font so that they fit the circle. At size 40, one character is
  // drawn at 20, two at 15.2, and three or more at 12.
  const sign = getFiatNarrowSymbol(symbol);
  return (
    <LetterDisc
      text={sign}
      size={size}
      fontSize={size * (sign.length > 2 ? 0.3 : sign.length > 1 ? 0.38 : 0.5)}
      color={colors.surface4}
      ink={colors.text1}
    />
  );
}

interface ListProps {
  list: readonly FiatEntry[];
  selected?: FiatEntry;
  onSelect: (entry: FiatEntry) => void;
}

interface Props extends ListProps {
  visible: boolean;
  onClose: () => void;
}

const DESIGN_HEIGHT = 808;

/** Selects the currency to pay with. */
export function FiatSelector({ visible, list, selected, onClose, onSelect }: Props) {
  const { t } = useTranslation();
  const sheetHeight = useModalViewHeight({ figmaModalHeight: DESIGN_HEIGHT });
  return (
    <Sheet
      visible={visible}
      title={t('purchase_title_currency')}
      onClose={onClose}
      style={{ height: sheetHeight }}
      testIds={PICKER_TEST_IDS}
    >
      <FiatList
        list={list}
        selected={selected}
        onSelect={entry => {
          // The visibility belongs to the parent, so a choice has to request the closing itself;
          // onSelect alone would leave the sheet open.
          onClose();
          onSelect(entry);
        }}
      />
    </Sheet>
  );
}

/** A separate component, so that no names are looked up while the sheet is closed. */
function FiatList({ list, selected, onSelect }: ListProps) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  // The names are looked up once per list, not on every key press. The English name is searchable
  // next to the localized one but isn't displayed; a currency without one gets an empty text, so
  // the field is a string in every row.
  const rows = useMemo(() => {
    const toName = makeCurrencyNames(getLanguageCode());
    return list.map(entry => {
      const { symbol } = entry;
      return { entry, symbol, name: toName(symbol), englishName: findFiatName(symbol) ?? '' };
    });
  }, [list]);
  // Depends on the rows alone, so typing reuses the prepared search and only runs a new query.
  const search = useMemo(() => createSearch(rows, ['symbol', 'name', 'englishName']), [rows]);
  // Spaces around the query are ignored, and a query of nothing but spaces shows the full list.
  // The field itself keeps the text as typed.
  const query = text.trim();
  return (
    <>
      <View style={styles.search}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={t('purchase_search_currency')}
          testID={PurchaseTestIds.exchange_select_coin_search}
        />
      </View>
      <RecyclerView
        style={styles.fill}
        data={query ? search(query) : rows}
        searchText={query}
        initialItemHeight={height.row}
        emptyComponent={
          query ? (
            <Text color="text3" style={styles.nothing}>
              {t('AddCoin_des_noMatchingResult')}
            </Text>
          ) : undefined
        }
        rowRenderer={({ item: { entry, symbol, name } }) => (
          <Row
            icon={<FiatIcon symbol={symbol} size={40} />}
            title={symbol}
            detail={name}
            isChosen={symbol === selected?.symbol}
            testID={`${PurchaseTestIds.exchange_select_coin_item_prefix}_${symbol}`}
            onPress={() => onSelect(entry)}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { paddingHorizontal: edge.card, paddingVertical: space.xs },
  nothing: { padding: edge.text, textAlign: 'center' },
});

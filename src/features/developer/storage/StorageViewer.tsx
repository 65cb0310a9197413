/*
 * Shows stored entries as a searchable list and opens a modal to edit the one that is chosen. The
 * parent owns both the data and the writing: entries come in through `data`, pass through the
 * filter for the current search text and go to `renderItem`, while an edit leaves through
 * `onUpdate`. The only state kept here is the search text and the chosen entry.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { FlatList, KeyboardAvoidingView, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SearchInput } from '@/ui/search/SearchInput';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { EditKeyValueModal } from './EditKeyValueModal';
import { type StoredItem, useFilteredData } from './items';

interface Props {
  data: readonly StoredItem[];
  onUpdate: (key: string, text: string) => unknown;
  /**
   * The row has to call `select` itself, for example on a press, as the list adds no touch
   * handling. It gets `searchText` so that it can highlight the match.
   */
  renderItem: (item: StoredItem, searchText: string, select: () => void) => ReactElement;
  /** Shown above the search field. */
  children?: ReactNode;
}

/** Lists, searches and edits the entries of a storage. */
export function StorageViewer({ data, onUpdate, renderItem, children }: Props) {
  const styles = useStyles();
  const goBack = useGoBack();
  const [searchText, setSearchText] = useState('');
  // The entry as it was when selected; undefined means that none is being edited. Data that is
  // loaded later doesn't replace it.
  const [keyValuePair, setKeyValuePair] = useState<StoredItem>();
  return (
    <BackgroundSafeAreaView>
      <BackHeader title="Storage Viewer" onBackPressed={goBack} />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        {children}
        <View style={styles.search}>
          <SearchInput
            placeholder="Search keys and values"
            value={searchText}
            onChangeText={setSearchText}
            testID="storage_search"
          />
        </View>
        <FlatList
          data={useFilteredData(data, searchText)}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => renderItem(item, searchText, () => setKeyValuePair(item))}
          ListEmptyComponent={
            <Text color="text3" style={styles.empty}>
              No data found in Storage.
            </Text>
          }
        />
      </KeyboardAvoidingView>
      <EditKeyValueModal
        keyValuePair={keyValuePair}
        onUpdate={onUpdate}
        onClose={() => setKeyValuePair(undefined)}
      />
    </BackgroundSafeAreaView>
  );
}

/** A key with the search text highlighted. */
export function SpanText({ text, searchText }: { text: string; searchText: string }) {
  // An empty search has to be caught first: indexOf('') returns 0, which would take the
  // highlighting branch with nothing to mark. Only the first match is marked, in its own case:
  // 'eur' in 'myEurKey' gives start 2 and end 5, so 'Eur' is coloured.
  const start = searchText ? text.toLowerCase().indexOf(searchText.toLowerCase()) : -1;
  const end = start + searchText.length;
  return (
    <Text variant="bodyStrong">
      {start < 0 ? (
        text
      ) : (
        <>
          {text.slice(0, start)}
          <Text color="error">{text.slice(start, end)}</Text>
          {text.slice(end)}
        </>
      )}
    </Text>
  );
}

const useStyles = makeStyles(() => ({
  fill: { flex: 1 },
  search: { flexDirection: 'row', paddingHorizontal: edge.card, paddingVertical: space.xs },
  empty: { textAlign: 'center', padding: edge.text },
}));

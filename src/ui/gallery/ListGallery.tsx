import { useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { RecyclerView } from '@/ui/list/RecyclerView';
import SearchBar from '@/ui/search/SearchBar';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';

interface Row {
  id: number;
  name: string;
}

const ALL: Row[] = Array.from({ length: 1000 }, (_, id) => ({ id, name: `Transaction ${id + 1}` }));

/** A long list with its search field, its way to the top and its empty state. */
export function ListGallery() {
  const styles = useStyles();
  const [text, setText] = useState('');
  const [found, setFound] = useState<ReadonlySet<number>>();
  const [refreshing, setRefreshing] = useState(false);
  const toTop = useRef<() => void>(undefined);
  const rows = text && found ? ALL.filter(row => found.has(row.id)) : ALL;
  return (
    <View style={styles.phone}>
      <SearchBar
        list={ALL}
        keys={['name']}
        resultProperties={['id']}
        searchText={text}
        placeholder="Search"
        onChangeSearchText={setText}
        onChangeSearchResult={results => setFound(new Set(results.map(({ id }) => id ?? -1)))}
      />
      <RecyclerView
        style={styles.list}
        data={rows}
        rowRenderer={renderRow}
        initialItemHeight={72}
        scrollToTopRef={toTop}
        canPullToRefresh
        refreshing={refreshing}
        onRefresh={() => {
          setRefreshing(true);
          setTimeout(() => setRefreshing(false), 1000);
        }}
        headerComponent={<Text color="text3">{`${rows.length} transactions`}</Text>}
        footerComponent={<ActivityIndicator />}
        emptyComponent={<Text color="text3">Nothing is called that.</Text>}
      />
      <ContainedButton size="medium" text="To the top" onClicked={() => toTop.current?.()} />
    </View>
  );
}

function renderRow({ item }: { item: Row }) {
  return (
    <View testID="row" style={{ height: 56 + (item.id % 3) * 16, justifyContent: 'center' }}>
      <Text>{item.name}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  phone: { height: 480, gap: 8 },
  list: { flex: 1 },
}));

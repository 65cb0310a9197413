import { NavigationContainer } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { EmptyState } from '@/ui/list/EmptyState';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { TaskList } from '@/ui/list/TaskList';
import SearchBar from '@/ui/search/SearchBar';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';
import { usePages } from '@/utils/hooks/usePages';

interface Row {
  id: number;
  name: string;
}

const ALL: Row[] = Array.from({ length: 1000 }, (_, id) => ({ id, name: `Transaction ${id + 1}` }));

export function ListGallery() {
  return (
    // Lists ask again while their page is in sight.
    <NavigationContainer>
      <View style={{ gap: 24 }}>
        <LongList />
        <EachState />
        <PagedList />
      </View>
    </NavigationContainer>
  );
}

const EMPTY = (
  <EmptyState
    icon="book-user"
    title="No contacts yet"
    description="Save the addresses that you send to, and pick them by name."
    buttonText="Add contact"
    onPress={() => {}}
  />
);

const STATES: Record<string, { data?: Row[]; loading?: boolean; error?: Error }> = {
  Loading: { loading: true },
  Empty: { data: [] },
  Failed: { error: new Error('503') },
  'Old news': { data: [{ id: 1, name: 'An order' }], error: new Error('503') },
};

function EachState() {
  return Object.entries(STATES).map(([name, { data, loading, error }]) => (
    <View key={name} style={{ height: 320 }}>
      <Text variant="supportStrong" color="text3">
        {name}
      </Text>
      <TaskList
        task={{ data, loading, error, fetch: () => new Promise(resolve => setTimeout(resolve, 1000)) }}
        rowRenderer={({ item }) => <Text>{item.name}</Text>}
        empty={EMPTY}
      />
    </View>
  ));
}

/** Pages from a service that fails once. */
function PagedList() {
  const hasFailed = useRef(false);
  const pages = usePages<string>(async (start = 0) => {
    await new Promise(resolve => setTimeout(resolve, 700));
    const isFailing = start === 40 && !hasFailed.current;
    hasFailed.current ||= isFailing;
    if (isFailing) throw new Error('503');
    const items = Array.from({ length: 20 }, (_, index) => `Order ${start + index + 1}`);
    return { items, next: start < 80 ? start + 20 : undefined };
  }, []);
  return (
    <View style={{ height: 480 }} testID="pages">
      <Text variant="supportStrong" color="text3">
        Pages
      </Text>
      <TaskList
        task={pages}
        rowRenderer={({ item }) => <Text style={{ height: 56 }}>{item}</Text>}
        empty={EMPTY}
      />
    </View>
  );
}

function LongList() {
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

/*
 * Shows a searchable list of a thousand rows and, below it, one small task list for each state
 * that loading can be in. In the long list, the search bar turns the typed text into a set of ids,
 * and that set filters the fixed array before the rows reach the recycler. The small lists come
 * from a table of partial tasks, completed with a fetch when they are drawn.
 */
import { NavigationContainer } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { EmptyState } from '@/ui/list/EmptyState';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { TaskList } from '@/ui/list/TaskList';
import SearchBar from '@/ui/search/SearchBar';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';

interface Row {
  id: number;
  name: string;
}

/**
 * Ids count from 0 and names from 1: id 0 is "Transaction 1", id 999 is "Transaction 1000". Built
 * once when the module loads, so the search bar gets the same array on every render.
 */
const ALL: Row[] = Array.from({ length: 1000 }, (_, id) => ({ id, name: `Transaction ${id + 1}` }));

export function ListGallery() {
  return (
    // Lists ask again while their page is in sight.
    <NavigationContainer>
      <View style={{ gap: 24 }}>
        <LongList />
        <EachState />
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

const SOME = [{ id: 1, name: 'An order' }];

/**
 * Each key is both the heading and the React key, and the order here is the order on the page. A
 * field that is left out stays undefined in the task. 'Failed' has an error and no data, while
 * 'Old news' has the same error beside rows that are already there.
 */
const STATES: Record<string, Partial<ComponentProps<typeof TaskList<Row>>['task']>> = {
  Loading: { loading: true },
  Empty: { data: [] },
  Failed: { error: new Error('503') },
  'Old news': { data: SOME, error: new Error('503') },
  'Next page': { data: SOME, next: 'loading' },
  'Next page failed': { data: SOME, next: { is: 'failed', onPress() {} } },
  'Next page waits': { data: SOME, next: { is: 'waiting', onPress() {} } },
};

/**
 * The fetch waits a second and resolves with nothing, and the table never changes, so asking again
 * passes in the same state as before.
 */
function EachState() {
  return Object.entries(STATES).map(([name, { data, ...state }]) => (
    <View key={name} style={{ height: 320 }}>
      <Text variant="supportStrong" color="text3">
        {name}
      </Text>
      <TaskList
        task={{ data, ...state, fetch: () => new Promise(resolve => setTimeout(resolve, 1000)) }}
        rowRenderer={({ item }) => <Text>{item.name}</Text>}
        empty={EMPTY}
      />
    </View>
  ));
}

function LongList() {
  const styles = useStyles();
  const [text, setText] = useState('');
  // Undefined until the first search result arrives. A result without an id is stored as -1, which
  // matches no row because ids start at 0.
  const [found, setFound] = useState<ReadonlySet<number>>();
  const [refreshing, setRefreshing] = useState(false);
  const toTop = useRef<() => void>(undefined);
  // Both conditions are needed. Clearing the text brings back all rows although the old set is
  // still stored, and text without any result yet doesn't empty the list. A search that finds
  // nothing gives an empty set, which is truthy, so no rows remain and the empty component has its
  // turn.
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
          // The list doesn't end its own refresh: this flag is passed back in, and the timer
          // lowers it after a second. The rows stay the same.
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

/**
 * Heights repeat as 56, 72 and 88 for ids 0, 1 and 2, so the list has to cope with uneven rows.
 * Their average is 72, the initial height that the list is given. Being outside the component, the
 * function keeps its identity between renders.
 */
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

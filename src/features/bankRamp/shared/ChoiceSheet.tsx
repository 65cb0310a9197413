/*
 * Lets the customer pick one entry from a searchable list in a sheet. The caller owns the options
 * and the visibility, and only the search text is kept here. Typing narrows the rows by name, and
 * a pressed row closes the sheet and then hands its entry to the caller.
 */
import { useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { SearchInput } from '@/ui/search/SearchInput';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props<Choice> {
  title: string;
  isVisible: boolean;
  options: readonly Choice[];
  onPress: (choice: Choice) => void;
  /**
   * Called after a choice too, not only when the sheet is closed without one.
   */
  onDismissed: () => void;
}

export function ChoiceSheet<Choice extends { name: string }>({
  title,
  isVisible,
  options,
  onPress,
  onDismissed,
}: Props<Choice>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const panelHeight = useModalViewHeight({ figmaModalHeight: 720 });
  const [text, setText] = useState('');
  // Trimmed and in lower case, so ' Ger ' becomes 'ger' and finds 'Germany', but also 'Algeria',
  // as any part of the name may match. An empty text is contained in every name and keeps the
  // whole list.
  const wanted = text.trim().toLowerCase();
  const found = useMemo(
    () => options.filter(({ name }) => name.toLowerCase().includes(wanted)),
    [options, wanted],
  );
  const close = useCallback(() => {
    // The component can stay mounted while hidden, so without this the next opening would start
    // with the old search.
    setText('');
    onDismissed();
  }, [onDismissed]);
  const renderChoice = useCallback(
    ({ item }: { item: Choice }) => (
      <Row
        title={item.name}
        style={{ minHeight: height.input }}
        onPress={() => {
          // Closes first, so that whatever the caller sets in `onPress` comes after its
          // `onDismissed` and isn't undone by it.
          close();
          onPress(item);
        }}
      />
    ),
    [close, onPress],
  );
  return (
    <Sheet visible={isVisible} title={title} onClose={close} style={{ height: panelHeight }}>
      <View style={styles.search}>
        <SearchInput placeholder={t('Search')} value={text} onChangeText={setText} />
      </View>
      <RecyclerView
        style={styles.list}
        data={found}
        searchText={wanted}
        rowRenderer={renderChoice}
        initialItemHeight={height.input}
        emptyComponent={
          <Text color="text3" style={styles.nothing}>
            {t('bridgeXyz_choice_nothing')}
          </Text>
        }
      />
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: edge.card, paddingVertical: space.xs },
  list: { flex: 1 },
  nothing: { padding: edge.text, textAlign: 'center' },
}));

/*
 * Connects a controlled search field to an index over the list. Typing, pasting and clearing all
 * end in `apply`, which reports the text first and then, if the parent asked for them, the matches
 * reduced to the wanted fields. The focus is tracked here because Paste and Cancel are only shown
 * while the field has it.
 */
import { useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput, View } from 'react-native';
import { paste } from '@/platform/clipboard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { face } from '@/ui/theme/scale';
import { keepFocus } from './keepFocus';
import { SearchInput } from './SearchInput';
import { createSearch, pickFields } from './searchList';

interface Props<T extends object> {
  list: readonly T[];
  /** Fields to search, which are also part of the results. */
  keys: readonly string[];
  /** Additional fields to search. */
  exactSearchKeys?: readonly string[];
  /** Additional fields in the results. */
  resultProperties?: readonly string[];
  searchText: string;
  placeholder?: string;
  onChangeSearchText: (text: string) => void;
  onChangeSearchResult?: (results: Partial<T>[]) => void;
}

const NONE: readonly string[] = [];

/** A field that searches a list. The parent stores the text and the results. */
export default function SearchBar<T extends object>({
  list,
  keys,
  exactSearchKeys = NONE,
  resultProperties = NONE,
  searchText,
  placeholder,
  onChangeSearchText,
  onChangeSearchResult,
}: Props<T>) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);

  // Callers pass new arrays at each render, so compare their content to keep the index.
  const fields = [...keys, ...exactSearchKeys].join();
  // Both groups of fields go into one index and are matched alike. As the names are joined and
  // split at commas, no name may contain one. A new list rebuilds the index but reports nothing by
  // itself: results are next sent when the text changes.
  const search = useMemo(() => createSearch(list, fields.split(',')), [list, fields]);

  const apply = (text: string) => {
    onChangeSearchText(text);
    // Without a listener no search runs, so the index, which is created at the first search, isn't
    // built either.
    if (!onChangeSearchResult) return;
    const properties = [...keys, ...resultProperties];
    // Fields are picked after the search, so an item found by `rpcUrl` alone can still come back
    // as just `name` and `chainId`. The results are new objects and can't be compared by identity
    // with the items of the list.
    onChangeSearchResult(search(text).map(item => pickFields(item, properties)));
  };

  // With a text, the child must be `undefined` so that `SearchInput` shows its own clear button.
  // Without text or focus it is `false`, which leaves the place empty.
  return (
    <View style={styles.row}>
      <SearchInput
        ref={input}
        testID="search_input"
        value={searchText}
        onChangeText={apply}
        placeholder={placeholder}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      >
        {searchText
          ? undefined
          : isFocused && (
              <Pressable
                {...keepFocus}
                role="button"
                hitSlop={AppStyles.hitSlop}
                style={styles.paste}
                onPress={() => void paste(apply)}
              >
                <Icon name="copy" size={18} color="highlight" />
                <Text color="highlight" style={styles.pasteText}>
                  {t('btn_paste')}
                </Text>
              </Pressable>
            )}
      </SearchInput>
      {isFocused && (
        <Pressable
          {...keepFocus}
          role="button"
          hitSlop={AppStyles.hitSlop}
          onPress={() => {
            // Hides the buttons at once, without relying on the blur event to do so. The text and
            // the last results stay.
            setIsFocused(false);
            input.current?.blur();
          }}
        >
          <Text style={styles.cancel}>{t('cmm_cancel')}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  paste: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pasteText: { ...face.medium, fontSize: 13 },
  cancel: { fontSize: 13 },
});

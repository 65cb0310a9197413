/*
 * Puts a search icon and a text input into one rounded box. The text lives with the caller: it
 * comes in through `text` and each edit goes out through `setText`, so nothing is kept or filtered
 * here.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { SearchInput } from '@/ui/search/SearchInput';
import { height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  text: string;
  setText: (text: string) => void;
  /**
   * Wins over the translated hint unless it is null or undefined, as `??` lets an empty string
   * through.
   */
  placeText?: string;
}

/** A plain search field; what is done with the text is its holder's matter. */
export function SearchBar({ text, setText, placeText }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Icon name="search" size={20} color="text3" />
      <SearchInput
        style={styles.input}
        value={text}
        onChangeText={setText}
        placeholder={placeText ?? t('Search_or_enter')}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: height.touch,
    paddingHorizontal: space.s,
    borderRadius: 8,
    backgroundColor: colors.searchInput,
  },
  input: { ...textStyle.body, height: height.touch },
}));

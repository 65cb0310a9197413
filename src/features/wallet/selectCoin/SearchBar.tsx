import { TextInput, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

interface Props {
  text: string;
  setText: (text: string) => void;
  placeText?: string;
}

/** A plain search field; what is done with the text is its holder's matter. */
export function SearchBar({ text, setText, placeText }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const placeholder = placeText ?? t('Search_or_enter');
  return (
    <View style={styles.box}>
      <Icon name="search" size={20} color="text3" />
      <TextInput
        style={styles.input}
        value={text}
        onChangeText={setText}
        placeholder={placeholder}
        placeholderTextColor={colors.text4}
        selectionColor={colors.highlight}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        inputMode="search"
        aria-label={placeholder}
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
  input: {
    ...textStyle.body,
    flex: 1,
    height: height.touch,
    color: colors.text1,
    outlineStyle: 'none' as 'solid',
  },
}));

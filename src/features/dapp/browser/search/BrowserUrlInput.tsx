import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { looksLikeMnemonic } from '@/services/secrets/mnemonic';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { SearchInput } from '@/ui/search/SearchInput';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props extends ComponentProps<typeof SearchInput> {
  onSubmit?: (text: string) => void;
}

/** A field for an address or a search. Recovery phrases are never submitted, because searches go to strangers. */
export function BrowserUrlInput({ value = '', onSubmit, ...props }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isPhrase = looksLikeMnemonic(value);
  return (
    <View style={styles.place}>
      <SearchInput
        placeholder={t('browser_search')}
        selectTextOnFocus
        numberOfLines={1}
        inputMode="url"
        keyboardType="web-search"
        textContentType="URL"
        enterKeyHint="go"
        {...props}
        value={value}
        blurOnSubmit={!isPhrase}
        onSubmitEditing={() => {
          if (value.trim() && !isPhrase) onSubmit?.(value);
        }}
      />
      {isPhrase && (
        <View style={styles.reason}>
          <ErrorMessageText message="browser_error_phrase" />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  place: { flex: 1 },
  // Over the page, which must not move while somebody types.
  reason: {
    position: 'absolute',
    top: height.touch + space.xs,
    start: 0,
    end: 0,
    paddingVertical: space.s,
    paddingHorizontal: space.xxs,
    borderRadius: corner.input,
    borderWidth: 1,
    borderColor: colors.stroke,
    backgroundColor: colors.surface,
  },
}));

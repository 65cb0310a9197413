/*
 * Wraps the search field and sorts each submitted text into one of four ways: ignored, passed to
 * `onSubmit`, sent to WalletConnect, or answered with the guest alert. The caller owns the text,
 * so the field is emptied through its `onChangeText`.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { looksLikeMnemonic } from '@/services/secrets/mnemonic';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { SearchInput } from '@/ui/search/SearchInput';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';

interface Props extends ComponentProps<typeof SearchInput> {
  /**
   * Gets the text as typed, with outer spaces.
   */
  onSubmit?: (text: string) => void;
}

/**
 * A field for an address or a search, which goes to strangers. So recovery phrases are never submitted, and the text of a
 * site's WalletConnect code connects.
 */
export function BrowserUrlInput({ value = '', onSubmit, ...props }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const isPhrase = looksLikeMnemonic(value);
  // The order matters: blank texts and phrases stop first, and a pairing code never falls through
  // to `onSubmit`, even for a guest, whose text stays in the field.
  const submit = () => {
    if (!value.trim() || isPhrase) return;
    if (!DeeplinkUtils.isPairing(value)) onSubmit?.(value);
    else if (isGuest) showRecoveredAlert?.();
    else {
      RootNavigation.navigateToWalletConnectFromDeeplink(value.trim());
      // It holds a key, and works once.
      props.onChangeText?.('');
    }
  };
  // The last three props come after the spread, so a caller can't replace the check on submitting.
  // A phrase keeps the focus on submit, because a blur makes the address bar drop its text, and
  // the notice would vanish with it.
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
        onSubmitEditing={submit}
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

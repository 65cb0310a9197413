/*
 * Switches between two looks by a single state, `text`. While it is undefined, the bar shows the
 * page's host between its buttons. Focus fills it with the full address, and the buttons make room
 * for the field and a cancel button. Submitting, cancelling or losing the focus sets it back to
 * undefined, which drops whatever was typed.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, type TextInput, useWindowDimensions, View } from 'react-native';
import { endOf, useDAppDomainFromUrl } from '@/features/webPage/pageAddress';
import { paste } from '@/platform/clipboard';
import { IconButton } from '@/ui/button/IconButton';
import { HEADER_ICON_SIZE } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { keepFocus } from '@/ui/search/keepFocus';
import { Text } from '@/ui/text/Text';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BrowserUrlInput } from '../search/BrowserUrlInput';
import { SlidingCancel } from '../search/SlidingCancel';

interface Props {
  url: string;
  isLoading: boolean;
  /**
   * Gets the text as typed. Recovery phrases and pairing codes are held back by `BrowserUrlInput`
   * before this.
   */
  onSubmit: (text: string) => void;
  onRefresh: () => void;
  onMore: () => void;
  onClose: () => void;
}

/** The width of the buttons beside the address, and of one character. */
const BUTTONS = 216;
/**
 * Together they limit the host's length: a window 390 points wide leaves (390 - 216) / 8 = 21.75,
 * so 21 characters.
 */
const LETTER = 8;

/** The address bar. */
export function BrowserHeaderView({ url, isLoading, onSubmit, onRefresh, onMore, onClose }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const input = useRef<TextInput>(null);
  /** Undefined unless the address is being edited. */
  const [text, setText] = useState<string>();
  const { width } = useWindowDimensions();
  const domain = useDAppDomainFromUrl(url);
  // Compares with undefined because an emptied field is still being edited. For the same reason
  // the value below uses `??`: with `||`, clearing the field would bring the host back.
  const isEditing = text !== undefined;
  const icon = { size: HEADER_ICON_SIZE, color: 'text1' } as const;
  // Ends editing from the cancel button or after a submit. The blur gives up the focus, so that
  // the next press on the field starts editing again.
  const leave = () => {
    setText(undefined);
    input.current?.blur();
  };
  // The cancel button is mounted when editing starts, so it slides in from zero each time. The
  // paste button appears while the edited text is empty.
  return (
    <View style={styles.header}>
      {!isEditing && <IconButton icon="x" label={t('cmm_close')} onPress={onClose} {...icon} />}
      <BrowserUrlInput
        ref={input}
        testID="browser_address"
        // Only show the host, because the rest of an address doesn't tell who owns the page.
        value={text ?? endOf(domain, Math.floor((width - BUTTONS) / LETTER))}
        onFocus={() => setText(url)}
        onBlur={() => setText(undefined)}
        onChangeText={setText}
        onSubmit={submitted => {
          // Reached for texts that may be loaded. A pairing code just empties the field, which
          // stays in editing.
          onSubmit(submitted);
          leave();
        }}
      >
        {text ? undefined : isEditing && <PasteButton onPress={() => void paste(setText)} />}
      </BrowserUrlInput>
      {isEditing ? (
        <SlidingCancel isVisible onPress={leave} />
      ) : (
        <>
          {isLoading ? (
            <View style={styles.spinner}>
              <ActivityIndicator color={colors.text2} />
            </View>
          ) : (
            <IconButton icon="refresh-cw" label={t('webPage_btn_refresh')} onPress={onRefresh} {...icon} />
          )}
          <IconButton icon="ellipsis" label={t('browser_btn_more')} onPress={onMore} {...icon} />
        </>
      )}
    </View>
  );
}

/**
 * Takes `keepFocus` because a blur would end editing, and this button is shown only during it.
 * Pasting fills the field without submitting it.
 */
function PasteButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable {...keepFocus} style={styles.paste} hitSlop={14} onPress={onPress}>
      <Icon name="copy" size={18} color="highlight" />
      <Text variant="supportStrong" color="highlight">
        {t('cmm_pasteText')}
      </Text>
    </Touchable>
  );
}

/**
 * The notice about recovery phrases hangs below the header's 58 points, so `zIndex` keeps it above
 * the page.
 */
const useStyles = makeStyles(({ colors }) => ({
  header: {
    zIndex: 1,
    height: 58,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
    backgroundColor: colors.background,
  },
  paste: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  spinner: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));

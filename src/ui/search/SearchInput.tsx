/*
 * Draws a framed text field with a search icon and, at its end, either the caller's element or a
 * button that clears the text. The text belongs to the parent; only the focus is stored here, to
 * colour the frame. The remaining props are spread after the defaults, so a caller can override
 * settings such as `autoCorrect`.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { AppStyles } from '@/ui/theme/appStyles';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { keepFocus } from './keepFocus';

/**
 * `style` is left out because the spread would replace the input's own style with it.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  /** Shown at the end inside the frame, for example a button. Without it, a button there clears the text. */
  children?: ReactNode;
}

/** A field for a search text. The parent runs the search. */
export function SearchInput({
  ref,
  placeholder,
  value,
  onChangeText,
  children,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInput>(null);
  // Clearing needs a ref of its own, so the caller's ref is pointed at the same field. React
  // attaches the field's ref before it runs this, so `current` is set by then.
  useImperativeHandle(ref, () => field.current as TextInput);
  const clear = () => {
    // The button goes, and would take a keyboard's focus with it.
    field.current?.focus();
    // Takes the same path as typing, so a parent that searches on each change also learns of the
    // empty text.
    onChangeText?.('');
  };
  // Also the accessible name, which remains when a text covers the placeholder. Only a missing
  // placeholder falls back to the translation; an empty one is kept.
  const hint = placeholder ?? t('Search_or_enter');
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <Icon name="search" size={20} color="text3" />
      <TextInput
        ref={field}
        value={value}
        onChangeText={onChangeText}
        placeholder={hint}
        placeholderTextColor={styles.hint.color}
        selectionColor={styles.focused.borderColor}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        inputMode="search"
        aria-label={hint}
        style={[styles.input, naturalAlign()]}
        onFocus={event => {
          // `onFocus` and `onBlur` are taken out of the props and called by hand. Left in the
          // spread, they would replace these handlers and the frame would no longer show the
          // focus.
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        {...input}
      />
      {children ?? (value ? <ClearButton onPress={clear} /> : undefined)}
    </View>
  );
}

function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Touchable {...keepFocus} aria-label={t('cmm_clear')} hitSlop={AppStyles.hitSlop} onPress={onPress}>
      <Icon name="x" size={16} color="text3" />
    </Touchable>
  );
}

/**
 * The border is there even without focus, in the colour of the background, so focusing changes a
 * colour and moves nothing. `hint` and `focused` are also read as plain colours for props of the
 * input that take no style.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.touch,
    maxHeight: height.touch,
    paddingHorizontal: space.s,
    borderRadius: corner.input,
    borderWidth: 1,
    borderColor: colors.searchInput,
    backgroundColor: colors.searchInput,
  },
  focused: { borderColor: colors.highlight },
  hint: { color: colors.text3 },
  input: {
    ...textStyle.body,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    color: colors.text1,
    // The frame already shows the focus.
    ...noOutline,
  },
}));

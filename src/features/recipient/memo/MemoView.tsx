/*
 * Draws the input for a memo or tag with its title, a paste button, an optional clear button, an
 * error and a hint. The caller owns the text and its validation: every change goes out through a
 * callback and comes back as a prop. The component itself only keeps whether the input has the
 * focus, which together with the validity decides the colour of the frame.
 */
import { useState } from 'react';
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native';
import { useReadFirst } from '@/ui/form/readFirst';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { Text } from '@/ui/text/Text';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, face, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import type { AddressInputProps } from '../address/AddressInputView';

export interface MemoConfig {
  inputTitle: string;
  inputPlaceholder: string;
  /**
   * Brings up the number pad and turns typed digits of other scripts into plain ones before the
   * caller gets them. It doesn't check the text, which is left to the caller.
   */
  isNumericMemoOnly: boolean;
}

interface Props extends MemoConfig {
  style?: StyleProp<ViewStyle>;
  /**
   * Has no effect while the memo is empty, so the caller may report an empty one as invalid
   * without an error showing up.
   */
  inputInvalid: boolean;
  memo: string;
  /**
   * Also widens the padding at the end of the input, so that long text doesn't run under the
   * button.
   */
  isClearMemoVisible: boolean;
  /**
   * Must empty the memo at the caller, because the input shows nothing but that prop.
   */
  clearMemo: () => void;
  /**
   * Gets no text, so the caller has to fetch it. The conversion of digits in the input's change
   * handler isn't applied on this way.
   */
  onPasteMemo: () => void;
  onChangeMemo: (memo: string) => void;
  /** Explains what the field is for. */
  showTips?: boolean;
  /** The same as for the fields around it. */
  uiBorderType?: AddressInputProps['uiBorderType'];
}

/** The field for a memo or tag, which exchanges need to assign a deposit. */
export function MemoView({ style, showTips = true, uiBorderType = 'borderless', ...field }: Props) {
  // The callbacks stay in "field" and are called from there.
  const { inputTitle, inputPlaceholder, isNumericMemoOnly, inputInvalid, memo, isClearMemoVisible } = field;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  // Coins with the wrong memo can get lost.
  useReadFirst();
  // One flag for the frame, the message and the accessibility state, so the three can't contradict
  // each other.
  const isWrong = inputInvalid && memo !== '';
  const [isFocused, setIsFocused] = useState(false);
  // A borderless field has a transparent frame instead of none. Its width stays 1, so nothing
  // moves when the focus gives it a colour.
  const idleBorder = uiBorderType === 'borderless' ? colors.transparent : colors.stroke;
  // An error comes before the focus: while a wrong memo is being edited, the frame keeps the error
  // colour and only turns to the highlight once the memo is valid or empty.
  const borderColor = isWrong ? colors.error : isFocused ? colors.highlight : idleBorder;
  return (
    <View style={[styles.field, style]}>
      <FieldTitle title={inputTitle}>
        <Touchable style={styles.paste} hitSlop={14} onPress={field.onPasteMemo}>
          <Icon name="copy" size={16} color="highlight" />
          <Text variant="supportStrong" color="highlight">
            {t('cmm_pasteText')}
          </Text>
        </Touchable>
      </FieldTitle>
      <View>
        <TextInput
          style={[styles.input, naturalAlign(), { borderColor }, isClearMemoVisible && styles.withClear]}
          value={memo}
          onChangeText={text =>
            field.onChangeMemo(isNumericMemoOnly ? arabicCharacterToNumberString(text) : text)
          }
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={inputPlaceholder}
          placeholderTextColor={colors.text4}
          selectionColor={colors.highlight}
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="next"
          keyboardType={isNumericMemoOnly ? 'number-pad' : 'default'}
          aria-label={inputTitle}
          aria-invalid={isWrong}
          testID="memo_text_input"
        />
        {isClearMemoVisible && (
          <Touchable aria-label={t('cmm_clear')} style={styles.clear} hitSlop={12} onPress={field.clearMemo}>
            <Icon name="x" size={14} color="text3" />
          </Touchable>
        )}
      </View>
      <ErrorMessageText message={isWrong ? t('ct_X_con_des_InvalidAddr') : ''} />
      {showTips && (
        <View style={styles.tips}>
          <Icon name="triangle-alert" size={16} color="warning" />
          <Text variant="support" color="text3" style={styles.tipsText}>
            {t('sendPage_des_memoTips')}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The padding for the clear button and its position use "end" rather than "right", so both change
 * sides together in languages written from right to left.
 */
const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  paste: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  input: {
    ...face.regular,
    height: height.input,
    paddingHorizontal: space.m,
    fontSize: 15,
    color: colors.text1,
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderRadius: corner.input,
    // The frame shows where the focus is.
    ...noOutline,
  },
  withClear: { paddingEnd: 44 },
  clear: { position: 'absolute', end: space.m, top: 21 },
  tips: { flexDirection: 'row', gap: space.xxs, paddingHorizontal: space.xs },
  tipsText: { flex: 1 },
}));

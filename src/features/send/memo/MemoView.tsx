/*
 * Draws a memo input with its title, paste and clear buttons, an error and a tip. It keeps no
 * state: typing, pasting and clearing are reported through callbacks, and the text changes when
 * the caller passes a new memo. The caller also judges whether the memo is valid; this view only
 * decides when that verdict is shown.
 */
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { Text } from '@/ui/text/Text';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export interface MemoConfig {
  inputTitle: string;
  inputPlaceholder: string;
  /**
   * Chooses the keyboard and nothing else. Pasted text can still hold letters, so the caller has
   * to check the memo itself.
   */
  isNumericMemoOnly: boolean;
}

interface Props extends MemoConfig {
  style?: StyleProp<ViewStyle>;
  /**
   * May be true for an empty memo, too: the error then waits until there is text.
   */
  inputInvalid: boolean;
  memo: string;
  /**
   * Also widens the padding at the end of the input, so that long text doesn't run under the
   * button.
   */
  isClearMemoVisible: boolean;
  clearMemo: () => void;
  onPasteMemo: () => void;
  onChangeMemo: (memo: string) => void;
  /** What the field is for. */
  showTips?: boolean;
}

/** The memo or tag that tells an exchange whose deposit it is. */
export function MemoView({ style, showTips = true, ...field }: Props) {
  const { inputTitle, inputPlaceholder, isNumericMemoOnly, inputInvalid, memo, isClearMemoVisible } = field;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  // Keeps an untouched field from looking wrong. With inputInvalid true, '' shows no error, while
  // 'a' gets the error border, the alert text and aria-invalid together.
  const isWrong = inputInvalid && memo !== '';
  return (
    <View style={[styles.field, style]}>
      <View style={styles.title}>
        <Text variant="supportStrong" color="text3">
          {inputTitle}
        </Text>
        <Touchable style={styles.paste} hitSlop={14} onPress={field.onPasteMemo}>
          <Icon name="copy" size={16} color="highlight" />
          <Text variant="supportStrong" color="highlight">
            {t('cmm_pasteText')}
          </Text>
        </Touchable>
      </View>
      <View>
        <TextInput
          style={[
            styles.input,
            naturalAlign(),
            isWrong && { borderColor: colors.error },
            isClearMemoVisible && styles.withClear,
          ]}
          value={memo}
          onChangeText={field.onChangeMemo}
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
      {isWrong && (
        <Text variant="support" color="error" role="alert">
          {t('ct_X_con_des_InvalidAddr')}
        </Text>
      )}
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
 * The clear button lies over the input. Its icon of 14 is centred in the height of 42 by top: 14,
 * since 14 + 14 + 14 = 42, so these numbers have to change together. In withClear, paddingEnd
 * overrides paddingHorizontal at that side alone. Using end instead of right puts both on the
 * correct side in right-to-left layouts.
 */
const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  title: { flexDirection: 'row', justifyContent: 'space-between' },
  paste: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  input: {
    ...face.regular,
    height: 42,
    paddingHorizontal: space.m,
    fontSize: 15,
    color: colors.text1,
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
  },
  withClear: { paddingEnd: 44 },
  clear: { position: 'absolute', end: space.m, top: 14 },
  tips: { flexDirection: 'row', gap: space.xs },
  tipsText: { flex: 1 },
}));

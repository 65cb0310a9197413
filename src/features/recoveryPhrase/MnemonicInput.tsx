import { useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, TextInput, View } from 'react-native';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { findUnknownWord } from '@/services/secrets/mnemonic';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { foreignText } from '@/utils/foreignText';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { runAfterInteractions } from '@/utils/interactions';
import { isKeystroke } from '@/utils/texts';
import { MnemonicStatus } from './mnemonicStatus';

interface Props {
  mnemonic: string;
  isMnemonicInvalid: boolean;
  onChangeMnemonic: (mnemonic: string) => void;
  onMnemonicFocused: () => void;
  onEndMnemonicEditing: (mnemonic: string) => void;
  testID?: string;
}

interface FieldProps extends Omit<Props, 'isMnemonicInvalid'> {
  mnemonicStatus: MnemonicStatus;
  /** Stands below the field while there is no error. */
  hint?: string;
}

const log = (event: string) => console.log(`MultilinePasswordInput >> ${event} isMnemonicHidden=`, false);

const countBreaks = (text: string) => text.split('\n').length - 1;

/** The phone must neither save nor suggest its words. */
function MnemonicInput({
  mnemonic,
  isMnemonicInvalid,
  onChangeMnemonic,
  onMnemonicFocused,
  onEndMnemonicEditing,
  testID,
}: Props) {
  usePreventScreenCapture();
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const latest = useLatestRef({ mnemonic, onEndMnemonicEditing });

  useMountEffect(() => runAfterInteractions(() => input.current?.focus()));
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () =>
      latest.current.onEndMnemonicEditing(latest.current.mnemonic),
    );
    return () => subscription.remove();
  }, [latest]);

  const change = (text: string) => {
    // Pasted phrases may contain line breaks. Only a typed one ends the input.
    if (countBreaks(text) <= countBreaks(mnemonic)) return onChangeMnemonic(text);
    console.log('MultilinePasswordInput mnemonic TextInput >> onChangeText user click enter');
    Keyboard.dismiss();
    // Whoever presses Return after each word goes on with the next one.
    onChangeMnemonic(text.trimStart().replace(/\s+$/, ' '));
  };

  const border = isMnemonicInvalid ? colors.error : isFocused ? colors.highlight : colors.stroke;
  return (
    <View style={[styles.box, { borderColor: border }]}>
      <TextInput
        ref={input}
        testID={testID}
        aria-label={t('importPhrase_label_enterPhrase')}
        aria-invalid={isMnemonicInvalid}
        multiline
        value={mnemonic}
        placeholder={t('importPhrase_input_placeholder')}
        placeholderTextColor={colors.text4}
        selectionColor={colors.highlight}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        spellCheck={false}
        returnKeyType="next"
        style={styles.input}
        onChangeText={change}
        onFocus={() => {
          log('onFocus');
          setIsFocused(true);
          onMnemonicFocused();
        }}
        onBlur={() => {
          log('onBlur');
          setIsFocused(false);
          // Browsers only report the end of the input when the field loses its focus.
          onEndMnemonicEditing(mnemonic);
        }}
        onSubmitEditing={() => {
          log('onSubmitEditing');
          Keyboard.dismiss();
        }}
        onEndEditing={() => {
          log('onEndEditing');
          onEndMnemonicEditing(latest.current.mnemonic);
        }}
      />
      {!!mnemonic && (
        <Touchable
          aria-label={t('cmm_clear')}
          hitSlop={AppStyles.hitSlop}
          onPress={() => {
            input.current?.focus();
            onChangeMnemonic('');
          }}
        >
          <Icon name="circle-x" size={22} color="text3" />
        </Touchable>
      )}
    </View>
  );
}

/** Longer than any word in the lists. */
const LONGEST_WORD = 16;

/**
 * Reserves its height, so that nothing moves. The unknown word is a part of a secret: it is only shown, and nobody else may hear
 * it.
 */
function MnemonicErrorMessage({ visible, word }: { visible: boolean; word?: string }) {
  const { t } = useTranslation();
  const general = visible ? 'recovery_dialog_seedPhraseError_content' : '';
  const named = word && t('recovery_dialog_seedPhraseError_word', { word: foreignText(word, LONGEST_WORD) });
  return <ErrorMessageText message={named || general} spoken={general} />;
}

/** The field for a recovery phrase, with its title and what is wrong with the phrase. */
export function MnemonicField({ mnemonicStatus, hint, ...input }: FieldProps) {
  const { mnemonic, onChangeMnemonic, onEndMnemonicEditing } = input;
  const { t } = useTranslation();
  const styles = useStyles();
  const [before, setBefore] = useState('');
  // Neither "Next" nor Android's Back takes the focus, so that nothing tells when somebody goes on.
  const [goesOn, setGoesOn] = useState(false);
  const isInvalid = mnemonicStatus === MnemonicStatus.Invalid;
  const hasEnded = isInvalid && !goesOn;
  const unknown = useMemo(
    () => findUnknownWord(mnemonic, hasEnded ? undefined : before),
    [mnemonic, hasEnded, before],
  );
  const hasError = isInvalid || !!unknown;
  return (
    <View style={[styles.field, !!hint && styles.steady]}>
      <FieldTitle title={t('importPhrase_label_enterPhrase')} isNamedByField />
      <MnemonicInput
        {...input}
        isMnemonicInvalid={hasError}
        onChangeMnemonic={text => {
          setBefore(isKeystroke(mnemonic, text) ? mnemonic : text);
          setGoesOn(mnemonicStatus !== MnemonicStatus.None);
          onChangeMnemonic(text);
        }}
        onEndMnemonicEditing={text => {
          setGoesOn(false);
          onEndMnemonicEditing(text);
        }}
      />
      {hint && !hasError ? (
        <Text variant="support" color="text3" style={styles.hint}>
          {hint}
        </Text>
      ) : (
        <MnemonicErrorMessage visible={isInvalid} word={unknown} />
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  // What stands below stays where it is: a second line takes its height from the box.
  steady: { height: 196 },
  hint: { paddingHorizontal: space.xs },
  box: {
    flexDirection: 'row',
    height: 144,
    flexShrink: 1,
    padding: space.m,
    gap: space.xs,
    borderWidth: 1,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  input: {
    ...face.regular,
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: colors.text1,
    ...noOutline,
  },
}));

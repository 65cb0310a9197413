/*
 * Draws the test of the written-down phrase: numbered slots in two columns, a line for the error
 * with a button to clear, and the shuffled words. It keeps no state and judges nothing. Presses go
 * to the parent as indexes, and the parent's new picks decide which slots are filled, which words
 * are dimmed and which slot is marked as wrong.
 */
import { ScrollView, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { Pick, ValidateMnemonicIncorrectOrderError } from './rememberMnemonicValidator';

interface Props {
  /**
   * Only splits the slots into columns. How many slots there are depends on the length of
   * userInputMnemonic.
   */
  mnemonicLength: number;
  /**
   * One entry for each slot, in the order of the phrase, and undefined where the slot is empty. It
   * must have its full length from the start, or the empty slots wouldn't be drawn.
   */
  userInputMnemonic: readonly (Pick | undefined)[];
  shuffledMnemonic: readonly string[];
  /**
   * Gets the place among the shuffled words, not the word itself: a phrase may contain the same
   * word twice, and only the one that was pressed may be used up.
   */
  onFillInWord: (shuffledIndex: number) => void;
  /**
   * Gets the slot, counted from 0 across both columns. Empty slots are disabled, so it is only
   * called for a filled one.
   */
  wordOnPress: (slot: number) => void;
  clearAll: () => void;
  validateError?: ValidateMnemonicIncorrectOrderError;
  /** A wrong word, which must be removed before another one can be selected. */
  wrongSlot?: number;
}

/** Low, so that small phones show words below the slots. The gaps between them can be pressed, too. */
const WORD_HEIGHT = 36;
/**
 * Added on each side, so that a word drawn 36 high can be pressed over the full height.touch. If
 * that were 44, it would be 4 above and 4 below.
 */
const HIT_SLOP = (height.touch - WORD_HEIGHT) / 2;

/** Empty slots with the shuffled words below. Pressing a word moves it from one to the other. */
export function SetupSoftwareWalletValidateMnemonicView({
  mnemonicLength,
  userInputMnemonic,
  shuffledMnemonic,
  onFillInWord,
  wordOnPress,
  clearAll,
  validateError,
  wrongSlot,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Holds the shuffled indexes in use, and undefined as long as a slot is empty. With picks 3 and
  // 7 it is undefined, 3 and 7. With no picks it is undefined alone, which is how the clear button
  // knows that there is nothing to clear.
  const used = new Set(userInputMnemonic.map(pick => pick?.shuffledIndex));
  // Rounded up, so that with an odd number the first column has one more: 12 gives 6 and 6, 15
  // gives 8 and 7. The second column starts at this index, so start + index is the slot in the
  // whole phrase.
  const half = Math.ceil(mnemonicLength / 2);
  // The wrong slot may be 0, so it is compared with undefined rather than tested for truth. While
  // there is one, all words below are disabled, but filled slots can still be pressed, which is
  // the way to take the wrong word back.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <SetupSoftwareWalletDescription
        titleText={t('varifyPhrase_title')}
        descriptionText={t('varifyPhrase_des_selectWords')}
      />
      <View style={styles.slots}>
        {[0, half].map(start => (
          // A native view, which screen readers read to its end before the next column.
          <View key={start} collapsable={false} style={styles.column}>
            {userInputMnemonic.slice(start, start + half).map((pick, index) => (
              <Touchable
                // biome-ignore lint/suspicious/noArrayIndexKey: the slots never move
                key={index}
                disabled={!pick}
                hitSlop={HIT_SLOP}
                aria-label={
                  pick &&
                  toListText([
                    String(start + index + 1),
                    t('varifyPhrase_label_takeBack', { word: pick.word }),
                  ])
                }
                onPress={() => wordOnPress(start + index)}
                style={[styles.slot, pick && styles.filled, start + index === wrongSlot && styles.wrong]}
              >
                <View style={styles.number}>
                  <Text variant="support" color="text3" numeric>
                    {start + index + 1}
                  </Text>
                </View>
                <Text variant="bodyStrong" color={start + index === wrongSlot ? 'error' : undefined}>
                  {pick?.word}
                </Text>
              </Touchable>
            ))}
          </View>
        ))}
      </View>
      <View style={styles.foot}>
        <View style={styles.error}>
          <ErrorMessageText message={validateError?.message ?? ''} />
        </View>
        <TextButton
          textKey="varifyPhrase_btn_clear"
          disabled={used.size === 1 && used.has(undefined)}
          onClicked={clearAll}
        />
      </View>
      <View style={styles.words}>
        {shuffledMnemonic.map((word, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: words may repeat, and never move
            key={index}
            disabled={used.has(index) || wrongSlot !== undefined}
            hitSlop={HIT_SLOP}
            onPress={() => onFillInWord(index)}
            style={[styles.word, (used.has(index) || wrongSlot !== undefined) && styles.usedWord]}
          >
            <Text variant="bodyStrong">{word}</Text>
          </Touchable>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * Used words are dimmed and not removed, so that the others keep their places between two presses.
 * Numbers are aligned to the right in a fixed width, so that words start at the same edge after 9
 * and after 10.
 */
const useStyles = makeStyles(({ colors }) => ({
  content: { paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l, gap: space.m },
  // The same layout as when the phrase was shown.
  slots: { ...leftToRight, flexDirection: 'row', gap: space.xs },
  column: { flex: 1, gap: space.xs },
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: WORD_HEIGHT,
    paddingHorizontal: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface2Legacy,
  },
  filled: { backgroundColor: colors.surface3 },
  wrong: { borderWidth: 1, borderColor: colors.error },
  number: { width: 18, alignItems: 'flex-end' },
  // Reserves two lines, so that a message doesn't move the words.
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: height.touch },
  error: { flex: 1 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  word: {
    justifyContent: 'center',
    height: WORD_HEIGHT,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  usedWord: { opacity: 0.25 },
}));

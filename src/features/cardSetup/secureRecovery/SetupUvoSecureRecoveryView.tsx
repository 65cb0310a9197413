/*
 * Shows the progress of the recovery and the boxes to press, with everything taken from its props.
 * The title counts the words, while the description and the dots count the digits of the current
 * word. During a confirmation, the request to press the card's button lies over the keyboard,
 * which turns invisible but keeps its space. Presses go straight to the parent, which holds the
 * state.
 */
import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { NUMERIC_MNEMONIC_WORD_LENGTH } from '../cardSeed/isPossibleChecksum';
import { TitleSection } from '../TitleSection';
import { SecureDigitsKeyboard } from './SecureDigitsKeyboard';

interface Props {
  wordLength: number;
  /** The number of words that the card has accepted. */
  wordCount: number;
  /** The number of digits in the current word. */
  digitCount: number;
  /**
   * Set while a card step runs. The hook computes the next digit count from its last render, so a
   * press has to wait for the previous one.
   */
  isKeyboardDisabled: boolean;
  /** The user must confirm with the card's button. */
  isConfirming: boolean;
  /**
   * True once the current word has a digit, and either no step is running or the card is waiting
   * for its confirmation.
   */
  canCancelRound: boolean;
  onPressBox: (position: number) => void;
  onPressCancelRound: () => void;
  onPressBack: () => void;
}

export function SetupUvoSecureRecoveryView(props: Props) {
  const { t } = useTranslation();
  const { wordLength, wordCount, digitCount } = props;
  const dotStyles = useStyles();
  // The current word is the one after the accepted ones: with 3 of 12 accepted, this is 4. Once
  // all 12 are accepted and the card makes the seed, the limit keeps it at 12 instead of 13.
  const number = Math.min(wordCount + 1, wordLength);
  return (
    <BackgroundSafeAreaView>
      <BackHeader onBackPressed={props.onPressBack} />
      <View style={styles.head}>
        <TitleSection
          title={t('secureRecovery_title', { number, count: wordLength })}
          desc={t('secureRecovery_digits', { count: digitCount })}
        />
        <View style={dotStyles.dots} aria-hidden>
          {Array.from({ length: NUMERIC_MNEMONIC_WORD_LENGTH }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the items never move
            <View key={index} style={[dotStyles.dot, index < digitCount && dotStyles.filled]} />
          ))}
        </View>
      </View>
      <View style={styles.keyboard}>
        <CoverableView covered={props.isConfirming} style={props.isConfirming && styles.hidden}>
          <SecureDigitsKeyboard onPress={props.onPressBox} disabled={props.isKeyboardDisabled} />
        </CoverableView>
        {props.isConfirming && (
          <Text variant="heading" style={styles.request}>
            {t('hintPressingCard_pleasePressText')}
          </Text>
        )}
      </View>
      <View style={styles.foot}>
        {props.canCancelRound && (
          <TextButton textKey="secureRecovery_btn_again" onClicked={props.onPressCancelRound} />
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

/**
 * `foot` reserves its height even without the button, so `head`, which fills the remaining space,
 * doesn't jump when the button appears after the first digit.
 */
const styles = StyleSheet.create({
  head: { flex: 1, justifyContent: 'center', paddingHorizontal: edge.card, gap: space.l },
  keyboard: { paddingHorizontal: edge.card },
  hidden: { opacity: 0 },
  request: { position: 'absolute', left: 0, right: 0, top: '40%', textAlign: 'center' },
  foot: { minHeight: 88, alignItems: 'center', justifyContent: 'center' },
});

const useStyles = makeStyles(({ colors }) => ({
  dots: { flexDirection: 'row', gap: space.s, ...leftToRight },
  dot: { flex: 1, height: 6, borderRadius: corner.round, backgroundColor: colors.surface3 },
  filled: { backgroundColor: colors.highlight },
}));

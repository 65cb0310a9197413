import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { NUMERIC_MNEMONIC_WORD_LENGTH } from '../cardSeed/isPossibleChecksum';
import { TitleSection } from '../TitleSection';
import { SecureDigitsKeyboard } from './SecureDigitsKeyboard';

interface Props {
  wordLength: number;
  /** Numbers that the card has taken. */
  wordCount: number;
  /** Digits of the current one. */
  digitCount: number;
  isKeyboardDisabled: boolean;
  canCancelRound: boolean;
  onPressBox: (position: number) => void;
  onPressCancelRound: () => void;
  onPressBack: () => void;
}

export function SetupUvoSecureRecoveryView(props: Props) {
  const { t } = useTranslation();
  const { wordLength, wordCount, digitCount } = props;
  const dotStyles = useStyles();
  const number = Math.min(wordCount + 1, wordLength);
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader onPressed={props.onPressBack} showBottomDivider={false} />
      <View style={styles.head}>
        <TitleSection
          title={t('secureRecovery_title', { number, count: wordLength })}
          desc={t('secureRecovery_digits', { count: digitCount })}
        />
        <View style={dotStyles.dots} aria-hidden>
          {Array.from({ length: NUMERIC_MNEMONIC_WORD_LENGTH }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: places that never move
            <View key={index} style={[dotStyles.dot, index < digitCount && dotStyles.filled]} />
          ))}
        </View>
      </View>
      <View style={styles.keyboard}>
        <SecureDigitsKeyboard onPress={props.onPressBox} disabled={props.isKeyboardDisabled} />
      </View>
      <View style={styles.foot}>
        {props.canCancelRound && (
          <TextButton textKey="secureRecovery_btn_again" onClicked={props.onPressCancelRound} />
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  head: { flex: 1, justifyContent: 'center', paddingHorizontal: edge.card, gap: space.l },
  keyboard: { paddingHorizontal: edge.card },
  foot: { minHeight: 88, alignItems: 'center', justifyContent: 'center' },
});

const useStyles = makeStyles(({ colors }) => ({
  dots: { flexDirection: 'row', gap: space.s },
  dot: { flex: 1, height: 6, borderRadius: corner.round, backgroundColor: colors.surface3 },
  filled: { backgroundColor: colors.highlight },
}));

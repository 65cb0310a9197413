/*
 * Lays out the step in which the user reads the phrase: a spinner until there is one, then the
 * numbered words, with tips below and the button to go on at the foot. It holds no state: the
 * phrase and the loading flag come from the parent, and a press is only reported back.
 */
import { ActivityIndicator, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { BulletList } from './BulletList';
import { MnemonicSheetView } from './MnemonicSheetView';

interface Props {
  /**
   * The words, separated by single spaces, since it is split at each one. While it is empty, the
   * spinner shows and the button is disabled, whatever isLoading says.
   */
  mnemonic: string;
  /**
   * Should match the number of words. The sheet derives its two columns from it, six and six for
   * 12, and words beyond them wouldn't be shown.
   */
  mnemonicLength: number;
  /**
   * True if left out, so a parent that never passes it sees only the spinner.
   */
  isLoading?: boolean;
  onClicked: () => void;
}

/** Shows the phrase, to be written down. It can't be copied, because other apps can read the clipboard. */
export function SetupSoftwareWalletGenerateMnemonicView({
  mnemonic,
  mnemonicLength,
  isLoading = true,
  onClicked,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <FormBody
      style={styles.content}
      foot={
        <ContainedButton
          textKey="btn_nextStep"
          disabled={!mnemonic}
          testId={CommonTestIds.cmm_btn_next_step}
          onClicked={onClicked}
        />
      }
    >
      <SetupSoftwareWalletDescription
        titleText={t('generate_phrase_title')}
        descriptionText={t('varifyPhrase_des')}
      />
      {isLoading || !mnemonic ? (
        <View style={styles.panel}>
          <Text variant="support">{t('recoveryPhrase_con_yourPhrase')}</Text>
          <ActivityIndicator color={colors.text3} size="large" />
        </View>
      ) : (
        <MnemonicSheetView mnemonicArray={mnemonic.split(' ')} mnemonicLength={mnemonicLength} />
      )}
      <BulletList
        strings={[
          // The most important one first: small phones only show that without scrolling.
          t('recoveryPhrase_tip_nobody'),
          t('recoveryPhrase_tip_paper'),
          t('recoveryPhrase_tip_lost'),
        ]}
        textStyle={styles.tip}
        style={styles.tips}
      />
    </FormBody>
  );
}

/**
 * For 12 words, the sheet has six rows of 36, which is 216. The panel's 248 leaves 32 more for
 * padding, so that little moves when the words take the spinner's place.
 */
const useStyles = makeStyles(({ colors }) => ({
  content: { paddingTop: space.m, paddingBottom: space.l, gap: space.l },
  panel: {
    height: 248,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  tips: { gap: space.xs, paddingHorizontal: space.xs },
  tip: { fontSize: 13, lineHeight: 18, color: colors.text2 },
}));

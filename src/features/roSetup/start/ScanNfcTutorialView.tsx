/*
 * Lays out a tutorial page with an animation, two translated texts and one button at the foot. It
 * keeps no state and doesn't navigate: the caller supplies the button's text and what happens on
 * start and back, so the page can stand before different steps. The animation gets a constant
 * state, so it doesn't follow a real connection.
 */
import { NfcAnimationView } from 'card/nfc/NfcAnimationView';
import { NfcState } from 'card/nfc/nfcManager';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { SetupRoTestIds } from '../testIds.table';

interface Props {
  /**
   * Already translated by the caller, unlike the other texts, which are translated here.
   */
  buttonText: string;
  onPressStart: () => void;
  onPressBack: () => void;
}

/** Explains how to hold a card to the phone. */
export function ScanNfcTutorialView({ buttonText, onPressStart, onPressBack }: Props) {
  const { t } = useTranslation();
  return (
    <FormPage
      onBackPressed={onPressBack}
      style={styles.content}
      foot={
        <ContainedButton
          testId={SetupRoTestIds.setup_ro_nfc_tutorial_start_btn}
          text={buttonText}
          onClicked={onPressStart}
        />
      }
    >
      <NfcAnimationView nfcState={NfcState.Connecting} />
      <View style={styles.texts}>
        <Text variant="title" role="heading" style={styles.centred}>
          {t('nfcTutorial_android_des_closeToThePhone')}
        </Text>
        <Text color="text2" style={styles.centred}>
          {t('nfcTutorial_des_sensingPosition')}
        </Text>
      </View>
    </FormPage>
  );
}

/**
 * The content grows to the free height, which lets it be centred vertically.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: space.l, paddingHorizontal: edge.text },
  texts: { gap: space.xs },
  centred: { textAlign: 'center' },
});

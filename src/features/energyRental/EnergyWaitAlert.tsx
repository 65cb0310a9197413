/*
 * Turns an alert into a promise: `ask` shows a question and stays pending until a button or the
 * back press settles it with a choice. The question is state, because it draws the alert. The
 * function that settles the promise is a ref, because nothing drawn depends on it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertView } from '@/ui/alert/AlertView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { space } from '@/ui/theme/scale';
import type { EnergyChoice, EnergyQuestion } from './transferSteps';

/** Asks what to do when the rented energy hasn't arrived. `element` must be rendered on the screen. */
export function useEnergyWaitAlert() {
  const { t } = useTranslation();
  const [question, setQuestion] = useState<EnergyQuestion>();
  const resolve = useRef<(choice: EnergyChoice) => void>(undefined);
  const ask = (next: EnergyQuestion) =>
    new Promise<EnergyChoice>(settle => {
      // There is room for one question at a time, so the next may be asked only after an answer.
      resolve.current = settle;
      setQuestion(next);
    });
  // Makes the handler for one choice. A second press changes nothing, as a promise settles only
  // once.
  const answer = (choice: EnergyChoice) => () => {
    setQuestion(undefined);
    resolve.current?.(choice);
  };

  const { arrival, burnt } = question ?? {};
  // Late energy with a known `burnt` gives two paragraphs and three buttons. With 'never' and no
  // `burnt`, one paragraph and the button for leaving remain.
  const texts = [
    t(arrival === 'never' ? 'rentEnergy_des_never' : 'rentEnergy_des_late'),
    burnt && t('rentEnergy_des_sendWithout', { amount: toShownFee(burnt) }),
  ];
  const element = (
    <AlertView
      visible={!!question}
      message={texts.filter(Boolean).join('\n\n')}
      onBackPress={answer('leave')}
    >
      <View style={styles.buttons}>
        {arrival !== 'never' && (
          <ContainedButton
            shape="rectangle"
            height={46}
            textKey="rentEnergy_btn_wait"
            onClicked={answer('wait')}
          />
        )}
        {!!burnt && (
          <ContainedButton
            shape="rectangle"
            height={46}
            color="secondary"
            textKey="rentEnergy_btn_sendWithout"
            onClicked={answer('send')}
          />
        )}
        <TextButton textKey="btn_maybeLater" onClicked={answer('leave')} />
      </View>
    </AlertView>
  );
  return { ask, element };
}

const styles = StyleSheet.create({ buttons: { gap: space.xs } });

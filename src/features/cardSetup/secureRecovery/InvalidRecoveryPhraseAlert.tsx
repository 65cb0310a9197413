/*
 * Asks whether to retry or leave after the card has rejected a phrase. The parent calls the
 * function in `showAlertRef` with one callback for each button; these callbacks are the only
 * state, and the alert is visible as long as they are set.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

interface Answers {
  onRightButtonClicked: () => void;
  onLeftButtonClicked: () => void;
}

type ShowInvalidRecoveryPhraseAlert = (answers: Answers) => void;

export const useInvalidRecoveryPhraseAlert = () => useVoidableRef<ShowInvalidRecoveryPhraseAlert>();

interface Props {
  showAlertRef: RefObject<ShowInvalidRecoveryPhraseAlert | undefined>;
}

export function InvalidRecoveryPhraseAlert({ showAlertRef }: Props) {
  const { t } = useTranslation();
  const [answers, setAnswers] = useState<Answers>();
  useLayoutEffect(() => {
    // The state setter itself serves as the show function: storing the answers makes the alert
    // visible.
    showAlertRef.current = setAnswers;
  }, [showAlertRef]);
  // The answer runs before the clearing, so an answer that showed this alert again at once would
  // be undone.
  const closeAfter = (answer?: () => void) => () => {
    answer?.();
    setAnswers(undefined);
  };
  return (
    <Alert
      isVisible={!!answers}
      title={t('secureRecovery_falseSeedPhrase_alert_title')}
      message={t('secureRecovery_falseSeedPhrase_alert_des')}
      rightButtonText={t('btn_retry')}
      onRightButtonClicked={closeAfter(answers?.onRightButtonClicked)}
      leftButtonText={t('btn_leave')}
      onLeftButtonClicked={closeAfter(answers?.onLeftButtonClicked)}
    />
  );
}

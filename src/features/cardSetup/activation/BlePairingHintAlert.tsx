/*
 * Turns an alert into a question that can be awaited. The owner creates the ref with the hook and
 * passes it in; the alert puts a function there that opens it and returns a promise. Whichever way
 * the user answers, the alert closes and that promise resolves.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

type ShowBlePairingHint = () => Promise<boolean>;

export const useShowBlePairingHintRef = () => useVoidableRef<ShowBlePairingHint>();

interface Props {
  showAlertRef: RefObject<ShowBlePairingHint | undefined>;
}

/** Explains the system's pairing dialog before it appears. Resolves to whether the user starts. */
export function BlePairingHintAlert({ showAlertRef }: Props) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  // Holds the answer function of the one pending question, so a caller should await it before
  // asking again.
  const resolve = useRef<(isStarted: boolean) => void>(undefined);
  // A layout effect runs before ordinary effects, so the function is in place when those of the
  // owner run.
  useLayoutEffect(() => {
    showAlertRef.current = () => {
      setIsVisible(true);
      return new Promise(settle => {
        resolve.current = settle;
      });
    };
  }, [showAlertRef]);

  // Starting resolves to true and Android's back button to false, so the promise never rejects.
  // Clearing the function afterwards means that a second press answers nothing.
  const answer = (isStarted: boolean) => () => {
    setIsVisible(false);
    resolve.current?.(isStarted);
    resolve.current = undefined;
  };
  return (
    <Alert
      isVisible={isVisible}
      message={t('blePairingHint_des_enterCardNumber')}
      centerButtonText={t('blePairingHint_btn_startPairing')}
      onCenterButtonClicked={answer(true)}
      onAndroidHardwareBackPressed={answer(false)}
    />
  );
}

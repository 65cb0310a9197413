/*
 * Lets the owner open a firmware alert through a ref and tell it, each time, whether the update is
 * required. The alert keeps that choice along with its visibility and reports the outcome through
 * `onSkip` or `onConfirm`. Unlike a promise, the call itself returns nothing.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

type ShowFirmwareUpdateAlert = (forceUpdate: boolean) => void;

export const useShowFirmwareUpdateAlert = () => useVoidableRef<ShowFirmwareUpdateAlert>();

interface Props {
  showAlertRef: RefObject<ShowFirmwareUpdateAlert | undefined>;
  onSkip: () => void;
  onConfirm: () => void;
}

/** Offers new firmware. The user can only skip it if it isn't required. */
export function NewFirmwareAvailableAlert({ showAlertRef, onSkip, onConfirm }: Props) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const [isForced, setIsForced] = useState(false);
  // Filled in a layout effect, so the owner can already call it from its ordinary effects.
  useLayoutEffect(() => {
    showAlertRef.current = forceUpdate => {
      // Set on every call, so a required update shown earlier doesn't affect an optional one now.
      setIsForced(forceUpdate);
      setIsVisible(true);
    };
  }, [showAlertRef]);

  // Hides the alert before the callback runs, so neither `onSkip` nor `onConfirm` has to close it.
  const hideThen = (then: () => void) => () => {
    setIsVisible(false);
    then();
  };
  const update = hideThen(onConfirm);
  const message = t('tv_firmware_update_message5');
  // A required update has a single button, and going back calls neither callback. The optional one
  // has two, and each of them leads to a callback.
  return isForced ? (
    <Alert
      isVisible={isVisible}
      message={message}
      centerButtonText={t('btn_update')}
      onCenterButtonClicked={update}
      // Closes the alert without setting up the card.
      onAndroidHardwareBackPressed={() => setIsVisible(false)}
    />
  ) : (
    <Alert
      isVisible={isVisible}
      message={message}
      leftButtonText={t('btn_skip')}
      onLeftButtonClicked={hideThen(onSkip)}
      rightButtonText={t('btn_update')}
      onRightButtonClicked={update}
    />
  );
}

import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { Alert, type AlertProps } from './Alert';
import { CheckboxWithText } from './CheckboxWithText';

export interface ShowAlertOptions {
  /** The action that needs the confirmation. */
  onConfirmed: () => void;
}

export type ShowAlert = (options: ShowAlertOptions) => void;

export const useShowAlertRef = () => useVoidableRef<ShowAlert>();

/** Asks before running `onConfirmed`, unless the user has selected "don't show again". */
export function callShowAlert(ref: RefObject<ShowAlert | undefined>, options: ShowAlertOptions) {
  if (!ref.current) throw new Error('callShowAlert: ref.current not found.');
  ref.current(options);
}

interface Props extends Omit<AlertProps, 'isVisible' | 'alertControllerRef'> {
  /** The storage key of the user's choice. */
  storageKey: string;
  showAlertRef: RefObject<ShowAlert | undefined>;
}

/** An alert with a "don't show again" option. Once that is selected, actions run without asking. */
export function DoNotShowAgainAlert({ storageKey, showAlertRef, centerComponent, ...alert }: Props) {
  const [visible, setVisible] = useState(false);
  const [ticked, setTicked] = useState(false);
  const options = useRef<ShowAlertOptions>(undefined);
  const isSilenced = useStoredSwitch(storageKey);

  useLayoutEffect(() => {
    showAlertRef.current = next => {
      options.current = next;
      // What is drawn may be a step behind.
      if (getMmkv().getBoolean(storageKey)) next.onConfirmed();
      else setVisible(true);
    };
  });

  const leaveWith = (then: (() => void) | undefined, confirms: boolean) => () => {
    setVisible(false);
    if (ticked) getMmkv().set(storageKey, true);
    then?.();
    if (confirms) options.current?.onConfirmed();
  };

  return (
    <Alert
      {...alert}
      isVisible={visible && !isSilenced}
      centerComponent={
        <>
          {centerComponent}
          <CheckboxWithText isChecked={ticked} onPress={setTicked} />
        </>
      }
      onAndroidHardwareBackPressed={leaveWith(alert.onAndroidHardwareBackPressed, false)}
      onLeftButtonClicked={leaveWith(alert.onLeftButtonClicked, false)}
      onCenterButtonClicked={leaveWith(alert.onCenterButtonClicked, true)}
      onRightButtonClicked={leaveWith(alert.onRightButtonClicked, true)}
    />
  );
}

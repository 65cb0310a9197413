import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { Alert, type AlertProps } from './Alert';
import { CheckboxWithText } from './CheckboxWithText';

export interface ShowAlertOptions {
  /** What the alert stands before. */
  onConfirmed: () => void;
}

export type ShowAlert = (options: ShowAlertOptions) => void;

export const useShowAlertRef = () => useVoidableRef<ShowAlert>();

/** Asks before `onConfirmed` runs, unless the person has asked not to be asked. */
export function callShowAlert(ref: RefObject<ShowAlert | undefined>, options: ShowAlertOptions) {
  if (!ref.current) throw new Error('callShowAlert: ref.current not found.');
  ref.current(options);
}

interface Props extends Omit<AlertProps, 'isVisible' | 'alertControllerRef'> {
  /** Where the choice is kept on the phone. */
  storageKey: string;
  showAlertRef: RefObject<ShowAlert | undefined>;
}

/** An alert that can be told not to come again. From then on everything that it stands before just happens. */
export function DoNotShowAgainAlert({ storageKey, showAlertRef, centerComponent, ...alert }: Props) {
  const [visible, setVisible] = useState(false);
  const [ticked, setTicked] = useState(false);
  const options = useRef<ShowAlertOptions>(undefined);
  const isSilenced = useStoredSwitch(storageKey);

  useLayoutEffect(() => {
    showAlertRef.current = next => {
      options.current = next;
      if (isSilenced) next.onConfirmed();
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

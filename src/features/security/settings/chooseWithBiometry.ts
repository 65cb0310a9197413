import { BiometricManager } from '../biometricManager';

export interface BiometricOptionProps {
  /** Opens the page's explanation that the phone has no sensor set up. */
  setSystemSettingModalVisible: (isVisible: boolean) => void;
}

/** Runs a choice that needs a sensor, or says why it can't be made. */
export async function chooseWithBiometry(
  { setSystemSettingModalVisible }: BiometricOptionProps,
  choose: () => void,
): Promise<void> {
  if (await BiometricManager.getSupportedBiometryType()) choose();
  else setSystemSettingModalVisible(true);
}

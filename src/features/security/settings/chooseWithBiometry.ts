import { BiometricManager } from '../biometricManager';

export interface BiometricOptionProps {
  /** Explains that biometrics must first be set up on the phone. */
  setSystemSettingModalVisible: (isVisible: boolean) => void;
}

/** Runs an action that needs biometrics, or explains why it isn't possible. */
export async function chooseWithBiometry(
  { setSystemSettingModalVisible }: BiometricOptionProps,
  choose: () => void,
): Promise<void> {
  if (await BiometricManager.getSupportedBiometryType()) choose();
  else setSystemSettingModalVisible(true);
}

/** What the platform's prompt says. */
export interface PromptTexts {
  title: string;
  subtitle: string;
  cancelLabel: string;
}

export type PromptResult = { success: true } | { success: false; error?: string; code?: string };

/** As the phone's own settings call it. */
export type SensorName = 'FaceID' | 'TouchID' | 'Face' | 'Fingerprint';

export interface BiometricFacts {
  /** Also of a sensor that isn't set up, or that this application may not use. */
  sensorName: SensorName | undefined;
  isSensorAvailable: boolean;
  /** The phone has a sensor that this application may not use. Its passcode can still be asked for. */
  isSensorRefused: boolean;
  isDeviceSecure?: boolean;
}

/** Confirms that the phone's owner is using it. */
export interface Biometrics {
  /** The available sensor, if it can protect keychain items. */
  getSupportedBiometryType(): Promise<string | undefined>;
  getFacts(): Promise<BiometricFacts>;
  prompt(texts: PromptTexts, options: { allowDeviceCredentials: boolean }): Promise<PromptResult>;
  /**
   * Reads a keychain item that only the owner can open. A failure of the prompt has the message "code: …, msg: …"; any
   * other means that the item can't be read.
   */
  readGuardedItem(service: string, texts: PromptTexts): Promise<string | undefined>;
  /**
   * Replaces the item. It can be opened with any sensor or the phone's passcode, on this phone only. Android asks for the
   * owner here, too.
   */
  writeGuardedItem(service: string, secret: string, texts: PromptTexts): Promise<void>;
}

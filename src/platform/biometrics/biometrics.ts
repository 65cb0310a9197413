/** What the platform's prompt says. */
export interface PromptTexts {
  title: string;
  subtitle: string;
  cancelLabel: string;
}

export type PromptResult = { success: true } | { success: false; error?: string; code?: string };

/** How a phone makes sure that its owner holds it. */
export interface Biometrics {
  /** The kind of sensor that is set up and may guard keychain items. */
  getSupportedBiometryType(): Promise<string | undefined>;
  getFacts(): Promise<{ isSensorAvailable: boolean; isDeviceSecure?: boolean }>;
  prompt(texts: PromptTexts, options: { allowDeviceCredentials: boolean }): Promise<PromptResult>;
  /** Reads a keychain item that only its owner opens. Rejects with the platform's own words, code included. */
  readGuardedItem(service: string, texts: PromptTexts): Promise<string | undefined>;
  /** Replaces the item: any sensor or the phone's passcode opens it, on this phone only. */
  writeGuardedItem(service: string, secret: string): Promise<void>;
}

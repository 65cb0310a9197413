import type { NfcErrorCode } from './errorCodes.table';

/** Options for Android's reader mode. */
export interface ReaderOptions {
  isReaderModeEnabled: boolean;
  /** The NFC technologies to poll for. */
  readerModeFlags: number;
  /** Milliseconds between two checks whether the card is still there. */
  readerModeDelay: number;
}

/** The phone's NFC reader. Knows nothing about cards. */
export interface NfcReader {
  /** iOS shows its own sheet while the reader is active, and takes its time to close it. */
  readonly hasSystemSheet: boolean;
  start(): Promise<void>;
  isSupported(): Promise<boolean>;
  isEnabled(): Promise<boolean>;
  /**
   * Resolves once an ISO-DEP card is held to the phone. `onOtherCard` is called for every other card, and for a card that
   * was taken away too soon.
   */
  requestIsoDep(alertText: string, options: ReaderOptions, onOtherCard?: () => void): Promise<void>;
  /** How long a card may take to respond. */
  setTimeout(milliseconds: number): Promise<void>;
  /** The reader's data about the card. Empty without one. */
  getTag(): Promise<unknown>;
  /** Sends a command APDU (ISO 7816-4) to the card and returns its response, which ends with the status word. */
  transceive(apdu: Uint8Array): Promise<Uint8Array>;
  /** Releases the card, or stops waiting for one. */
  cancel(): Promise<void>;
  /** The text of the system's sheet. */
  setAlertMessage(text: string): Promise<void>;
  /** Closes the system's sheet with an error message. */
  invalidateWithError(text: string): Promise<void>;
  openSettings(): Promise<void>;
  /** Called when the system ends a session. Has an error unless the user or the app closed it. */
  onSessionClosed(listener: (error?: Error) => void): void;
}

export class NfcReaderError extends Error {
  override readonly name = 'NfcReaderError';

  constructor(
    readonly nfcErrorCode: NfcErrorCode,
    message: string,
  ) {
    super(message);
  }
}

/** Whether an error has this code, on any platform. */
export const hasNfcCode = (error: unknown, code: NfcErrorCode): boolean =>
  error instanceof Error && 'nfcErrorCode' in error && error.nfcErrorCode === code;

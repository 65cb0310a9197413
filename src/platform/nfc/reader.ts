import type { NfcErrorCode } from './errorCodes.table';

/** Options for Android's reader mode. */
export interface ReaderOptions {
  isReaderModeEnabled: boolean;
  /** The NFC technologies to poll for. */
  readerModeFlags: number;
  /** Milliseconds between two presence checks. */
  readerModeDelay: number;
}

/** The phone's NFC reader. It knows nothing about cards. */
export interface NfcReader {
  /** The system shows a sheet of its own while the reader is on, and closes it in its own time. */
  readonly hasSystemSheet: boolean;
  start(): Promise<void>;
  isSupported(): Promise<boolean>;
  isEnabled(): Promise<boolean>;
  /** Resolves once an ISO-DEP card is held to the phone. */
  requestIsoDep(alertText: string, options: ReaderOptions): Promise<void>;
  /** How long a card may take to answer. */
  setTimeout(milliseconds: number): Promise<void>;
  /** What the reader says of the card; nothing without one. */
  getTag(): Promise<unknown>;
  /** Carries a command APDU (ISO 7816-4) to the card, and its reply back, status word last. */
  transceive(apdu: Uint8Array): Promise<Uint8Array>;
  /** Releases the card, or stops waiting for one. */
  cancel(): Promise<void>;
  /** The text of the system's sheet. */
  setAlertMessage(text: string): Promise<void>;
  /** Closes the system's sheet with a text that says what went wrong. */
  invalidateWithError(text: string): Promise<void>;
  openSettings(): Promise<void>;
  /** Calls back when the system ends a session, with an error unless the person or the application wanted it. */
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

/** Whether a reader failed for this reason, whichever reader it is. */
export const hasNfcCode = (error: unknown, code: NfcErrorCode): boolean =>
  error instanceof Error && 'nfcErrorCode' in error && error.nfcErrorCode === code;

import { createNfcReader } from '@/platform/nfc';
import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { type NfcReader, NfcReaderError, type ReaderOptions } from '@/platform/nfc/reader';
import { delay } from '@/utils/delay';
import { createInterrupt, type Interrupt } from '@/utils/interrupt';
import { named } from '@/utils/names';
import { lazy } from '@/utils/singleton';
import { UserCancelError } from '../errors/cardErrors';
import { SessionQueue, SessionQueueFullError } from '../sessionQueue';
import { NfcErrorUtils } from './nfcErrorUtils';
import { NfcTransport } from './nfcTransport';

/** The states of a session. */
export const NfcState = named(['Idle', 'Connecting', 'Transceiving', 'Completed', 'Error', 'Canceled']);
export type NfcState = keyof typeof NfcState;

/** Android's presence check would interrupt a long command. */
const ANDROID_READER_MODE_PRESENCE_CHECK_DELAY_MS = 10_000;
const IOS_SYSTEM_BUSY_RETRY_DELAY_MILLIS = 1000;
const IOS_SYSTEM_BUSY_MAX_RETRIES = 2;
/** iOS rejects a new session while the sheet of the last one is still closing. */
const IOS_COOLDOWN_MILLIS_FOR_NEXT_SESSION = 3000;
/** No timeout: a card needs long to create a seed. */
const NO_PRACTICAL_LIMIT_MS = 99_999_999_999_999;
const POLLS_NFC_A = 1;

export interface NfcSessionOptions {
  /** The text in iOS's own sheet while it waits for the card. */
  iosTextConnecting: string;
  /** Called when another card was held to the phone, or this one too briefly. The session goes on waiting. */
  onOtherCard?: () => void;
  getIosTextFailed: () => string;
  /** Runs while the card is held. */
  sessionAction: () => Promise<void>;
  onNfcStateChanged: (state: NfcState, error?: unknown) => void;
  /** Aborting it while the session is queued makes room for another one. */
  signal?: AbortSignal;
}

export class NfcSessionQueueFullError extends SessionQueueFullError {
  override readonly name = 'NfcSessionQueueFullError';

  constructor() {
    super('NfcManager.withSession');
  }
}

const classOf = (error: unknown): string => (error instanceof Error ? error.name : typeof error);

/** Runs NFC sessions, one at a time. */
export class NfcManager extends SessionQueue {
  static readonly getInstance = lazy(() => new NfcManager(createNfcReader()));

  /** An NFC technology request is open. */
  isRequested = false;
  /** Ends the running session. */
  withSessionInfo: Interrupt | undefined;
  readonly transport: NfcTransport;

  constructor(private readonly reader: NfcReader) {
    super(() => new NfcSessionQueueFullError());
    this.transport = new NfcTransport(reader);
    void this.start();
  }

  get hasSystemSheet(): boolean {
    return this.reader.hasSystemSheet;
  }

  async start(): Promise<void> {
    await this.#ask('start', () => this.reader.start());
  }

  isEnabled = async (): Promise<boolean> => !!(await this.#ask('isEnabled', () => this.reader.isEnabled()));
  isSupported = async (): Promise<boolean> =>
    !!(await this.#ask('isSupported', () => this.reader.isSupported()));
  getTags = async (): Promise<unknown> =>
    (await this.#ask('getTags', () => this.reader.getTag())) || undefined;

  /** Undefined if the reader fails. */
  async #ask<T>(name: string, ask: () => Promise<T>): Promise<T | undefined> {
    try {
      const answer = await ask();
      console.debug(
        `NFCManager.${name} is ok. ${answer === undefined ? '' : `${name}=${JSON.stringify(answer)}`}`,
      );
      return answer;
    } catch (error) {
      console.error(`NFCManager.${name} is failed. e=${classOf(error)}`);
      return undefined;
    }
  }

  async requestTechnology(alertText: string, onOtherCard?: () => void): Promise<void> {
    if (this.isRequested) {
      console.debug('NfcManager.requestTechnology >> already requested. abort this call.');
      return;
    }
    this.isRequested = true;
    console.debug('NfcManager.requestTechnology >> requesting Technology');
    try {
      await this.requestTechnologyRetryingSystemBusy(alertText, onOtherCard);
      await this.reader.setTimeout(NO_PRACTICAL_LIMIT_MS);
      console.debug('NFCManager.requestTechnology is ok.');
    } catch (error) {
      console.debug(`NFCManager.requestTechnology error.constructor.name=${classOf(error)}`);
      throw error;
    }
  }

  async requestTechnologyRetryingSystemBusy(alertText: string, onOtherCard?: () => void): Promise<void> {
    for (let retries = 0; ; ) {
      try {
        return await this.reader.requestIsoDep(alertText, this.getRegisterTagEventOpts(), onOtherCard);
      } catch (error) {
        if (!NfcErrorUtils.isSystemBusy(error) || retries >= IOS_SYSTEM_BUSY_MAX_RETRIES) throw error;
        retries++;
        console.info(
          `NfcManager.requestTechnology >> SystemBusy, retry ${retries}/${IOS_SYSTEM_BUSY_MAX_RETRIES}`,
        );
        await delay(IOS_SYSTEM_BUSY_RETRY_DELAY_MILLIS);
        if (!this.isRequested) throw error;
      }
    }
  }

  getRegisterTagEventOpts = (): ReaderOptions => ({
    isReaderModeEnabled: true,
    readerModeFlags: POLLS_NFC_A,
    readerModeDelay: ANDROID_READER_MODE_PRESENCE_CHECK_DELAY_MS,
  });

  /** Closes the reader and ends the running session as cancelled. Never rejects. */
  async cancelTechnologyRequest(): Promise<void> {
    if (!this.isRequested) return;
    this.isRequested = false;
    this.withSessionInfo?.reject(new NfcReaderError(NfcErrorCode.UserCancel, 'cancelled'));
    try {
      await this.reader.cancel();
      console.debug('NFCManager.cancelTechnologyRequest is ok.');
    } catch (error) {
      console.debug(`NFCManager.cancelTechnologyRequest ignores error=${classOf(error)}`);
    }
  }

  setAlertMessageIos = (text: string): Promise<void> => this.reader.setAlertMessage(text);
  invalidateSessionWithErrorIos = (text: string): Promise<void> => this.reader.invalidateWithError(text);

  goToNfcSetting(): void {
    this.reader.openSettings().then(
      () => console.debug('NfcManager.goToNfcSetting is ok.'),
      error => console.debug(`NfcManager.goToNfcSetting is failed. e=${classOf(error)}`, error),
    );
  }

  /** Called when the system ends a session. There is no error if the user closed it. */
  setSessionClosedListener(callback: (error?: Error) => void): void {
    this.reader.onSessionClosed(error => {
      const reason = error ? `error=${classOf(error)}` : 'no error';
      console.debug(`NfcManager.setSessionClosedListener callback >> ${reason}`, error ?? '');
      console.info(
        `NfcManager.setSessionClosedListener callback >> isInSession=${this.isInSession} withSessionInfo=${!!this.withSessionInfo}`,
      );
      callback(error);
    });
  }

  /**
   * Waits for a card and runs the action on it. Also resolves if the running session is cancelled: `onNfcStateChanged`
   * then gets a `UserCancelError`.
   */
  async withSession(options: NfcSessionOptions): Promise<void> {
    await this.takeTurn(options.signal);
    const { iosTextConnecting, onOtherCard, getIosTextFailed, sessionAction, onNfcStateChanged } = options;
    const ended = createInterrupt();
    this.withSessionInfo = ended;
    this.setSessionClosedListener(error => {
      // The request rejects with it, too, and is then repeated.
      if (NfcErrorUtils.isSystemBusy(error)) return;
      if (error) this.transport.fail(error);
      ended.reject(error ?? new NfcReaderError(NfcErrorCode.UserCancel, 'closed'));
    });
    let work: Promise<void> | undefined;
    try {
      const connected = this.requestTechnology(iosTextConnecting, onOtherCard);
      onNfcStateChanged(NfcState.Connecting);
      await Promise.race([ended.promise, connected]);
      this.transport.open();
      onNfcStateChanged(NfcState.Transceiving);
      work = sessionAction();
      await Promise.race([ended.promise, work]);
      onNfcStateChanged(NfcState.Completed);
    } catch (error) {
      if (NfcErrorUtils.isUserCancel(error)) {
        onNfcStateChanged(NfcState.Canceled, new UserCancelError());
        return;
      }
      await this.invalidateSessionWithErrorIos(getIosTextFailed()).catch(() => {});
      onNfcStateChanged(NfcState.Error, error);
      throw error;
    } finally {
      this.transport.close();
      this.withSessionInfo = undefined;
      void this.#endSession(work);
    }
  }

  async #endSession(work: Promise<void> | undefined): Promise<void> {
    await this.cancelTechnologyRequest();
    // Wait for a cancelled action: its remaining commands would go to the next card.
    await work?.catch(() => {});
    if (this.hasSystemSheet) await delay(IOS_COOLDOWN_MILLIS_FOR_NEXT_SESSION);
    this.endTurn();
  }
}

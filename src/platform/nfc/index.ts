import { Platform } from 'react-native';
import NfcManager, { NfcError, NfcEvents, NfcTech } from 'react-native-nfc-manager';
import { NfcErrorCode } from './errorCodes.table';
import { type NfcReader, NfcReaderError } from './reader';

const KNOWN: [new () => Error, NfcErrorCode][] = [
  [NfcError.UserCancel, NfcErrorCode.UserCancel],
  [NfcError.Timeout, NfcErrorCode.Timeout],
  [NfcError.SystemBusy, NfcErrorCode.SystemBusy],
  [NfcError.TagConnectionLost, NfcErrorCode.CardLost],
  [NfcError.SessionInvalidated, NfcErrorCode.CardLost],
];

/** Most errors of the library have a class but no message. */
function toReaderError(error: unknown): NfcReaderError {
  const [, code = NfcErrorCode.Other] = KNOWN.find(([Known]) => error instanceof Known) ?? [];
  const text = error instanceof Error ? error.message || error.constructor.name : String(error);
  return new NfcReaderError(code, `NFC reader: ${text}`);
}

async function told<T>(run: () => Promise<T>): Promise<T> {
  try {
    return await run();
  } catch (error) {
    throw toReaderError(error);
  }
}

/** Android takes a 32-bit integer. */
const LONGEST_TIMEOUT_MS = 2 ** 31 - 1;

const isIos = Platform.OS === 'ios';

export const createNfcReader = (): NfcReader => ({
  hasSystemSheet: isIos,
  start: () => told(() => NfcManager.start()),
  isSupported: () => told(() => NfcManager.isSupported(NfcTech.IsoDep)),
  isEnabled: () => told(() => NfcManager.isEnabled()),
  requestIsoDep: async (alertMessage, options) => {
    await told(() => NfcManager.requestTechnology(NfcTech.IsoDep, { alertMessage, ...options }));
  },
  // iOS has fixed timeouts.
  setTimeout: async milliseconds => {
    if (!isIos) await told(() => NfcManager.setTimeout(Math.min(milliseconds, LONGEST_TIMEOUT_MS)));
  },
  getTag: () => told(() => NfcManager.getTag({ readNdef: false })),
  transceive: async apdu => {
    const reply = await told(() => NfcManager.isoDepHandler.transceive([...apdu]));
    return Uint8Array.from(reply);
  },
  cancel: () => told(() => NfcManager.cancelTechnologyRequest({ throwOnError: true })),
  setAlertMessage: async text => {
    if (isIos) await told(() => NfcManager.setAlertMessageIOS(text));
  },
  invalidateWithError: async text => {
    if (isIos) await told(() => NfcManager.invalidateSessionWithErrorIOS(text));
  },
  openSettings: async () => {
    await told(async () => NfcManager.goToNfcSetting());
  },
  onSessionClosed: listener =>
    NfcManager.setEventListener(NfcEvents.SessionClosed, (error: unknown) =>
      listener(error ? toReaderError(error) : undefined),
    ),
});

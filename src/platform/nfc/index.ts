import { Platform } from 'react-native';
import NfcManager, { NfcError, NfcEvents, NfcTech } from 'react-native-nfc-manager';
import { delay } from '@/utils/delay';
import { NfcErrorCode } from './errorCodes.table';
import { type NfcReader, NfcReaderError, type ReaderOptions } from './reader';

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

/** Gives the user time to take another card away. Until then, the phone finds it again and again. */
const NEXT_CARD_MS = 500;

/** Without an active reader, Android opens other apps for a card that still lies on the phone. */
const READER_STAYS_MS = 30_000;

const isIos = Platform.OS === 'ios';

/** iOS stops looking when it finds a card that wasn't asked for. */
const ON_IOS = [NfcTech.IsoDep, NfcTech.MifareIOS, NfcTech.Iso15693IOS];

async function findOnAndroid(options: ReaderOptions) {
  // Restarts the reader, because it doesn't report a card again that is still there.
  await NfcManager.cancelTechnologyRequest();
  await NfcManager.unregisterTagEvent();
  await NfcManager.registerTagEvent(options);
  return NfcManager.requestTechnology(NfcTech.IsoDep);
}

export function createNfcReader(): NfcReader {
  let request: symbol | undefined;
  let release: ReturnType<typeof setTimeout> | undefined;

  const findCard: NfcReader['requestIsoDep'] = async (alertMessage, options, onOtherCard) => {
    const own = Symbol('request');
    request = own;
    clearTimeout(release);
    let found = await (isIos
      ? NfcManager.requestTechnology(ON_IOS, { alertMessage })
      : findOnAndroid(options));
    // On Android, the answer is null for other cards, and for a card that was taken away too soon.
    while (found !== NfcTech.IsoDep) {
      onOtherCard?.();
      await delay(NEXT_CARD_MS);
      if (request !== own) throw new NfcError.UserCancel();
      found = await (isIos ? NfcManager.restartTechnologyRequestIOS() : findOnAndroid(options));
    }
  };

  const cancel = async () => {
    request = undefined;
    await NfcManager.cancelTechnologyRequest({ throwOnError: true });
    if (isIos) return;
    clearTimeout(release);
    release = setTimeout(() => NfcManager.unregisterTagEvent().catch(() => {}), READER_STAYS_MS);
  };

  return {
    hasSystemSheet: isIos,
    start: () => told(() => NfcManager.start()),
    isSupported: () => told(() => NfcManager.isSupported(NfcTech.IsoDep)),
    isEnabled: () => told(() => NfcManager.isEnabled()),
    requestIsoDep: (...asked) => told(() => findCard(...asked)),
    // iOS has fixed timeouts.
    setTimeout: async milliseconds => {
      if (!isIos) await told(() => NfcManager.setTimeout(Math.min(milliseconds, LONGEST_TIMEOUT_MS)));
    },
    getTag: () => told(() => NfcManager.getTag({ readNdef: false })),
    transceive: async apdu => {
      const reply = await told(() => NfcManager.isoDepHandler.transceive([...apdu]));
      return Uint8Array.from(reply);
    },
    cancel: () => told(cancel),
    setAlertMessage: async text => {
      if (isIos) await told(() => NfcManager.setAlertMessageIOS(text));
    },
    invalidateWithError: async text => {
      if (isIos) await told(() => NfcManager.invalidateSessionWithErrorIOS(text));
    },
    openSettings: async () => {
      await told(async () => NfcManager.goToNfcSetting());
    },
    onSessionClosed(listener) {
      NfcManager.setEventListener(NfcEvents.SessionClosed, (error: unknown) =>
        listener(error ? toReaderError(error) : undefined),
      );
      // Only Android: it goes on waiting for a card that it can't find any more.
      NfcManager.setEventListener(NfcEvents.StateChanged, ({ state }) => {
        if (state === 'off') listener(new NfcReaderError(NfcErrorCode.PoweredOff, 'NFC was turned off'));
      });
    },
  };
}

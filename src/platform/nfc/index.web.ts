import * as simulated from 'simulators/card/reader';
import { NfcErrorCode } from './errorCodes.table';
import { type NfcReader, NfcReaderError } from './reader';

const fail = async () => {
  throw new NfcReaderError(NfcErrorCode.Other, 'This browser has no NFC');
};

/** Browsers have no reliable NFC. */
const none: NfcReader = {
  hasSystemSheet: false,
  start: async () => {},
  isSupported: async () => false,
  isEnabled: async () => false,
  requestIsoDep: fail,
  setTimeout: async () => {},
  getTag: async () => undefined,
  transceive: fail,
  cancel: async () => {},
  setAlertMessage: async () => {},
  invalidateWithError: async () => {},
  openSettings: async () => {},
  onSessionClosed: () => {},
};

/** With the simulators, cards are put on the phone in the panel beside it. */
export const createNfcReader = (): NfcReader => simulated.createReader?.() ?? none;

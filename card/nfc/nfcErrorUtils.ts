/*
 * Answers yes-or-no questions about a caught value of any type, so that callers needn't compare
 * reader codes themselves.
 */
import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { hasNfcCode } from '@/platform/nfc/reader';
import { NfcPoweredOffError } from '../errors/cardErrors';

/** The kinds of NFC errors that callers distinguish. */
export const NfcErrorUtils = {
  isUserCancel: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.UserCancel),
  // Covers both the error thrown when NFC is found disabled before a session and the code that the
  // reader reports.
  isPoweredOff: (error: unknown): boolean =>
    error instanceof NfcPoweredOffError || hasNfcCode(error, NfcErrorCode.PoweredOff),
  isTimeout: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.Timeout),
  isSystemBusy: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.SystemBusy),
};

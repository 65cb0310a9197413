import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { hasNfcCode } from '@/platform/nfc/reader';

/** The kinds of NFC errors that callers distinguish. */
export const NfcErrorUtils = {
  isUserCancel: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.UserCancel),
  isTimeout: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.Timeout),
  isSystemBusy: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.SystemBusy),
};

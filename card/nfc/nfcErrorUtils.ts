import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import { hasNfcCode } from '@/platform/nfc/reader';

/** What kind of failure the phone's NFC reader has told. */
export const NfcErrorUtils = {
  isUserCancel: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.UserCancel),
  isTimeout: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.Timeout),
  isSystemBusy: (error: unknown): boolean => hasNfcCode(error, NfcErrorCode.SystemBusy),
};

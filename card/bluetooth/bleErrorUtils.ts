/*
 * Sorts errors by cause, so that callers needn't know the Bluetooth library's codes.
 */
import { hasBluetoothCode } from '@/platform/bluetooth/central';
import { BluetoothErrorCode } from '@/platform/bluetooth/errorCodes.table';
import { BluetoothPoweredOffError, UserCancelError } from '../errors/cardErrors';

export const BleErrorUtils = {
  isUserCancel: (error: unknown): boolean => error instanceof UserCancelError,
  /** The user hasn't allowed the app to use Bluetooth. */
  isUnauthorized: (error: unknown): boolean => hasBluetoothCode(error, BluetoothErrorCode.Unauthorized),
  isLocationOff: (error: unknown): boolean => hasBluetoothCode(error, BluetoothErrorCode.LocationOff),
  // Two forms count: a failed command arrives as BluetoothPoweredOffError, but a failed connection
  // keeps the library's own error.
  isPoweredOff: (error: unknown): boolean =>
    error instanceof BluetoothPoweredOffError || hasBluetoothCode(error, BluetoothErrorCode.PoweredOff),
};

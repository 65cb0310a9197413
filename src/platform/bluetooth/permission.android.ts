/*
 * Picks the runtime permissions that this Android version needs for Bluetooth, requests them
 * together, and returns normally only if all of them are granted; otherwise it throws a
 * BluetoothError with the code Unauthorized.
 */
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { BluetoothError } from './central';
import { BluetoothErrorCode } from './errorCodes.table';

/** Android 12. Before it, scanning needed the location permission. */
const FIRST_WITH_OWN_PERMISSIONS = 31;

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/**
 * Platform.Version is the API level here: 30 asks for the location, 31 for scanning and
 * connecting.
 */
const needed = (): Permission[] =>
  Number(Platform.Version) >= FIRST_WITH_OWN_PERMISSIONS
    ? [PERMISSIONS.BLUETOOTH_SCAN, PERMISSIONS.BLUETOOTH_CONNECT]
    : [PERMISSIONS.ACCESS_FINE_LOCATION];

/** Asks the user, unless they have already answered. */
export async function requireBluetoothPermission(): Promise<void> {
  const answers = await PermissionsAndroid.requestMultiple(needed());
  // One refusal is enough to fail: scanning granted but connecting denied still throws.
  if (Object.values(answers).every(answer => answer === RESULTS.GRANTED)) return;
  throw new BluetoothError(BluetoothErrorCode.Unauthorized, 'Device is not authorized to use BluetoothLE');
}

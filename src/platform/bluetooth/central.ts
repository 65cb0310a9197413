import type { BleDevice } from 'card-sdk/transport/peripheralRequest';
import type { BluetoothErrorCode } from './errorCodes.table';

/** A Bluetooth LE peripheral in range. */
export interface NearbyDevice {
  /** The ID to connect with. Only valid on this phone. */
  id: string;
  name: string | null;
}

export interface ConnectedDevice extends BleDevice {
  /** Its advertised name. */
  name: string | null;
}

/** The phone's Bluetooth LE. Knows nothing about cards. */
export interface BluetoothCentral {
  isPoweredOff(): Promise<boolean>;
  /** Called for every advertisement, so repeatedly for the same device. An error ends the scan. */
  startScan(onDevice: (device: NearbyDevice) => void, onError: (error: Error) => void): void;
  stopScan(): void;
  isConnected(deviceId: string): Promise<boolean>;
  /** `onDisconnected` is called once, whichever side ends the connection. */
  connect(deviceId: string, onDisconnected: () => void): Promise<ConnectedDevice>;
  /** Also cancels a connection attempt. */
  disconnect(deviceId: string): Promise<void>;
}

export class BluetoothError extends Error {
  override readonly name = 'BluetoothError';

  constructor(
    readonly errorCode: BluetoothErrorCode,
    message: string,
  ) {
    super(message);
  }
}

/** Whether an error has this code, on any platform. */
export const hasBluetoothCode = (error: unknown, code: BluetoothErrorCode): boolean =>
  error instanceof Error && 'errorCode' in error && error.errorCode === code;

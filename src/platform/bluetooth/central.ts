import type { BleDevice } from 'card-sdk/transport/peripheralRequest';
import type { BluetoothErrorCode } from './errorCodes.table';

/** Something that advertises itself nearby. */
export interface NearbyDevice {
  /** What the central connects by. The phone's own name for it: another phone has another. */
  id: string;
  name: string | null;
}

export interface ConnectedDevice extends BleDevice {
  /** As it advertises itself. */
  name: string | null;
}

/** A phone's Bluetooth LE, which knows nothing of cards. */
export interface BluetoothCentral {
  isPoweredOff(): Promise<boolean>;
  /** Hears of every advertisement, of one device again and again. An error ends the scan. */
  startScan(onDevice: (device: NearbyDevice) => void, onError: (error: Error) => void): void;
  stopScan(): void;
  isConnected(deviceId: string): Promise<boolean>;
  /** `onDisconnected` is called once, whoever ends the connection. */
  connect(deviceId: string, onDisconnected: () => void): Promise<ConnectedDevice>;
  /** Also gives up a connection that is still being made. */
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

/** Whether the central failed for this reason, whichever central it is. */
export const hasBluetoothCode = (error: unknown, code: BluetoothErrorCode): boolean =>
  error instanceof Error && 'errorCode' in error && error.errorCode === code;

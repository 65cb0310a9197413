import { BleManager, ConnectionPriority, ScanMode, State } from 'react-native-ble-plx';
import { type BluetoothCentral, BluetoothError, hasBluetoothCode } from './central';
import { BluetoothErrorCode } from './errorCodes.table';
import { requireBluetoothPermission } from './permission';

const CONNECT_TIMEOUT_MS = 15_000;

/**
 * At launch, and while iOS asks the user for the permission, the state is unknown and requests fail. There is no time
 * limit, because the user may take long.
 */
function settledState(manager: BleManager): Promise<State> {
  return new Promise(resolve => {
    const subscription = manager.onStateChange(state => {
      if (state === State.Unknown || state === State.Resetting) return;
      subscription.remove();
      resolve(state);
    }, true);
  });
}

/** Created on first use, because iOS then asks for the permission. */
export function createBluetoothCentral(): BluetoothCentral {
  const manager = new BleManager();
  let scan = 0;
  return {
    isPoweredOff: async () => (await settledState(manager)) === State.PoweredOff,

    startScan(onDevice, onError) {
      const own = ++scan;
      requireBluetoothPermission()
        .then(() => settledState(manager))
        .then(async () => {
          if (own !== scan) return;
          await manager.startDeviceScan(null, { scanMode: ScanMode.LowLatency }, (error, device) => {
            if (own !== scan) return;
            if (error) onError(error);
            else if (device) onDevice({ id: device.id, name: device.localName ?? device.name });
          });
        })
        .catch(onError);
    },

    stopScan() {
      scan++;
      manager.stopDeviceScan().catch(error => console.warn('bluetooth >>> stopScan', error));
    },

    isConnected: deviceId => manager.isDeviceConnected(deviceId),

    async connect(deviceId, onDisconnected) {
      await requireBluetoothPermission();
      await settledState(manager);
      const device = await manager
        .connectToDevice(deviceId, { timeout: CONNECT_TIMEOUT_MS })
        .catch(async error => {
          // Android ends an attempt as "cancelled", also when its time is up.
          if (hasBluetoothCode(error, BluetoothErrorCode.Cancelled)) {
            throw new BluetoothError(BluetoothErrorCode.TimedOut, 'Operation timed out');
          }
          // An old connection, which would block every new one.
          if (hasBluetoothCode(error, BluetoothErrorCode.AlreadyConnected)) {
            await manager.cancelDeviceConnection(deviceId).catch(() => {});
          }
          throw error;
        });
      // Android's default is slow, because it saves power.
      device.requestConnectionPriority(ConnectionPriority.High).catch(() => {});
      const subscription = device.onDisconnected(() => {
        subscription.remove();
        onDisconnected();
      });
      return device.discoverAllServicesAndCharacteristics();
    },

    async disconnect(deviceId) {
      await manager.cancelDeviceConnection(deviceId);
    },
  };
}

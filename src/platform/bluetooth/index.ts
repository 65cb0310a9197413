import { BleManager, State } from 'react-native-ble-plx';
import type { BluetoothCentral } from './central';
import { requireBluetoothPermission } from './permission';

const CONNECT_TIMEOUT_MS = 15_000;
/** At launch, iOS reports an unknown Bluetooth state for a moment. */
const STATE_TIMEOUT_MS = 2_000;

function settledState(manager: BleManager): Promise<State> {
  return new Promise(resolve => {
    const finish = (state: State) => {
      clearTimeout(deadline);
      subscription.remove();
      resolve(state);
    };
    const deadline = setTimeout(finish, STATE_TIMEOUT_MS, State.Unknown);
    const subscription = manager.onStateChange(state => {
      if (state !== State.Unknown && state !== State.Resetting) finish(state);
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
        .then(async () => {
          if (own !== scan) return;
          await manager.startDeviceScan(null, null, (error, device) => {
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
      const device = await manager.connectToDevice(deviceId, { timeout: CONNECT_TIMEOUT_MS });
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

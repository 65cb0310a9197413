import { Platform } from 'react-native';
import { BleManager, ConnectionPriority, ScanMode, State } from 'react-native-ble-plx';
import { delay } from '@/utils/delay';
import { createInterrupt, type Interrupt } from '@/utils/interrupt';
import { type BluetoothCentral, BluetoothError, hasBluetoothCode, type NearbyDevice } from './central';
import { BluetoothErrorCode } from './errorCodes.table';
import { requireBluetoothPermission } from './permission';

const CONNECT_TIMEOUT_MS = 15_000;
/** Of that time, what goes into finding the card first. */
const FIND_MS = 6000;

/** Android refuses a sixth search within 30 seconds. */
const REFUSED_FOR_MS = 30_000;
const ASK_AGAIN_MS = 5000;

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
  /** Android connects to what it has found since Bluetooth was turned on. Of all else, it doesn't know the kind of address. */
  const found = new Set<string>();
  manager.onStateChange(state => {
    if (state !== State.PoweredOn) found.clear();
  });
  /** What no search has shown, and is being connected all the same. */
  const unseen = new Set<string>();
  /** Connections that are being made, and may be given up. */
  const attempts = new Map<string, Interrupt>();
  let scan = 0;

  const endScan = () => {
    scan++;
    manager.stopDeviceScan().catch(error => console.warn('bluetooth >>> stopScan', error));
  };

  /** Takes the place of the search that is running. Returns what ends it. */
  function search(onDevice: (device: NearbyDevice) => void, onError: (error: Error) => void): () => void {
    const own = ++scan;
    let refusedUntil: number | undefined;
    const begin = async () => {
      if (own !== scan) return;
      // The package says that it does so itself. On Android, the last search would go on, and hear this one's errors.
      await manager.stopDeviceScan();
      if (own !== scan) return;
      await manager.startDeviceScan(null, { scanMode: ScanMode.LowLatency }, (error, device) => {
        if (own !== scan) return;
        if (hasBluetoothCode(error, BluetoothErrorCode.SearchRefused)) {
          refusedUntil ??= Date.now() + REFUSED_FOR_MS;
          if (Date.now() < refusedUntil) {
            setTimeout(() => begin().catch(onError), ASK_AGAIN_MS);
            return;
          }
        }
        if (error) return onError(error);
        if (!device) return;
        found.add(device.id);
        onDevice({ id: device.id, name: device.localName ?? device.name });
      });
    };
    requireBluetoothPermission()
      .then(() => settledState(manager))
      .then(begin)
      .catch(onError);
    return () => {
      if (own === scan) endScan();
    };
  }
  let endList = () => {};

  /** Gives up after a while: a card that is paired in the phone's settings may not show itself. */
  async function find(deviceId: string, givenUp: Promise<never>): Promise<void> {
    let end = () => {};
    const seen = new Promise<void>((resolve, reject) => {
      end = search(
        device => device.id === deviceId && resolve(),
        error => (hasBluetoothCode(error, BluetoothErrorCode.PoweredOff) ? reject(error) : resolve()),
      );
    });
    await Promise.race([seen, delay(FIND_MS), givenUp]).finally(end);
    unseen.add(deviceId);
  }

  return {
    isPoweredOff: async () => (await settledState(manager)) === State.PoweredOff,

    startScan(onDevice, onError) {
      endList = search(onDevice, onError);
    },

    stopScan: () => endList(),

    isConnected: deviceId => manager.isDeviceConnected(deviceId),

    async connect(deviceId, onDisconnected) {
      const attempt = createInterrupt();
      attempts.set(deviceId, attempt);
      await requireBluetoothPermission();
      await settledState(manager);
      const isUnknown = Platform.OS === 'android' && !found.has(deviceId) && !unseen.has(deviceId);
      if (isUnknown) await find(deviceId, attempt.promise);
      // Connections often fail during a search.
      endScan();
      const device = await manager
        .connectToDevice(deviceId, { timeout: CONNECT_TIMEOUT_MS - (isUnknown ? FIND_MS : 0) })
        .catch(async error => {
          // Android ends an attempt as "cancelled", also when its time is up.
          if (hasBluetoothCode(error, BluetoothErrorCode.Cancelled)) {
            found.delete(deviceId);
            unseen.delete(deviceId);
            throw new BluetoothError(BluetoothErrorCode.TimedOut, 'Operation timed out');
          }
          // An old connection, which would block every new one.
          if (hasBluetoothCode(error, BluetoothErrorCode.AlreadyConnected)) {
            await manager.cancelDeviceConnection(deviceId).catch(() => {});
          }
          throw error;
        });
      found.add(deviceId);
      unseen.delete(deviceId);
      // Android's default is slow, because it saves power.
      device.requestConnectionPriority(ConnectionPriority.High).catch(() => {});
      const subscription = device.onDisconnected(() => {
        subscription.remove();
        onDisconnected();
      });
      return device.discoverAllServicesAndCharacteristics();
    },

    async disconnect(deviceId) {
      unseen.delete(deviceId);
      attempts.get(deviceId)?.reject(new BluetoothError(BluetoothErrorCode.Cancelled, 'Given up'));
      await manager.cancelDeviceConnection(deviceId);
    },
  };
}

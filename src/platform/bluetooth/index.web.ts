import * as simulated from 'simulators/card/central';
import { type BluetoothCentral, BluetoothError } from './central';
import { BluetoothErrorCode } from './errorCodes.table';

const fail = () =>
  new BluetoothError(BluetoothErrorCode.Unsupported, 'BluetoothLE is unsupported on this device');

/** Browsers have no reliable Bluetooth. */
const none: BluetoothCentral = {
  isPoweredOff: async () => false,
  startScan: (_, onError) => onError(fail()),
  stopScan() {},
  isConnected: async () => false,
  connect: async () => {
    throw fail();
  },
  async disconnect() {},
};

/** With the simulators, finds the simulated cards of the panel. */
export const createBluetoothCentral = (): BluetoothCentral => simulated.createCentral?.() ?? none;

import { BleTransport, CardType, type Transport } from 'card-sdk';
import { cardGatt } from 'card-sdk/transport/gatt.table';
import { createBluetoothCentral } from '@/platform/bluetooth';
import {
  type BluetoothCentral,
  type ConnectedDevice,
  hasBluetoothCode,
  type NearbyDevice,
} from '@/platform/bluetooth/central';
import { BluetoothErrorCode } from '@/platform/bluetooth/errorCodes.table';
import { createInterrupt } from '@/utils/interrupt';
import { createListeners, type Listener } from '@/utils/listeners';
import { lazy } from '@/utils/singleton';
import { BluetoothPoweredOffError, RNBleError } from '../errors/cardErrors';
import type { TransportSource } from '../services/commandManager';
import { retryWithBudget } from './retryWithBudget';

/** Called with all devices found so far; with an error, the scan has ended. */
export type ScanListener = (devices: NearbyDevice[], error?: Error) => void;

/** Keep retrying while the user finds the card and switches it on. */
const CONNECT_BUDGET_MS = 30_000;
const isOutOfReach = (error: unknown) => hasBluetoothCode(error, BluetoothErrorCode.TimedOut);

/** Phones often lose a connection immediately. A retry usually works. The time begins with the first lost link. */
const HOLD_BUDGET_MS = 5000;
const LOST_AT_ONCE = [
  BluetoothErrorCode.ConnectionFailed,
  BluetoothErrorCode.Disconnected,
  BluetoothErrorCode.AlreadyConnected,
  BluetoothErrorCode.NotConnected,
];
const isLostAtOnce = (error: unknown) => LOST_AT_ONCE.some(code => hasBluetoothCode(error, code));

/** Signing screens match this text to detect a lost link. */
const lostLink = (deviceId: string) =>
  new RNBleError(BluetoothErrorCode.Disconnected, `Device ${deviceId} was disconnected`);

/** One connection. After it is closed its requests fail, even if the same card is connected again. */
class CardLink {
  state: 'connecting' | 'open' | 'closed' = 'connecting';
  readonly transport: Transport;
  deviceName: string | null = null;
  /** A command or its reply was lost. */
  hasLostCommand = false;
  readonly #end = createInterrupt();
  #request: Transport['request'] = () => this.#end.promise;

  constructor(readonly deviceId: string) {
    // Also used for the M card, whose commands never read the card type.
    this.transport = { cardType: CardType.Uvo, request: this.#carry, closed: this.#end.promise };
  }

  open(device: ConnectedDevice): void {
    this.deviceName = device.name;
    // Keeps notifications on for the whole connection: otherwise every command would toggle them.
    device.monitorCharacteristicForService(cardGatt.service, cardGatt.reply, () => {});
    this.#request = new BleTransport(device).request;
    this.state = 'open';
  }

  close(): void {
    this.state = 'closed';
    this.#end.reject(lostLink(this.deviceId));
  }

  #carry = async (command: string, data: string): Promise<string> => {
    try {
      if (this.state !== 'open') throw lostLink(this.deviceId);
      return await Promise.race([this.#end.promise, this.#request(command, data)]);
    } catch (error) {
      this.hasLostCommand = true;
      if (hasBluetoothCode(error, BluetoothErrorCode.PoweredOff)) throw new BluetoothPoweredOffError();
      throw error;
    }
  };
}

/** Connects to Bluetooth LE cards, one at a time. */
export class BleService implements TransportSource {
  readonly #getCentral: () => BluetoothCentral;
  readonly #dropOuts = createListeners();
  readonly #removals = new Map<Listener, () => void>();
  /** The names of found devices, by device ID. */
  readonly #names = new Map<string, string>();
  /** Placeholder before the first connection: always closed. */
  #link = new CardLink('none');
  /** Pending disconnects. New connections wait for them, because they could end a new connection to the same card. */
  #hangingUp: Promise<void> = Promise.resolve();

  constructor(getCentral: () => BluetoothCentral) {
    this.#getCentral = getCentral;
    this.#link.close();
  }

  /** Not before it is needed: iOS then asks for the permission, and owners of NFC cards don’t need it. */
  get #central(): BluetoothCentral {
    return this.#getCentral();
  }

  /** Never fails. Without a connected card, its requests do. */
  getTransport = (): Transport => this.#link.transport;

  /**
   * The name that the connected card advertises. After a restart, the phone has forgotten names from earlier scans, and
   * reports none for a card that it isn't bonded with.
   */
  getDeviceName = (): string | null => this.#link.deviceName ?? this.#names.get(this.#link.deviceId) ?? null;

  /** Whether the last connection has failed. Some operations replace the error of the link by their own. */
  hasLostCommand = (): boolean => this.#link.hasLostCommand;

  /** The phone's ID for the connected card. */
  getDeviceId = (): string => this.#link.deviceId;

  isPoweredOff = (): Promise<boolean> => this.#central.isPoweredOff();

  isConnected = async (deviceId: string): Promise<boolean> =>
    this.#link.state === 'open' && this.#link.deviceId === deviceId && this.#central.isConnected(deviceId);

  /** Rejects with the Bluetooth library's own error. Disconnects the previous card. */
  async connectByDeviceId(deviceId: string): Promise<void> {
    const previous = this.#link;
    const link = new CardLink(deviceId);
    this.#link = link;
    this.#letGo(previous);
    await this.#hangingUp;
    const connect = async () => {
      if (link.state === 'closed') throw lostLink(deviceId);
      return this.#central.connect(deviceId, () => this.#dropOut(link));
    };
    const whileWanted = (matches: typeof isOutOfReach) => (error: unknown) =>
      link.state === 'connecting' && matches(error);
    const connectAndHold = () =>
      connect().catch(error => {
        if (!whileWanted(isLostAtOnce)(error)) throw error;
        return retryWithBudget(connect, whileWanted(isLostAtOnce), HOLD_BUDGET_MS);
      });
    try {
      const device = await retryWithBudget(connectAndHold, whileWanted(isOutOfReach), CONNECT_BUDGET_MS);
      if (link.state === 'closed') throw lostLink(deviceId);
      link.open(device);
    } catch (error) {
      link.close();
      // Unless a newer call is connecting to the same card.
      if (this.#link === link || this.#link.deviceId !== deviceId) this.#hangUp(deviceId);
      await this.#hangingUp;
      throw error;
    }
  }

  /** Also cancels a connection attempt. Never rejects. */
  safeDisconnect(): Promise<void> {
    this.#letGo(this.#link);
    return this.#hangingUp;
  }

  #letGo(link: CardLink): void {
    if (link.state === 'closed') return;
    link.close();
    this.#hangUp(link.deviceId);
  }

  #hangUp(deviceId: string): void {
    const hangUp = () => this.#central.disconnect(deviceId);
    this.#hangingUp = this.#hangingUp
      .then(hangUp)
      .catch(error => console.log('BleService >>> was not connected:', error));
  }

  #dropOut(link: CardLink): void {
    // `connect` itself rejects when the link is lost before it is up.
    if (link.state !== 'open') return;
    link.close();
    this.#dropOuts.tell();
  }

  /** Reports every Bluetooth LE device nearby. */
  startScanning(listener: ScanListener): void {
    const found = new Map<string, NearbyDevice>();
    this.#central.startScan(
      device => {
        if (found.get(device.id)?.name === device.name) return;
        if (device.name) this.#names.set(device.id, device.name);
        found.set(device.id, device);
        listener([...found.values()]);
      },
      error => listener([...found.values()], error),
    );
  }

  stopScanning = (): void => this.#central.stopScan();

  /** Called when the card drops the link, not when this phone disconnects. */
  addOnDisconnectedCallback(callback: Listener): void {
    this.removeOnDisconnectedCallback(callback);
    this.#removals.set(callback, this.#dropOuts.subscribe(callback));
  }

  removeOnDisconnectedCallback(callback: Listener): void {
    this.#removals.get(callback)?.();
    this.#removals.delete(callback);
  }
}

export const getBleService = lazy(() => new BleService(lazy(createBluetoothCentral)));

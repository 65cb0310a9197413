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
import { createListeners, type Listener } from '@/utils/listeners';
import { lazy } from '@/utils/singleton';
import { BluetoothPoweredOffError, RNBleError } from '../errors/cardErrors';
import type { TransportSource } from '../services/commandManager';
import { retryWithBudget } from './retryWithBudget';

/** Hears all devices found so far, or why there will be no more. */
export type ScanListener = (devices: NearbyDevice[], error?: Error) => void;

/** How long somebody may take to find the card and switch it on. */
const CONNECT_BUDGET_MS = 30_000;
const isOutOfReach = (error: unknown) => hasBluetoothCode(error, BluetoothErrorCode.TimedOut);

/** Phones lose a connection that has just begun more often than any other. A second try mostly holds. */
const HOLD_BUDGET_MS = 5000;
const isLostAtOnce = (error: unknown) =>
  hasBluetoothCode(error, BluetoothErrorCode.ConnectionFailed) ||
  hasBluetoothCode(error, BluetoothErrorCode.Disconnected);

/** Screens know by this text that the card is gone. */
const lostLink = (deviceId: string) =>
  new RNBleError(BluetoothErrorCode.Disconnected, `Device ${deviceId} was disconnected`);

/** One connection. Nothing passes through it once it is closed, whoever is connected by then. */
class CardLink {
  state: 'connecting' | 'open' | 'closed' = 'connecting';
  readonly transport: Transport;
  deviceName: string | null = null;
  #request: Transport['request'] = () => this.#closed;
  readonly #closed: Promise<never>;
  #fail: (error: Error) => void = () => {};

  constructor(readonly deviceId: string) {
    this.#closed = new Promise((_, reject) => {
      this.#fail = reject;
    });
    this.#closed.catch(() => {});
    // The M card is the other one that comes this way, and its language never asks.
    this.transport = { cardType: CardType.Uvo, request: this.#carry, closed: this.#closed };
  }

  open(device: ConnectedDevice): void {
    this.deviceName = device.name;
    // Keeps notifications on. Every command listens for its reply, and would switch them on and off again.
    device.monitorCharacteristicForService(cardGatt.service, cardGatt.reply, () => {});
    this.#request = new BleTransport(device).request;
    this.state = 'open';
  }

  close(): void {
    this.state = 'closed';
    this.#fail(lostLink(this.deviceId));
  }

  #carry = async (command: string, data: string): Promise<string> => {
    if (this.state !== 'open') throw lostLink(this.deviceId);
    try {
      return await Promise.race([this.#closed, this.#request(command, data)]);
    } catch (error) {
      if (hasBluetoothCode(error, BluetoothErrorCode.PoweredOff)) throw new BluetoothPoweredOffError();
      throw error;
    }
  };
}

/** The way to all cards that speak Bluetooth LE, to one of them at a time. */
export class BleService implements TransportSource {
  readonly #central: BluetoothCentral;
  readonly #dropOuts = createListeners();
  readonly #removals = new Map<Listener, () => void>();
  /** Of the devices that were found, by their IDs. */
  readonly #names = new Map<string, string>();
  /** Before the first card: one that nobody reaches. */
  #link = new CardLink('none');
  /** The end of the last connection. It must not hit the next one, which may be to the same card. */
  #hangingUp: Promise<void> = Promise.resolve();

  constructor(central: BluetoothCentral) {
    this.#central = central;
    this.#link.close();
  }

  /** Never fails. Without a connected card, its requests do. */
  getTransport = (): Transport => this.#link.transport;

  /**
   * As the connected card advertises itself. A phone that was off has forgotten the names of the last search, and tells
   * none for a card that it isn't bonded with.
   */
  getDeviceName = (): string | null => this.#link.deviceName ?? this.#names.get(this.#link.deviceId) ?? null;

  /** What this phone calls the connected card. */
  getDeviceId = (): string => this.#link.deviceId;

  isPoweredOff = (): Promise<boolean> => this.#central.isPoweredOff();

  isConnected = async (deviceId: string): Promise<boolean> =>
    this.#link.state === 'open' && this.#link.deviceId === deviceId && this.#central.isConnected(deviceId);

  /** Fails with the central's own error. A card that was connected before is let go. */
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
    const connectAndHold = () => retryWithBudget(connect, whileWanted(isLostAtOnce), HOLD_BUDGET_MS);
    try {
      const device = await retryWithBudget(connectAndHold, whileWanted(isOutOfReach), CONNECT_BUDGET_MS);
      if (link.state === 'closed') throw lostLink(deviceId);
      link.open(device);
    } catch (error) {
      link.close();
      // Unless somebody else wants the same card by now.
      if (this.#link === link || this.#link.deviceId !== deviceId) this.#hangUp(deviceId);
      await this.#hangingUp;
      throw error;
    }
  }

  /** Also gives up a connection that is still being made. Never fails. */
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
    // One that is lost while it is being made fails by itself.
    if (link.state !== 'open') return;
    link.close();
    this.#dropOuts.tell();
  }

  /** Finds everything that advertises itself nearby. */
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

  /** For a card that goes by itself, and not when this phone lets it go. */
  addOnDisconnectedCallback(callback: Listener): void {
    this.removeOnDisconnectedCallback(callback);
    this.#removals.set(callback, this.#dropOuts.subscribe(callback));
  }

  removeOnDisconnectedCallback(callback: Listener): void {
    this.#removals.get(callback)?.();
    this.#removals.delete(callback);
  }
}

export const getBleService = lazy(() => new BleService(createBluetoothCentral()));

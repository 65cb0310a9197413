import { type BleDevice, PeripheralRequest } from './peripheralRequest';
import { CardType, type Transport } from './transport';

/** The part of the Bluetooth library that is used for cards. */
export interface BleManager {
  connectToDevice(deviceId: string): Promise<BleDevice>;
}

export interface BleTransportOptions {
  /** Logs every exchange, with its payloads masked. */
  enablePeripheralLogs?: boolean;
}

/** The transport to a Uvo card over a connected Bluetooth LE device. */
export class BleTransport implements Transport {
  readonly peripheral: PeripheralRequest;
  readonly device: BleDevice;
  readonly cardType = CardType.Uvo;
  seVersion?: number;

  constructor(device: BleDevice, options?: BleTransportOptions) {
    this.device = device;
    this.peripheral = new PeripheralRequest(this, options?.enablePeripheralLogs);
  }

  /** For subclasses that need to do something before or after each request. They can't change its result. */
  async onBeforeRequest(_command: string, _data: string): Promise<void> {}
  async onAfterRequest(_reply: string): Promise<void> {}

  /** Also works when it is passed on as a plain function. */
  request = async (command: string, data: string): Promise<string> => {
    await this.onBeforeRequest(command, data);
    const reply = await this.peripheral.sendAPDU(command, data);
    await this.onAfterRequest(reply);
    return reply;
  };
}

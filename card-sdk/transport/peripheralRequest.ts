/*
 * Turns a command into base64 writes to a Bluetooth LE device and joins the card's notifications
 * into one hex reply. An exchange subscribes first, then writes the header and the numbered data
 * packets, and ends when both the writes and the reply are done. The subscription is removed on
 * success and on failure.
 */
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { hexToBytes } from '../utils/hex';
import { logPayload } from '../utils/log';
import { cardGatt } from './gatt.table';

/** What this layer needs of a connected Bluetooth LE device. Values are base64. */
export interface BleDevice {
  writeCharacteristicWithResponseForService(
    service: string,
    characteristic: string,
    value: string,
  ): Promise<unknown>;
  monitorCharacteristicForService(
    service: string,
    characteristic: string,
    listener: (error: Error | null, characteristic: { value: string | null } | null) => void,
  ): { remove(): void };
}

/**
 * 19 bytes give two packets, `01 02` with 18 bytes and `02 02` with 1. Empty data gives none, so
 * only the header is written. Number and count take one byte each, which limits the data to 255
 * packets, or 4590 bytes.
 */
function toPackets(data: Uint8Array): Uint8Array[] {
  const count = Math.ceil(data.length / cardGatt.packetBytes);
  return Array.from({ length: count }, (_, index) => {
    const start = index * cardGatt.packetBytes;
    return Uint8Array.of(index + 1, count, ...data.subarray(start, start + cardGatt.packetBytes));
  });
}

/** Carries one exchange at a time over a Bluetooth LE link. */
export class PeripheralRequest {
  readonly #transport: { readonly device: BleDevice };
  readonly #logs: boolean;

  constructor(transport: { readonly device: BleDevice }, enableLogs = false) {
    this.#transport = transport;
    this.#logs = enableLogs;
  }

  /** Resolves with the card's whole reply; rejects with the central's own error when the link fails. */
  async sendAPDU(command: string, data: string): Promise<string> {
    if (this.#logs) logPayload('peripheral <- ', command + data);
    // Must come before the writes, since the card's reply can arrive before the last write
    // resolves.
    const { reply, stop } = this.#listen();
    try {
      // Whichever fails first ends the exchange: a link error does not wait for a pending write,
      // nor a failed write for a reply that may never come.
      const [text] = await Promise.all([reply, this.#write(command, data)]);
      if (this.#logs) logPayload('peripheral -> ', text);
      return text;
    } finally {
      stop();
    }
  }

  async #write(command: string, data: string): Promise<void> {
    const { device } = this.#transport;
    const write = (characteristic: string, bytes: Uint8Array) =>
      device.writeCharacteristicWithResponseForService(
        cardGatt.service,
        characteristic,
        base64.encode(bytes),
      );
    await write(cardGatt.command, hexToBytes(command));
    // Each write is awaited before the next, which keeps the packets in order.
    for (const packet of toPackets(hexToBytes(data))) await write(cardGatt.data, packet);
  }

  #listen() {
    const packets: Uint8Array[] = [];
    // Stays a no-op if subscribing throws, so the caller can call it in any case. The promise's
    // executor runs at once, so the real one is in place before `#listen` returns.
    let stop = () => {};
    const reply = new Promise<string>((resolve, reject) => {
      const subscription = this.#transport.device.monitorCharacteristicForService(
        cardGatt.service,
        cardGatt.reply,
        (error, characteristic) => {
          if (error) return reject(error);
          // A notification without a value decodes to no bytes; `number` is then undefined and
          // fails the check below.
          const [number, count, ...bytes] = base64.decode(characteristic?.value ?? '');
          packets.push(Uint8Array.from(bytes));
          // Numbers must run 1, 2, 3 without gaps, so a lost, repeated or swapped packet rejects
          // the reply.
          if (number !== packets.length) return reject(new Error('The card left out a part of its reply'));
          if (number === count) resolve(bytesToHex(concatBytes(...packets)));
        },
      );
      stop = () => subscription.remove();
    });
    return { reply, stop };
  }
}

/**
 * A card as a Bluetooth LE central has it once it is connected. The names of the two operations are those of the
 * central's connected device; values are base64.
 */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { cardGatt } from 'card-sdk/transport/gatt.table';
import type { CardLink } from './card';

/**
 * One of the two arguments is null: a packet comes without an error, and an error without a
 * packet.
 */
type Listener = (error: Error | null, characteristic: { value: string | null } | null) => void;

const { packetBytes } = cardGatt;

/** Position of a frame's packet count. */
const COUNT_AT = 10;

/**
 * Puts two bytes before each piece: its number, counted from 1, and the count of packets. A reply
 * in three pieces starts with 1 3, 2 3 and 3 3. Empty data gives no packet.
 */
function toPackets(data: Uint8Array): Uint8Array[] {
  const count = Math.ceil(data.length / packetBytes);
  return Array.from({ length: count }, (_, index) =>
    Uint8Array.of(index + 1, count, ...data.subarray(index * packetBytes, (index + 1) * packetBytes)),
  );
}

function requireService(service: string): void {
  if (service !== cardGatt.service) throw new Error(`Service ${service} not found`);
}

/** A link as phones have it, wherever the card is. */
export type PeripheralLink = Pick<CardLink, 'request' | 'close'>;

export function toPeripheral(link: PeripheralLink) {
  const listeners = new Set<Listener>();
  let head: Uint8Array = new Uint8Array();
  let packets: Uint8Array[] = [];

  const tellAll: Listener = (error, characteristic) => {
    for (const listener of listeners) listener(error, characteristic);
  };

  // Sends the collected frame over the link and passes the reply on packet by packet, in order. A
  // failure reaches the listeners as an error, so this promise does not reject because of the
  // link.
  async function answer(): Promise<void> {
    try {
      const reply = await link.request(bytesToHex(head), bytesToHex(concatBytes(...packets)));
      for (const packet of toPackets(hexToBytes(reply))) tellAll(null, { value: base64.encode(packet) });
    } catch (error) {
      tellAll(error as Error, null);
    }
  }

  return {
    async writeCharacteristicWithResponseForService(service: string, characteristic: string, value: string) {
      requireService(service);
      const bytes = base64.decode(value);
      if (characteristic === cardGatt.command) {
        // A new command frame drops the data packets collected for the one before.
        head = bytes;
        packets = [];
      } else if (characteristic === cardGatt.data) {
        // Packets must arrive in order: after two of them, only number 3 is accepted. The two
        // leading bytes are then cut off.
        if (bytes[0] !== packets.length + 1) throw new Error('A packet is missing');
        packets.push(bytes.subarray(2));
      } else {
        throw new Error(`Characteristic ${characteristic} not found`);
      }
      // A frame that announces 0 packets is answered right after the command itself. The answer is
      // not awaited, so the write is finished before the reply arrives through the listeners.
      if (packets.length === head[COUNT_AT]) void answer();
    },

    monitorCharacteristicForService(service: string, characteristic: string, listener: Listener) {
      requireService(service);
      if (characteristic !== cardGatt.reply)
        throw new Error(`Characteristic ${characteristic} never notifies`);
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },

    /** The phone disconnects. */
    disconnect: () => link.close(),
  };
}

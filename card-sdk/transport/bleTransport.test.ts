/*
 * Runs `BleTransport` against a fake device that records each write and plays the card's
 * notifications. Each test says after how many writes the fake answers and what it then passes to
 * the listener, so lost links and missing packets can be staged without Bluetooth.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { expect, test } from 'vitest';
import { BleTransport } from './bleTransport';
import { cardGatt } from './gatt.table';
import type { BleDevice } from './peripheralRequest';

type Listener = Parameters<BleDevice['monitorCharacteristicForService']>[2];

/** A device that keeps what is written and answers once the last packet has come. */
function device(writes: number, answer: (listener: Listener) => void) {
  const written: [string, string][] = [];
  let listener: Listener | undefined;
  const link: BleDevice = {
    async writeCharacteristicWithResponseForService(_service, characteristic, value) {
      written.push([characteristic, bytesToHex(base64.decode(value))]);
      // Answers from inside the last write, before that write resolves. The code under test must
      // therefore be listening before it starts to write.
      if (written.length === writes && listener) answer(listener);
    },
    monitorCharacteristicForService(_service, _characteristic, monitor) {
      listener = monitor;
      return { remove: () => (listener = undefined) };
    },
  };
  return { link, written, isWatched: () => listener !== undefined };
}

const packet = (hex: string) => ({ value: base64.encode(Uint8Array.from(Buffer.from(hex, 'hex'))) });

test('a command and its reply are sent in packets', async () => {
  // Three writes: the header, then 19 bytes of data as packets of 18 and 1.
  const { link, written, isWatched } = device(3, listener => {
    listener(null, packet(`0102${'aa'.repeat(18)}`));
    listener(null, packet('0202bb9000'));
  });
  // Taken off its instance on purpose: `request` must keep its `this` when passed on as a plain
  // function.
  const { request } = new BleTransport(link);
  expect(await request('0009', 'cd'.repeat(19))).toBe(`${'aa'.repeat(18)}bb9000`);
  expect(written).toEqual([
    [cardGatt.command, '0009'],
    [cardGatt.data, `0102${'cd'.repeat(18)}`],
    [cardGatt.data, '0202cd'],
  ]);
  expect(isWatched()).toBe(false);
});

test('a lost connection fails with the error of the Bluetooth library', async () => {
  const lost = new Error('Device 12:34 was disconnected');
  const replies: string[] = [];
  class Watched extends BleTransport {
    override async onAfterRequest(reply: string) {
      replies.push(reply);
    }
  }
  const { link } = device(1, listener => listener(lost, null));
  // Empty data makes no data packets, so the header is the only write. `toBe` demands the very
  // same error object, not a wrapped one.
  await expect(new Watched(link).request('0009', '')).rejects.toBe(lost);
  expect(replies).toEqual([]);
});

test('a reply with a missing packet fails', async () => {
  // Packet 2 of 2 comes first, where number 1 is expected.
  const { link } = device(1, listener => listener(null, packet('02029000')));
  await expect(new BleTransport(link).request('0009', '')).rejects.toThrow('left out');
});

/*
 * Runs the SDK's own Bluetooth transport against a simulated card through `toPeripheral`, first
 * with answers and then with a link that breaks.
 */
import { BleTransport, common } from 'card-sdk';
import { expect, test } from 'vitest';
import { createSimulatedCard } from './card';
import { toPeripheral } from './peripheral';

test('a card answers over Bluetooth LE until the connection is lost', async () => {
  const card = createSimulatedCard('Uvo');
  let isLost = false;
  const link = card.connect(() => {
    isLost = true;
  });
  const transport = new BleTransport(toPeripheral(link));
  // 1000 bytes, more than the 512 that one Bluetooth LE value can hold, so the data must travel in
  // several packets.
  const data = 'beef'.repeat(500);
  expect(await common.echo(transport, data)).toBe(data);
  expect(await common.getNonce(transport)).toHaveLength(16);
  card.interfere = () => 'lost after';
  await expect(common.echo(transport, data)).rejects.toThrow('Device QDU0000001 was disconnected');
  expect(isLost).toBe(true);
  await expect(common.getNonce(transport)).rejects.toThrow('disconnected');
});

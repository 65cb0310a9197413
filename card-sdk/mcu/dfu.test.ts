/*
 * Checks how `updateMCU` splits a firmware image into numbered commands, and that it refuses an
 * image too large to number. The tests replace the image in the shared `firmware` object, which
 * `updateMCU` reads when called. The original is therefore kept and put back after each test.
 */
import { firmware } from 'maker-data/firmware/uvoMicrocontroller.table';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { updateMCU } from './dfu';

const { image } = firmware;

let transport = recordingTransport(CardType.Uvo);
beforeEach(() => {
  transport = recordingTransport(CardType.Uvo);
});
afterEach(() => {
  firmware.image = image;
});

test('each chunk of a large firmware image has its number and the number of chunks, a byte each', async () => {
  firmware.image = '00'.repeat(100_000);
  await updateMCU(transport, () => {});
  const chunks = transport.sent.filter(({ name }) => name === 'FW_UPDATE');
  // 100,000 bytes in chunks of 2048 make 48 full ones and a rest of 1696 bytes: 49, or 0x31. P1
  // counts from 1, and P2 holds the total.
  expect([chunks.length, chunks[0]?.P1, chunks[0]?.P2, chunks.at(-1)?.P1]).toEqual([49, '01', '31', '31']);
});

test('firmware with too many chunks is refused before the card is reset', async () => {
  // Exactly 256 chunks, one more than a byte can number.
  firmware.image = '00'.repeat(2048 * 256);
  await expect(updateMCU(transport, () => {})).rejects.toThrow('256 chunks');
  expect(transport.sent).toEqual([]);
});

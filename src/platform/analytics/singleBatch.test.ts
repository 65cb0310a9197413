/*
 * Checks `sendOneBatchAtATime` with a fake request that stays open until the test makes it fail.
 */
import { expect, test, vi } from 'vitest';
import { type Network, sendOneBatchAtATime } from './singleBatch';

test('a batch of events is sent once, however slow the reply; after a failure, the next one is sent', async () => {
  let fail = () => {};
  // `fail` rejects the latest request only.
  const sendRequest = vi.fn(() => new Promise((_, reject) => (fail = () => reject(new Error('No network')))));
  const network: Network = { sendRequest };
  sendOneBatchAtATime(network);
  const events = { endpoint: '/track' };
  const first = network.sendRequest(events);
  await expect(network.sendRequest(events)).rejects.toThrow('still being sent');
  fail();
  await expect(first).rejects.toThrow('No network');
  void network.sendRequest(events);
  // Two of three calls: the refused one never reached the network.
  expect(sendRequest).toHaveBeenCalledTimes(2);
});

/*
 * Runs the real analytics client offline and follows one event from the stored queue through the
 * last attempt to its removal.
 */
import { expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { awaitFirstFrame } from '@/utils/firstFrame';
import { createAnalyticsClient, eraseWaitingEvents } from '.';

// The library's own copy doesn't load here.
vi.mock('mixpanel-react-native/node_modules/uuid/wrapper.mjs', () => ({ v4: () => crypto.randomUUID() }));

/**
 * Joins all stored queues into one text, whatever their endpoint.
 */
async function readQueues(): Promise<string> {
  const keys = (await asyncStore.getAllKeys()).filter(key => key.endsWith('_QUEUE'));
  return (await Promise.all(keys.map(key => asyncStore.getItem(key)))).join();
}

test('events that wait for a connection are sent once more and erased, and don’t come back with the next one', async () => {
  const request = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  // `createAnalyticsClient` waits for this before it loads the library.
  awaitFirstFrame();
  const client = await createAnalyticsClient();
  client?.track('tx_sent_view', { target_address: 'a friend' });
  await expect.poll(readQueues).toContain('a friend');

  await eraseWaitingEvents();
  expect(decodeURIComponent(JSON.stringify(request.mock.calls))).toContain('a friend');
  // A new event makes the library store its queue from memory again, which would bring back the
  // erased event if only the store had been emptied.
  client?.track('welcome_view');
  await expect.poll(readQueues).toContain('welcome_view');
  expect(await readQueues()).not.toContain('a friend');
});

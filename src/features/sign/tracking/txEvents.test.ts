import { expect, test, vi } from 'vitest';
import { getEventTracker, initEventTracker } from '@/services/tracking/trackers';
import { trackTxFailedViewedEvent } from './txEvents';

test('tracking never includes the API key in a node’s URL', () => {
  initEventTracker();
  const track = vi.spyOn(getEventTracker(), 'track').mockReturnValue();
  const txRpcUrl = 'https://me:secret@node.example/v3/secret?key=secret';
  trackTxFailedViewedEvent({ error: new Error('refused'), txRpcUrl });
  expect(track.mock.lastCall?.[0].properties).toMatchObject({ tx_rpc_url: 'https://node.example' });
});

/*
 * Runs the node check against a real local HTTP server, and the tracking helper against a mock
 * tracker that records its events. The first test depends on the server's setup having filled
 * `rpcUrl`. The second registers its mock with the shared event tracker and then reads the events
 * back from the mock's calls.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { TrackedEvent } from '@/services/tracking/eventTracker';
import { getEventTracker, resetEventTracker } from '@/services/tracking/trackers';
import { CustomEvmActionType, trackAddOrEditCustomEvmEvent } from './customEvmEvents';
import { checkChainOfNode } from './nodeCheck';

/** Serves chain 5001 to whoever asks for it by the right method. */
let node: Server;
let rpcUrl: string;

beforeAll(async () => {
  node = createServer(async (request, response) => {
    const { method, id } = JSON.parse((await request.setEncoding('utf8').toArray()).join(''));
    // 0x1389 is 4096 + 768 + 128 + 9 = 5001. Other methods get null, so a check that asked for
    // something else would not find the chain ID.
    response.end(JSON.stringify({ id, result: method === 'eth_chainId' ? '0x1389' : null }));
  });
  // Port 0 lets the system pick a free port, so the address can be read only once the server
  // listens.
  await new Promise<void>(listening => node.listen(0, listening));
  rpcUrl = `http://localhost:${(node.address() as AddressInfo).port}`;
});

afterAll(() => void node.close());

test('a custom network is added only if its node has the same chain ID', async () => {
  const five = { chainId: 5001, name: 'Five', symbol: 'V', rpcUrl };
  await checkChainOfNode(five);
  await expect(checkChainOfNode({ ...five, chainId: 5002 })).rejects.toThrow('serves chain 5001');
  // Nothing is expected to listen on port 1. The request itself fails here, so no particular
  // message is required.
  await expect(checkChainOfNode({ ...five, rpcUrl: 'http://localhost:1' })).rejects.toThrow();
});

test('tracking gets a custom network without the API key in its URL', () => {
  const track = vi.fn<(event: TrackedEvent) => void>();
  resetEventTracker();
  getEventTracker().addTracker({ track, setTrackUser() {}, setProperty() {}, release() {} });
  const secret = 'abcdefghij0123456789abcdefghij01';
  const customEvm = { chainId: 5001, name: 'Five', symbol: 'V', rpcUrl: `https://node.example/v3/${secret}` };
  for (const actionType of [CustomEvmActionType.CHAINLIST_ADD, CustomEvmActionType.MANUAL_EDIT]) {
    trackAddOrEditCustomEvmEvent({ customEvm, actionType });
  }
  // The calls are in the order of the loop: first the network added from a web page, then the
  // edited one.
  const [added, edited] = track.mock.calls.map(([event]) => event);
  expect(added).toMatchObject({ name: 'custom_evm_add_chain', properties: { add_type: 'chainlist' } });
  expect(edited?.name).toBe('custom_evm_edit_chain');
  // An edit is tracked with `add_type: undefined`, so this holds only if the key is removed before
  // the event reaches a tracker.
  expect(edited?.properties).not.toHaveProperty('add_type');
  // Searching the serialized events covers each of their fields, not just `rpc_url`.
  expect(JSON.stringify([added, edited])).not.toContain(secret);
});

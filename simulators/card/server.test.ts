/*
 * Runs one simulated card behind a real HTTP server and checks status codes and reply texts
 * through fetch. The tests share card and server, so one that changes the card must undo it.
 */
import { afterAll, expect, test } from 'vitest';
import { createSimulatedCard } from './card';
import { startCardServer } from './server';

const card = createSimulatedCard('Ro');
/**
 * Port 0 lets the system pick a free one.
 */
const server = await startCardServer(card, 0);
afterAll(() => server.close());

const post = (request: object) =>
  fetch(`${server.url}/card/sendAPDUCommand`, { method: 'POST', body: JSON.stringify(request) });

// The -54 stands for the byte 0xca. A command that the card refuses still gives 200, as the status
// word tells of it.
test.each([
  ['a command whose bytes are signed', { cla: -128, ins: 1, p1: 0, p2: 0, data: 'beef' }, 200, /^beef9000$/],
  ['a command without data', { cla: -128, ins: -54, p1: 0, p2: 0, data: '' }, 200, /^[\da-f]{62}9000$/],
  ['one that the card does not know', { cla: 0, ins: 0, p1: 0, p2: 0, data: '' }, 200, /^6d00$/],
  ['a byte that is not signed', { cla: 128, ins: 1, p1: 0, p2: 0, data: '' }, 400, /signed byte/],
])('answers %s', async (_, request, status, body) => {
  const response = await post(request);
  expect(response.status).toBe(status);
  expect(await response.text()).toMatch(body);
});

test('keeps running after a lost connection', async () => {
  const echo = { cla: -128, ins: 1, p1: 0, p2: 0, data: 'beef' };
  card.interfere = () => 'lost after';
  expect((await post(echo)).status).toBe(502);
  // The next command has to get through on a new connection.
  card.interfere = undefined;
  expect(await (await post(echo)).text()).toBe('beef9000');
});

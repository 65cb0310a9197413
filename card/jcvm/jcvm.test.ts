/*
 * Runs a simulated card behind a local HTTP server and drives it through the jcvm transport, so
 * that commands travel over a real connection. The other tests check how failed requests are
 * reworded and that sessions queue up. The server starts while the module loads, and closes after
 * the last test.
 */
import { coin, info } from 'card-sdk';
import { createSimulatedCard } from 'simulators/card/card';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import { startCardServer } from 'simulators/card/server';
import { afterAll, expect, test } from 'vitest';
import { createTransport } from './httpTransport';
import { createJcvmTransportSource, runJcvmSession } from './jcvm';

const card = createSimulatedCard('Ro', { state: { main: walletRegisters } });
const server = await startCardServer(card, 0);
afterAll(() => server.close());

test('a simulated card that runs as its own process answers commands', async () => {
  const transport = createJcvmTransportSource(server.url).getTransport();
  expect(await info.getCardInfo(transport)).toMatchObject({ walletCreated: true, paired: true });
  const { appPrivateKey, appId } = knownApp;
  const key = await new coin.ECDSACoin('8000003c').getPublicKey(transport, appPrivateKey, appId, 0);
  // A compressed public key: 02 or 03 for the parity of y, then the 32 bytes of x in hex.
  expect(key).toMatch(/^0[23][\da-f]{64}$/);
});

test.each([
  ['a frame that is none', server.url, '0000', 'Unknown command payload.'],
  ['nobody there', 'http://localhost:1', '000980CA00000000000000', ''],
])('%s: the error names the URL', async (_, url, command, message) => {
  const failure = createJcvmTransportSource(url).getTransport().request(command, '');
  await expect(failure).rejects.toMatchObject({
    source: 'jcvm',
    message: expect.stringContaining(`jcvm request to ${url} failed, is jcvm running? ${message}`),
  });
  // Only the row without a message has nobody listening, so there creating the transport must fail
  // too.
  if (!message) await expect(createTransport(url)).rejects.toThrow();
});

test('sessions follow each other, also after one that failed', async () => {
  const order: number[] = [];
  const session = (number: number) => async () => {
    order.push(number);
    // Gives way between the two pushes, so that overlapping sessions would mix their numbers, as
    // in 1, 2, 1, 2.
    await Promise.resolve();
    order.push(number);
    if (number === 1) throw new Error('failed');
  };
  const first = runJcvmSession(session(1));
  await Promise.all([runJcvmSession(session(2)), expect(first).rejects.toThrow('failed')]);
  expect(order).toEqual([1, 1, 2, 2]);
});

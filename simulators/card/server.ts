/**
 * A Ro card over HTTP, for an application on an emulated phone, which has no NFC: one that was built with
 * EXPO_PUBLIC_CARD_EMULATOR=true. `adb reverse tcp:9527 tcp:9527` lets it through.
 *
 *   npm run card            newest firmware, which signs digests
 *   npm run card -- 16      firmware of that version
 *
 *   POST /card/sendAPDUCommand   {cla, ins, p1, p2, data}: four signed bytes, and the data in hex
 *   -> the card's reply in hex, status word last
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { hexToBytes } from '@noble/hashes/utils.js';
import { type CardLink, createSimulatedCard, type SimulatedCard } from './card';
import type { Command } from './commands/handler';

/** Nobody can take the card away from an emulated phone, so this long without a command counts as that. */
const LIFTED_AFTER = 10_000;

interface CommandRequest {
  cla: number;
  ins: number;
  p1: number;
  p2: number;
  data: string;
}

async function readCommand(incoming: IncomingMessage): Promise<Command> {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk as Buffer);
  const request = JSON.parse(Buffer.concat(chunks).toString('utf8')) as CommandRequest;
  const [CLA, INS, P1, P2] = [request.cla, request.ins, request.p1, request.p2].map(signed => {
    if (!Number.isInteger(signed) || signed < -128 || signed > 127) throw new Error('Not a signed byte');
    return signed & 0xff;
  }) as [number, number, number, number];
  return { CLA, INS, P1, P2, data: hexToBytes(request.data) };
}

export async function startCardServer(card: SimulatedCard, port: number) {
  let link: CardLink | undefined;
  let heardAt = 0;

  const currentLink = (): CardLink => {
    const isLifted = Date.now() - heardAt > LIFTED_AFTER;
    heardAt = Date.now();
    if (!link || isLifted) {
      link = card.connect(() => {
        link = undefined;
      });
    }
    return link;
  };

  const server = createServer(async (incoming, response) => {
    const answer = (status: number, text: string) =>
      response.writeHead(status, { 'Content-Type': 'text/plain; charset=utf-8' }).end(text);
    if (incoming.method !== 'POST' || incoming.url !== '/card/sendAPDUCommand')
      return answer(404, 'no such thing');
    try {
      const command = await readCommand(incoming);
      answer(200, await currentLink().transmit(command));
    } catch (error) {
      answer(error instanceof Error && /disconnected/.test(error.message) ? 502 : 400, String(error));
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => new Promise(resolve => server.close(resolve)),
  };
}

if (process.argv[1] === import.meta.filename) {
  const seVersion = Number(process.argv[2]) || undefined;
  const card = createSimulatedCard('Ro', seVersion ? { state: { seVersion } } : {});
  const { url } = await startCardServer(card, 9527);
  console.log(`Simulated Ro card, firmware ${card.state.seVersion}: ${url}`);
}

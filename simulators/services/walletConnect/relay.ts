/**
 * The relay between applications and wallets. It passes on encrypted messages, and stores them for recipients who are
 * offline. WalletConnect's clients talk to it by JSON-RPC over a WebSocket.
 */
import { randomUUID } from 'node:crypto';
import { ed25519 } from '@noble/curves/ed25519.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, base64urlnopad } from '@scure/base';
import type { WebSocket } from 'ws';
import { SECOND } from '@/utils/time';
import type { Route } from '../server';

/**
 * What a subscriber receives. The fields that only the relay needs are in Kept.
 */
interface Letter {
  topic: string;
  message: string;
  publishedAt: number;
  tag?: number;
  attestation?: string;
}

/**
 * A message that waits for a recipient. Its sender is remembered so that takeMail doesn't hand it
 * back.
 */
interface Kept extends Letter {
  from: WebSocket;
  /** In milliseconds since 1970. */
  until: number;
}

/** Who listens to a topic, under which number. */
const listeners = new Map<string, Map<WebSocket, string>>();
/**
 * By topic: messages that found no other listener when they were published.
 */
const kept = new Map<string, Kept[]>();

/**
 * Gets or creates an entry. The returned object is the stored one, so callers can change it in
 * place.
 */
const of = <T>(map: Map<string, T>, topic: string, make: () => T): T => {
  const known = map.get(topic) ?? make();
  map.set(topic, known);
  return known;
};

/**
 * Starts at the clock's time in microseconds and grows by one with each delivery on any socket, so
 * IDs don't repeat within a run.
 */
const newest = { id: Date.now() * 1000 };

function deliver(socket: WebSocket, subscription: string, data: Letter): void {
  newest.id += 1;
  const request = { id: newest.id, jsonrpc: '2.0', method: 'irn_subscription' };
  socket.send(JSON.stringify({ ...request, params: { id: subscription, data } }));
}

const toLetter = ({ topic, message, publishedAt, tag, attestation }: Kept): Letter => ({
  topic,
  message,
  publishedAt,
  tag,
  attestation,
});

/** Stored messages for a client, except its own. */
function takeMail(socket: WebSocket, topic: string): Letter[] {
  // Taking empties the box: expired letters are dropped, and only the asker's own stay. If A and B
  // have each left a letter, A gets B's, and A's own remains for B.
  const letters = (kept.get(topic) ?? []).filter(({ until }) => until > Date.now());
  kept.set(
    topic,
    letters.filter(({ from }) => from === socket),
  );
  return letters.filter(({ from }) => from !== socket).map(toLetter);
}

function publish(
  from: WebSocket,
  topic: string,
  message: string,
  { ttl, tag, attestation }: Partial<Params>,
): void {
  const letter = { topic, message, publishedAt: Date.now(), tag, attestation };
  // A sender that listens to the topic itself doesn't count as a recipient.
  const others = [...(listeners.get(topic) ?? [])].filter(([socket]) => socket !== from);
  for (const [socket, subscription] of others) deliver(socket, subscription, letter);
  const until = Date.now() + (ttl ?? 300) * SECOND;
  // One other listener is enough for a message not to be stored. Without any, it is kept for ttl
  // seconds, or 300 by default.
  if (!others.length) of(kept, topic, () => []).push({ ...letter, from, until });
}

/** Send stored messages after the response: the client doesn't know the topic before. */
function subscribe(socket: WebSocket, topic: string): string {
  const audience = of(listeners, topic, () => new Map<WebSocket, string>());
  // Subscribing again on the same socket keeps the number that the client already knows.
  const id = audience.get(socket) ?? randomUUID();
  audience.set(socket, id);
  setTimeout(() => {
    for (const letter of takeMail(socket, topic)) deliver(socket, id, letter);
  });
  return id;
}

/**
 * The fields of all methods together. A request carries only some of them, so the others are
 * undefined at run time, whatever the type says.
 */
interface Params {
  topic: string;
  topics: string[];
  message: string;
  messages: Params[];
  ttl: number;
  tag: number;
  attestation: string;
  pairingTopic: string;
  sessionTopic: string;
  sessionProposal: string;
  sessionProposalResponse: string;
  sessionSettlementRequest: string;
}

/**
 * By JSON-RPC method. What a function returns becomes the result in the reply.
 */
const METHODS = new Map<string, (socket: WebSocket, params: Params) => unknown>(
  Object.entries({
    irn_subscribe: (socket: WebSocket, { topic }: Params) => subscribe(socket, topic),
    irn_batchSubscribe: (socket: WebSocket, { topics }: Params) =>
      topics.map(topic => subscribe(socket, topic)),
    irn_unsubscribe(socket: WebSocket, { topic }: Params) {
      listeners.get(topic)?.delete(socket);
      return true;
    },
    irn_publish(socket: WebSocket, params: Params) {
      publish(socket, params.topic, params.message, params);
      return true;
    },
    irn_batchPublish(socket: WebSocket, { messages }: Params) {
      for (const letter of messages) publish(socket, letter.topic, letter.message, letter);
      return true;
    },
    // Fetching uses letters up, as subscribing does. There is never more to fetch, because
    // takeMail hands over all at once.
    irn_batchFetchMessages: (socket: WebSocket, { topics }: Params) => ({
      messages: topics.flatMap(topic => takeMail(socket, topic)),
      hasMore: false,
    }),
    wc_proposeSession(socket: WebSocket, params: Params) {
      subscribe(socket, params.pairingTopic);
      // The tag comes after the spread, so it replaces one from the request.
      publish(socket, params.pairingTopic, params.sessionProposal, { ...params, tag: 1100 });
      return true;
    },
    // The response goes to the pairing topic, where the proposer listens. If nobody else listens
    // to the session topic yet, publish keeps the settlement until someone does.
    wc_approveSession(socket: WebSocket, params: Params) {
      subscribe(socket, params.sessionTopic);
      publish(socket, params.pairingTopic, params.sessionProposalResponse, { ...params, tag: 1101 });
      publish(socket, params.sessionTopic, params.sessionSettlementRequest, { ...params, tag: 1102 });
      return true;
    },
  }),
);

const TOPICS = ['topic', 'pairingTopic', 'sessionTopic'] as const;

function answer(socket: WebSocket, text: string): void {
  const {
    id,
    method,
    params = {} as Params,
  } = JSON.parse(text) as { id: unknown; method?: string; params?: Params };
  // An acknowledgement of a message.
  if (!method) return;
  const reply = (body: object) => socket.send(JSON.stringify({ id, jsonrpc: '2.0', ...body }));
  const run = METHODS.get(method);
  // Fields that are absent are skipped, so a request that names no topic passes the check below.
  const named = [...TOPICS.map(name => params[name]), ...(params.topics ?? [])].filter(
    topic => topic !== undefined,
  );
  // An unknown method is reported before a malformed topic. A topic is 64 hexadecimal digits in
  // lower case, which makes 32 bytes.
  if (!run) reply({ error: { code: -32601, message: 'Method not found' } });
  else if (!named.every(topic => /^[\da-f]{64}$/.test(topic)))
    reply({ error: { code: -32602, message: 'Invalid params: topic decoding failed' } });
  else reply({ result: run(socket, params) });
}

interface Claims {
  iss: string;
  /** In seconds since 1970. */
  iat: number;
  exp: number;
}

/** Ed25519, as "did:key" writes it. */
const KEY_KIND = [0xed, 0x01];

/** In seconds: how wrong the clocks of clients may be. */
const LEEWAY = 120;

/** Who connects proves to have the key of the name that it uses (a JSON web token), and to do so now. */
function isAuthentic(token = ''): boolean {
  try {
    const [head = '', claims = '', signature = ''] = token.split('.');
    const { iss, iat, exp } = JSON.parse(new TextDecoder().decode(base64urlnopad.decode(claims))) as Claims;
    const now = Date.now() / SECOND;
    // With this leeway, a token with iat 1000 is accepted from second 880 on, and one with exp
    // 2000 until second 2120.
    if (iat > now + LEEWAY || exp < now - LEEWAY) return false;
    // The issuer's name contains the public key: "z" announces base58, and the decoded bytes are
    // two for the kind, then the key.
    const key = base58.decode(iss.replace('did:key:z', ''));
    const isKnownKind = KEY_KIND.every((byte, index) => key[index] === byte);
    // The signature covers the first two parts as they were sent, with their dot, so the decoded
    // claims wouldn't do.
    const signed = utf8ToBytes(`${head}.${claims}`);
    return isKnownKind && ed25519.verify(base64urlnopad.decode(signature), signed, key.subarray(2));
  } catch {
    // Whatever can't be parsed, decoded or verified counts as not authentic, rather than failing
    // the connection with an exception.
    return false;
  }
}

const open = new Set<WebSocket>();

/** Drops all connections, as while phones sleep. Nobody is told: each client still takes its own for open. */
export function dropConnections(): void {
  // The sockets stay open and their pings go on, but they neither receive messages nor are heard.
  // To get its messages again, a client has to connect and subscribe anew.
  for (const socket of open) {
    for (const audience of listeners.values()) audience.delete(socket);
    socket.removeAllListeners('message');
  }
}

export const relayRoute: Route = {
  method: 'GET',
  path: '/relay',
  // Answers a plain HTTP request. WebSocket connections go to connect.
  answer: () => ({ status: 426, headers: { Upgrade: 'websocket' } }),
  connect(socket, query) {
    if (!query.get('projectId') || !isAuthentic(query.get('auth') ?? ''))
      return socket.close(3000, 'Unauthorized: invalid key');
    // Clients treat a silent connection as lost.
    const beat = setInterval(() => socket.ping(), 20 * SECOND).unref();
    open.add(socket);
    socket.on('message', data => answer(socket, String(data)));
    // Without a listener, Node would throw the error and could end the process. The close event
    // that follows cleans up.
    socket.on('error', () => {});
    socket.on('close', () => {
      clearInterval(beat);
      open.delete(socket);
      for (const audience of listeners.values()) audience.delete(socket);
    });
  },
};

/**
 * The process that stands in for every service the application talks to. Each service is a list of routes; what all
 * of them need is here: a log of the requests, and switches that delay, fail or cut off whatever a test wants.
 *
 *   GET  /control/requests      what was asked since the last reset
 *   POST /control/faults        a `Fault`, for all requests that it fits from now on
 *   POST /control/reset         forgets requests and faults
 *   POST /control/fund          {chain, tokenId?, address, amount}: money from nowhere, in coin units
 *   POST /control/bank-ramp/close-euro  {customerId}: the bank behind an account in euros gives way to another
 *   POST /control/staking       {chain, address, days}: time passes for what this address has staked
 *   POST /control/clock         {days}: time passes for this caller: all services tell and judge times by it
 *   POST /control/swap          {chain, address, fall?, tax?}: what this address swaps brings less, in percent
 *   GET  /control/parcels       what came with people's feedback, unpacked
 *
 * An address that begins with "/for/<name>" reaches the same services with a log and faults of its own, so that
 * tests which run side by side don't meet.
 *
 * The host <site>.localhost is the website of that name: to the routes, its pages lie below "/pages/<site>".
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { type WebSocket, WebSocketServer } from 'ws';
import { DAY } from '@/utils/time';
import { makeClockMovable, runAhead } from './clock';

export interface ServiceRequest {
  method: string;
  /** Without the query. */
  path: string;
  query: URLSearchParams;
  headers: Record<string, string>;
  /** Parsed if it is JSON, else the text. */
  body: unknown;
  /** As it came. */
  bytes: Buffer;
  /** Refusals of the current fault that the service itself has to apply. */
  refusals: Refusal[];
}

export interface ServiceReply {
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
}

export interface Route {
  method: string;
  /** The whole path, or its beginning when it ends with "*". */
  path: string;
  answer(request: ServiceRequest): ServiceReply | Promise<ServiceReply>;
  /** Accepts a WebSocket connection. */
  connect?(socket: WebSocket, query: URLSearchParams): void;
}

/** One part of a GraphQL response that becomes an error. The rest is answered normally. */
export interface Refusal {
  /** The field, such as "getWallets". */
  field: string;
  /** For lists: affects only the entries of this coin, by the symbol in the request, or of this swap provider. */
  coin?: string;
  message: string;
  extensions?: Record<string, unknown>;
}

export interface Fault {
  /** The start of the paths that are affected. */
  path: string;
  /** Affects only requests whose body contains this text, such as the name of a GraphQL field. */
  contains?: string;
  delay?: number;
  status?: number;
  body?: unknown;
  /** Closes the connection without a response. */
  drop?: boolean;
  /** Handles the request, then closes the connection without a response. */
  dropAnswer?: boolean;
  refusals?: Refusal[];
  /** A chain's name that the coin backend's enumeration doesn't have: whatever contains it is refused as a whole. */
  unknownChain?: string;
  /** How often it strikes; always, when absent. */
  times?: number;
}

export interface LoggedRequest {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body: unknown;
}

/** Delivers a response, and may change it on the way. */
export type Messenger = (request: ServiceRequest, reply: ServiceReply) => ServiceReply;

export interface SimulatedServices {
  url: string;
  close(): Promise<void>;
}

/** Allows all origins, since this is only a simulator. */
const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
  'Access-Control-Allow-Methods': '*',
  'Access-Control-Expose-Headers': '*',
  'Access-Control-Max-Age': '600',
};

/** What asks a node to take a payment. */
const PAYS =
  /mutation sendTx|"method":"(icx_)?sendTransaction"|sendBocReturnHash|sendrawtransaction|"method":"submit"/;

/** And what lets time pass since a payment: it has to come after it. */
const PAYS_BY_PATH = /\/(ExecuteTransaction|control\/doppler)$/;

const FOR_ONE_CALLER = /^\/for\/([^/]+)(\/.*)$/;
const OF_A_SITE = /^([\w-]+)\.localhost(:|$)/;

/** The response of a GraphQL engine to a value that isn't in an enumeration. */
const refuseName = (name: string, status = 400): ServiceReply => ({
  status,
  body: {
    errors: [
      {
        message: `Variable "$arg" got an invalid value; Value "${name}" does not exist in "SupportCurrency" enum. Did you mean the enum value "ETH" or "XRP"?`,
        locations: [{ line: 1, column: 8 }],
        extensions: { code: 'BAD_USER_INPUT' },
      },
    ],
  },
});

/** The logged requests and the faults of one caller. */
class Caller {
  #requests: LoggedRequest[] = [];
  #faults: Fault[] = [];
  /** In milliseconds. */
  ahead = 0;

  control({ method, path, body }: ServiceRequest): ServiceReply | undefined {
    if (method === 'GET' && path === '/control/requests') return { body: this.#requests };
    if (method === 'POST' && path === '/control/faults') this.#faults.push(body as Fault);
    else if (method === 'POST' && path === '/control/clock') {
      makeClockMovable();
      this.ahead += (body as { days: number }).days * DAY;
    } else if (method === 'POST' && path === '/control/reset') {
      this.#requests = [];
      this.#faults = [];
    } else return undefined;
    return { status: 204 };
  }

  log({ method, path, query, headers, body }: ServiceRequest): void {
    this.#requests.push({ method, path, query: query.toString(), headers, body });
  }

  /** The first fault that is due; one that strikes a number of times is used up by it. */
  takeFault({ path, bytes }: ServiceRequest): Fault | undefined {
    const fault = this.#faults.find(({ times, contains, unknownChain, ...candidate }) => {
      // The fields whose values are in that enumeration.
      const texts = unknownChain
        ? ['cryptoCurrency', 'chain'].map(field => `"${field}":"${unknownChain}"`)
        : [contains ?? ''];
      return (
        times !== 0 && path.startsWith(candidate.path) && texts.some(text => !text || bytes.includes(text))
      );
    });
    if (fault?.times) fault.times -= 1;
    return fault;
  }
}

export async function startServices(
  routes: Route[],
  port = 0,
  carry: Messenger = (_, reply) => reply,
  /** Several nodes stand behind one address: by so many milliseconds, whoever takes a payment is behind the others. */
  behind = 0,
): Promise<SimulatedServices> {
  if (behind) makeClockMovable();
  const callers = new Map<string, Caller>();

  const callerOf = (name: string): Caller => {
    const caller = callers.get(name) ?? new Caller();
    callers.set(name, caller);
    return caller;
  };

  const answer = async (caller: Caller, request: ServiceRequest): Promise<ServiceReply | 'drop'> => {
    const own = caller.control(request);
    if (own) return own;
    const isOfTest = request.path.startsWith('/control/');
    if (!isOfTest) caller.log(request);
    const fault = isOfTest ? undefined : caller.takeFault(request);
    // A test run can end before a reply that is delayed for minutes.
    if (fault?.delay) await pause(fault.delay, undefined, { ref: false });
    if (fault?.drop) return 'drop';
    if (fault?.unknownChain) return refuseName(fault.unknownChain, fault.status);
    if (fault?.status) return { status: fault.status, body: fault.body ?? { message: 'simulated fault' } };
    const route = routes.find(candidate => matches(candidate, request));
    if (!route) return { status: 404, body: { message: `nothing at ${request.path}` } };
    const reply = await route.answer({ ...request, refusals: fault?.refusals ?? [] });
    return fault?.dropAnswer ? 'drop' : carry(request, reply);
  };

  const server = createServer(async (incoming, response) => {
    if (incoming.method === 'OPTIONS') return respond(response, { status: 204 });
    try {
      const request = await readRequest(incoming);
      const [, name = '', path = request.path] = FOR_ONE_CALLER.exec(request.path) ?? [];
      const site = OF_A_SITE.exec(request.headers.host ?? '')?.[1];
      const caller = callerOf(name);
      const isPayment = PAYS.test(request.bytes.toString()) || PAYS_BY_PATH.test(request.path);
      await runAhead(caller.ahead - (isPayment ? behind : 0), async () => {
        const reply = await answer(caller, { ...request, path: site ? `/pages/${site}${path}` : path });
        if (reply === 'drop') incoming.socket.destroy();
        else respond(response, reply);
      });
    } catch (error) {
      console.error('simulators:', incoming.method, incoming.url, error);
      respond(response, { status: 500, body: { message: String(error) } });
    }
  });
  // On a busy machine, it would close a connection just as the next request is sent.
  server.keepAliveTimeout = 0;
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (incoming, socket, head) => {
    const { pathname, searchParams } = new URL(incoming.url ?? '/', 'http://host');
    const [, name = '', path = pathname] = FOR_ONE_CALLER.exec(pathname) ?? [];
    const route = routes.find(candidate => candidate.connect && candidate.path === path);
    const connect = (open: WebSocket) =>
      runAhead(callerOf(name).ahead, () => route?.connect?.(open, searchParams));
    if (route) sockets.handleUpgrade(incoming, socket, head, connect);
    else socket.destroy();
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise(resolve => {
        for (const socket of sockets.clients) socket.terminate();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function matches({ method, path }: Route, request: ServiceRequest): boolean {
  if (method !== request.method) return false;
  return path.endsWith('*') ? request.path.startsWith(path.slice(0, -1)) : path === request.path;
}

async function readRequest(incoming: IncomingMessage): Promise<ServiceRequest> {
  const { pathname, searchParams } = new URL(incoming.url ?? '/', 'http://host');
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk as Buffer);
  const bytes = Buffer.concat(chunks);
  const text = bytes.toString('utf8');
  return {
    method: incoming.method ?? 'GET',
    path: pathname,
    query: searchParams,
    headers: Object.fromEntries(
      Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]),
    ),
    body: incoming.headers['content-type']?.includes('json') && text ? JSON.parse(text) : text,
    bytes,
    refusals: [],
  };
}

function respond(response: ServerResponse, { status = 200, headers, body }: ServiceReply): void {
  const isText = typeof body === 'string';
  response.writeHead(status, {
    ...CORS,
    'Content-Type': isText ? 'text/plain; charset=utf-8' : 'application/json',
    // Tests may have shifted the clock of the whole process.
    Date: new Date(Date.now()).toUTCString(),
    ...headers,
  });
  response.end(body === undefined ? undefined : isText ? body : JSON.stringify(body));
}

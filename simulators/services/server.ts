/**
 * The process that stands in for every service the application talks to. Each service is a list of routes; what all
 * of them need is here: a log of the requests, and switches that delay, fail or cut off whatever a test wants.
 *
 *   GET  /control/requests      what was asked since the last reset
 *   POST /control/faults        {path, delay?, status?, body?, drop?, times?}: from now on, for paths that begin so
 *   POST /control/reset         forgets requests and faults
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface ServiceRequest {
  method: string;
  /** Without the query. */
  path: string;
  query: URLSearchParams;
  headers: Record<string, string>;
  /** Decoded when it is JSON, else the text. */
  body: unknown;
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
}

export interface Fault {
  path: string;
  delay?: number;
  status?: number;
  body?: unknown;
  /** Closes the connection without an answer. */
  drop?: boolean;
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

export interface SimulatedServices {
  url: string;
  close(): Promise<void>;
}

/** A page of another origin may ask everything: it is a simulator. */
const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
  'Access-Control-Allow-Methods': '*',
  'Access-Control-Max-Age': '600',
};

export async function startServices(routes: Route[], port = 0): Promise<SimulatedServices> {
  const requests: LoggedRequest[] = [];
  let faults: Fault[] = [];

  const control: Route[] = [
    { method: 'GET', path: '/control/requests', answer: () => ({ body: requests }) },
    {
      method: 'POST',
      path: '/control/faults',
      answer({ body }) {
        faults.push(body as Fault);
        return { status: 204 };
      },
    },
    {
      method: 'POST',
      path: '/control/reset',
      answer() {
        requests.length = 0;
        faults = [];
        return { status: 204 };
      },
    },
  ];

  /** The first fault that is due for a path; one that strikes a number of times is used up by it. */
  const takeFault = (path: string): Fault | undefined => {
    const fault = faults.find(candidate => path.startsWith(candidate.path) && candidate.times !== 0);
    if (fault?.times) fault.times -= 1;
    return fault;
  };

  const answer = async (request: ServiceRequest): Promise<ServiceReply | 'drop'> => {
    const own = control.find(route => matches(route, request));
    if (own) return own.answer(request);
    const { query, ...logged } = request;
    requests.push({ ...logged, query: query.toString() });
    const fault = takeFault(request.path);
    if (fault?.delay) await new Promise(resolve => setTimeout(resolve, fault.delay));
    if (fault?.drop) return 'drop';
    if (fault?.status) return { status: fault.status, body: fault.body ?? { message: 'simulated fault' } };
    const route = routes.find(candidate => matches(candidate, request));
    return route ? route.answer(request) : { status: 404, body: { message: `nothing at ${request.path}` } };
  };

  const server = createServer(async (incoming, response) => {
    if (incoming.method === 'OPTIONS') return respond(response, { status: 204 });
    try {
      const reply = await answer(await readRequest(incoming));
      if (reply === 'drop') incoming.socket.destroy();
      else respond(response, reply);
    } catch (error) {
      console.error('simulators:', incoming.method, incoming.url, error);
      respond(response, { status: 500, body: { message: String(error) } });
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise(resolve => {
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
  const text = Buffer.concat(chunks).toString('utf8');
  return {
    method: incoming.method ?? 'GET',
    path: pathname,
    query: searchParams,
    headers: Object.fromEntries(
      Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]),
    ),
    body: incoming.headers['content-type']?.includes('json') && text ? JSON.parse(text) : text,
  };
}

function respond(response: ServerResponse, { status = 200, headers, body }: ServiceReply): void {
  const isText = typeof body === 'string';
  response.writeHead(status, {
    ...CORS,
    'Content-Type': isText ? 'text/plain; charset=utf-8' : 'application/json',
    ...headers,
  });
  response.end(body === undefined ? undefined : isText ? body : JSON.stringify(body));
}

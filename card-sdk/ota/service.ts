/**
 * The maker's firmware service. Before an update, the card and the service authenticate each other. Each response of
 * the service is a token with one command for the secure element.
 */
import { type CommandResult, executeCommand } from '../apdu/execute';
import { assemblyCommandAndData } from '../apdu/frame';
import type { CommandEntry } from '../commands.table';
import { target } from '../config';
import { SDKError } from '../error';
import type { Transport } from '../transport/transport';
import { logPayload } from '../utils/log';
import { jwt, readJwt } from './jwt';
import { getVerificationKey, serviceNow } from './serviceUrl';

export interface RequestOptions {
  method: 'POST';
  headers: Record<string, string>;
  body: string;
}

/** The used parts of a response. The body is read only once, so the result of `fetch` can be passed directly. */
export interface ServiceResponse {
  status: number;
  text(): Promise<string>;
}

export type CallAPI = (url: string, options: RequestOptions) => Promise<ServiceResponse>;

/** A day. */
const REQUEST_LIFETIME_SECONDS = 86_400;

/** A request that carries these claims. */
function requestOptions(claims: object, apiSecret: string): RequestOptions {
  return {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ keyNum: '1', payload: jwt(claims, apiSecret) }),
  };
}

export interface ApiOptionRequest {
  cardId: string;
  /** The card's response to the service's first command. */
  challengeData?: string;
  apiSecret: string;
}

export async function getAPIOption({
  cardId,
  challengeData,
  apiSecret,
}: ApiOptionRequest): Promise<RequestOptions> {
  if (!apiSecret) throw new SDKError('getAPIOption', 'API Secret is required');
  const iat = Math.floor(serviceNow() / 1000);
  const times = { iat, exp: iat + REQUEST_LIFETIME_SECONDS };
  const card = { qdid: cardId, ...times };
  return requestOptions(challengeData ? { cryptogram: challengeData, ...card } : card, apiSecret);
}

async function readBody(response: ServiceResponse): Promise<unknown> {
  const text = await response.text();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

const memberOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[name] : undefined;

export interface ServiceCommand extends CommandEntry {
  packets: string;
}

const isByte = (value: unknown): value is string => typeof value === 'string' && /^[\da-f]{2}$/i.test(value);

/** Only complete commands that fit into a frame are sent to the secure element. */
function toCommand({ CLA, INS, P1, P2, packets }: Record<string, unknown>): ServiceCommand {
  if (isByte(CLA) && isByte(INS) && isByte(P1) && isByte(P2) && typeof packets === 'string') {
    try {
      assemblyCommandAndData(CLA, INS, P1, P2, packets);
      return { CLA, INS, P1, P2, packets };
    } catch {
      // Too long, or invalid hex.
    }
  }
  throw new SDKError('formatAPIResponse', 'The firmware service sent no valid card command');
}

/** The command in a response of the service. If the service refused, its message is thrown. */
async function readServiceCommand(response: ServiceResponse): Promise<ServiceCommand> {
  const body = await readBody(response);
  const { status } = response;
  console.debug(`Server status ${status}`);
  if (status === 405) {
    const message = `Mutaul Authentication Fail: ${status}`;
    console.error(message);
    throw new SDKError('formatAPIResponse', message);
  }
  if (status !== 200) {
    const detail = JSON.stringify(memberOf(memberOf(body, 'error'), 'message') || body);
    console.error(`Server message ${detail}`);
    throw detail;
  }
  const command = toCommand(readJwt(memberOf(body, 'cryptogram'), getVerificationKey()));
  const { CLA, INS, P1, P2, packets } = command;
  logPayload('Server Auth Response : ', CLA + INS + P1 + P2 + packets);
  return command;
}

/** Runs the command in a response, and returns the card's answer, whatever its status word. */
export async function formatAPIResponse(
  transport: Transport,
  response: ServiceResponse,
): Promise<CommandResult> {
  const command = await readServiceCommand(response);
  return executeCommand(transport, command, target.SE, command.packets);
}

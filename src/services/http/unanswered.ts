/** Whether a request has had no answer at all, for whatever mustn't be repeated blindly. */
import { isAxiosError } from 'axios';
import { delay } from '@/utils/delay';
import { now, SECOND } from '@/utils/time';
import { FetcherError, packageError } from './axiosFetcher';

/** Of ethers and Node.js, and what gRPC makes of no connection, 5xx and 429. */
const CODE =
  /^(NETWORK_ERROR|SERVER_ERROR|TIMEOUT|ECONN[A-Z]+|EAI_AGAIN|EPIPE|ETIMEDOUT|UNAVAILABLE|DEADLINE_EXCEEDED|INTERNAL|UNKNOWN|RESOURCE_EXHAUSTED)$/;

/** The errors of `fetch` have no code: of Chromium, Safari, Node.js and phones. */
const FETCH_FAILED = /^(Failed to fetch|Load failed|fetch failed|Network request failed)/;

/** What gateways say in the name of the node or service that they didn't reach, and nodes that are busy or just starting. */
export const GATEWAY_WORDS =
  /time(d|s)?[ -]?out|(?<!funds)unavailable|overloaded|gateway|too many requests|rate limit|lack of computing resources|node is (behind|unhealthy)|loading block index|status code (429|5(?!00)\d\d)|internal( server)? error|network error|fetch failed|verification cancelled|unexpected (token|end)|invalid character|ECONN|EAI_AGAIN|socket hang up|aborted/i;

/** The same of questions. Of a payment, nodes may say so when they refuse it. */
const BUSY_WORDS = /limit exceeded|status code 500|header not found|missing trie node/i;

export const isOfGateway = (message: string): boolean =>
  GATEWAY_WORDS.test(message) || BUSY_WORDS.test(message);

/** JSON-RPC errors of the server itself have this code or a lower one. */
const HIGHEST_SERVER_CODE = -32000;
/** A node of Bitcoin's kin that is just starting. */
const STARTING = -28;

/** The fields of all those errors. */
interface Fields {
  message?: string;
  code?: string | number;
  /** The HTTP status, for ethers. */
  response?: { statusCode?: number };
  graphQLErrors?: readonly { message: string }[];
  cause?: unknown;
  error?: unknown;
  info?: { error?: unknown };
}

const isSilent = (status: number | undefined): boolean =>
  status === undefined || status >= 500 || status === 429;

export function isUnanswered(error: unknown): boolean {
  if (typeof error !== 'object' || error === null) return false;
  if (isAxiosError(error)) return isUnanswered(packageError(error));
  if (error instanceof FetcherError) return error.message !== 'Aborted' && isSilent(error.httpCode);
  const { message = '', code, response, graphQLErrors, cause, error: inner, info }: Fields = error;
  if (typeof code === 'string' && CODE.test(code)) return isSilent(response?.statusCode);
  if (error instanceof TypeError && FETCH_FAILED.test(message)) return true;
  // Older nodes have no code of its own for what a contract says.
  if (typeof code === 'number' && code <= HIGHEST_SERVER_CODE)
    return isOfGateway(message) && !/revert/i.test(message);
  if (code === STARTING) return true;
  if (graphQLErrors) return graphQLErrors.every(told => isOfGateway(told.message));
  return [cause, inner, info?.error].some(isUnanswered);
}

/** For answers that are there, but hold nothing: as if nobody had answered. */
export function requireAnswer<T>(answer: T | undefined, name: string): T {
  if (answer === undefined) throw new FetcherError(`No answer: ${name}`);
  return answer;
}

/** While somebody waits for his press. */
const PRESS = { pauseMs: SECOND / 2, mostRepeats: 4, longestMs: 10 * SECOND };

/**
 * For questions that a press waits for: one that nobody has answered is asked again. Not for what pages ask, nor inside of
 * another one. Never for anything that sends or orders.
 */
export async function insist<T>(
  ask: () => Promise<T>,
  { pauseMs, mostRepeats, longestMs } = PRESS,
): Promise<T> {
  const begunAt = now();
  for (let repeats = 0; ; repeats += 1) {
    try {
      return await ask();
    } catch (error) {
      const isOver = repeats === mostRepeats || now() + pauseMs - begunAt > longestMs;
      if (isOver || !isUnanswered(error)) throw error;
      await delay(pauseMs);
    }
  }
}

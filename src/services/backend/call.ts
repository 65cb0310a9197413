import type { GqlReply } from './endpoint';
import type { GqlDocument } from './gql';
import { request } from './request';

export interface BackendCall<Variables, Result> {
  /** Names the call in the log. */
  name: string;
  document: GqlDocument<Variables>;
  variables: Variables;
  /** Takes the result out of the reply; throws when it isn't there. */
  pick: (reply: GqlReply) => Result;
  timeoutMs?: number;
  /** Replaces the error that the caller gets. */
  wrap?: (error: unknown) => Error;
  /** Separates a log line's name from its content. */
  separator?: string;
  indent?: number;
}

/**
 * One request to the coin backend, with its log lines and its own error. For the older functions that are built on
 * it; new ones use `getCoinGqlClient()`.
 */
export async function ask<Variables, Result>({
  name,
  document,
  variables,
  pick,
  timeoutMs,
  wrap,
  separator = ': ',
  indent,
}: BackendCall<Variables, Result>): Promise<Result> {
  const log = (what: string, value: unknown) =>
    console.log(`Marovel API - ${name} ${what}${separator}${JSON.stringify(value, null, indent)}`);
  try {
    log('arg', variables);
    const reply = await request({ query: document, variables }, timeoutMs);
    log('result', reply.data);
    return pick(reply);
  } catch (error) {
    console.error(`Marovel API - ${name} error${separator}`, error);
    throw wrap ? wrap(error) : error;
  }
}

import type { GqlReply } from './endpoint';
import type { GqlDocument } from './gql';
import { request } from './request';

export interface BackendCall<Variables, Result> {
  /** Names the call in the log. */
  name: string;
  document: GqlDocument<Variables>;
  variables: Variables;
  /** Takes the result out of the reply, or throws. */
  pick: (reply: GqlReply) => Result;
  timeoutMs?: number;
  /** Maps the error that the caller gets. */
  wrap?: (error: unknown) => Error;
  /** Stands between the name and the content of a log line. */
  separator?: string;
  indent?: number;
  /** For calls with thousands of addresses. */
  isArgumentSilent?: boolean;
}

/**
 * One request to the coin backend, with log lines and its own errors. Used by the older functions; new code uses
 * `getCoinGqlClient()`.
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
  isArgumentSilent,
}: BackendCall<Variables, Result>): Promise<Result> {
  const log = (what: string, value: unknown) =>
    console.log(`Marovel API - ${name} ${what}${separator}${JSON.stringify(value, null, indent)}`);
  try {
    if (!isArgumentSilent) log('arg', variables);
    const reply = await request({ query: document, variables }, timeoutMs);
    log('result', reply.data);
    return pick(reply);
  } catch (error) {
    console.error(`Marovel API - ${name} error${separator}`, error);
    throw wrap ? wrap(error) : error;
  }
}

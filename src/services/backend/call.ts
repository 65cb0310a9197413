import type { GqlReply } from './endpoint';
import type { GqlDocument } from './gql';
import { request } from './request';

export interface BackendCall<Data, Variables, Result> {
  /** Names the call in the log. */
  name: string;
  document: GqlDocument<Data, Variables>;
  variables: Variables;
  /** Takes the result out of the reply; throws when it isn't there. */
  pick: (reply: GqlReply<Data>) => Result;
  timeoutMs?: number;
  /** What the caller gets in place of the failure itself. */
  wrap?: (error: unknown) => Error;
  /** Between the name of a log line and what it tells. */
  separator?: string;
  indent?: number;
}

/**
 * One question to the coin backend: log it, ask it, take the answer out, and name what went wrong. For the questions that
 * began with it; new ones go by `getCoinGqlClient()`.
 */
export async function ask<Data, Variables, Result>({
  name,
  document,
  variables,
  pick,
  timeoutMs,
  wrap,
  separator = ': ',
  indent,
}: BackendCall<Data, Variables, Result>): Promise<Result> {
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

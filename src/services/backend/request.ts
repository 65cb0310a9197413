/** One call of the coin backend, as the functions that ask it for transactions and balances make it. */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { HeaderRecord } from '@/services/http/axiosFetcher';
import { createSystemError } from '@/utils/systemError';
import { DEFAULT_TIMEOUT, type GqlError, type GqlReply, getBaseUrl, getCoinEndpoint } from './endpoint';
import type { GqlDocument } from './gql';
import { CALLER, ERROR_TITLE, SystemErrorUtils } from './systemErrors';

/** A long history takes the backend a while. */
export const GET_HISTORY_TIMEOUT = 120_000;
const STATE_CODE = '101';
const PATH = 'src/Core/marovelAPI/request';

export interface GqlBody<Data = unknown, Variables = Record<string, unknown>> {
  query: GqlDocument<Data, Variables>;
  variables: Variables;
}

/**
 * Answers what the backend answers, its errors included: what they mean is for the caller to say. Rejects only when
 * no usable reply came.
 */
export async function request<Data, Variables>(
  body: GqlBody<Data, Variables>,
  timeoutMs = DEFAULT_TIMEOUT,
): Promise<GqlReply<Data>> {
  const { query, variables } = body;
  const sent = { query, variables };
  try {
    const { data: reply, status, headers } = await getCoinEndpoint().post<Data>(sent, { timeout: timeoutMs });
    const errors = excludeSomeGqlErrors(reply.errors);
    if (errors) {
      const { error, extraData } = createSystemError({
        stateCode: STATE_CODE,
        error: ERROR_TITLE,
        path: PATH,
        caller: CALLER,
        extraData: {
          url: getBaseUrl(),
          traceId: SystemErrorUtils.parseTraceId({ ...headers } as HeaderRecord),
          request: sent,
          requestQuery: query,
          response: errors,
          statusCode: status,
          message: `Marovel GQL failed. errorMessage=${errors[0]?.message}`,
        },
      });
      SentryWrapper.reportError(error, {
        domain: SentryDomain.APICall,
        caller: 'GraphQL_Request',
        extras: extraData,
        tags: { query: SystemErrorUtils.parseQueryName(query) },
      });
    }
    return reply;
  } catch (error) {
    throw createSystemError({
      stateCode: STATE_CODE,
      error,
      path: PATH,
      caller: CALLER,
      extraData: { url: getBaseUrl(), request: sent, message: 'Marovel GQL - bad request' },
    });
  }
}

/** The backend refuses the retired BNB with every answer that names it: no news to anybody. */
export function excludeSomeGqlErrors(errors: GqlError[] | undefined): GqlError[] | undefined {
  const remaining = errors?.filter(({ message }) => message !== 'Unsupported coin/token: BNB');
  return remaining?.length ? remaining : undefined;
}

/** Rejects with "Timeout" when the promise takes longer. */
export function timeout<T>(promise: Promise<T>, milliseconds: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('Timeout')), milliseconds);
  });
  return Promise.race([promise, late]).finally(() => clearTimeout(timer));
}

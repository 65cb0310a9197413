/** The older way to query the coin backend, with its own error format. `ask` builds on it. */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { HeaderRecord } from '@/services/http/axiosFetcher';
import { createSystemError } from '@/utils/systemError';
import { getCoinEndpoint } from './coinEndpoint';
import { DEFAULT_TIMEOUT, type GqlError, type GqlReply, getBaseUrl } from './endpoint';
import type { GqlDocument } from './gql';
import { CALLER, ERROR_TITLE, SystemErrorUtils } from './systemErrors';

/** A long history takes the backend a while. */
export const GET_HISTORY_TIMEOUT = 120_000;
const STATE_CODE = '101';
const PATH = 'src/Core/marovelAPI/request';

export interface GqlBody<Variables = Record<string, unknown>> {
  query: GqlDocument<Variables>;
  variables: Variables;
}

/**
 * Resolves to the response, errors included: the caller decides what they mean. Rejects only if there is no usable
 * response.
 */
export async function request<Variables>(
  body: GqlBody<Variables>,
  timeoutMs = DEFAULT_TIMEOUT,
): Promise<GqlReply> {
  const { query, variables } = body;
  const sent = { query, variables };
  try {
    const { data: reply, status, headers } = await getCoinEndpoint().post(sent, { timeout: timeoutMs });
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

/** The backend complains about the retired BNB in every response that includes it. That isn't reported. */
export function excludeSomeGqlErrors(errors: GqlError[] | undefined): GqlError[] | undefined {
  const remaining = errors?.filter(({ message }) => message !== 'Unsupported coin/token: BNB');
  return remaining?.length ? remaining : undefined;
}

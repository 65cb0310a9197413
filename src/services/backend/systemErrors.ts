/** Maps errors of the GraphQL backends to the application's `SystemError`. */
import type { HeaderRecord } from '@/services/http/axiosFetcher';
import { createSystemError, type SystemError } from '@/utils/systemError';
import { type GqlError, getBaseUrl } from './endpoint';
import { findFirstField } from './gql';

/**
 * This title and the caller below are also used by request.ts, so changing them changes the
 * reports of both ways to query.
 */
export const ERROR_TITLE = 'Marovel GQL request failed';
export const CALLER = 'mrvGQL_request';

/**
 * Must stay in lower case, because parseTraceId compares it with header names in lower case.
 */
const TRACE_HEADER = 'x-cloud-trace-context';
const NO_TRACE = '0'.repeat(32);

/**
 * The path that fromOperation reports when its caller gives none.
 */
export const getPath = (): string => 'src/services/backend/gqlClient';

export const SystemErrorUtils = {
  /** The header is "<trace ID>/<more>". Without it, the ID is 32 zeros. */
  parseTraceId(headers: HeaderRecord | undefined): string {
    // The entry is a pair of name and value. The empty list stands in for a header that wasn't
    // found and leaves `trace` undefined.
    const [, trace] =
      Object.entries(headers ?? {}).find(([name]) => name.toLowerCase() === TRACE_HEADER) ?? [];
    // "abc/1" gives "abc". The operator is || so that an empty ID, as in "/1", also falls back to
    // the zeros.
    return trace?.split('/')[0] || NO_TRACE;
  },

  parseRequest: (document: string) => ({ query: document }),

  /** The first field that a document queries, or "unknown". */
  parseQueryName: (document: string | undefined): string =>
    (document && findFirstField(document)) ?? 'unknown',
};

/**
 * GqlClient starts with query and variables, then adds the status code, and the headers if there
 * was an answer, before it calls a mapper.
 */
export interface FailedOperation {
  query: string;
  variables?: unknown;
  context?: { headers?: HeaderRecord };
  extensions?: { code?: number };
}

/** The lists passed to these mappers are never empty. */
export const SystemErrorMapper = {
  // The message quotes only the first error; the whole list goes into the report as its response.
  mappingFromGraphQLErrors: (operation: FailedOperation, errors: GqlError[], path?: string) =>
    fromOperation(operation, errors, errors[0]?.message, path),

  mappingFromNetworkError: (operation: FailedOperation, error: Error, path?: string) =>
    fromOperation(operation, error, error.message, path),

  // A single error takes the same way as a list of one.
  mappingFromError: (query: string, inputData: unknown, error: Error | GqlError, path: string) =>
    SystemErrorMapper.mappingFromErrors(query, inputData, [error], path),

  mappingFromErrors: (query: string, inputData: unknown, errors: (Error | GqlError)[], path: string) =>
    createSystemError({
      stateCode: '101',
      error: 'Marovel GQL parse result failed',
      path,
      caller: CALLER,
      extraData: {
        ...describe(query, inputData, errors),
        message: `Marovel GQL - parse result failed. errorMessage=${errors[0]?.message}`,
      },
    }),

  /** Reports a success like an error, so that the maker finds the uploaded files. Never thrown. */
  mappingFromInfos: (query: string, inputData: unknown, infos: unknown, path: string) =>
    createSystemError({
      stateCode: '105',
      error: 'Marovel GQL self-diagnosis success',
      path,
      caller: CALLER,
      extraData: {
        ...describe(query, inputData, infos),
        message: 'Marovel GQL - self-diagnosis success.',
      },
    }),
};

/**
 * The part of the extra data that all the mappers share. Callers spread it and add their own
 * message.
 */
function describe(query: string, inputData: unknown, response: unknown) {
  const request = SystemErrorUtils.parseRequest(query);
  return { url: getBaseUrl(), request, requestQuery: request, inputData, response };
}

/**
 * The mappers pass on an undefined `path` when they got none, and that also triggers the default.
 */
function fromOperation(
  { query, variables, context, extensions }: FailedOperation,
  response: unknown,
  message: string | undefined,
  path = getPath(),
): SystemError {
  // State code 100 marks a failed request here; 101, used above, marks a result that couldn't be
  // parsed.
  return createSystemError({
    stateCode: '100',
    error: ERROR_TITLE,
    path,
    caller: CALLER,
    extraData: {
      ...describe(query, variables, response),
      traceId: SystemErrorUtils.parseTraceId(context?.headers),
      statusCode: extensions?.code,
      message: `Marovel GQL failed. errorMessage=${message}`,
    },
  });
}

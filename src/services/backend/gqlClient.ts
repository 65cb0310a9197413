/**
 * The client of the maker's GraphQL backends. Nothing is cached. Callers choose a method by what should happen on
 * errors.
 */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { toFormPart, type UploadFile } from '@/platform/fileUpload';
import { packageError } from '@/services/http/axiosFetcher';
import { lazy } from '@/utils/singleton';
import type { SystemError } from '@/utils/systemError';
import { getCoinEndpoint } from './coinEndpoint';
import { type Endpoint, type GqlError, type GqlReply, getSwapEndpoint } from './endpoint';
import type { GqlDocument } from './gql';
import { findData, GqlErrors, requireData } from './gqlErrors';
import { excludeSomeGqlErrors } from './request';
import { type FailedOperation, SystemErrorMapper, SystemErrorUtils } from './systemErrors';

/**
 * One query with its variables. The methods of GqlClient that take it send the same request and
 * differ only in how they treat errors in the answer.
 */
export interface GqlQuery<Variables> {
  query: GqlDocument<Variables>;
  variables: Variables;
  /** An aborted request rejects with a message that contains "Aborted". */
  context?: { fetchOptions?: { signal?: AbortSignal }; timeout?: number };
}

export interface GqlResult {
  /** Unknown: a schema reads it. */
  data: unknown;
  /**
   * All of `errors` joined into one GqlErrors. Undefined if the list is missing or empty.
   */
  error?: Error;
  /**
   * The list as the backend sent it, including errors that aren't reported. Only
   * queryDataAndErrors sets it.
   */
  errors?: GqlError[];
}

export interface GqlUpload<Variables> {
  query: GqlDocument<Variables>;
  /** May contain `UploadFile`s at any depth. */
  variables: Variables;
  signal?: AbortSignal;
  onProgress?: (progress: { loaded: number; total?: number }) => void;
}

export class GqlClient {
  /**
   * A getter instead of an endpoint: it is called for each request, so creating a client needs no
   * endpoint yet.
   */
  readonly #getEndpoint: () => Endpoint;

  constructor(getEndpoint: () => Endpoint) {
    this.#getEndpoint = getEndpoint;
  }

  /** A response may have both data and errors. */
  async queryDataAndErrors<Variables>(query: GqlQuery<Variables>): Promise<GqlResult> {
    const reply = await this.#query(query);
    const { errors } = reply;
    // If there are errors and every field is null, `data` is undefined: { a: null } gives
    // undefined, but { a: null, b: 1 } is kept as it is.
    return { data: findData(reply), errors, error: errors?.length ? new GqlErrors(errors) : undefined };
  }

  /** Throws if there is any error. */
  async queryDataOrThrow<Variables>(query: GqlQuery<Variables>): Promise<GqlResult> {
    // The check sees the whole error list, so even an error that excludeSomeGqlErrors keeps out of
    // the reports makes this throw.
    return { data: requireWhole(await this.#query(query)) };
  }

  /** Whatever data came, even if other parts failed. */
  async queryDataAndIgnoreErrors<Variables>(query: GqlQuery<Variables>): Promise<GqlResult> {
    // Skips findData, so an object whose fields are all null is passed on as such. Only null data
    // becomes undefined.
    const { data } = await this.#query(query);
    return { data: data ?? undefined };
  }

  /** Sends files with a mutation, as in the GraphQL multipart request specification. */
  async upload<Variables extends object>(upload: GqlUpload<Variables>): Promise<GqlResult> {
    const { query, variables, signal, onProgress } = upload;
    // Paths start at the operations object, not inside the variables: { files: [f] } gives
    // "variables.files.0".
    const files = findFiles(variables, 'variables');
    const form = new FormData();
    // The order of the parts matters: the multipart specification wants the operations first, then
    // the map, then the files.
    form.append('operations', JSON.stringify({ query, variables: withoutFiles(variables) }));
    // Each key is a file's index and must equal the name of its form part below. One file gives
    // {"0":["variables.files.0"]}.
    form.append('map', JSON.stringify(Object.fromEntries(files.map(({ path }, index) => [index, [path]]))));
    for (const [index, { file }] of files.entries()) {
      // Awaited one after the other, so that the parts are appended in the order of the map.
      form.append(String(index), await toFormPart(file), file.name);
    }
    const headers = { 'Content-Type': 'multipart/form-data' };
    // The first argument only describes the operation in error reports; the form is what is sent.
    // A timeout of 0 means none in axios and replaces the endpoint's default, so a long upload
    // isn't cut off.
    const reply = this.#send({ query, variables }, form, {
      headers,
      signal,
      onUploadProgress: onProgress,
      timeout: 0,
    });
    return { data: requireWhole(await reply) };
  }

  #query<Variables>({ query, variables, context }: GqlQuery<Variables>): Promise<GqlReply> {
    const { fetchOptions, timeout } = context ?? {};
    // The timeout is left out when undefined, because Endpoint.post spreads these options over its
    // default: an undefined value would replace the 60 seconds.
    return this.#send(
      { query, variables },
      { query, variables },
      { signal: fetchOptions?.signal, ...(timeout !== undefined && { timeout }) },
    );
  }

  /**
   * Every request passes through here. Errors inside an answer are reported, but the answer still
   * resolves, and the calling method decides whether to throw. A failed request rejects with the
   * packaged error.
   */
  async #send(
    operation: FailedOperation,
    body: object,
    options: Parameters<Endpoint['post']>[1],
  ): Promise<GqlReply> {
    try {
      const { data: reply, status, headers } = await this.#getEndpoint().post(body, options);
      // The filter affects only the report. The reply is returned with its full list.
      const errors = excludeSomeGqlErrors(reply.errors);
      if (errors) {
        // The mapper reads the trace ID from these headers and the status from `extensions`, so
        // both are added to the operation.
        const answered = { ...operation, context: { headers: { ...headers } }, extensions: { code: status } };
        report(operation, SystemErrorMapper.mappingFromGraphQLErrors(answered as FailedOperation, errors));
      }
      return reply;
    } catch (failure) {
      const error = packageError(failure);
      // Being offline and aborted requests aren't reported.
      if (error.httpCode !== undefined) {
        const failed = { ...operation, extensions: { code: error.httpCode } };
        report(operation, SystemErrorMapper.mappingFromNetworkError(failed, error));
      }
      throw error;
    }
  }
}

function report({ query }: FailedOperation, { error, extraData }: SystemError): void {
  SentryWrapper.reportError(error, {
    domain: SentryDomain.APICall,
    caller: 'GraphQL_Client',
    extras: extraData,
    tags: { query: SystemErrorUtils.parseQueryName(query) },
  });
}

/** Throws if there is any error. */
function requireWhole(reply: GqlReply): unknown {
  // Errors are checked first, so partial data is dropped here instead of being returned.
  if (reply.errors?.length) throw new GqlErrors(reply.errors);
  return requireData(reply);
}

/**
 * Recognized by its three keys alone, so an ordinary variable that has all of them is treated as a
 * file too.
 */
const isFile = (value: unknown): value is UploadFile =>
  typeof value === 'object' && value !== null && 'uri' in value && 'name' in value && 'type' in value;

/**
 * Walks objects and arrays depth first; the index of an array becomes a part of the path. The
 * check for a file comes first, so that its own members aren't searched.
 */
function findFiles(value: unknown, path: string): { path: string; file: UploadFile }[] {
  if (isFile(value)) return [{ path, file: value }];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, member]) => findFiles(member, `${path}.${key}`));
}

/** Files are sent beside the variables, which have null in their place. */
const withoutFiles = (variables: object): unknown =>
  JSON.parse(JSON.stringify(variables, (_, value) => (isFile(value) ? null : value)));

export const getCoinGqlClient = lazy(() => new GqlClient(getCoinEndpoint));
export const getSwapGqlClient = lazy(() => new GqlClient(getSwapEndpoint));

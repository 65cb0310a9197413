import { FetcherError } from '@/services/http/axiosFetcher';
import type { GqlError, GqlReply } from './endpoint';

/** All errors of one response. */
export class GqlErrors extends Error {
  override readonly name = 'GqlErrors';
  readonly graphQLErrors: GqlError[];

  constructor(errors: GqlError[], separator = '\n') {
    super(errors.map(({ message }) => message).join(separator));
    this.graphQLErrors = errors;
  }
}

/** The data of a response, even if it's incomplete. Undefined if everything that was asked for has failed: that is null. */
export const findData = ({ data, errors }: GqlReply): unknown =>
  errors?.length && Object.values(data ?? {}).every(field => field === null)
    ? undefined
    : (data ?? undefined);

/** Throws if there is none. */
export function requireData(reply: GqlReply): unknown {
  const data = findData(reply);
  if (data) return data;
  throw reply.errors?.length ? new GqlErrors(reply.errors) : new FetcherError('The answer holds no data.');
}

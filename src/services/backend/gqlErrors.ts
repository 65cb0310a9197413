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

/** The data of a response, even if it's incomplete. Throws if there is none. */
export function requireData({ data, errors }: GqlReply): unknown {
  if (data) return data;
  throw errors?.length ? new GqlErrors(errors) : new FetcherError('The answer holds no data.');
}

import type { GqlError, GqlReply } from './endpoint';

/** The errors of one answer as one error. */
export class GqlErrors extends Error {
  override readonly name = 'GqlErrors';
  readonly graphQLErrors: GqlError[];

  constructor(errors: GqlError[], separator = '\n') {
    super(errors.map(({ message }) => message).join(separator));
    this.graphQLErrors = errors;
  }
}

/** The data of a response, also when only a part came. Throws the errors of a response without any. */
export function requireData({ data, errors }: GqlReply): unknown {
  if (data) return data;
  throw new GqlErrors(errors?.length ? errors : [{ message: 'The answer holds no data.' }]);
}

/*
 * Turns the GraphQL errors of a staking response into entries per chain, so that a chain with no
 * room for nominators is told apart from a real failure.
 */
import type { GqlError } from '@/services/backend/endpoint';
import { GqlErrors } from '@/services/backend/gqlErrors';

interface ApiError {
  name: string;
  message: string;
}

/** Why the backend's offer for a chain is incomplete. */
export interface StakingInfoError {
  /** The backend's symbol of the chain. */
  coinSymbol: string;
  /** The chain accepts no more nominators. That limits the offer, and isn't a failure. */
  hasTooManyNominators: boolean;
  hasUndefinedError: boolean;
  error?: ApiError;
}

const isTooManyNominatorsError = (name: string): boolean => name === 'TooManyNominatorsError';

export const StakingInfoErrorParser = {
  isTooManyNominatorsError,
  mapHasTooManyNominators: isTooManyNominatorsError,
  mapHasUndefinedError: (name: string): boolean => !isTooManyNominatorsError(name),

  parse(error: Error | undefined): StakingInfoError[] {
    // Any other error, or none, gives an empty list, so an empty result doesn't prove that the
    // request succeeded.
    return error instanceof GqlErrors ? StakingInfoErrorParser.parseGqlErrors(error.graphQLErrors) : [];
  },

  parseGqlErrors: (errors: GqlError[]): StakingInfoError[] =>
    errors.map(StakingInfoErrorParser.parseGqlError).filter(error => error !== undefined),

  parseGqlError(gqlError: GqlError): StakingInfoError | undefined {
    // An error without extensions leaves both fields undefined, and so is logged and dropped
    // below.
    const { symbol, error } = (gqlError.extensions ?? {}) as { symbol?: string; error?: ApiError };
    if (!error) {
      console.warn(`StakingInfoErrorParser get unknown error=${gqlError.message}`);
      return undefined;
    }
    const hasTooManyNominators = isTooManyNominatorsError(error.name);
    // The error is attached only to real failures. The offer takes its message from there, so a
    // nominator limit by itself never shows one.
    return {
      coinSymbol: symbol ?? '',
      hasTooManyNominators,
      hasUndefinedError: !hasTooManyNominators,
      ...(!hasTooManyNominators && { error }),
    };
  },
};

/*
 * Sends a minimal query to the backend and ignores the answer's content: only success or failure
 * counts.
 */
import { gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { SECOND } from '@/utils/time';

/**
 * GraphQL offers `__typename` on every object type, so this depends on no field of the backend's
 * own.
 */
const ASK_NOTHING = gql`query ping { __typename }`;

/** Resolves if the maker's backend responds at all. */
export async function pingBackend(): Promise<void> {
  const context = { timeout: 10 * SECOND };
  await getCoinGqlClient().queryDataOrThrow({ query: ASK_NOTHING, variables: {}, context });
}

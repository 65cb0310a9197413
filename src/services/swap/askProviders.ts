import { type GqlQuery, getSwapGqlClient } from '@/services/backend/gqlClient';
import { requireAnswer } from '@/services/http/unanswered';

/**
 * What the swap providers say, each for itself. One that fails costs nobody the others' answers. Without any, the question
 * has failed.
 */
export async function askProviders<Variables, Entry>(
  query: GqlQuery<Variables>,
  read: (data: unknown) => Entry[],
): Promise<{ entries: Entry[] /** Somebody's is missing. */; isPartial: boolean }> {
  const { data, error } = await getSwapGqlClient().queryDataAndErrors(query);
  if (!data && error) throw error;
  const entries = read(requireAnswer(data ?? undefined, 'the providers'));
  if (error) requireAnswer(entries[0], error.message);
  return { entries, isPartial: !!error };
}

/** How much of a token a provider may take, and the approval to sign if that isn't enough. */

import * as v from 'valibot';
import { gql } from '@/services/backend/gql';
import { requireAnswer } from '@/services/http/unanswered';
import { foreignText } from '@/utils/foreignText';
import { amount, listOf, maybe, name, type Read, readAnswer } from '@/utils/schema';
import { askProviders } from './askProviders';
import type { ExchangeQuote } from './quotes';

export interface ExchangeApproveTransaction {
  /** The token's contract. */
  to: string;
  data: string;
  gasPrice?: string;
}

export interface ExchangeAllowanceInfo {
  approve: { allowance: string };
  /** Absent if the allowance is large enough. */
  approveTransaction?: ExchangeApproveTransaction;
  /** The same name as in quotes. */
  provider: string;
  /** Distinguishes providers with the same name. */
  providerKey?: string;
}

export interface ExchangeAllowances {
  infos: readonly ExchangeAllowanceInfo[];
  /** Some provider's is unknown. */
  isPartial: boolean;
}

/**
 * Matches the exact provider, not just its name. Undefined if it needs none. Throws if its allowance is unknown, which
 * isn't the same.
 */
export function findAllowance(
  { infos, isPartial }: ExchangeAllowances,
  { provider, providerInfo }: Pick<ExchangeQuote, 'provider' | 'providerInfo'>,
): ExchangeAllowanceInfo | undefined {
  const found = infos.find(info =>
    info.providerKey ? info.providerKey === providerInfo.providerKey : info.provider === provider,
  );
  return isPartial ? requireAnswer(found, `the allowance of ${provider}`) : found;
}

const gqlAllowanceInfo = v.object({
  // Only informative: the needed approval decides.
  approve: v.fallback(v.object({ allowance: amount }), { allowance: '0' }),
  approveTransaction: v.nullish(v.object({ to: v.string(), data: v.string(), gasPrice: maybe(amount) })),
  provider: maybe(v.string()),
  providerInfo: v.object({ name }),
});
type GqlAllowanceInfo = Read<typeof gqlAllowanceInfo>;

const allowanceAnswer = v.object({ getAllowanceInfoV2: listOf('allowances', gqlAllowanceInfo) });

export const ExchangeAllowanceInfoMapper = {
  fromGql: (list: readonly GqlAllowanceInfo[] = []): ExchangeAllowanceInfo[] =>
    list.map(ExchangeAllowanceInfoMapper.mapExchangeAllowanceInfo),

  mapExchangeAllowanceInfo: ({
    approve,
    approveTransaction,
    provider,
    providerInfo,
  }: GqlAllowanceInfo): ExchangeAllowanceInfo => ({
    approve: { allowance: approve.allowance },
    approveTransaction: ExchangeAllowanceInfoMapper.mapApproveTransactionFromGql(approveTransaction),
    provider: foreignText(providerInfo.name, 30),
    providerKey: provider ?? undefined,
  }),

  mapApproveTransactionFromGql: (
    transaction: GqlAllowanceInfo['approveTransaction'],
  ): ExchangeApproveTransaction | undefined =>
    transaction
      ? { to: transaction.to, data: transaction.data, gasPrice: transaction.gasPrice ?? undefined }
      : undefined,
};

const AllowanceQuery = gql<{ arg: { quoteIds: string[] } }>`query ($arg: AllowanceInfoInputV2!) {
  getAllowanceInfoV2(arg: $arg) {
    approve { allowance }
    approveTransaction { data gasPrice to }
    provider
    providerInfo { name }
  }
}`;

export async function fetchAllowances(quoteIds: string[]): Promise<ExchangeAllowances> {
  const query = { query: AllowanceQuery, variables: { arg: { quoteIds } } };
  const { entries, isPartial } = await askProviders(
    query,
    data => readAnswer(allowanceAnswer, data, 'getAllowanceInfoV2').getAllowanceInfoV2,
  );
  return { infos: ExchangeAllowanceInfoMapper.fromGql(entries), isPartial };
}

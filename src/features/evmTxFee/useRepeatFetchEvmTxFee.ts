/*
 * Polls the backend for suggested gas prices, either legacy or EIP-1559. Both kinds share
 * `useSuggestions`, which runs the request as a task and reports failures; a thin hook for each
 * kind then parses the raw answer. `useRepeatFetchEvmTxFee` sets up both, but only repeats the
 * request of the kind in use and returns its result.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { GqlDocument } from '@/services/backend/gql';
import { SystemErrorMapper } from '@/services/backend/systemErrors';
import {
  type ApiTxFee,
  type FeeVariables,
  GET_EIP_1559_FEE,
  GET_ETH_LEGACY_FEE,
  queryFee,
  readEip1559Fee,
  readLegacyFee,
} from '@/services/fees/ethereumFees';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTask } from '@/utils/hooks/useTask';

const REFRESH_MS = 10_000;

/**
 * The callback stays the same function as long as the query does.
 */
const useGqlQuery = (query: GqlDocument<FeeVariables>) =>
  useCallback((variables: FeeVariables) => queryFee(query, variables), [query]);

export const useGqlGetEthLegacyFee = () => useGqlQuery(GET_ETH_LEGACY_FEE);
export const useGqlGetEIP1559Fee = () => useGqlQuery(GET_EIP_1559_FEE);

interface Question {
  query: GqlDocument<FeeVariables>;
  ask: (variables: FeeVariables) => Promise<unknown>;
  address?: string;
  caller: string;
}

/** If a request fails, the last successful result is kept. */
function useSuggestions({ query, ask, address = '', caller }: Question) {
  // The address is optional for callers, but the request always has a list with one entry.
  const variables: FeeVariables = { material: { addresses: [address], cryptoCurrency: 'ETH' } };
  const { loading, fetch, data } = useTask(() => ask(variables), {
    // With "replace", a backend that takes longer than the interval would never deliver a result.
    whileRunning: 'ignore',
    // Reports the failure with the query and its variables, then passes it on unchanged. `caller`
    // is only a label in the report.
    toError(failure) {
      const path = `src/features/evmTxFee/${caller}`;
      const { error, extraData } = SystemErrorMapper.mappingFromError(query, variables, failure, path);
      SentryWrapper.reportError(error, { domain: SentryDomain.Transaction, caller, extras: extraData });
      return failure;
    },
  });
  return { isLoading: loading, fetch, data };
}

interface Sender {
  address?: string;
}

export function useGetEthLegacyFee({ address }: Sender) {
  const { isLoading, fetch, data } = useSuggestions({
    query: GET_ETH_LEGACY_FEE,
    ask: useGqlGetEthLegacyFee(),
    address,
    caller: 'useGetLegacyFee',
  });
  // Parsed again only when the answer changes. A new object on every render would rerun each
  // effect that depends on it, such as the logging below.
  const legacyTxFee = useMemo(() => readLegacyFee(data), [data]);
  return { isLoading, fetchEthLegacyFee: fetch, legacyTxFee };
}

export function useGetEIP1559Fee({ address }: Sender) {
  const { isLoading, fetch, data } = useSuggestions({
    query: GET_EIP_1559_FEE,
    ask: useGqlGetEIP1559Fee(),
    address,
    caller: 'useGetEIP1559Fee',
  });
  const eip1559TxFee = useMemo(() => readEip1559Fee(data), [data]);
  return { isLoading, fetchEIP1559Fee: fetch, eip1559TxFee };
}

/** Loads the backend's suggestions every ten seconds while `isOn` and the page is visible. */
export function useRepeatFetchEvmTxFee(isOn: boolean, isEIP1559 = false, address?: string): ApiTxFee {
  // Both hooks are called on every render, because React doesn't allow conditional hooks. The
  // unused one sends nothing, as its `fetch` is never called here.
  const { fetchEthLegacyFee, legacyTxFee } = useGetEthLegacyFee({ address });
  const { fetchEIP1559Fee, eip1559TxFee } = useGetEIP1559Fee({ address });
  const fetch = isEIP1559 ? fetchEIP1559Fee : fetchEthLegacyFee;

  // A string, because two equal arrays would still count as different. Another address or fee kind
  // gives another subject, for example [true,null] instead of [false,null] when there is no
  // address. Undefined stands for nothing to ask.
  const subject = isOn ? JSON.stringify([isEIP1559, address]) : undefined;
  useRepeatInSight(fetch, subject, { pauseMs: REFRESH_MS });

  useEffect(() => {
    if (!isOn) return;
    console.log(`useRepeatFetchEvmTxFee >> legacyTxFee=${JSON.stringify(legacyTxFee)}`);
    console.log(`useRepeatFetchEvmTxFee >> eip1559TxFee=${JSON.stringify(eip1559TxFee)}`);
  }, [isOn, legacyTxFee, eip1559TxFee]);

  // Each kind keeps its own last answer, so after a switch, prices of the other kind are never
  // returned.
  return isEIP1559 ? eip1559TxFee : legacyTxFee;
}

/*
 * Fetches the recommended web apps and brings them into the app's form. The thunk sends the
 * request, and the schema renames the service's fields and turns chain names into coin types
 * before the result goes to the store. An answer that isn't a list rejects the thunk, so the
 * stored list stays.
 */
import { createAsyncThunk } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { getMrvHttpHeaderObjSafely } from '@/services/http/makerHeaders';
import { dappWebsite, FETCH_DAPP_LIST } from '@/state/browser';
import { type Store, useDispatch } from '@/state/store';
import { listOf, readAnswer, renamed } from '@/utils/schema';

/** The service's names for the chains that the browser supports. */
const CHAINS = new Map<string, CoinType>([
  ['Ethereum', CoinType.ETH],
  ['Polygon', CoinType.MATIC],
  ['Avalanche C-Chain', CoinType.AVAXC],
  ['Optimism', CoinType.OETH],
  ['Arbitrum', CoinType.ARETH],
  ['Binance Smart Chain', CoinType.BSC],
  ['Binance Chain', CoinType.BNB],
  ['Solana', CoinType.SOL],
  ['Cosmos', CoinType.ATOM],
]);

/**
 * Missing or malformed chains become an empty list, so that the app itself is still listed.
 */
const chainNames = v.fallback(v.array(v.unknown()), []);

/**
 * Unknown chains are left out: ["Ethereum", "constructor", "Solana", null] becomes ETH and SOL. A
 * `Map` has no inherited keys, and null is looked up as the text "null".
 */
const dappList = listOf(
  'listed applications',
  renamed(
    ({ dapp_name, dapp_url, logo_url, blockchain }) => ({
      name: dapp_name,
      url: dapp_url,
      logoUrl: logo_url,
      network: v
        .parse(chainNames, blockchain)
        .map(name => CHAINS.get(String(name)))
        .filter(coinType => coinType !== undefined),
    }),
    dappWebsite,
  ),
);

/** Fetches the recommended web apps. The browser slice stores the result. */
export const fetchDappList = createAsyncThunk(FETCH_DAPP_LIST, async (_: undefined, { signal }) => {
  // The common headers are spread last, so one of them with the same name would replace the token.
  const headers = { 'x-token': Config.getMrvApiToken(), ...(await getMrvHttpHeaderObjSafely()) };
  const fetcher = new AxiosFetcher(Config.getMrvApiUrl(), { headers });
  // Passing the thunk's signal on lets an abort of the thunk cancel the request too.
  return readAnswer(dappList, await fetcher.get('/static/dapp-list', {}, { signal }), 'dapp-list');
});

/**
 * A dispatched thunk's promise resolves even after a failure. `unwrap` makes it reject, so callers
 * must handle errors.
 */
export function useDispatchFetchDappList() {
  const dispatch = useDispatch<Store['dispatch']>();
  return useCallback(() => dispatch(fetchDappList()).unwrap(), [dispatch]);
}

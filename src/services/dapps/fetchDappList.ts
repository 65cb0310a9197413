import { createAsyncThunk } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { getMrvHttpHeaderObjSafely } from '@/services/http/makerHeaders';
import { type DappWebsite, FETCH_DAPP_LIST } from '@/state/browser';
import { type Store, useDispatch } from '@/state/store';

interface ListedDapp {
  dapp_name: string;
  dapp_url: string;
  logo_url: string;
  blockchain: string[];
}

/** What the service calls the chains that the browser serves. */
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

const mapDapp = ({ dapp_name, dapp_url, logo_url, blockchain }: ListedDapp): DappWebsite => ({
  name: dapp_name,
  url: dapp_url,
  logoUrl: logo_url,
  network: blockchain.map(name => CHAINS.get(name)).filter(coinType => coinType !== undefined),
});

/** Asks for the recommended web applications. The browser's state keeps the list of a successful request. */
export const fetchDappList = createAsyncThunk(FETCH_DAPP_LIST, async (_: undefined, { signal }) => {
  const response = await fetch(`${Config.getMrvApiUrl()}/static/dapp-list`, {
    headers: { 'x-token': Config.getMrvApiToken(), ...(await getMrvHttpHeaderObjSafely()) },
    signal,
  });
  return ((await response.json()) as ListedDapp[]).map(mapDapp);
});

/** The promise settles whether the request succeeds or fails. */
export function useDispatchFetchDappList() {
  const dispatch = useDispatch<Store['dispatch']>();
  return useCallback(() => dispatch(fetchDappList()), [dispatch]);
}

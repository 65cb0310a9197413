import { asyncStore } from '@/platform/asyncStore';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getFiatExchangeRates } from '@/services/backend/walletQueries';
import { FetcherError } from '@/services/http/axiosFetcher';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { readStoredJson } from '@/utils/storedJson';

/** All fiat rates are for one US dollar. */
export const DEFAULT_BASE = 'USD';

export type FiatRateMap = Record<string, string>;

/** The current rates, or the stored ones if the request fails. */
export async function getCurExRate(): Promise<{ [DEFAULT_BASE]: FiatRateMap }> {
  try {
    const rates = await getFiatExchangeRates(DEFAULT_BASE);
    // A failing backend may respond with an empty list, which must not replace the stored rates.
    if (!Object.keys(rates).length) throw new FetcherError('getCurExRate >>> the answer holds no rates');
    getStore().dispatch(settingActions.fiatRateMapChange(rates));
    await asyncStore.setItem(DEFAULT_BASE, JSON.stringify(rates));
    console.log('getCurExRate >>> fiat rate saved');
    return { USD: rates };
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getCurExRate' });
    const stored = readStoredJson<FiatRateMap | undefined>(await asyncStore.getItem(DEFAULT_BASE), undefined);
    if (stored) return { USD: stored };
    throw new Error(`getCurExRate >>> reading the stored rates failed: there are none. error=${error}`, {
      cause: error,
    });
  }
}

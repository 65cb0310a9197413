import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { useTask } from '@/utils/hooks/useTask';
import type { SimulateTxResult } from './assetChange';
import type { RawData } from './rawData';
import type { Wallet } from './wallet';

type Simulation = Partial<SimulateTxResult>;

const CALLER = 'useTxSimulateAssetChangesUseCase';
const NO_CHANGES: Simulation = { assetChanges: [] };

/** Simulates a transaction before it is signed. Results of older requests are dropped. */
export function useSimulateTxUseCase({ coinType, wallet }: { coinType: CoinType; wallet?: Wallet }) {
  const task = useTask(
    async (asked: Wallet | undefined, rawData: RawData): Promise<Simulation | undefined> => {
      try {
        const data = await asked?.simulateTx(rawData);
        console.log(`${CALLER} data=${JSON.stringify(data, null, 2)}`);
        return data;
      } catch (error) {
        reportErrorToSentry(error, SentryDomain.Transaction, CALLER, { coinType, rawData });
        throw error;
      }
    },
    { initialData: NO_CHANGES },
  );
  const { data, loading, error, fetch: ask } = task;
  const fetch = useCallback((rawData: RawData) => ask(wallet, rawData), [ask, wallet]);
  // After an error, the result of an older request isn't shown.
  return { data: error ? undefined : data, loading, error, fetch };
}

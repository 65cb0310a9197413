import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { useTask } from '@/utils/hooks/useTask';
import type { SimulateTxResult } from './assetChange';
import type { RawData } from './rawData';
import type { Wallet } from './wallet';

interface Simulation {
  /** The request that was simulated. A newer one may be on its way, or have failed. */
  rawData?: RawData;
  result?: Partial<SimulateTxResult>;
}

const CALLER = 'useTxSimulateAssetChangesUseCase';
const NO_CHANGES: Simulation = { result: { assetChanges: [] } };

/** Simulates a transaction before it is signed. Results of older requests are dropped. */
export function useSimulateTxUseCase({ coinType, wallet }: { coinType: CoinType; wallet?: Wallet }) {
  const task = useTask(
    async (asked: Wallet | undefined, rawData: RawData): Promise<Simulation> => {
      try {
        const result = await asked?.simulateTx(rawData);
        console.log(`${CALLER} data=${JSON.stringify(result, null, 2)}`);
        return { rawData, result };
      } catch (error) {
        reportErrorToSentry(error, SentryDomain.Transaction, CALLER, { coinType, rawData });
        throw error;
      }
    },
    { initialData: NO_CHANGES },
  );
  const { data, loading, error, fetch: ask } = task;
  const fetch = useCallback((rawData: RawData) => ask(wallet, rawData), [ask, wallet]);
  return { data: data.result, simulated: data.rawData, loading, error, fetch };
}

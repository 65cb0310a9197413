import { useCallback, useRef, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import type { SimulateTxResult } from './assetChange';
import type { RawData } from './rawData';
import type { Wallet } from './wallet';

type Simulation = Partial<SimulateTxResult>;

interface State {
  data?: Simulation;
  loading: boolean;
  error?: unknown;
}

const CALLER = 'useTxSimulateAssetChangesUseCase';

/** Simulates a transaction before it is signed. Results of older requests are dropped. */
export function useSimulateTxUseCase({ coinType, wallet }: { coinType: CoinType; wallet?: Wallet }) {
  const [state, setState] = useState<State>({ data: { assetChanges: [] }, loading: false });
  const run = useRef(0);

  const fetch = useCallback(
    async (rawData: RawData): Promise<void> => {
      run.current += 1;
      const thisRun = run.current;
      const land = (change: Partial<State>) => {
        if (run.current === thisRun) setState(last => ({ ...last, ...change, loading: false }));
      };
      setState(last => ({ ...last, loading: true }));
      try {
        const data = await wallet?.simulateTx(rawData);
        console.log(`${CALLER} data=${JSON.stringify(data, null, 2)}`);
        land({ data, error: undefined });
      } catch (error) {
        reportErrorToSentry(error, SentryDomain.Transaction, CALLER, { coinType, rawData });
        // Don't keep showing the result of an older request.
        land({ data: undefined, error });
      }
    },
    [coinType, wallet],
  );

  return { ...state, fetch };
}

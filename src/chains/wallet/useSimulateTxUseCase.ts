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

/** What a transaction would do, asked before it is signed. The answer to an older question never lands. */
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
        // What an older request does is no answer for this one.
        land({ data: undefined, error });
      }
    },
    [coinType, wallet],
  );

  return { ...state, fetch };
}

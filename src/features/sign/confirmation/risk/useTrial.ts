import { useEffect, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { useSimulateTxUseCase } from '@/chains/wallet/useSimulateTxUseCase';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { SECOND } from '@/utils/time';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

/** How long the confirmation waits for the simulation. A later result is still shown. */
const PATIENCE_MS = 4 * SECOND;

/** The result of the simulation. */
export function useTrial({ coinType, wallet, rawData }: Request) {
  const isOn = useFeatureOn(FeatureKey.FeaturesOnTxModalTxSimulation);
  const { data, loading, fetch } = useSimulateTxUseCase({ coinType, wallet });
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    setIsLate(false);
    void fetch(rawData);
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isOn, fetch, rawData]);
  return { trial: data, isAwaited: loading && !isLate };
}

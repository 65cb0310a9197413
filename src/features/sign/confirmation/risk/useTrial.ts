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

/** Advice is worth a moment. Whoever gives none in time holds nobody up, and may still be heard later. */
const PATIENCE_MS = 4 * SECOND;

/** What somebody found who has tried the transaction. */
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

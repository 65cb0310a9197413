/*
 * Simulates a request whenever it changes, if the protection is switched on, and repeats the
 * simulation while it stays unanswered. The last answer is handed on with its amounts only if it
 * belongs to the current request object.
 */
import { useEffect, useMemo } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { useSimulateTxUseCase } from '@/chains/wallet/useSimulateTxUseCase';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { isUnanswered } from '@/services/http/unanswered';
import { FeatureKey, useProtectionOn } from '@/state/remoteConfig';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { usePatience } from './usePatience';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

/** The result of the simulation. */
export function useTrial({ coinType, wallet, rawData }: Request) {
  const isOn = useProtectionOn(FeatureKey.FeaturesOnTxModalTxSimulation);
  const { data, simulated, loading, error, fetch } = useSimulateTxUseCase({ coinType, wallet });
  const isUnknown = isUnanswered(error ?? data?.failure);
  // `rawData` is compared by identity, here and below: a new object with the same content starts
  // another simulation and hides the amounts until it is answered.
  useEffect(() => {
    if (isOn) void fetch(rawData);
  }, [isOn, fetch, rawData]);
  // While a simulation is running, a retry is skipped.
  useRetryInSight(isUnknown, async () => !loading && fetch(rawData));
  // Warnings about an older request still hold, for example of a thief. Its amounts don't.
  const trial = useMemo(
    () => (simulated === rawData ? data : { ...data, assetChanges: undefined, assetChangesMap: undefined }),
    [simulated, rawData, data],
  );
  return { trial, isAwaited: usePatience(loading || isUnknown) };
}

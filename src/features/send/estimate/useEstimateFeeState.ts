import { useCallback, useEffect, useState } from 'react';
import { createRawDataForSending, type SendingInput } from '@/chains/createRawDataForSending';
import type { TxFee } from '@/chains/wallet/rawData';

/** A fee belongs to the whole request that it was estimated for, as the chain gets it. */
export const getFeeMapKey = (request: Omit<SendingInput, 'fee'>): string =>
  JSON.stringify(createRawDataForSending(request));

/** All fee estimates of this form, by their requests. */
export function useEstimateFeeState(feeKey: string) {
  const [fees, setFees] = useState<Readonly<Record<string, TxFee>>>({});
  const setEstimatedFee = useCallback(
    (key: string, fee: TxFee) => setFees(known => ({ ...known, [key]: fee })),
    [],
  );
  const estimatedFee = fees[feeKey];
  useEffect(() => {
    console.log(`UseEstimateFeeStateOutput estimatedFee=${JSON.stringify(estimatedFee, null, 2)}`);
  }, [estimatedFee]);
  return { estimatedFee, setEstimatedFee };
}

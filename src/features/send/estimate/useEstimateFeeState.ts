import { useCallback, useEffect, useState } from 'react';
import type { TxFee } from '@/chains/wallet/rawData';

/** Equal amounts that are written apart have keys of their own. */
export const getFeeMapKey = (
  fromAddress: string,
  amountText: string,
  toAddress = '',
  excludeInscription?: boolean,
): string => `${fromAddress}${amountText}${toAddress}${excludeInscription}`;

/** Every fee that the form has learned, by what it was asked for. */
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

import { useCallback, useEffect, useState } from 'react';
import type { TxFee } from '@/chains/wallet/rawData';

/** Amounts are compared as strings: 1.5 and 1.50 have different keys. */
export const getFeeMapKey = (
  fromAddress: string,
  amountText: string,
  toAddress = '',
  excludeInscription?: boolean,
): string => `${fromAddress}${amountText}${toAddress}${excludeInscription}`;

/** All fee estimates of this form, by their inputs. */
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

import { useEffect, useRef } from 'react';
import type { EvmFee } from '@/chains/ethereum/evmRawData';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useFeeInfoUseCase } from './useFeeInfoUseCase';

/**
 * The fee of a request that may still change. A different allowance needs different gas, so the fee is
 * estimated again, with the gas price that the user has chosen, or else the request's own.
 */
export function useConfirmationFee(wallet: Wallet, rawData: RawData, needsFee: boolean) {
  const feeUseCase = useFeeInfoUseCase(wallet, rawData.isFeeTyped);
  const { loading, fetch, reset } = feeUseCase;
  const fee = useLatestRef(feeUseCase.data as Partial<EvmFee> | undefined);
  const estimated = useRef<RawData>(undefined);

  const estimate = () => {
    estimated.current = rawData;
    reset();
    if (!fee.current) return fetch(rawData);
    const { gasLimit: _, ...chosen } = fee.current;
    return fetch({ ...rawData, fee: { ...rawData.fee, ...chosen, amount: undefined } });
  };
  const latest = useLatestRef(estimate);

  useEffect(() => {
    if (needsFee && !loading && estimated.current !== rawData) void latest.current();
  }, [needsFee, loading, rawData, latest]);

  const isOutdated = needsFee && estimated.current !== rawData;
  return { ...feeUseCase, loading: loading || isOutdated, retry: estimate };
}

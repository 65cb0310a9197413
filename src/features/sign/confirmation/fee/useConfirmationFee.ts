import { useEffect, useRef } from 'react';
import type { EvmFee } from '@/chains/ethereum/evmRawData';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isBtcFamily, isEvm, isToken } from '@/coins/coinType';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { MINUTE } from '@/utils/time';
import { useFeeInfoUseCase } from './useFeeInfoUseCase';

/** By then, nodes may refuse the price, or no block takes it. */
const LASTS_MS = 5 * MINUTE;

/**
 * Orders, "Speed up", other wallets and rehearsals name their own fee, and "Max" is what its fee leaves. Other chains ask for
 * their price before they sign.
 */
const canGetNewPrices = ({ coinType, ...rawData }: RawData): boolean =>
  (isEvm(coinType) || isBtcFamily(getMainCoin(coinType))) &&
  rawData.txOrigin !== TxOrigin.Order &&
  !rawData.speedsUp &&
  !rawData.qrHotWalletSource &&
  !rawData.isRehearsal &&
  (!rawData.isMax || isToken(coinType));

/**
 * The fee of a request that may still change. A different allowance needs different gas, so the fee is
 * estimated again, with the gas price that the user has chosen, or else the request's own.
 */
export function useConfirmationFee(wallet: Wallet, rawData: RawData, needsFee: boolean, isConfirmed = false) {
  const feeUseCase = useFeeInfoUseCase(wallet, rawData.isFeeTyped);
  const { data, isTyped, loading, error, fetch, reset } = feeUseCase;
  const fee = useLatestRef(feeUseCase.data as Partial<EvmFee> | undefined);
  const estimated = useRef<RawData>(undefined);

  const estimatedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: this is when it came
  useEffect(() => {
    estimatedAt.current = Date.now();
  }, [data]);
  const isOver = () =>
    needsFee && !isTyped && canGetNewPrices(rawData) && Date.now() - estimatedAt.current > LASTS_MS;

  const estimate = (isRenewal = false) => {
    estimated.current = rawData;
    reset();
    // What a site has named stays.
    if (isOver()) return fetch(rawData.dappInfo ? rawData : { ...rawData, fee: undefined }, isRenewal);
    if (!fee.current) return fetch(rawData);
    const { gasLimit: _, ...chosen } = fee.current;
    return fetch({ ...rawData, fee: { ...rawData.fee, ...chosen, amount: undefined } });
  };
  const latest = useLatestRef(estimate);

  useEffect(() => {
    if (needsFee && !loading && estimated.current !== rawData) void latest.current();
  }, [needsFee, loading, rawData, latest]);

  const renew = () => {
    if (!isConfirmed && isOver()) void estimate(true);
  };
  const latestRenew = useLatestRef(renew);
  useFromBackgroundToForegroundEffect(renew);
  // The phone may also just have lain there. After a failure, somebody has to press a button.
  useRepeatInSight(async () => renew(), error ? undefined : '', { pauseMs: MINUTE });
  // A card may have asked in vain meanwhile.
  useEffect(() => {
    if (!isConfirmed) latestRenew.current();
  }, [isConfirmed, latestRenew]);

  const isOutdated = needsFee && estimated.current !== rawData;
  return {
    ...feeUseCase,
    loading: loading || isOutdated,
    isRenewal: feeUseCase.isRenewal && !isOutdated,
    retry: () => estimate(),
  };
}

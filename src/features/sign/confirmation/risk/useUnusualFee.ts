import { useLayoutEffect, useRef } from 'react';
import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import type { EvmFee, EvmRawData } from '@/chains/ethereum/evmRawData';
import { isBelowBaseFee, isBelowNeededGas } from '@/chains/ethereum/feeData';
import { SolDataType } from '@/chains/solana/solanaRawData';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { BigNumber } from '@/utils/decimal';
import { MINUTE } from '@/utils/time';
import { usePatience } from './usePatience';

/** Warns of a fee of ten times the usual one, if it is worth a dollar or more. */
const FACTOR = 10;
const LEAST_USD = 1;
/** Blocks may leave out whoever pays less than this part of the usual rate. */
const SLOW = 0.5;

/** A Solana transaction carries its own fee, so a plain transfer is estimated for comparison. */
const toPlain = (rawData: RawData): RawData =>
  getMainCoin(rawData.coinType) === CoinType.SOL
    ? { ...rawData, dataType: SolDataType.transfer, data: undefined, coinType: CoinType.SOL, fee: {} }
    : { ...rawData, fee: {} };

/** Swap providers name the gas, and another wallet the fee in its QR code. */
const isNamedByAsker = ({ dappInfo, requester, qrHotWalletSource, fee }: EvmRawData): boolean =>
  !!(dappInfo || requester || qrHotWalletSource) && Object.values(fee ?? {}).some(Boolean);

interface UnusualFee {
  isAwaited: boolean;
  /** The usual fee, if this one is many times higher. */
  usualFee?: TxFee;
  /** The network would refuse the transaction. */
  isFeeTooLow?: boolean;
  /** The transaction would probably wait for long. */
  isRateLow?: boolean;
  /** The network would probably stop the transaction halfway, and keep the fee. */
  isGasTooLow?: boolean;
}

/** What is wrong with a fee that the application or the user has set. */
export function useUnusualFee(
  wallet: Wallet,
  rawData: RawData,
  { fee, isTyped, usdRate }: { fee?: TxFee; isTyped: boolean; usdRate?: string },
): UnusualFee {
  const isSet = isTyped || isNamedByAsker(rawData);
  const askedAt = useRef(0);
  const {
    data: usual,
    loading,
    error,
    fetch,
    reset,
  } = useAnswer(() => {
    askedAt.current = Date.now();
    return isSet ? wallet.estimateTxFee(toPlain(rawData)) : undefined;
  }, [wallet, rawData, isSet]);
  // A new fee isn't compared with old prices.
  // biome-ignore lint/correctness/useExhaustiveDependencies: this is when it came
  useLayoutEffect(() => {
    if (Date.now() - askedAt.current < MINUTE) return;
    reset();
    void fetch();
  }, [fee]);
  const isAwaited = usePatience(isSet && (loading || !!error));
  if (!fee || !usual) return { isAwaited };
  const isDear = new BigNumber(fee.amount).gt(new BigNumber(usual.amount).times(FACTOR));
  const isWorthAWord = !usdRate || new BigNumber(fee.amount).times(usdRate).gte(LEAST_USD);
  const { feeRate } = usual as Partial<BtcFee>;
  return {
    isAwaited,
    usualFee: isDear && isWorthAWord ? usual : undefined,
    isFeeTooLow: isBelowBaseFee(fee as Partial<EvmFee>, (usual as Partial<EvmFee>).lastBaseFeePerGas),
    isRateLow: !!feeRate && new BigNumber((fee as BtcFee).feeRate).lt(new BigNumber(feeRate).times(SLOW)),
    isGasTooLow:
      isEvm(rawData.coinType) && isBelowNeededGas(fee as Partial<EvmFee>, usual as Partial<EvmFee>),
  };
}

/*
 * Gives a fee editor decimal strings and takes its applied values back into the transaction's fee.
 * One flag, derived from the card and the fee's own fields, picks the pricing scheme for the
 * repeated fee query, for the values handed out and for those written back, so the three can't
 * disagree. Nothing is stored here: an edit leaves only through setFeeInfo.
 */
import type { EvmFee, EvmRawData } from '@/chains/ethereum/evmRawData';
import { getExpectedFee } from '@/chains/ethereum/feeData';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import type { TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { AppliedEvmTxFee, EstimatedLevel, EvmTxFeeParams } from '@/features/evmTxFee/evmFee';
import { useRepeatFetchEvmTxFee } from '@/features/evmTxFee/useRepeatFetchEvmTxFee';
import { CardTypeMapper } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';

interface Options {
  wallet: Wallet;
  rawData: EvmRawData;
  feeAccessibility: FeeAccessibility;
  fee?: TxFee & Partial<EvmFee>;
  setFeeInfo?: (fee: TxFee) => void;
}

/** An edited fee contains hexadecimal strings. */
const toDecimal = (value?: string): string => new BigNumber(value || 0).toFixed();

/** Converts between a transaction's fee and the values in its editor. */
export function useEvmEditTxFee({ wallet, rawData, feeAccessibility, fee, setFeeInfo }: Options) {
  // The M card only signs legacy transactions.
  const isEIP1559 =
    !CardTypeMapper.isMCard(wallet.cardId) && !!fee?.maxFeePerGas && !!fee.maxPriorityFeePerGas;
  const apiTxFeeObj = useRepeatFetchEvmTxFee(
    !!(feeAccessibility & FeeAccessibility.THREE_STEPS),
    isEIP1559,
    rawData.fromAddress,
  );
  // Without a fee this is '0'; '0x5208' becomes '21000'.
  const gas = toDecimal(fee?.gasLimit);
  const { neededGas } = fee ?? {};
  const txFeeParams: EvmTxFeeParams = isEIP1559
    ? {
        gas,
        neededGas,
        maxFeePerGas: toDecimal(fee?.maxFeePerGas),
        maxPriorityFeePerGas: toDecimal(fee?.maxPriorityFeePerGas),
        lastBaseFeePerGas: fee?.lastBaseFeePerGas,
      }
    : { gas, neededGas, gasPrice: toDecimal(fee?.gasPrice) };

  function onApplyRawData(_level: EstimatedLevel, applied: AppliedEvmTxFee): void {
    if (!fee) return;
    const { maxFeePerGas, maxPriorityFeePerGas, gasPrice } = applied;
    const prices = isEIP1559 ? { maxFeePerGas, maxPriorityFeePerGas } : { gasPrice };
    // Later spreads win, so fields that the editor doesn't return, such as lastBaseFeePerGas,
    // survive from the old fee. expectedAmount would survive too, which is why it is worked out
    // again from the edited values.
    const edited = { ...fee, amount: applied.fee, gasLimit: applied.gas, ...prices };
    setFeeInfo?.({ ...edited, expectedAmount: getExpectedFee(edited) });
  }

  return { isEIP1559, apiTxFeeObj, txFeeParams, onApplyRawData };
}

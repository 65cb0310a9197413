/*
 * Holds the state of the fee editor and connects typed values with suggested ones. Every change of
 * a value goes through `edit`, which lets `editFeeTexts` recalculate the dependent field.
 * `useUpdateTxFeeOnUi` gets the current prices and the selected level, and writes back prices, the
 * wording and the warning.
 */
import { useState } from 'react';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { type ApiTxFee, hasSuggestions } from '@/services/fees/ethereumFees';
import { EstimatedLevel, type EvmTxFeeParams } from './evmFee';
import { editFeeTexts, type FeeTexts, toFeeTexts } from './feeTexts';
import { useUpdateTxFeeOnUi } from './useUpdateTxFeeOnUi';

interface Options {
  txFeeParams: EvmTxFeeParams;
  apiTxFeeObj: ApiTxFee;
  feeAccessibility: FeeAccessibility;
  isEIP1559: boolean;
  initialLevel?: EstimatedLevel;
}

/** The state of the editor: its values and the selected speed. */
export function useEvmFeeForm({
  txFeeParams,
  apiTxFeeObj,
  feeAccessibility,
  isEIP1559,
  initialLevel = EstimatedLevel.DEFAULT,
}: Options) {
  // The params are only read on the first render. Later changes to them don't overwrite what the
  // user has typed.
  const [texts, setTexts] = useState(() => toFeeTexts(txFeeParams, isEIP1559));
  const [level, setLevel] = useState(initialLevel);
  const [wording, setWording] = useState('');
  const [isTooLow, setIsTooLow] = useState(false);

  // Starts from the latest state and not from the rendered `texts`, so that two edits before the
  // next render don't undo each other.
  const edit = (change: Partial<FeeTexts>) => setTexts(current => editFeeTexts(current, change, isEIP1559));

  // Without suggestions, the transaction's own prices are kept.
  const isSuggested = !!(feeAccessibility & FeeAccessibility.THREE_STEPS) && hasSuggestions(apiTxFeeObj);
  // An undefined level switches the updates off completely, including the wording and the warning.
  useUpdateTxFeeOnUi(
    isSuggested ? level : undefined,
    gasPrice => edit({ gasPrice }),
    (maxFeePerGas, maxPriorityFeePerGas) => edit({ maxFeePerGas, maxPriorityFeePerGas }),
    setWording,
    setIsTooLow,
    texts.gasPrice,
    texts.maxFeePerGas,
    texts.maxPriorityFeePerGas,
    isEIP1559,
    apiTxFeeObj,
  );

  return {
    texts,
    level,
    setLevel,
    isSuggested,
    wording,
    isTooLow,
    /** Changing the gas limit keeps the chosen speed. */
    editGasLimit: (gasLimit: string) => edit({ gasLimit }),
    editPrice(change: Partial<FeeTexts>) {
      // Without this, the selected speed would put its suggested price back over the typed one.
      // With `NONE`, the suggestions are only used to compare.
      setLevel(EstimatedLevel.NONE);
      edit(change);
    },
  };
}

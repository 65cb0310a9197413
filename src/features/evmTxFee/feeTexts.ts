/** The values in the editor's fields. */
import { formatEther, formatUnits } from 'ethers';
import { readDecimal, roundFee } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { gasPriceToHex, gasToHex, getGasPriceText, toWholeGas, updateFeeText } from './conversions';
import type { AppliedEvmTxFee, EvmTxFeeParams } from './evmFee';

/**
 * All values stay strings, so that half-typed input such as an empty field survives until the fee
 * is applied.
 */
export interface FeeTexts {
  /** In ether. */
  fee: string;
  /** As typed. */
  gasLimit: string;
  /** In gwei, like the fields below. */
  gasPrice: string;
  maxFeePerGas: string;
  maxPriorityFeePerGas: string;
}

export function toFeeTexts(params: EvmTxFeeParams, isEIP1559: boolean): FeeTexts {
  const { gas = '0', maxPriorityFeePerGas = '0', displayFee } = params;
  // Each price falls back to the other one, so both fields are filled whichever kind of fee the
  // transaction has. With only a `gasPrice` of 20 gwei, `maxFeePerGas` shows 20.0 too.
  const gasPrice = params.gasPrice ?? params.maxFeePerGas ?? '0';
  const maxFeePerGas = params.maxFeePerGas ?? params.gasPrice ?? '0';
  // A `displayFee` wins over the calculated fee. `BigInt` throws on fractions, so the params must
  // be in whole units.
  return {
    fee: displayFee ?? roundFee(formatEther(BigInt(gas) * BigInt(isEIP1559 ? maxFeePerGas : gasPrice))),
    gasLimit: formatUnits(gas, 0),
    gasPrice: formatUnits(gasPrice, 'gwei'),
    maxFeePerGas: formatUnits(maxFeePerGas, 'gwei'),
    maxPriorityFeePerGas: formatUnits(maxPriorityFeePerGas, 'gwei'),
  };
}

/** Editing the fee recalculates the price. All other changes recalculate the fee. */
export function editFeeTexts(texts: FeeTexts, edit: Partial<FeeTexts>, isEIP1559: boolean): FeeTexts {
  // Works on a copy, because the old texts may still be the state of a React component.
  const next = { ...texts, ...edit };
  const price = isEIP1559 ? 'maxFeePerGas' : 'gasPrice';
  const gas = toWholeGas(next.gasLimit);
  // Compared with undefined, because an emptied fee field is an edit of the fee too. If an edit
  // has both a fee and a price, the fee wins.
  if (edit.fee === undefined) {
    // `next` is returned right after this call, so the callback has to run before it ends. If it
    // isn't called, the old fee remains.
    updateFeeText(gas, next[price], fee => {
      next.fee = roundFee(fee);
    });
  } else if (Number(gas) > 0) {
    // With a fee of 0.00084 and 21000 gas, this gives 40.00000000 gwei. A limit of zero never gets
    // here, since the fee can't be divided by it.
    next[price] = getGasPriceText(gas, next.fee);
  }
  return next;
}

/**
 * Converts the texts to what is applied: gas and prices in hexadecimal, the fee still in ether.
 * Empty prices count as zero when the tip is limited.
 */
export function toAppliedFee(texts: FeeTexts): AppliedEvmTxFee {
  const fee = readDecimal(texts.fee) ? texts.fee : '0';
  // Nodes reject a tip that is higher than the maximum price.
  const tip = BigNumber.min(texts.maxPriorityFeePerGas || 0, texts.maxFeePerGas || 0).toFixed();
  return {
    gas: gasToHex(toWholeGas(texts.gasLimit)),
    gasPrice: gasPriceToHex(texts.gasPrice),
    maxFeePerGas: gasPriceToHex(texts.maxFeePerGas),
    maxPriorityFeePerGas: gasPriceToHex(tip),
    displayFee: fee,
    fee,
  };
}

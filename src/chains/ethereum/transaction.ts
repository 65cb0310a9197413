/** Builds the transaction to sign from a request. */
import { buildEIP1559, buildLegacy } from 'coin-packages/ethereum/transaction';
import type { Transaction } from 'ethers';
import { ethToWei, weiToEth } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import type { EvmGas, EvmRawData } from './evmRawData';
import { toCallData } from './rpcValues';

export interface EvmTransactionFields extends EvmGas {
  /** Hexadecimal, with or without "0x". */
  nonce?: string;
  toAddress: string;
  /** In wei. */
  value: string;
  data?: string;
}

/** Reads decimal texts, and hexadecimal ones with "0x". Anything else counts as 0. */
export function toWeiInteger(value?: string): bigint {
  const number = new BigNumber(value || 0);
  return number.isFinite() ? BigInt(number.integerValue(BigNumber.ROUND_FLOOR).toFixed()) : 0n;
}

/** Cards take all quantities as hex with "0x". */
export const toHexQuantity = (value?: string): string => `0x${toWeiInteger(value).toString(16)}`;

export function parseHexNonce(nonce?: string): number {
  return Number.parseInt(nonce ?? '', 16) || 0;
}

const isHex = (text?: string): boolean => !!text && /^(0x)?[\da-f]+$/i.test(text);

/** Whether a transaction has EIP-1559 fee fields. */
export const hasEIP1559MaxFee = ({ maxFeePerGas, maxPriorityFeePerGas }: EvmGas): boolean =>
  isHex(maxFeePerGas) && isHex(maxPriorityFeePerGas);

/** Type 2 where both limits are known, else a legacy transaction with replay protection (EIP-155). */
export function buildTransaction(chainId: number, fields: EvmTransactionFields): Transaction {
  const transaction = {
    chainId,
    nonce: parseHexNonce(fields.nonce),
    gasLimit: toWeiInteger(fields.gasLimit),
    to: fields.toAddress,
    value: toWeiInteger(fields.value),
    data: fields.data,
  };
  if (!hasEIP1559MaxFee(fields))
    return buildLegacy({ ...transaction, gasPrice: toWeiInteger(fields.gasPrice) });
  return buildEIP1559({
    ...transaction,
    gasFeeCap: toWeiInteger(fields.maxFeePerGas),
    gasTipCap: toWeiInteger(fields.maxPriorityFeePerGas),
  });
}

/** An empty amount counts as 0. */
export const toFields = ({ toAddress, amount, data, fee }: EvmRawData): EvmTransactionFields => ({
  ...fee,
  toAddress,
  value: ethToWei(amount || 0),
  // The same normalized text that was decoded for the confirmation.
  data: toCallData(data),
});

/** Gas limit times maximum gas price, in coin units. */
export const highestFeeOf = ({ gasLimit, maxFeePerGas, gasPrice }: Transaction): string =>
  weiToEth(String(gasLimit * (maxFeePerGas ?? gasPrice ?? 0n)));

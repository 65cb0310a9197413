/** Builds Ethereum transactions from the callers' input. */

import { handleHex } from 'card-sdk/utils/hex';
import { Transaction } from 'ethers/transaction';
import { getBigInt, getNumber } from 'ethers/utils';

/** A number, or its text: decimal, or hexadecimal with "0x". An empty text is zero. */
export type Quantity = number | bigint | string;

export interface TokenOption {
  info?:
    | {
        symbol?: string | undefined;
        decimals?: string | number | undefined;
        /** Token data and the maker's signature. */
        signature?: string | undefined;
      }
    | undefined;
}

interface TransactionFields {
  chainId?: number | undefined;
  nonce: Quantity;
  gasLimit: Quantity;
  /** Absent for a new contract. */
  to?: string | undefined;
  /** In wei. */
  value?: Quantity | undefined;
  /** In hex, with or without "0x". */
  data?: string | undefined;
  /** Token data for the card's screen. */
  option?: TokenOption | undefined;
}

export interface LegacyTransaction extends TransactionFields {
  gasPrice: Quantity;
}

export interface EIP1559Transaction extends TransactionFields {
  /** The maximum priority fee per gas. */
  gasTipCap: Quantity;
  /** The maximum fee per gas. */
  gasFeeCap: Quantity;
}

export const toBigInt = (quantity: Quantity = 0): bigint => getBigInt(quantity === '' ? 0 : quantity);

const commonFields = ({ chainId = 1, nonce, gasLimit, to, value, data }: TransactionFields) => ({
  chainId,
  nonce: getNumber(toBigInt(nonce)),
  gasLimit: toBigInt(gasLimit),
  to: to?.toLowerCase() || null,
  value: toBigInt(value),
  data: `0x${handleHex(data)}`,
});

/** With replay protection (EIP-155). */
export const buildLegacy = (transaction: LegacyTransaction): Transaction =>
  Transaction.from({ ...commonFields(transaction), type: 0, gasPrice: toBigInt(transaction.gasPrice) });

export const buildEIP1559 = (transaction: EIP1559Transaction): Transaction =>
  Transaction.from({
    ...commonFields(transaction),
    type: 2,
    maxPriorityFeePerGas: toBigInt(transaction.gasTipCap),
    maxFeePerGas: toBigInt(transaction.gasFeeCap),
  });

/** Ethereum transactions as callers hand them over, put together and signed. */

import { SDKError } from 'card-sdk/error';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { handleHex } from 'card-sdk/utils/hex';
import { Signature, SigningKey } from 'ethers/crypto';
import { Transaction } from 'ethers/transaction';
import { getBigInt, getNumber } from 'ethers/utils';

/** A number, or its text: decimal, or hexadecimal with "0x". An empty text is zero. */
export type Quantity = number | bigint | string;

export interface TokenOption {
  info?: { symbol?: string | undefined; decimals?: string | number | undefined } | undefined;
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
  /** What the card is to show of a token. */
  option?: TokenOption | undefined;
}

export interface LegacyTransaction extends TransactionFields {
  gasPrice: Quantity;
}

export interface EIP1559Transaction extends TransactionFields {
  /** What the fee may exceed the base fee by, per gas. */
  gasTipCap: Quantity;
  /** What a unit of gas may cost at most. */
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

/** A card's signature lacks the bit that tells the signer's key from another. The right one gives the key back. */
export function toEthSignature(digest: string, { r, s }: CanonicalSignature, publicKey: string): Signature {
  const signer = SigningKey.computePublicKey(`0x${publicKey}`, false);
  const word = (digits: string) => `0x${digits.padStart(64, '0')}`;
  for (const yParity of [0, 1] as const) {
    const signature = Signature.from({ r: word(r), s: word(s), yParity });
    if (SigningKey.recoverPublicKey(digest, signature) === signer) return signature;
  }
  throw new SDKError('toEthSignature', 'The card has signed something else, or with another key');
}

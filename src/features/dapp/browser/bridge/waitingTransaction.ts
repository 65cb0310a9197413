import { Transaction, toQuantity } from 'ethers';

export type WaitingTransaction = ReturnType<typeof toWaitingTransaction>;

const toFees = ({ type, chainId, gasPrice, maxFeePerGas, maxPriorityFeePerGas }: Transaction) =>
  type === 2
    ? {
        gasPrice: toQuantity(maxFeePerGas ?? 0),
        maxFeePerGas: toQuantity(maxFeePerGas ?? 0),
        maxPriorityFeePerGas: toQuantity(maxPriorityFeePerGas ?? 0),
        accessList: [],
        v: '0x0',
        yParity: '0x0',
      }
    : { gasPrice: toQuantity(gasPrice ?? 0), v: toQuantity(chainId * 2n + 35n) };

/**
 * A signed transaction as nodes list it until a block has it. Libraries need all of its fields, but with the signature, anybody
 * could rebuild the bytes that MEV protection hides: that one is zero.
 */
export function toWaitingTransaction(signedData: string) {
  const transaction = Transaction.from(signedData);
  const { hash, type, chainId, nonce, from, to, value, data, gasLimit } = transaction;
  return {
    hash,
    type: toQuantity(type ?? 0),
    chainId: toQuantity(chainId),
    nonce: toQuantity(nonce),
    from: from?.toLowerCase(),
    to: to?.toLowerCase(),
    value: toQuantity(value),
    input: data,
    gas: toQuantity(gasLimit),
    ...toFees(transaction),
    r: '0x0',
    s: '0x0',
    blockHash: null,
    blockNumber: null,
    transactionIndex: null,
  };
}

/**
 * Every argument ends with the transaction as Ethereum has it signed: for the legacy form the RLP list of nonce, gas
 * price, gas limit, to, value, data, chain ID, 0 and 0 (EIP-155); for the newer one the byte 02 and its RLP list
 * (EIP-1559).
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { Transaction } from 'ethers/transaction';
import { formatEther } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import type { Program } from './program';
import type { Programs } from './programs';

/** A payment of the chain's own coin. Path, transaction. */
const transferOfType = (type: number): Program => ({
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    const transaction = Transaction.from(`0x${bytesToHex(rest)}`);
    if (transaction.type !== type || transaction.data !== '0x' || !transaction.to)
      throw new Error('No transfer');
    return {
      path,
      curve: SignCurve.SECP256K1,
      data: hexToBytes(transaction.unsignedHash.slice(2)),
      screen: [`${formatEther(transaction.value)} ETH`, `to ${transaction.to}`],
    };
  },
});

export const programs: Programs = {
  TRANSFER: transferOfType(0),
  EIP1559Transfer: transferOfType(2),
};

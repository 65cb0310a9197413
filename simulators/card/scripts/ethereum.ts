/**
 * Every argument begins with the path. Then comes the transaction as Ethereum has it signed: for the legacy form the
 * RLP list of nonce, gas price, gas limit, to, value, data, chain ID, 0 and 0 (EIP-155); for the newer one the byte 02
 * and its RLP list (EIP-1559).
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { AbiCoder } from 'ethers/abi';
import { keccak256 } from 'ethers/crypto';
import { hashMessage } from 'ethers/hash';
import { Transaction } from 'ethers/transaction';
import { concat, formatEther, formatUnits, toUtf8String } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { splitAtToken } from '../maker/token';
import type { Program, Signing } from './program';
import type { Programs } from './programs';

const toHex = (bytes: Uint8Array) => `0x${bytesToHex(bytes)}`;

const signing = (path: Uint8Array, digest: string, screen: string[]): Signing => ({
  path,
  curve: SignCurve.SECP256K1,
  data: hexToBytes(digest.slice(2)),
  screen,
});

function readTransaction(bytes: Uint8Array, type: number): Transaction {
  const transaction = Transaction.from(toHex(bytes));
  if (transaction.type !== type || transaction.signature) throw new Error('Another form of transaction');
  return transaction;
}

/** A payment of the chain's own coin. */
const transfer = (type: number): Program => ({
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    const transaction = readTransaction(rest, type);
    if (transaction.data !== '0x' || !transaction.to) throw new Error('No transfer');
    const amount = `${formatEther(transaction.value)} ETH`;
    return signing(path, transaction.unsignedHash, [amount, `to ${transaction.to}`]);
  },
});

/** The call `transfer(address,uint256)`. */
const TRANSFER = '0xa9059cbb';

/** A payment in tokens. The token stands behind the transaction. */
const tokenTransfer = (type: number): Program => ({
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    const [unsigned, { symbol, decimals, contract, isKnown }] = splitAtToken(rest);
    const transaction = readTransaction(unsigned, type);
    const { to, value, data } = transaction;
    if (to?.toLowerCase() !== contract || value || !data.startsWith(TRANSFER))
      throw new Error('No token transfer');
    const [recipient, units] = AbiCoder.defaultAbiCoder().decode(
      ['address', 'uint256'],
      `0x${data.slice(10)}`,
    );
    const lines = [`${formatUnits(units, decimals)} ${symbol}`, `to ${recipient}`];
    if (!isKnown) lines.push(`token ${to}`);
    return signing(path, transaction.unsignedHash, lines);
  },
});

const callScreen = ({ to, value }: Transaction): string[] => [
  to ? 'Contract call' : 'New contract',
  ...(to ? [`to ${to}`] : []),
  ...(value ? [`with ${formatEther(value)} ETH`] : []),
];

const contractCall = (type: number): Program => ({
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    const transaction = readTransaction(rest, type);
    return signing(path, transaction.unsignedHash, callScreen(transaction));
  },
});

/** A call with more data than an argument holds: length of the data (4 bytes), the transaction without it. */
const longContractCall = (type: number): Program => ({
  argument: () => undefined,
  more(data, { argument }) {
    const [path, rest] = splitAtPath(argument);
    const length = Number(toHex(rest.subarray(0, 4)));
    const transaction = readTransaction(rest.subarray(4), type);
    if (transaction.data !== '0x' || data.length > length) throw new Error('More data than was announced');
    if (data.length < length) return undefined;
    transaction.data = toHex(data);
    return signing(path, transaction.unsignedHash, callScreen(transaction));
  },
});

function asText(bytes: Uint8Array): string {
  try {
    return toUtf8String(bytes);
  } catch {
    return toHex(bytes);
  }
}

export const programs: Programs = {
  TRANSFER: transfer(0),
  ERC20: tokenTransfer(0),
  SmartContract: contractCall(0),
  SmartContractSegment: longContractCall(0),
  EIP1559Transfer: { ...transfer(2), uvoVersion: 311 },
  EIP1559ERC20: { ...tokenTransfer(2), uvoVersion: 311 },
  EIP1559SmartContract: { ...contractCall(2), uvoVersion: 311 },
  EIP1559SmartContractSegment: { ...longContractCall(2), uvoVersion: 311 },

  /** The message itself (EIP-191). */
  SIGN_MESSAGE: {
    uvoVersion: 81,
    argument(argument) {
      const [path, message] = splitAtPath(argument);
      return signing(path, hashMessage(message), ['Sign message', asText(message)]);
    },
  },

  /** The separator of the domain (32 bytes), then the message as it is hashed (EIP-712). */
  SIGN_TYPED_DATA: {
    uvoVersion: 84,
    argument(argument) {
      const [path, rest] = splitAtPath(argument);
      const [domain, message] = [toHex(rest.subarray(0, 32)), toHex(rest.subarray(32))];
      const digest = keccak256(concat(['0x1901', domain, keccak256(message)]));
      return signing(path, digest, ['Sign data', domain]);
    },
  },
};

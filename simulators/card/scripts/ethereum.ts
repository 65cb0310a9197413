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
import type { CardChain } from '../maker/chain';
import { splitAtToken, type Token } from '../maker/token';
import type { Program, Signing } from './program';
import type { Programs } from './programs';

export const toHex = (bytes: Uint8Array): string => `0x${bytesToHex(bytes)}`;

const signing = (path: Uint8Array, digest: string, screen: string[]): Signing => ({
  path,
  curve: SignCurve.SECP256K1,
  data: hexToBytes(digest.slice(2)),
  screen,
});

/** A transaction of this form and no other, for this chain and no other. */
export function readTransaction(bytes: Uint8Array, type: number, { id }: CardChain): Transaction {
  const transaction = Transaction.from(toHex(bytes));
  if (transaction.type !== type || transaction.signature) throw new Error('Another form of transaction');
  if (transaction.chainId !== id) throw new Error('A transaction of another chain');
  return transaction;
}

/** The signer of a transaction sees its coin by name, and the number of a chain that the maker doesn't know. */
const sign = (path: Uint8Array, transaction: Transaction, chain: CardChain, lines: string[]): Signing =>
  signing(path, transaction.unsignedHash, chain.isKnown ? lines : [...lines, `chain ${chain.id}`]);

const coins = (wei: bigint, { symbol }: CardChain) => `${formatEther(wei)} ${symbol || 'coins'}`;

/** A payment of the chain's own coin. */
export function signTransfer(path: Uint8Array, transaction: Transaction, chain: CardChain): Signing {
  const { to, value, data } = transaction;
  if (data !== '0x' || !to) throw new Error('No transfer');
  return sign(path, transaction, chain, [coins(value, chain), `to ${to}`]);
}

/** The call `transfer(address,uint256)`. */
const TRANSFER = '0xa9059cbb';

/** A payment in tokens. */
export function signTokenTransfer(
  path: Uint8Array,
  transaction: Transaction,
  chain: CardChain,
  { symbol, decimals, contract, isKnown }: Token,
): Signing {
  const { to, value, data } = transaction;
  if (to?.toLowerCase() !== contract || value || !data.startsWith(TRANSFER))
    throw new Error('No token transfer');
  const [recipient, units] = AbiCoder.defaultAbiCoder().decode(['address', 'uint256'], `0x${data.slice(10)}`);
  const lines = [`${formatUnits(units, decimals)} ${symbol}`, `to ${recipient}`];
  return sign(path, transaction, chain, isKnown ? lines : [...lines, `token ${to}`]);
}

export function signCall(path: Uint8Array, transaction: Transaction, chain: CardChain): Signing {
  const { to, value } = transaction;
  return sign(path, transaction, chain, [
    to ? 'Contract call' : 'New contract',
    ...(to ? [`to ${to}`] : []),
    ...(value ? [`with ${coins(value, chain)}`] : []),
  ]);
}

/** A call with more data than an argument holds: length of the data (4 bytes), then the transaction without it. */
export function signLongCall(
  path: Uint8Array,
  head: Uint8Array,
  data: Uint8Array,
  read: (transaction: Uint8Array) => [Transaction, CardChain],
): Signing | undefined {
  const length = Number(toHex(head.subarray(0, 4)));
  const [transaction, chain] = read(head.subarray(4));
  if (transaction.data !== '0x' || data.length > length) throw new Error('More data than was announced');
  if (data.length < length) return undefined;
  transaction.data = toHex(data);
  return signCall(path, transaction, chain);
}

function asText(bytes: Uint8Array): string {
  try {
    return toUtf8String(bytes);
  } catch {
    return toHex(bytes);
  }
}

export const signMessage = (path: Uint8Array, message: Uint8Array): Signing =>
  signing(path, hashMessage(message), ['Sign message', asText(message)]);

/** The separator of the domain, and the message as it is hashed (EIP-712). */
export const signTypedData = (path: Uint8Array, domain: string, message: Uint8Array): Signing =>
  signing(path, keccak256(concat(['0x1901', domain, keccak256(message)])), ['Sign data', domain]);

/** The argument is the path, the transaction, and a token after it. */
const transactionPrograms = (type: number, chain: CardChain) => {
  const program = (sign: (path: Uint8Array, transaction: Transaction) => Signing): Program => ({
    argument(argument) {
      const [path, rest] = splitAtPath(argument);
      return sign(path, readTransaction(rest, type, chain));
    },
  });
  return {
    transfer: program((path, transaction) => signTransfer(path, transaction, chain)),
    contract: program((path, transaction) => signCall(path, transaction, chain)),
    token: {
      argument(argument) {
        const [path, rest] = splitAtPath(argument);
        const [unsigned, token] = splitAtToken(rest);
        return signTokenTransfer(path, readTransaction(unsigned, type, chain), chain, token);
      },
    } satisfies Program,
    longContract: {
      argument: () => undefined,
      more(data, { argument }) {
        const [path, rest] = splitAtPath(argument);
        return signLongCall(path, rest, data, bytes => [readTransaction(bytes, type, chain), chain]);
      },
    } satisfies Program,
  };
};

/** Programs of the older packages, which support one chain and legacy transactions. */
export function legacyPrograms(id: bigint, symbol: string) {
  const { transfer, token, contract, longContract } = transactionPrograms(0, { id, symbol, isKnown: true });
  return {
    TRANSFER: transfer,
    ERC20: token,
    SmartContract: contract,
    SmartContractSegment: longContract,

    /** The message itself (EIP-191). */
    SIGN_MESSAGE: { uvoVersion: 81, argument: argument => signMessage(...splitAtPath(argument)) },

    /** The separator of the domain (32 bytes), then the message. */
    SIGN_TYPED_DATA: {
      uvoVersion: 84,
      argument(argument) {
        const [path, rest] = splitAtPath(argument);
        return signTypedData(path, toHex(rest.subarray(0, 32)), rest.subarray(32));
      },
    },
  } satisfies Programs;
}

const eip1559 = transactionPrograms(2, { id: 1n, symbol: 'ETH', isKnown: true });

export const programs: Programs = {
  ...legacyPrograms(1n, 'ETH'),
  EIP1559Transfer: { ...eip1559.transfer, uvoVersion: 311 },
  EIP1559ERC20: { ...eip1559.token, uvoVersion: 311 },
  EIP1559SmartContract: { ...eip1559.contract, uvoVersion: 311 },
  EIP1559SmartContractSegment: { ...eip1559.longContract, uvoVersion: 311 },
};

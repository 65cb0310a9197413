/**
 * One set of scripts for all EVM chains. After the path come the transaction (without the data of a contract call), the
 * chain with the maker's signature, then a token or the data. The first bytes of the transaction tell its length.
 */
import type { Transaction } from 'ethers/transaction';
import { formatEther } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { type CardChain, splitAtChain } from '../maker/chain';
import { splitAtToken } from '../maker/token';
import {
  readTransaction,
  signCall,
  signLongCall,
  signMessage,
  signTokenTransfer,
  signTransfer,
  signTypedData,
  toHex,
} from './ethereum';
import { toNumber } from './fields';
import type { Program, Signing } from './program';
import type { Programs } from './programs';

/** The length of an RLP list, from its first bytes. */
function lengthOfList(data: Uint8Array): number {
  const [head = 0] = data;
  if (head < 0xc0) throw new Error('No list');
  const width = Math.max(head - 0xf7, 0);
  return width ? 1 + width + Number(toNumber(data.subarray(1, 1 + width))) : 1 + head - 0xc0;
}

function split(data: Uint8Array, type: number): [Transaction, CardChain, rest: Uint8Array] {
  // The newer form has its number in front.
  const start = type ? 1 : 0;
  const end = start + lengthOfList(data.subarray(start));
  const [chain, rest] = splitAtChain(data.subarray(end));
  return [readTransaction(data.subarray(0, end), type, chain), chain, rest];
}

const requireEnd = (rest: Uint8Array) => {
  if (rest.length) throw new Error('More than belongs there');
};

type Sign = (path: Uint8Array, transaction: Transaction, chain: CardChain, rest: Uint8Array) => Signing;

const program = (type: number, sign: Sign): Program => ({
  uvoVersion: 311,
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    return sign(path, ...split(data, type));
  },
});

const transfer: Sign = (path, transaction, chain, rest) => {
  requireEnd(rest);
  return signTransfer(path, transaction, chain);
};

const tokenTransfer: Sign = (path, transaction, chain, rest) => {
  const [none, token] = splitAtToken(rest);
  requireEnd(none);
  return signTokenTransfer(path, transaction, chain, token);
};

const withData = (transaction: Transaction, data: Uint8Array): Transaction => {
  if (transaction.data !== '0x') throw new Error('Two times data');
  transaction.data = toHex(data);
  return transaction;
};

const contractCall: Sign = (path, transaction, chain, rest) =>
  signCall(path, withData(transaction, rest), chain);

const longContractCall = (type: number): Program => ({
  uvoVersion: 320,
  argument: () => undefined,
  more(data, { argument }) {
    const [path, head] = splitAtPath(argument);
    return signLongCall(path, head, data, bytes => {
      const [transaction, chain, rest] = split(bytes, type);
      requireEnd(rest);
      return [transaction, chain];
    });
  },
});

/** The calls of Fantom's staking contract. The first word is the validator; two calls add a request ID and the amount. */
const STAKING = '0xfc00face00000000000000000000000000000000';
const stakingCalls: Record<string, (words: bigint[], value: bigint) => [string, bigint | undefined]> = {
  // delegate(uint256)
  '9fa6dd35': (_, value) => ['Stake', value],
  // undelegate(uint256,uint256,uint256)
  '4f864df4': ([, , amount]) => ['Unstake', amount],
  // withdraw(uint256,uint256)
  '441a3e70': () => ['Withdraw', undefined],
};

const stake: Sign = (path, transaction, chain, rest) => {
  const call = toHex(rest).slice(2);
  const words = (call.slice(8).match(/.{64}/g) ?? []).map(word => BigInt(`0x${word}`));
  const read = stakingCalls[call.slice(0, 8)];
  if (!read || transaction.to?.toLowerCase() !== STAKING || chain.id !== 250n) throw new Error('No staking');
  const [name, amount] = read(words, transaction.value);
  const what = amount === undefined ? name : `${name} ${formatEther(amount)} ${chain.symbol}`;
  return {
    ...signCall(path, withData(transaction, rest), chain),
    screen: [what, `validator ${words[0]}`],
  };
};

/** The message's length as decimal digits, then the message. Only one number of digits fits the total length. */
function readMessage(data: Uint8Array): Uint8Array {
  for (let digits = 1; digits <= data.length; digits += 1) {
    const length = new TextDecoder().decode(data.subarray(0, digits));
    if (length === String(data.length - digits)) return data.subarray(digits);
  }
  throw new Error('A message of another length');
}

export const programs: Programs = {
  signTransaction: program(0, transfer),
  signERC20Transaction: program(0, tokenTransfer),
  signSmartContractTransaction: program(0, contractCall),
  signSmartContractSegmentTransaction: longContractCall(0),
  signStakingTransaction: program(0, stake),
  signEIP1559Transaction: program(2, transfer),
  signEIP1559ERC20Transaction: program(2, tokenTransfer),
  signEIP1559SmartContractTransaction: program(2, contractCall),
  signEIP1559SmartContractSegmentTransaction: longContractCall(2),

  /** The chain, then the message. */
  signMessage: {
    uvoVersion: 311,
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      return signMessage(path, readMessage(splitAtChain(data)[1]));
    },
  },

  /** The separator of the domain (32 bytes), the chain, then the message. */
  signTypedData: {
    uvoVersion: 311,
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      return signTypedData(path, toHex(data.subarray(0, 32)), splitAtChain(data.subarray(32))[1]);
    },
  },
};

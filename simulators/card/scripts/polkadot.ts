/**
 * Path, then the signed payload of both networks: the call, its extensions, and the chain data that both sides know.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { SignCurve } from 'card-sdk/commands.table';
import { CALL_INDEXES } from 'coin-packages/polkadot/calls.table';
import { formatUnits } from 'ethers/utils';
import { HARDENED, readPath, splitAtPath } from '../keys/path';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

const NETWORKS: Record<number, { symbol: string; decimals: number; prefix: number; genesis: string }> = {
  354: {
    symbol: 'DOT',
    decimals: 10,
    prefix: 0,
    genesis: '68d56f15f85d3136970ec16946040bc1752654e906147f7e43e9d539d7c3de2f',
  },
  434: {
    symbol: 'KSM',
    decimals: 12,
    prefix: 2,
    genesis: '48239ef607d7928874027a43a67689209727dfb3d3dc5e5b03a39bdc2eda771a',
  },
};
type Network = (typeof NETWORKS)[number];

function addressText(accountId: Uint8Array, { prefix }: Network): string {
  const content = concatBytes(Uint8Array.of(prefix), accountId);
  const checksum = blake2b(concatBytes(utf8ToBytes('SS58PRE'), content)).subarray(0, 2);
  return base58.encode(concatBytes(content, checksum));
}

/** Reads a compact number: the lowest two bits of its first byte tell the length. */
function readCompact(data: Uint8Array): bigint {
  const first = data[0] ?? 0;
  const mode = first & 3;
  if (mode === 3) return toNumber(data.slice(1, 5 + (first >> 2)).reverse());
  return toNumber(data.slice(0, 2 ** mode).reverse()) >> 2n;
}

/** How many bytes a compact number has. */
const lengthOfCompact = (data: Uint8Array): number => {
  const first = data[0] ?? 0;
  return (first & 3) === 3 ? 5 + (first >> 2) : 2 ** (first & 3);
};

/**
 * The call is followed by: era (2 bytes), nonce, tip, extensions (2 bytes), two versions, two hashes, and a zero byte for
 * "no metadata hash". Any other length would mean that the call ends elsewhere than was shown.
 */
function requireEnd(rest: Uint8Array, { genesis }: Network): void {
  const number = rest.subarray(2);
  const tip = number.subarray(lengthOfCompact(number));
  const end = tip.subarray(lengthOfCompact(tip));
  if (end.length !== 2 + 4 + 4 + 32 + 32 + 1 || bytesToHex(end.subarray(10, 42)) !== genesis)
    throw new Error('Not what stands behind a transfer of this network');
}

const amountText = (data: Uint8Array, { symbol, decimals }: Network) =>
  `${formatUnits(readCompact(data), decimals).replace(/\.0$/, '')} ${symbol}`;

const hash = (data: Uint8Array) => blake2b(data, { dkLen: 32 });

const call = (
  index: string,
  show: (fields: Uint8Array, network: Network) => string[],
  hashesTwice = false,
): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const network = NETWORKS[(readPath(path).levels[1] ?? 0) - HARDENED];
    if (!network || bytesToHex(data.subarray(0, 2)) !== index) throw new Error('Another call, or network');
    const screen = show(data.subarray(2), network);
    return { path, curve: SignCurve.SECP256K1, data: hash(hashesTwice ? hash(data) : data), screen };
  },
});

const staking = (index: string, verb: string) =>
  call(index, (fields, network) => [`${verb} ${amountText(fields, network)}`]);
const nominate = (hashesTwice: boolean) =>
  call(CALL_INDEXES.Nominate, fields => [`Nominate ${readCompact(fields)} validators`], hashesTwice);

export const programs: Programs = {
  TRANSFER: call(CALL_INDEXES.Transfer, (fields, network) => {
    const amount = fields.subarray(33);
    requireEnd(amount.subarray(lengthOfCompact(amount)), network);
    return [amountText(amount, network), `to ${addressText(fields.subarray(1, 33), network)}`];
  }),
  BOND: staking(CALL_INDEXES.Bond, 'Stake'),
  BOND_EXTRA: staking(CALL_INDEXES.BondExtra, 'Stake another'),
  UNBOND: staking(CALL_INDEXES.Unbond, 'Unstake'),
  NOMINATE_SINGLE_HASH: nominate(false),
  NOMINATE_DOUBLE_HASH: nominate(true),
  WITHDRAW: call(CALL_INDEXES.WithdrawUnbonded, () => ['Withdraw what was unstaked']),
  CHILL: call(CALL_INDEXES.Chill, () => ['Stop nominating']),
};

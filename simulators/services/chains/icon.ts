/** ICON's public node. The chain's own library reads signed transactions. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha3_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import IconSdk from 'icon-sdk-js';
import { messageOf } from '@/utils/texts';
import type { Ledger } from '../nodes/ledger';
import { RpcError } from '../nodes/nodeError';
import type { RpcMethods, SimulatedChains } from './chain';

/** The codes of all refusals, and of unknown transactions. Both come with HTTP status 400. */
const REFUSED = -31000;
const NOT_FOUND = -31004;

/** 100,000 steps at 12.5 billion loop. */
const FEE = 1_250_000_000_000_000n;
const FIVE_MINUTES = 300_000;

/** Node and Vite differ in whether they put a CommonJS library under `default`. */
const { IconUtil } = 'IconUtil' in IconSdk ? IconSdk : (IconSdk as { default: typeof IconSdk }).default;

interface Transfer {
  from: string;
  to: string;
  value: string;
  timestamp: string;
  nid: string;
  signature: string;
}

function toAddress(digest: string, signature: string): string {
  const bytes = Buffer.from(signature, 'base64');
  const recovered = Uint8Array.of(bytes[64] ?? 0, ...bytes.subarray(0, 64));
  const key = secp256k1.recoverPublicKey(recovered, hexToBytes(digest), { prehash: false });
  const point = secp256k1.Point.fromBytes(key).toBytes(false);
  return `hx${bytesToHex(sha3_256(point.subarray(1)).subarray(-20))}`;
}

async function send(ledger: Ledger, transfer: Transfer): Promise<string> {
  const { signature, ...unsigned } = transfer;
  const digest = IconUtil.makeTxHash(unsigned as never).replace(/^0x/, '');
  if (toAddress(digest, signature) !== transfer.from) throw new Error('InvalidSignature');
  if (transfer.nid !== '0x1') throw new Error('Invalid network ID');
  const age = Date.now() - Number(BigInt(transfer.timestamp) / 1000n);
  if (Math.abs(age) > FIVE_MINUTES) throw new Error(age > 0 ? 'Expired' : 'FutureTx');
  const { from, to, value } = transfer;
  const txId = `0x${digest}`;
  if (ledger.find(txId)) throw new Error('DuplicateTransaction');
  if (ledger.getBalance(from) < BigInt(value) + FEE) throw new Error('OutOfBalance');
  // A call of a contract needs more steps than the limit of a plain transfer.
  const failure = to.startsWith('cx') ? 'Out of step' : undefined;
  ledger.apply({ txId, payer: from, fee: FEE, moves: [{ from, to, amount: BigInt(value) }], failure });
  return txId;
}

const methods = (ledger: Ledger): RpcMethods => ({
  icx_sendTransaction: (transfer: Transfer) =>
    send(ledger, transfer).catch(error => {
      throw new RpcError(messageOf(error), REFUSED, 400);
    }),
  icx_getTransactionByHash: ({ txHash }: { txHash: string }) => {
    if (!ledger.find(txHash)) throw new RpcError('NotFound: not found', NOT_FOUND, 400);
    return { txHash };
  },
});

export const icon: SimulatedChains = { ICX: { node: methods } };

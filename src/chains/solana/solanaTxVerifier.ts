/** What became of a signed transaction. A node that lags behind can't tell, and isn't believed. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { toBase58 } from 'coin-packages/solana/keys';
import { Message, VersionedTransaction } from 'coin-packages/solana/message';
import { MINUTE, SECOND } from '@/utils/time';
import { blockhashSlotCache } from './blockhashSlotCache';
import { getSolanaNode, type SignatureStatus } from './connection';

export enum SolanaTxVerdict {
  Landed = 'Landed',
  Pending = 'Pending',
  Expired = 'Expired',
}

export interface SolanaTxReference {
  /** The first one, which is the transaction's ID. */
  signature: string;
  recentBlockhash: string;
}

const NAME = 'SolanaTxVerifier';

export function readSignedTransaction(signedHex: string): SolanaTxReference {
  const { signatures, message } = VersionedTransaction.deserialize(hexToBytes(signedHex));
  const { recentBlockhash } = message;
  return {
    signature: base58.encode(signatures[0] ?? new Uint8Array()),
    recentBlockhash: message instanceof Message ? toBase58(recentBlockhash) : recentBlockhash,
  };
}

/** Also with an execution error: it is in a block, and its fee is paid. */
const isLanded = (status: SignatureStatus | null): boolean =>
  status?.confirmationStatus === 'confirmed' || status?.confirmationStatus === 'finalized';

/** 150 slots of 0.4 seconds, or a little more. */
const BLOCKHASH_LIVES_MS = 80 * SECOND;
/** No node lags further behind: what it says of later slots was wrong when the hash was fetched. */
const LAG_MS = 10 * MINUTE;

/**
 * The slot at which a node knew that the hash is too old; nothing where that isn't proved. This phone has to have counted
 * that long too: a node that denies a payment a second after it took it would have it paid twice.
 */
async function proveBlockhashExpired(blockhash: string): Promise<number | undefined> {
  const { context, value: isValid } = await getSolanaNode().isBlockhashValid(blockhash);
  const { slot: fetchedAt, at } = blockhashSlotCache.meet(blockhash);
  const age = Math.abs(Date.now() - at);
  if (isValid || age < BLOCKHASH_LIVES_MS) return undefined;
  if (context.slot >= fetchedAt || age > LAG_MS) return context.slot;
  console.log(
    `${NAME}.proveBlockhashExpired >>> node answered at slot ${context.slot}, behind the slot ${fetchedAt} the blockhash was fetched at, not trusting its false`,
  );
  return undefined;
}

const hasLanded = async (signature: string): Promise<boolean> =>
  isLanded((await getSolanaNode().getSignatureStatus(signature, false)).value);

async function getFinalVerdict(signature: string, provedAt: number): Promise<SolanaTxVerdict> {
  const { context, value } = await getSolanaNode().getSignatureStatus(signature, true);
  if (isLanded(value)) return SolanaTxVerdict.Landed;
  if (value) return SolanaTxVerdict.Pending;
  if (context.slot >= provedAt) return SolanaTxVerdict.Expired;
  console.log(
    `${NAME}.getFinalVerdict >>> node answered at slot ${context.slot}, behind the slot ${provedAt} the blockhash was proven expired at, not trusting its null`,
  );
  return SolanaTxVerdict.Pending;
}

export async function verifySolanaTransaction({
  signature,
  recentBlockhash,
}: SolanaTxReference): Promise<SolanaTxVerdict> {
  const provedAt = await proveBlockhashExpired(recentBlockhash);
  if (provedAt !== undefined) return getFinalVerdict(signature, provedAt);
  return (await hasLanded(signature)) ? SolanaTxVerdict.Landed : SolanaTxVerdict.Pending;
}

/** Finds out what became of a signed transaction. Responses of lagging nodes don't count. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { VersionedTransaction } from 'coin-packages/solana/message';
import { MINUTE, SECOND } from '@/utils/time';
import { blockhashSlotCache } from './blockhashSlotCache';
import { getSolanaNode, type SignatureStatus } from './connection';
import { blockhashOf } from './readBack';

export enum SolanaTxVerdict {
  Landed = 'Landed',
  Pending = 'Pending',
  Expired = 'Expired',
}

export interface SolanaTxReference {
  /** The first signature is the transaction ID. */
  signature: string;
  recentBlockhash: string;
}

const NAME = 'SolanaTxVerifier';

export function readSignedTransaction(signedHex: string): SolanaTxReference {
  const { signatures, message } = VersionedTransaction.deserialize(hexToBytes(signedHex));
  return {
    signature: base58.encode(signatures[0] ?? new Uint8Array()),
    recentBlockhash: blockhashOf(message),
  };
}

/** Also true for failed transactions: they are in a block, and cost the fee. */
const isLanded = (status: SignatureStatus | null): boolean =>
  status?.confirmationStatus === 'confirmed' || status?.confirmationStatus === 'finalized';

/** A block hash is valid for 150 slots of 0.2 seconds, or a little longer. */
const BLOCKHASH_LIVES_MS = 45 * SECOND;
/** No node lags further behind than this. */
const LAG_MS = 10 * MINUTE;

/**
 * The slot at which a node reports the block hash as expired; undefined if that isn't certain. The phone's clock has to agree:
 * otherwise, a dishonest node could deny a payment right away, and have it sent twice.
 */
async function proveBlockhashExpired(blockhash: string): Promise<number | undefined> {
  const { context, value: isValid } = await getSolanaNode().isBlockhashValid(blockhash);
  const { slot: fetchedAt, at } = blockhashSlotCache.getOrAdd(blockhash);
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

/**
 * An input of a Bitcoin-like transaction. The card has got the outputs before, and shows them; here it makes sure that they
 * are the ones that it signs.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { OutScript } from '@scure/btc-signer/payment.js';
import { RawOutput, RawTx } from '@scure/btc-signer/script.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { decodeRlp, formatUnits } from 'ethers/utils';
import { toAddress } from '../../services/nodes/scripts';
import type { ProgramCard, Signing } from '../scripts/program';
import { keyPath, symbolOf } from './keyId';

const twice = (data: Uint8Array) => sha256(sha256(data));
const isSame = (a: Uint8Array, b: Uint8Array) => bytesToHex(a) === bytesToHex(b);

/** Outputs as a transaction has them, one behind the other. */
function readOutputs(data: Uint8Array) {
  const outputs: { amount: bigint; script: Uint8Array }[] = [];
  for (let at = 0; at < data.length; ) {
    // No script that an app pays to is longer than a byte can say.
    const end = at + 9 + (data[at + 8] ?? 0);
    outputs.push(RawOutput.decode(data.subarray(at, end)));
    at = end;
  }
  if (!outputs.length) throw new Error('No outputs');
  return outputs;
}

/** Ends with the outputs' hash, lock time and hash type (BIP 143). */
const WITNESS_TAIL = 32 + 4 + 4;
const WITNESS_HEAD = 4 + 32 + 32 + 36;

/** The hash type, which follows the message of an input without a witness. */
const HASH_TYPE_BYTES = 4;

/** Whether the message covers these outputs, and spends from this key. */
function covers(message: Uint8Array, outputs: Uint8Array, publicKey: Uint8Array): boolean {
  const script = OutScript.encode({ type: 'pkh', hash: hash160(publicKey) });
  const outputsHash = message.subarray(-WITNESS_TAIL, -WITNESS_TAIL + 32);
  const witnessScript = message.subarray(WITNESS_HEAD + 1, -WITNESS_TAIL - 8 - 4);
  if (isSame(outputsHash, twice(outputs))) return isSame(witnessScript, script);
  const transaction = RawTx.decode(message.subarray(0, -HASH_TYPE_BYTES));
  const own = transaction.inputs.filter(({ finalScriptSig }) => finalScriptSig.length);
  return (
    isSame(concatBytes(...transaction.outputs.map(output => RawOutput.encode(output))), outputs) &&
    own.length === 1 &&
    own.every(({ finalScriptSig }) => isSame(finalScriptSig, script))
  );
}

/** Outputs that are shown with Bitcoin's own addresses, on Bitcoin Cash too. */
const BITCOIN_FORM = 0x01;

export interface Change {
  keyId: Uint8Array;
  /** 01 for the address of a script. */
  type: number;
}

/** Comes back to the card's own key, which it need not show. */
function isChange(script: Uint8Array, { keyId, type }: Change, card: ProgramCard): boolean {
  const hash = hash160(card.publicKeyAt(keyPath(keyId)));
  const nested = hash160(OutScript.encode({ type: 'wpkh', hash }));
  return isSame(script, OutScript.encode(type ? { type: 'sh', hash: nested } : { type: 'pkh', hash }));
}

/** Index of the input, digest, read type, key ID, and the message that was hashed. */
export function readInput(
  record: Uint8Array,
  { bytes: outputs, form }: { bytes: Uint8Array; form: number },
  change: Change | undefined,
  card: ProgramCard,
): Signing {
  const items = decodeRlp(record) as string[];
  const [, digest, , keyId, message] = items.map(item => hexToBytes(item.slice(2)));
  if (items.length !== 5 || !digest || !keyId || !message) throw new Error('No record of an input');
  const path = keyPath(keyId);
  if (!isSame(digest, twice(message))) throw new Error('The digest of another message');
  if (!covers(message, outputs, card.publicKeyAt(path))) throw new Error('Other outputs, or another key');
  const symbol = symbolOf(keyId);
  const formOf = form === BITCOIN_FORM ? 'BTC' : symbol;
  const screen = readOutputs(outputs)
    .filter(({ script }) => !(change && isChange(script, change, card)))
    .flatMap(({ amount, script }) => [
      `${formatUnits(amount, 8)} ${symbol}`,
      `to ${toAddress(formOf, script)}`,
    ]);
  return { path, curve: SignCurve.SECP256K1, data: digest, screen };
}

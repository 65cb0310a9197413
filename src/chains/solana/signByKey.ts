/*
 * Signs raw data with a key that takes bytes. A bare message yields just its signature in hex. The
 * wallet's own transaction is compiled from its fields first, while finished transactions are read
 * as they are; both then get the signature added.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { addSignature, type WholeMessage } from 'coin-packages/solana/cosigning';
import { SIGNATURE_LENGTH_IN_BYTES } from 'coin-packages/solana/message';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { compileOwnTransaction, readMessage, readWholeMessages, toOwnTransaction } from './solanaSigning';

type Sign = (message: Uint8Array) => Promise<Uint8Array>;

const unsigned = () => new Uint8Array(SIGNATURE_LENGTH_IN_BYTES);

/** For keys that sign raw bytes: the software wallet, and cards with newer firmware. */
export async function signByKey(rawData: SolanaRawData, sign: Sign): Promise<string> {
  const message = readMessage(rawData);
  if (message) return bytesToHex(await sign(message));
  // The signature covers the serialized message only, not the list of signatures.
  const signWhole = async (whole: WholeMessage) =>
    bytesToHex(addSignature(whole, await sign(whole.message.serialize())).serialize());
  const own = toOwnTransaction(rawData);
  if (own)
    return signWhole({ signatures: [unsigned()], message: compileOwnTransaction(own, rawData.fromAddress) });
  const signed: string[] = [];
  for (const whole of readWholeMessages(rawData)) signed.push(await signWhole(whole));
  // A batch stays a JSON array in its original order, even with a single entry.
  return rawData.dataType === SolDataType.transactions ? JSON.stringify(signed) : (signed[0] ?? '');
}

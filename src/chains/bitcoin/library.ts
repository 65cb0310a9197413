/** What needs the library of Bitcoin's transactions. It is loaded when a payment is signed. */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import { signECDSA, signSchnorr, taprootTweakPrivKey } from '@scure/btc-signer/utils.js';
import { ScriptType, type UtxoChain } from 'coin-packages/bitcoin/chains';
import {
  composeFinalTransaction,
  createUnsignedTransactions,
  digestsOf,
  readableOf,
  tweak,
  type UtxoPayment,
} from 'coin-packages/bitcoin/library';
import { delay } from '@/utils/delay';

/** Of each digest, in their order: in DER, and 64 bytes for taproot. */
type SignDigests = (digests: Uint8Array[]) => Promise<Uint8Array[]>;

/** The signed transaction in hex, by whoever has the key. */
export async function signPayment(
  chain: UtxoChain,
  payment: UtxoPayment,
  publicKey: Uint8Array,
  sign: SignDigests,
): Promise<string> {
  const spent = payment.scriptType === ScriptType.P2TR ? tweak(publicKey) : publicKey;
  const unsigned = createUnsignedTransactions(chain, payment, () => spent);
  return composeFinalTransaction(unsigned, await sign(digestsOf(unsigned)));
}

/** By a card that reads what it signs: the message of each input, and the outputs that all of them cover. */
export async function signReadablePayment(
  chain: UtxoChain,
  payment: UtxoPayment,
  publicKey: Uint8Array,
  sign: (messages: Uint8Array[], outputs: Uint8Array) => Promise<Uint8Array[]>,
): Promise<string> {
  const unsigned = createUnsignedTransactions(chain, payment, () => publicKey);
  const { messages, outputs } = readableOf(unsigned);
  return composeFinalTransaction(unsigned, await sign(messages, outputs));
}

/** With the phone's own key. Each takes a phone a moment: the screen stays alive between them. */
export function createSigner({ scriptType }: UtxoPayment, privateKey: Uint8Array): SignDigests {
  const tweaked = scriptType === ScriptType.P2TR ? taprootTweakPrivKey(privateKey) : undefined;
  return async digests => {
    const signatures: Uint8Array[] = [];
    for (const digest of digests) {
      signatures.push(tweaked ? signSchnorr(digest, tweaked) : signECDSA(digest, privateKey));
      await delay(0);
    }
    return signatures;
  };
}

export function readTransaction(hex: string): { txId: string; inputs: { txId: string; index: number }[] } {
  const transaction = Transaction.fromRaw(hexToBytes(hex), {
    allowUnknownInputs: true,
    allowUnknownOutputs: true,
    disableScriptCheck: true,
  });
  const inputs = Array.from({ length: transaction.inputsLength }, (_, position) => {
    const { txid = new Uint8Array(), index = 0 } = transaction.getInput(position);
    return { txId: bytesToHex(txid), index };
  });
  return { txId: transaction.id, inputs };
}

/** What needs the library of Bitcoin's transactions. It is loaded when a payment is signed. */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { Transaction } from '@scure/btc-signer/transaction.js';
import { signECDSA, signSchnorr, taprootTweakPrivKey } from '@scure/btc-signer/utils.js';
import { ScriptType, type UtxoChain } from 'coin-packages/bitcoin/chains';
import {
  composeFinalTransaction,
  createUnsignedTransactions,
  digestsOf,
  pubkeyToOutScript,
  tweak,
  type UtxoPayment,
} from 'coin-packages/bitcoin/library';

interface KeyPair {
  publicKey: Uint8Array;
  privateKey: Uint8Array;
}

/** The signed transaction in hex. */
export function signPayment(chain: UtxoChain, payment: UtxoPayment, key: KeyPair): string {
  const isTaproot = payment.scriptType === ScriptType.P2TR;
  const publicKey = isTaproot ? tweak(key.publicKey) : key.publicKey;
  const unsigned = createUnsignedTransactions(chain, payment, () => publicKey);
  const tweaked = isTaproot ? taprootTweakPrivKey(key.privateKey) : undefined;
  const signatures = digestsOf(unsigned).map(digest =>
    tweaked ? signSchnorr(digest, tweaked) : signECDSA(digest, key.privateKey),
  );
  return composeFinalTransaction(unsigned, signatures);
}

/** The script of a key's own outputs, in hex. */
export const scriptOfKey = (publicKey: Uint8Array, scriptType: ScriptType): string =>
  bytesToHex(pubkeyToOutScript(scriptType === ScriptType.P2TR ? tweak(publicKey) : publicKey, scriptType));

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

import { bytesToHex } from '@noble/hashes/utils.js';
import { coin, tx, utils } from 'card-sdk';
import { scripts } from 'maker-data/kaspa/scripts.table';
import { schnorr } from '@/utils/curves/secp256k1';
import { changeBlock } from '../bitcoin/arguments';
import { bytesField, numberField } from '../engine/argument';
import { signAllOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { addressToOutScript, ScriptType } from './address';
import { hashInputs, type Transaction } from './transaction';

/** The coin's level of a path: 111111, hardened. */
export const COIN_TYPE = '8001b207';

/** Long enough for an ECDSA key. */
const PAYLOAD_BYTES = 33;

export interface KasSignTxData extends SignTxData {
  /** All inputs, and the change, belong to the address of the index. */
  transaction: Transaction;
}

/** Kaspa on cards that run scripts: one approval, one Schnorr signature for each input. */
export class KAS extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  /** The signed transaction as JSON. */
  async signTransaction({ transaction, ...request }: KasSignTxData): Promise<string> {
    const { inputs, outputs } = transaction;
    const [recipient] = outputs;
    if (!recipient) throw new Error('KAS >>> no recipient');
    const { scriptType, outPubkeyOrHash } = addressToOutScript(recipient.address);
    const path = await utils.getPath(this.coinType, request.addressIndex);
    const value = transaction.getChange();
    const signatures = await signAllOnCard(request, {
      script: scripts.TRANSFER,
      common: [
        '00',
        ...hashInputs(inputs).map(bytesToHex),
        numberField(scriptType, 1, 'script type'),
        numberField(recipient.value, 8, 'amount'),
        bytesField(bytesToHex(outPubkeyOrHash).padStart(PAYLOAD_BYTES * 2, '0'), PAYLOAD_BYTES, 'recipient'),
        ...changeBlock(value ? { value, path } : undefined, ScriptType.P2PK_SCHNORR),
      ],
      items: inputs.map(input => ({
        path,
        fields: [
          bytesField(input.txId, 32, 'txId'),
          numberField(input.vout, 4, 'vout'),
          numberField(input.value, 8, 'value'),
        ],
        send: tx.command.executeUtxoSegmentScript,
      })),
      signatureType: tx.SignatureType.DER,
    });
    return transaction.attach(signatures).getMessage();
  }
}

/** The index of the first digest that the key hasn't signed, or -1. */
export const findWrongSignature = (
  digests: readonly Uint8Array[],
  signatures: readonly Uint8Array[],
  xOnlyPublicKey: Uint8Array,
): number =>
  digests.findIndex((digest, index) => {
    const signature = signatures[index];
    return signature?.length !== 64 || !schnorr.verify(signature, digest, xOnlyPublicKey);
  });

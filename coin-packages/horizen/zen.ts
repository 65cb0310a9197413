/** For callers that still sign for Horizen's own chain. The wallet has given that coin up. */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { coin, tx, utils } from 'card-sdk';
import { scripts } from 'maker-data/horizen/scripts.table';
import { bytesField, numberField } from '../engine/argument';
import { type Item, signAllOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import type { PreparedInput, ZenBlock, ZenPayment } from './library';

/** The coin's level of a path: 121, hardened. */
export const COIN_TYPE = '80000079';

/**
 * There is no single address index: each input names its own, and so does the change.
 */
export type ZenSignTxData = Omit<SignTxData, 'addressIndex'> & ZenPayment;

const HEIGHT_BYTES = 4;

const blockFields = ({ blockHash, blockHeight }: ZenBlock) => [
  bytesField(blockHash, 32, 'blockHash'),
  numberField(blockHeight, HEIGHT_BYTES, 'blockHeight'),
];

/**
 * The height arrives as bytes, 00c8 for 200. Height 0 is stored as no bytes at all, and BigInt
 * would throw on a bare "0x", hence the `|| 0`.
 */
const inputFields = ({ txid, index, sequence, blockHash, blockHeight }: PreparedInput) => [
  bytesField(bytesToHex(txid), 32, 'preTxHash'),
  numberField(index, 4, 'preIndex'),
  numberField(sequence, 4, 'sequence'),
  bytesField(bytesToHex(blockHash), 32, 'blockHash'),
  numberField(BigInt(`0x${bytesToHex(blockHeight) || 0}`), HEIGHT_BYTES, 'blockHeight'),
];

/**
 * The room that a path takes in the argument, needed to fill the gap when there is no change.
 */
const PATH_BYTES = 21;

/**
 * Horizen on cards that run scripts. The chain was shut down and its coins have moved elsewhere. This remains for
 * people who must prove that they owned old coins; no screen uses it.
 */
export class ZEN extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  /** The signed transaction in hex. */
  async signTransaction(request: ZenSignTxData): Promise<string> {
    const { transport, appPrivateKey, appId, scriptType, inputs, output, change } = request;
    const { horizen: library } = await import('../utxo/library');
    // An unknown type is refused before the card is asked for anything.
    library.requireScriptType('signTransaction', scriptType);
    // Keys are read before the payment is prepared, because `createUnsignedTransactions` looks
    // them up synchronously. They are read one after another, and once per index: two inputs and
    // change at index 0 need one reading.
    const keys = new Map<number, Uint8Array>();
    for (const { addressIndex } of change ? [...inputs, change] : inputs) {
      if (keys.has(addressIndex)) continue;
      const key = await this.getPublicKey(transport, appPrivateKey, appId, addressIndex);
      keys.set(addressIndex, hexToBytes(key));
    }
    const prepared = library.createUnsignedTransactions(request, index => keys.get(index));
    const paid = library.addressToOutScript(output.address);
    const pathOf = (addressIndex: number) => utils.getPath(this.coinType, addressIndex);
    // Flag, amount, block and path: 1 + 8 + 32 + 4 + 21 = 66 bytes. Without change, as many zeros
    // stand in `common`, so the argument keeps its length.
    const changeFields = change && [
      ...['01', numberField(BigInt(change.value), 8, 'change')],
      ...[...blockFields(change), await pathOf(change.addressIndex)],
    ];
    // Items keep the order of the inputs. The final transaction pairs signatures with inputs by
    // position, so this order must not change.
    const items = prepared.inputs.map(
      async (input, index): Promise<Item> => ({
        path: await pathOf(inputs[index]?.addressIndex ?? 0),
        fields: inputFields(input),
        send: tx.command.executeUtxoSegmentScript,
      }),
    );
    // Every item brings its own path; the request has no index, so 0 is put in.
    const signatures = await signAllOnCard(
      { ...request, addressIndex: 0 },
      {
        script: scripts.TRANSFER,
        common: [
          ...['00', numberField(scriptType, 1, 'script type')],
          numberField(paid.scriptType, 1, 'script type'),
          numberField(BigInt(output.value), 8, 'amount'),
          ...[bytesToHex(paid.outHash), ...blockFields(output)],
          ...(changeFields ?? ['00'.repeat(1 + 8 + 32 + HEIGHT_BYTES + PATH_BYTES)]),
        ],
        items: await Promise.all(items),
        signatureType: tx.SignatureType.DER,
      },
    );
    // Throws if an input has no signature.
    return bytesToHex(library.composeFinalTransaction(scriptType, prepared, signatures));
  }
}

/*
 * Signs a Zcash payment by running a script on the card, which returns one signature for each
 * input. The request is used twice: as fields for the card, and as the unsigned transaction that
 * the library later joins with the signatures. Both have to describe the same bytes, or the
 * signatures don't match. The card's type and firmware are read first, because they decide whether
 * scripts can run at all and which transaction version is built.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { CardType, coin, info, tx, utils } from 'card-sdk';
import { SDKError } from 'card-sdk/error';
import { scripts } from 'maker-data/zcash/scripts.table';
import { changeBlock, recipient } from '../bitcoin/arguments';
import { bytesField, numberField } from '../engine/argument';
import { signAllOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { addressToOutScript } from './address';
import type { ZcashPayment } from './library';

/** The coin's level of a path: 133, hardened. */
export const COIN_TYPE = '80000085';

/** The first Uvo firmware that signs the newer form of transactions. */
export const ZEC_V5_MIN_SE_VERSION = 348;

/**
 * Never for Ro, from 348 on for Uvo (347 gives false, 348 gives true), and at any version for
 * other types.
 */
export const shouldSignV5 = (cardType: CardType, seVersion: number): boolean =>
  cardType !== CardType.Ro && (cardType !== CardType.Uvo || seVersion >= ZEC_V5_MIN_SE_VERSION);

/** The consensus branches that take version 4, from Sapling to NU6.1. Since NU7, it is invalid (ZIP-2003). */
const BRANCHES_WITH_V4: readonly number[] = [
  0x76b809bb, 0x2bb40e60, 0xf5b9230b, 0xe9ff75a6, 0xc2d6d0b4, 0xc8e71055, 0x4dec4df0,
];

export function assertRoSeVersionSupportsZecScript(cardType: CardType, seVersion: number): void {
  if (cardType !== CardType.Ro || seVersion < info.RO_SIGNING_ONLY_SE_VERSION) return;
  throw new SDKError(
    'assertRoSeVersionSupportsZecScript',
    'Quendalion Ro with signing-only firmware cannot run scripts; use @quendalion/ro-signer instead of @quendalion/zec',
  );
}

export type ZecSignTxData = SignTxData & ZcashPayment;

/**
 * Both have to equal the library's SEQUENCE and LOCK_TIME, which end up in the transaction.
 */
const SEQUENCE = 'ffffffff';
const LOCK_TIME = '00000000';

/** Zcash on cards that run scripts: one approval, one signature for each input. */
export class ZEC extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  /** The signed transaction in hex. */
  async signTransaction(request: ZecSignTxData): Promise<string> {
    const { transport, appPrivateKey, appId, addressIndex, inputs, output, change } = request;
    const { cardType } = transport;
    const seVersion = await info.getSEVersion(transport);
    assertRoSeVersionSupportsZecScript(cardType, seVersion);
    const isV5 = shouldSignV5(cardType, seVersion);
    const { zcash: library } = await import('../utxo/library');
    const publicKey = await this.getPublicKey(transport, appPrivateKey, appId, addressIndex);
    // Needs the card's key, because the change goes to the script of that key. An unreadable
    // recipient throws here, before the card is asked to sign.
    const unsigned = library.createUnsignedTransactions(request, hexToBytes(publicKey));
    const paid = addressToOutScript(output.address);
    const path = await utils.getPath(this.coinType, addressIndex);
    // Version 4 sends an expiry height of 0, because its composer writes four zero bytes there
    // whatever the request says. The items follow the order of the inputs, since the composer
    // finds each signature by its input's position.
    const signatures = await signAllOnCard(request, {
      uvoVersion: BRANCHES_WITH_V4.includes(request.branchId) ? undefined : ZEC_V5_MIN_SE_VERSION,
      script: isV5 ? scripts.TRANSFER_V5 : scripts.TRANSFER,
      common: [
        '00',
        numberField(request.branchId, 4, 'branchId'),
        LOCK_TIME,
        numberField(isV5 ? request.expiryHeight : 0, 4, 'expiryHeight'),
        ...recipient({ scriptType: paid.scriptType, payload: paid.outHash, value: BigInt(output.value) }),
        ...changeBlock(change && { value: BigInt(change.value), path }, request.scriptType),
      ],
      items: inputs.map(({ preTxHash, preIndex, preValue }) => ({
        path,
        fields: [
          bytesField(preTxHash, 32, 'preTxHash'),
          numberField(preIndex, 4, 'preIndex'),
          numberField(BigInt(preValue), 8, 'preValue'),
          SEQUENCE,
        ],
        send: tx.command.executeUtxoSegmentScript,
      })),
      signatureType: tx.SignatureType.DER,
    });
    // The composer, the script and the expiry height all depend on `isV5` and have to change
    // together.
    const compose = isV5 ? library.composeFinalV5Transaction : library.composeFinalTransaction;
    return bytesToHex(compose(unsigned, signatures));
  }
}

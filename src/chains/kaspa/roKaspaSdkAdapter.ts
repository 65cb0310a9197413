/*
 * Signs Kaspa payments on the Ro card, in one of two ways. Firmware that only signs gets bare
 * digests, so the transaction is built, checked and completed here, while other firmware takes the
 * inherited route. As the card sees only digests on the first route, the app compares the outputs'
 * scripts, the public key and the finished signatures with the sender's account. Each check throws
 * its own error, and nothing is returned for broadcast until all have passed.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { PathType } from 'card-sdk/commands.table';
import { encodeAddress, payToAddrScript, toXOnly } from 'coin-packages/kaspa/address';
import { findWrongSignature } from 'coin-packages/kaspa/kas';
import type { Transaction } from 'coin-packages/kaspa/transaction';
import { QDFlowType } from '@/utils/cardId';
import type { BtcRawData, BtcSignRequest } from '../bitcoin/btcRawData';
import type { UnspentOutput } from '../bitcoin/unspent';
import { RoSchnorrSigner } from '../wallet/ro/roSchnorrSigner';
import { getRoAppCredentials } from '../wallet/ro/roSigner';
import { KaspaSdkAdapter } from './kaspaSdkAdapter';
import { KasSignDataMapper } from './kasSignDataMapper';

export class RoKaspaUtxoFromAddressMismatchError extends Error {
  override readonly name = 'RoKaspaUtxoFromAddressMismatchError';
}

export class RoKaspaAccountMismatchError extends Error {
  override readonly name = 'RoKaspaAccountMismatchError';
}

export class RoKaspaInvalidSignatureError extends Error {
  override readonly name = 'RoKaspaInvalidSignatureError';
}

export const RoKaspaTxBuilder = {
  buildUnsignedTransaction(rawData: BtcRawData): Transaction {
    // Without a fee the list is empty and passes this check, but mapTransactionByRawData then
    // throws because the fee is required.
    RoKaspaTxBuilder.assertUtxosOwnedBy(rawData.fee?.selectedUtxos ?? [], rawData.fromAddress);
    return KasSignDataMapper.mapTransactionByRawData(rawData);
  },

  assertUtxosOwnedBy(utxos: readonly UnspentOutput[], fromAddress: string): void {
    // Ownership is decided by the locking script: an output belongs to the sender if its script is
    // the one that pays the sender's address. bytesToHex gives lowercase, so script_hex is
    // lowercased to match.
    const script = bytesToHex(payToAddrScript(fromAddress));
    const other = utxos.find(({ script_hex }) => script_hex.toLowerCase() !== script);
    if (!other) return;
    throw new RoKaspaUtxoFromAddressMismatchError(
      `RoKaspaTxBuilder >>> utxo ${other.txId}:${other.output_no} does not belong to the from address`,
    );
  },

  assertPublicKeyMatchesAccount(publicKey: string, address: string): void {
    // Only the x coordinate goes into a Schnorr address, so the key is reduced to it first. The
    // comparison is exact, and an address of another kind cannot match.
    const derived = encodeAddress(toXOnly(publicKey));
    if (derived === address) return;
    throw new RoKaspaAccountMismatchError(
      `RoKaspaTxBuilder >>> public key address ${derived} does not match ${address}`,
    );
  },

  assertSignaturesMatch(
    digests: readonly Uint8Array[],
    signatures: readonly Uint8Array[],
    publicKey: string,
  ): void {
    // Gives the index of the first signature that fails, or a negative number if all are valid.
    // Index 0 is therefore a failure, and the test must not be for truthiness.
    const wrong = findWrongSignature(digests, signatures, hexToBytes(toXOnly(publicKey)));
    if (wrong < 0) return;
    throw new RoKaspaInvalidSignatureError(
      `RoKaspaTxBuilder >>> signature of input ${wrong} does not match the public key`,
    );
  },
};

/** Signs for Kaspa on the Ro card. */
export class RoKaspaSdkAdapter extends KaspaSdkAdapter {
  /**
   * Field initializers run after super() has returned, so the SDK handed to the parent constructor
   * is available here.
   */
  readonly #signer = new RoSchnorrSigner(this.getSdk(), PathType.BIP32);

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: BtcSignRequest): Promise<string> {
    const { rawData, ...callbacks } = request;
    const credentials = await getRoAppCredentials();
    // Decided before anything is built, since the parent's signData makes its own transaction from
    // the same request.
    if (!(await this.#signer.isSigningOnlyFirmware(credentials))) return super.signData(request);
    const transaction = RoKaspaTxBuilder.buildUnsignedTransaction(rawData);
    const addressIndex = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const publicKey = await this.#signer.getPublicKey(credentials, addressIndex);
    // Comes before signing, so that a different card or a wrong index is noticed before any digest
    // is sent.
    RoKaspaTxBuilder.assertPublicKeyMatchesAccount(publicKey, rawData.fromAddress);
    const digests = transaction.getDigests();
    // There is one request for each digest, all with the same address index, because every input
    // belongs to the one sender. The order must be kept: the check and attach match signatures to
    // inputs by position.
    const requests = digests.map(digest => ({ addressIndex, digest: bytesToHex(digest) }));
    const answers = await this.#signer.signSchnorr(credentials, requests, callbacks);
    const signatures = answers.map(hexToBytes);
    RoKaspaTxBuilder.assertSignaturesMatch(digests, signatures, publicKey);
    return KasSignDataMapper.mapTransactionHex(transaction.attach(signatures).getMessage());
  }
}

/*
 * Signs Aptos transfers on two kinds of cards. Both ways turn the raw data into a transaction with
 * toTransaction, which needs a complete fee, so the estimate has to come first. The Ro adapter
 * first tries to open a key on the card and signs the encoded transfer with it. Without a key it
 * falls back on the signing of its base class.
 */
import APTOS, { pathOf } from 'coin-packages/aptos/aptos';
import {
  type AptosTransaction,
  encodeTransfer,
  toAptosAddress,
  toSignable,
  toSigned,
} from 'coin-packages/aptos/transaction';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { QDFlowType } from '@/utils/cardId';
import { createSignTxData, onlyFor } from '../wallet/cardCoins';
import { CardSeedSdkAdapter } from '../wallet/cardSeedSdkAdapter';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { type AptosRawData, type AptosSignRequest, AptosTransferMapper } from './aptosRawData';

const NAME = 'AptosSdkAdapter';

/**
 * Throws for the first missing part of the fee. Zero and empty text count as missing, but the
 * sequence number '0' passes.
 */
function toTransaction({ fee = {}, fromAddress, toAddress, amount }: AptosRawData): AptosTransaction {
  const { amount: txFee, gasLimit, chainId, sequenceNumber } = fee;
  const missing = (name: string) => new Error(`${NAME}.signData >>> fee.${name} is undefined.`);
  if (!txFee) throw missing('amount');
  if (!gasLimit) throw missing('gasLimit');
  if (!chainId) throw missing('chainId');
  if (!sequenceNumber) throw missing('sequenceNumber');
  const transfer = { fromAddress, toAddress, amount, txFee, gasLimit, chainId, sequenceNumber };
  // The 180 seconds until expiry start here, so call this as late as possible.
  return AptosTransferMapper.mapTransaction(transfer);
}

/** Signs for Aptos on the Uvo and Ro cards. */
export class AptosSdkAdapter extends CardSeedSdkAdapter<APTOS> {
  constructor(flow: QDFlowType) {
    super(CoinType.APTOS, flow, new APTOS());
  }

  /** Resolves to the signed transaction in hex. */
  async signData({ rawData, ...callbacks }: AptosSignRequest): Promise<string> {
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    // Built before the request for the card, so an incomplete fee fails early.
    const transaction = toTransaction(rawData);
    const request = await createSignTxData(getAddrIndexInDecimals(keyId), {
      ...callbacks,
      cardId: this.cardId,
      ...onlyFor(rawData.fromAddress, toAptosAddress),
    });
    return this.sdkUvo.signTransaction({ ...request, transaction });
  }
}

/** The same for the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoAptosSdkAdapter extends AptosSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: AptosSignRequest): Promise<string> {
    const { rawData } = request;
    const path = pathOf(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    const key = await this.#signer.openKey(request, path, toAptosAddress);
    // The base class builds its own transaction, with its own expiry.
    if (!key) return super.signData(request);
    // Encoded once, after the key is open. The signature and the result have to use the same
    // bytes: a second encoding could carry a later expiry, and the signature wouldn't fit it.
    const raw = encodeTransfer(toTransaction(rawData));
    return toSigned(raw, key.publicKey, await key.sign(toSignable(raw)));
  }
}

/*
 * Turns raw data with a complete fee into a signed operation in hex. Both adapters share
 * `prepare`, which converts XTZ to mutez and picks the kind of operation. The first adapter leaves
 * forging and signing to the card library's `sign`. The Ro adapter forges the bytes itself and has
 * the card sign their digest, but goes back to the inherited road if it can't open a key.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { pubKeyHexToStr, pubKeyToAddress } from 'coin-packages/tezos/names';
import {
  digestOf,
  forge,
  getSubmitTransaction,
  type Operation,
  type OperationKind,
} from 'coin-packages/tezos/operation';
import XTZ, { getXtzPath } from 'coin-packages/tezos/xtz';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { createSignTxData } from '../wallet/cardCoins';
import { CardSeedSdkAdapter } from '../wallet/cardSeedSdkAdapter';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { burnOf, toMutez } from './tezosFee';
import { XtzDataType, type XtzRawData, type XtzSignRequest } from './xtzRawData';

const NAME = 'TezosSdkAdapter';

/**
 * A union with one member per kind, which ties each kind to its own operation type. The compiler
 * thus refuses a 'Reveal' with the fields of a 'Delegation'.
 */
type Prepared = { [K in OperationKind]: { kind: K; operation: Operation<K> } }[OperationKind];

/** @param publicKey of the sender, in hex */
function prepare(rawData: XtzRawData, publicKey: string): Prepared {
  const { dataType, fromAddress, toAddress, amount, fee } = rawData;
  // All of these are strings, so a storage limit of '0' passes; only missing or empty values are
  // refused.
  if (!fee?.amount || !fee.branch || !fee.counter || !fee.gasLimit || !fee.storageLimit)
    throw new Error(`${NAME}.signData >>> invalid fee`);
  // For a shown fee of 0.06567 XTZ and a storage limit of 257, the signed fee is 65670 − 64250 =
  // 1420 mutez.
  const base = {
    branch: fee.branch,
    source: fromAddress,
    // The shown fee includes the burn; the signed one doesn't.
    fee: String(BigInt(toMutez(fee.amount)) - burnOf(BigInt(fee.storageLimit))),
    counter: fee.counter,
    gas_limit: fee.gasLimit,
    storage_limit: fee.storageLimit,
  };
  switch (dataType) {
    case XtzDataType.transfer:
      // '2.5' XTZ is signed as 2500000 mutez.
      return { kind: 'Transaction', operation: { ...base, amount: toMutez(amount), destination: toAddress } };
    case XtzDataType.reveal:
      return { kind: 'Reveal', operation: { ...base, public_key: pubKeyHexToStr(publicKey) } };
    case XtzDataType.delegate:
      return { kind: 'Delegation', operation: { ...base, delegate: toAddress } };
    case XtzDataType.undelegate:
      // Leaving out the delegate is what ends the delegation, so `toAddress` is ignored.
      return { kind: 'Undelegation', operation: base };
    default:
      throw new Error(`${NAME}.signData >>> unsupported dataType:${dataType}`);
  }
}

/** Signs for Tezos on the Uvo and Ro cards. */
export class TezosSdkAdapter extends CardSeedSdkAdapter<XTZ> {
  constructor(flow: QDFlowType) {
    super(CoinType.XTZ, flow, new XTZ());
  }

  /** Resolves to the signed operation in hex. */
  async signData({ rawData, ...callbacks }: XtzSignRequest): Promise<string> {
    const { fromAddress, index } = rawData;
    const addressIndex = await this.getFromAddressIndex(fromAddress, index);
    const request = await createSignTxData(addressIndex, { ...callbacks, cardId: this.cardId });
    const { transport, appPrivateKey, appId } = request;
    // The key is read over the transport of the request that also signs, so the check below
    // concerns the same card.
    const publicKey = await this.sdkUvo.getPublicKeyByPathType(transport, appPrivateKey, appId, addressIndex);
    // A different card or a wrong index is noticed here, before anything is signed.
    if (pubKeyToAddress(publicKey) !== fromAddress)
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    const { kind, operation } = prepare(rawData, publicKey);
    return this.sdkUvo.sign(kind, request, operation);
  }
}

/** The same for the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoTezosSdkAdapter extends TezosSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: XtzSignRequest): Promise<string> {
    const { rawData } = request;
    const path = getXtzPath(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    const key = await this.#signer.openKey(request, path, pubKeyToAddress);
    // Without a key, the inherited method starts again with a request of its own.
    if (!key) return super.signData(request);
    const { kind, operation } = prepare(rawData, key.publicKey);
    const forged = forge(kind, operation);
    // The signature covers the digest of `forged` and is joined to those same bytes. Forging again
    // with other values in between would make it invalid.
    return getSubmitTransaction(forged, await key.sign(hexToBytes(digestOf(forged))));
  }
}

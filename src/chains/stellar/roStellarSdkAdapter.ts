/*
 * Signs with an Ed25519 key that is opened on the card, and falls back to the script signing of
 * the parent class when no key can be opened. The key's path follows from the key ID of the
 * sending address.
 */
import { encodeAccountId } from 'coin-packages/stellar/address';
import { hashOf, toEnvelope } from 'coin-packages/stellar/transaction';
import { pathOf } from 'coin-packages/stellar/xlm';
import type { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import type { StellarSignRequest } from './stellarRawData';
import { getProtocal, StellarSdkAdapter } from './stellarSdkAdapter';
import { buildTransaction } from './stellarTransaction';

/** Signs for Stellar and the Kinesis networks on the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoStellarSdkAdapter extends StellarSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor(mainCoinType: CoinType) {
    super(mainCoinType, QDFlowType.QDRFlow);
  }

  override async signData(request: StellarSignRequest): Promise<string> {
    // Built before a key is opened, so a missing fee field throws first.
    const transaction = buildTransaction(request.rawData);
    const path = pathOf(getProtocal(await this.getFromAddressKeyId(request.rawData.fromAddress)));
    const key = await this.#signer.openKey(request, path, encodeAccountId);
    // The signature covers the transaction's hash. The fallback builds the transaction again from
    // the same request.
    return key ? toEnvelope(transaction, await key.sign(hashOf(transaction))) : super.signData(request);
  }
}

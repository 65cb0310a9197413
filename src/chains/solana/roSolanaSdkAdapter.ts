import { toBase58 } from 'coin-packages/solana/keys';
import { pathOf } from 'coin-packages/solana/solana';
import { QDFlowType } from '@/utils/cardId';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { signByKey } from './signByKey';
import type { SolanaSignRequest } from './solanaRawData';
import { SolanaSdkAdapter } from './solanaSdkAdapter';

/** Signs for Solana on the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoSolanaSdkAdapter extends SolanaSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: SolanaSignRequest): Promise<string> {
    const { rawData } = request;
    const path = pathOf(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    const key = await this.#signer.openKey(request, path, toBase58);
    if (!key) return super.signData(request);
    // The transaction began to age before the card was held.
    const blockhash = await request.latestBlockhashProvider?.fetchBlockhash();
    return signByKey(blockhash ? { ...rawData, fee: { ...rawData.fee, blockhash } } : rawData, key.sign);
  }
}

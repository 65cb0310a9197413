import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { toBase58 } from 'coin-packages/solana/keys';
import { pathOf } from 'coin-packages/solana/solana';
import { QDFlowType } from '@/utils/cardId';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { getRoAppCredentials } from '../wallet/ro/roSigner';
import { signByKey } from './signByKey';
import type { SolanaSignRequest } from './solanaRawData';
import { SolanaSdkAdapter } from './solanaSdkAdapter';

/** Signs for Solana on the card that is held to the phone. Its older firmware runs scripts, as the Uvo card does. */
export class RoSolanaSdkAdapter extends SolanaSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: SolanaSignRequest): Promise<string> {
    const credentials = await getRoAppCredentials();
    const { rawData, confirmingCallback } = request;
    const path = pathOf(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    if (toBase58(await this.#signer.getPublicKey(credentials, path)) !== rawData.fromAddress)
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    if (!(await this.#signer.isSigningOnlyFirmware(credentials))) return super.signData(request);
    return signByKey(rawData, async message => {
      const signature = await this.#signer.signEd25519(credentials, path, bytesToHex(message));
      confirmingCallback?.();
      return hexToBytes(signature);
    });
  }
}

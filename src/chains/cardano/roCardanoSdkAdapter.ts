import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { pathOf } from 'coin-packages/cardano/arguments';
import { QDFlowType } from '@/utils/cardId';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { getRoAppCredentials } from '../wallet/ro/roSigner';
import type { AdaSignRequest } from './adaRawData';
import { CardanoSdkAdapter } from './cardanoSdkAdapter';
import { signRequest } from './cardanoSigning';

/** Signs for Cardano on the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoCardanoSdkAdapter extends CardanoSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  /** Newer firmware signs anything. Which one it is shows when the card is held to the phone. */
  override validate(): void {}

  override async signData(request: AdaSignRequest): Promise<string> {
    const credentials = await getRoAppCredentials();
    if (!(await this.#signer.isSigningOnlyFirmware(credentials))) return super.signData(request);
    const accountKey = await this.#signer.getPublicKey(credentials, pathOf());
    return signRequest(request.rawData, accountKey, async (role, index, message) => {
      const path = pathOf(role, index);
      const signature = await this.#signer.signBip32Ed25519(credentials, path, bytesToHex(message));
      request.confirmingCallback?.();
      return hexToBytes(signature);
    });
  }
}

import { getCurrentTransport } from 'card/registry';
import { coin } from 'card-sdk';
import { logPayload } from 'card-sdk/utils/log';
import { type RoAppCredentials, RoSigner } from './roSigner';

/**
 * Ed25519 signatures. Paths are the caller's, as `utils.getPath` and `utils.getFullPath` write them; so is the look at
 * the public key before anything is signed.
 */
export class RoEd25519Signer {
  async isSigningOnlyFirmware(credentials: RoAppCredentials): Promise<boolean> {
    const isSupported = await new RoSigner(getCurrentTransport(), credentials).isSupported();
    console.info(`RoEd25519Signer >> isSigningOnlyFirmware=${isSupported}`);
    return isSupported;
  }

  getPublicKey = ({ appId, appPrivateKey }: RoAppCredentials, path: string): Promise<string> =>
    coin.getPublicKeyByPath(getCurrentTransport(), appId, appPrivateKey, path);

  /** 64 bytes. */
  async signEd25519(credentials: RoAppCredentials, path: string, message: string): Promise<string> {
    logPayload(`RoEd25519Signer >> signEd25519. path=${path}, message=`, message, console.info);
    return (await new RoSigner(getCurrentTransport(), credentials).signEd25519(path, message)).signature;
  }

  /** The same for keys of Cardano's kind. */
  async signBip32Ed25519(credentials: RoAppCredentials, path: string, message: string): Promise<string> {
    logPayload(`RoEd25519Signer >> signBip32Ed25519. path=${path}, message=`, message, console.info);
    return (await new RoSigner(getCurrentTransport(), credentials).signBip32Ed25519(path, message)).signature;
  }
}

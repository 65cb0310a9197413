/*
 * Reads Ed25519 keys from the card and has whole messages signed with them, each call through a
 * new `RoSigner`. `openKey` ties the steps together: it reads the key at a path, compares its
 * address with the sender's, asks for the firmware kind, and hands out a `sign` function bound to
 * that path. Nothing is kept between calls, so an interrupted signature starts again from the
 * beginning.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { getRoTransport } from 'card/registry';
import { coin } from 'card-sdk';
import { logPayload } from 'card-sdk/utils/log';
import type { SignRequest } from '../rawData';
import { getRoAppCredentials, type RoAppCredentials, RoSigner } from './roSigner';

/** The sender's key on an NFC card with newer firmware. */
export interface RoEd25519Key {
  /** In hex. */
  publicKey: string;
  /**
   * Takes the message itself, of any length, not a digest.
   */
  sign(message: Uint8Array): Promise<Uint8Array>;
}

/** Ed25519 signatures. Paths are in the format of `utils.getPath` and `utils.getFullPath`. */
export class RoEd25519Signer {
  async isSigningOnlyFirmware(credentials: RoAppCredentials): Promise<boolean> {
    const isSupported = await new RoSigner(getRoTransport(), credentials).isSupported();
    console.info(`RoEd25519Signer >> isSigningOnlyFirmware=${isSupported}`);
    return isSupported;
  }

  getPublicKey = ({ appId, appPrivateKey }: RoAppCredentials, path: string): Promise<string> =>
    coin.getPublicKeyByPath(getRoTransport(), appId, appPrivateKey, path);

  /**
   * Undefined on older firmware, which runs scripts like the Uvo card. Throws when the card belongs to another wallet.
   */
  async openKey(
    { rawData, confirmingCallback }: SignRequest,
    path: string,
    toAddress: (publicKey: string) => string,
  ): Promise<RoEd25519Key | undefined> {
    const credentials = await getRoAppCredentials();
    const publicKey = await this.getPublicKey(credentials, path);
    // An exact comparison: `toAddress` must give the same spelling and letter case as
    // `fromAddress`. It comes before the firmware check, so a card of another wallet is refused on
    // older firmware too.
    if (toAddress(publicKey) !== rawData.fromAddress)
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    if (!(await this.isSigningOnlyFirmware(credentials))) return undefined;
    const sign = async (message: Uint8Array) => {
      // Hex is what `signEd25519` expects: the bytes c0 ff ee go out as 'c0ffee'.
      const signature = await this.signEd25519(credentials, path, bytesToHex(message));
      // Runs only once the signature has arrived; if the card call fails, it isn't called.
      confirmingCallback?.();
      return hexToBytes(signature);
    };
    return { publicKey, sign };
  }

  /** 64 bytes. */
  async signEd25519(credentials: RoAppCredentials, path: string, message: string): Promise<string> {
    logPayload(`RoEd25519Signer >> signEd25519. path=${path}, message=`, message, console.info);
    return (await new RoSigner(getRoTransport(), credentials).signEd25519(path, message)).signature;
  }

  /** The same for Cardano's BIP32-Ed25519 keys. */
  async signBip32Ed25519(credentials: RoAppCredentials, path: string, message: string): Promise<string> {
    logPayload(`RoEd25519Signer >> signBip32Ed25519. path=${path}, message=`, message, console.info);
    return (await new RoSigner(getRoTransport(), credentials).signBip32Ed25519(path, message)).signature;
  }
}

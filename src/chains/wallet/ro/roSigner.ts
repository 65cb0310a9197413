import { coin, info, type Transport } from 'card-sdk';
import type { RawSignature } from 'card-sdk/coin/signData';
import { SignCurve } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { requireAppIdAndPrivateKey } from '../cardCoins';

export { SignCurve };

/** The credentials that a paired card expects. */
export interface RoAppCredentials {
  appId: string;
  appPrivateKey: AppPrivateKey;
}

/** Throws when this phone isn't paired with any card. */
export async function getRoAppCredentials(): Promise<RoAppCredentials> {
  const { appId, appPrivKey } = await requireAppIdAndPrivateKey();
  return { appId, appPrivateKey: appPrivKey };
}

/** Signs arbitrary data on the Ro card, with the key of any path. */
export class RoSigner {
  readonly appId: string;
  readonly appPrivateKey: AppPrivateKey;

  constructor(
    readonly transport: Transport,
    { appId, appPrivateKey }: RoAppCredentials,
  ) {
    this.appId = appId;
    this.appPrivateKey = appPrivateKey;
  }

  /** Whether the firmware signs digests. Older firmware runs scripts instead. */
  isSupported = (): Promise<boolean> => info.isSigningOnlyFirmware(this.transport);

  /** `data` is a digest of 32 bytes. */
  signSecp256k1 = (path: string, data: string): Promise<RawSignature & CanonicalSignature> =>
    this.sign(SignCurve.SECP256K1, path, data);
  signSchnorr = (path: string, data: string): Promise<RawSignature> =>
    this.sign(SignCurve.SCHNORR, path, data);
  /** `data` is the message itself. */
  signEd25519 = (path: string, data: string): Promise<RawSignature> =>
    this.sign(SignCurve.ED25519, path, data);
  signBip32Ed25519 = (path: string, data: string): Promise<RawSignature> =>
    this.sign(SignCurve.BIP32ED25519, path, data);

  sign<C extends SignCurve>(curve: C, path: string, data: string) {
    const { transport, appId, appPrivateKey } = this;
    return coin.signData({ transport, appId, appPrivateKey, path, curve, data });
  }
}

export default RoSigner;

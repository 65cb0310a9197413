import { coin, info, type Transport } from 'card-sdk';
import type { RawSignature } from 'card-sdk/coin/signData';
import { SignCurve } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import { requireAppIdAndPrivateKey } from '../cardCoins';

export { SignCurve };

/** What this application proves itself with to a card. */
export interface RoAppCredentials {
  appId: string;
  appPrivateKey: AppPrivateKey;
}

/** Fails before any card is asked for anything when this phone is paired with none. */
export async function getRoAppCredentials(): Promise<RoAppCredentials> {
  const { appId, appPrivKey } = await requireAppIdAndPrivateKey();
  return { appId, appPrivateKey: appPrivKey };
}

/** Has a Ro card sign what it is handed, with the key of any path. */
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

  /** Whether the card has firmware that signs digests. Older ones run scripts instead. */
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

/*
 * Collects Schnorr signatures for a list of digests, one card command per digest. `signSchnorr`
 * derives the path of each request and leaves the loop to `RoResumableSigning`, which returns what
 * an interrupted run has already signed and asks the card only for the rest.
 */
import { getRoTransport } from 'card/registry';
import { type coin, utils } from 'card-sdk';
import type { PathType } from 'card-sdk/commands.table';
import { SIGN_PATH_DEPTH, type SigningCallbacks } from './roCardSigner';
import { RoResumableSigning, type RoSigningRequest } from './roResumableSigning';
import { type RoAppCredentials, RoSigner } from './roSigner';

/** Schnorr signatures (secp256k1). Check first that the firmware supports them. */
export class RoSchnorrSigner {
  /** @param pathType says whether the key is tweaked for taproot first */
  constructor(
    private readonly ecdsaCoin: coin.ECDSACoin,
    private readonly pathType: PathType,
  ) {}

  async isSigningOnlyFirmware(credentials: RoAppCredentials): Promise<boolean> {
    const isSupported = await new RoSigner(getRoTransport(), credentials).isSupported();
    console.info(`RoSchnorrSigner >> isSigningOnlyFirmware=${isSupported}`);
    return isSupported;
  }

  /** The compressed key of an address. */
  getPublicKey = (
    { appId, appPrivateKey }: RoAppCredentials,
    addressIndex: number,
    purpose?: number,
  ): Promise<string> =>
    this.ecdsaCoin.getPublicKey(getRoTransport(), appPrivateKey, appId, addressIndex, purpose);

  /** Signatures of 64 bytes, in the order of the requests. */
  async signSchnorr(
    credentials: RoAppCredentials,
    requests: readonly RoSigningRequest[],
    { confirmingCallback }: SigningCallbacks = {},
  ): Promise<string[]> {
    const signer = new RoSigner(getRoTransport(), credentials);
    const { coinType } = this.ecdsaCoin;
    // The path type is part of the run's identity: the same digest signed with a tweaked and an
    // untweaked key gives different signatures, so one run must not resume the other.
    return RoResumableSigning.sign({
      signerKind: `RoSchnorrSigner/${this.pathType}`,
      coinType,
      requests,
      // Requests that were signed before an interruption don't come here again, so
      // `confirmingCallback` runs only for new signatures: after 2 of 5, three more times.
      signOne: async ({ addressIndex, purpose, digest }) => {
        const path = await utils.getPath(coinType, addressIndex, SIGN_PATH_DEPTH, this.pathType, purpose);
        const { signature } = await signer.signSchnorr(path, digest);
        confirmingCallback?.();
        return signature;
      },
    });
  }
}

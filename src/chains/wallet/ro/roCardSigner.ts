/**
 * How chains sign on the Ro card (NFC). Its newer firmware doesn't run scripts: the app builds the transaction, as for the
 * software wallet, and the card signs its digest.
 *
 * - secp256k1 account key: extend `RoAccountSdkAdapter`; example: `src/chains/ethereum/roEvmSdkAdapter.ts`.
 * - Ed25519: get the sender's key from `RoEd25519Signer.openKey`; example: `src/chains/sui/suiSdkAdapter.ts`.
 * - Others read the public key first, and throw when it isn't the sender's: the person may hold another card.
 * - Older firmware (`isSigningOnlyFirmware` is false) signs through the coin package, as the Uvo card does.
 *
 * Request all signatures of a transaction in one call. If the card is taken away too soon, the call throws
 * `RoSigningUtxosInterruptedError`, and the same call resumes where it stopped. For that, the same request has to build the
 * same bytes again.
 */
import { getRoTransport } from 'card/registry';
import { type coin, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import type { SignRequest } from '../rawData';
import { RoResumableSigning, type RoSigningRequest } from './roResumableSigning';
import { type RoAppCredentials, RoSigner } from './roSigner';

export type SigningCallbacks = Pick<SignRequest, 'confirmingCallback' | 'authorizedCallback'>;

/** purpose'/coin'/0'/0/index. */
export const SIGN_PATH_DEPTH = 5;

/** ECDSA signatures (secp256k1), one for each input of a transaction. */
export class RoCardSigner {
  constructor(private readonly ecdsaCoin: coin.ECDSACoin) {}

  /** In the order of the requests. */
  async signEcdsa(
    credentials: RoAppCredentials,
    requests: readonly RoSigningRequest[],
    { confirmingCallback, authorizedCallback }: SigningCallbacks = {},
  ): Promise<CanonicalSignature[]> {
    const transport = getRoTransport();
    const signer = new RoSigner(transport, credentials);
    const isSigningOnly = await signer.isSupported();
    console.info(
      `RoCardSigner >> signEcdsa. isSigningOnlyFirmware=${isSigningOnly}, inputs=${requests.length}`,
    );
    const { coinType } = this.ecdsaCoin;

    const signDigest = async ({ addressIndex, purpose, digest }: RoSigningRequest) => {
      const path = await utils.getPath(coinType, addressIndex, SIGN_PATH_DEPTH, PathType.BIP32, purpose);
      const { r, s } = await signer.signSecp256k1(path, digest);
      confirmingCallback?.();
      return { r, s };
    };
    const runScript = ({ addressIndex, purpose, digest }: RoSigningRequest) =>
      this.ecdsaCoin.signTxHash({
        ...credentials,
        transport,
        addressIndex,
        purpose,
        txHash: digest,
        signatureType: tx.SignatureType.Canonical,
        confirmCB: confirmingCallback,
        authorizedCB: authorizedCallback,
      });

    return RoResumableSigning.sign({
      signerKind: 'RoCardSigner',
      coinType,
      requests,
      signOne: isSigningOnly ? signDigest : runScript,
    });
  }

  /** The compressed key of an address. */
  getPublicKey = (
    { appId, appPrivateKey }: RoAppCredentials,
    addressIndex: number,
    purpose?: number,
  ): Promise<string> =>
    this.ecdsaCoin.getPublicKey(getRoTransport(), appPrivateKey, appId, addressIndex, purpose);

  getAccountPubKeyAndChainCode = ({ appId, appPrivateKey }: RoAppCredentials, purpose?: number) =>
    this.ecdsaCoin.getAccountPubKeyAndChainCode(getRoTransport(), appPrivateKey, appId, purpose);
}

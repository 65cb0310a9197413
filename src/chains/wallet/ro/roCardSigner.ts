/**
 * How a chain signs on a Ro card, the card that is held to the phone. Its newer firmware runs no scripts: the chain
 * builds the transaction itself, as for the phone's own keys, and has the digest of it signed.
 *
 * A chain with a secp256k1 account extends `RoAccountSdkAdapter`; `src/chains/ethereum/roEvmSdkAdapter.ts` is the example.
 * One with Ed25519 keys asks `RoEd25519Signer.openKey` for the sender's; `src/chains/sui/suiSdkAdapter.ts` is the example.
 * Any other reads the public key first, and goes no further when it isn't the sender's: somebody may hold another card by
 * now. Where `isSigningOnlyFirmware` says no, these chains sign by their card package, as on the Uvo card.
 *
 * All signatures of a transaction are asked for in one call. A card that is taken away halfway ends it with
 * `RoSigningUtxosInterruptedError`, and the same call made again goes on where it stopped: so the same request must build
 * the same transaction, byte by byte.
 */
import { getCurrentTransport } from 'card/registry';
import { type coin, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import type { SignRequest } from '../rawData';
import { RoResumableSigning, type RoSigningRequest } from './roResumableSigning';
import { type RoAppCredentials, RoSigner } from './roSigner';

export type SigningCallbacks = Pick<SignRequest, 'confirmingCallback' | 'authorizedCallback'>;

/** purpose'/coin'/0'/0/index. */
export const SIGN_PATH_DEPTH = 5;

/** ECDSA signatures with secp256k1 keys, as many as a transaction has inputs. */
export class RoCardSigner {
  constructor(private readonly ecdsaCoin: coin.ECDSACoin) {}

  /** In the order of the requests. */
  async signEcdsa(
    credentials: RoAppCredentials,
    requests: readonly RoSigningRequest[],
    { confirmingCallback, authorizedCallback }: SigningCallbacks = {},
  ): Promise<CanonicalSignature[]> {
    const transport = getCurrentTransport();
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
    this.ecdsaCoin.getPublicKey(getCurrentTransport(), appPrivateKey, appId, addressIndex, purpose);

  getAccountPubKeyAndChainCode = ({ appId, appPrivateKey }: RoAppCredentials, purpose?: number) =>
    this.ecdsaCoin.getAccountPubKeyAndChainCode(getCurrentTransport(), appPrivateKey, appId, purpose);
}

import { hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { coin, utils } from 'card-sdk';
import { type CanonicalSignature, toDer } from 'card-sdk/tx/signatureForms';
import { toRecoverable } from 'coin-packages/engine/recoverable';
import type { Signature } from 'ethers/crypto';
import type { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { isSameText } from '@/utils/texts';
import { CardAccountSdkAdapter } from '../cardAccountSdkAdapter';
import type { ChainAccount } from '../chain';
import type { RawData, SignRequest } from '../rawData';
import { RoCardSigner } from './roCardSigner';
import { getRoAppCredentials } from './roSigner';

/** Splits an account's path into purpose and coin type, in the card's format. */
function readAccountPath(path: string): { purpose: number; coinType: string } {
  const purpose = Number.parseInt(path.split('/')[1] ?? '', 10);
  return { purpose, coinType: utils.getFullPath({ pathString: path.replace('m/', '') }).slice(10, 18) };
}

function isSignatureOf(publicKey: string, digest: string, signature: CanonicalSignature): boolean {
  const hash = hexToBytes(digest.replace('0x', ''));
  return secp256k1.verify(toDer(signature), hash, hexToBytes(publicKey), { prehash: false, format: 'der' });
}

/** The key of one address on an NFC card. */
export interface RoKey {
  /** Compressed. */
  publicKey: string;
  /** Signs digests of 32 bytes, in the given order. Call it once for all inputs of a transaction. */
  sign(digests: readonly string[]): Promise<CanonicalSignature[]>;
}

/**
 * Base class for chains with a secp256k1 account key on the Ro card. A chain builds the transaction, has its digests signed
 * with the key from `openKey(request)`, and serializes the result. See `RoEvmSdkAdapter` for an example.
 */
export abstract class RoAccountSdkAdapter extends CardAccountSdkAdapter<RoCardSigner> {
  readonly #purpose: number;

  constructor(mainCoinType: CoinType, account: ChainAccount) {
    const { purpose, coinType } = readAccountPath(account.path);
    super(mainCoinType, QDFlowType.QDRFlow, account, new RoCardSigner(new coin.ECDSACoin(coinType)));
    this.#purpose = purpose;
  }

  protected assertKeyOf(fromAddress: string, publicKey: string): void {
    if (!isSameText(this.account.toAddress(hexToBytes(publicKey)), fromAddress))
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
  }

  /** Accepts any card of the set. Throws when the card belongs to another wallet. */
  protected async openKey({ rawData, ...callbacks }: SignRequest<RawData>): Promise<RoKey> {
    const { fromAddress, index } = rawData;
    const credentials = await getRoAppCredentials();
    const addressIndex = await this.getFromAddressIndex(fromAddress, index);
    const publicKey = await this.sdkUvo.getPublicKey(credentials, addressIndex, this.#purpose);
    this.assertKeyOf(fromAddress, publicKey);
    return {
      publicKey,
      sign: async digests => {
        const requests = digests.map(digest => ({ addressIndex, purpose: this.#purpose, digest }));
        const signatures = await this.sdkUvo.signEcdsa(credentials, requests, callbacks);
        signatures.forEach((signature, position) => {
          if (!isSignatureOf(publicKey, digests[position] ?? '', signature))
            throw new Error('The card has signed something else, or with another key');
        });
        return signatures;
      },
    };
  }

  /** A signature with its recovery value. */
  protected async signRecoverable(request: SignRequest<RawData>, digest: string): Promise<Signature> {
    const { publicKey, sign } = await this.openKey(request);
    const [signature] = await sign([digest]);
    if (!signature) throw new Error('RoAccountSdkAdapter >>> no signature');
    return toRecoverable(digest, signature, publicKey);
  }
}

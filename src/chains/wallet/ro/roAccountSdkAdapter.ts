import { hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { coin, utils } from 'card-sdk';
import type { CanonicalSignature } from 'card-sdk/tx/signatureForms';
import type { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';
import { CardAccountSdkAdapter } from '../cardAccountSdkAdapter';
import type { ChainAccount } from '../chain';
import type { RawData, SignRequest } from '../rawData';
import { RoCardSigner } from './roCardSigner';
import { getRoAppCredentials } from './roSigner';

/** Purpose and coin type of an account's path, as a card's coins have them. */
function readAccountPath(path: string): { purpose: number; coinType: string } {
  const purpose = Number.parseInt(path.split('/')[1] ?? '', 10);
  return { purpose, coinType: utils.getFullPath({ pathString: path.replace('m/', '') }).slice(10, 18) };
}

/** The key of one address, on the card that is held to the phone. */
export interface RoKey {
  /** Compressed. */
  publicKey: string;
  /** Signatures of 32 bytes each, in their order. To be called once for all that belongs together. */
  sign(digests: readonly string[]): Promise<CanonicalSignature[]>;
}

/**
 * The base of chains with a secp256k1 account on a Ro card. What is left for a chain: build what it signs, hand its
 * digests to `openKey(request)`, put it together. `RoEvmSdkAdapter` is the example.
 */
export abstract class RoAccountSdkAdapter extends CardAccountSdkAdapter<RoCardSigner> {
  readonly #purpose: number;

  constructor(mainCoinType: CoinType, account: ChainAccount) {
    const { purpose, coinType } = readAccountPath(account.path);
    super(mainCoinType, QDFlowType.QDRFlow, account, new RoCardSigner(new coin.ECDSACoin(coinType)));
    this.#purpose = purpose;
  }

  /** Any card of a set has the sender's key; a card of another wallet signs nothing. */
  protected async openKey({ rawData, ...callbacks }: SignRequest<RawData>): Promise<RoKey> {
    const { fromAddress, index } = rawData;
    const credentials = await getRoAppCredentials();
    const addressIndex = await this.getFromAddressIndex(fromAddress, index);
    const publicKey = await this.sdkUvo.getPublicKey(credentials, addressIndex, this.#purpose);
    if (!isSameText(this.account.toAddress(hexToBytes(publicKey)), fromAddress))
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    return {
      publicKey,
      sign: digests =>
        this.sdkUvo.signEcdsa(
          credentials,
          digests.map(digest => ({ addressIndex, purpose: this.#purpose, digest })),
          callbacks,
        ),
    };
  }
}

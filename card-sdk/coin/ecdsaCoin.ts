import { PathType } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';
import type { SignatureForms, SignatureType } from '../tx/signatureForms';
import { getPath } from '../utils/path';
import { derivePubKey, getPublicKeyByPath } from './publicKey';
import { type SignECDSARequest, signECDSA } from './signECDSA';

export interface AccountKey {
  accountPublicKey: string;
  accountChainCode: string;
}

const PUBLIC_KEY_DIGITS = 33 * 2;

/** The base of every coin whose keys are secp256k1 keys. */
export class ECDSACoin {
  /** @param coinType the coin's index with the hardened bit, as 8 hex digits */
  constructor(readonly coinType: string) {}

  /** The compressed public key of one address, read from the card. */
  async getPublicKey(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    addressIndex: number,
    purpose?: number,
  ): Promise<string> {
    const account = await this.getAccountPubKeyAndChainCode(transport, appPrivateKey, appId, purpose);
    return this.getAddressPublicKey(account.accountPublicKey, account.accountChainCode, addressIndex);
  }

  /** The account's key and chain code, from which all of its public keys are derived. */
  async getAccountPubKeyAndChainCode(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    purpose?: number,
  ): Promise<AccountKey> {
    const path = await getPath(this.coinType, 0, 3, PathType.BIP32, purpose);
    const key = await getPublicKeyByPath(transport, appId, appPrivateKey, path);
    return {
      accountPublicKey: key.slice(0, PUBLIC_KEY_DIGITS),
      accountChainCode: key.slice(PUBLIC_KEY_DIGITS),
    };
  }

  /** The compressed public key of one address, derived without the card. */
  getAddressPublicKey(accountPublicKey: string, accountChainCode: string, addressIndex: number): string {
    return derivePubKey(accountPublicKey, accountChainCode, 0, addressIndex).publicKey;
  }

  /** Signs a hash with the key of one address. Only for Ro cards. */
  signTxHash<T extends SignatureType = SignatureType.Canonical>(
    request: SignECDSARequest<T>,
  ): Promise<SignatureForms[T]> {
    return signECDSA(this.coinType, request);
  }
}

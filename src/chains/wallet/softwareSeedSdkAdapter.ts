import { bytesToHex } from '@noble/hashes/utils.js';
import { ed25519 } from '@/utils/curves/ed25519';
import { BaseSoftwareSdkAdapter, type KeyPair } from './softwareSdkAdapter';

/** For chains without an account key: each address has a key of its own (Ed25519), which derives from the seed. */
export abstract class SoftwareSeedSdkAdapter extends BaseSoftwareSdkAdapter {
  abstract override getPath(index?: number): string;

  /** Of a public key in hex. */
  protected abstract encodeAddress(publicKey: string): string;

  async getKeyPair(index: number): Promise<{ publicKey: string; secretKey: Uint8Array }> {
    const { publicKey, privateKey } = await this.deriveKey(index);
    return { publicKey: bytesToHex(publicKey), secretKey: privateKey };
  }

  protected override async deriveKey(index: number): Promise<KeyPair> {
    const privateKey = await this.getEd25519KeyFromPath(this.getPath(index));
    return { publicKey: ed25519.getPublicKey(privateKey), privateKey };
  }

  protected override toAddress(publicKey: Uint8Array): string {
    return this.encodeAddress(bytesToHex(publicKey));
  }

  override async getAddressByExtendedKey({ index }: { index: number }): Promise<string> {
    return this.toAddress((await this.deriveKey(index)).publicKey);
  }
}

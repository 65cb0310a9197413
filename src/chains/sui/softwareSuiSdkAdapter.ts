import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { CoinType } from '@/coins/coinType.table';
import { AddressOnlySdkAdapter } from '../wallet/addressOnly';

/** What stands before an Ed25519 key. */
const SCHEME = Uint8Array.of(0);

/** Every address has a key of its own below the phrase: there is no account that tells them. */
export class SoftwareSuiSdkAdapter extends AddressOnlySdkAdapter {
  constructor() {
    super(CoinType.SUI);
  }

  override getPath(index = 0): string {
    return `m/44'/784'/0'/0'/${index}'`;
  }

  override async getAddressByExtendedKey({ index }: { index: number }): Promise<string> {
    const publicKey = ed25519.getPublicKey(await this.getEd25519KeyFromPath(this.getPath(index)));
    return `0x${bytesToHex(blake2b(concatBytes(SCHEME, publicKey), { dkLen: 32 }))}`;
  }
}

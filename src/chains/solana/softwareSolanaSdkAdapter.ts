/*
 * Fills in for Solana what the base class for seed wallets leaves open: the form of addresses, the
 * path of a key, and signing, where signByKey gets a function that signs bytes instead of the
 * private key.
 */
import { toBase58 } from 'coin-packages/solana/keys';
import { CoinType } from '@/coins/coinType.table';
import { ed25519 } from '@/utils/curves/ed25519';
import { SoftwareSeedSdkAdapter } from '../wallet/softwareSeedSdkAdapter';
import { signByKey } from './signByKey';
import type { SolanaSignRequest } from './solanaRawData';

/** Signs for Solana with the software wallet's keys. */
export class SoftwareSolanaSdkAdapter extends SoftwareSeedSdkAdapter {
  protected override encodeAddress = toBase58;

  constructor() {
    super(CoinType.SOL);
  }

  /**
   * Each part is hardened, because ed25519 derivation has no other children. Only the third part
   * counts accounts: index 2 gives m/44'/501'/2'/0'.
   */
  override getPath(index = 0): string {
    return `m/44'/501'/${index}'/0'`;
  }

  async signData({ rawData }: SolanaSignRequest): Promise<string> {
    const { privateKey } = await this.openKey(rawData, 'SoftwareSolanaSdkAdapter.signData');
    return signByKey(rawData, async message => ed25519.sign(message, privateKey));
  }
}

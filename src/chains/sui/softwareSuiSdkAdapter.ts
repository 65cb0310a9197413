/*
 * Signs Sui payments on the phone without asking a node: the transaction is built from the request
 * and its stored fee, the seed's key signs its digest, and both leave as one JSON text.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { digestOf, toSignedText, toSuiAddress } from 'coin-packages/sui/signing';
import { CoinType } from '@/coins/coinType.table';
import { ed25519 } from '@/utils/curves/ed25519';
import { ObjectUtils } from '@/utils/objects';
import { SoftwareSeedSdkAdapter } from '../wallet/softwareSeedSdkAdapter';
import type { SuiSignRequest } from './suiRawData';

const NAME = 'SoftwareSuiSdkAdapter';

/** Signs for Sui with the software wallet's keys. */
export class SoftwareSuiSdkAdapter extends SoftwareSeedSdkAdapter {
  protected override encodeAddress = toSuiAddress;

  constructor() {
    super(CoinType.SUI);
  }

  override getPath(index = 0): string {
    // Ed25519 keys can only be derived through hardened steps, so the index is hardened, too: 2
    // gives m/44'/784'/0'/0'/2'.
    return `m/44'/784'/0'/0'/${index}'`;
  }

  /** Resolves to the transaction and its signature as JSON. */
  async signData({ rawData }: SuiSignRequest): Promise<string> {
    const fee = ObjectUtils.checkNotNil(rawData.fee, `${NAME}.signData >>> invalid fee`);
    const { getTransactionOffline } = await import('./library');
    const transaction = await getTransactionOffline(rawData, fee).build();
    // Opened after the build, so a request that can't be built fails first.
    const { publicKey, privateKey } = await this.openKey(rawData, `${NAME}.signData`);
    return toSignedText(transaction, ed25519.sign(digestOf(transaction), privateKey), bytesToHex(publicKey));
  }
}

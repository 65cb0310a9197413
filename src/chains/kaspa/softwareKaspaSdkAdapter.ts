/*
 * Signs Kaspa payments with a key held by the software wallet. The required raw data is checked
 * first, then the transaction is built and validated, and only then is the private key opened, so
 * a refused payment never touches the key.
 */
import { CoinType } from '@/coins/coinType.table';
import type { BtcSignRequest } from '../bitcoin/btcRawData';
import { requireAccount } from '../chains';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { KasSignDataMapper } from './kasSignDataMapper';

const requireThat = (condition: unknown, name: string) => {
  if (!condition) throw new Error(`SoftwareKaspaSdkAdapter ${name} not found.`);
};

/** Signs for Kaspa with the software wallet's keys. */
export class SoftwareKaspaSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.KAS, requireAccount(CoinType.KAS));
  }

  /** Resolves to what is broadcast. */
  async signData({ rawData }: BtcSignRequest): Promise<string> {
    const { index, fee } = rawData;
    // Index 0 is a valid address, so this compares with undefined and null instead of testing for
    // truthiness.
    requireThat(index !== undefined && index !== null, 'index');
    requireThat(fee?.amount, 'feeAmount');
    // A missing rate gives NaN and "0" gives 0, and both are refused.
    requireThat(Number(fee?.feeRate), 'feeRate');
    requireThat(fee?.selectedUtxos?.length, 'selectedUtxos');
    const transaction = KasSignDataMapper.mapTransactionByRawData(rawData);
    const { privateKey } = await this.openKey(rawData, 'SoftwareKaspaSdkAdapter.signData');
    return KasSignDataMapper.mapTransactionHex(transaction.sign(privateKey).getMessage());
  }
}

/*
 * Turns a Bitcoin-family sign request into a payment, opens the key pair for it and lets the UTXO
 * library sign. The coin type given to the constructor selects the chain. The library is imported
 * only when something is signed, so creating the adapter doesn't load it.
 */
import type { CoinType } from '@/coins/coinType.table';
import { requireAccount } from '../chains';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import type { BtcSignRequest } from './btcRawData';
import { toPayment } from './payment';
import { requireUtxoCoin } from './utxoCoins';

/** Signs for the Bitcoin family with the software wallet's keys. */
export class SoftwareBitcoinSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor(mainCoinType: CoinType) {
    super(mainCoinType, requireAccount(mainCoinType));
  }

  /** Resolves to the signed transaction in hex. */
  async signData({ rawData }: BtcSignRequest): Promise<string> {
    const { index } = rawData;
    // Index 0 is a valid address, so only undefined and null are refused. A check for any falsy
    // value would reject it.
    if (index === undefined || index === null) throw new Error('SoftwareBitcoinSdkAdapter index not found.');
    const payment = toPayment(rawData, index);
    const { publicKey, privateKey } = await this.openKey(rawData, 'SoftwareBitcoinSdkAdapter.signData');
    const { bitcoin } = await import('coin-packages/utxo/library');
    const { chain } = requireUtxoCoin(this.mainCoinType);
    return bitcoin.signPayment(chain, payment, publicKey, bitcoin.createSigner(payment, privateKey));
  }
}

/*
 * Turns a confirmed Zcash payment into a signed transaction. The payment is mapped first, then the
 * library builds the unsigned form and its digests, the card's key signs these, and the signatures
 * go back in as DER. The library is imported only when something is signed.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { toDer } from 'card-sdk/tx/signatureForms';
import { CoinType } from '@/coins/coinType.table';
import { requireAccount } from '../chains';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { ZcashTxDataMapper } from './zcashTransfer';
import type { ZecSignRequest } from './zecRawData';

/** Signs for Zcash on the Ro card, which signs digests, whatever its firmware. */
export class RoZecSdkAdapter extends RoAccountSdkAdapter {
  constructor() {
    super(CoinType.ZEC, requireAccount(CoinType.ZEC));
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: ZecSignRequest): Promise<string> {
    // Incomplete raw data, or outputs that don't cover amount and fee, throw here, before the key
    // is opened.
    const payment = ZcashTxDataMapper.mapSignData(request.rawData);
    const { zcash: library } = await import('coin-packages/utxo/library');
    const { publicKey, sign } = await this.openKey(request);
    const unsigned = library.createUnsignedTransactions(payment, hexToBytes(publicKey));
    const signatures = await sign(library.digestsOfV5(unsigned).map(bytesToHex));
    return bytesToHex(library.composeFinalV5Transaction(unsigned, signatures.map(toDer)));
  }
}

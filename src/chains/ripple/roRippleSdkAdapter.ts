/*
 * Signs a request in one pass: it opens the key, has toSignable build the transaction with that
 * public key, gets the digest signed and attaches the signature.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { toDer } from 'card-sdk/tx/signatureForms';
import { CoinType } from '@/coins/coinType.table';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { rippleAccount } from './chain';
import { toSignable } from './rippleSigning';
import type { XrplSignRequest } from './xrplRawData';

const NAME = 'RoRippleSdkAdapter';

/** Signs for the XRP Ledger on the Ro card, with the same bytes as the software wallet. */
export class RoRippleSdkAdapter extends RoAccountSdkAdapter {
  constructor() {
    super(CoinType.XRP, rippleAccount);
  }

  async signData(request: XrplSignRequest): Promise<string> {
    const { publicKey, sign } = await this.openKey(request);
    const { digest, attach } = toSignable(request.rawData, publicKey, `${NAME}.signData`);
    // Takes a list of digests in hex; just one is sent, so the first signature is the one needed.
    const [signature] = await sign([bytesToHex(digest)]);
    if (!signature) throw new Error(`${NAME} >>> no signature`);
    // attach expects DER, hence the conversion.
    return attach(toDer(signature));
  }
}

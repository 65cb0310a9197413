/*
 * Turns a plain XRP payment into a signed transaction on the M card. The request is checked first,
 * then the key is opened, the message built with its public key, and the card's DER signature
 * attached.
 */
import { SignatureType } from 'card-sdk/tx/signatureForms';
import { CoinType } from '@/coins/coinType.table';
import { CardLimitError } from '../wallet/errors';
import { MAccountSdkAdapter } from '../wallet/mAccountSdkAdapter';
import { rippleAccount } from './chain';
import { toSignable } from './rippleSigning';
import { SupportedXrpTransactionType, type XrplSignRequest } from './xrplRawData';

const NAME = 'MRippleSdkAdapter';
const READ_TYPE = '90';

/** Signs XRP payments on the M card, which supports neither tokens nor memos. */
export class MRippleSdkAdapter extends MAccountSdkAdapter {
  constructor() {
    super(CoinType.XRP, rippleAccount);
  }

  async signData({ rawData, ...callbacks }: XrplSignRequest): Promise<string> {
    const { transactionType, fee, memos, sourceTag } = rawData;
    // An empty memo list still counts as plain, but a source tag of 0 doesn't, as it is compared
    // with `undefined`. A destination tag is allowed.
    const isPlain = !fee?.tokenInfo && !memos?.length && sourceTag === undefined;
    if (transactionType !== SupportedXrpTransactionType.Payment || !isPlain)
      throw new CardLimitError(`${NAME}.signData >>> the M card signs payments of XRP, and nothing else`);
    const key = await this.openKey(rawData);
    const { message, attach } = toSignable(rawData, key.publicKey, `${NAME}.signData`);
    return attach(await this.signRecord(SignatureType.DER, key, READ_TYPE, message, callbacks));
  }
}

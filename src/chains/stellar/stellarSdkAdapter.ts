/*
 * Gets addresses from the card and has it sign payments, both through the `XLM` coin class. For an
 * address, the caller names the protocol; for a payment, it follows from the key ID of the sending
 * address, so that the signing key belongs to that address.
 */
import { getTransportByCardId } from 'card/registry';
import XLM, { PROTOCOL, type Protocol } from 'coin-packages/stellar/xlm';
import type { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import type { QDFlowType } from '@/utils/cardId';
import { createSignTxData, requireAppIdAndPrivateKey, SignUtils } from '../wallet/cardCoins';
import { BaseHardwareSdkAdapter } from '../wallet/hardwareSdkAdapter';
import type { StellarSignRequest } from './stellarRawData';
import { buildTransaction } from './stellarTransaction';

const NAME = 'StellarSdkAdapter';

/** A wallet's first address has a BIP-44 key, the second one a SLIP-0010 key. */
export const getProtocal = (keyId: string): Protocol =>
  getAddrIndexInDecimals(keyId) === 0 ? PROTOCOL.BIP44 : PROTOCOL.SLIP0010;

/**
 * Looks at the keys of `PROTOCOL`, not at its values.
 */
const isProtocol = (text: string): text is Protocol => text in PROTOCOL;

/** Signs for Stellar and the Kinesis networks on the Uvo and Ro cards. */
export class StellarSdkAdapter extends BaseHardwareSdkAdapter<XLM> {
  constructor(mainCoinType: CoinType, flow: QDFlowType) {
    super(mainCoinType, flow, new XLM());
  }

  /**
   * The index has no effect: the protocol alone chooses between the keys. A missing or unknown
   * protocol throws before the app's key is requested.
   */
  override async getAddressBySeed(_index: number, protocol?: string): Promise<string> {
    if (!protocol || !isProtocol(protocol))
      throw new Error(`${NAME}.getAddressBySeed >>> protocol is undefined.`);
    const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
    return this.sdkUvo.getAddress(getTransportByCardId(this.cardId), appPrivKey, appId, protocol);
  }

  /** Resolves to the signed envelope. */
  async signData({ rawData, ...callbacks }: StellarSignRequest): Promise<string> {
    // Stays outside the `try`, so a missing fee field or a bad memo isn't logged as a failed
    // signature.
    const transaction = buildTransaction(rawData);
    const protocol = getProtocal(await this.getFromAddressKeyId(rawData.fromAddress));
    try {
      const request = await createSignTxData(0, { ...callbacks, cardId: this.cardId });
      const signData = { ...request, transaction, protocol };
      console.log(`${NAME}.signData >>> signData:`, SignUtils.printSignData(signData));
      return await this.sdkUvo.signTransaction(signData);
    } catch (error) {
      console.log(`${NAME}.signData >>> Sign Data Failed`);
      // Passed on unchanged, so that callers can still tell the card's errors apart.
      throw error;
    }
  }
}

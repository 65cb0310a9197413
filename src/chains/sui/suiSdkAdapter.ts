/*
 * Builds a Sui transaction from a payment request and the coins and gas listed in its fee, and has
 * a card sign it. The base signer hands the encoded transaction to the card's own signing calls,
 * one for SUI and one for tokens. The Ro signer first asks for a key that can sign a digest; if it
 * gets none, it takes the base signer's path with the same request.
 */
import { base64 } from '@scure/base';
import { digestOf, toSignedText, toSuiAddress } from 'coin-packages/sui/signing';
import SUI, { pathOf } from 'coin-packages/sui/sui';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { createSignTxData, onlyFor } from '../wallet/cardCoins';
import { CardSeedSdkAdapter } from '../wallet/cardSeedSdkAdapter';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import type { SuiSignRequest } from './suiRawData';

const NAME = 'SuiSdkAdapter';

/** Signs for Sui on the Uvo and Ro cards. */
export class SuiSdkAdapter extends CardSeedSdkAdapter<SUI> {
  constructor(flow: QDFlowType) {
    super(CoinType.SUI, flow, new SUI());
  }

  /** Resolves to the transaction and its signature as JSON. */
  async signData({ rawData, ...callbacks }: SuiSignRequest): Promise<string> {
    const index = ObjectUtils.checkNotNil(rawData.index, `${NAME}.signData >>> invalid index`);
    const fee = ObjectUtils.checkNotNil(rawData.fee, `${NAME}.signData >>> invalid fee`);
    const { decimalsOf, getTransactionOffline, toUnitAmountBigInt } = await import('./library');
    const { fromAddress, toAddress, amount, tokenInfo } = rawData;
    // One number of decimals serves both to scale the amount and, for tokens, to tell the card how
    // to read it. With 6 decimals, 0.5 becomes 500000.
    const decimals = decimalsOf(rawData);
    const transactionInfo = {
      transaction: base64.encode(await getTransactionOffline(rawData, fee).build()),
      amount: String(toUnitAmountBigInt(amount, decimals)),
      toAddress,
    };
    const own = { ...callbacks, cardId: this.cardId, ...onlyFor(fromAddress, toSuiAddress) };
    const request = { ...(await createSignTxData(index, own)), transactionInfo };
    if (!tokenInfo) return this.sdkUvo.signTransferTransaction(request);
    const { symbol, contractAddress: suiCoinType } = tokenInfo;
    return this.sdkUvo.signTokenTransferTransaction({
      ...request,
      tokenInfo: { symbol, decimals, suiCoinType },
    });
  }
}

/** The same for the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoSuiSdkAdapter extends SuiSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: SuiSignRequest): Promise<string> {
    const { rawData } = request;
    const path = pathOf(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    // Without a key the card can't sign a digest, so the inherited method takes the untouched
    // request and builds its own transaction.
    const key = await this.#signer.openKey(request, path, toSuiAddress);
    if (!key) return super.signData(request);
    const { getTransactionOffline } = await import('./library');
    const transaction = await getTransactionOffline(rawData, rawData.fee ?? {}).build();
    // The digest is taken from the very bytes that are returned, so the transaction must not be
    // built a second time between signing and returning.
    return toSignedText(transaction, await key.sign(digestOf(transaction)), key.publicKey);
  }
}

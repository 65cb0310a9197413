/*
 * Signs Kaspa payments on a card by building the transaction from the raw data, checking the
 * card's key and converting the signed message to the broadcast hex. The session data from
 * createSignTxData serves both the key request and the signature, so it has to come first.
 */
import { KAS } from 'coin-packages/kaspa/kas';
import { CoinType } from '@/coins/coinType.table';
import type { QDFlowType } from '@/utils/cardId';
import type { BtcSignRequest } from '../bitcoin/btcRawData';
import { requireAccount } from '../chains';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { KasSignDataMapper } from './kasSignDataMapper';

/** Signs for Kaspa on a card that runs scripts. */
export class KaspaSdkAdapter extends CardAccountSdkAdapter<KAS> {
  constructor(flow: QDFlowType) {
    super(CoinType.KAS, flow, requireAccount(CoinType.KAS), new KAS());
  }

  /** Resolves to what is broadcast. */
  async signData(request: BtcSignRequest): Promise<string> {
    const { rawData } = request;
    // Built before the card is used, so a fee that is too low, dust or too large a mass throws
    // without a signing session.
    const transaction = KasSignDataMapper.mapTransactionByRawData(rawData);
    const index = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const path = 'src/chains/kaspa/kaspaSdkAdapter';
    return withSigningFacts(
      { domainCode: domainCode.BTC, path, inputData: rawData, signingData: transaction },
      async () => {
        const signTxData = await createSignTxData(index, { ...request, cardId: this.cardId });
        const { transport, appPrivateKey, appId } = signTxData;
        const publicKey = await this.getSdk().getPublicKey(transport, appPrivateKey, appId, index);
        // Has to precede signTransaction: the key that the card returns for this index is held
        // against the sender's address before a signature is requested.
        this.onlyFor(rawData.fromAddress).requireKey(publicKey);
        return KasSignDataMapper.mapTransactionHex(
          await this.getSdk().signTransaction({ ...signTxData, transaction }),
        );
      },
    );
  }
}

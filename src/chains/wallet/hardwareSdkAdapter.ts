/*
 * Chooses by the card's flow type which of a chain's SDKs is used and how the card is reached, and
 * finds the key behind a sender address. The flow type and the SDKs are fixed at construction. The
 * key search goes from the address to its database record, then to the key ID and the decimal
 * index, and fails if the wallet has no such record.
 */
import { type CardLink, requireCardModel } from 'card/services/cardModels';
import type { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CardTypeMapper, QDFlowType } from '@/utils/cardId';
import { BaseSdkAdapter, ColdWalletTransportType } from './sdkAdapter';

/**
 * Typed over all links, so a new kind of link doesn't compile until it has a transport here.
 */
const TRANSPORTS: Record<CardLink, ColdWalletTransportType> = {
  bluetooth: ColdWalletTransportType.Bluetooth,
  nfc: ColdWalletTransportType.NFC,
};

/**
 * Base class for signing on a card. Each chain provides one SDK for the Uvo and Ro cards, and one for the M card.
 */
export abstract class BaseHardwareSdkAdapter<SdkUvo = unknown, SdkM = SdkUvo> extends BaseSdkAdapter {
  constructor(
    mainCoinType: CoinType,
    protected readonly qdFlowType: QDFlowType,
    protected readonly sdkUvo: SdkUvo,
    protected readonly sdkM?: SdkM,
  ) {
    super(mainCoinType);
  }

  /** The key ID of an address that the wallet owns. */
  async getFromAddressKeyId(address: string): Promise<string> {
    const caller = 'BaseHardwareSdkAdapter.getFromAddressKeyId';
    const addressEntity = getWalletRepository().findOneAddressByFilter({
      cardId: this.cardId,
      sameNetworkCoinType: this.mainCoinType,
      isMainCoin: true,
      address,
    });
    if (!addressEntity) throw new Error(`${caller} >>> addressEntity not found.`);
    return addressEntity.keyId;
  }

  async getFromAddressIndex(address: string, index?: number): Promise<number> {
    // An index that is passed in, 0 included, is used as it is: the database isn't asked, and
    // nothing checks that it fits the address.
    return index ?? getAddrIndexInDecimals(await this.getFromAddressKeyId(address));
  }

  getQDFlowType(): QDFlowType {
    return this.qdFlowType;
  }

  getSdkUvo(): SdkUvo {
    return this.sdkUvo;
  }

  getSdkM(): SdkM {
    // A chain without this SDK can still be constructed; it throws only here, once the SDK is
    // requested.
    if (this.sdkM) return this.sdkM;
    throw new Error(`BaseSdkAdapter >> not support mainCoinType=${this.mainCoinType} for Quendalion M`);
  }

  getSdk(): SdkUvo | SdkM {
    switch (this.qdFlowType) {
      case QDFlowType.QDUFlow:
      case QDFlowType.QDRFlow:
        return this.getSdkUvo();
      case QDFlowType.QDMFlow:
        return this.getSdkM();
      default:
        throw new Error(`BaseHardwareSdkAdapter.getSdk >>> not support qdFlowType=${this.qdFlowType}`);
    }
  }

  override getColdWalletTransportType(): ColdWalletTransportType {
    const cardType = CardTypeMapper.mapFromQDFlowType(this.qdFlowType);
    return TRANSPORTS[requireCardModel(cardType, 'getColdWalletTransportType').link];
  }
}

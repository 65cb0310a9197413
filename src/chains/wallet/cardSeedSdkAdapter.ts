/*
 * Fetches each address by index from the card itself: it first obtains the app's ID and private
 * key, then passes them to the SDK with the transport that belongs to this card ID.
 */
import { getTransportByCardId } from 'card/registry';
import { type ECDSAPackage, requireAppIdAndPrivateKey } from './cardCoins';
import { BaseHardwareSdkAdapter } from './hardwareSdkAdapter';

/** For chains without an account key: the card tells each address. */
export abstract class CardSeedSdkAdapter<
  SdkUvo extends Pick<ECDSAPackage, 'getAddress'>,
> extends BaseHardwareSdkAdapter<SdkUvo> {
  override async getAddressBySeed(index: number): Promise<string> {
    const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
    return this.sdkUvo.getAddress(getTransportByCardId(this.cardId), appPrivKey, appId, index);
  }
}

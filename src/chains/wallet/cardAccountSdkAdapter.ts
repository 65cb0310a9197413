import { privKeyAppId } from 'card/keys/appKeyManager';
import { getCurrentTransport } from 'card/registry';
import { coin, utils } from 'card-sdk';
import { CoinUtils } from '@/services/coins/coinUtils';
import { AddressDeriver } from './addressDeriver';
import { BaseHardwareSdkAdapter } from './hardwareSdkAdapter';
import { requireSoftwareAccount } from './softwareAccounts';

/** 33 bytes in hex; the chain code follows. */
const PUBLIC_KEY_DIGITS = 66;

/** Chains with a secp256k1 account. It lies where the software wallet has it: one phrase, the same addresses. */
export abstract class CardAccountSdkAdapter<SdkUvo, SdkM = SdkUvo> extends BaseHardwareSdkAdapter<
  SdkUvo,
  SdkM
> {
  override async getExtendedKey(): Promise<string> {
    const { appPrivKey, appId } = await privKeyAppId();
    if (!appPrivKey || !appId)
      throw new Error('CardAccountSdkAdapter.getExtendedKey >>> invalid appPrivKey or appId');
    const { path } = requireSoftwareAccount(this.mainCoinType);
    const cardPath = utils.getFullPath({ pathString: path.replace('m/', '') });
    const key = await coin.getPublicKeyByPath(getCurrentTransport(), appId, appPrivKey, cardPath);
    return AddressDeriver.getExtendedKey(key.slice(0, PUBLIC_KEY_DIGITS), key.slice(PUBLIC_KEY_DIGITS));
  }

  override async getAddressByExtendedKey(args: { extendedKey: string; index: number }): Promise<string> {
    return requireSoftwareAccount(this.mainCoinType).deriveAddress(args.extendedKey, args.index);
  }
}

/** A chain that a card can receive on, and not yet sign for. */
export class AddressOnlyCardSdkAdapter extends CardAccountSdkAdapter<undefined> {
  async signData(): Promise<never> {
    const name = CoinUtils.getCoinNameByCoinType(this.mainCoinType);
    throw new Error(`${name} can't be signed by this card yet.`);
  }
}

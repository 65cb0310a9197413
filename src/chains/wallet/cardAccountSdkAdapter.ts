import { hexToBytes } from '@noble/hashes/utils.js';
import { getCardServiceByCardId } from 'card/registry';
import type { CoinType } from '@/coins/coinType.table';
import { encodeExtendedKey } from '@/coins/extendedKey';
import type { QDFlowType } from '@/utils/cardId';
import { onlyFor, requireAppIdAndPrivateKey } from './cardCoins';
import { type ChainAccount, deriveAddress } from './chain';
import { BaseHardwareSdkAdapter } from './hardwareSdkAdapter';

/** 33 bytes in hex; the chain code follows. */
const PUBLIC_KEY_DIGITS = 66;

/** The account key of a path, from the connected card. */
export async function readCardAccount(path: string, cardId: string): Promise<string> {
  await requireAppIdAndPrivateKey();
  const key = await getCardServiceByCardId(cardId).getAccountKey(path);
  return encodeExtendedKey({
    publicKey: key.slice(0, PUBLIC_KEY_DIGITS),
    chainCode: key.slice(PUBLIC_KEY_DIGITS),
  });
}

/** For chains with a secp256k1 account key. Same paths as in the software wallet: one phrase gives the same addresses. */
export abstract class CardAccountSdkAdapter<SdkUvo, SdkM = SdkUvo> extends BaseHardwareSdkAdapter<
  SdkUvo,
  SdkM
> {
  constructor(
    mainCoinType: CoinType,
    qdFlowType: QDFlowType,
    protected readonly account: ChainAccount,
    sdkUvo: SdkUvo,
    sdkM?: SdkM,
  ) {
    super(mainCoinType, qdFlowType, sdkUvo, sdkM);
  }

  protected onlyFor = (fromAddress: string) =>
    onlyFor(fromAddress, publicKey => this.account.toAddress(hexToBytes(publicKey)));

  override getExtendedKey(): Promise<string> {
    return readCardAccount(this.account.path, this.cardId);
  }

  override async getAddressByExtendedKey(args: { extendedKey: string; index: number }): Promise<string> {
    return deriveAddress(this.account, args.extendedKey, args.index);
  }
}

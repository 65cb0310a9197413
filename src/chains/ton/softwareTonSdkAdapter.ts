import { bytesToHex } from '@noble/hashes/utils.js';
import { isSameAddress } from 'coin-packages/ton/address';
import { CoinType } from '@/coins/coinType.table';
import { ed25519 } from '@/utils/curves/ed25519';
import { ObjectUtils } from '@/utils/objects';
import { FromAddressMismatchError } from '../wallet/errors';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import type { TonSignRequest } from './tonRawData';
import { createTonTokenTransferForSigning, getTonAddress, getWallet, TonTxMapper } from './tonTxMapper';

/** Signs for TON with the software wallet's keys. There is no account key: each address derives from the seed. */
export class SoftwareTonSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.TON);
  }

  override getPath(index = 0): string {
    return `m/44'/607'/${index}'`;
  }

  async getKeyPair(index: number): Promise<{ publicKey: string; secretKey: Uint8Array }> {
    const secretKey = await this.getEd25519KeyFromPath(this.getPath(index));
    return { publicKey: bytesToHex(ed25519.getPublicKey(secretKey)), secretKey };
  }

  override async getAddressByExtendedKey({ index }: { index: number }): Promise<string> {
    return getTonAddress(getWallet(await this.getKeyPair(index)).address, false);
  }

  /** Resolves to the signed message in base 64. */
  async signData({ rawData }: TonSignRequest): Promise<string> {
    const { fromAddress, toAddress, amount, memoOrTag, isMax, fee } = rawData;
    const tonTokenTransferInfo = createTonTokenTransferForSigning(rawData);
    const index = ObjectUtils.checkNotNil(rawData.index, 'SoftwareTonSdkAdapter.signData >>> invalid index');
    const { publicKey, secretKey } = await this.getKeyPair(index);
    const wallet = getWallet({ publicKey });
    if (!isSameAddress(wallet.address, fromAddress))
      throw new FromAddressMismatchError(
        'SoftwareTonSdkAdapter.signData >>> key of the index does not match the from address',
      );
    return TonTxMapper.mapTransferMethod({
      wallet,
      secretKey,
      toAddress,
      amount,
      memo: memoOrTag,
      isSendingMax: isMax,
      seqno: fee?.seqno,
      toAddressIsRevealed: fee?.revealed,
      tonTokenTransferInfo,
    });
  }
}

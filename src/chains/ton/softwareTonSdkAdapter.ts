/*
 * Derives a key per index, gives it a TON address, and signs transfers of coins or tokens with it.
 * `signData` opens the key and leaves the message to `TonTxMapper`, with the sequence number taken
 * from the fee in the raw data.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { toTonAddress } from 'coin-packages/ton/wallet';
import { CoinType } from '@/coins/coinType.table';
import { SoftwareSeedSdkAdapter } from '../wallet/softwareSeedSdkAdapter';
import type { TonSignRequest } from './tonRawData';
import { createTonTokenTransferForSigning, getTonAddress, getWallet, TonTxMapper } from './tonTxMapper';

/** Signs for TON with the software wallet's keys. */
export class SoftwareTonSdkAdapter extends SoftwareSeedSdkAdapter {
  constructor() {
    super(CoinType.TON);
  }

  override getPath(index = 0): string {
    // Index 2 gives m/44'/607'/2'. Another path would lead the same seed to other addresses.
    return `m/44'/607'/${index}'`;
  }

  protected override encodeAddress(publicKey: string): string {
    return getTonAddress(toTonAddress(publicKey));
  }

  /** Resolves to the signed message in base 64. */
  async signData({ rawData }: TonSignRequest): Promise<string> {
    const { index, toAddress, amount, memoOrTag, isMax, fee } = rawData;
    const tonTokenTransferInfo = createTonTokenTransferForSigning(rawData);
    // An address has several forms.
    const sender = { index, fromAddress: getTonAddress(rawData.fromAddress) };
    // The sender goes along so that a key which doesn't belong to the paying address is refused
    // before anything is signed.
    const { publicKey, privateKey } = await this.openKey(sender, 'SoftwareTonSdkAdapter.signData');
    return TonTxMapper.mapTransferMethod({
      wallet: getWallet({ publicKey: bytesToHex(publicKey) }),
      secretKey: privateKey,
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

import { bytesToHex } from '@noble/hashes/utils.js';
import { hashOf } from 'coin-packages/ton/cells';
import { readSigned, toSignable } from 'coin-packages/ton/wallet';
import type { ReadBack } from '../wallet/readBack';
import type { TonRawData } from './tonRawData';
import { createTonTokenTransferForSigning, MAX_MODE, TonTxMapper, USUAL_MODE } from './tonTxMapper';

/**
 * Compares the wallet message with what was confirmed: payer, recipient, amount, comment or token transfer. Gas isn't part of
 * the signed bytes.
 */
export function readBack(confirmed: TonRawData, signed: string): ReadBack {
  const { fromAddress, toAddress, amount, memoOrTag, isMax, fee } = confirmed;
  const { isOf, sendMode, message } = readSigned(signed);
  const token = createTonTokenTransferForSigning(confirmed);
  const isAll = !!isMax && !token && sendMode === MAX_MODE;
  const expect = (isSendingMax: boolean) => {
    const transfer = TonTxMapper.mapTransferParams({
      ...{ toAddress, amount, isSendingMax },
      memo: memoOrTag,
      toAddressIsRevealed: fee?.revealed,
      tonTokenTransferInfo: token,
    });
    const [expected] = toSignable(transfer).refs;
    return expected && bytesToHex(hashOf(expected));
  };
  const hash = message && bytesToHex(hashOf(message));
  return {
    fee: token ? TonTxMapper.TOKEN_TRANSFER_ATTACHED_AMOUNT : '0',
    said: {
      // The key alone tells who pays: with another one, the message is for another wallet, which would obey.
      payer: [isOf(fromAddress), true],
      mode: [sendMode, isAll ? MAX_MODE : USUAL_MODE],
      // When everything is sent, cards write an amount, and the software wallet doesn't.
      message: [hash, isAll && hash === expect(true) ? hash : expect(false)],
    },
  };
}

import { bytesToHex } from '@noble/hashes/utils.js';
import { hashOf } from 'coin-packages/ton/cells';
import { readSigned, toSignable } from 'coin-packages/ton/wallet';
import type { ReadBack } from '../wallet/readBack';
import type { TonRawData } from './tonRawData';
import { createTonTokenTransferForSigning, MAX_MODE, TonTxMapper, USUAL_MODE } from './tonTxMapper';

/**
 * What a wallet is told to send, as the network will see it: recipient, amount, and the text or the order for a token. Its
 * own work is paid besides, and nobody signs how much.
 */
export function readBack(confirmed: TonRawData, signed: string): ReadBack {
  const { toAddress, amount, memoOrTag, isMax, fee } = confirmed;
  const { sendMode, message } = readSigned(signed);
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
      mode: [sendMode, isAll ? MAX_MODE : USUAL_MODE],
      // A card shows an amount also where all there is goes; the phone writes none then.
      message: [hash, isAll && hash === expect(true) ? hash : expect(false)],
    },
  };
}

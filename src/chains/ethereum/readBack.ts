/*
 * Decodes a signed transaction and pairs its fields with what the request asked for, the signed
 * value first, so that a caller can compare them. Both halves of a pair get the same form:
 * addresses in lower case, amounts in wei, and missing call data as '0x'.
 */
import { Transaction } from 'ethers';
import { ethToWei } from '@/coins/units';
import type { ReadBack } from '../wallet/readBack';
import type { EvmRawData } from './evmRawData';
import { toCallData } from './rpcValues';
import { findSender } from './signature';
import { highestFeeOf, toWeiInteger } from './transaction';

/** The L1 data fee of rollups is shown, but isn't part of the signed bytes. */
export function readBack(
  { fromAddress, toAddress, amount, data }: EvmRawData,
  signed: string,
  chainId: number,
): ReadBack {
  const transaction = Transaction.from(signed);
  return {
    fee: highestFeeOf(transaction),
    said: {
      network: [transaction.chainId, BigInt(chainId)],
      sender: [findSender(transaction)?.toLowerCase(), fromAddress.toLowerCase()],
      recipient: [transaction.to?.toLowerCase(), toAddress.toLowerCase()],
      amount: [transaction.value, toWeiInteger(ethToWei(amount || 0))],
      data: [transaction.data, toCallData(data) || '0x'],
    },
  };
}

/*
 * Compares a signed ICX transfer with the confirmed payment by pairing each signed field with its
 * expected value. Addresses are lowercased because buildTransfer does so, and amounts are compared
 * in loop. A plain transfer has no data field, hence the expected undefined.
 */
import type { IcxTransfer } from 'coin-packages/icon/transaction';
import type { RawData } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { getTransactionFee, RoIcxTxBuilder } from './icxTransfer';

export function readBack({ fromAddress, toAddress, amount }: RawData, signed: string): ReadBack {
  const { from, to, value, stepLimit, ...others } = JSON.parse(signed) as IcxTransfer & { data?: string };
  return {
    // The step price is fixed by the network.
    fee: stepLimit === RoIcxTxBuilder.STEP_LIMIT ? getTransactionFee() : 'unknown',
    said: {
      sender: [from, fromAddress.toLowerCase()],
      recipient: [to, toAddress.toLowerCase()],
      amount: [String(BigInt(value)), RoIcxTxBuilder.toLoop(amount)],
      call: [others.data, undefined],
    },
  };
}

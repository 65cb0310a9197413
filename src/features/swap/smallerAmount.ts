import { TokenChangeReserveNotEnoughError } from '@/chains/wallet/errors';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import {
  FromCoinBalanceNotEnoughError,
  FromCoinBalanceWillBurnError,
  FromMinCoinBalanceNotEnoughError,
} from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { DISPLAY_CRYPTO_DECIMALS } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { getLargestPayment } from './balanceWarning';

const TOO_MUCH = [
  FromCoinBalanceNotEnoughError,
  FromMinCoinBalanceNotEnoughError,
  FromCoinBalanceWillBurnError,
  TokenChangeReserveNotEnoughError,
  MassTooLargeError,
];

/** Whether a smaller amount could be paid. */
export const isTooMuch = (error: unknown): boolean => TOO_MUCH.some(kind => error instanceof kind);

/** The fee may be higher at the next attempt. */
const FEE_RESERVE = 0.2;

/**
 * What can be paid in place of an amount that is too high, and its fee: what "Max" of the send form finds for the order's
 * address. A contract call costs what the order's own does, as far as that is known.
 */
export async function findSmallerAmount(
  wallet: Pick<Wallet, 'estimateTxFee' | 'estimateMaxAmount' | 'getNeededFee' | 'getMinCoinStandard'>,
  rawData: RawData,
  fromBalance: string,
  feeOfCall?: TxFee,
): Promise<{ amount: string; fee: string } | undefined> {
  if (isToken(rawData.coinType)) return undefined;
  const everything: RawData = { ...rawData, amount: '0', isMax: true, fee: undefined };
  const fee = rawData.data ? feeOfCall : await wallet.estimateTxFee(everything);
  const needed = fee && wallet.getNeededFee(fee);
  if (!needed) return undefined;
  const most = await wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance });
  const reserve = new BigNumber(needed).times(FEE_RESERVE);
  // Some accounts can be emptied, but can't keep as little as the reserve.
  const kept = reserve.plus(needed).plus(wallet.getMinCoinStandard()).toFixed();
  const amount = BigNumber.min(
    new BigNumber(most).minus(reserve),
    getLargestPayment(rawData.coinType, fromBalance, kept),
  ).decimalPlaces(DISPLAY_CRYPTO_DECIMALS, BigNumber.ROUND_DOWN);
  return amount.gt(0) ? { amount: amount.toFixed(), fee: needed } : undefined;
}

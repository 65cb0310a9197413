/** Checks whether the sender has enough for the selected payment method. */
import { AddressBlacklistedError } from '@/chains/wallet/errors';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { keptRentals } from '@/services/energyRental/keptRentals';
import {
  BalanceNotEnoughError,
  PayFeeStatus,
  PaymentMethod,
  type PreorderResult,
  type RentalSendData,
  TxFeeFetchError,
} from '@/services/energyRental/records';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { getTotalFee, TronifyUiMapper } from './preorderUtils';
import { getTransferKey } from './rental';

/** The stored balance, which is also the one on the screen. Empty while it is unknown. */
export function requiredBalance(coinType: CoinType, address: string): string {
  // The search covers the current card only. An address that isn't stored there is an error,
  // unlike a balance that is merely unknown.
  const cardId = requireCurrentCardId(getStore().getState(), 'requiredBalance');
  const entity = getWalletRepository().findOneAddressByFilter({ cardId, coinType, address });
  if (!entity)
    throw new Error(`requiredBalance: address not found. coinType=${coinType} fromAddress=${address}`);
  return entity.balance;
}

const PREORDERS = {
  [PaymentMethod.TRX]: 'trxFeeInfo',
  [PaymentMethod.RentEnergyWithTRX]: 'trxPreorder',
  [PaymentMethod.RentEnergyWithUSDT]: 'usdtPreorder',
} as const;

/**
 * Throws if the balance that pays the fee is known to be too small, and returns quietly if it is
 * enough or unknown.
 */
function validateBalance(
  preorderResult: PreorderResult,
  method: PaymentMethod,
  { coinType: sent, fromAddress, amount }: RentalSendData,
): void {
  const { coinType } = TronifyUiMapper.parsePaymentMethod(method);
  const fee = getTotalFee(method, preorderResult);
  if (!fee) throw new Error(`preorderResult.${PREORDERS[method]} cannot be null`);
  // The transferred USDT come from the same balance as the fee.
  const isSamePocket = coinType === CoinType.TRX_USDT && sent === CoinType.TRX_USDT;
  // With a fee of 0.3 USDT, sending 100 USDT takes 100.3 USDT, while sending another token takes
  // 0.3.
  const needed = new BigNumber(fee).plus(isSamePocket ? amount : 0);
  // TRX is judged by the balance in the preorder. For USDT the stored balance comes first, and the
  // preorder's fills in when that is empty. A stored "0" isn't empty, so it counts.
  const balance =
    coinType === CoinType.TRX
      ? preorderResult.trxBalance
      : requiredBalance(coinType, fromAddress.address) || preorderResult.usdtBalance;
  // An unknown balance gives undefined here and passes. So does a balance that equals the need
  // exactly.
  if (readDecimal(balance)?.lt(needed))
    throw new BalanceNotEnoughError('OrderUtils.validateBalanceEnough: balance not enough', coinType, fee);
}

/**
 * The error accompanies the two failing statuses and is absent from the other two.
 */
export interface PayFeeCheckResult {
  status: PayFeeStatus;
  error?: Error;
}

/**
 * A failed fee estimate or a blacklisted address is reported before any balance is looked at,
 * since there is no usable fee to compare with. Any other failure in the preorder doesn't end the
 * check, so paying in TRX stays possible while nobody rents out.
 */
export function checkPayFeeStatus({
  preorderResult,
  paymentMethod,
  sendData,
}: {
  preorderResult?: PreorderResult;
  paymentMethod: PaymentMethod;
  sendData: RentalSendData;
}): PayFeeCheckResult {
  if (!preorderResult) throw new Error('checkPayFeeStatus: preorderResult should not be undefined');
  const { failure: error } = preorderResult;
  if (error instanceof TxFeeFetchError || error instanceof AddressBlacklistedError)
    return { status: PayFeeStatus.TxFeeEstimateFailed, error };
  try {
    validateBalance(preorderResult, paymentMethod, sendData);
  } catch (cause) {
    console.log('useTronifyValidateBalanceUseCase.validateBalance:', cause);
    // Whatever validateBalance throws arrives here, including a missing fee or address. The status
    // is the same for all, and the error tells them apart.
    return { status: PayFeeStatus.BalanceNotEnough, error: cause as Error };
  }
  return {
    status:
      paymentMethod === PaymentMethod.TRX ? PayFeeStatus.RentEnergyDisabled : PayFeeStatus.RentEnergyEnabled,
  };
}

/** A signed rental counts as paid, even if its response was lost. */
export const isRentalPaid = (sendData: RentalSendData): boolean =>
  !!keptRentals.find(getTransferKey(sendData)) ||
  keptRentals.findHandedOver(sendData.fromAddress.address).some(({ isGivenUp }) => !isGivenUp);

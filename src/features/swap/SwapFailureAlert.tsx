import { useState } from 'react';
import { TokenChangeReserveNotEnoughError, TooLongForCardError } from '@/chains/wallet/errors';
import { FromCoinBalanceNotEnoughError, FromMinCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { isToken } from '@/coins/coinType';
import { SendPageAlert } from '@/features/send/SendPageAlert';
import { getErrorPopContent } from '@/features/send/sendErrors.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { isUnanswered } from '@/services/http/unanswered';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { DISPLAY_CRYPTO_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { OrderMismatchError } from './orderMismatch';
import type { SwapFailure } from './useSwapPress';

/** The fee may be higher at the next attempt. */
const FEE_RESERVE = 1.2;

/** The maximum that a balance can pay after the fee. */
function findMost(balance: string, { fee, remainder }: SwapFailure['payment'] = {}): string | undefined {
  if (!readDecimal(fee)) return undefined;
  const most = new BigNumber(balance || 0)
    .minus(new BigNumber(fee ?? 0).times(FEE_RESERVE))
    .minus(remainder || 0)
    .decimalPlaces(DISPLAY_CRYPTO_DECIMALS, BigNumber.ROUND_DOWN);
  return most.gt(0) ? most.toFixed() : undefined;
}

interface Props {
  failure?: SwapFailure;
  onClose: () => void;
  /** The balance of the paying address, and a callback that enters the suggested amount. */
  balance?: string;
  onUseAmount?: (amount: string) => void;
}

/** Explains why the order couldn't be created or paid, and that nothing was paid. */
export function SwapFailureAlert({ failure, onClose, balance = '', onUseAmount }: Props) {
  const { t } = useTranslation();
  const findButtons = (most: string | undefined, symbol: string) =>
    most && readDecimal(balance) && onUseAmount
      ? {
          leftButtonText: t('btn_cancel'),
          onLeftButtonClicked: onClose,
          rightButtonText: t('swap_btn_useAmount', { amount: toShownAmount(most), symbol }),
          onRightButtonClicked() {
            onClose();
            onUseAmount(most);
          },
        }
      : { centerButtonText: t('cmm_gotIt'), onCenterButtonClicked: onClose };
  // Keeps its text during the closing animation.
  const [last, setLast] = useState(failure);
  if (failure && failure !== last) setLast(failure);
  if (!last) return null;
  const isKept = last.error instanceof FromMinCoinBalanceNotEnoughError;
  if ((isKept || last.error instanceof FromCoinBalanceNotEnoughError) && !isToken(last.coinType)) {
    const most = findMost(balance, last.payment);
    const symbol = CoinUtils.safeGetSymbolByCoinType(last.coinType) ?? '';
    const { fee, remainder } = last.payment ?? {};
    return (
      <Alert
        isVisible={!!failure}
        title={t(isKept ? 'sendError_keep_title' : 'sendError_amountAndFee_title', { feeSymbol: symbol })}
        message={
          isKept
            ? t('validate_balance_mini_require_rn', { amount: toShownFee(remainder), symbol })
            : t(fee ? 'swap_error_fee_des' : 'swap_error_feeUnknown_des', { fee: toShownFee(fee), symbol })
        }
        {...findButtons(most, symbol)}
      />
    );
  }
  if (last.error instanceof TokenChangeReserveNotEnoughError && !isToken(last.coinType)) {
    const { error, coinType, payment } = last;
    const words = { coinType, feeAmount: payment?.fee ?? '', remaingBalance: '', failedReason: error };
    const { title, message } = getErrorPopContent(words) ?? {};
    const symbol = CoinUtils.safeGetSymbolByCoinType(coinType) ?? '';
    const most = Number(error.amount) ? error.amount : undefined;
    return <Alert isVisible={!!failure} {...{ title, message }} {...findButtons(most, symbol)} />;
  }
  const isTooLong = last.error instanceof TooLongForCardError;
  if (last.payment && !isTooLong) {
    return (
      <SendPageAlert
        coinType={last.coinType}
        feeAmount={last.payment.fee ?? ''}
        remaingBalance={last.payment.remainder ?? ''}
        failedReason={failure?.error}
        canTakeMax={false}
        clearFailedReason={onClose}
        closeAlert={onClose}
      />
    );
  }
  const isSilent = isUnanswered(last.error);
  return (
    <Alert
      isVisible={!!failure}
      title={t(isSilent ? 'ct_X_con_title_apiFaild' : 'swap_error_order_title')}
      message={t(
        (isTooLong && 'swap_error_card_des') ||
          (last.error instanceof OrderMismatchError && 'swap_error_mismatch_des') ||
          (isSilent && 'ct_X_con_des_apiFaild') ||
          'swap_error_order_des',
      )}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={onClose}
    />
  );
}

import { useState } from 'react';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { isToken } from '@/coins/coinType';
import { SendPageAlert } from '@/features/send/SendPageAlert';
import { CoinUtils } from '@/services/coins/coinUtils';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { OrderMismatchError } from './orderMismatch';
import type { SwapFailure } from './useSwapPress';

/** Why there is no order, or why it can't be paid; and that nothing was. */
export function SwapFailureAlert({ failure, onClose }: { failure?: SwapFailure; onClose: () => void }) {
  const { t } = useTranslation();
  // The alert keeps what it says while it leaves.
  const [last, setLast] = useState(failure);
  if (failure && failure !== last) setLast(failure);
  if (!last) return null;
  if (last.error instanceof FromCoinBalanceNotEnoughError && !isToken(last.coinType)) {
    const symbol = CoinUtils.safeGetSymbolByCoinType(last.coinType) ?? '';
    return (
      <Alert
        isVisible={!!failure}
        title={t('sendError_amountAndFee_title')}
        message={t('swap_error_fee_des', { fee: toShownFee(last.payment?.fee), symbol })}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={onClose}
      />
    );
  }
  if (last.payment) {
    return (
      <SendPageAlert
        coinType={last.coinType}
        feeAmount={last.payment.fee ?? ''}
        remaingBalance={last.payment.remainder ?? ''}
        failedReason={failure?.error}
        clearFailedReason={onClose}
        closeAlert={onClose}
      />
    );
  }
  return (
    <Alert
      isVisible={!!failure}
      title={t('swap_error_order_title')}
      message={t(
        last.error instanceof OrderMismatchError ? 'swap_error_mismatch_des' : 'swap_error_order_des',
      )}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={onClose}
    />
  );
}

import { useState } from 'react';
import { SendPageAlert } from '@/features/send/SendPageAlert';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { OrderMismatchError } from './orderMismatch';
import type { SwapFailure } from './useSwapPress';

/** Why there is no order, or why it can't be paid; and that nothing was. */
export function SwapFailureAlert({ failure, onClose }: { failure?: SwapFailure; onClose: () => void }) {
  const { t } = useTranslation();
  // The alert keeps what it says while it leaves.
  const [last, setLast] = useState(failure);
  if (failure && failure !== last) setLast(failure);
  if (!last) return null;
  if (last.isOfPayment) {
    return (
      <SendPageAlert
        coinType={last.coinType}
        feeAmount="0"
        remaingBalance="0"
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

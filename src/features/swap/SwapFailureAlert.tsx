import { useState } from 'react';
import { TooLongForCardError } from '@/chains/wallet/errors';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { SendPageAlert } from '@/features/send/SendPageAlert';
import type { ReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { isUnanswered } from '@/services/http/unanswered';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { OrderMismatchError } from './orderMismatch';
import { isTooMuch } from './smallerAmount';
import type { SwapFailure } from './useSwapPress';

interface Props {
  failure?: SwapFailure;
  onClose: () => void;
  /** Enters a smaller amount, where there is a field for it. */
  onUseAmount?: (amount: string) => void;
  /** To what pays the fee, if that is missing. */
  link?: ReceiveLink;
}

/** Explains why the order couldn't be created or paid, and that nothing was paid. */
export function SwapFailureAlert({ failure, onClose, onUseAmount, link }: Props) {
  const { t } = useTranslation();
  // Keeps its text during the closing animation.
  const [last, setLast] = useState(failure);
  if (failure && failure !== last) setLast(failure);
  if (!last) return null;
  const isTooLong = last.error instanceof TooLongForCardError;
  if ((last.payment || isTooMuch(last.error)) && !isTooLong) {
    const { fee = '', remainder = '', smallerAmount } = last.payment ?? {};
    return (
      <SendPageAlert
        coinType={last.coinType}
        feeAmount={fee}
        remaingBalance={remainder}
        failedReason={failure?.error}
        canTakeMax={false}
        smallerAmount={onUseAmount && smallerAmount}
        onUseAmount={onUseAmount}
        link={link}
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
          (last.error instanceof TransactionWouldFailError && 'swap_error_wouldFail_des') ||
          (isSilent && 'ct_X_con_des_apiFaild') ||
          'swap_error_order_des',
      )}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={onClose}
    />
  );
}

import { useMemo, useState } from 'react';
import { useCoinFacts } from '@/chains/wallet/coinFacts';
import type { CoinType } from '@/coins/coinType.table';
import type { ReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { Alert } from '@/ui/alert/Alert';
import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { getErrorPopContent } from './sendErrors.table';

interface Props {
  coinType: CoinType;
  feeAmount: string;
  /** The minimum that must remain in the account. */
  remaingBalance: string;
  failedReason?: Error;
  /** Whether the message may suggest "Max". */
  canTakeMax?: boolean;
  /** What can be paid instead, and a callback that enters it. */
  smallerAmount?: string;
  onUseAmount?: (amount: string) => void;
  /** To what pays the fee, if that is missing. */
  link?: ReceiveLink;
  clearFailedReason: () => void;
  closeAlert: () => void;
}

/** Explains why a transfer can't be sent, and what to do. */
export function SendPageAlert({
  coinType,
  feeAmount,
  remaingBalance,
  failedReason,
  canTakeMax,
  smallerAmount,
  onUseAmount,
  link,
  clearFailedReason,
  closeAlert,
}: Props) {
  const isOnline = useIsOnline();
  // Stored together with the error: the text must not change when the phone is online again.
  const [failure, setFailure] = useState({ failedReason, isOnline });
  if (failure.failedReason !== failedReason) setFailure({ failedReason, isOnline });
  const symbol = useCoinFacts(coinType)?.symbol ?? '';
  const receiveText = link?.linkText;
  const content = useMemo(
    () =>
      getErrorPopContent({
        ...{ coinType, symbol, feeAmount, remaingBalance, canTakeMax, smallerAmount, receiveText },
        ...failure,
      }),
    [coinType, symbol, feeAmount, remaingBalance, canTakeMax, smallerAmount, receiveText, failure],
  );
  return (
    <Alert
      isVisible={!!content}
      title={content?.title}
      message={content?.message}
      centerComponent={content?.contentComponent}
      centerButtonText={content?.buttonText}
      onCenterButtonClicked={clearFailedReason}
      rightButtonText={content?.rightButtonText}
      onRightButtonClicked={() => {
        clearFailedReason();
        if (smallerAmount) onUseAmount?.(smallerAmount);
        else link?.onPress();
      }}
      leftButtonText={content?.leftButtonText}
      onLeftButtonClicked={closeAlert}
    />
  );
}

import { type ComponentProps, type ReactElement, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { useRequestAppReviewUseCase } from '@/features/appReview/useAppReview';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import {
  SendTransactionContainer,
  type SendTransactionContainerProps,
} from '@/features/sign/SendTransactionContainer';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { InternalWalletSendContainer, type SendFormProps } from './InternalWalletSendContainer';
import { useSendContext } from './sendContext';

export interface SendTransactionProps extends SendTransactionContainerProps {
  /** Returns to the wallet, unless there is more to do on this page. */
  onTxCompleted: (options?: { skipPopToWallet?: boolean }) => void;
}

interface Props
  extends SendFormProps,
    Pick<ComponentProps<typeof InternalWalletSendContainer>, 'startTransactionRef'> {
  /** For chains with additional steps before or after the transaction. */
  renderSendTransactionContainer?: (props: SendTransactionProps) => ReactElement;
}

/** The form of a transfer, and its signing and sending. */
export function WalletSendContainer({
  renderSendTransactionContainer = props => <SendTransactionContainer {...props} />,
  ...form
}: Props) {
  const { t } = useTranslation();
  const { wallet, toAddressSource } = useSendContext();
  // Only one transfer at a time: further presses are ignored while it is set.
  const [rawData, setRawData] = useState<RawData>();
  const [failure, setFailure] = useState<Error>();
  const goToWallet = useResetAndNavigateToWallet(useRootNavigation());
  const { requestAppReview } = useRequestAppReviewUseCase();
  return (
    <>
      <InternalWalletSendContainer
        {...form}
        isSending={!!rawData}
        failure={failure}
        onRawDataCreated={created => setRawData(running => running ?? created)}
      />
      {renderSendTransactionContainer({
        coinType: wallet.coinType,
        defaultRawData: rawData,
        defaultTrackingData: { serviceType: ServiceType.Send, toAddressSource },
        completeCTA: t('cmm_done'),
        onDataSigningError: setFailure,
        onFlowEnd: () => setRawData(undefined),
        onTxCompleted: options => {
          // A good moment to ask for a review, once the wallet is visible again.
          requestAppReview();
          if (!options?.skipPopToWallet) goToWallet();
        },
      })}
    </>
  );
}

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
  /** Goes back to the wallet, unless something remains to be done here. */
  onTxCompleted: (options?: { skipPopToWallet?: boolean }) => void;
}

interface Props
  extends SendFormProps,
    Pick<ComponentProps<typeof InternalWalletSendContainer>, 'startTransactionRef'> {
  /** For chains that have more to do around a transaction. */
  renderSendTransactionContainer?: (props: SendTransactionProps) => ReactElement;
}

/** The form of a transfer, and what signs and sends it. */
export function WalletSendContainer({
  renderSendTransactionContainer = props => <SendTransactionContainer {...props} />,
  ...form
}: Props) {
  const { t } = useTranslation();
  const { wallet, toAddressSource } = useSendContext();
  // While one transfer is under way there is no other: whatever was pressed, by hand or by key.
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
          // Who has just been served is asked, once the wallet is back in view.
          requestAppReview();
          if (!options?.skipPopToWallet) goToWallet();
        },
      })}
    </>
  );
}

import { type ComponentProps, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { useRequestAppReviewUseCase } from '@/features/appReview/useAppReview';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { useOtherCoinText } from '@/features/recipient/address/useOtherCoinText';
import { ServiceType } from '@/features/sign/txTrackingData';
import { type SignAndSend, useSignAndSend } from '@/features/sign/useSignAndSend';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useTask } from '@/utils/hooks/useTask';
import { InternalWalletSendContainer, type SendFormProps } from './InternalWalletSendContainer';
import { useSendContext } from './sendContext';

interface Props
  extends SendFormProps,
    Pick<ComponentProps<typeof InternalWalletSendContainer>, 'startTransactionRef'> {
  /** For chains with additional steps. Resolves to something truthy when there is nothing more to do on this page. */
  pay?: (rawData: RawData, signAndSend: SignAndSend) => Promise<unknown>;
}

/** The form of a transfer, and its signing and sending. */
export function WalletSendContainer({
  pay = (rawData, signAndSend) => signAndSend(rawData),
  ...form
}: Props) {
  const { t } = useTranslation();
  const { wallet, toAddressSource, otherCoin } = useSendContext();
  const [failure, setFailure] = useState<Error>();
  const goToWallet = useResetAndNavigateToWallet(useRootNavigation());
  const { requestAppReview } = useRequestAppReviewUseCase();
  const { signAndSend, element } = useSignAndSend({
    coinType: wallet.coinType,
    defaultTrackingData: { serviceType: ServiceType.Send, toAddressSource },
    completeCTA: t('cmm_done'),
    warning: useOtherCoinText(otherCoin),
    onDataSigningError: setFailure,
  });
  const transfer = useTask(
    async (rawData: RawData) => {
      if (!(await pay(rawData, signAndSend))) return;
      // A good moment to ask for a review, once the wallet is visible again.
      requestAppReview();
      goToWallet();
    },
    { whileRunning: 'ignore' },
  );
  return (
    <>
      <InternalWalletSendContainer
        {...form}
        isSending={transfer.loading}
        failure={failure}
        onRawDataCreated={transfer.fetch}
      />
      {element}
    </>
  );
}

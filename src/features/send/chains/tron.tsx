import { useState } from 'react';
import { checkPayFeeStatus } from '@/features/energyRental/payFeeStatus';
import { RentedTransfer } from '@/features/energyRental/RentedTransfer';
import { getTransferKey } from '@/features/energyRental/rental';
import type { RentalPlan } from '@/features/energyRental/transferSteps';
import { usePayFee } from '@/features/energyRental/usePayFee';
import { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { ServiceType } from '@/features/sign/txTrackingData';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { PaymentMethod } from '@/services/energyRental/records';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useStartTransactionRef } from '../InternalWalletSendContainer';
import { useSendContext } from '../sendContext';
import { type SendTransactionProps, WalletSendContainer } from '../WalletSendContainer';

/** Token transfers need energy. Users without any burn TRX for it, or rent it for less. */
export function Trc20SendContainer() {
  const { t } = useTranslation();
  const { wallet, fromAddress, toAddress, amount } = useSendContext();
  const sendData = { coinType: wallet.coinType, fromAddress, toAddress, amount: amount.toFixed() };
  const payFee = usePayFee(sendData);
  const { preorderResult, method, nextMessageKey } = payFee;
  const startTransactionRef = useStartTransactionRef();
  const [plan, setPlan] = useState<RentalPlan>();

  const onPressNext = () => {
    const earlier = keptRentals.find(getTransferKey(sendData));
    if (!preorderResult || (method === PaymentMethod.TRX && !earlier)) {
      setPlan(undefined);
      void startTransactionRef.current?.({ validateTransaction: true });
      return;
    }
    const { error: obstacle } = checkPayFeeStatus({ preorderResult, paymentMethod: method, sendData });
    // A signed rental counts as paid, even if its response was lost.
    const isPaid = !!earlier || keptRentals.findHandedOver(fromAddress.address).length > 0;
    if (obstacle && !isPaid) return payFee.showError(obstacle);
    setPlan({ sendData, preorderResult, method, obstacle });
    // Skips the usual validation, which requires TRX that isn't needed here.
    void startTransactionRef.current?.();
  };

  return (
    <>
      <WalletSendContainer
        startTransactionRef={startTransactionRef}
        payFeeElement={payFee.view}
        keptForFee={payFee.keptForFee}
        isPayFeeLoading={payFee.isLoading}
        nextMessage={nextMessageKey && t(nextMessageKey)}
        onPressNext={onPressNext}
        renderSendTransactionContainer={props =>
          plan && props.defaultRawData ? (
            <RentedTransfer
              {...props}
              rawData={props.defaultRawData}
              plan={plan}
              fromAddress={fromAddress}
              onError={payFee.showError}
            />
          ) : (
            <SendTrc20TxContainer sendTxProps={props} />
          )
        }
      />
      {payFee.modals}
    </>
  );
}

/** Without rented energy. */
const SendTrc20TxContainer = ({ sendTxProps }: { sendTxProps: SendTransactionProps }) => (
  <SendTransactionContainer
    {...sendTxProps}
    defaultTrackingData={{
      serviceType: ServiceType.Send,
      ...sendTxProps.defaultTrackingData,
      rentEnergyProps: { energyRental: false },
    }}
  />
);

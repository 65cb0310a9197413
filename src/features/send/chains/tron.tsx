import { useRef } from 'react';
import { checkPayFeeStatus } from '@/features/energyRental/payFeeStatus';
import { useRentedTransfer } from '@/features/energyRental/RentedTransfer';
import { getTransferKey } from '@/features/energyRental/rental';
import type { RentalPlan } from '@/features/energyRental/transferSteps';
import { usePayFee } from '@/features/energyRental/usePayFee';
import { ServiceType } from '@/features/sign/txTrackingData';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { PaymentMethod } from '@/services/energyRental/records';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useStartTransactionRef } from '../InternalWalletSendContainer';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';

/** Token transfers need energy. Users without any burn TRX for it, or rent it for less. */
export function Trc20SendContainer() {
  const { t } = useTranslation();
  const { wallet, fromAddress, toAddress, toAddressSource, amount } = useSendContext();
  const sendData = { coinType: wallet.coinType, fromAddress, toAddress, amount: amount.toFixed() };
  const payFee = usePayFee(sendData);
  const { preorderResult, method, nextMessageKey } = payFee;
  const startTransactionRef = useStartTransactionRef();
  const plan = useRef<RentalPlan>(undefined);
  const trackingData = { serviceType: ServiceType.Send, toAddressSource };
  const rented = useRentedTransfer({ coinType: wallet.coinType, trackingData, onError: payFee.showError });

  const onPressNext = () => {
    const earlier = keptRentals.find(getTransferKey(sendData));
    if (!preorderResult || (method === PaymentMethod.TRX && !earlier)) {
      plan.current = undefined;
      void startTransactionRef.current?.({ validateTransaction: true });
      return;
    }
    const { error: obstacle } = checkPayFeeStatus({ preorderResult, paymentMethod: method, sendData });
    // A signed rental counts as paid, even if its response was lost.
    const isPaid = !!earlier || keptRentals.findHandedOver(fromAddress.address).length > 0;
    if (obstacle && !isPaid) return payFee.showError(obstacle);
    plan.current = { sendData, preorderResult, method, obstacle };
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
        pay={(rawData, signAndSend) =>
          plan.current
            ? rented.pay({ rawData, plan: plan.current, fromAddress }, signAndSend)
            : signAndSend(rawData, {
                defaultTrackingData: { ...trackingData, rentEnergyProps: { energyRental: false } },
              })
        }
      />
      {payFee.modals}
      {rented.element}
    </>
  );
}

/*
 * Runs the send form for TRC20 tokens, whose energy is either rented or paid for by burning TRX.
 * usePayFee supplies the offer, the chosen method and the views for them. A press on the form's
 * button decides between the two ways and keeps the decision in `plan`. The form's `pay` reads it
 * later and hands the transfer to useRentedTransfer or directly to signAndSend, so onPressNext has
 * to run first.
 */
import { useRef } from 'react';
import { isRentalPaid } from '@/features/energyRental/payFeeStatus';
import { useRentedTransfer } from '@/features/energyRental/RentedTransfer';
import { getTransferKey } from '@/features/energyRental/rental';
import type { RentalPlan } from '@/features/energyRental/transferSteps';
import { unlistUnsent } from '@/features/energyRental/unsentTransfers';
import { usePayFee } from '@/features/energyRental/usePayFee';
import { ServiceType } from '@/features/sign/txTrackingData';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { PaymentMethod, PreorderStatus } from '@/services/energyRental/records';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useStartTransactionRef } from '../InternalWalletSendContainer';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';

/** Token transfers need energy. Users without any burn TRX for it, or rent it for less. */
export function Trc20SendContainer() {
  const { t } = useTranslation();
  const { wallet, fromAddress, toAddress, toAddressSource, amount } = useSendContext();
  // Identifies the transfer for usePayFee, isRentalPaid and getTransferKey alike, so all of them
  // must get the same content.
  const sendData = { coinType: wallet.coinType, fromAddress, toAddress, amount: amount.toFixed() };
  const payFee = usePayFee(sendData);
  const { preorderResult, method, nextMessageKey } = payFee;
  const startTransactionRef = useStartTransactionRef();
  // A ref, because `pay` runs later and must follow what was decided at the press, with the offer
  // and method of that moment, even if a render in between brought others.
  const plan = useRef<RentalPlan>(undefined);
  const trackingData = { serviceType: ServiceType.Send, toAddressSource };
  const rented = useRentedTransfer({
    coinType: wallet.coinType,
    trackingData,
    onError: payFee.showError,
    // What has paid for the energy is missing now.
    onLeave: payFee.askAnew,
  });

  const onPressNext = async () => {
    const obstacle = payFee.findObstacle();
    // A rental that is already paid for this transfer skips the checks of the offer below.
    const isPaid = isRentalPaid(sendData);
    if (preorderResult && !isPaid) {
      const isOffered = preorderResult.status === PreorderStatus.Available;
      // No answer isn't a no: with the next one, the person may be able to pay otherwise, or far less.
      const isOpen = !!preorderResult.failure && (!isOffered || !!obstacle);
      // An available offer that has a failure but no obstacle isn't open, so the transfer goes on.
      // With an obstacle, or with nothing on offer, a failure leads to insistOnOffer first, and a
      // true result ends this press.
      if (isOpen && (await payFee.insistOnOffer())) return;
      if (isOffered && obstacle) return payFee.showError(obstacle);
    }
    const isRented = isPaid || method !== PaymentMethod.TRX;
    // Set at each press, which also clears the plan of an earlier one. A paid rental counts as
    // rented whatever method is selected now, but without a preorder result there is no plan and
    // the transfer goes the plain way.
    plan.current = isRented && preorderResult ? { sendData, preorderResult, method, obstacle } : undefined;
    // The usual validation requires TRX that a rental doesn't need.
    void startTransactionRef.current?.({ validateTransaction: !plan.current });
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
                // Only for the plain way: a rented transfer is left to rented.pay as a whole.
                onTxSent: () => {
                  keptRentals.forgetUsed(
                    getTransferKey(sendData),
                    preorderResult?.trxFeeInfo?.accountOwnEnergy,
                  );
                  unlistUnsent(rawData);
                },
              })
        }
      />
      {payFee.modals}
      {rented.element}
    </>
  );
}

import { type ComponentProps, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { TronFee } from '@/chains/tron/tronRawData';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { useWalletSafely } from '@/chains/useWallet';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { RecipientOf } from '@/features/sign/confirmation/request/RecipientView';
import type { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { ServiceType, type TxTrackingData } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getSymbol } from '@/services/coins/coinLookup';
import { keptRentals, type Rental } from '@/services/energyRental/keptRentals';
import { PaymentMethod, type PreorderResult, type TronifyOrder } from '@/services/energyRental/records';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { WarningCard } from '@/ui/status/WarningCard';
import { space } from '@/ui/theme/scale';
import { BigNumber } from '@/utils/decimal';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { ObjectUtils } from '@/utils/objects';
import { useEnergyWaitAlert } from './EnergyWaitAlert';
import { createRentalOrder } from './preorders';
import { TronifyUiMapper } from './preorderUtils';
import { findPaymentState, hasArrived, isAlive, uploadRental, waitForEnergy } from './rental';
import { trackRentEnergyTxSentEvent } from './rentalEvents';
import { RentEnergyRawDataMapper } from './rentEnergyRawDataMapper';

export interface RentalPlan {
  /** Identifies the transfer. */
  key: string;
  preorderResult: PreorderResult;
  method: PaymentMethod;
  /** Why a new rental can't be paid. */
  obstacle?: Error;
}

type SendProps = Pick<
  ComponentProps<typeof SendTransactionContainer>,
  'coinType' | 'defaultTrackingData' | 'completeCTA' | 'onTxCompleted' | 'onFlowEnd'
>;

interface Props extends SendProps {
  /** The transfer from the form. */
  rawData: RawData;
  plan: RentalPlan;
  fromAddress: AddressEntity;
  onError: (error: Error) => void;
}

/**
 * Sends a token transfer with rented energy. The user signs the payment for the energy and then the transfer.
 * The service receives the payment, and the transfer is sent once the energy has arrived.
 */
export function RentedTransfer({ rawData, plan, fromAddress, onError, ...props }: Props) {
  const { coinType = rawData.coinType } = props;
  const { t } = useTranslation();
  const wallet = useWalletSafely(coinType);
  const { setLoading } = useRootLoadingView();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.Send },
    canModifyTxFee: false,
    shouldCheckBalance: false,
    completeCTA: props.completeCTA,
  });

  const { ask, element: alert } = useEnergyWaitAlert();

  async function whileLoading<T>(work: Promise<T>, title?: string): Promise<T> {
    setLoading(true, title);
    try {
      return await work;
    } finally {
      setLoading(false);
    }
  }

  /** Show the recipient first, so that the notice can't push it off the screen. */
  const head = (payment: RawData, text: string) => (
    <>
      {wallet && <RecipientOf wallet={wallet} rawData={payment} />}
      <WarningCard text={text} style={styles.note} textStyle={styles.text} />
    </>
  );

  /** The rental of an earlier attempt, unless its transfer has arrived although no reply said so. */
  async function findUnsent(): Promise<Rental | undefined> {
    const earlier = keptRentals.find(plan.key);
    if (!earlier?.tx2 || !(await whileLoading(hasArrived(earlier.tx2.signedData)))) return earlier;
    forget();
    return undefined;
  }

  /** Reuses the rental of an earlier attempt, so that the user doesn't pay twice. */
  async function findRental(): Promise<Rental | undefined> {
    const { key, obstacle } = plan;
    const earlier = await findUnsent();
    const state = earlier && (await whileLoading(findPaymentState(earlier)));
    // As long as the payment is only on this phone, the coin can still change.
    const isMeant =
      earlier?.isHandedOver ||
      earlier?.order.coinType === TronifyUiMapper.parsePaymentMethod(plan.method).coinType;
    if (state === 'paid' || (state === 'open' && isMeant)) return earlier;
    if (obstacle) throw obstacle;
    const order = await whileLoading(
      createRentalOrder(plan.preorderResult, plan.method, fromAddress.address),
    );
    const payment = RentEnergyRawDataMapper.mapTronRawData(order, fromAddress);
    const { feeLimit } = payment.fee ?? {};
    // A payment in USDT needs energy too, so it has a fee limit.
    const limit = feeLimit ? `\n${t('rentEnergy_des_firstLimit', { amount: toShownFee(feeLimit) })}` : '';
    const signed = await signAndSend(payment, {
      coinType: order.coinType,
      isBlockSendTx: true,
      topContentElement: head(
        payment,
        t(earlier?.tx2 ? 'rentEnergy_des_renewed' : 'rentEnergy_con_des_txHint') + limit,
      ),
    });
    if (!signed) return undefined;
    const rental = { key, order, tx1: signed.signedData, tx2: earlier?.tx2 };
    keptRentals.keep(rental);
    return rental;
  }

  async function signTransfer({ order, tx2 }: Rental): Promise<Rental['tx2']> {
    if (tx2 && (await whileLoading(isAlive(tx2.signedData)))) return tx2;
    const chain = ObjectUtils.checkNotNil(wallet, 'RentedTransfer >>> wallet is missing');
    const fee = (await whileLoading(chain.estimateTxFee({ ...rawData, fee: undefined }))) as TronFee;
    const transfer = {
      ...rawData,
      fee: {
        ...fee,
        amount: order.bandwidthEstimate?.secondTxBandwidthFee ?? '0',
        expectedAmount: undefined,
        isEnergyRented: true,
      },
    };
    const signed = await signAndSend(transfer, {
      isBlockSendTx: true,
      topContentElement: head(transfer, t('rentEnergy_des_limit', { amount: toShownFee(fee.feeLimit) })),
    });
    return signed && { rawData: transfer, signedData: signed.signedData };
  }

  const forget = () => keptRentals.forget(plan.key);

  const trackingDataOf = (order?: TronifyOrder): TxTrackingData => ({
    serviceType: ServiceType.Send,
    ...props.defaultTrackingData,
    rentEnergyProps: { payFeeSymbol: order && getSymbol(order.coinType), energyRental: !!order },
  });

  /** A payment lives for a minute. If it runs out while the transfer is signed, only the payment is signed again. */
  async function payForEnergy(): Promise<Rental | undefined> {
    const found = await findRental();
    const tx2 = found && (await signTransfer(found));
    if (!tx2) return undefined;
    const rental = { ...found, tx2 };
    keptRentals.keep(rental);
    const state = await whileLoading(findPaymentState(rental));
    if (state === 'over') return payForEnergy();
    if (state === 'paid') return rental;
    const handedOver = { ...rental, isHandedOver: true };
    keptRentals.keep(handedOver);
    await whileLoading(uploadRental(rental));
    trackRentEnergyTxSentEvent(rental.order, fromAddress.address);
    return handedOver;
  }

  /** Whether the transfer can be sent: with the energy, or without it if the user prefers that. */
  async function isReady(rental: Rental): Promise<boolean> {
    const arrival = await whileLoading(
      waitForEnergy(rental, fromAddress.address),
      t('rentEnergy_des_waiting'),
    );
    if (arrival === 'here') return true;
    const balance = await whileLoading(getTronWebClient().getBalance(fromAddress.address)).catch(() => '0');
    const canBurn = new BigNumber(balance).gte(rental.order.trxFeeInfo?.fee ?? Number.POSITIVE_INFINITY);
    const fee = rental.tx2?.rawData.fee as TronFee | undefined;
    const choice = await ask({ arrival, burnt: canBurn ? fee?.feeLimit : undefined });
    // This order won't bring any energy, so the next attempt needs a new one.
    if (arrival === 'never' && choice === 'leave') keptRentals.keep({ ...rental, isGivenUp: true });
    return choice === 'wait' ? isReady(rental) : choice === 'send';
  }

  async function run(): Promise<boolean> {
    // The user no longer rents energy, or has it by now.
    if (plan.method === PaymentMethod.TRX)
      return !!(await signAndSend(rawData, {
        shouldCheckBalance: true,
        defaultTrackingData: trackingDataOf(),
        onTxSent: forget,
      }));
    const rental = await payForEnergy();
    if (!rental || !(await isReady(rental))) return false;
    // It may have expired in the meantime.
    const tx2 = await signTransfer(rental);
    if (!tx2) return false;
    keptRentals.keep({ ...rental, tx2 });
    return !!(await signAndSend(tx2.rawData, {
      signedBefore: tx2.signedData,
      defaultTrackingData: trackingDataOf(rental.order),
      onTxSent: forget,
    }));
  }

  const isStarted = useRef(false);
  useMountEffect(() => {
    if (isStarted.current) return;
    isStarted.current = true;
    run()
      .catch(error => {
        console.log('RentedTransfer >>> error = ', error);
        onError(error as Error);
        return false;
      })
      .then(isSent => {
        if (isSent) props.onTxCompleted?.();
        props.onFlowEnd?.(isSent);
      });
  });
  return (
    <>
      {element}
      {alert}
    </>
  );
}

const styles = StyleSheet.create({
  note: { marginBottom: space.xs },
  text: { fontSize: 13 },
});

import { type ComponentProps, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { TronFee } from '@/chains/tron/tronRawData';
import { useWalletSafely } from '@/chains/useWallet';
import type { RawData } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { RecipientOf } from '@/features/sign/confirmation/request/RecipientView';
import type { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getSymbol } from '@/services/coins/coinLookup';
import { keptRentals, type Rental } from '@/services/energyRental/keptRentals';
import { PaymentMethod, type PreorderResult } from '@/services/energyRental/records';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { WarningCard } from '@/ui/status/WarningCard';
import { space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { ObjectUtils } from '@/utils/objects';
import { createRentalOrder } from './preorders';
import { TronifyUiMapper } from './preorderUtils';
import { isAlive, uploadRental } from './rental';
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
 * The service receives both, and afterwards the transfer is sent.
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

  async function whileLoading<T>(work: Promise<T>): Promise<T> {
    setLoading(true);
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

  /** Reuses the rental of an earlier attempt, so that the user doesn't pay twice. */
  async function findRental(): Promise<Rental | undefined> {
    const { key, obstacle } = plan;
    const earlier = keptRentals.find(key);
    // Until the transfer is signed, the payment stays on this phone, and the coin can still change.
    const isMeant =
      earlier?.tx2 || earlier?.order.coinType === TronifyUiMapper.parsePaymentMethod(plan.method).coinType;
    if (earlier && isMeant && (await whileLoading(isAlive(earlier.tx1)))) return earlier;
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
      topContentElement: head(payment, t('rentEnergy_con_des_txHint') + limit),
    });
    if (!signed) return undefined;
    const rental = { key, order, tx1: signed.signedData };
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

  const sendSigned = ({ order, tx2 }: Rental, energyRental: boolean) =>
    signAndSend(tx2?.rawData ?? rawData, {
      signedBefore: tx2?.signedData,
      defaultTrackingData: {
        serviceType: ServiceType.Send,
        ...props.defaultTrackingData,
        rentEnergyProps: { payFeeSymbol: energyRental ? getSymbol(order.coinType) : undefined, energyRental },
      },
      onTxSent: forget,
    });

  async function run(): Promise<boolean> {
    // The user no longer rents energy, but the service may already have the signed transfer. Send exactly
    // that one, or a new one if it has expired.
    if (plan.method === PaymentMethod.TRX) {
      const earlier = keptRentals.find(plan.key);
      const isOpen = earlier?.tx2 && (await whileLoading(isAlive(earlier.tx2.signedData)));
      return !!(await (isOpen
        ? sendSigned(earlier, false)
        : signAndSend(rawData, { shouldCheckBalance: true, onTxSent: forget })));
    }
    const rental = await findRental();
    if (!rental) return false;
    const tx2 = await signTransfer(rental);
    if (!tx2) return false;
    keptRentals.keep({ ...rental, tx2 });
    await whileLoading(uploadRental(rental, fromAddress.address, tx2.signedData));
    trackRentEnergyTxSentEvent(rental.order, fromAddress.address);
    return !!(await sendSigned({ ...rental, tx2 }, true));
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
  return element;
}

const styles = StyleSheet.create({
  note: { marginBottom: space.xs },
  text: { fontSize: 13 },
});

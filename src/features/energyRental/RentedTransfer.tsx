import { type ComponentProps, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useWalletSafely } from '@/chains/useWallet';
import { RecipientOf } from '@/features/sign/confirmation/request/RecipientView';
import type { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getSymbol } from '@/services/coins/coinLookup';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { WarningCard } from '@/ui/status/WarningCard';
import { space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { ObjectUtils } from '@/utils/objects';
import { AbortedError } from '@/utils/polling';
import { useEnergyWaitAlert } from './EnergyWaitAlert';
import { type RentedTransferRequest, sendWithRentedEnergy, type TransferScreen } from './transferSteps';

type SendProps = Pick<
  ComponentProps<typeof SendTransactionContainer>,
  'coinType' | 'defaultTrackingData' | 'completeCTA' | 'onTxCompleted' | 'onFlowEnd'
>;

interface Props extends SendProps, Omit<RentedTransferRequest, 'wallet'> {
  onError: (error: Error) => void;
}

/** Sends a token transfer with rented energy. */
export function RentedTransfer({ rawData, plan, fromAddress, onError, ...props }: Props) {
  const { coinType = rawData.coinType } = props;
  const wallet = useWalletSafely(coinType);
  const { setLoading, whileLoading } = useRootLoadingView();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.Send },
    canModifyTxFee: false,
    shouldCheckBalance: false,
    completeCTA: props.completeCTA,
  });
  const { ask, element: alert } = useEnergyWaitAlert();

  const screen: TransferScreen = {
    ask,
    async sign(request, notice) {
      const signed = await signAndSend(request, {
        coinType: request.coinType,
        isBlockSendTx: true,
        // The recipient comes first, so that the notice can't push it off the screen.
        topContentElement: (
          <>
            {wallet && <RecipientOf wallet={wallet} rawData={request} />}
            <WarningCard text={notice} style={styles.note} textStyle={styles.text} />
          </>
        ),
      });
      return signed?.signedData;
    },
    async send(transfer, { order, ...options }) {
      const rentEnergyProps = { payFeeSymbol: order && getSymbol(order.coinType), energyRental: !!order };
      const sent = await signAndSend(transfer, {
        ...options,
        shouldCheckBalance: !order,
        defaultTrackingData: { serviceType: ServiceType.Send, ...props.defaultTrackingData, rentEnergyProps },
      });
      return !!sent;
    },
    async whileLoading(work, title) {
      // Waiting for the energy ends with a question, and what was paid for it would be lost.
      if (!title) return whileLoading(work);
      setLoading(true, title);
      try {
        return await work;
      } finally {
        setLoading(false);
      }
    },
  };

  async function run(): Promise<boolean> {
    const chain = ObjectUtils.checkNotNil(wallet, 'RentedTransfer >>> wallet is missing');
    return sendWithRentedEnergy({ rawData, plan, fromAddress, wallet: chain }, screen);
  }

  const isStarted = useRef(false);
  useMountEffect(() => {
    if (isStarted.current) return;
    isStarted.current = true;
    run()
      .catch(error => {
        console.log('RentedTransfer >>> error = ', error);
        if (!(error instanceof AbortedError)) onError(error as Error);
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

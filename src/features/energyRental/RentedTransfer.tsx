/*
 * Connects the steps of a rented transfer to the page they run on. `sendWithRentedEnergy` sets the
 * order of the steps, and the `TransferScreen` built here lets it ask, sign, send and show that it
 * is working. `signAndSend` is handed to `pay`, so this screen is built anew for each payment.
 * Failures end in `pay`, which reports them and returns false.
 */
import { useWalletSafely } from '@/chains/useWallet';
import type { CoinType } from '@/coins/coinType.table';
import { ServiceType, type TxTrackingData } from '@/features/sign/txTrackingData';
import type { SignAndSend } from '@/features/sign/useSignAndSend';
import { getSymbol } from '@/services/coins/coinLookup';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { ObjectUtils } from '@/utils/objects';
import { AbortedError } from '@/utils/polling';
import { useEnergyWaitAlert } from './EnergyWaitAlert';
import { type RentedTransferRequest, sendWithRentedEnergy, type TransferScreen } from './transferSteps';

interface Options {
  coinType: CoinType;
  trackingData: TxTrackingData;
  onError: (error: Error) => void;
  /** The energy is paid for and hasn't come, and the person doesn't wait for it. */
  onLeave: () => void;
}

/** Sends a token transfer with rented energy. `element` must be rendered on the page. */
export function useRentedTransfer({ coinType, trackingData, onError, onLeave }: Options) {
  // May be missing while the page renders. Only `pay` insists on it.
  const wallet = useWalletSafely(coinType);
  const { setLoading, whileLoading } = useRootLoadingView();
  const { ask, element } = useEnergyWaitAlert();

  const toScreen = (signAndSend: SignAndSend): TransferScreen => ({
    async ask(question) {
      const choice = await ask(question);
      // The page hears of it here, and the steps get the same choice as the result.
      if (choice === 'leave') onLeave();
      return choice;
    },
    // Asks for the signed data without sending it. The result is undefined if nothing was signed.
    async sign(request, notice) {
      const signed = await signAndSend(request, {
        coinType: request.coinType,
        defaultTrackingData: { serviceType: ServiceType.Send },
        canModifyTxFee: false,
        shouldCheckBalance: false,
        shouldCheckFee: false,
        isBlockSendTx: true,
        warning: notice,
      });
      return signed?.signedData;
    },
    // `order` is there only if energy was rented, and the event then names the coin that paid for
    // it. The two fields after `...options` win over the same ones in it.
    async send(transfer, { order, ...options }) {
      const rentEnergyProps = { payFeeSymbol: order && getSymbol(order.coinType), energyRental: !!order };
      const sent = await signAndSend(transfer, {
        ...options,
        canModifyTxFee: false,
        defaultTrackingData: { ...trackingData, rentEnergyProps },
      });
      return !!sent;
    },
    async whileLoading(work, title) {
      // Waiting for the energy ends with a question, and what was paid for it would be lost.
      if (!title) return whileLoading(work);
      setLoading(true, title);
      // `finally` takes the title away even if the work fails.
      try {
        return await work;
      } finally {
        setLoading(false);
      }
    },
  });

  /** True if it was sent. */
  async function pay(
    request: Omit<RentedTransferRequest, 'wallet'>,
    signAndSend: SignAndSend,
  ): Promise<boolean> {
    try {
      // Inside the `try`, so that a missing wallet reaches `onError` like other failures.
      const chain = ObjectUtils.checkNotNil(wallet, 'useRentedTransfer >>> wallet is missing');
      return await sendWithRentedEnergy({ ...request, wallet: chain }, toScreen(signAndSend));
    } catch (error) {
      console.log('useRentedTransfer >>> error = ', error);
      // An aborted transfer shows no error. The caller just gets false.
      if (!(error instanceof AbortedError)) onError(error as Error);
      return false;
    }
  }
  return { pay, element };
}

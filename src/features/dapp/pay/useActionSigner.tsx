import { useMemo, useRef } from 'react';
import { mapDappInfo } from '@/chains/ethereum/dappRequests';
import { DappRequestRejectedError, SignFlowType } from '@/features/requests/foreignRequest';
import { useForeignRequests } from '@/features/requests/useForeignRequests';
import { mayHaveArrived, SendTxError } from '@/features/sign/sending/sendTxError';
import { ServiceType } from '@/features/sign/txTrackingData';
import type {
  PaymentAction,
  PaymentOption,
  PaymentOptionsResponse,
} from '@/services/walletConnect/walletConnectPayClient';
import { assertPaidOnce, findPayingAccounts, mapPaymentAction } from './payAction';
import { UserCanceledSigningTransactionError } from './payErrors';

/** Signs the actions of this payment with the accounts from its options. */
export function useActionSigner(response: PaymentOptionsResponse | undefined, merchantName: string) {
  const count = useRef(0);
  const accounts = useMemo(() => findPayingAccounts(response?.options ?? []), [response]);
  const { ask, element } = useForeignRequests(
    response && {
      origin: response.paymentId,
      accounts,
      trackingData: { serviceType: ServiceType.WalletConnect, dappName: merchantName },
    },
  );
  const merchant = useMemo(
    () => mapDappInfo({ name: merchantName, url: '', icons: [response?.info?.merchant.iconUrl ?? ''] }),
    [merchantName, response],
  );
  const checkActions = (actions: readonly PaymentAction[], option: PaymentOption) =>
    assertPaidOnce(actions, { option, merchant });
  const signTx = async (action: PaymentAction, option: PaymentOption) => {
    const { rawData, signFlowType, toResult } = mapPaymentAction(action, { option, merchant });
    count.current += 1;
    try {
      const request = { id: count.current, origin: response?.paymentId ?? '', rawData, signFlowType };
      return { result: toResult(await ask(request)), isSent: signFlowType === SignFlowType.SignAndSend };
    } catch (error) {
      if (error instanceof DappRequestRejectedError)
        throw new UserCanceledSigningTransactionError(error.message);
      // The payment may have arrived. If it were reported as failed, the user might pay twice.
      if (error instanceof SendTxError && error.txId && mayHaveArrived(error))
        return { result: toResult(error.txId), isSent: true };
      throw error;
    }
  };
  return { checkActions, signTx, element };
}

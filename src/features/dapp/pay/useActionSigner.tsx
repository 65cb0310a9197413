import { useMemo, useRef, useState } from 'react';
import { mapDappInfo } from '@/chains/ethereum/dappRequests';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { refreshAfterPayment } from '@/chains/refreshHoldings';
import { DappRequestRejectedError, SignFlowType } from '@/features/requests/foreignRequest';
import { type RequestNotes, useForeignRequests } from '@/features/requests/useForeignRequests';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import type {
  PaymentAction,
  PaymentOption,
  PaymentOptionsResponse,
} from '@/services/walletConnect/walletConnectPayClient';
import { detailItem } from '@/ui/detail/detailItem';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { assertPaidOnce, findPayingAccounts, mapPaymentAction } from './payAction';
import { UserCanceledSigningTransactionError } from './payErrors';
import { PaymentOptionsMapper } from './paymentOptions';

/** The data of an authorisation have the amount in the token's smallest unit. */
const describePrice = (option?: PaymentOption): RequestNotes | undefined =>
  option && {
    topContentElement: (
      <RequestFigures
        items={[
          detailItem(
            'you_pay',
            `${stringToLocalForDisplay(PaymentOptionsMapper.mapCryptoAmountFromPaymentOption(option))} ${PaymentOptionsMapper.mapSymbolFromPaymentOption(option)}`,
          ),
        ]}
      />
    ),
  };

/** Signs the actions of this payment with the accounts from its options. */
export function useActionSigner(response: PaymentOptionsResponse | undefined, merchantName: string) {
  const count = useRef(0);
  const [chosen, setChosen] = useState<PaymentOption>();
  const accounts = useMemo(() => findPayingAccounts(response?.options ?? []), [response]);
  const { ask, element } = useForeignRequests(
    response && {
      origin: response.paymentId,
      accounts,
      trackingData: { serviceType: ServiceType.WalletConnect, dappName: merchantName },
    },
    {
      isEndTold: true,
      describe: ({ dataType }) => (dataType === EthDataType.TypedData ? describePrice(chosen) : undefined),
    },
  );
  const merchant = useMemo(
    () => mapDappInfo({ name: merchantName, url: '', icons: [response?.info?.merchant.iconUrl ?? ''] }),
    [merchantName, response],
  );
  const checkActions = (actions: readonly PaymentAction[], option: PaymentOption) =>
    assertPaidOnce(actions, { option, merchant });
  const signTx = async (action: PaymentAction, option: PaymentOption, validUntil?: number) => {
    const { rawData, signFlowType, isPayment, toResult } = mapPaymentAction(action, { option, merchant });
    count.current += 1;
    setChosen(option);
    try {
      const origin = response?.paymentId ?? '';
      const request = { id: count.current, origin, rawData, signFlowType, validUntil };
      const result = toResult(await ask(request));
      const isSent = signFlowType === SignFlowType.SignAndSend;
      // The service sends it, or takes what was authorised.
      if (!isSent) void refreshAfterPayment({ coinType: rawData.coinType, addresses: [rawData.fromAddress] });
      return { result, isPaid: isSent && isPayment };
    } catch (error) {
      if (error instanceof DappRequestRejectedError)
        throw new UserCanceledSigningTransactionError(error.message);
      throw error;
    }
  };
  return { checkActions, signTx, element };
}

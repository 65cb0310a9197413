/*
 * Turns the actions of a payment into signing requests, shows them through the shared request
 * queue, and gives back each result in the form the service expects. For an action that the wallet
 * sends itself, an earlier unmined approval is waited for first, then a leftover USDT allowance is
 * ended, and only then is the action signed. The chosen option and the state of the allowance are
 * kept in React state, since the text of the confirmation depends on them. One abort handle ends
 * the waiting when the price expires or the page is left.
 */
import type { TransactionReceipt } from 'ethers';
import { useMemo, useRef, useState } from 'react';
import { mapDappInfo } from '@/chains/ethereum/dappRequests';
import { findEarlierApproval, isAllowedBy } from '@/chains/ethereum/earlierApproval';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { findEndOfUsdtAllowance } from '@/chains/ethereum/usdtAllowance';
import { refreshAfterPayment } from '@/chains/refreshHoldings';
import type { RawData } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { DappRequestRejectedError, requestEnded, SignFlowType } from '@/features/requests/foreignRequest';
import { type RequestNotes, useForeignRequests } from '@/features/requests/useForeignRequests';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { whenPast } from '@/features/sign/useIsPast';
import { insist } from '@/services/http/unanswered';
import type {
  PaymentAction,
  PaymentOption,
  PaymentOptionsResponse,
} from '@/services/walletConnect/walletConnectPayClient';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { detailItem } from '@/ui/detail/detailItem';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { AbortedError, type AbortHandle } from '@/utils/polling';
import { SECOND } from '@/utils/time';
import { readPaidUnits, requirePayingCall } from './evmPayment';
import { assertPaidOnce, findPayingAccounts, mapPaymentAction } from './payAction';
import { UserCanceledSigningTransactionError } from './payErrors';
import { PaymentOptionsMapper } from './paymentOptions';
import type { Payer } from './paymentSteps';

/** The data of an authorisation have the amount in the token's smallest unit. */
function describePrice(rawData: RawData, option: PaymentOption): RequestNotes {
  // 12500000 units of a coin with 6 decimals become "12.5 USDC", with the number written in the
  // user's locale.
  const { mapCryptoAmountFromPaymentOption, mapSymbolFromPaymentOption } = PaymentOptionsMapper;
  const amount = mapCryptoAmountFromPaymentOption(option, readPaidUnits(rawData, option).toFixed());
  const price = `${stringToLocalForDisplay(amount)} ${mapSymbolFromPaymentOption(option)}`;
  return { topContentElement: <RequestFigures items={[detailItem('you_pay', price)]} /> };
}

/**
 * An allowance must be in a block before the next signature, as long as the price holds. Other transactions aren't
 * waited for.
 */
async function waitForAllowance(
  cardId: string,
  rawData: RawData,
  txId: string,
  waiting: AbortHandle,
  note: (state: 'awaited' | 'expired' | undefined) => void,
): Promise<TransactionReceipt | undefined> {
  const wallet = WalletFactory.createWallet(rawData.coinType, cardId);
  const mined = wallet.waitUntilMined(rawData, txId, waiting);
  // The wallet gives no promise where there is nothing to wait for. The state then stays untouched
  // and the caller goes on without a receipt.
  if (!mined) return undefined;
  note('awaited');
  const expire = () => {
    // The abort makes the wait below throw, and that path doesn't clear the note. So 'expired'
    // stays until the next signTx, and the confirmation can still tell it.
    note('expired');
    waiting.current?.abort();
  };
  const { priceEndsAt } = rawData;
  // Without an end of the price there is no clock, and the wait lasts until the wallet's own
  // polling ends.
  const stopClock = priceEndsAt && whenPast(priceEndsAt, expire);
  try {
    const receipt = (await mined) as TransactionReceipt;
    note(undefined);
    return receipt;
  } catch (error) {
    // An abort comes from the expired price or from leaving the page. Both end the request, while
    // other errors pass through unchanged.
    throw error instanceof AbortedError ? requestEnded() : error;
  } finally {
    // Needed on every way out: a clock left running would mark a finished wait as expired and
    // abort whatever uses the handle next.
    if (stopClock) stopClock();
  }
}

/** Signs the actions of this payment with the accounts from its options. */
export function useActionSigner(response: PaymentOptionsResponse | undefined, merchantName: string) {
  // Gives each request of this hook its own id. A ref, because a new number needs no render.
  const count = useRef(0);
  // State without a setter, so the same object lasts for the hook's whole life and the unmount
  // effect reaches the current wait.
  const [waiting] = useState<AbortHandle>({});
  useUnmountEffect(() => waiting.current?.abort());
  const [allowance, setAllowance] = useState<'awaited' | 'expired'>();
  const { t } = useTranslation();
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
      describe(rawData) {
        // Comes before the price, because an expired price means that no next step follows the
        // allowance.
        if (allowance === 'expired') return { sentHint: t('swap_confirm_over') };
        // Only typed data get the price as a note. Other requests are shown without an addition
        // from here.
        return chosen && rawData.dataType === EthDataType.TypedData
          ? describePrice(rawData, chosen)
          : undefined;
      },
    },
  );
  // Its confirmation says it, too, and most are in a block already.
  const isAllowanceAwaited = useIsLongerThan(SECOND, allowance === 'awaited' && !element);
  const merchant = useMemo(
    () => mapDappInfo({ name: merchantName, url: '', icons: [response?.info?.merchant.iconUrl ?? ''] }),
    [merchantName, response],
  );
  const checkActions = (actions: readonly PaymentAction[], option: PaymentOption) =>
    assertPaidOnce(actions, { option, merchant });
  const signTx: Payer['signTx'] = async (action, option, priceEndsAt, onSigned) => {
    const { rawData, signFlowType, isPayment, toResult } = mapPaymentAction(action, { option, merchant });
    const cardId = requireCurrentCardId(getStore().getState(), 'useActionSigner');
    // False for actions that are only signed. These skip the search for earlier approvals, the end
    // of an old allowance and the wait for a block.
    const isSent = signFlowType === SignFlowType.SignAndSend;
    // waitForAllowance reads the end of the price from the raw data, so it's added here.
    const wait = (asked: RawData, txId: string) =>
      waitForAllowance(cardId, { ...asked, priceEndsAt }, txId, waiting, setAllowance);
    // Resolves with the signed result only after a sent transaction has been waited for. That is
    // why the end of an old allowance is in a block before the next signature is asked for.
    const sign = async (asked: RawData, onSigned?: (txId: string) => void) => {
      count.current += 1;
      const origin = response?.paymentId ?? '';
      const request = {
        id: count.current,
        origin,
        rawData: { ...asked, dappInfo: merchant, priceEndsAt },
        signFlowType,
      };
      const signed = await ask({ ...request, onSigned });
      const receipt = isSent ? await wait(asked, signed) : undefined;
      // Its confirmation tells that it has failed.
      if (receipt?.status === 0) throw new UserCanceledSigningTransactionError('The allowance has failed');
      return signed;
    };
    // Set before anything is asked, because describe reads it while the confirmation is open.
    // Clearing the allowance removes an 'expired' left by an attempt before.
    setChosen(option);
    setAllowance(undefined);
    try {
      const earlier = isSent && findEarlierApproval(rawData);
      // A second approval beside a waiting one could be refused by the token, so the earlier one
      // has to be mined first.
      const receipt = earlier && (await wait(rawData, earlier.txId));
      // Somebody has left the page while it was in no block yet, and opened it again.
      if (receipt && !isPayment && (await insist(() => isAllowedBy(rawData, receipt))))
        return { result: toResult(earlier.txId), isPaid: false };
      // USDT refuses to change an allowance that isn't zero to another amount. If one is left,
      // it's set to zero in a transaction of its own, with its own confirmation.
      const end = isSent && (await insist(() => findEndOfUsdtAllowance(rawData)));
      if (end) await sign(end);
      // Checked after all the waiting and right before the signature. If it throws, the action
      // itself isn't signed, though an old allowance may already have been ended.
      await requirePayingCall(rawData, option);
      // onSigned is passed for payments only, so the id of an allowance is never reported as one.
      // It gets the id before the wait for a block.
      const result = toResult(await sign(rawData, isPayment ? txId => onSigned(toResult(txId)) : undefined));
      // The service sends it, or takes what was authorised.
      if (!isSent)
        void refreshAfterPayment(cardId, { coinType: rawData.coinType, addresses: [rawData.fromAddress] });
      // True only for a payment that the wallet has sent. A signed authorisation gives false, as
      // nothing is known to have moved yet, and so does an allowance.
      return { result, isPaid: isSent && isPayment };
    } catch (error) {
      // Becomes the error that usePaymentRun takes as a cancellation and doesn't show.
      if (error instanceof DappRequestRejectedError)
        throw new UserCanceledSigningTransactionError(error.message);
      throw error;
    }
  };
  return { checkActions, signTx, element, isAllowanceAwaited };
}

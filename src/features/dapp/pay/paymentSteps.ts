import { networkNow, toNetworkTime, toSteadyTime } from '@/services/backend/networkTime';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import type {
  PaymentAction,
  PaymentOption,
  WalletConnectPayClient,
} from '@/services/walletConnect/walletConnectPayClient';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import { isInformationHost } from './informationHost';
import {
  ENDED,
  isOver,
  NoPaymentActionsAvailableError,
  readRefusal,
  UserCanceledSigningTransactionError,
  WcPayIcDataRequiredError,
  WcPayPaymentNotSettledError,
  WcPayPaymentTerminatedError,
  WcPayQuoteExpiredError,
  WcPayUnconfirmedError,
} from './payErrors';
import { findQuoteEnd, isPaymentQuoteExpired } from './paymentOptions';
import type { ReceivedOptions } from './useGetPaymentOptionsUseCase';

/** What only the user can do. */
export interface Payer {
  /** Throws if the actions take more than the option's price. */
  checkActions: (actions: readonly PaymentAction[], option: PaymentOption) => void;
  /**
   * Signs an action and returns the result for the service, and whether money may have left: an allowance alone moves
   * none. Rejects if the user declines. `priceEndsAt` is a time of the steady clock. `onSigned` gets the result before the
   * money leaves.
   */
  signTx: (
    action: PaymentAction,
    option: PaymentOption,
    priceEndsAt: number | undefined,
    onSigned: (result: string) => void,
  ) => Promise<{ result: string; isPaid: boolean }>;
  /** Opens the page for personal data. Resolves to false if the user closes it. */
  collectInformation: (url: string) => Promise<boolean>;
}

/**
 * Pays a shop, from the selected option to the service's confirmation. What is sent, or signed as a whole, is stored
 * before anybody hears of it: the next call continues there, also after a restart, and never pays twice.
 */
export async function payShop(
  client: WalletConnectPayClient,
  { response, receivedAt }: ReceivedOptions,
  optionId: string,
  payer: Payer,
): Promise<void> {
  const { paymentId, info } = response;
  const earlier = sentPayments.find(paymentId);
  const option = response.options.find(({ id }) => id === optionId);
  if (!option || (earlier && earlier.option.id !== optionId))
    throw new WcPayQuoteExpiredError('This option is no longer offered.');
  const quotes = [option, info ?? {}];
  const requireValid = (at = networkNow()) => {
    if (quotes.some(quote => isPaymentQuoteExpired(quote, toNetworkTime(receivedAt), at)))
      throw new WcPayQuoteExpiredError('The quote has expired.');
  };

  const fetchActions = async () => {
    requireValid();
    if (option.collectData) {
      const { url } = option.collectData;
      // The user enters personal data there, so only open the payment service's own pages.
      if (!url || !isInformationHost(url))
        throw new WcPayIcDataRequiredError('The service asks for something unknown.');
      if (!(await payer.collectInformation(url)))
        throw new UserCanceledSigningTransactionError('No information was given');
    }
    requireValid();
    const found = await client.getRequiredPaymentActions(paymentId, optionId).catch(readRefusal);
    if (!found.length) throw new NoPaymentActionsAvailableError('There is nothing to sign.');
    payer.checkActions(found, option);
    return found;
  };
  const actions = earlier?.actions ?? (await fetchActions());
  const results = [...(earlier?.results ?? [])];
  const keep = (isSettled?: boolean, sent = results) =>
    sentPayments.keep({ paymentId, info, option, actions, results: sent, isSettled });

  // Once money has left, the rest follows, whatever the price is by then.
  let hasLeft = !!earlier;
  for (const action of actions.slice(results.length)) {
    if (!hasLeft) requireValid();
    const end = hasLeft ? undefined : findQuoteEnd(quotes, toNetworkTime(receivedAt));
    const onSigned = (result: string) => keep(false, [...results, result]);
    const signed = payer.signTx(action, option, end && toSteadyTime(end), onSigned);
    const { result, isPaid } = await signed.catch(error => {
      if (hasLeft) keep();
      else sentPayments.forget(paymentId);
      // The price may have run out meanwhile. The confirmation's clock may be a little ahead.
      if (!hasLeft && !(error instanceof UserCanceledSigningTransactionError))
        requireValid(networkNow() + SECOND);
      throw error;
    });
    results.push(result);
    hasLeft ||= isPaid;
    if (isPaid) keep();
  }
  // The service would refuse it for good, and nothing was paid.
  if (!hasLeft) requireValid();
  // Once the service has a signature, it can take the money. Store the payment first.
  keep();
  const { status } = await client.confirmPayment(paymentId, optionId, results).catch(error => {
    throw new (isOver(error) ? WcPayPaymentTerminatedError : WcPayUnconfirmedError)(messageOf(error));
  });
  if (ENDED.includes(status)) throw new WcPayPaymentTerminatedError(status);
  if (status !== 'succeeded') throw new WcPayPaymentNotSettledError(status);
  keep(true);
}

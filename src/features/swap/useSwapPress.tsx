import { useState } from 'react';
import { isAllowed } from '@/chains/ethereum/earlierApproval';
import { acceptsToken } from '@/chains/ripple/tokenHolders';
import { TezosAPI } from '@/chains/tezos/tezosAPI';
import { XtzRawDataMapper } from '@/chains/tezos/xtzRawData';
import { useWalletSafely } from '@/chains/useWallet';
import type { ReservingFee } from '@/chains/wallet/accountReserve';
import { RecipientCantHoldTokenError } from '@/chains/wallet/errors';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import { toEstimateError } from '@/features/send/estimate/useEstimateUiTransferInfoUseCase';
import { ServiceType } from '@/features/sign/txTrackingData';
import { type PreparedRequest, useSignAndSend } from '@/features/sign/useSignAndSend';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';
import { steadyNow } from '@/platform/steadyClock';
import { insist, requireAnswer } from '@/services/http/unanswered';
import { logOrderCreatedInfo } from '@/services/swap/exchangeLogService';
import { type ExchangeQuote, type ExchangeRateType, isPromiseKept } from '@/services/swap/quotes';
import { createSwapOrder, ExchangeOrderInfoMapper } from '@/services/swap/swapOrder';
import { useCanSend } from '@/services/wallets/canHold';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { delay } from '@/utils/delay';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SECOND } from '@/utils/time';
import { type Approval, ApproveType } from './approval';
import { SKIP_VALIDATE_TRANSACTION_KEY } from './developerSwitches';
import type { ExchangeDomainData } from './exchangeDomainData';
import { checkCall, createRawDataFromExchange } from './rawDataMapper';
import { findSmallerAmount, isTooMuch } from './smallerAmount';
import type { SwapCoin } from './swapCoins';
import { trackApproveRequestViewed, trackSelectProviderEvent } from './swapEvents';

export interface SwapForm {
  pay?: SwapCoin;
  get?: SwapCoin;
  /** A plain decimal string. */
  amount: string;
  payAddress?: ChosenAddress;
  payBalance: string;
  toAddress: string;
  toAddressSource?: ToAddressSource;
  /** A quote for exactly the current content of the form. */
  quote?: ExchangeQuote;
  isQuoteFresh: () => boolean;
  /** Resolves to whether new quotes have come. */
  renewQuotes: () => Promise<boolean>;
  rateType: ExchangeRateType;
  excludeInscription: boolean;
  /** Resolves to the approval that the provider needs, if any. Rejects while that is unknown. */
  findApproval: (isNew?: boolean) => Promise<Approval | undefined>;
  onApproved: (approval: Approval) => void;
  /** Offers to add a trust line for the token, if the receiving address belongs to this wallet. */
  letTokenIn?: () => void;
}

/** Why a swap was stopped before the payment. */
export interface SwapFailure {
  error: Error;
  coinType: CoinType;
  /**
   * Set if the chain would refuse the payment: its fee and the minimum that must remain, as far as known. If another amount
   * can be paid, the fee is that one's.
   */
  payment?: { fee?: string; remainder?: string; smallerAmount?: string };
}

type Filled = SwapForm & Required<Pick<SwapForm, 'pay' | 'get' | 'payAddress' | 'quote'>>;

class PaymentError extends Error {
  constructor(
    readonly reason: Error,
    readonly coinType: CoinType,
    readonly payment: NonNullable<SwapFailure['payment']> = {},
  ) {
    super(reason.message, { cause: reason });
  }
}

/** Throws if the payment can't succeed, before the user is asked to confirm it. */
async function validatePayment(wallet: Wallet, rawData: RawData, fromBalance: string): Promise<void> {
  let fee: TxFee | undefined;
  try {
    fee = await wallet.estimateTxFee(rawData).catch(cause => {
      const error = toEstimateError(cause);
      const isBalanceTooLow = error instanceof TransactionWouldFailError && error.isBalanceTooLow;
      throw isBalanceTooLow ? new FromCoinBalanceNotEnoughError(error.message) : error;
    });
    await wallet.validateTxInputs({ ...rawData, fee }, { fromBalance });
  } catch (error) {
    // That is the order's fault.
    if (error instanceof TransactionWouldFailError) throw error;
    const remainder = (fee as ReservingFee | undefined)?.reserve ?? wallet.getMinCoinStandard();
    const smaller = isTooMuch(error)
      ? await findSmallerAmount(wallet, rawData, fromBalance, fee).catch(() => undefined)
      : undefined;
    throw new PaymentError(error as Error, rawData.coinType, {
      fee: smaller?.fee ?? wallet.getNeededFee(fee ?? {}),
      remainder,
      smallerAmount: smaller?.amount,
    });
  }
}

/** The longest that a press waits for new prices. */
const LONGEST_RENEWAL_MS = 10 * SECOND;

/** Whether a Tezos address must publish its key first. Until then, it can't send anything. */
const needsReveal = async ({ pay, payAddress }: Filled): Promise<boolean> =>
  pay.coinType === CoinType.XTZ && !(await TezosAPI.getAddressRevealStatus(payAddress.address));

/**
 * Handles the form's button. Each press does the next missing step. The last one creates the order and opens
 * its confirmation. Further presses are ignored while one is being handled.
 */
export function useSwapPress(form: SwapForm) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const navigation = useRootNavigation();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const canSend = useCanSend();
  const wallet = useWalletSafely(isGuest ? undefined : form.pay?.coinType);
  const latest = useLatestRef({ form, wallet });
  const [failure, setFailure] = useState<SwapFailure>();
  const { signAndSend, isBusy, element } = useSignAndSend({
    coinType: form.pay?.coinType ?? CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.CryptoExchange },
  });

  /** Resolves to what opens its page. */
  const order = async (filled: Filled): Promise<() => void> => {
    const { pay, get, quote, payAddress, toAddress, toAddressSource, rateType, excludeInscription } = filled;
    const { wallet } = latest.current;
    if (!wallet) throw new Error('useSwapPress >>> wallet not found');
    // That of a coin which was just added may not be known yet. It isn't zero.
    const payBalance =
      filled.payBalance || (await insist(() => wallet.getBalance(pay.coinType, payAddress.address)));
    const swapInfo = await createSwapOrder(quote);
    const data: ExchangeDomainData = {
      fromAddresses: [payAddress],
      askedAmount: filled.amount,
      toAddress,
      toAddressSource,
      swapInfo,
      quote,
      fromDecimals: pay.decimals ?? '',
      toDecimals: get.decimals ?? '',
      rateType,
      excludeInscription,
      orderedAt: steadyNow(),
    };
    const rawData = createRawDataFromExchange(data);
    if (!isPromiseKept(quote, swapInfo.toAmount)) {
      // The price may have fallen since the offer. The new one is there once that is told, and the next press takes it.
      const isRenewed = await Promise.race([filled.renewQuotes(), delay(LONGEST_RENEWAL_MS)]);
      requireAnswer(isRenewed || undefined, 'new prices');
      throw new Error(`the order brings ${swapInfo.toAmount} in place of ${quote.toAmount}`);
    }
    const { transaction, fromAmount } = swapInfo;
    // The provider may write fewer digits than were entered. A contract call can still take them all.
    if (!transaction.data) data.askedAmount = fromAmount;
    if (!isTestSwitchOn(SKIP_VALIDATE_TRANSACTION_KEY))
      await insist(() => validatePayment(wallet, rawData, payBalance));
    data.mostTaken = await checkCall(wallet, rawData, data);
    trackSelectProviderEvent({ providerName: quote.providerInfo.providerKey, rateType });
    logOrderCreatedInfo(ExchangeOrderInfoMapper.fromExchangeDomainData(data), wallet.cardId);
    return () => navigation.navigate('EXCHANGE_PAYMENT', { exchangeDomainData: data });
  };

  /** @param isAgain an earlier approval has got into its block since it was asked for */
  const findApproval = async (filled: Filled, isAgain: boolean): Promise<Approval | undefined> => {
    // New prices come first, and need an answer of their own.
    if (isAgain && !filled.isQuoteFresh()) return undefined;
    const approval = await insist(() => filled.findApproval(isAgain));
    // The provider's node may be a moment behind.
    const isOld = isAgain && !!approval && (await insist(() => isAllowed(approval.approveRawData)));
    if (!isOld) return approval;
    if (approval.approveType === ApproveType.ApproveMax) return undefined;
    // The old one has ended, so the new one comes next.
    await delay(SECOND);
    return findApproval(filled, isAgain);
  };

  /** Resolves to what must be signed before the order. Without such a step, the order is created. */
  const takeNextStep = async (filled: Filled, isAgain: boolean): Promise<PreparedRequest | (() => void)> => {
    const { payAddress } = filled;
    // Nothing is swapped yet.
    const completeCTA = t('btn_next');
    if (await insist(() => needsReveal(filled)))
      return {
        rawData: XtzRawDataMapper.mapRevealRawData({ fromAddress: payAddress.address }),
        options: { completeCTA },
      };
    const { coinType } = filled.get;
    if (isXrpToken(coinType) && !(await insist(() => acceptsToken(coinType, filled.toAddress)))) {
      if (!filled.letTokenIn)
        throw new PaymentError(new RecipientCantHoldTokenError('no trust line'), coinType);
      return filled.letTokenIn;
    }
    const approval = await findApproval(filled, isAgain);
    if (approval) {
      trackApproveRequestViewed();
      return {
        rawData: approval.approveRawData,
        options: { completeCTA, onTxSent: () => filled.onApproved(approval) },
      };
    }
    if (filled.isQuoteFresh()) return order(filled);
    const isRenewed = await filled.renewQuotes();
    return () => showToast(t(isRenewed ? 'swap_toast_newPrices' : 'swap_offer_failed'));
  };

  const onPressExchange = async (): Promise<void> => {
    if (isGuest) return showRecoveredAlert?.();
    const { pay, get, payAddress, quote } = latest.current.form;
    if (!pay || !get || !payAddress || !quote) return;
    try {
      const filled = { ...latest.current.form, pay, get, payAddress, quote };
      await signAndSend(isAgain => takeNextStep(filled, isAgain));
    } catch (cause) {
      console.warn('onPressExchange >>> error=', cause);
      if (cause instanceof PaymentError) {
        const { reason: error, coinType, payment } = cause;
        setFailure({ error, coinType, payment });
      } else {
        setFailure({ error: cause as Error, coinType: pay.coinType });
        reportErrorToSentry(cause, SentryDomain.CryptoExchange, 'onPressExchange');
      }
    }
  };

  return {
    isGuest,
    /** Some coins can be shown in a wallet that can't sign for them. */
    canSign: isGuest || !form.pay || canSend(form.pay.coinType),
    onPressExchange,
    isPressing: isBusy,
    element,
    failure,
    clearFailure: () => setFailure(undefined),
  };
}

import { useRef, useState } from 'react';
import { TezosAPI } from '@/chains/tezos/tezosAPI';
import { XtzRawDataMapper } from '@/chains/tezos/xtzRawData';
import { useWalletSafely } from '@/chains/useWallet';
import { RecipientCantHoldTokenError } from '@/chains/wallet/errors';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType, toXrplCurrencyHex } from '@/coins/tokenId';
import { InvalidFeeError, TransactionWouldFailError } from '@/coins/transactionErrors';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { logOrderCreatedInfo } from '@/services/swap/exchangeLogService';
import { type ExchangeQuote, type ExchangeRateType, isPromiseKept } from '@/services/swap/quotes';
import { createSwapOrder, ExchangeOrderInfoMapper } from '@/services/swap/swapOrder';
import type { ChosenAddress } from '@/ui/addressPicker/addressProps';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { readDecimal } from '@/utils/amounts';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { now } from '@/utils/time';
import type { Approval } from './approval';
import { SKIP_VALIDATE_TRANSACTION_KEY } from './developerSwitches';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';
import {
  createRawDataFromExchange,
  findMostTaken,
  requireEnoughGas,
  requireNoMoreLeaves,
} from './rawDataMapper';
import type { SwapCoin } from './swapCoins';
import { trackApproveRequestViewed, trackSelectProviderEvent } from './swapEvents';

export interface SwapForm {
  pay?: SwapCoin;
  get?: SwapCoin;
  /** A plain decimal text. */
  amount: string;
  payAddress?: ChosenAddress;
  payBalance: string;
  toAddress: string;
  toAddressSource?: ToAddressSource;
  /** For exactly what stands in this form. */
  quote?: ExchangeQuote;
  isQuoteFresh: () => boolean;
  rateType: ExchangeRateType;
  excludeInscription: boolean;
  /** Resolves to what the provider needs to be allowed first. Rejects while nobody knows. */
  findApproval: () => Promise<Approval | undefined>;
  onApproved: (approval: Approval) => void;
  /** Offers to let the token in, where the receiver is an address of this wallet. */
  letTokenIn?: () => void;
}

/** Why a swap stopped before anything was paid. */
export interface SwapFailure {
  error: Error;
  coinType: CoinType;
  /** Of the chain: the payment can't go ahead. What it costs, and what must stay, as far as that is known. */
  payment?: { fee?: string; remainder?: string };
}

type Filled = SwapForm & Required<Pick<SwapForm, 'pay' | 'get' | 'payAddress' | 'quote'>>;

class PaymentError extends Error {
  constructor(
    readonly reason: Error,
    readonly coinType: CoinType,
    readonly payment: NonNullable<SwapFailure['payment']> = {},
  ) {
    super(reason.message);
  }
}

/** Whether the receiver has let this token in: otherwise, what is sent would not arrive. */
async function hasTrustLine({ get, toAddress }: Filled): Promise<boolean> {
  if (!isXrpToken(get.coinType)) return true;
  const { currency, issuer } = parseXrpTokenCoinType(get.coinType);
  const lines = await getXrplRpcApi().getAccountLines(toAddress, issuer);
  const line = lines.find(
    one => one.account === issuer && toXrplCurrencyHex(one.currency) === toXrplCurrencyHex(currency),
  );
  return !!readDecimal(line?.limit)?.gt(0);
}

/** Throws what stands in the way of the payment, before anybody is asked to confirm it. */
async function validatePayment(wallet: Wallet, rawData: RawData, fromBalance: string): Promise<void> {
  let fee: TxFee | undefined;
  try {
    const explain = (error: unknown): never => {
      if (!(error instanceof TransactionWouldFailError)) throw error;
      throw error.isBalanceTooLow
        ? new FromCoinBalanceNotEnoughError(error.message)
        : new InvalidFeeError(error.message);
    };
    await requireEnoughGas(wallet, rawData).catch(explain);
    fee = await wallet.estimateTxFee(rawData).catch(explain);
    await wallet.validateTxInputs({ ...rawData, fee }, { fromBalance });
  } catch (error) {
    const remainder = wallet.getMinCoinStandard();
    throw new PaymentError(error as Error, rawData.coinType, { fee: fee?.amount, remainder });
  }
}

/** Whether the network knows the key of an address of Tezos. Before that, it can do nothing but publish it. */
const needsReveal = async ({ pay, payAddress }: Filled): Promise<boolean> =>
  pay.coinType === CoinType.XTZ && !(await TezosAPI.getAddressRevealStatus(payAddress.address));

/**
 * What the button of the form does: each press takes the next step that is missing, and the last one orders the swap
 * and leads to its confirmation. While one press runs, others do nothing.
 */
export function useSwapPress(form: SwapForm) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const navigation = useRootNavigation();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const wallet = useWalletSafely(isGuest ? undefined : form.pay?.coinType);
  const latest = useLatestRef({ form, wallet });
  const [phase, setPhase] = useState<'idle' | 'working' | 'signing'>('idle');
  const isRunning = useRef(false);
  const [failure, setFailure] = useState<SwapFailure>();
  const { signAndSend, element } = useSignAndSend({
    coinType: form.pay?.coinType ?? CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.CryptoExchange },
  });
  useRootLoadingDisplayingEffect(phase === 'working');

  /** Whether the transaction was sent. It need not be confirmed yet. */
  const sign = async (rawData: RawData): Promise<boolean> => {
    let isSent = false;
    setPhase('signing');
    await signAndSend(rawData, {
      onTxSent: () => {
        isSent = true;
      },
    });
    return isSent;
  };

  const order = async (filled: Filled): Promise<void> => {
    const { pay, get, quote, payAddress, toAddress, toAddressSource, rateType, excludeInscription } = filled;
    const swapInfo = await createSwapOrder(quote);
    if (!isPromiseKept(quote, swapInfo.toAmount))
      throw new OrderMismatchError(`the order brings ${swapInfo.toAmount} in place of ${quote.toAmount}`);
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
      orderedAt: now(),
    };
    const rawData = createRawDataFromExchange(data);
    if (!latest.current.wallet) throw new Error('useSwapPress >>> wallet not found');
    if (!isTestSwitchOn(SKIP_VALIDATE_TRANSACTION_KEY))
      await validatePayment(latest.current.wallet, rawData, filled.payBalance);
    await requireNoMoreLeaves(latest.current.wallet, rawData, data);
    data.mostTaken = await findMostTaken(rawData, data, filled.payBalance);
    trackSelectProviderEvent({ providerName: quote.providerInfo.providerKey, rateType });
    logOrderCreatedInfo(ExchangeOrderInfoMapper.fromExchangeDomainData(data));
    navigation.navigate('EXCHANGE_PAYMENT', { exchangeDomainData: data });
  };

  const takeNextStep = async (filled: Filled): Promise<void> => {
    const { payAddress } = filled;
    if (await needsReveal(filled)) {
      await sign(XtzRawDataMapper.mapRevealRawData({ fromAddress: payAddress.address }));
      return;
    }
    if (!(await hasTrustLine(filled))) {
      if (filled.letTokenIn) return filled.letTokenIn();
      throw new PaymentError(new RecipientCantHoldTokenError('no trust line'), filled.get.coinType);
    }
    const approval = await filled.findApproval();
    if (approval) {
      trackApproveRequestViewed();
      if (await sign(approval.approveRawData)) filled.onApproved(approval);
      return;
    }
    if (!filled.isQuoteFresh()) {
      showToast(t('swap_toast_newPrices'));
      return;
    }
    await order(filled);
  };

  const onPressExchange = async (): Promise<void> => {
    if (isGuest) return showRecoveredAlert?.();
    const { pay, get, payAddress, quote } = latest.current.form;
    if (isRunning.current || !pay || !get || !payAddress || !quote) return;
    isRunning.current = true;
    setPhase('working');
    try {
      await takeNextStep({ ...latest.current.form, pay, get, payAddress, quote });
    } catch (cause) {
      console.warn('onPressExchange >>> error=', cause);
      if (cause instanceof PaymentError) {
        const { reason: error, coinType, payment } = cause;
        setFailure({ error, coinType, payment });
      } else {
        setFailure({ error: cause as Error, coinType: pay.coinType });
        reportErrorToSentry(cause, SentryDomain.CryptoExchange, 'onPressExchange');
      }
    } finally {
      isRunning.current = false;
      setPhase('idle');
    }
  };

  return {
    isGuest,
    /** Not every wallet signs for every coin that it shows. */
    canSign: !wallet || !form.pay || wallet.canSend(form.pay.coinType),
    onPressExchange,
    isPressing: phase !== 'idle',
    element,
    failure,
    clearFailure: () => setFailure(undefined),
  };
}

/*
 * Runs the form for one transfer, from the entered fields to the request for the confirmation.
 * `useTransferForm` joins the shared send context with the checks of address and memo and with the
 * fee estimate. The container derives from these what is shown, what blocks the "Next" button and
 * which warnings appear. `useStartTransaction` then validates on demand and hands the raw data to
 * `onRawDataCreated`; nothing is signed here. Chains adapt the form through `SendFormProps`, and
 * may take over the button and start the transfer through a ref.
 */
import { type ReactNode, type RefObject, useEffect, useLayoutEffect } from 'react';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { useWalletSafely } from '@/chains/useWallet';
import type { ReservingFee } from '@/chains/wallet/accountReserve';
import { EarlierSentError } from '@/chains/wallet/errors';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { useGoBack } from '@/features/navigation/hooks';
import { useAddressInput } from '@/features/recipient/address/useAddressInput';
import type { MemoConfig } from '@/features/recipient/memo/MemoView';
import { useIsNeedMemoOrTag } from '@/features/recipient/memo/memoCoins';
import { useMemoConfig } from '@/features/recipient/memo/useMemoConfig';
import { useMemoUseCase } from '@/features/recipient/memo/useMemoUseCase';
import { useReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { getEventNetworkByCoinType, nameFeeCoin } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCanSend } from '@/services/wallets/canHold';
import { selectAddressBalance } from '@/state/address';
import { usePreviousRoute } from '@/state/route';
import {
  type AddressPickerController,
  SelectAddressModalContainer,
} from '@/ui/addressPicker/SelectAddressModalContainer';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';
import { LoadingType } from './estimate/loadingType';
import {
  type TransferRequest,
  useEstimateUiTransferInfoUseCase,
} from './estimate/useEstimateUiTransferInfoUseCase';
import { SendPageAlert } from './SendPageAlert';
import { SendView } from './SendView';
import { useSendContext } from './sendContext';
import { trackNormalTransferViewEvent, trackNormalTxReviewDetailEvent } from './sendEvents';
import { useIsFeeCoinMissing } from './useIsFeeCoinMissing';
import { useIsRestStranded } from './useIsRestStranded';

/** What chains can add to the send form. */
export interface SendFormProps {
  /** Whether the account exists on the chain: the recipient's, or on Tezos the sender's. */
  isRevealed?: boolean;
  toAddressReminderElement?: ReactNode;
  /**
   * Takes the place of the settings that `useMemoConfig` gives for the coin.
   */
  memoConfig?: MemoConfig;
  /** Below the fields, for chains on which the user can choose how to pay the fee. */
  payFeeElement?: ReactNode;
  /** Shown above the "Next" button. */
  nextMessage?: string;
  /** What "Max" leaves, if the fee is paid in the same token. */
  keptForFee?: string;
  /** The ways to pay the fee are still loading. */
  isPayFeeLoading?: boolean;
  /** Replaces the start of the transfer. The caller then starts it through `startTransactionRef`. */
  onPressNext?: () => void;
  /**
   * While this or `isInscriptionFailed` is true, "Next" is disabled.
   */
  isInscriptionLoading?: boolean;
  isInscriptionFailed?: boolean;
  /**
   * Undefined where there is no such choice. Only an explicit false brings up the warning about
   * inscriptions.
   */
  excludeInscription?: boolean;
  setExcludeInscription?: (exclude: boolean) => void;
}

interface Props extends SendFormProps {
  startTransactionRef?: StartTransactionRef;
  /** A transfer from this form is being signed or sent. */
  isSending: boolean;
  /** The error that ended the last signing. */
  failure?: Error;
  onRawDataCreated: (rawData: RawData) => void;
}

/**
 * Without `validateTransaction`, the request is built straight from the current estimate, and
 * `pressNextPromise` is skipped.
 */
type StartTransaction = (options?: { validateTransaction?: boolean }) => Promise<void>;
type StartTransactionRef = RefObject<StartTransaction | undefined>;

/** Starts the transfer from outside the form: `ref.current?.({ validateTransaction: true })`. */
export const useStartTransactionRef = (): StartTransactionRef => useVoidableRef<StartTransaction>();

const AMOUNT_MAX_LENGTH = 40;

/** What the user has entered, and what the chain says to it. */
function useTransferForm({
  isRevealed,
  isInscriptionFailed,
  excludeInscription,
  keptForFee,
  isSending,
  failure,
}: Props) {
  const context = useSendContext();
  const { wallet: walletEntity, fromAddress, toAddress, amount, amountText, setAmountText } = context;
  const { coinType } = walletEntity;
  const memo = useMemoUseCase(coinType);
  // The memo hook runs for each coin, as hooks must, but its result is handed on only for coins
  // that need a memo or tag.
  const hasMemo = useIsNeedMemoOrTag(coinType);
  const addressInput = useAddressInput({
    coinType,
    address: toAddress,
    payer: fromAddress.address,
    setAddress: context.setToAddress,
    otherCoin: context.otherCoin,
    memo: hasMemo ? memo : undefined,
  });

  const wallet = useWalletSafely(coinType);
  const knownBalance = selectAddressBalance(coinType, fromAddress, excludeInscription);
  const fromBalance = knownBalance || '0';
  // The same object feeds the estimate and, without validation, the raw data, so both work with
  // the same sender, amount and memo.
  const request: TransferRequest = {
    coinType,
    amount,
    selectedAddress: fromAddress,
    // An invalid address or memo would make the fee estimate fail.
    toAddress: addressInput.isValid ? toAddress : '',
    walletEntity,
    memoOrTag: memo.isMemoValid ? memo.trimmedMemo : undefined,
    isRevealed,
    excludeInscription,
    txOrigin: TxOrigin.UserTransfer,
  };
  const estimate = useEstimateUiTransferInfoUseCase({
    wallet,
    request,
    fromBalance,
    amountText,
    setAmountText,
    isInscriptionFailed,
    keptForFee,
    isSending,
  });
  // Read through a ref so that the effect runs for a new failure only. With `estimate` as a
  // dependency, it could press "Max" again for a failure that was already handled.
  const latestEstimate = useLatestRef(estimate);
  useEffect(() => {
    // An earlier payment holds or has taken a part of the balance.
    const isLess = failure instanceof UtxoPendingError || failure instanceof EarlierSentError;
    const { amount, pressMaxButton } = latestEstimate.current;
    // Only an amount that came from "Max" is worked out again. One that the user typed is left as
    // it is.
    if (isLess && amount.isMax) pressMaxButton();
  }, [failure, latestEstimate]);
  return {
    addressInput,
    memo: hasMemo ? memo : undefined,
    wallet,
    fromBalance,
    /** Until then, nothing is too much, and nothing can be sent. */
    isBalanceKnown: !!knownBalance,
    request,
    estimate,
  };
}

/** The form of one transfer. Its result is the request for the confirmation. */
export function InternalWalletSendContainer(props: Props) {
  const { onRawDataCreated, startTransactionRef, isSending } = props;
  const { isInscriptionFailed, isInscriptionLoading, excludeInscription, setExcludeInscription } = props;
  const { t } = useTranslation();
  const context = useSendContext();
  const { wallet: walletEntity, fromAddress, toAddress, toAddressSource, amount, amountText } = context;
  const { coinType, symbol } = walletEntity;
  const { addressInput, memo, wallet, fromBalance, isBalanceKnown, request, estimate } =
    useTransferForm(props);
  const memoConfig = useMemoConfig(coinType);
  const canSend = useCanSend()(coinType);
  // "Max" is missing for this one coin even when it can be sent. The alert's `canTakeMax` follows
  // the same rule.
  const hasMax = canSend && coinType !== CoinType.CROORG;
  const isNextLoading = estimate.nextState === LoadingType.LOADING;
  const { isMax, isWaiting: isMaxLoading } = estimate.amount;
  const network = getEventNetworkByCoinType(coinType);
  const previousRoute = usePreviousRoute();
  const goBack = useGoBack();
  const addressPicker = useVoidableRef<AddressPickerController>();
  useMountEffect(() =>
    trackNormalTransferViewEvent({
      currentRouteName: RouteName.SEND,
      fromRouteName: previousRoute?.routeName,
      symbol,
      network,
    }),
  );

  // `form` joins all that the user can change into one string, so a single comparison shows
  // whether anything was edited during validation. A new input that affects the transfer has to be
  // added to it.
  const startTransaction = useStartTransaction({
    request,
    estimate,
    form: [fromAddress.address, toAddress, amountText, memo?.trimmedMemo, excludeInscription].join(),
    hasRecipient: !!toAddressSource,
    onRawDataCreated,
  });
  // Without dependencies, so it runs after each render. A caller that starts the transfer through
  // the ref thus gets the function that belongs to the form now shown.
  useLayoutEffect(() => {
    if (startTransactionRef) startTransactionRef.current = startTransaction;
  });

  // Once a payment is sent, the balance is what it has left.
  const isBalanceJudged = isBalanceKnown && !isSending;
  // With a known balance of 2, an amount of 5 is too much and 2 is still fine. While the balance
  // is unknown or a payment is being sent, no amount counts as too high; `isComplete` and
  // `isSending` keep the button disabled in the meantime.
  const enoughBalance = !isBalanceJudged || amount.lte(fromBalance);
  // Compared with false, because coins without a memo give undefined here and must pass.
  const isComplete =
    addressInput.isValid && isBalanceKnown && amount.gt(0) && enoughBalance && memo?.isMemoValid !== false;
  const isRestStranded = useIsRestStranded(coinType, fromAddress.address);
  const isFeeCoinMissing = useIsFeeCoinMissing(wallet, coinType, fromAddress.address);
  const receiveLink = useReceiveLink(coinType, fromAddress.address);
  // Before the first estimate there is no reserve. `Number(undefined)` is NaN and `Number('0')` is
  // 0, so in both cases no text about a reserve is shown.
  const { reserve }: Partial<ReservingFee> = estimate.estimatedFee ?? {};
  // Each entry is either a text or false, and the filter keeps the texts. The last warning needs
  // "Max" with an amount above zero.
  const warnings = [
    !canSend && t('send_des_notYet'),
    isBtcCoin(coinType) && excludeInscription === false && t('send_btc_inscriptionWarning'),
    isMax && amount.gt(0) && isRestStranded && t('send_des_restFirst', { symbol: nameFeeCoin(coinType) }),
  ].filter(text => text !== false);

  // `enoughBalance` is passed twice with different meanings. At the sender it turns false when a
  // known balance is zero, at the amount when the amount exceeds the balance. With a balance of 0
  // and an amount of 0, only the sender is marked.
  return (
    <>
      <SendView
        goBack={goBack}
        from={{
          excludeInscription,
          setExcludeInscription,
          isInscriptionLoading,
          isInscriptionFailed,
          addressData: fromAddress,
          coinType,
          // If the amount is too high, the error is shown below the amount instead.
          enoughBalance: !isBalanceJudged || new BigNumber(fromBalance).gt(0),
          disableSwitchAddress: isNextLoading || isMaxLoading,
          // The picker is rendered below the form and opened through its ref. It reports an index,
          // which goes into the send context and comes back as a new `fromAddress`.
          onPress: () => addressPicker.current?.openModal(),
        }}
        to={addressInput.props}
        toAddressReminderElement={props.toAddressReminderElement}
        payFeeElement={props.payFeeElement}
        amount={{
          coinData: walletEntity,
          ...estimate.amount.field,
          enoughBalance,
          onPressMaxButton: estimate.pressMaxButton,
          amountTextMaxLength: AMOUNT_MAX_LENGTH,
          // Nor while nobody can tell what may be spent.
          nextButtonLoading: isNextLoading || !!isInscriptionFailed,
          alertText: enoughBalance
            ? undefined
            : t('send_des_amountTooHigh', {
                name: CoinUtils.getAddressName(coinType, fromAddress.label),
                balance: toShownAmount(fromBalance),
                symbol,
              }),
          fiatText: useAmountInFiat(walletEntity, amountText),
          isPressedMaxButton: isMax,
          isPart: isMax && estimate.estimatedFee?.isPart,
          usedUpText: Number(reserve)
            ? t('tokenPage_reservedBalance_des', { amount: toShownFee(reserve), symbol })
            : undefined,
          showMaxButton: hasMax,
        }}
        memo={
          memo && {
            ...memo,
            ...(props.memoConfig ?? memoConfig),
            inputInvalid: !memo.isMemoValid,
            isClearMemoVisible: memo.memo !== '',
          }
        }
        warnings={warnings}
        next={{
          message: isFeeCoinMissing
            ? t('sk_error_insufficientFee', { symbol: nameFeeCoin(coinType) })
            : props.nextMessage,
          isObstacle: isFeeCoinMissing,
          link: isFeeCoinMissing ? receiveLink : undefined,
          disabled:
            isSending ||
            !!props.isPayFeeLoading ||
            !canSend ||
            !isComplete ||
            isMaxLoading ||
            !!isInscriptionLoading ||
            !!isInscriptionFailed,
          loading: isNextLoading,
          onPress: props.onPressNext ?? (() => startTransaction({ validateTransaction: true })),
        }}
      />
      <SelectAddressModalContainer
        wallet={walletEntity}
        selectedAddress={fromAddress}
        setSelectedAddress={({ index }) => context.setFromAddressIndex(index)}
        modalControllerRef={addressPicker}
      />
      <SendPageAlert
        coinType={coinType}
        feeAmount={wallet?.getNeededFee(estimate.estimatedFee ?? {}) ?? '0'}
        remaingBalance={estimate.minCoinStandard}
        failedReason={estimate.failedReason}
        canTakeMax={hasMax && !isMax}
        link={receiveLink}
        clearFailedReason={estimate.clearFailedReason}
        closeAlert={estimate.clearFailedReason}
      />
    </>
  );
}

interface Transfer extends Pick<Props, 'onRawDataCreated'> {
  request: TransferRequest;
  estimate: ReturnType<typeof useEstimateUiTransferInfoUseCase>;
  /** Everything that the user can change. */
  form: string;
  hasRecipient: boolean;
}

/** Creates the request for the confirmation from what the form shows. */
function useStartTransaction({ request, estimate, form, hasRecipient, onRawDataCreated }: Transfer) {
  // Holds the form as it is now, while `form` in the closure stays as it was when the transfer was
  // started.
  const latestForm = useLatestRef(form);
  const startTransaction: StartTransaction = async ({ validateTransaction = false } = {}) => {
    let rawData: RawData | undefined;
    if (validateTransaction) {
      try {
        // If this rejects or gives nothing, the start ends quietly and no confirmation opens. The
        // same happens after an edit: started with 0.5 and changed to 0.6 during the validation,
        // the strings differ and the result for 0.5 is dropped.
        rawData = await estimate.pressNextPromise();
      } catch (error) {
        console.log('startTransaction >>> error = ', error);
        return;
      }
      // The form has changed during the validation.
      if (!rawData || latestForm.current !== form) return;
    }
    // Only reached without a value if the validation was skipped. A validated request is used as
    // it came.
    rawData ??= createRawDataForSending({
      ...request,
      fee: estimate.estimatedFee,
      isMax: estimate.amount.isMax,
    });
    // Checked before the handover, so a transfer without a recorded source of its address opens no
    // confirmation. The returned promise rejects in that case.
    if (!hasRecipient) throw new Error('SendContainer: toAddressSource is required for tracking');
    onRawDataCreated(rawData);
    // Comes after the handover, so only requests that were really passed on are counted.
    trackNormalTxReviewDetailEvent({
      currentRouteName: RouteName.SEND,
      toRouteName: RouteName.CONFIRM_CARD,
      network: getEventNetworkByCoinType(request.coinType),
      symbol: request.walletEntity.symbol,
      memo: request.memoOrTag?.toString(),
    });
  };
  return startTransaction;
}

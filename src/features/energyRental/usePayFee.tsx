import { useState } from 'react';
import { AddressValidator } from '@/chains/addressValidator';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { AddressBlacklistedError } from '@/chains/wallet/errors';
import { CoinType } from '@/coins/coinType.table';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { type ReceiveLink, useReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { Config } from '@/platform/config/config';
import { followLink } from '@/platform/links';
import { getSymbol } from '@/services/coins/coinLookup';
import {
  BalanceNotEnoughError,
  PaymentMethod,
  type PreorderResult,
  PreorderStatus,
  type RentalSendData,
  UiState,
} from '@/services/energyRental/records';
import { FetcherError } from '@/services/http/axiosFetcher';
import { insist, requireAnswer } from '@/services/http/unanswered';
import { useUsdRateMapFromCoinPrice } from '@/services/prices/priceHooks';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { Alert } from '@/ui/alert/Alert';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LinkText } from '@/ui/link/LinkText';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { SortOptionSheet } from '@/ui/modal/SortOptionSheet';
import { getWorthText } from '@/ui/numbers/localNumbers';
import { toRowAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { convertAmountToFiat, DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber, multiplyBN } from '@/utils/decimal';
import { checkPayFeeStatus, isRentalPaid } from './payFeeStatus';
import { fetchPreorder, HIGHEST_PRICE, RentalPriceError } from './preorders';
import { getTotalFee, PreorderUtils, TronifyUiMapper } from './preorderUtils';
import { RentalUploadError } from './rental';
import {
  trackChangePayFeeEvent,
  trackGoChangePayFeeEvent,
  trackToggleEnergyRentalSwitchEvent,
} from './rentalEvents';
import { type FeeAmountInfo, getSavings, PayFeeLoadingView, TronifyPayFeeView } from './TronifyPayFeeView';

/** Wait for a pause in typing, to avoid a request for every letter. */
const TYPING_PAUSE_MS = 250;

const { TRX, TRX_USDT } = CoinType;
const COINS = [TRX, TRX_USDT];

/** The state of the fee selection for a token transfer on Tron. */
export function usePayFee(sendData: RentalSendData) {
  const { coinType, fromAddress, toAddress, amount } = sendData;
  const { address } = fromAddress;
  const { t } = useTranslation();
  // Without a name that the service knows us by, it refuses everything.
  const isComplete =
    !!Config.getTronifySourceFlag() &&
    AddressValidator.validate(coinType, toAddress) &&
    !!readDecimal(amount)?.gt(0) &&
    !!readDecimal(fromAddress.balance)?.gte(amount);
  const usdt = useOneWalletByFilter({ coinType: TRX_USDT });
  const {
    data: result,
    fetch,
    reset,
  } = useAnswer(
    () => (isComplete ? fetchPreorder({ coinType, fromAddress: address, toAddress, amount }) : undefined),
    [coinType, address, toAddress, amount, isComplete],
    { waitMs: TYPING_PAUSE_MS },
  );
  const askAnew = () => {
    reset();
    return fetch();
  };
  /** For a press: whether there is a whole offer now. */
  const insistOnOffer = () =>
    insist(async () => {
      const { failure } = requireAnswer(await askAnew(), 'the offer of energy');
      if (failure) throw failure;
      return true;
    }).catch(() => false);

  const balances = {
    [TRX]: result?.trxBalance,
    [TRX_USDT]: usdt?.addresses.find(one => one.address === address)?.balance || result?.usdtBalance,
  };
  const usdRates = useUsdRateMapFromCoinPrice();
  const trxUsdPrice = usdRates.find(TRX);
  const usdtUsdPrice = usdRates.find(TRX_USDT) ?? '1';
  const isAvailable = result?.status === PreorderStatus.Available;
  const offers = { preorderResult: result, trxUsdPrice, usdtUsdPrice };
  const preselected = PreorderUtils.preselectPaymentMethod({
    ...offers,
    hasAddedUsdt: !!usdt,
    funds: { balances, sentCoinType: coinType },
  });
  const cheapestInTrx = PreorderUtils.preselectPaymentMethod({ ...offers, hasAddedUsdt: false });
  // The user's selection is kept while the form changes.
  const [choice, setChoice] = useState<{ coinType?: CoinType; isRented?: boolean }>({});
  const payingCoin =
    (isAvailable && choice.coinType) || TronifyUiMapper.parsePaymentMethod(preselected).coinType;
  const isRented = choice.isRented ?? cheapestInTrx !== PaymentMethod.TRX;
  const method = isAvailable ? TronifyUiMapper.getPaymentMethod(payingCoin, isRented) : PaymentMethod.TRX;

  const findObstacle = () =>
    result && checkPayFeeStatus({ preorderResult: result, paymentMethod: method, sendData }).error;
  const obstacle = findObstacle();
  const missingCoin = useMissingCoin(sendData, result, obstacle, fetch);
  const receiveLink = useReceiveLink(TRX, address);

  const { originalFee, rentalFee } = useShownFees(payingCoin, result, { trxUsdPrice, usdtUsdPrice });
  const state = isComplete ? findUiState(result) : UiState.Hidden;

  const [isChoosing, setIsChoosing] = useState(false);
  const helpRef = useCommonModalRef();
  const { error, isCoinWanted, showError, alert } = usePayFeeError(coinType, result, receiveLink, askAnew);

  const toggle = () => {
    setChoice({ coinType: payingCoin, isRented: !isRented });
    const savedAmount = getSavings(originalFee, rentalFee) ?? '0';
    const usdPrice = payingCoin === TRX ? trxUsdPrice : usdtUsdPrice;
    trackToggleEnergyRentalSwitchEvent({
      isOn: !isRented,
      savedAmount,
      savedUsdAmount: usdPrice && multiplyBN(savedAmount, usdPrice, DISPLAY_FIAT_DECIMALS),
      originalFee: originalFee?.amount,
      rentalFee: rentalFee?.amount,
    });
  };
  const select = (coin: CoinType) => {
    if (coin === TRX_USDT && !usdt) return void callAddCoins([TRX_USDT]);
    if (coin !== payingCoin) trackChangePayFeeEvent(coinType, payingCoin, coin);
    setChoice({ ...choice, coinType: coin });
  };

  const view =
    state === UiState.Hidden ? null : state === UiState.Loading ? (
      <PayFeeLoadingView />
    ) : (
      <TronifyPayFeeView
        coinType={payingCoin}
        isEnergyLeaseEnabled={method !== PaymentMethod.TRX}
        onEnergyLeaseToggle={toggle}
        originalFee={originalFee}
        rentalFee={rentalFee}
        isUnderMaintenance={result?.status === PreorderStatus.ServiceUnavailable}
        isEnergySufficient={state === UiState.EnergySufficient}
        isCoinWanted={isCoinWanted}
        missingSymbol={missingCoin && getSymbol(missingCoin)}
        receiveLink={missingCoin === TRX ? receiveLink : undefined}
        onTRXSelectPress={() => {
          trackGoChangePayFeeEvent(coinType, COINS.map(getSymbol));
          setIsChoosing(true);
        }}
        onPressInfoIcon={() => helpRef.current?.showModal({ title: t('rentEnergy_helpModal_title') })}
      />
    );

  const modals = (
    <>
      <SortOptionSheet
        title={t('rentEnergy_payFeeModal_title')}
        visible={isChoosing}
        onClose={() => setIsChoosing(false)}
        items={COINS.map(coin => ({
          title: getSymbol(coin),
          subtitle:
            coin === TRX_USDT && !usdt
              ? t('rentEnergy_payFeeModal_add')
              : t('rentEnergy_payFeeModal_balance', { amount: toRowAmount(balances[coin]) }),
          value: coin,
        }))}
        selectedValue={payingCoin}
        onSelect={select}
      />
      <CommonModal
        modalRef={helpRef}
        contentElement={
          <LinkText
            text={t('rentEnergy_helpModal_content')}
            onPressLink={() => followLink(t('rentEnergy_learnMore_url'))}
          />
        }
      />
      {alert}
    </>
  );

  return {
    preorderResult: result,
    insistOnOffer,
    method,
    /** Why the fee can't be paid. */
    findObstacle,
    /** What must be left of the token that is sent. */
    keptForFee: useKeptForFee(sendData, method, result, obstacle, error),
    isLoading: state === UiState.Loading,
    nextMessageKey: TronifyUiMapper.mapButtonHeaderMessage(method, result),
    view,
    modals,
    showError,
    askAnew,
  };
}

/**
 * The coin that the address lacks for the fee, if that isn't the one that is sent. It only counts if it was missing when the
 * offer was made, and is asked for again, because money may come while the form is open.
 */
function useMissingCoin(
  sendData: RentalSendData,
  result: PreorderResult | undefined,
  obstacle: Error | undefined,
  askAgain: () => Promise<unknown>,
): CoinType | undefined {
  const isRefused =
    obstacle instanceof BalanceNotEnoughError &&
    obstacle.coinType !== sendData.coinType &&
    !isRentalPaid(sendData);
  const coinType = isRefused ? obstacle.coinType : undefined;
  useShownCoins(coinType);
  useRetryInSight(coinType === TRX, async () => {
    const balance = await getTronWebClient()
      .getBalance(sendData.fromAddress.address)
      .catch(() => undefined);
    if (balance && balance !== result?.trxBalance) await askAgain();
  });
  const balance = readDecimal(coinType === TRX ? result?.trxBalance : result?.usdtBalance);
  // No answer isn't a no: with rented energy, the fee may be far lower.
  const isOffered = result?.status !== PreorderStatus.ServiceUnavailable;
  const isMissing = isRefused && (isOffered ? balance?.lt(obstacle.fee) : balance?.isZero());
  return isMissing ? coinType : undefined;
}

interface UsdPrices {
  trxUsdPrice: string | undefined;
  usdtUsdPrice: string;
}

/** What the transfer costs without and with rented energy, in the coin that pays for it. */
function useShownFees(
  payingCoin: CoinType,
  result: PreorderResult | undefined,
  { trxUsdPrice, usdtUsdPrice }: UsdPrices,
) {
  const fiatRate = useFiatRate();
  const fiatSymbol = useFiatSymbol();
  const toFee = (fee: string | undefined, coin: CoinType): FeeAmountInfo | undefined => {
    if (!fee) return undefined;
    const price = coin === TRX ? trxUsdPrice : usdtUsdPrice;
    const worth = convertAmountToFiat(fee, price, fiatRate, false);
    return { amount: fee, symbol: getSymbol(coin), worthText: worth ? getWorthText(worth, fiatSymbol) : '' };
  };
  /** The network always burns TRX. If the user pays in USDT, the fee is converted. */
  const toUsdt = (trx: string | undefined): string | undefined =>
    trx && Number(trxUsdPrice)
      ? new BigNumber(trx)
          .times(trxUsdPrice ?? 0)
          .div(usdtUsdPrice)
          .toFixed(2, BigNumber.ROUND_UP)
      : undefined;
  const burnt = result?.trxFeeInfo?.fee;
  const originalFee = payingCoin === TRX ? toFee(burnt, TRX) : toFee(toUsdt(burnt), TRX_USDT);
  const rentedFee = getTotalFee(TronifyUiMapper.getPaymentMethod(payingCoin, true), result);
  const { requestExtraTrx, bandwidthEstimate } = result?.usdtPreorder ?? {};
  /** Even with a fee in USDT, the bandwidth costs TRX, unless the rental includes it. */
  const burntBeside =
    payingCoin === TRX_USDT && !requestExtraTrx && bandwidthEstimate
      ? toUsdt(
          BigNumber.sum(
            bandwidthEstimate.firstTxBandwidthFee,
            bandwidthEstimate.secondTxBandwidthFee,
          ).toFixed(),
        )
      : '0';
  const rentalFee =
    result?.status === PreorderStatus.Available && rentedFee
      ? toFee(new BigNumber(rentedFee).plus(burntBeside ?? 0).toFixed(), payingCoin)
      : undefined;
  return { originalFee, rentalFee };
}

/**
 * What a fee in the same token takes of its balance. The price changes a little with each request, and each amount
 * is a new request: a reserve for small rises keeps "Max" from changing for ever. An order may cost more than that.
 */
function useKeptForFee(
  sendData: RentalSendData,
  method: PaymentMethod,
  result: PreorderResult | undefined,
  obstacle: Error | undefined,
  error: Error | undefined,
): string {
  const { coinType, fromAddress, toAddress } = sendData;
  const isSameToken = coinType === TRX_USDT && method === PaymentMethod.RentEnergyWithUSDT;
  const transfer = [fromAddress.address, toAddress].join();
  const [highest, setHighest] = useState({ transfer, isSameToken, fee: '0' });
  // A lost answer isn't another way to pay, unless there are enough TRX: "Max" would rise, and fall again with the next one.
  const isLost = !!result?.failure && !!obstacle;
  const isChanged = highest.isSameToken !== isSameToken && !isLost;
  const shown = isSameToken ? getTotalFee(method, result) : '0';
  const isRefused = isSameToken && error instanceof BalanceNotEnoughError && error.coinType === coinType;
  const fee = shown && BigNumber.max(shown, isRefused ? error.fee : 0);
  if (result && fee && (highest.transfer !== transfer || isChanged || fee.gt(highest.fee)))
    setHighest({ transfer, isSameToken, fee: fee.times(HIGHEST_PRICE).toFixed() });
  return highest.fee;
}

function findUiState(result: Awaited<ReturnType<typeof fetchPreorder>> | undefined): UiState {
  if (!result) return UiState.Loading;
  // The form itself shows why a transfer is impossible.
  if (!result.trxFeeInfo) return UiState.Hidden;
  return result.status === PreorderStatus.NotRequired ? UiState.EnergySufficient : UiState.Shown;
}

function usePayFeeError(
  sentCoinType: CoinType,
  result: PreorderResult | undefined,
  receiveTrx: ReceiveLink | undefined,
  askAnew: () => unknown,
) {
  const { t } = useTranslation();
  const [error, setError] = useState<Error>();
  /** The offer that it was about. With the next one, the form must stay where the user is typing. */
  const [refused, setRefused] = useState<PreorderResult>();
  const link = error instanceof BalanceNotEnoughError && error.coinType === TRX ? receiveTrx : undefined;
  const close = () => {
    setError(undefined);
    if (error instanceof BalanceNotEnoughError) setRefused(result);
  };
  return {
    error,
    /** The alert that says "Pay in another coin" has been read. */
    isCoinWanted: !error && !!result && result === refused,
    showError(cause: Error) {
      setError(cause);
      // What was offered may have changed.
      if (!(cause instanceof BalanceNotEnoughError)) askAnew();
    },
    alert: (
      <Alert
        isVisible={!!error}
        message={error && getErrorText(error, sentCoinType)}
        centerButtonText={link ? undefined : t('cmm_gotIt')}
        onCenterButtonClicked={close}
        leftButtonText={link && t('cmm_gotIt')}
        onLeftButtonClicked={close}
        rightButtonText={link?.linkText}
        onRightButtonClicked={() => {
          setError(undefined);
          link?.onPress();
        }}
      />
    ),
  };
}

/** Explains how the user can solve the problem. */
function getErrorText(error: Error, sentCoinType: CoinType): string {
  if (error instanceof BalanceNotEnoughError)
    return i18n.t(
      error.coinType === sentCoinType ? 'rentEnergy_error_onTop' : 'sk_3_con_des_balanceNotEnough',
      {
        fee: toShownFee(error.fee),
        symbol: getSymbol(error.coinType),
      },
    );
  if (error instanceof AddressBlacklistedError)
    return i18n.t('send_address_blacklisted', { tokenName: error.tokenName ?? 'token' });
  if (error instanceof RentalUploadError || error instanceof FetcherError)
    return i18n.t('rentEnergy_error_noAnswer');
  if (error instanceof RentalPriceError) return i18n.t('rentEnergy_error_price');
  return i18n.t('rentEnergy_error_order');
}

import { useEffect, useState } from 'react';
import { useRefreshBtcUtxoBalancesUseCase } from '@/chains/bitcoin/useRefreshBtcUtxoBalancesUseCase';
import { isBtcCoin, isSameCoinType } from '@/coins/coinType';
import { useXrpTrustSetControllerRef } from '@/features/trustLine/XrpTokenTrustSetModal';
import { useTestSwitch } from '@/platform/keyValueStore/testSwitch';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { type ExchangeQuote, type ExchangeQuoteInput, ExchangeRateType } from '@/services/swap/quotes';
import { selectAddressBalance } from '@/state/address';
import { useDispatchQuoteRefreshed, useNeedRefershQuote } from '@/state/exchangeOrder';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { TextButton } from '@/ui/button/TextButton';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { isPoorTrade, useFreshPrice } from '@/ui/numbers/useFreshPrice';
import { isDecimalPlacesTooLong, readDecimal, removeZeros } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { activateCoin } from './activateCoin';
import { getLargestPayment } from './balanceWarning';
import { SHOW_GET_ROUTE_BLOCK_KEY, SWAP_BUTTON_FORCE_ENABLED_KEY } from './developerSwitches';
import { GetRouteTestContainer } from './GetRouteTestContainer';
import { getNextStep } from './nextStep';
import { type SwapCoin, toCurrency } from './swapCoins';
import { useApproveFlow } from './useApproveFlow';
import { useReceiver } from './useReceiver';
import { useSlippage } from './useSlippage';
import { useFeeBalance, useOwnAddress } from './useSwapAddresses';
import { useSwapFee } from './useSwapFee';
import { useSwapPress } from './useSwapPress';
import { useQuotesUseCase } from './useSwapQuotes';

/** For a coin that isn't in the wallet yet. Its own are only known then. */
const MOST_DECIMALS = 18;

/** An offer that brings this part of what it takes, or less, is warned of. */
const POOR_PART = 0.9;

interface Coins {
  pay: SwapCoin;
  get: SwapCoin;
}

/** Everything that the swap form shows, and what its buttons do. */
export function useSwapForm({ pay, get }: Coins) {
  const { t } = useTranslation();
  const [amount, setText] = useState('');
  const [rateType, setRateType] = useState(ExchangeRateType.Floating);
  const [editingSlippage, setEditingSlippage] = useSlippage(pay, get);
  const [excludeInscription, setExcludeInscription] = useState(true);

  const from = useOwnAddress(pay.coinType);
  const addCoin = (coin: SwapCoin) => (
    <TextButton
      text={t('swap_btn_addCoin', { symbol: coin.symbol })}
      testId={`swap_add_${coin.coinType}`}
      onClicked={() => void activateCoin(coin)}
    />
  );
  const receiver = useReceiver(get, addCoin(get), !!amount);
  const { address: toAddress, ownAddress } = receiver;
  const trustSetRef = useXrpTrustSetControllerRef();

  useShownCoins(pay.coinType, get.coinType);
  const [isPressingNow, setIsPressingNow] = useState(false);
  const isBitcoin = isBtcCoin(pay.coinType);
  const outputs = useRefreshBtcUtxoBalancesUseCase(pay.coinType, from.address?.address);
  const areInscriptionsUnknown = excludeInscription && !!outputs.error;
  const balance = from.address
    ? selectAddressBalance(pay.coinType, from.address, isBitcoin && excludeInscription)
    : '';
  const decimals = Number(pay.decimals ?? MOST_DECIMALS);
  // The new coin may have fewer decimals than the entered amount.
  if (pay.decimals && isDecimalPlacesTooLong(decimals, amount)) setText(removeZeros(amount, decimals));
  const payer = `${pay.coinType} ${from.address?.address}`;
  const [kept, setKept] = useState({ payer, amount: '0' });
  const wish = useAmountWish([amount, setText], {
    balance: getLargestPayment(pay.coinType, balance, kept.payer === payer ? kept.amount : '0'),
    decimals,
    isResting: isPressingNow,
  });
  const setAmount = wish.type;
  const [payType, setPayType] = useState(pay.coinType);
  if (!isSameCoinType(payType, pay.coinType)) {
    setPayType(pay.coinType);
    // All of one coin was wanted, not all of the next one, too.
    if (wish.isMax) setAmount('');
  }
  const value = readDecimal(amount);
  const isTyped = !!value?.gt(0);
  const plainAmount = value?.toFixed() ?? '';

  const [routeId, setRouteId] = useState<string>();
  const isRouteBlockShown = useTestSwitch(SHOW_GET_ROUTE_BLOCK_KEY);
  const isForced = useTestSwitch(SWAP_BUTTON_FORCE_ENABLED_KEY);
  const question: ExchangeQuoteInput | undefined = isTyped
    ? {
        fromCurrency: toCurrency(pay),
        toCurrency: toCurrency(get),
        fromAmount: plainAmount,
        rateType,
        fromAddress: from.address?.address ?? '',
        toAddress,
        editingSlippage,
        routeId,
      }
    : undefined;
  const offers = useQuotesUseCase(question, isPressingNow);
  const { quote, quotes } = offers;
  const approve = useApproveFlow({ quotes, quote, pay, payAddress: from.address, amount: plainAmount });
  const press = useSwapPress({
    pay,
    get,
    amount: plainAmount,
    payAddress: from.address,
    payBalance: balance,
    toAddress,
    toAddressSource: receiver.source,
    quote,
    isQuoteFresh: offers.isFresh,
    renewQuotes: async () => !!(await offers.fetch()),
    rateType,
    excludeInscription,
    findApproval: approve.findApproval,
    onApproved(approval) {
      approve.onApproved(approval);
      // The next offers may come in another order, and the approval is only good for this provider.
      offers.selectProvider(quote?.providerInfo.providerKey);
    },
    letTokenIn: ownAddress && (() => trustSetRef.current?.show(ownAddress)),
  });
  const { isPressing } = press;
  useEffect(() => setIsPressingNow(isPressing), [isPressing]);
  useNewFormAfterOrder(() => {
    setAmount('');
    // It may have been more than fees: what didn't fit into one payment can go now.
    setKept({ payer, amount: '0' });
    offers.selectProvider(undefined);
    // It was a friend's, and the next swap is for oneself again.
    receiver.forgetOther();
  });

  const isLosing = useIsLosing({ pay, get }, quote);
  const feeBalance = useFeeBalance(pay.coinType, from.address);
  const fee = useSwapFee({ from, balance, quote, excludeInscription });
  const step = getNextStep({
    pay,
    get,
    // Where "Max" gives nothing, the reason is shown.
    amount: wish.isMax && !isTyped ? balance : amount,
    isGuest: press.isGuest,
    canSign: press.canSign,
    hasPayAddress: !!from.address,
    toAddress,
    balance,
    feeBalance,
    fee: fee.needed,
    feeSymbol: nameFeeCoin(pay.coinType),
    quote,
    isLosing,
    approveType: approve.approval?.approveType,
    isApproving: approve.isAwaited,
    // Like when Bitcoin is sent: coins with inscriptions aren't paid by accident.
    isBusy: isPressing || outputs.loading || areInscriptionsUnknown,
  });

  return {
    amount,
    setAmount,
    takeMax: () => wish.take(1),
    /** Enters the most that can be paid, once an order has shown its fee. "Max" then gives the same. */
    payMost(most: string) {
      setKept({ payer, amount: new BigNumber(balance).minus(most).toFixed() });
      wish.take(1);
    },
    decimals,
    from,
    receiver,
    /** Undefined while it's unknown which coins carry inscriptions. */
    shownBalance: areInscriptionsUnknown ? undefined : balance,
    balance,
    isBitcoin,
    excludeInscription,
    setExcludeInscription,
    rateType,
    setRateType,
    editingSlippage,
    setEditingSlippage,
    offers,
    step,
    feeText: fee.text,
    press,
    isBusy: isPressing || approve.isAwaited,
    canPress: step.canPress || isForced,
    payWorth: useAmountInFiat({ usdRate: from.wallet?.usdRate }, amount),
    getWorth: useAmountInFiat({ usdRate: receiver.usdRate }, quote?.toAmount ?? ''),
    addCoin,
    trustSetRef,
    /** For developers: asks for a certain route. */
    routeTest: isRouteBlockShown && (
      <GetRouteTestContainer input={question} routeId={routeId} setRouteId={setRouteId} />
    ),
  };
}

/** Whether the offer brings much less than it takes. Fees on top have words of their own. */
function useIsLosing({ pay, get }: Coins, quote?: ExchangeQuote): boolean {
  const [payPrice, getPrice] = [useFreshPrice(pay.coinType), useFreshPrice(get.coinType)];
  return isPoorTrade(
    { amount: quote?.fromAmount, price: payPrice },
    { amount: quote?.toAmount, price: getPrice },
    POOR_PART,
  );
}

/** Resets the form after an order was paid. */
function useNewFormAfterOrder(reset: () => void): void {
  const isOver = useNeedRefershQuote();
  const dispatchQuoteRefreshed = useDispatchQuoteRefreshed();
  useEffect(() => {
    if (!isOver) return;
    dispatchQuoteRefreshed();
    reset();
  });
}

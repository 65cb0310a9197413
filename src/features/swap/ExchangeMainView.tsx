import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { isBtcCoin, isXrpToken } from '@/coins/coinType';
import { callAddCoins, useAddCoinsRef } from '@/features/coinRecovery/addCoinsRef';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { useRefreshBtcUtxoBalancesUseCase } from '@/features/send/chains/bitcoin';
import { ExcludeInscriptionView } from '@/features/send/form/ExcludeInscriptionView';
import { WarningMessageView } from '@/features/send/form/WarningMessageView';
import { ServiceType } from '@/features/sign/txTrackingData';
import {
  useXrpTrustSetControllerRef,
  XrpTokenTrustSetModalContainer,
} from '@/features/trustLine/XrpTokenTrustSetModal';
import { useTestSwitch } from '@/platform/keyValueStore/testSwitch';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import { type ExchangeQuoteInput, ExchangeRateType } from '@/services/swap/quotes';
import { selectAddressBalance } from '@/state/address';
import { useDispatchQuoteRefreshed, useNeedRefershQuote } from '@/state/exchangeOrder';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { useAmountSize } from '@/ui/amount/AmountPanel';
import { MaxButton } from '@/ui/amount/MaxButton';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { FormBody } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { AmountInput } from '@/ui/input/AmountInput';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { isDecimalPlacesTooLong, readDecimal, removeZeros } from '@/utils/amounts';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { activateCoin } from './activateCoin';
import { SHOW_GET_ROUTE_BLOCK_KEY, SWAP_BUTTON_FORCE_ENABLED_KEY } from './developerSwitches';
import { GetRouteTestContainer } from './GetRouteTestContainer';
import { getNextStep } from './nextStep';
import { ProviderFragment } from './ProviderFragment';
import { ProviderSelectorModal } from './ProviderSelectorModal';
import { SlippageSettingContainer } from './SlippageSettingContainer';
import { SwapFailureAlert } from './SwapFailureAlert';
import { SwapAddress, SwapPanel } from './SwapPanel';
import { CoinSelectorType, type SwapCoin, toCurrency } from './swapCoins';
import { trackExchangeSetAmountEvent } from './swapEvents';
import { useApproveFlow } from './useApproveFlow';
import { useReceiver } from './useReceiver';
import { useFeeBalance, useOwnAddress } from './useSwapAddresses';
import { useSwapPress } from './useSwapPress';
import { ProviderListStatus, useQuotesUseCase } from './useSwapQuotes';

interface Props {
  pay: SwapCoin;
  get: SwapCoin;
  onPressCoin: (side: CoinSelectorType) => void;
  onPressTurn: () => void;
}

const RATES = [
  { key: ExchangeRateType.Floating, textKey: 'ex_btn_title_floating' },
  { key: ExchangeRateType.Fixed, textKey: 'ex_btn_title_fixed' },
] as const;

/** The swap form: both coins with their addresses, the amount and the provider. */
export function ExchangeMainView({ pay, get, onPressCoin, onPressTurn }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const [amount, setAmount] = useState('');
  const resetSelectionRef = useVoidableRef<() => void>();
  const amountSize = useAmountSize(amount);
  const [isFocused, setIsFocused] = useState(false);
  const [rateType, setRateType] = useState(ExchangeRateType.Floating);
  const [editingSlippage, setEditingSlippage] = useState('');
  const [excludeInscription, setExcludeInscription] = useState(true);
  const [sheet, setSheet] = useState<'provider' | 'slippage'>();
  const showPayAddressesRef = useVoidableRef<() => void>();
  const addCoinsRef = useAddCoinsRef();

  const from = useOwnAddress(pay.coinType);
  const add = (coin: SwapCoin) => activateCoin(coin, (...args) => callAddCoins(addCoinsRef, ...args));
  const addCoin = (coin: SwapCoin) => (
    <TextButton
      text={t('swap_btn_addCoin', { symbol: coin.symbol })}
      testId={`swap_add_${coin.coinType}`}
      onClicked={() => add(coin)}
    />
  );
  const receiver = useReceiver(get, addCoin(get));
  const { address: toAddress, ownAddress } = receiver;
  const trustSetRef = useXrpTrustSetControllerRef();

  const isBitcoin = isBtcCoin(pay.coinType);
  const outputs = useRefreshBtcUtxoBalancesUseCase(pay.coinType, from.address?.address);
  const areInscriptionsUnknown = excludeInscription && !!outputs.error;
  const balance = from.address
    ? selectAddressBalance(pay.coinType, from.address, isBitcoin && excludeInscription)
    : '';
  const decimals = Number(pay.decimals ?? 0);
  // The new coin may have fewer decimals than the entered amount.
  if (pay.decimals && isDecimalPlacesTooLong(decimals, amount)) setAmount(removeZeros(amount, decimals));
  const value = readDecimal(amount);
  const isTyped = !!value?.gt(0);
  const plainAmount = value?.toFixed() ?? '';

  const [isPressingNow, setIsPressingNow] = useState(false);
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
  const { quote, quotes, status } = offers;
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
    rateType,
    excludeInscription,
    findApproval: approve.findApproval,
    onApproved: approve.onApproved,
    letTokenIn: ownAddress && (() => trustSetRef.current?.show(ownAddress)),
  });
  const { isPressing } = press;
  useEffect(() => setIsPressingNow(isPressing), [isPressing]);
  const { refresh } = useRefreshBalanceExcludeHiddenAddress();
  useNewFormAfterOrder(() => {
    setAmount('');
    refresh();
  });

  const feeBalance = useFeeBalance(pay.coinType, from.address);
  const step = getNextStep({
    pay,
    get,
    amount,
    isGuest: press.isGuest,
    canSign: press.canSign,
    hasPayAddress: !!from.address,
    toAddress,
    balance,
    feeBalance,
    feeSymbol: CoinUtils.safeGetSymbolByCoinType(pay.coinType) ?? '',
    quote,
    approveType: approve.approval?.approveType,
    isApproving: approve.isAwaited,
    isBusy: isPressing || outputs.loading,
  });
  const { missing } = step;

  const payWorth = useAmountInFiat({ usdRate: from.wallet?.usdRate }, amount);
  const getWorth = useAmountInFiat({ usdRate: receiver.usdRate }, quote?.toAmount ?? '');

  return (
    <>
      <FormBody
        style={styles.form}
        foot={
          <ContainedButton
            text={t(step.textKey, { symbol: (missing ?? pay).symbol })}
            testId="swap_button"
            disabled={!step.canPress && !isForced}
            loading={isPressing || approve.isAwaited}
            onClicked={() => (missing ? add(missing) : void press.onPressExchange())}
          />
        }
      >
        <SwapPanel
          side={CoinSelectorType.Pay}
          amountText={amount}
          coin={pay}
          onPressCoin={() => onPressCoin(CoinSelectorType.Pay)}
          titleEnd={
            <MaxButton
              loading={false}
              onPress={() => {
                setAmount(readDecimal(balance)?.decimalPlaces(decimals, 1).toFixed() ?? '0');
                resetSelectionRef.current?.();
                trackExchangeSetAmountEvent(pay);
              }}
            />
          }
          amount={
            <AmountInput
              amount={amount}
              setAmount={text => !isDecimalPlacesTooLong(decimals, text) && setAmount(text)}
              resetSelectionRef={resetSelectionRef}
              label={t('you_pay')}
              fontSize={amountSize}
              onFocusChange={setIsFocused}
            />
          }
          worthText={payWorth}
          address={
            from.address ? (
              <SwapAddress
                name={CoinUtils.getAddressName(pay.coinType, from.address.label)}
                balance={areInscriptionsUnknown ? undefined : balance}
                symbol={pay.symbol}
                testID="swap_pay_address"
                onPress={() => showPayAddressesRef.current?.()}
              />
            ) : (
              addCoin(pay)
            )
          }
          error={step.note ?? ''}
          isFocused={isFocused}
        />
        <View style={styles.seam}>
          <Touchable
            style={styles.turn}
            aria-label={t('swap_btn_turn')}
            testID="swap_turn"
            onPress={() => {
              onPressTurn();
              setAmount('');
            }}
          >
            <Icon name="arrow-up-down" size={20} color="highlight" />
          </Touchable>
        </View>
        {/* A hint extends beyond this panel, over the next one. */}
        <View style={{ zIndex: 1 }}>
          <SwapPanel
            side={CoinSelectorType.Get}
            amountText={quote?.toAmount ? `≈ ${toRowAmount(quote.toAmount)}` : ''}
            coin={get}
            onPressCoin={() => onPressCoin(CoinSelectorType.Get)}
            amount={
              <ReceivedAmount amount={quote?.toAmount} isLoading={status === ProviderListStatus.Loading} />
            }
            worthText={getWorth}
            address={receiver.row}
          />
        </View>
        {isBitcoin && (
          <>
            <ExcludeInscriptionView
              style={styles.inscriptions}
              excludeInscription={excludeInscription}
              setExcludeInscription={setExcludeInscription}
            />
            {!excludeInscription && <WarningMessageView />}
            {areInscriptionsUnknown && (
              <WarningMessageView text={t('cmm_cannotFilterBalanceWithoutInscription')} />
            )}
          </>
        )}
        <ToggleTabs
          tabs={RATES.map(({ key, textKey }) => ({ key, name: t(textKey) }))}
          tabIndex={RATES.findIndex(({ key }) => key === rateType)}
          onTabChanged={key => setRateType(key as ExchangeRateType)}
        />
        <ProviderFragment
          quote={quote}
          status={status}
          isFixed={rateType === ExchangeRateType.Fixed}
          onChangeProvider={() => setSheet('provider')}
          onChangeSlippage={() => setSheet('slippage')}
          onRetry={() => void offers.fetch()}
        />
        {isRouteBlockShown && (
          <GetRouteTestContainer input={question} routeId={routeId} setRouteId={setRouteId} />
        )}
      </FormBody>
      {press.element}
      <ProviderSelectorModal
        visible={sheet === 'provider'}
        quotes={quotes}
        selected={quote}
        onClose={() => setSheet(undefined)}
        onSelect={offers.selectProvider}
      />
      <SlippageSettingContainer
        visible={sheet === 'slippage'}
        onClose={() => setSheet(undefined)}
        editingSlippage={editingSlippage}
        setEditingSlippage={setEditingSlippage}
        slippage={quote?.slippage}
        defaultSlippage={quote?.defaultSlippage}
      />
      <SelectAddressModalContainer
        wallet={from.wallet}
        selectedAddress={from.address}
        setSelectedAddress={({ address }) => from.choose(address)}
        showAddressSelectorModalRef={showPayAddressesRef}
        autoCloseWhenPressItem
      />
      {receiver.sheets}
      <RecoverCoinsTokensContainer addCoinsRef={addCoinsRef} onCompleted={refresh} />
      {isXrpToken(get.coinType) && (
        <XrpTokenTrustSetModalContainer
          coinType={get.coinType}
          controllerRef={trustSetRef}
          serviceType={ServiceType.CryptoExchange}
        />
      )}
      <SwapFailureAlert
        failure={press.failure}
        onClose={press.clearFailure}
        balance={balance}
        onUseAmount={setAmount}
      />
    </>
  );
}

function ReceivedAmount({ amount, isLoading }: { amount?: string; isLoading: boolean }) {
  const styles = useStyles();
  const text = amount ? `≈ ${toRowAmount(amount)}` : '0';
  const fontSize = useAmountSize(text);
  if (isLoading) {
    return (
      <LoadingShape>
        <ShapeBar style={styles.received} />
      </LoadingShape>
    );
  }
  return (
    <Text
      variant="title"
      numeric
      numberOfLines={1}
      color={amount ? 'text1' : 'text4'}
      style={{ fontSize }}
      testID="swap_get_amount"
    >
      {text}
    </Text>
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

const useStyles = makeStyles(({ colors }) => ({
  form: { gap: space.xs, paddingVertical: space.xs },
  seam: { height: 0, alignItems: 'flex-end', paddingEnd: space.m, zIndex: 2 },
  turn: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    // Centred on the gap between the two panels.
    marginTop: -height.touch / 2 - space.xs / 2,
    borderRadius: corner.round,
    borderWidth: 4,
    borderColor: colors.background,
    backgroundColor: colors.surface3,
  },
  received: { width: 112, height: 22 },
  inscriptions: { paddingHorizontal: space.xs, minHeight: height.touch },
}));

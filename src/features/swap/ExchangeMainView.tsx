/*
 * Draws the swap form and connects its parts. `useSwapForm` holds amount, addresses, offers and
 * the next step, and this component only adds what belongs to the view: focus, the open sheet and
 * refs to its children. Input goes into the form, whose offers come back as the received amount,
 * the provider and the text of the button. The same button leads through whatever is still in the
 * way and finally to the exchange.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { isXrpToken } from '@/coins/coinType';
import { ExcludeInscriptionView } from '@/features/send/form/ExcludeInscriptionView';
import { WarningMessageView } from '@/features/send/form/WarningMessageView';
import { useReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { ServiceType } from '@/features/sign/txTrackingData';
import { XrpTokenTrustSetModalContainer } from '@/features/trustLine/XrpTokenTrustSetModal';
import { CoinUtils } from '@/services/coins/coinUtils';
import { ExchangeRateType } from '@/services/swap/quotes';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { useAmountSize } from '@/ui/amount/AmountPanel';
import { MaxButton } from '@/ui/amount/MaxButton';
import { ReceivedAmount, toReceivedText } from '@/ui/amount/ReceivedAmount';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { AmountInput } from '@/ui/input/AmountInput';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { isDecimalPlacesTooLong, readDecimal } from '@/utils/amounts';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { activateCoin } from './activateCoin';
import { ProviderFragment } from './ProviderFragment';
import { ProviderSelectorModal } from './ProviderSelectorModal';
import { SlippageSettingContainer } from './SlippageSettingContainer';
import { SwapFailureAlert } from './SwapFailureAlert';
import { SwapAddress, SwapPanel } from './SwapPanel';
import { CoinSelectorType, canPayWith, type SwapCoin } from './swapCoins';
import { trackExchangeSetAmountEvent } from './swapEvents';
import { useSwapForm } from './useSwapForm';
import { ProviderListStatus } from './useSwapQuotes';

interface Props {
  pay: SwapCoin;
  get: SwapCoin;
  /**
   * The parent owns the pair. This only tells it for which side a coin is to be chosen.
   */
  onPressCoin: (side: CoinSelectorType) => void;
  onPressTurn: () => void;
}

/**
 * The order here is the order of the tabs. `as const` keeps the text keys as literals, which `t`
 * needs for its type.
 */
const RATES = [
  { key: ExchangeRateType.Floating, textKey: 'ex_btn_title_floating' },
  { key: ExchangeRateType.Fixed, textKey: 'ex_btn_title_fixed' },
] as const;

/** The swap form: both coins with their addresses, the amount and the provider. */
export function ExchangeMainView({ pay, get, onPressCoin, onPressTurn }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Typed amounts with more decimal places than `form.decimals` are ignored, so the field keeps
  // its last text. With 6 decimals, `1.123456` is taken and a seventh digit has no effect.
  const form = useSwapForm({ pay, get });
  const { amount, setAmount, from, receiver, offers, step, press } = form;
  const { quote, quotes, status } = offers;
  // A coin that must be activated before the swap can go on. The button then names this coin
  // instead of the one that is paid: with SOL to pay and USDC missing, its text gets USDC.
  const { missing } = step;
  // True from the first request on, also when it brought no offer. This lets the receiving side
  // tell "not asked yet" from "asked, but no amount".
  const isAsked = status !== ProviderListStatus.Idle;
  // Filled by the amount input, so it is empty until that is mounted; hence the optional call
  // below.
  const resetSelectionRef = useVoidableRef<() => void>();
  const amountSize = useAmountSize(amount);
  const [isFocused, setIsFocused] = useState(false);
  // One state for both sheets, so that they can't be open at the same time.
  const [sheet, setSheet] = useState<'provider' | 'slippage'>();
  // Filled by the address modal at the end of the page and called from the address row of the
  // paying panel.
  const showPayAddressesRef = useVoidableRef<() => void>();

  // Below the paying coin there are three cases: nothing for a guest, the address if there is one,
  // and otherwise the offer to add the coin. The choice about inscriptions appears for Bitcoin
  // only, and the trust line modal is mounted only if the received coin is an XRP token.
  // `useReceiveLink` is a hook although it stands inside the JSX, so it must not move into a
  // condition: React needs the same hooks in every render. The failure alert offers another amount
  // only if the balance can be read and isn't zero.
  return (
    <>
      <FormBody
        style={styles.form}
        foot={
          <ContainedButton
            text={t(step.textKey, { symbol: (missing ?? pay).symbol })}
            testId="swap_button"
            disabled={!form.canPress}
            loading={form.isBusy}
            onClicked={() => {
              // The order decides what one press does: first another receiving address, then a
              // missing coin, and only when neither is needed the exchange itself. Each press
              // takes one of these ways, so after activating a coin the user presses again.
              if (step.needsOtherAddress) receiver.typeOther();
              else void (missing ? activateCoin(missing) : press.onPressExchange());
            }}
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
                // This sets the amount without typing, so the selection in the input, which
                // belongs to the former text, is reset as well.
                form.takeMax();
                resetSelectionRef.current?.();
                // Reported with the coin that is paid; typed amounts aren't reported from this
                // handler.
                trackExchangeSetAmountEvent(pay);
              }}
            />
          }
          amount={
            <AmountInput
              amount={amount}
              setAmount={text => !isDecimalPlacesTooLong(form.decimals, text) && setAmount(text)}
              resetSelectionRef={resetSelectionRef}
              label={t('you_pay')}
              fontSize={amountSize}
              onFocusChange={setIsFocused}
            />
          }
          worthText={form.payWorth}
          address={
            // Whoever has no wallet yet has neither addresses nor coins to add.
            press.isGuest ? undefined : from.address ? (
              <SwapAddress
                name={CoinUtils.getAddressName(pay.coinType, from.address.label)}
                balance={form.shownBalance}
                symbol={pay.symbol}
                testID="swap_pay_address"
                onPress={() => showPayAddressesRef.current?.()}
              />
            ) : (
              form.addCoin(pay)
            )
          }
          error={step.note ?? ''}
          hint={form.feeText}
          isFocused={isFocused}
        />
        <View style={styles.seam}>
          <Touchable
            style={styles.turn}
            aria-label={t('swap_btn_turn')}
            testID="swap_turn"
            disabled={!canPayWith(get)}
            onPress={() => {
              // The coin received now becomes the one to pay, which is why the button is disabled
              // if `canPayWith` refuses it.
              onPressTurn();
              // The amount was meant in the former coin. Kept, 100 USDC would turn into 100 of the
              // other coin, so the field starts empty.
              setAmount('');
            }}
          >
            <Icon name="arrow-up-down" size={20} color="highlight" />
          </Touchable>
        </View>
        <SwapPanel
          side={CoinSelectorType.Get}
          amountText={toReceivedText(quote?.toAmount, isAsked)}
          coin={get}
          onPressCoin={() => onPressCoin(CoinSelectorType.Get)}
          amount={
            <ReceivedAmount
              amount={quote?.toAmount}
              symbol={get.symbol}
              isAsked={isAsked}
              isLoading={status === ProviderListStatus.Loading}
              testID="swap_get_amount"
            />
          }
          worthText={form.getWorth}
          address={press.isGuest ? undefined : receiver.row}
        />
        {form.isBitcoin && (
          <>
            <ExcludeInscriptionView
              style={styles.inscriptions}
              excludeInscription={form.excludeInscription}
              setExcludeInscription={form.setExcludeInscription}
            />
            {!form.excludeInscription && <WarningMessageView />}
            {form.shownBalance === undefined && (
              <WarningMessageView text={t('cmm_cannotFilterBalanceWithoutInscription')} />
            )}
          </>
        )}
        <ToggleTabs
          tabs={RATES.map(({ key, textKey }) => ({ key, name: t(textKey) }))}
          tabIndex={RATES.findIndex(({ key }) => key === form.rateType)}
          onTabChanged={key => form.setRateType(key as ExchangeRateType)}
        />
        <ProviderFragment
          quote={quote}
          status={status}
          isFixed={form.rateType === ExchangeRateType.Fixed}
          onChangeProvider={() => setSheet('provider')}
          onChangeSlippage={() => setSheet('slippage')}
          onRetry={() => void offers.tryAgain()}
        />
        {form.routeTest}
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
        editingSlippage={form.editingSlippage}
        setEditingSlippage={form.setEditingSlippage}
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
      {isXrpToken(get.coinType) && (
        <XrpTokenTrustSetModalContainer
          coinType={get.coinType}
          controllerRef={form.trustSetRef}
          serviceType={ServiceType.CryptoExchange}
        />
      )}
      <SwapFailureAlert
        failure={press.failure}
        onClose={press.clearFailure}
        onUseAmount={readDecimal(form.balance) && form.payMost}
        link={useReceiveLink(pay.coinType, from.address?.address ?? '')}
      />
    </>
  );
}

/**
 * The seam has no height of its own, so the turn button lies over the panels instead of pushing
 * them apart, and `zIndex` keeps it above the second one. Its border has the colour of the page,
 * which makes it look cut out of both panels.
 */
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
  inscriptions: { paddingHorizontal: space.xs, minHeight: height.touch },
}));

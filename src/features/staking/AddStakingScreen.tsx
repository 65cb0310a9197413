/*
 * Shows the form for a new stake of one coin and hands the choices to useStakeForm, which decides
 * what is valid and what happens next. The screen loads the coin once and passes the result down,
 * so header and form work on the same data. The form appears when both wallet and offer are there.
 * Address and validator are chosen in sheets that report back to the form hook, and its amount
 * feeds the expected reward.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { useRouteParams } from '@/features/navigation/hooks';
import { AddressSelector } from '@/features/send/form/AddressSelector';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { AmountField } from '@/ui/amount/AmountField';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveText } from '@/ui/status/Live';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AddStakingSelectValidatorModal } from './AddStakingSelectValidatorModal';
import { estimateReward } from './amountRules';
import { TopUpLink } from './TopUpLink';
import { useStakedCoin } from './useStakedCoin';
import { type StakeFormProps, useStakeForm } from './useStakeForm';
import { ValidatorItem } from './ValidatorItem';
import { textFor } from './words';

/** The form for a stake: amount, address and validator. */
export function AddStakingScreen() {
  const { t } = useTranslation();
  const { goBack } = usePageNavigation();
  // Route parameters are read here and again in the form, so both have to be rendered inside the
  // ADD_STAKING route.
  const { coinType } = useRouteParams('ADD_STAKING');
  const coin = useStakedCoin(coinType);
  // Wallet and offer may still be undefined here. They are passed on as props of their own after
  // the check below, so the form can use them without checking again.
  const { wallet, offer, error, refetch } = coin;
  // An error has no view of its own at this level: without wallet or offer, the placeholder rows
  // stay. Failure and refetch are handed over here so that loading can be tried again.
  useRetryInSight(error, refetch);
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t(textFor(coinType, 'staking_add_title'), { symbol: wallet?.symbol ?? '' })}
        onBackPressed={goBack}
      />
      {wallet && offer ? <AddStakingForm coin={coin} wallet={wallet} offer={offer} /> : <LoadingRows />}
    </BackgroundSafeAreaView>
  );
}

/**
 * Mounted only once wallet and offer exist, and unmounted if either goes away, which also drops
 * the choices kept in its state.
 */
function AddStakingForm({ coin, wallet, offer }: StakeFormProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType } = useRouteParams('ADD_STAKING');
  // An error is only shown while positions or validator are missing. If both are there and a
  // reload fails, the form stays as it is, without a notice. Loading is treated alike: the button
  // spins while the first positions load, but not while existing ones are refreshed.
  const { positions, isClosed, loading, error, tryAgain } = coin;
  // Holds the chosen address, amount and validator. This component keeps no copies, so a change of
  // the rules belongs in the hook.
  const form = useStakeForm({ coin, wallet, offer });
  // A fault is either a hint or an obstacle. With isAllowed, its text takes the place of the
  // amount's worth and the field stays valid. Without it, the field is marked invalid and the text
  // appears as an error, while the worth stays visible. Passing the text to both would show it
  // twice.
  const { holder, validator, amount, fault, faultText } = form;
  // Connects two siblings: the address sheet receives the ref, and the address selector calls what
  // is in it. As long as it is empty, a press does nothing.
  const showAddressesRef = useVoidableRef<() => void>();
  // The validator sheet is opened by state, unlike the address sheet. It closes itself after a
  // choice by calling onClose, which resets this.
  const [isChoosingValidator, setIsChoosingValidator] = useState(false);
  // Built once for both layouts of the amount. Without a holder there is no address to top up, so
  // the title stays without a link.
  const topUp = holder && <TopUpLink coinType={coinType} address={holder.address} />;

  // The sheets and form.element are siblings of the form body, so they don't scroll with it.
  // Chains with isWhole get a fixed balance instead of a field, since there is no amount to
  // choose. The missing validator reads differently by cause: a text of its own if staking is
  // closed, otherwise the sign for an unknown value.
  return (
    <>
      <FormBody
        foot={
          <>
            {!(positions && validator) && error && (
              <View style={styles.notice}>
                <NoticeStrip
                  icon="circle-alert"
                  role="status"
                  text={t('list_title_failed')}
                  buttonText={t('btn_tryAgain')}
                  disabled={loading}
                  onPress={() => void tryAgain()}
                />
              </View>
            )}
            <ContainedButton
              textKey="btn_next"
              testId="staking_addstake_continue_btn"
              disabled={!form.isReady}
              loading={form.isBusy || (!positions && loading)}
              onClicked={() => void form.goOn()}
            />
          </>
        }
      >
        {holder && (
          <AddressSelector
            title={t('staking_add_from')}
            addressData={holder}
            coinType={coinType}
            onPress={() => showAddressesRef.current?.()}
          />
        )}
        <View style={styles.field}>
          <FieldTitle title={t(textFor(coinType, 'staking_add_validator'))} />
          {validator ? (
            <ValidatorItem
              validator={validator}
              onPress={() => setIsChoosingValidator(true)}
              isField
              inset={space.m}
              style={styles.choice}
            />
          ) : (
            <Text variant="support" color="text2">
              {isClosed ? t(textFor(coinType, 'staking_validator_none')) : UNKNOWN_AMOUNT}
            </Text>
          )}
        </View>
        {form.isWhole ? (
          <View style={styles.field}>
            <FieldTitle title={t('staking_add_amount')}>{topUp}</FieldTitle>
            <WholeBalance
              amount={amount}
              symbol={wallet.symbol}
              depositFee={offer.stakeRule.depositFee}
              error={form.isStakedAlready ? t('staking_add_already') : faultText}
            />
          </View>
        ) : (
          <AmountField
            title={t('staking_add_amount')}
            titleEnd={topUp}
            coin={wallet}
            {...form.amountField}
            decimals={form.decimals}
            worthText={fault?.isAllowed ? faultText : form.worthText}
            isInvalid={!!fault && !fault.isAllowed}
            error={fault?.isAllowed ? undefined : faultText}
          />
        )}
        {/* On Polkadot, the rewards of a nomination can't be predicted. */}
        {coinType !== CoinType.DOT && (
          <ExpectedReward amount={estimateReward(amount, validator?.estAPY)} symbol={wallet.symbol} />
        )}
      </FormBody>
      {form.element}
      <SelectAddressModalContainer
        wallet={wallet}
        selectedAddress={holder}
        setSelectedAddress={({ address }) => form.chooseAddress(address)}
        showAddressSelectorModalRef={showAddressesRef}
        titleI18nKey="staking_add_from"
        autoCloseWhenPressItem
      />
      <AddStakingSelectValidatorModal
        title={t(textFor(coinType, 'staking_validator_title'))}
        isVisible={isChoosingValidator}
        validators={form.validators}
        selected={validator}
        // Few of Tron's validators have a website.
        hasLinks={coinType !== CoinType.TRX}
        onClose={() => setIsChoosingValidator(false)}
        onChoose={form.chooseValidator}
      />
    </>
  );
}

interface WholeBalanceProps {
  /**
   * A plain decimal string, formatted only when it is displayed.
   */
  amount: string;
  symbol: string;
  /**
   * Undefined and zero both hide the line about the deposit: the first gives no number to compare,
   * and "0" isn't greater than 0. A fee of "2" shows it.
   */
  depositFee: string | undefined;
  /**
   * Either that this address stakes already, or the text of the fault. The first wins if both
   * apply.
   */
  error: string | undefined;
}

/** In place of a field for the amount, on chains that stake everything an address holds. */
function WholeBalance({ amount, symbol, depositFee, error }: WholeBalanceProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The error stands directly below the amount it refers to, and is a live alert, because it can
  // appear without any input on this part of the form.
  return (
    <View style={styles.card}>
      <Text variant="heading" numeric>{`${toShownAmount(amount)} ${symbol}`}</Text>
      {error && (
        <LiveText role="alert" variant="support" color="error">
          {error}
        </LiveText>
      )}
      <Text variant="support" color="text2">
        {t('staking_add_whole')}
      </Text>
      {!!readDecimal(depositFee)?.gt(0) && (
        <Text variant="support" color="text2">
          {t('staking_add_deposit', { amount: toShownAmount(depositFee), symbol })}
        </Text>
      )}
    </View>
  );
}

/**
 * The amount follows from the typed amount and the validator's yearly rate, which is undefined
 * until there is a validator. The sign in front and the note below mark it as an estimate.
 */
function ExpectedReward({ amount, symbol }: { amount: string; symbol: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.reward}>
      <View style={styles.line}>
        <Text variant="support" color="text2" style={styles.fill}>
          {t('staking_add_reward')}
        </Text>
        <Text variant="bodyStrong" numeric>
          {`≈ ${toShownAmount(amount)} ${symbol}`}
        </Text>
      </View>
      <Text variant="support" color="text3">
        {t('staking_add_rewardNote')}
      </Text>
    </View>
  );
}

/**
 * The negative margin lets the notice reach beyond the foot's content by edge.card on both sides.
 * In the reward's line, fill gives the label all the spare width, which pushes the number to the
 * end.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  notice: { marginHorizontal: -edge.card },
  field: { gap: space.xs },
  choice: { borderRadius: corner.input, backgroundColor: colors.surface },
  card: {
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  reward: { gap: space.xxs, paddingHorizontal: space.xs },
  line: { flexDirection: 'row', alignItems: 'center' },
}));

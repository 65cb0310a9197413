import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { StakeAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { equalIgnoreCase, includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { useRouteParams } from '@/features/navigation/hooks';
import { AddressSelector } from '@/features/send/form/AddressSelector';
import { getDecimal } from '@/services/coins/coinLookup';
import { mapSentDeposit } from '@/services/staking/sentPositions';
import { DOT_REMAINING_BALANCE_RECOMMENDED } from '@/services/staking/stakeAssets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import type { StakingValidator } from '@/state/stakingInfo';
import { pickAddress } from '@/ui/addressPicker/addressProps';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { AmountField } from '@/ui/amount/AmountField';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AddStakingSelectValidatorModal } from './AddStakingSelectValidatorModal';
import { estimateReward, findAmountFault, isInteger, isStakedTogether, isStakedWhole } from './amountRules';
import { TopUpLink } from './TopUpLink';
import { useLargestStake } from './useLargestStake';
import { type StakedCoin, useStakedCoin } from './useStakedCoin';
import { useStakingRun } from './useStakingRun';
import { ValidatorItem } from './ValidatorItem';
import { textFor } from './words';

/** The form for a stake: amount, address and validator. */
export function AddStakingScreen() {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { coinType } = useRouteParams('ADD_STAKING');
  const coin = useStakedCoin(coinType);
  const { wallet, offer } = coin;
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

interface Props {
  coin: StakedCoin;
  wallet: WalletEntity;
  offer: NonNullable<StakedCoin['offer']>;
}

const isSameValidator = (a: StakingValidator, b: StakingValidator | undefined): boolean =>
  a.name === b?.name && a.address[0] === b.address[0];

const sumOfBalances = (addresses: WalletEntity['addresses']): string =>
  BigNumber.sum(0, ...addresses.map(({ balance }) => readDecimal(balance) ?? 0)).toFixed();

function AddStakingForm({ coin, wallet, offer }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useNavigation();
  const { coinType, address: wantedAddress, amount: wantedAmount } = useRouteParams('ADD_STAKING');
  const { validators, positions, loading, error, refetch, follow, waitForIdleStake } = coin;
  const { findLargest, withItsFee } = useLargestStake(coinType);
  const { symbol, usdRate, addresses } = wallet;
  const { stakeRule } = offer;

  // Keeps the shown address and validator, even if a refresh changes which are the best.
  const [chosenAddress, setChosenAddress] = useState(wantedAddress);
  const holder = pickAddress(addresses, chosenAddress);
  if (holder && holder.address !== chosenAddress) setChosenAddress(holder.address);
  const open = validators.filter(({ supportStake }) => supportStake);
  const [chosenValidator, setChosenValidator] = useState<StakingValidator>();
  const validator = open.find(one => isSameValidator(one, chosenValidator)) ?? open[0];
  if (validator && !isSameValidator(validator, chosenValidator)) setChosenValidator(validator);
  const [typed, setTyped] = useState(wantedAmount ?? '');
  const showAddressesRef = useVoidableRef<() => void>();
  const [isChoosingValidator, setIsChoosingValidator] = useState(false);
  const [isGoingOn, setIsGoingOn] = useState(false);
  const lowBalanceRef = useAlertControllerRef();

  const balance = holder?.balance ?? '0';
  const own = positions?.filter(({ address }) => equalIgnoreCase(address, holder?.address)) ?? [];
  const isWhole = isStakedWhole(coinType);
  const isTogether = isStakedTogether(coinType);
  // The fee and the deposit are paid by the selected address, whatever the others hold.
  const ownAmount = isWhole ? balance : typed;
  const amount = isTogether ? sumOfBalances(addresses) : ownAmount;
  const decimals = getDecimal(coinType);
  const isTesting = useFeatureOn(FeatureKey.FeaturesOnForTesting);
  const fault = findAmountFault({
    coinType,
    amount: ownAmount,
    balance,
    stakeRule,
    positions: own,
    isTesting,
  });
  const { run, element, isPreparing } = useStakingRun(coinType, (txId, { action }) => {
    // Where the balance includes what is staked, nothing leaves it.
    const leaves =
      action === StakeAction.Staking && !includes(StakingSupport.BALANCE_STAKING_OVERLAP, coinType);
    if (leaves && holder && validator)
      getDelegationRepository().saveDelegation(
        wallet.cardId,
        mapSentDeposit({ txId, coinType, address: holder.address, amount, validator }),
      );
    follow();
  });
  const worthText = useAmountInFiat({ usdRate }, amount);
  const isStakedAlready = isWhole && !!(isTogether ? positions : own)?.length;
  const isReady =
    !!holder &&
    !!validator &&
    !!positions &&
    !isStakedAlready &&
    !!readDecimal(ownAmount)?.gt(0) &&
    (!fault || !!fault.isAllowed);
  const faultText = fault && t(fault.key, { amount: toShownAmount(fault.amount), symbol });

  const stake = async () => {
    lowBalanceRef.current?.dismissAlert();
    if (!holder || !validator) return;
    const order = { coinType, holder, amount, validator, offer, positions: own };
    const purpose = { validator: validator.name, amount };
    const isStaked = await run(
      async (road, prepare) => withItsFee(await road.stake(order, prepare), amount),
      purpose,
    );
    if (!isStaked) return;
    setIsGoingOn(true);
    const idle = await waitForIdleStake(holder, own);
    setIsGoingOn(false);
    if (idle) await run(road => road.finish?.(idle, validator));
    // No navigation if the user has already left this page.
    if (navigation.isFocused()) navigation.goBack();
  };
  const isLow =
    coinType === CoinType.DOT &&
    new BigNumber(balance).minus(amount || 0).lt(DOT_REMAINING_BALANCE_RECOMMENDED);

  const takeShare = async (share: number) => {
    if (!holder || !validator) return;
    const part =
      share === 1
        ? await findLargest({ coinType, holder, validator, offer, positions: own }, balance)
        : new BigNumber(balance).times(share);
    const places = isInteger(coinType) ? 0 : decimals;
    setTyped(new BigNumber(part).decimalPlaces(places, BigNumber.ROUND_DOWN).toFixed());
  };
  const topUp = holder && <TopUpLink coinType={coinType} address={holder.address} />;

  return (
    <>
      <FormBody
        foot={
          <>
            {!positions && error && (
              <View style={styles.notice}>
                <NoticeStrip
                  icon="circle-alert"
                  role="status"
                  text={t('list_title_failed')}
                  buttonText={t('btn_tryAgain')}
                  disabled={loading}
                  onPress={() => void refetch()}
                />
              </View>
            )}
            <ContainedButton
              textKey="btn_next"
              testId="staking_addstake_continue_btn"
              disabled={!isReady}
              loading={isPreparing || isGoingOn || (!positions && loading)}
              onClicked={() => (isLow ? lowBalanceRef.current?.showAlert() : void stake())}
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
              style={styles.choice}
            />
          ) : (
            <Text variant="support" color="text2">
              {t(textFor(coinType, 'staking_validator_none'))}
            </Text>
          )}
        </View>
        {isWhole ? (
          <View style={styles.field}>
            <FieldTitle title={t('staking_add_amount')}>{topUp}</FieldTitle>
            <View style={styles.card}>
              <Text variant="heading" numeric>{`${toShownAmount(amount)} ${symbol}`}</Text>
              {(isStakedAlready || faultText) && (
                <Text variant="support" color="error">
                  {isStakedAlready ? t('staking_add_already') : faultText}
                </Text>
              )}
              <Text variant="support" color="text2">
                {t('staking_add_whole')}
              </Text>
              {!!readDecimal(stakeRule.depositFee)?.gt(0) && (
                <Text variant="support" color="text2">
                  {t('staking_add_deposit', { amount: toShownAmount(stakeRule.depositFee), symbol })}
                </Text>
              )}
            </View>
          </View>
        ) : (
          <AmountField
            title={t('staking_add_amount')}
            titleEnd={topUp}
            coin={wallet}
            value={typed}
            onChange={setTyped}
            decimals={decimals}
            worthText={fault?.isAllowed ? faultText : worthText}
            isInvalid={!!fault && !fault.isAllowed}
            error={fault?.isAllowed ? undefined : faultText}
            onPressShare={share => void takeShare(share)}
          />
        )}
        {/* On Polkadot, the rewards of a nomination can't be predicted. */}
        {coinType !== CoinType.DOT && (
          <View style={styles.reward}>
            <View style={styles.line}>
              <Text variant="support" color="text2" style={styles.fill}>
                {t('staking_add_reward')}
              </Text>
              <Text variant="bodyStrong" numeric>
                {`≈ ${toShownAmount(estimateReward(amount, validator?.estAPY))} ${symbol}`}
              </Text>
            </View>
            <Text variant="support" color="text3">
              {t('staking_add_rewardNote')}
            </Text>
          </View>
        )}
      </FormBody>
      {element}
      <SelectAddressModalContainer
        wallet={wallet}
        selectedAddress={holder}
        setSelectedAddress={({ address }) => setChosenAddress(address)}
        showAddressSelectorModalRef={showAddressesRef}
        titleI18nKey="staking_add_from"
        autoCloseWhenPressItem
      />
      <AddStakingSelectValidatorModal
        title={t(textFor(coinType, 'staking_validator_title'))}
        isVisible={isChoosingValidator}
        validators={open}
        selected={validator}
        // Few of Tron's validators have a website.
        hasLinks={coinType !== CoinType.TRX}
        onClose={() => setIsChoosingValidator(false)}
        onChoose={setChosenValidator}
      />
      <Alert
        alertControllerRef={lowBalanceRef}
        title={t('staking_alert_dotLow_title')}
        message={t('staking_alert_dotLow_des', { amount: DOT_REMAINING_BALANCE_RECOMMENDED, symbol })}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => lowBalanceRef.current?.dismissAlert()}
        rightButtonText={t('staking_alert_dotLow_btn')}
        onRightButtonClicked={stake}
      />
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  notice: { marginHorizontal: -edge.card },
  field: { gap: space.xs },
  choice: { paddingHorizontal: space.m, borderRadius: corner.input, backgroundColor: colors.surface },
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

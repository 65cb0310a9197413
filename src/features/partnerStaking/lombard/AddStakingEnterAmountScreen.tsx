import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BtcRawDataMapper } from '@/chains/bitcoin/btcRawData';
import { useWallet } from '@/chains/useWallet';
import { TxOrigin } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { callAddCoins, useAddCoinsRef } from '@/features/coinRecovery/addCoinsRef';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getLombardClient, SATOSHI_DECIMALS } from '@/services/lombard/lombardClient';
import { expectLbtc, LombardDelegationPayloadType, startLombardRow } from '@/services/lombard/lombardSources';
import { ProviderName } from '@/services/staking/providers';
import { useCheckIsRecoveredCoinType, useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { detailItem } from '@/ui/detail/detailItem';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { useAnswer } from '@/utils/hooks/useTask';
import { messageOf } from '@/utils/texts';
import { DAY } from '@/utils/time';
import type { LombardStake } from '../routes';
import { AddressesSection, UiAddressItemMapper } from '../shared/AddressesSection';
import { StakeAmountInputSection } from '../shared/StakeAmountInputSection';
import { FlowStepsViewWithButton, StakeStepId, UiStakeFlowStepsInfoMapper } from '../shared/StakeFlowSteps';
import { StakeAmountError, StakeAmountUtil } from '../shared/stakeAmount';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { PreviewRows } from './PreviewRows';
import { useLombardAddStakeInfoUseCase } from './useLombardAddStakeInfoUseCase';
import { useLombardSigning } from './useLombardSigning';

/** Bitcoin can take long to be seen: until then nobody is asked to pay again. */
const PENDING_FOR_MS = DAY;

/** How much Bitcoin the partner gets. Before the first payment, one or two signatures say where the LBTC goes. */
export function AddStakingEnterAmountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const navigation = usePartnerNavigation();
  const { btcAddressEntity, ethAddressEntity } = useRouteParams('ADD_STAKING_ENTER_AMOUNT') as LombardStake;
  const { data, outlook, loading, error, refresh } = useLombardAddStakeInfoUseCase({
    ethAddress: ethAddressEntity.address,
  });
  const [amount, setAmount] = useState('');
  const [excludeInscription, setExcludeInscription] = useState(true);
  const [failure, setFailure] = useState<Error>();
  const [isHelpShown, setIsHelpShown] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const wallet = useWallet(CoinType.BTC86);
  const hasLbtc = useCheckIsRecoveredCoinType();
  const addCoinsRef = useAddCoinsRef();
  const signing = useLombardSigning(ServiceAction.NEW_STAKING);
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.BTC86,
    defaultTrackingData: { serviceType: ServiceType.Earn, action: ServiceAction.NEW_STAKING },
    canModifyTxFee: false,
  });

  const { address } = btcAddressEntity;
  const balance = useOneAddressByFilter({ coinType: CoinType.BTC86, address })?.balance;
  // Of less than its fee, the partner would give nothing.
  const minStakeAmount = BigNumber.max(
    getLombardClient().getMinStakeAmount(),
    data?.mintingFee ?? 0,
  ).toFixed();
  const stakeAmountError = StakeAmountUtil.getStakeAmountError({
    minStakeAmount,
    stakeAmount: amount,
    addressBalance: balance,
  });
  const toRawData = (toAddress: string, btcAmount: string) =>
    BtcRawDataMapper.mapRawDataFromSendData({
      coinType: CoinType.BTC86,
      amount: btcAmount,
      selectedAddress: btcAddressEntity,
      toAddress,
      excludeInscription,
      txOrigin: TxOrigin.Order,
    });
  const isPayable = !isInputAmountEqualZero(amount) && !stakeAmountError;
  // As large as the real one: what counts is how many outputs are spent.
  const fee = useAnswer(
    () =>
      wallet?.estimateTxFee(
        toRawData(data?.depositBtcAddress ?? address, isPayable ? amount : minStakeAmount),
      ),
    [wallet, amount, isPayable, excludeInscription, data?.depositBtcAddress],
    { waitMs: 500, keepsData: true },
  ).data?.amount;

  const step =
    data && !data.shouldSignNetworkFee && !data.shouldSignDestination
      ? StakeStepId.Staking
      : StakeStepId.Authorizing;
  const entered = readDecimal(amount);
  const expected = data && outlook && entered && expectLbtc(entered, data.mintingFee, outlook.exchangeRatio);

  const pay = async (depositBtcAddress: string) => {
    const sent = await signAndSend(toRawData(depositBtcAddress, amount), {
      topContentElement: (
        <RequestFigures
          items={[
            detailItem(
              'launchpadSubscription_label_expectValue',
              expected ? `${toShownAmount(expected.toFixed(SATOSHI_DECIMALS))} LBTC` : UNKNOWN_AMOUNT,
            ),
            detailItem('swap_confirm_arrives', ethAddressEntity.address, { isAddress: true }),
            detailItem('sk_title_serviceProvider', ProviderName.Lombard),
          ]}
        />
      ),
      onTxSent: txId =>
        getDelegationRepository().saveDelegation(
          requireCurrentCardId(getStore().getState(), 'AddStakingEnterAmountScreen'),
          {
            ...startLombardRow(getLombardClient(), ethAddressEntity.address),
            id: txId,
            amount,
            status: StakingStatus.LOCAL_PENDING,
            payloadType: LombardDelegationPayloadType.BtcSending,
            extra: { txId, lbtcAmount: expected?.toFixed() },
            localPendingLifetimeMs: PENDING_FOR_MS,
          },
        ),
    });
    if (!sent) return;
    if (!hasLbtc(CoinType.ETH_LBTC)) callAddCoins(addCoinsRef, [CoinType.ETH_LBTC]);
    navigation.popTo('STAKING_MANAGEMENT_V2', { coinType: CoinType.BTC86 });
  };

  const confirm = async () => {
    if (!data || isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      if (data.shouldSignNetworkFee) await signing.authoriseFee(ethAddressEntity, data.mintingFee, amount);
      else if (data.shouldSignDestination) await signing.confirmDestination(ethAddressEntity);
      else if (data.depositBtcAddress) await pay(data.depositBtcAddress);
      await refresh();
    } catch (cause) {
      console.warn('AddStakingEnterAmountScreen >>> error=', cause);
      setFailure(new Error(messageOf(cause)));
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  };

  const btc = (value: string | undefined) =>
    value ? `${stringToLocalForDisplay(value)} BTC` : UNKNOWN_AMOUNT;
  const apy = readDecimal(outlook?.apy)?.times(100).toFixed(2);
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sk_title_btcStaking')} onBackPressed={goBack} />
      {data ? (
        <FormBody
          style={styles.content}
          foot={
            <FlowStepsViewWithButton
              uiStakeFlowStepsInfo={UiStakeFlowStepsInfoMapper.getUiStakeFlowStepsInfo(step)}
              isInsLossWarningVisible={!excludeInscription}
              buttonDisabled={
                isInputAmountEqualZero(amount) ||
                stakeAmountError === StakeAmountError.BalanceNotEnough ||
                stakeAmountError === StakeAmountError.LowerThanMinStakeAmount
              }
              loading={isBusy || loading}
              onPressInfoIcon={() => setIsHelpShown(true)}
              onPressConfirm={() => void confirm()}
            />
          }
        >
          <StakeAmountInputSection
            coinType={CoinType.BTC86}
            editingAmountState={[amount, setAmount]}
            excludeInscriptionState={[excludeInscription, setExcludeInscription]}
            addressBalance={balance}
            maxStakeAmountLoader={{
              calculateMaxAmount: () =>
                BigNumber.max(0, new BigNumber(balance ?? 0).minus(fee ?? 0)).toFixed(),
            }}
            uiStakeAmountInfo={{ stakeAmountError, minStakeAmount }}
          />
          <AddressesSection
            items={UiAddressItemMapper.getUiAddressItems(btcAddressEntity, ethAddressEntity)}
          />
          <PreviewRows
            rows={[
              {
                title: t('sk_con_title_expectedReceivedLbtc'),
                content: expected
                  ? `${stringToLocalForDisplay(expected.toFixed(SATOSHI_DECIMALS))} LBTC`
                  : UNKNOWN_AMOUNT,
                isBold: true,
              },
              { title: t('sk_btc_title_apy'), content: apy ? toPercentText(apy) : UNKNOWN_AMOUNT },
              { title: t('sk_title_estimatedTransactionFee'), content: btc(fee) },
              { title: t('sk_con_title_mintingFee'), content: btc(data.mintingFee) },
            ]}
          />
        </FormBody>
      ) : error ? (
        <FailedState onRetry={() => void refresh()} />
      ) : (
        <LoadingRows count={4} />
      )}
      <ErrorAlert error={failure} />
      <Alert
        isVisible={isHelpShown}
        title={t('sk_con_title_authorize')}
        message={t('sk_con_des_authorize')}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={() => setIsHelpShown(false)}
      />
      <RecoverCoinsTokensContainer addCoinsRef={addCoinsRef} isCoinAddedToastDisabled isLoadingViewDisabled />
      {signing.element}
      {element}
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l },
});

import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type BtcRawData, BtcRawDataMapper } from '@/chains/bitcoin/btcRawData';
import { useWallet } from '@/chains/useWallet';
import { type TxFee, TxOrigin } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { callAddCoins, useAddCoinsRef } from '@/features/coinRecovery/addCoinsRef';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useRefreshBtcUtxoBalancesUseCase } from '@/features/send/chains/bitcoin';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { expectLbtc, LombardDelegationPayloadType, startLombardRow } from '@/services/lombard/lombardSources';
import { ProviderName } from '@/services/staking/providers';
import { DEPOSIT_NOTE } from '@/services/staking/sentPositions';
import { useCheckIsRecoveredCoinType, useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { selectAddressBalance } from '@/state/address';
import { useRouteShownEffect } from '@/state/route';
import { detailItem } from '@/ui/detail/detailItem';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { toToldError } from '@/ui/errors/toldError';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { useAnswer } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { DAY } from '@/utils/time';
import type { LombardStake } from '../routes';
import { noteSent } from '../sentNotes';
import { AddressesSection, UiAddressItemMapper } from '../shared/AddressesSection';
import { PreviewItemId, PreviewItems } from '../shared/PreviewItems';
import { StakeAmountInputSection } from '../shared/StakeAmountInputSection';
import { FlowStepsViewWithButton, StakeStepId, UiStakeFlowStepsInfoMapper } from '../shared/StakeFlowSteps';
import { StakeAmountError, StakeAmountUtil } from '../shared/stakeAmount';
import { usePartnerNavigation } from '../usePartnerNavigation';
import {
  trackAddStakeApprovedEvent,
  trackAddStakeConfirmationViewedEvent,
  trackAddStakeDoneEvent,
} from './addStakeTracking';
import { useLombardAddStakeInfoUseCase } from './useLombardAddStakeInfoUseCase';
import { useLombardSigning } from './useLombardSigning';

/** Bitcoin payments can take long to appear. During this time, the user isn't asked to pay again. */
const PENDING_FOR_MS = DAY;

const HELP = {
  [PreviewItemId.EstimatedReceivedAmount]: [
    'sk_con_title_expectedReceivedLbtc',
    'sk_con_des_expectedReceivedLbtc',
  ],
  [PreviewItemId.EstimatedAnnualReturn]: [
    'sk_con_title_expectedAnnualReturn',
    'sk_con_des_expectedAnnualReturn',
  ],
  [PreviewItemId.MintingFee]: ['sk_con_title_mintingFee', 'sk_con_des_mintingFee'],
  [StakeStepId.Authorizing]: ['sk_con_title_authorize', 'sk_con_des_authorize'],
} as const;

/** Stakes Bitcoin. Before the first payment, one or two signatures set the address for the LBTC. */
export function AddStakingEnterAmountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const navigation = usePartnerNavigation();
  const route = useRouteParams('ADD_STAKING_ENTER_AMOUNT') as LombardStake;
  const { btcAddressEntity, ethAddressEntity } = route;
  const { data, outlook, loading, error, refresh } = useLombardAddStakeInfoUseCase({
    ethAddress: ethAddressEntity.address,
  });
  const [amount, setAmount] = useState('');
  const [maximum, setMaximum] = useState<{ amount: string; fee: TxFee; excludeInscription: boolean }>();
  const [excludeInscription, setExcludeInscription] = useState(true);
  const [failure, setFailure] = useState<Error>();
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const helpRef = useCommonModalRef();
  const wallet = useWallet(CoinType.BTC86);
  const hasLbtc = useCheckIsRecoveredCoinType();
  const addCoinsRef = useAddCoinsRef();
  const signing = useLombardSigning(ServiceAction.NEW_STAKING);
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.BTC86,
    defaultTrackingData: { serviceType: ServiceType.Earn, action: ServiceAction.NEW_STAKING },
    canModifyTxFee: false,
  });
  useRouteShownEffect(RouteName.ADD_STAKING_ENTER_AMOUNT, fromRouteName =>
    trackAddStakeConfirmationViewedEvent(route, fromRouteName),
  );

  const { address } = btcAddressEntity;
  const holder = useOneAddressByFilter({ coinType: CoinType.BTC86, address });
  const outputs = useRefreshBtcUtxoBalancesUseCase(CoinType.BTC86, address);
  const balance = holder && selectAddressBalance(CoinType.BTC86, holder, excludeInscription);
  // If the amount were lower than the partner's fee, nothing would be returned.
  const minStakeAmount = BigNumber.max(
    getLombardClient().getMinStakeAmount(),
    data?.mintingFee ?? 0,
  ).toFixed();
  const stakeAmountError = StakeAmountUtil.getStakeAmountError({
    minStakeAmount,
    stakeAmount: amount,
    addressBalance: balance,
    inscriptionError: excludeInscription && outputs.error,
  });
  // The outputs that were selected for the maximum may carry inscriptions.
  const isMax = maximum?.amount === amount && maximum.excludeInscription === excludeInscription;
  const toRawData = (btcAmount: string): BtcRawData => ({
    ...BtcRawDataMapper.mapRawDataFromSendData({
      coinType: CoinType.BTC86,
      amount: btcAmount,
      selectedAddress: btcAddressEntity,
      // For estimates: the partner's address has the same size, but is unknown before the first signature.
      toAddress: data?.depositBtcAddress ?? address,
      excludeInscription,
      txOrigin: TxOrigin.Order,
      isMax,
    }),
    ...(isMax && { fee: maximum.fee }),
  });
  const isPayable =
    !isInputAmountEqualZero(amount) &&
    stakeAmountError !== StakeAmountError.BalanceNotEnough &&
    stakeAmountError !== StakeAmountError.LowerThanMinStakeAmount;
  const fee = useAnswer(
    () => wallet?.estimateTxFee(toRawData(isPayable ? amount : minStakeAmount)),
    [wallet, amount, isPayable, isMax, excludeInscription, data?.depositBtcAddress],
    { waitMs: 500, keepsData: true },
  ).data?.amount;

  /** Spending everything uses all outputs, and each one adds to the fee. */
  const calculateMaxAmount = async () => {
    if (!wallet || !balance) return undefined;
    try {
      const everything = { ...toRawData('0'), fee: undefined, isMax: true };
      const maxFee = await wallet.estimateTxFee(everything);
      const most = await wallet.estimateMaxAmount({ ...everything, fee: maxFee }, { fromBalance: balance });
      setMaximum({ amount: most, fee: maxFee, excludeInscription });
      return most;
    } catch (cause) {
      setFailure(toToldError(cause));
      return undefined;
    }
  };

  const step =
    data && !data.shouldSignNetworkFee && !data.shouldSignDestination
      ? StakeStepId.Staking
      : StakeStepId.Authorizing;
  const entered = readDecimal(amount);
  const expected = data && outlook && entered && expectLbtc(entered, data.mintingFee, outlook.exchangeRatio);

  const pay = async () => {
    const note = noteSent(txId => ({
      ...startLombardRow(getLombardClient(), ethAddressEntity.address),
      id: txId,
      amount,
      status: StakingStatus.LOCAL_PENDING,
      payloadType: LombardDelegationPayloadType.BtcSending,
      localPendingLifetimeMs: PENDING_FOR_MS,
      extra: { ...DEPOSIT_NOTE, txId, lbtcAmount: expected?.toFixed() },
      excludeFromStakedTotal: true,
    }));
    const sent = await signAndSend(toRawData(amount), {
      ...note,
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
      onTxSent(txId) {
        note.onTxSent(txId);
        trackAddStakeDoneEvent(route, txId);
        if (!hasLbtc(CoinType.ETH_LBTC)) callAddCoins(addCoinsRef, [CoinType.ETH_LBTC]);
      },
    });
    if (sent) navigation.popTo('STAKING_MANAGEMENT_V2', { coinType: CoinType.BTC86 });
  };

  const authorise = async ({ shouldSignNetworkFee, mintingFee }: NonNullable<typeof data>) => {
    const isSigned = shouldSignNetworkFee
      ? await signing.authoriseFee(ethAddressEntity, mintingFee, amount)
      : await signing.confirmDestination(ethAddressEntity);
    if (isSigned) trackAddStakeApprovedEvent(route);
  };

  const confirm = async () => {
    if (!data || isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      if (step === StakeStepId.Authorizing) await authorise(data);
      else await pay();
      await refresh();
    } catch (cause) {
      const caller =
        step === StakeStepId.Staking
          ? 'showBtcTransferTxModal'
          : data.shouldSignNetworkFee
            ? 'showSignNetworkFeeTxModal'
            : 'showSignDestinationTxModal';
      SentryWrapper.reportError(cause, { domain: SentryDomain.BtcStake, caller, tags: { method: caller } });
      setFailure(toToldError(cause));
    } finally {
      isRunning.current = false;
      setIsBusy(false);
    }
  };

  const explain = (id: keyof typeof HELP) => {
    const [title, content] = HELP[id];
    helpRef.current?.showModal({ title: t(title), content: t(content) });
  };
  const btc = (value: string | undefined) =>
    value ? `${stringToLocalForDisplay(value)} BTC` : UNKNOWN_AMOUNT;
  const apy = readDecimal(outlook?.apy);
  const yearly = apy && entered?.times(apy).decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN);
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
              buttonDisabled={!isPayable}
              loading={isBusy || loading}
              onPressInfoIcon={() => explain(StakeStepId.Authorizing)}
              onPressConfirm={() => void confirm()}
            />
          }
        >
          <StakeAmountInputSection
            coinType={CoinType.BTC86}
            editingAmountState={[amount, setAmount]}
            excludeInscriptionState={[excludeInscription, setExcludeInscription]}
            addressBalance={balance}
            maxStakeAmountLoader={{ calculateMaxAmount }}
            uiStakeAmountInfo={{ stakeAmountError, minStakeAmount }}
            topUpAddress={address}
          />
          <AddressesSection
            items={UiAddressItemMapper.getUiAddressItems(btcAddressEntity, ethAddressEntity)}
          />
          <PreviewItems
            items={[
              {
                id: PreviewItemId.EstimatedReceivedAmount,
                title: t('sk_con_title_expectedReceivedLbtc'),
                content: expected
                  ? `${stringToLocalForDisplay(expected.toFixed(SATOSHI_DECIMALS))} LBTC`
                  : UNKNOWN_AMOUNT,
                isMain: true,
                hasInfo: true,
              },
              {
                id: PreviewItemId.EstimatedApy,
                title: t('sk_apy'),
                content: apy ? toPercentText(apy.times(100).toFixed(2)) : UNKNOWN_AMOUNT,
              },
              {
                id: PreviewItemId.EstimatedAnnualReturn,
                title: t('sk_con_title_expectedAnnualReturn'),
                content: btc(yearly?.toFixed()),
                hasInfo: true,
              },
              {
                id: PreviewItemId.TransactionFee,
                title: t('sk_title_estimatedTransactionFee'),
                content: btc(fee),
              },
              {
                id: PreviewItemId.MintingFee,
                title: t('sk_con_title_mintingFee'),
                content: btc(data.mintingFee),
                hasInfo: true,
              },
            ]}
            onPressInfo={id => explain(id as keyof typeof HELP)}
          />
        </FormBody>
      ) : error ? (
        <FailedState onRetry={() => void refresh()} />
      ) : (
        <LoadingRows count={4} />
      )}
      <ErrorAlert error={failure} />
      <CommonModal modalRef={helpRef} />
      <RecoverCoinsTokensContainer addCoinsRef={addCoinsRef} isCoinAddedToastDisabled isLoadingViewDisabled />
      {signing.element}
      {element}
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l },
});

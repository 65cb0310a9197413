/*
 * Shows the form that gives LBTC back for Bitcoin, and sends the contract call. The partner's
 * terms and exchange ratio are loaded first; until then rows of placeholders or a retry view stand
 * in for the form. The typed amount, the balance and those terms yield the error under the input,
 * the estimated Bitcoin and the state of the button. A separate request estimates the Ethereum fee
 * and may block the button as well. Sending passes a local position along with the call, and a
 * successful call leads back to the management screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { scriptOfAddress } from '@/chains/bitcoin/scriptOfAddress';
import { useWallet } from '@/chains/useWallet';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { NullableWarning } from '@/features/sign/confirmation/funds/NullableWarning';
import { useReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { insist } from '@/services/http/unanswered';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { getLombardClient } from '@/services/lombard/lombardClient';
import {
  LOCKED_DAYS,
  LombardDelegationPayloadType,
  startLombardRow,
} from '@/services/lombard/lombardSources';
import { ProviderName } from '@/services/staking/providers';
import type { SentRow } from '@/services/staking/sentPositions';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { toToldError } from '@/ui/errors/toldError';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';
import { BigNumber, plusBN } from '@/utils/decimal';
import { DAY } from '@/utils/time';
import type { LombardUnstake } from '../routes';
import { AddressesSection, UiAddressItemMapper } from '../shared/AddressesSection';
import { PreviewItemId, PreviewItems } from '../shared/PreviewItems';
import { StakeAmountInputSection } from '../shared/StakeAmountInputSection';
import { StakeAmountUtil } from '../shared/stakeAmount';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { findLbtcBalance } from './btcPositions';
import { mapContractCall, useLombardSigning } from './useLombardSigning';

/** The time for a transaction to get into a block. Once it is in one, the withdrawal is listed for longer. */
const PENDING_FOR_MS = DAY;

/** The form for turning LBTC back into Bitcoin. Nothing can be sent until the partner's fee is known. */
export function UnstakeEnterAmountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const navigation = usePartnerNavigation();
  // The cast is not checked at run time. The screen must be opened with both address entities,
  // because their addresses are read during the first render.
  const route = useRouteParams('UNSTAKING_ENTER_AMOUNT') as LombardUnstake;
  const { btcAddressEntity, ethAddressEntity } = route;
  useShownCoins(CoinType.ETH, CoinType.ETH_LBTC);
  // Positions are filed under the Bitcoin coin type but with the Ethereum address that holds the
  // LBTC, hence this mixed filter.
  const filter = { coinTypes: [CoinType.BTC86], addresses: [ethAddressEntity.address] };
  // The listed balance wins over the one from the route, which serves only while no balance row is
  // listed.
  const lbtcBalance = findLbtcBalance(useCurrentUserDelegations(filter)) ?? route.remainingLbtcBalance;
  const [amount, setAmount] = useState('');
  const wish = useAmountWish([amount, setAmount], {
    balance: lbtcBalance,
    decimals: SATOSHI_DECIMALS,
  });
  // Holds errors from sending only. A failure to load the terms arrives as `error` and replaces
  // the form with a retry view.
  const [failure, setFailure] = useState<Error>();
  const helpRef = useCommonModalRef();
  const { callContract, element } = useLombardSigning(ServiceAction.UNSTAKING);
  const client = getLombardClient();
  // Both requests must succeed, since the threshold and the estimate need figures from each. If
  // one fails, the form is not shown.
  const { data, error, tryAgain } = useAnswer(async () => {
    const [terms, ratio] = await Promise.all([client.getRedeemTerms(), client.getExchangeRatio()]);
    // The fee is taken off before the minimum applies, so the two add up. With a fee of 0.0001 and
    // a minimum of 0.0002, at least 0.0003 LBTC must be entered.
    return { ...terms, ratio, threshold: plusBN(terms.redeemFee, terms.minRedeemAmount) };
  }, []);

  // This runs in each render, also before the terms are there, so the threshold may be undefined.
  // The result is shown at the input and disables the button.
  const stakeAmountError = StakeAmountUtil.checkStakeAmount(data?.threshold, amount, lbtcBalance);
  // The fee is subtracted in LBTC before the ratio converts the rest to Bitcoin. An amount that
  // can't be read leaves the estimate undefined.
  const estimate = data && readDecimal(amount)?.minus(data.redeemFee).times(data.ratio.BTCTokenRatio);
  // Rounded down, so that the estimate never promises a fraction of a satoshi. For 0.001 LBTC, a
  // fee of 0.0001 and a ratio of 1.00001, the product 0.000900009 becomes '0.0009'. An amount that
  // doesn't exceed the fee gives undefined, which the preview shows as unknown.
  const btcAmount = estimate?.gt(0)
    ? estimate.decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN).toFixed()
    : undefined;

  // Builds the contract call for both the fee estimate and the sending, so the two differ only in
  // the amount. The contract is given the output script of the Bitcoin address, not its text.
  const call = async (lbtcAmount: string) =>
    client.buildUnstake((await scriptOfAddress())(btcAddressEntity.address), lbtcAmount);
  const ethWallet = useWallet(CoinType.ETH);
  const { balance: etherBalance } =
    useOneAddressByFilter({ coinType: CoinType.ETH, address: ethAddressEntity.address }) ?? {};
  // The fee is the same for any amount, so the estimate uses the whole balance.
  const fee = useAnswer(async () => {
    try {
      // Without a wallet the optional chain also skips the arguments, so no call is built and the
      // fee stays undefined.
      return await ethWallet?.estimateTxFee(mapContractCall(ethAddressEntity, await call(lbtcBalance)));
    } catch (cause) {
      SentryWrapper.reportError(cause, {
        domain: SentryDomain.BtcStake,
        caller: 'useEstimateUnstakeTxFeeUseCase',
        tags: { method: 'estimateUnstakeTxFee' },
      });
      // Swallowing the error here would turn a failed estimate into a normal answer of undefined,
      // the same as for a missing wallet.
      throw cause;
    }
  }, [ethWallet]).data?.amount;
  // Compared only when both figures are known. A missing fee or balance does not block the button.
  const isFeeTooMuch = !!fee && !!etherBalance && new BigNumber(etherBalance).lt(fee);

  const receiveLink = useReceiveLink(CoinType.ETH, ethAddressEntity.address);
  // Only an explicit false of `canRedeem` counts as closed. That message comes before the one
  // about the fee, because more ETH would not help then. The value is falsy if nothing stands in
  // the way, which hides the warning and leaves the button to the other checks.
  const hindrance =
    data?.canRedeem === false
      ? { errorMessage: t('sk_btc_error_noWayBack') }
      : isFeeTooMuch && { errorMessage: t('sk_error_insufficientFee', { symbol: 'ETH' }), link: receiveLink };

  // Builds the local position, has the call signed and sent, and leaves the form only after
  // success. Whatever is thrown on the way ends in the error alert, with the typed amount kept.
  const unstake = async () => {
    try {
      // This row stands for the withdrawal in the list of positions. Its type and status are a
      // pair that the list shows, and the list reads the receiving address and the LBTC amount
      // from `extra`. If no estimate exists, `amount` falls back to the typed LBTC.
      const position: SentRow = {
        ...startLombardRow(client, ethAddressEntity.address),
        amount: btcAmount ?? amount,
        status: StakingStatus.LOCAL_UNSTAKE_PENDING,
        payloadType: LombardDelegationPayloadType.LbtcUnstaking,
        localPendingLifetimeMs: PENDING_FOR_MS,
        extra: { receiveBtcAddress: btcAddressEntity.address, lbtcAmount: amount },
      };
      const received = btcAmount && `${toShownAmount(btcAmount)} BTC`;
      // A falsy result ends here without an error or a change of screen, so the user can press the
      // button again.
      if (
        !(await callContract(
          ethAddressEntity,
          insist(() => call(amount)),
          received,
          { position },
        ))
      )
        return;
      // Going back to the management screen, instead of opening another one, takes the finished
      // form off the stack.
      navigation.popTo('STAKING_MANAGEMENT_V2', { coinType: CoinType.BTC86 });
    } catch (cause) {
      setFailure(toToldError(cause));
    }
  };

  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sk_btc_title_unstake')} onBackPressed={goBack} />
      {data ? (
        <FormBody
          style={styles.content}
          foot={
            <>
              {hindrance && <NullableWarning {...hindrance} />}
              <ContainedButton
                textKey="btn_next"
                testId="unstake_next"
                disabled={isInputAmountEqualZero(amount) || !!stakeAmountError || !!hindrance}
                onClicked={() => void unstake()}
              />
            </>
          }
        >
          <StakeAmountInputSection
            coinType={CoinType.ETH_LBTC}
            amount={wish}
            addressBalance={lbtcBalance}
            uiStakeAmountInfo={{ stakeAmountError, minStakeAmount: data.threshold }}
          />
          <AddressesSection
            items={UiAddressItemMapper.getUiAddressItems(btcAddressEntity, ethAddressEntity)}
          />
          <PreviewItems
            items={[
              {
                id: PreviewItemId.EstimatedReceivedAmount,
                title: t('sk_title_estimatedBtcToReceive'),
                content: btcAmount ? `${stringToLocalForDisplay(btcAmount)} BTC` : UNKNOWN_AMOUNT,
                isMain: true,
              },
              {
                id: PreviewItemId.EstimatedTime,
                title: t('sk_btc_title_withdrawTime'),
                content: t('sk_des_btcWithdrawTime', { days: LOCKED_DAYS }),
              },
              {
                id: PreviewItemId.TransactionFee,
                title: t('sk_title_estimatedTransactionFee'),
                content: `${toShownFee(fee)} ETH`,
              },
              {
                id: PreviewItemId.NetworkSecurityFee,
                title: t('sk_title_networkSecurityFee'),
                content: `${stringToLocalForDisplay(data.redeemFee)} LBTC`,
                hasInfo: true,
              },
              {
                id: PreviewItemId.Provider,
                title: t('sk_title_serviceProvider'),
                content: ProviderName.Lombard,
              },
            ]}
            onPressInfo={() =>
              helpRef.current?.showModal({
                title: t('sk_title_networkSecurityFee'),
                content: t('sk_con_des_networkSecurityFee'),
              })
            }
          />
        </FormBody>
      ) : error ? (
        <FailedState onRetry={() => void tryAgain()} />
      ) : (
        <LoadingRows count={4} />
      )}
      <ErrorAlert error={failure} />
      <CommonModal modalRef={helpRef} />
      {element}
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l },
});

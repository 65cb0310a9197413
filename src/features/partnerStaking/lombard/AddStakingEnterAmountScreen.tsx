/*
 * Draws the form for staking Bitcoin from one address and receiving LBTC at an Ethereum address.
 * The state lives in useBtcStakeForm, which gets both addresses from the route; the screen turns
 * its values into the amount field, the addresses, the preview and the button for the current
 * step. Confirming goes back into the same form object, whose step and isBusy then drive the
 * button. One shared modal explains whichever item's info icon is pressed.
 */
import { StyleSheet } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import type { LombardStake } from '../routes';
import { AddressesSection, UiAddressItemMapper } from '../shared/AddressesSection';
import { PreviewItemId, PreviewItems } from '../shared/PreviewItems';
import { StakeAmountInputSection } from '../shared/StakeAmountInputSection';
import { FlowStepsViewWithButton, StakeStepId, UiStakeFlowStepsInfoMapper } from '../shared/StakeFlowSteps';
import { useBtcStakeForm } from './useBtcStakeForm';

/**
 * Title and text of the explanation for each preview item with hasInfo, and for the step of
 * authorizing. `as const` keeps the entries as literal keys, which t() can check.
 */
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
  [PreviewItemId.NetworkSecurityFee]: ['sk_btc_title_unstake', 'sk_con_des_networkSecurityFee'],
  [StakeStepId.Authorizing]: ['sk_con_title_authorize', 'sk_con_des_authorize'],
} as const;

/** Stakes Bitcoin. Before the first payment, one or two signatures set the address for the LBTC. */
export function AddStakingEnterAmountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // The route serves several partners, and the cast picks this one's parameters. Nothing checks it
  // at run time, so whoever navigates here must pass both address entities.
  const route = useRouteParams('ADD_STAKING_ENTER_AMOUNT') as LombardStake;
  const { btcAddressEntity, ethAddressEntity } = route;
  const form = useBtcStakeForm(route);
  const { data, stake, expected, apy, yearly } = form;
  const helpRef = useCommonModalRef();

  // An id without an entry in HELP would throw at the destructuring. The cast at onPressInfo hides
  // such a gap from the compiler, so a preview item that gets hasInfo needs an entry there too.
  const explain = (id: keyof typeof HELP) => {
    const [title, content] = HELP[id];
    helpRef.current?.showModal({ title: t(title), content: t(content) });
  };
  // Unknown stands for undefined or empty text only. The text '0' is a known value and is shown as
  // an amount.
  const btc = (value: string | undefined) =>
    value ? `${stringToLocalForDisplay(value)} BTC` : UNKNOWN_AMOUNT;
  // Data is checked before the error, so a form that already has its data stays in place when a
  // later load fails; the retry page is for a failure with nothing to show, and the loading rows
  // are for the time before either. The button needs a payable stake and an amount that isn't
  // waiting any more. The warning about inscriptions appears when they aren't excluded. The APY
  // arrives as a fraction: 0.0123 is multiplied by 100 and shown as 1.23 percent.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sk_title_btcStaking')} onBackPressed={goBack} />
      {data ? (
        <FormBody
          style={styles.content}
          foot={
            <FlowStepsViewWithButton
              uiStakeFlowStepsInfo={UiStakeFlowStepsInfoMapper.getUiStakeFlowStepsInfo(form.step)}
              isInsLossWarningVisible={!stake.excludeInscription}
              buttonDisabled={!stake.isPayable || stake.wish.isWaiting}
              loading={form.isBusy}
              onPressInfoIcon={() => explain(StakeStepId.Authorizing)}
              onPressConfirm={() => void form.confirm()}
            />
          }
        >
          <StakeAmountInputSection
            coinType={CoinType.BTC86}
            amount={stake.wish}
            excludeInscriptionState={[stake.excludeInscription, stake.setExcludeInscription]}
            addressBalance={stake.balance}
            uiStakeAmountInfo={stake.limits}
            topUpAddress={btcAddressEntity.address}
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
                content: btc(stake.fee),
              },
              {
                id: PreviewItemId.MintingFee,
                title: t('sk_con_title_mintingFee'),
                content: btc(data.mintingFee),
                hasInfo: true,
              },
              {
                id: PreviewItemId.NetworkSecurityFee,
                title: t('sk_btc_title_unstake'),
                content: `− ${stringToLocalForDisplay(data.redeemFee)} LBTC`,
                hasInfo: true,
              },
            ]}
            onPressInfo={id => explain(id as keyof typeof HELP)}
          />
        </FormBody>
      ) : form.loadError ? (
        <FailedState onRetry={() => void form.refresh()} />
      ) : (
        <LoadingRows count={4} />
      )}
      <CommonModal modalRef={helpRef} />
      {form.element}
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l },
});

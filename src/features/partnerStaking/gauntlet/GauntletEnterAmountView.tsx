/*
 * Shows the form that Gauntlet deposits and withdrawals share, and works out which of two steps
 * comes next: approving the token or sending the order. The typed amount lives here and drives the
 * validation, the preview and the approval check. The approval check in turn decides the fee, the
 * highlighted step and the button's text. The parent supplies the limits and texts, and carries
 * out the order when the button hands it the amount.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { estimateGauntletFees, GauntletDirection, needsGauntletApproval } from '@/chains/ethereum/gauntlet';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { isInputAmountEqualZero } from '@/ui/numbers/isInputAmountEqualZero';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { AddressesSection, UiAddressItemMapper } from '../shared/AddressesSection';
import { PreviewItemId, PreviewItems, type UiPreviewItem } from '../shared/PreviewItems';
import { StakeAmountInputSection } from '../shared/StakeAmountInputSection';
import { FlowStepsView, StakeStepId } from '../shared/StakeFlowSteps';
import { StakeAmountUtil } from '../shared/stakeAmount';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { GAUNTLET_ESTIMATED_COMPLETION_HOURS } from './gauntletOffer';

/**
 * The parent owns the order and its progress, while the form owns the text of the amount. The
 * limit is the wallet's balance for a deposit, and it also serves as the staked amount in the
 * approval check.
 */
interface Props {
  title: string;
  coinType: CoinType;
  holder: AddressEntity;
  direction: GauntletDirection;
  /** The maximum amount and its label. */
  limit: { amount: string; title: string };
  /**
   * Without it, no minimum is handed to the check or the input.
   */
  minAmount?: string;
  /** The title of the second step. The first one is the approval. */
  actionTitle: string;
  /**
   * Called at each render with the text as typed, which may be empty or not valid yet, so it must
   * cope with both and be cheap. Its items come before the fee and the time.
   */
  previewOf: (amount: string) => UiPreviewItem[];
  /**
   * A run is in progress. The amount field rests meanwhile, and the approval check is held back
   * until it ends.
   */
  isBusy: boolean;
  /** The vault takes no such order now. */
  isClosed?: boolean;
  /**
   * Only shown together with isClosed. A closed form without this text just has its button
   * disabled.
   */
  closedText?: string;
  canTopUp?: boolean;
  onPressInfo?: (id: PreviewItemId) => void;
  /**
   * Called for both steps with the same amount. The form doesn't tell which one is due, so the
   * parent's run has to find out whether an approval is needed.
   */
  onPressConfirm: (amount: string) => void;
  /**
   * Drawn beside the form page, not inside it, such as the element of a staking run.
   */
  children: ReactNode;
}

/** Debounce of the amount field. */
const TYPED_MS = 400;

/** The form for a deposit or withdrawal: the amount, a preview and the steps. */
export function GauntletEnterAmountView({
  title,
  coinType,
  holder,
  direction,
  limit,
  minAmount,
  actionTitle,
  previewOf,
  isBusy,
  isClosed = false,
  closedText,
  canTopUp,
  onPressInfo,
  onPressConfirm,
  children,
}: Props) {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const [amount, setAmount] = useState('');
  const wish = useAmountWish([amount, setAmount], {
    balance: limit.amount,
    decimals: getDecimal(coinType),
    isResting: isBusy,
  });
  const { address } = holder;
  // Covers the untouched field as well as a typed zero. Either one skips the approval check and
  // disables the button.
  const isEmpty = isInputAmountEqualZero(amount);
  const stakeAmountError = StakeAmountUtil.checkStakeAmount(minAmount, amount, limit.amount);
  // Holds the fees of both steps. They depend on the coin and direction but not on the amount, so
  // typing doesn't ask for them again.
  const { data: fees } = useAnswer(() => estimateGauntletFees(coinType, direction), [coinType, direction]);
  // Checked again after each step, because the approval may have been sent by then.
  const { data: needsApproval } = useAnswer(
    () =>
      isEmpty || isBusy
        ? undefined
        : needsGauntletApproval({ coinType, direction, address, amount, stakedAmount: limit.amount }),
    [coinType, direction, address, amount, limit.amount, isBusy],
    { waitMs: TYPED_MS },
  );
  // While the approval is still undecided this falls to the request's fee, which may be the wrong
  // one. The next line keeps it from being shown.
  const fee = needsApproval ? fees?.approveFee : fees?.requestFee;
  // Comparing with undefined matters here, because false is a real answer: no approval is needed
  // and the request's fee applies.
  const isFeeKnown = !!fee && needsApproval !== undefined;
  // The fee is paid in the chain's main coin, not in the token, so its symbol comes from there.
  const items: UiPreviewItem[] = [
    ...previewOf(amount),
    {
      id: PreviewItemId.TransactionFee,
      title: t('sk_preview_fee'),
      content: isFeeKnown ? `≈ ${toShownFee(fee)} ${getSymbol(getMainCoin(coinType))}` : UNKNOWN_AMOUNT,
    },
    {
      id: PreviewItemId.EstimatedTime,
      title: t('sk_preview_time'),
      content: t('sk_gauntlet_des_estimatedTime', { num: GAUNTLET_ESTIMATED_COMPLETION_HOURS }),
    },
  ];
  // needsApproval has three states. Only false moves the steps on to the second one, and only true
  // gives the button the approval text. While it is undefined, as with an empty field, the first
  // step is marked but the button shows the action's title.
  return (
    <>
      <FormPage
        title={title}
        onBackPressed={navigation.goBack}
        style={styles.form}
        foot={
          <>
            <FlowStepsView
              currentStepId={needsApproval === false ? StakeStepId.Staking : StakeStepId.Authorizing}
              steps={[
                { id: StakeStepId.Authorizing, title: t('sk_gauntlet_des_approveStep') },
                { id: StakeStepId.Staking, title: actionTitle },
              ]}
            />
            {isClosed && !!closedText && (
              <LiveText role="alert" variant="support" color="error" style={styles.closed}>
                {closedText}
              </LiveText>
            )}
            <ContainedButton
              text={needsApproval ? t('sk_gauntlet_btn_approve') : actionTitle}
              testId="gauntlet_confirm"
              disabled={isEmpty || !!stakeAmountError || isClosed}
              onClicked={() => onPressConfirm(amount)}
            />
          </>
        }
      >
        <StakeAmountInputSection
          coinType={coinType}
          amount={wish}
          balanceTitle={limit.title}
          addressBalance={limit.amount}
          uiStakeAmountInfo={{ stakeAmountError, minStakeAmount: minAmount }}
          topUpAddress={canTopUp ? address : undefined}
        />
        <PreviewItems items={items} onPressInfo={onPressInfo} />
        <AddressesSection
          title={t(
            direction === GauntletDirection.Deposit
              ? 'sk_gauntlet_con_label_depositAddress'
              : 'sk_gauntlet_con_label_withdrawAddress',
          )}
          items={[UiAddressItemMapper.getUiAddressItem(getMainCoin(coinType), holder)]}
        />
      </FormPage>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.l },
  closed: { paddingHorizontal: space.xs },
});
